import { device } from '#device';
import { settings } from '#settings';
import { type AppVersion, getVersion } from './api/app.ts';
import type { Answer } from './api/calls.ts';

/** Asks for a full package of another version than the installed one. It counts only when it brings news. */
export async function findUpdate(): Promise<Answer<AppVersion | undefined>> {
  const { version: versionCode, platform } = device.app.info;
  const answer = await getVersion({ versionCode, appId: settings.versionIds[platform] });
  if (!answer.ok) return answer;
  const { version, infos } = answer.result;
  const isNew = version && version !== versionCode && infos?.length;
  return { ...answer, result: isNew ? answer.result : undefined };
}
