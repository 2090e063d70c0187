import { get, gives, isTrue, none, nothing, post, record } from '#shell/lib/api/calls';
import { counted } from './counted.ts';
import { quiet } from './quiet.ts';

/** What the web app calls its pair. */
export interface TokenPair {
  token: string;
  refreshToken: string;
}

export interface TokenUser {
  isFirstLogin: boolean;
  studentId: string;
}

export interface ChildInfo {
  studentId: string;
  /** Address of the child's own picture; null without one. */
  picture: string | null;
  /** 1: a boy. */
  gender: 0 | 1;
  mobile: string;
  /** Begins "YYYY-MM-DD"; may be empty. */
  birthday: string;
  englishName: string;
  fullName: string;
}

export interface ClassRecord {
  classId: string;
  className: string;
  teacherUserName: string;
  /** When the class's service ends. */
  closeDate?: string;
}

/** What a code sent by SMS is for: 1 a new password, 2 another phone number. */
export type CodeType = 1 | 2;

/** The child's own class comes first. */
const fetchUserInfo = get(
  'user',
  none,
  gives<{ userInfo: ChildInfo; classTeacherList: ClassRecord[] }>('userInfo', 'classTeacherList'),
);

export const account = {
  /** The only call whose address holds "refresh/token". */
  refreshTokens: post(
    'refresh/token',
    (refreshToken: string) => ({ refreshToken }),
    gives<TokenPair>('token', 'refreshToken'),
  ),
  loginByPassword: post(
    'login',
    record<{ userName: string; password: string }>,
    gives<TokenPair & TokenUser>('token', 'refreshToken', 'studentId'),
  ),
  /** Whose token the request carries. */
  fetchTokenUser: get('token/user', none, gives<TokenUser>('studentId')),
  fetchUserInfo,
  fetchInstitution: get('user/school', none, gives<{ institutionName: string }>()),
  fetchPersonalCenter: get(
    'user/classes',
    none,
    gives<{ classTeacherList: ClassRecord[] }>('classTeacherList'),
  ),
  /** `base64Code`: a PNG as data address. */
  uploadAvatar: post('user/avatar', record<{ base64Code: string }>, nothing, { timeout: 60_000 }),
  sendSmsCode: post('sms', record<{ mobile: string; code: ''; type: CodeType }>, isTrue),
  resetPassword: post(
    'password/reset',
    record<{ mobile: string; code: string; newPassword: string }>,
    isTrue,
  ),
  /** Its code serves once: sent again after a lost answer, it would be refused. */
  updateMobile: counted(
    post('mobile', record<{ userId: ''; password: string; mobile: string; code: string }>, isTrue),
    { user: fetchUserInfo },
    (_, { user }, { mobile }) => (user.userInfo.mobile === mobile ? true : undefined),
  ),
  updatePassword: post('password', record<{ userId: ''; oldPassword: string; newPassword: string }>, isTrue),
  /** Codes of the products that the account may use. */
  fetchProducts: get('products', none, gives<number[]>('length')),
  logProductEntry: post(
    'products/log',
    record<{
      userName: string;
      activeLogType: 2 | 3;
      /** 2: the sibling app ML, 3: this one. */
      enterProductId: 2 | 3;
      appVersion: string;
      osVersion: string;
      model: string;
      uuid: string;
    }>,
    nothing,
    quiet,
  ),
};
