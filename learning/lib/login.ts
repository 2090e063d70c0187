import { device } from '#device';
import {
  type Answer,
  fetchTokenUser,
  loginByPassword,
  quietly,
  type TokenPair,
  type TokenUser,
} from './api.ts';
import { shellTokens } from './appItems.ts';
import { avatarOf } from './avatar.ts';
import { genderOf } from './gender.ts';
import { getLocalItem, setLocalItem, setSessionItem } from './storage.ts';
import { useStore } from '../store/index.ts';

/** The local day without leading zeros, such as "2021-3-5". */
export function toDate(time: string | number): string {
  const date = new Date(time);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
}

function keepTokens({ token, refreshToken }: TokenPair): void {
  setLocalItem('token', token);
  setLocalItem('refresh_token', refreshToken);
}

function keepUser({ isFirstLogin, studentId }: TokenUser): void {
  const store = useStore();
  store.CHANGE_ENV(store.envMode); // the session was emptied
  store.UPDATE_FIRST_LOGIN_STATUS(isFirstLogin);
  store.UPDATE_REFRESH_TOKEN_STATUS({});
  setLocalItem('sId', studentId);
  setSessionItem('bookSequence', 0);
  setSessionItem('unitSequence', 0);
}

/** Keeps the child's picture and the end of its class. */
async function keepProfile(stamp?: string): Promise<void> {
  const answer = await quietly.fetchUserInfo();
  if (!answer.ok) return;
  const { userInfo, classTeacherList } = answer.result;
  const gender = genderOf(userInfo.gender);
  const closeDate = classTeacherList[0]?.closeDate;
  if (closeDate) setSessionItem('closeDate', toDate(closeDate));
  if (userInfo.picture === null) setLocalItem('userGender', gender);
  setLocalItem('certificateGender', gender);
  setLocalItem('userPicture', avatarOf(userInfo, stamp));
}

/**
 * Takes the shell's login over. "out": there is none, or the server does not know it. "lost": nobody could tell, and
 * the cover lets the child ask again.
 */
export async function defaultLogin(): Promise<'in' | 'out' | 'lost'> {
  const store = useStore();
  const { accessToken: token, refreshToken } = await shellTokens();
  if (store.envMode === 1 || !token || !refreshToken) return 'out';

  // Another pair than the refused one can be renewed again.
  if (refreshToken !== getLocalItem('refresh_token')) store.UPDATE_REFRESH_TOKEN_STATUS({});
  keepTokens({ token, refreshToken });
  const user = await fetchTokenUser();
  if (!user.ok) return user.lost ? 'lost' : 'out';
  keepUser(user.result);
  await keepProfile();
  return 'in';
}

/** Logs in with an account and its password. */
export async function passwordLogin(userName: string, password: string): Promise<Answer<unknown>> {
  const store = useStore();
  const wasRefused = store.refreshTokenOutOfDate;
  const answer = await loginByPassword({ userName, password });
  if (!answer.ok) return answer;

  sessionStorage.clear();
  device.storage.clearPage();
  setLocalItem('userName', userName);
  device.secrets.set('pwd', password);
  const { token: accessToken, refreshToken } = answer.result;
  keepUser(answer.result);
  keepTokens(answer.result);

  // Every screen asks whether the shell has the same login. Without a good one of its own it takes this.
  const shell = await shellTokens();
  if (store.envMode === 0 && (!shell.accessToken || wasRefused))
    device.webview.post({ action: 'update', msg: { accessToken, refreshToken } });
  await keepProfile('');
  return answer;
}
