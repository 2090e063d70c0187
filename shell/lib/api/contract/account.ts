import { get, gives, isTrue, none, nothing, post, record } from '../calls.ts';

export interface Tokens {
  accessToken: string;
  refreshToken: string;
}

export interface Login extends Tokens {
  /** The child's profile has been filled in. */
  finishedRegister: boolean;
}

/** The answer to a sign-in with WeChat or Apple: tokens once the identity belongs to a student. */
export type OutsideLogin =
  (Login & { studentId: string }) | { studentId?: undefined; openId: string; wechatToken?: string };

/**
 * What a code sent by SMS is for: 0 log in, 1 set a password, 3 bind a phone, 4 register, 5 bind a WeChat or
 * Apple sign-in, 6 unbind the phone.
 */
export type CodeType = 0 | 1 | 3 | 4 | 5 | 6;

interface Binding {
  userName: string;
  openId: string;
  /** 1: an account and its password, 2: a phone number and its code. */
  bindType: 1 | 2;
  password?: string;
  code?: string;
}

const withPhone = (mobile: string, code: string) => ({ mobile, code });

export const account = {
  login: post(
    'account/login',
    (userName: string, password: string) => ({ userName, password }),
    gives<Login & { mobile?: string }>('accessToken', 'refreshToken'),
  ),
  codeLogin: post('account/code/login', withPhone, gives<Login>('accessToken', 'refreshToken')),
  register: post(
    'account/register',
    (mobile: string, code: string, password?: string) => ({ mobile, code, password }),
    gives<Login>('accessToken', 'refreshToken'),
  ),
  wechatLogin: post(
    'account/wechat/login',
    record<{ accessToken: string; openId: string; code?: string }>,
    gives<OutsideLogin>(),
  ),
  appleLogin: post(
    'account/apple/login',
    record<{ accessToken: string; openId: string }>,
    gives<OutsideLogin>(),
  ),
  wechatBind: post(
    'account/wechat/bind',
    record<Binding & { wechatToken: string }>,
    gives<Login & { password: boolean }>('accessToken', 'refreshToken'),
  ),
  appleBind: post(
    'account/apple/bind',
    record<Binding & { accessToken: string }>,
    gives<Login & { password: boolean }>('accessToken', 'refreshToken'),
  ),
  refreshToken: post(
    'account/token/refresh?refreshToken=:refreshToken',
    (refreshToken: string) => ({ refreshToken }),
    gives<Tokens>('accessToken', 'refreshToken'),
  ),
  logout: post('account/logout', none, nothing),
  /** True: the number has an account. */
  checkMobile: get('account/info/:mobile', (mobile: string) => ({ mobile }), gives<boolean>()),
  sendCode: post('account/mobile/code/send', (mobile: string, type: CodeType) => ({ mobile, type }), isTrue),
  bindMobile: post(
    'account/mobile/bind',
    (mobile: string, code: string, password?: string) => ({ mobile, code, password }),
    isTrue,
  ),
  unbindMobile: post('account/mobile/unbind', withPhone, isTrue),
  updateMobile: post(
    'account/mobile/update',
    record<{ oldMobile: string; oldCode: string; newMobile: string; newCode: string }>,
    isTrue,
  ),
  resetPassword: post(
    'account/password/reset',
    (mobile: string, code: string, newPassword: string) => ({ mobile, code, newPassword }),
    isTrue,
  ),
  updatePassword: post(
    'account/password/update',
    (oldPassword: string, newPassword: string) => ({ oldPassword, newPassword }),
    isTrue,
  ),
  closeAccount: post('account/close', none, isTrue),
  /** The conditions for deleting an account, each true when it is met. */
  checkAccountCloseState: post('account/close/state', none, gives<Record<string, boolean>>()),
};
