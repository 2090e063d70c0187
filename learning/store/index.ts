import { defineStore } from 'pinia';
import { computed, reactive, toRefs } from 'vue';
import { settings } from '#settings';
import type { Certificate } from '../lib/api/contract/messages.ts';
import type { Points } from '../lib/api/contract/points.ts';
import type { Reward } from '../lib/api/contract/books.ts';
import { getSessionItem, type SessionItems, setSessionItem } from '../lib/storage.ts';

export interface ConfirmBoxState {
  isShow: boolean;
  haveCancel: boolean;
  /** Look of the button that confirms. */
  btnType: 'ok' | 'done' | 'default';
  /** Each line feed begins a new line. */
  content: string | null;
  /** Runs on confirm; without it there is no such button. */
  fallback: (() => unknown) | null;
  /** A white page behind the box in place of the dimmed screen. */
  fullCover: boolean;
}

/** A link, or pictures alone. */
export interface ShareConfig {
  id?: string | number;
  href?: string;
  title?: string;
  content?: string;
  pictures?: string[];
}

interface State {
  /** The loading screen covers everything. */
  loadShowFullScreen: boolean;
  /** A screen's own loading state. */
  loadShow: boolean;
  confrimBox: ConfirmBoxState;
  /** Panels that the user centre and the settings show. */
  userCenterCom: '' | 'userInfo' | 'changePhone' | 'changePassword';
  settingCenterCom: '' | 'setting' | 'changePhone' | 'changePassword';
  mobile: string | null;
  /** The child's books by their id. */
  books: SessionItems['books'] | null;
  unFinishedTask: number | null;
  /** The short notice on a locked unit. */
  tShow: boolean;
  /** The child has a book to learn. */
  isOpenService: boolean;
  /** In px, the shorter side of the screen. */
  appHeight: number | null;
  pointsData: Partial<Points>;
  /** What the last lesson brought. */
  rewardData: Reward | null;
  /** The phone's services are there. */
  plusReady: boolean;
  isFirstLogin: boolean;
  /** Days of the shown month on which the child has read, YYYY-MM-DD. */
  finishedClockDate: string[];
  bottomShareBoxShow: boolean;
  shareConfig: ShareConfig;
  /** The cover of a lost connection, and what its button does; without an action it builds the screen anew. */
  refreshShow: boolean;
  refreshFb: (() => unknown) | null;
  /** The next success may take the cover away. */
  canRefreshHide: boolean;
  /** The push channel is open. */
  haveConnected: boolean;
  notReadMessage: number;
  /** The certificate on the screen, and those that wait until it is closed. */
  notReadCertificate: Certificate | null;
  allUnReadCertificate: Certificate[];
  certificateClose: boolean;
  userPicture: string;
  envMode: 0 | 1;
  /** Requests under way that show the loading indicator. */
  requestCount: number;
  canUseWebGL: boolean;
  webGLModalShow: boolean;
  tokenRefreshing: boolean;
  /** The server has refused the refresh token; a login clears it. */
  refreshTokenOutOfDate: boolean;
}

const initialState = (): State => ({
  loadShowFullScreen: false,
  loadShow: false,
  confrimBox: {
    isShow: false,
    haveCancel: false,
    btnType: 'ok',
    content: null,
    fallback: null,
    fullCover: false,
  },
  userCenterCom: '',
  settingCenterCom: '',
  mobile: null,
  books: null,
  unFinishedTask: null,
  tShow: false,
  isOpenService: true,
  appHeight: null,
  pointsData: {},
  rewardData: null,
  plusReady: false,
  isFirstLogin: false,
  finishedClockDate: [],
  bottomShareBoxShow: false,
  shareConfig: {},
  refreshShow: false,
  refreshFb: null,
  canRefreshHide: true,
  haveConnected: false,
  notReadMessage: 0,
  notReadCertificate: null,
  allUnReadCertificate: [],
  certificateClose: true,
  userPicture: '',
  envMode: getSessionItem('envMode') ?? 0,
  requestCount: 0,
  canUseWebGL: true,
  webGLModalShow: false,
  tokenRefreshing: false,
  refreshTokenOutOfDate: false,
});

/** What the screens of the web learning app share. Nothing but `envMode` outlives a reload. */
export const useStore = defineStore('learning', () => {
  const state: State = reactive(initialState());
  const sets =
    <Field extends keyof State>(field: Field) =>
    (value: State[Field]): void => {
      state[field] = value;
    };

  return {
    ...toRefs(state),
    haveBooks: computed(() => state.books && Object.values(state.books)),
    userPointsData: computed(() => state.pointsData),
    /** Addresses of the servers in use. */
    env: computed(() => settings.learningServers[state.envMode]),

    LOADSHOW: sets('loadShowFullScreen'),
    SHOW: sets('loadShow'),
    TOGGLE_USER_COMPONENT: sets('userCenterCom'),
    TOGGLE_SETTING_COMPONENT: sets('settingCenterCom'),
    SAVE_USER_MOBILE: sets('mobile'),
    SET_ALL_BOOKS: sets('books'),
    SET_UNFINISHED_TASK: sets('unFinishedTask'),
    TOAST_SHOW: sets('tShow'),
    SET_SERVICE_OPEN: sets('isOpenService'),
    SAVE_HEIGHT: sets('appHeight'),
    UPDATE_PLUS_STATUS: sets('plusReady'),
    UPDATE_FIRST_LOGIN_STATUS: sets('isFirstLogin'),
    TOGGLE_SHARE_BOX_SHOW: sets('bottomShareBoxShow'),
    SAVE_SHARE_CONFIG: sets('shareConfig'),
    SET_WRAPPER_HIDE_PERMIT: sets('canRefreshHide'),
    UPDATE_CONNECT_STATUS: sets('haveConnected'),
    NOT_READ_MESSAGE: sets('notReadMessage'),
    NOT_READ_CERTIFICATE: sets('notReadCertificate'),
    CERTIFICATE_CLOSE: sets('certificateClose'),
    USER_PICTURE: sets('userPicture'),
    CAN_USE_WEBGL: sets('canUseWebGL'),
    WEBGL_MODAL_SHOW: sets('webGLModalShow'),

    /** Opening lays the given fields over the old ones; anything else only closes the box. */
    TOGGLE_CONFIRM_BOX(box: Partial<ConfirmBoxState>): void {
      if (box.isShow) Object.assign(state.confrimBox, box);
      else state.confrimBox.isShow = false;
    },
    TOGGLE_REFRESH_WRAPPER(cover: { isShow: boolean; refreshFb?: () => unknown } | false): void {
      state.refreshShow = cover && cover.isShow;
      state.refreshFb = (cover && cover.refreshFb) || null;
    },
    /** Keeps the on-screen keyboard from squeezing the layout. */
    SET_HEIGHT(): void {
      document.body.style.height = `${state.appHeight}px`;
    },
    // Copies, so that each commit is a change also when the values are the same.
    UPDATE_USER_POINTS(points: Partial<Points>): void {
      state.pointsData = { ...points };
    },
    SAVE_REWARD_DATA(reward: Reward): void {
      state.rewardData = { ...reward };
    },
    UPDATE_FINISHED_CLOCK_DATE(dates: string[]): void {
      state.finishedClockDate = [...dates];
    },
    /** Adds to the queue. */
    ALL_UNREAD_CERTIFICATE(certificates: Certificate[]): void {
      state.allUnReadCertificate.push(...certificates);
    },
    CHANGE_ENV(mode: 0 | 1): void {
      state.envMode = mode;
      setSessionItem('envMode', mode);
    },
    SET_LOADING(begins: boolean): void {
      state.requestCount += begins ? 1 : -1;
    },
    /** A flag that is left out is cleared. */
    UPDATE_REFRESH_TOKEN_STATUS({
      tokenRefreshing = false,
      refreshTokenOutOfDate = false,
    }: Partial<Pick<State, 'tokenRefreshing' | 'refreshTokenOutOfDate'>>): void {
      Object.assign(state, { tokenRefreshing, refreshTokenOutOfDate });
    },

    toggleLoadShowFullScreen(show: boolean): void {
      if (show) state.loadShowFullScreen = true;
      else setTimeout(() => (state.loadShowFullScreen = false), 600);
    },
    toggleLoadShow(show: boolean): void {
      if (show) state.loadShow = true;
      else setTimeout(() => (state.loadShow = false));
    },
  };
});
