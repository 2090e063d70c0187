import { settings } from '#settings';
import { type Gender, genderOf } from './gender.ts';

/** For a child without an own picture. */
export const defaultAvatar = (gender: Gender): string =>
  `${settings.publicFiles}xy/image/avatar/img_${gender}_01.png`;

/** The child's picture. A stamp in its address brings a new one past the cache. */
export const avatarOf = (
  { picture, gender }: { picture: string | null; gender: number },
  stamp = `?uId=${Date.now()}`,
): string => (picture ? picture + stamp : defaultAvatar(genderOf(gender)));
