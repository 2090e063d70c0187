import { reactive } from 'vue';
import type { Banner } from '#shell/lib/api/home';

interface GlobalData {
  /** Tab of the tab host: 0 home, 1 class, 3 book, 4 personal. */
  currentTab: number;
  /** Advertisements of the personal tab. */
  personalAds: Banner[];
  /** A new-user task has just been completed, and nobody has been told yet. */
  newTaskDone: boolean;
  /** When the child has opened the picture book that it reads; 0 when that time is counted. */
  bookStartLearnTime: number;
  /** The book in use on the study island. */
  islandBookData: { bookId: string; cover: string; bookName: string; isComplete: boolean };
  /** Times in seconds. */
  pageLogData: { stayTime: number; learnTime: number; prevPageUrl: string };
  /** Names of the student-show topics by id. */
  studentShowTags: Record<string, string>;
  /** Downloads of work videos that are running. */
  cancelDownloadFiles: { videoId: string; downloadFile: AbortController }[];
}

const fresh = (): GlobalData => ({
  currentTab: 0,
  personalAds: [],
  newTaskDone: false,
  bookStartLearnTime: 0,
  islandBookData: { bookId: '', cover: '', bookName: '', isComplete: false },
  pageLogData: { stayTime: 0, learnTime: 0, prevPageUrl: '' },
  studentShowTags: {},
  cancelDownloadFiles: [],
});

/** What pages share while the app runs. */
export const globalData: GlobalData = reactive(fresh());

export const resetGlobalData = (): void => void Object.assign(globalData, fresh());
