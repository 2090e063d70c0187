import type { AppVersion, WgtUpdate } from '#shell/lib/api/app';
import { wishOf } from '../trouble.ts';
import type { World } from './index.ts';

const news = ['新增星芽岛探险任务', '绘本朗读更清晰', '修复了一些小问题'];
export const packages = '/api/files/updates/';

/**
 * A newer app is there when the address of the app asks for one, until somebody has fetched it: `?update=full`
 * for the whole app, `?update=package` for its pages, `?update=silent` for pages that need no consent.
 */
const wanted = (request: Request, world: World) => (world.updated ? '' : wishOf(request, 'update'));

export const fullUpdate = (request: Request, world: World): AppVersion | undefined =>
  wanted(request, world) === 'full'
    ? { version: '1.7.0', infos: news, path: `${packages}xingya-park.apk` }
    : undefined;

export function packageUpdate(request: Request, world: World): WgtUpdate | null {
  const kind = wanted(request, world);
  if (kind !== 'package' && kind !== 'silent') return null;
  return {
    wgtUrl: `${packages}xingya-park.wgt`,
    silentInstall: kind === 'silent',
    wgtVersion: '1001',
    logs: news,
  };
}

export function fetchPackage(world: World): Response {
  world.updated = true;
  return new Response(new Uint8Array(3_000_000));
}
