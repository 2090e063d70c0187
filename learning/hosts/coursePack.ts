import Page from './CoursePack.vue';
import { startHost } from './startHost.ts';

startHost(Page);
