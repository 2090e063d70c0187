import { entryPage, isPageAddress, pages } from '#shell/page';
import { isWebAddress } from './urlHelpers.ts';

interface Target {
  /** 1 a page of the app, 3 a video, else an outside page. */
  jumpType: number;
  url: string;
}

/** Opens what the server has put behind a banner, a card or a message. */
export async function openTarget({ jumpType, url }: Target): Promise<boolean> {
  if (!url) return false;
  if (jumpType === 1 && !isWebAddress(url)) {
    if (!isPageAddress(url)) return false;
    const isTabHost = url.startsWith(entryPage); // no page may lie below it
    return isTabHost ? pages.relaunch(url) : pages.push(url);
  }
  return jumpType === 3
    ? pages.push('/pages/index/video', { videoUrl: url })
    : pages.push('/pages/webview/WebviewWeb', { url }, { type: 'pop-in', ms: 200 });
}
