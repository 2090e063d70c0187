import { device } from '#device';
import { entryPage, pages } from '#shell/page';

/** A new package is installed and counts after a restart. */
let installed = false;

/** Restarts the app for a new package, unless that would end a lesson or another page than the tab host. */
export function restartForPackage(): void {
  const inView = pages.stack.findLast(({ window }) => window.backgroundColor !== 'transparent');
  if (!installed || inView?.path !== entryPage) return;
  installed = false;
  device.app.restart();
}

/** Fetches and installs a package while the user goes on. After a failure the old one stays. */
export async function installSilently(url: string): Promise<void> {
  const file = await device.updates.download(url);
  if (!file) return;
  installed = await device.updates.install(file);
  if (installed) restartForPackage();
  else console.error('The package could not be installed');
}
