import { useStore } from '../store/index.ts';
import { fetchUserInfo } from './api.ts';
import { setSessionItem } from './storage.ts';

/** Asks what the server knows of the child, and keeps what several screens show. */
export async function refreshChild(fetch = fetchUserInfo) {
  const answer = await fetch();
  if (!answer.ok) return undefined;
  const { mobile, gender, birthday } = answer.result.userInfo;
  useStore().SAVE_USER_MOBILE(mobile);
  setSessionItem('gender', gender);
  if (birthday) setSessionItem('birthday', birthday.slice(0, 10));
  return answer.result;
}
