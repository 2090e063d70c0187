import { get, gives, mayGive, record } from '../calls.ts';
import type { Course, Goods } from './goods.ts';
import type { Work } from './video.ts';

export interface Banner {
  /**
   * Where it stands: 1 swiper, 2 introduction, 3 advertisement, 4 personal centre, 6 book tab, 8 quick entry.
   */
  bannerType: number;
  /** What it opens: 1 a page of the app, 3 a video, else an outside page. */
  jumpType: number;
  url: string;
  cover: string;
  /** For wide screens. */
  padCover?: string;
  title: string;
  hot: boolean;
}

export interface HomeBook extends Goods {
  /** 1 picture book, 3 extension. */
  courseType: number;
  /** 0 to 5 stars. */
  learningDifficulty: number;
  alreadyBought: boolean;
}

export interface HomeData {
  banners: Banner[];
  books: HomeBook[];
  lessons: (Course & { isHighquality: boolean })[];
  starVideos: Work[];
}

export interface Extension {
  categoryId: number;
  name: string;
  /** Picture of a shared card when the thing has none of its own. */
  shareIcon: string;
}

/** Switches that the server sets. */
export interface Config {
  courseCategoryId: number;
  miravoBookCategoryId: number;
  hideH5PaymentEntrance: boolean;
  hideWechatLoginButton: boolean;
  newUserTaskGiftSpecificationIds: number[];
  extensions: Extension[];
}

export const home = {
  getIndex: get(
    'index?:random',
    () => ({ random: Math.random() }),
    gives<HomeData>('banners', 'books', 'lessons', 'starVideos'),
  ),
  /** `version`: platform and app version. */
  getConfig: get('index/config', (version?: string) => ({ version }), gives<Config>()),
};

export interface WgtUpdate {
  wgtUrl: string;
  silentInstall: boolean;
  wgtVersion: string;
  logs: string[];
}

export const app = {
  /** Brings nothing when the installed package is the newest. */
  checkWgtUpdate: get(
    'app/update/wgt',
    record<{ appid: string; appVersion: string; wgtVersion: string | number; platform: string }>,
    mayGive<WgtUpdate | null>(),
    { background: true },
  ),
};
