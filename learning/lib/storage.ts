import type { LocationQueryRaw } from 'vue-router';
import type { Gender } from './gender.ts';
import type { BookGroup } from './api/contract/books.ts';

/** What the web view keeps from one opening to the next, by key. */
export interface LocalItems {
  token: string;
  refresh_token: string;
  /** The child's id. */
  sId: string;
  userName: string;
  userPicture: string;
  /** Only of a child without an own picture. */
  userGender: Gender;
  certificateGender: Gender;
  baseUrl: string;
  learningBook: BookGroup[];
  /** 1: an activity has run since the lesson list was built. */
  isRefres: 1 | 2;
  /** 1: the device can't draw with WebGL. */
  supportWebGl: 1;
  /** The tip at the way back to the app is not wanted any more. */
  toXY: true;
}

/** What ends with the web view, by key. */
export interface SessionItems {
  /** 0 production servers, 1 test servers. */
  envMode: 0 | 1;
  /** Of a child whose login ends with the web view. */
  token: string;
  refresh_token: string;
  sId: string;
  /** By book id. */
  books: Record<string, object>;
  /** Unfinished tasks. */
  restTasks: number;
  bookSequence: number;
  unitSequence: number | string;
  /** When the class's service ends, such as "2021-3-5". */
  closeDate: string;
  permission: 'notOpen';
  /** Codes of the products that the account may use. */
  chooseXYorML: number[];
  /** The lesson list's own query, to come back to it. */
  applistQuery: LocationQueryRaw;
  appId: number;
  jsonId: string;
}

const read = (storage: Storage, key: string) => JSON.parse(storage.getItem(key) ?? 'null');

export const setLocalItem = <Key extends keyof LocalItems>(key: Key, value: LocalItems[Key]): void =>
  localStorage.setItem(key, JSON.stringify(value));
export const getLocalItem = <Key extends keyof LocalItems>(key: Key): LocalItems[Key] | null =>
  read(localStorage, key);

export const setSessionItem = <Key extends keyof SessionItems>(key: Key, value: SessionItems[Key]): void =>
  sessionStorage.setItem(key, JSON.stringify(value));
export const getSessionItem = <Key extends keyof SessionItems>(key: Key): SessionItems[Key] | null =>
  read(sessionStorage, key);
export const removeSessionItem = (key: keyof SessionItems): void => sessionStorage.removeItem(key);
