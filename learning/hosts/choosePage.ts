import Page from './ChoosePage.vue';
import { startHost } from './startHost.ts';

startHost(Page);
