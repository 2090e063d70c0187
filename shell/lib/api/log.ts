import { functionsOf } from './client.ts';
import { log } from './contract/log.ts';

export type * from './contract/log.ts';

export const { clickLog, pageTime } = functionsOf(log);
