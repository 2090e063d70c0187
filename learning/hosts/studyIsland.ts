/*
 * Mounts the study island page as a small app of its own.
 */
import Page from './StudyIsland.vue';
import { startHost } from './startHost.ts';

startHost(Page);
