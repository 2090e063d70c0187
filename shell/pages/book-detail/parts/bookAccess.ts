import type { PictureBook } from '#shell/lib/api/miravoBook';
import { ROLE_MAP } from '#shell/lib/enum';

/** Whether a user with this role, if any, may read the book. */
export function isOpen(book: PictureBook, role?: number): boolean {
  const { isLimitFree, alreadyBought, memberPrice, nonMemberPrice } = book;
  if (isLimitFree || alreadyBought || role === ROLE_MAP.svip) return true;
  if (role === ROLE_MAP.vip) return !memberPrice;
  return !nonMemberPrice || (role === ROLE_MAP.expVip && !memberPrice);
}
