import { device } from '#device';
import { useStore } from '../store/index.ts';
import { wait } from './wait.ts';

/** What the shell keeps for its web views, by key. Each lies in a record of its own. */
interface AppItems {
  tokenInfo: { data?: { accessToken?: string; refreshToken?: string } };
  userInfo: { data?: { studentId?: string } };
}

/** Nothing at all before the phone's services are there. */
export function getAppItem<Name extends keyof AppItems>({
  name,
}: {
  name: Name;
}): AppItems[Name] | null | undefined {
  return useStore().plusReady ? JSON.parse(device.storage.get(name) ?? 'null') : undefined;
}

/** Before the phone's services are there, it removes what the web view itself keeps under this name. */
export function removeAppItem({ name }: { name: string }): void {
  if (useStore().plusReady) device.storage.remove(name);
  else localStorage.removeItem(name);
}

/** The pair with which the shell is logged in, once the phone's services are there. */
export async function shellTokens(): Promise<{ accessToken?: string; refreshToken?: string }> {
  while (!useStore().plusReady) await wait(50);
  try {
    return getAppItem({ name: 'tokenInfo' })?.data ?? {};
  } catch {
    return {}; // not readable
  }
}
