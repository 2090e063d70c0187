/** Every call of the shell to its servers. The client functions and the demo server are both made from it. */
import { account } from './contract/account.ts';
import { activity } from './contract/activity.ts';
import { book } from './contract/book.ts';
import { clockin } from './contract/clockin.ts';
import { coursePackage } from './contract/coursePackage.ts';
import { dubbing } from './contract/dubbing.ts';
import { goods } from './contract/goods.ts';
import { app, home } from './contract/home.ts';
import { hosts } from './contract/hosts.ts';
import { institution } from './contract/institution.ts';
import { log } from './contract/log.ts';
import { mall } from './contract/mall.ts';
import { message } from './contract/message.ts';
import { miravoBook } from './contract/miravoBook.ts';
import { cart, order, payment } from './contract/order.ts';
import { files, posters, services } from './contract/outside.ts';
import { user } from './contract/user.ts';
import { legalText, video } from './contract/video.ts';

/**
 * Maps a group name to its calls, and each call's name to its description. The contract test walks
 * exactly these two levels to compare addresses, so a group missing here escapes that check. Its
 * client functions could still work, since modules such as `clockin.ts` pass their group to
 * `functionsOf` directly. Some modules supply several groups, for example `cart`, `order` and
 * `payment`.
 */
export const contract = {
  account,
  activity,
  app,
  book,
  cart,
  clockin,
  coursePackage,
  dubbing,
  files,
  goods,
  home,
  hosts,
  institution,
  legalText,
  log,
  mall,
  message,
  miravoBook,
  order,
  payment,
  posters,
  services,
  user,
  video,
};
