import { useStore } from '../../store/index.ts';
import { folderOf } from './contract.ts';

/** The full address of a call on the servers in use. */
export const addressOf = (path: string): string => useStore().env.baseUrl + folderOf(path) + path;
