import { ref } from 'vue';
import { device } from '#device';
import { settings } from '#settings';
import { toast } from '#shell/lib/messages';
import { isWebAddress } from '#shell/lib/urlHelpers';
import { address, type PagePath, pages, type QueryValues } from '#shell/page';
import { useTimers } from './useTimers.ts';

/** So long the app has to take the place of its web page, in ms. */
const longestStart = 2000;

/** Whether the page was opened by itself in a browser, as by a shared link. To be asked while it is set up. */
export const isSharedPage = (): boolean => !device.native && pages.stack.length < 2;

/**
 * Opens the app from a page that a browser shows, or leads to where it can be fetched. WeChat's browser opens no
 * other app: there `OpenAppGuide` has to tell how it is left.
 */
export function useOpenApp() {
  const guideShow = ref(false);
  const { after } = useTimers();
  let stopWaiting = () => {};

  function openApp(page: PagePath | '' = '', query?: QueryValues) {
    if (/MicroMessenger/i.test(navigator.userAgent)) {
      guideShow.value = true;
      return;
    }
    open(`DIROV://://${address(page, query)}`, '_self');
    stopWaiting();
    stopWaiting = after(longestStart, () => {
      if (document.visibilityState !== 'visible') return;
      const { appStorePage, androidDownload } = settings;
      const target = device.app.info.platform === 'ios' ? appStorePage : androidDownload;
      if (isWebAddress(target)) open(target, '_self');
      else toast('未检测到客户端');
    });
  }
  return { guideShow, openApp };
}
