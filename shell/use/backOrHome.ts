import { entryPage, pages } from '#shell/page';

/** One page back; from a page that lies alone, to the tab host. */
export async function backOrHome() {
  if (pages.stack.length < 2 || !(await pages.back())) await pages.relaunch(entryPage);
}
