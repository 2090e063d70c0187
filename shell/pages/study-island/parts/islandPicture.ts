import { ISLAND_COVER } from '#shell/lib/config';
import { cancatResourcePath } from '#shell/lib/utils';

/** The address of a picture that the island's server names. Where it lies depends on the version of its book. */
export const islandPicture = (name: string, bookVersion: number): string | undefined =>
  cancatResourcePath(name, ISLAND_COVER[bookVersion]);
