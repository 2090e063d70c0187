/** Every call of the web learning app. The client functions and the demo server are both made from it. */
import { account } from './contract/account.ts';
import { books } from './contract/books.ts';
import { clock } from './contract/clock.ts';
import { homework } from './contract/homework.ts';
import { messages } from './contract/messages.ts';
import { pet } from './contract/pet.ts';
import { points } from './contract/points.ts';

export const contract = { account, books, clock, homework, messages, pet, points };

/** The server's folder for a call; a path that begins with "/" names its own. */
export const folderOf = (path: string): string => (path.startsWith('/') ? '' : '/api/learn/');
