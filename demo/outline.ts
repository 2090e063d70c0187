import { effectSeconds } from './effects';
import { effectOf, isSheet, lookUp, spokenText } from './lookUp';
import { frameList, frameListXml, layOut } from './sheets';

/**
 * What tests need to know of the files behind addresses, without a server and without making them: the three
 * functions fit `testFiles` and `SilentDriver` of `#stage/testing`.
 */

export function sizeOf(address: string): { width: number; height: number } {
  const media = lookUp(address)?.media;
  if (media && isSheet(media)) return layOut(media);
  return media?.kind === 'picture' ? media : { width: 800, height: 600 };
}

/** Frame list of a cut-out animation or an atlas. */
export function textOf(address: string): string | undefined {
  const found = lookUp(address);
  if (!found || !isSheet(found.media)) return undefined;
  return found.ending === 'xml' && found.media.kind === 'atlas'
    ? frameListXml(found.id, found.media)
    : JSON.stringify(frameList(found.id, found.media));
}

/** About how many milliseconds a sound lasts; nothing when nobody described it. */
export function lengthOf(address: string): number | undefined {
  const media = lookUp(address)?.media;
  const effect = media && effectOf(media);
  if (effect !== undefined) return effectSeconds(effect) * 1000;
  const text = media && spokenText(media);
  return text === undefined ? undefined : 400 + text.length * 65;
}
