import { functionsOf } from './client.ts';
import { home } from './contract/home.ts';

export type * from './contract/home.ts';

export const { getIndex, getConfig } = functionsOf(home);
