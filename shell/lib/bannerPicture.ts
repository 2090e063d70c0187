import { device } from '#device';
import type { Banner } from './api/home.ts';
import { cancatResourcePath } from './utils.ts';

/** From this width on, banners have a picture of their own. */
export const showsWideBanners = (): boolean => device.screen.size.width >= 600;

/** The address of the picture that suits the screen. */
export const bannerPicture = ({ cover, padCover }: Pick<Banner, 'cover' | 'padCover'>): string =>
  cancatResourcePath((showsWideBanners() && padCover) || cover) ?? '';
