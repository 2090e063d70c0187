/** The server that delivered the app. The demo server answers there for all the others. */
const here = globalThis.location?.origin ?? 'http://localhost:5173';

/**
 * Server addresses and all else that differs between installations. As it stands, everything leads to
 * the demo server. Keys and tokens are empty: what needs one refuses to work until it is set.
 */
export const settings = {
  /** Main API of the shell. */
  XY: `${here}/api/xy/`,
  /** Second API of the shell; its answers carry `Code` and `Result`. */
  XY2: `${here}/api/xy2/`,
  /** Root of the main API server. */
  XY_HOST: `${here}/api/host/`,
  /** Folders of covers, of the island's book covers (by `bookVersion`), and of other public files. */
  covers: `${here}/upload/Image/`,
  islandCovers: { 1: `${here}/upload/Image/`, 2: `${here}/upload/Image/` },
  publicFiles: `${here}/api/files/`,
  /** Web pages of the app: where shared links lead, and where users write what they think. */
  sharedPages: `${here}/#`,
  feedbackPage: `${here}/api/web/feedback`,
  /** Names those who have got on to the next stage of a talent show. */
  promotionPage: `${here}/api/web/promotion`,
  /** Tells of a school to those who come from a shared page. */
  referralPage: `${here}/api/web/referral`,
  /** Learning reports of the sibling apps. */
  reportPages: {
    ml: `${here}/api/web/report`,
    pellora: `${here}/api/web/report`,
    island: `${here}/api/web/report`,
    /** A day of a course pack, as it is shared. */
    coursePack: `${here}/api/web/package1/index.html`,
    /** What a child has read aloud on a day. */
    dailyReading: `${here}/api/web/reading`,
  },
  /** The cloud that keeps the films of homework: its open API, its upload host, and the page that plays a film. */
  videoCloud: {
    api: `${here}/api/cloud/`,
    uploads: here,
    player: `${here}/api/cloud/player`,
  },
  /** Outside services: pay pages, posters and certificates, parcel tracking, app versions, speech scores. */
  payPages: `${here}/api/pay`,
  posters: `${here}/api/posters/`,
  parcels: `${here}/api/parcels/`,
  parcelKey: 'demo',
  versions: `${here}/api/versions/`,
  speech: `${here}/api/speech/`,
  /** What the app is called where its versions are kept. */
  versionIds: { ios: 'xingya-park-ios', android: 'xingya-park' },
  /** The app's own page in the App Store. */
  appStorePage: '',
  /** Where a browser finds the app for Android. */
  androidDownload: '',
  /** Lesson files and resources for the pages that play lessons in a web view. */
  lessons: `${here}/api/lessons/`,
  /** Origins of the lesson files, films and scripts that these pages load, each with https. */
  lessonOrigins: [here],
  /**
   * Courseware builds of their own, for course packs and for lessons made from templates: the scripts in their
   * order. Without them the app's own engine plays the lessons.
   */
  coursewareBuilds: { coursePack: [] as string[], template: [] as string[] },
  /** Where the maker's other learning app names the lessons of a child; the login follows the "?". */
  siblingLessons: `${here.replace('http', 'ws')}/api/sibling?`,
  /**
   * Folders of the pet's files below "xy/pets_image/" of the public files: its scenes, and within that the figures
   * of its second and third stage.
   */
  petFolders: { scene: 'scene/', second: 'stage1/', third: 'stage2/' },
  /** Lesson files of the web learning app, in a folder for each group of books. */
  lessonFiles: `${here}/api/files/books/`,
  /** Servers of the web learning app: production, then test. */
  learningServers: [
    { baseUrl: here, wsUrl: `${here.replace('http', 'ws')}/api/push/` },
    { baseUrl: here, wsUrl: `${here.replace('http', 'ws')}/api/push/` },
  ],
  /** Opens the switch between these servers on the login screen; without it the switch stays shut. */
  environmentSwitchCode: '',
  /** Account of the WeChat mini program that shows shared works. */
  miniProgram: '',
  /** The maker's web site, for phones on which WeChat can't open that. */
  makerPage: here,
  /** Id of the school that the brand itself runs: its works are shared without a school's name. */
  ownSchool: '',
  /**
   * The maker's other apps: Android package, iOS scheme (ending in "://"), page in the App Store, download for
   * Android.
   */
  siblingApps: {
    ML: { pname: '', scheme: '', appStore: '', androidDownload: '' },
    PL1: { pname: '', scheme: '', appStore: '', androidDownload: '' },
    XY2: { pname: '', scheme: '', appStore: '', androidDownload: '' },
    PL2: { pname: '', scheme: '', appStore: '', androidDownload: '' },
    PL3: { pname: '', scheme: '', appStore: '', androidDownload: '' },
  },
  /** Courseware resources: media lie under "/upload/", one folder per kind. */
  resources: here,
  /** Server that activities talk to (below "/api") when the page that starts them names none. */
  coursewareHost: here,
  /** The same while developing, and the access token there. */
  developmentHost: here,
  developmentToken: '',
  /** What a recording is sent under when the page that starts an activity names no child or no token. */
  recordingKey: '',
  recordingToken: '',
  /** The app as a browser knows it. Installed on a phone, it has the values of its package. */
  app: { name: '星芽乐园', version: '1.6.6', id: 'xingya-park' },
  /** Origins of the web addresses that a link into the app may carry. */
  linkOrigins: [here],
  /** Origins from which app packages may be installed, each with https. */
  packageOrigins: [here],
  /** What a browser answers in place of the phone. Without an entry the service is missing there. */
  inBrowser: {
    wechat: { accessToken: 'browser', openId: 'wechat-in-browser' },
    apple: { accessToken: 'browser', openId: 'apple-in-browser' },
    city: '上海市',
  },
};
