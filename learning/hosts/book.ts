import Page from './Book.vue';
import { startHost } from './startHost.ts';

startHost(Page);
