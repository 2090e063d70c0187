import type { ApplicationInfo } from '#framework/data/hostPage';
import { useStore } from '../store/index.ts';
import { getLocalItem, getSessionItem } from './storage.ts';
import { TokenStore } from './TokenStore.ts';

/** The web app's child, as the activities want to know it. */
export const playerInfo = (applicationId: string | number = ''): ApplicationInfo => ({
  applicationId: String(applicationId),
  studentId: getSessionItem('sId') ?? getLocalItem('sId') ?? '',
  token: new TokenStore().getAccessToken() ?? '',
  baseUrl: useStore().env.baseUrl,
});
