import type { ApplicationInfo } from '#framework/data/hostPage';
import { getAppItem } from '../lib/appItems.ts';
import { useStore } from '../store/index.ts';

/** The child whom the shell has logged in, as the activities want to know it. */
export const shellPlayer = (applicationId: string, token?: string): ApplicationInfo => ({
  applicationId,
  studentId: getAppItem({ name: 'userInfo' })?.data?.studentId ?? '',
  token: token ?? getAppItem({ name: 'tokenInfo' })?.data?.accessToken ?? '',
  baseUrl: useStore().env.baseUrl,
});
