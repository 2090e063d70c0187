/*
 * Mounts the offline page as a small app of its own.
 */
import Page from './OfflinePage.vue';
import { startHost } from './startHost.ts';

startHost(Page);
