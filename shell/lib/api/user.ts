import { functionsOf, quietFunctionsOf } from './client.ts';
import { files } from './contract/outside.ts';
import { user } from './contract/user.ts';

export type * from './contract/user.ts';

export const {
  getUserInfo,
  saveUserInfo,
  uploadAvatar,
  presignedurl,
  isCollect,
  collect,
  cancelCollect,
  getFavorite,
  openBook,
  reserve,
  getAgreement,
  getCoins,
  getCoinsGroupList,
  getMyClass,
  getSchedule,
  myClassRecord,
  myAllClassRecord,
  myClassEvents,
  classDetail,
  getGoodsExchangeCode,
} = functionsOf(user);

export const getPrivacyPolicy = () => getAgreement('23314f21-c010-41d1-aef4-a507d59560b6');

export const { getCoinsChannel } = quietFunctionsOf(files);

/** The coin balance, without messages and login page. */
export const { getCoins: getCoinsQuietly } = quietFunctionsOf(user);
