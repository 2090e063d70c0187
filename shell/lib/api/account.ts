import { functionsOf } from './client.ts';
import { account } from './contract/account.ts';

export type * from './contract/account.ts';

export const {
  login,
  codeLogin,
  register,
  wechatLogin,
  appleLogin,
  wechatBind,
  appleBind,
  refreshToken,
  logout,
  checkMobile,
  sendCode,
  bindMobile,
  unbindMobile,
  updateMobile,
  resetPassword,
  updatePassword,
  closeAccount,
  checkAccountCloseState,
} = functionsOf(account);

export const getuserInfo = checkMobile;
