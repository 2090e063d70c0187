import { defineStore } from 'pinia';
import { device } from '#device';
import type { TokenInfo } from '#shell/lib/api/session';
import { completeClock, getNewUserTask, type NewUserTask } from '#shell/lib/api/clockin';
import type { Sentence } from '#shell/lib/api/dubbing';
import type { Config } from '#shell/lib/api/home';
import { getInstitutionDetail, type School } from '#shell/lib/api/institution';
import { getUserInfo, type UserInfo as UserRecord } from '#shell/lib/api/user';
import type { Work } from '#shell/lib/api/video';
import { DOWNLOAD_FOLDER } from '#shell/lib/config';
import { guid } from '#shell/lib/helpers';
import { forgetReports, reportLists } from '#shell/lib/keptReports';
import { toast } from '#shell/lib/messages';
import { entryPage, pages, type Route } from '#shell/page';
import { type Click, logClick, logPageChange } from './analytics.ts';
import { globalData, resetGlobalData } from './globalData.ts';
import { getStored, keepStored, removeStored, setStored } from './storage.ts';

/** The logged-in child with its school; empty while nobody is logged in. */
export type UserInfo = Partial<UserRecord> & { institutionInfo?: School };

/** The phone and the running app. */
export interface SystemInfo {
  platform?: 'ios' | 'android';
  system?: string;
  model?: string;
  windowWidth?: number;
  windowHeight?: number;
  statusBarHeight?: number;
  safeArea?: { top: number; right: number; bottom: number; left: number };
  appVersion?: string;
  appName?: string;
  wgtVersion?: number;
}

type Switches = Omit<Config, 'extensions'>;

/** For each one-time sound, guide or hint the ids, as a rule of students, for which it has run. */
export interface FirstTimeCache {
  bookAudioPlayed: string[];
  unitAudioPlayed: string[];
  islandHomepageGuide: string[];
  shareGuide: string[];
  bookPrompt: string[];
  bookBubTip: string[];
}

/** A sentence of a dubbing that the child has recorded. */
export interface DubSentence extends Sentence {
  recordUrl?: string;
  score?: string;
  /** The sentence in pieces, each in the colour that its score gives it. */
  wordList?: { word: string; color?: string }[];
}

interface Dub {
  /** Students who have seen the guide. */
  new_tip: string[];
  record_finish: boolean;
  list_finish: boolean;
  /** By "id_" and the id of the dubbing; an empty text once it is published. */
  record_list: Record<string, DubSentence[] | ''>;
}

interface Location {
  longitude?: number;
  latitude?: number;
}

interface WechatInfo {
  wechatToken?: string;
  openId?: string;
}

/** Where a course, a picture book or a publishing flow leads back to. */
interface PageToReturnTo {
  isTab?: boolean;
  url: string;
  noTarget?: number;
}

type QueuedWork = Pick<Work, 'videoId' | 'videoSrc'>;

interface State {
  userInfo: UserInfo;
  tokenInfo: TokenInfo;
  location: Location;
  wechatInfo: WechatInfo;
  systemInfo: SystemInfo;
  categoryId: Partial<Switches>;
  bookNavigateCache: PageToReturnTo;
  /** 1 until the tab host has done what follows a start. */
  launched: 0 | 1;
  redirectUrl?: string;
  packageBackTipShow: boolean;
  newTaskList: NewUserTask[];
  firstTimeCache: FirstTimeCache;
  /** Agreements that the user has confirmed since the start. */
  readData: { agreement: number; policy: number };
  /** Works whose videos are being saved to the album, the oldest first. */
  fileList: QueuedWork[];
  /** Target of the latest page change, also of a refused one. */
  currentPage: string;
  dub: Dub;
}

const noHints: FirstTimeCache = {
  bookAudioPlayed: [],
  unitAudioPlayed: [],
  islandHomepageGuide: [],
  shareGuide: [],
  bookPrompt: [],
  bookBubTip: [],
};
const noDubs: Dub = { new_tip: [], record_finish: false, list_finish: false, record_list: {} };

/**
 * What the whole app knows. Most fields outlive a restart: the action that changes one writes it to the
 * storage at once.
 */
export const useStore = defineStore('shell', {
  state: (): State => ({
    userInfo: getStored('userInfo') ?? {},
    tokenInfo: getStored('tokenInfo') ?? {},
    location: getStored('location') ?? {},
    wechatInfo: getStored('wechatInfo') ?? {},
    systemInfo: getStored('systemInfo') ?? {},
    categoryId: getStored('categoryId') ?? {},
    bookNavigateCache: { url: entryPage, noTarget: 0 },
    launched: 1,
    redirectUrl: getStored('redirectUrl'),
    packageBackTipShow: getStored('packageBackTipShow') ?? true,
    newTaskList: [],
    firstTimeCache: { ...structuredClone(noHints), ...getStored('fitstTimeCache') },
    readData: { agreement: 0, policy: 0 },
    fileList: [],
    currentPage: '',
    dub: { ...structuredClone(noDubs), ...getStored('dub') },
  }),

  getters: {
    newTaskProgress: ({ newTaskList }) => newTaskList.filter(({ state }) => state >= 2).length,
    curNewTaskDayIndex: ({ newTaskList }) => newTaskList.findIndex(({ state }) => state === 1),
    /** Ids of the queued videos. */
    productionData({ fileList }): { downloading: string[]; waiting: string[] } {
      const ids = fileList.map(({ videoId }) => videoId);
      return { downloading: ids.slice(0, 1), waiting: ids.slice(1) };
    },
  },

  actions: {
    updateFirstTimeCache(lists: Partial<FirstTimeCache>) {
      Object.assign(this.firstTimeCache, lists);
      setStored('fitstTimeCache', this.firstTimeCache);
    },
    updateLaunchStatus(launched: 0 | 1) {
      this.launched = launched;
    },
    updateReadData(read: State['readData']) {
      this.readData = read;
    },
    updateSystemInfo(info: SystemInfo) {
      Object.assign(this.systemInfo, info);
      setStored('systemInfo', this.systemInfo);
    },
    saveWechatInfo({ wechatToken, openId }: WechatInfo) {
      Object.assign(this.wechatInfo, { wechatToken, openId });
      setStored('wechatInfo', { wechatToken, openId });
    },
    updateLocation(location: Location) {
      this.location = location;
      setStored('location', location);
    },
    /** Keeps the address of the avatar, unless the picture is a new one. */
    updateUserInfo({ userInfo, refreshPic = false }: { userInfo: UserInfo; refreshPic?: boolean }) {
      const fresh = refreshPic && userInfo.picture;
      this.userInfo = { ...userInfo, picture: fresh ? `${fresh}?guid=${guid()}` : this.userInfo.picture };
      setStored('userInfo', this.userInfo);
    },
    updateTokenInfo({ refreshToken, accessToken }: TokenInfo) {
      this.tokenInfo = { refreshToken, accessToken };
      setStored('tokenInfo', this.tokenInfo);
    },
    /** Forgets the user and returns to the tab host. `complete` runs when that page change has ended. */
    async handleLogout(complete?: () => unknown) {
      this.setDub({ ...this.dub, record_list: {} });
      removeStored('tokenInfo', 'userInfo', 'nowTime', 'recommendData', 'switchedTask');
      this.userInfo = {};
      this.tokenInfo = {};
      globalData.currentTab = 0;
      await pages.settled();
      await pages.redirect(entryPage);
      complete?.();
    },
    /** Once an account is deleted: leaves on the phone what belongs to the phone, and results of other children. */
    forgetAccount() {
      forgetReports(this.userInfo.studentId);
      keepStored(
        ...['launchGuide', 'tipAgreement', 'studyIslandTip', 'systemInfo', 'categoryId'],
        ...reportLists,
      );
      device.storage.clearPage(); // of the web learning app, as are the next two
      sessionStorage.clear();
      device.secrets.remove('pwd');
      void device.files.clearFolder(DOWNLOAD_FOLDER);
      resetGlobalData();
      const { launched, currentPage } = this;
      this.$reset();
      this.$patch({ launched, currentPage });
    },
    /** Drops a login that was not finished. */
    resetUserData() {
      this.packageBackTipShow = false;
      this.userInfo = {};
      this.tokenInfo = {};
      removeStored('tokenInfo', 'userInfo', 'packageBackTipShow');
    },
    updateCategoryId(config: Switches) {
      const { courseCategoryId, miravoBookCategoryId, newUserTaskGiftSpecificationIds } = config;
      const { hideH5PaymentEntrance, hideWechatLoginButton } = config;
      this.categoryId = {
        courseCategoryId,
        miravoBookCategoryId,
        hideH5PaymentEntrance,
        hideWechatLoginButton,
        newUserTaskGiftSpecificationIds,
      };
      setStored('categoryId', this.categoryId);
    },
    updateBookNavigateCache({ isTab, url, noTarget = 0 }: PageToReturnTo) {
      this.bookNavigateCache = { isTab, url, noTarget };
    },
    setRedirectUrl(url: string) {
      this.redirectUrl = url;
      setStored('redirectUrl', url);
    },
    closePackageBackTip() {
      this.packageBackTipShow = false;
      setStored('packageBackTipShow', false);
    },
    setNewTask(tasks: NewUserTask[]) {
      this.newTaskList = tasks;
    },
    updateCurrentPage(path: string) {
      this.currentPage = path;
    },
    setDub(dub: Dub) {
      this.dub = dub;
      setStored('dub', dub);
    },

    clickLog(click: Click) {
      logClick(this.userInfo.studentId, click);
    },
    logPageTime({ to, from }: { to: Route; from: Route }) {
      logPageChange(this.userInfo.studentId, to, from);
    },
    /** Never rejects; when the request fails, the stored record stays. */
    async fetchUserInfo({ refreshPic = false } = {}): Promise<true> {
      const user = await getUserInfo();
      if (!user.ok) return true;
      const { institutionId } = user.result;
      const school = institutionId ? await getInstitutionDetail(institutionId) : undefined;
      if (!this.tokenInfo.accessToken) return true; // logged out meanwhile
      const institutionInfo = school?.ok ? school.result : undefined;
      this.updateUserInfo({ userInfo: { ...user.result, institutionInfo }, refreshPic });
      return true;
    },
    /** Last step of a login. It leads nowhere once the user has left the page that took it. */
    async refreshToPage(options?: { refreshPic?: boolean }): Promise<true> {
      const page = pages.stack.at(-1);
      await this.fetchUserInfo(options);
      await pages.settled();
      if (page && !pages.stack.includes(page)) return true;
      if ((await pages.redirect(entryPage)) && this.userInfo.hasNewUserTask)
        await pages.push('/pages/popup-fullscreen/popup-new-clock');
      return true;
    },
    /** Rejects with the message when the request fails. */
    async fetchNewTasks(): Promise<true> {
      const tasks = await getNewUserTask();
      if (!tasks.ok) throw new Error(tasks.message);
      this.newTaskList = tasks.result ?? [];
      return true;
    },
    /** Tells the server that the new-user task of this day is done, when it is the one that is due. */
    async completeTask(targetDayIndex: number) {
      if (!this.newTaskList.length || this.curNewTaskDayIndex !== targetDayIndex) return;
      const answer = await completeClock(targetDayIndex + 1);
      if (answer.ok) globalData.newTaskDone = true;
    },
    /** Saves the video of a work to the album. After a failure it stays in the queue until it is cancelled. */
    async downloadFile(work: QueuedWork) {
      const { videoId, videoSrc } = work;
      const task = new AbortController();
      this.fileList.push(work);
      globalData.cancelDownloadFiles.push({ videoId, downloadFile: task });
      const file = await device.transfer.download(videoSrc, { signal: task.signal });
      const saved = file !== undefined && (await device.media.saveToAlbum(file));
      if (task.signal.aborted) return;
      toast(saved ? '已为您保存至相册' : '保存失败，请重新尝试');
      if (saved) this.cancelDownload(videoId);
    },
    /** Takes a video out of the queue and ends its download. */
    cancelDownload(videoId: string) {
      const { cancelDownloadFiles } = globalData;
      cancelDownloadFiles
        .filter((task) => task.videoId === videoId)
        .forEach((task) => task.downloadFile.abort());
      globalData.cancelDownloadFiles = cancelDownloadFiles.filter((task) => task.videoId !== videoId);
      this.fileList = this.fileList.filter((work) => work.videoId !== videoId);
    },
  },
});
