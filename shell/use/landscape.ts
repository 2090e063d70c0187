import { address, entryPage, pages, type QueryValues } from '#shell/page';
import { globalData, useStore } from '#shell/store';

const transferPage = '/pages/transfer-page/transfer-page';

/** Opens a page that stands in landscape, in place of this one. `leaveLandscape` leads back from there. */
export function enterLandscape(target: string, query?: QueryValues): Promise<boolean> {
  const url = pages.stack.at(-1)?.fullPath ?? entryPage;
  useStore().updateBookNavigateCache({ url });
  return pages.redirect(transferPage, { direction: 'landscape', targetUrl: address(target, query) });
}

export const leaveLandscape = (): Promise<boolean> => pages.redirect(transferPage);

/** From a page in landscape to the tab host, on the tab that it showed before. */
export const leaveForTabHost = (): Promise<boolean> =>
  pages.redirect(transferPage, {
    direction: 'portrait',
    targetUrl: `${entryPage}?target=${globalData.currentTab}`,
  });
