/*
 * Makes functions of the calls about updates and versions; the one to an outside service uses the
 * quiet client.
 */
import { functionsOf, quietFunctionsOf } from './client.ts';
import { app } from './contract/home.ts';
import { services } from './contract/outside.ts';

export type { WgtUpdate } from './contract/home.ts';
export type { AppVersion } from './contract/outside.ts';

export const { checkWgtUpdate } = functionsOf(app);

export const { getVersion } = quietFunctionsOf(services);
