import Page from './Book2.vue';
import { startHost } from './startHost.ts';

startHost(Page);
