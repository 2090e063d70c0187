import type { LocationQueryRaw, RouteLocationNormalized } from 'vue-router';
import type { ApplicationInfo } from '#framework/data/hostPage';
import type { Gender } from './gender.ts';
import type { BookGroup } from './api/contract/books.ts';
import type { BookTree } from './bookTree.ts';
import type { Application } from './lesson.ts';

/** A book on the shelf of the course screen. */
export interface BookCover {
  imgUrl: string;
  isComplete: boolean;
  isNewUpdate: boolean;
  bookId: number;
  bookOid: string;
  teachingMaterialId: number;
  /** Its place on the shelf. */
  sequence: number;
  _id: string;
}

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
  /** When the last code was sent by SMS, for a new password or for another phone number. */
  VerifyCodeStartTimeReset: number;
  VerifyCodeStartTimeChangePhone: number;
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
  books: Record<string, BookTree>;
  /** Unfinished tasks. */
  restTasks: number;
  bookSequence: number;
  unitSequence: number | string;
  /** When the class's service ends, such as "2021-3-5". */
  closeDate: string;
  /** Of the child: 1 a boy; "YYYY-MM-DD"; the name of its school. */
  gender: 0 | 1;
  birthday: string;
  institution: string;
  permission: 'notOpen';
  /** Codes of the products that the account may use. */
  chooseXYorML: number[];
  /** The lesson list's own query, to come back to it. */
  applistQuery: LocationQueryRaw;
  /** What the lesson screen plays one after another, and with which of them it goes on after a reload. */
  appIds: Application[];
  appId: number;
  /** For whom it runs. */
  applicationInfo: ApplicationInfo;
  /** Stars of the applications that are done, by their id. */
  hasDoneApp: Record<string, number>;
  /** Applications with content that the child has not seen. */
  hasNewUpdateApp: Record<string, boolean>;
  /** The application that was played last. */
  preAppRecord: number;
  /** Where the lesson list stands: its tab, and the segment of each tab. */
  modularIndex: number;
  historyPoint: Record<number, number>;
  /** Where the lesson list leads back to. */
  backUrl: Pick<RouteLocationNormalized, 'path' | 'query' | 'params'>;
  /** Folder of the lesson files of the book that is shown, and those of all textbooks by their id. */
  jsonId: string;
  jsonIdInfo: Record<number, string>;
  baseUrl: string;
  /** Stars that can be won. */
  allStars: number;
  booksCoverList: BookCover[];
  /** The book that the class learns: its place on the shelf, and its id. */
  bookDistrbutedSequence: number;
  teacherAssignBookId: number;
  /** The book that is shown: its ids, its textbook, and its cover if the child has chosen it. */
  bookId: number;
  currentBook_id: string;
  islandOrMeadow: number;
  currentBookInfo: BookCover;
  /** Index of the unit shown last, by "book" + place on the shelf + "Unit". */
  unitHistory: Record<string, number>;
  /** The shelf is open. */
  bookShow: boolean;
  /** Where the task centre stands: its list and state, and the card in the middle. */
  historyData: { activeBtnIndex: 1 | 2; finishStatus: boolean };
  activeIndex: number;
  /** The teacher's task that is shown. */
  learnTaskId: string;
  /** The homework card that is shown: until when (ms), what may be answered, and whether that time is over. */
  CardId: string;
  SPHWexpirationDate: number;
  answerType: string[];
  isOverdue: boolean;
  /** Length of the child's last recording for a card, in seconds. */
  myAudioTime: number;
  /** Days read aloud without a gap. */
  clockedDays: number;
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
