import { body, get, type Id, post, record, webAddress } from '../calls.ts';

/** Against caches: the files may change at any time. */
const now = () => ({ timeStamp: Date.now() });

/** Names for the entries of the coin record. */
export interface CoinNames {
  productId: Record<string, string>;
  coinsType: Record<string, string>;
}

/** How the yearly talent show stands. */
export interface TalentShow {
  /** Sign-up, primary selection, secondary selection, final. `state`: "0" to "5". */
  stage: { state: string; date: string }[];
  passedYears: { coverUrl: string; videoUrl: string }[];
}

export interface PosterRequest {
  /** 1 a show work, 2 a student's works, 3 a topic, 4 a dubbing. */
  type: 1 | 2 | 3 | 4;
  videoId?: Id;
  userId?: string;
  tagId?: Id;
  heats?: string;
  videos?: string;
  avatar?: string;
  name?: string;
  title?: string;
  institution?: string;
  cover?: string;
}

export interface CertificateRequest {
  studentId?: string;
  cover: string;
  bookName: string;
  name: string;
}

export interface Track {
  /** Without it `msg` says why. */
  result?: {
    list: { status: string; time: string }[];
    /** 3: delivered. */
    deliverystatus: string;
  };
  msg?: string;
}

export interface AppVersion {
  /** The newest full package, what is new in it, and its address. */
  version: string;
  infos: string[];
  path: string;
}

export interface SpeechScore {
  SessionId: string;
  EngineResult: {
    score: number;
    lines: { words: { text: string; score: number }[] }[];
  };
}

/** How well a sentence of a dubbing was read. */
export interface SentenceScore {
  /** 204: not ready yet, 200: ready. */
  code: number;
  result?: {
    audioSrc: string;
    score: number;
    result: { details: { char: string; score: number }[] };
  };
}

export interface MergedVideo {
  /** 200: ready. */
  code: number;
  score: number;
  resourceName: string;
  videoUrl: string;
  cover: string;
}

/** What a child has read aloud on a day of a course pack. */
export interface ReadEntry {
  id: number;
  /** 1 a word, 2 a sentence. */
  type: 1 | 2;
  text: string;
  score: number;
  audio: string;
}

/** Public files. */
export const files = {
  getCoinsChannel: get('config/coins.json', now, body<CoinNames>('productId', 'coinsType'), {
    base: 'publicFiles',
  }),
  getActivityDetail: get('config/talentshow.json', now, body<TalentShow>('stage', 'passedYears'), {
    base: 'publicFiles',
  }),
  getEvalResult: get(
    'eval/json/:evalId.json',
    (evalId: string) => ({ evalId }),
    body<SentenceScore>('code'),
    {
      base: 'publicFiles',
    },
  ),
  getAudioReport: get(
    'report/package:packageId/day:day/:studentId.json',
    (packageId: Id, day: number, studentId: string) => ({ packageId, day, studentId }),
    body<{ audios: ReadEntry[] }>('audios'),
    { base: 'publicFiles' },
  ),
  getTextReport: get(
    'report/package:packageId/day:day.json',
    (packageId: Id, day: number) => ({ packageId, day }),
    /** Texts by the name of their day, such as "day3". */
    body<Record<string, string[]>>(),
    { base: 'publicFiles' },
  ),
};

/** Pictures made to be shared; each answer is the picture's address. */
export const posters = {
  getImage: post('generateImage/starsprout/share', record<PosterRequest>, webAddress, {
    base: 'posters',
  }),
  getTalentShowImage: post(
    'generateImage/talentshow/sharevideo2020?timeStamp=:timeStamp',
    (videoId: Id) => ({ videoId, ...now() }),
    webAddress,
    { base: 'posters' },
  ),
  /** `code` 1: the picture was made. */
  generateImage: post(
    'generateImage/student/buildBookCompletionCertificate',
    record<CertificateRequest>,
    body<{ code: number; src: string }>('code'),
    { base: 'posters', signed: true },
  ),
};

export const services = {
  getOrderRoadInfo: get(
    'express/query',
    record<{ appkey: string; type: string; number: string; mobile: string }>,
    body<Track>(),
    { base: 'parcels' },
  ),
  getVersion: get('', record<{ versionCode: string; appId: string }>, body<AppVersion>('version'), {
    base: 'versions',
  }),
  /** `baseCode`: the recording as a data address. */
  evaluateSpeech: post(
    'media/audio/speech/eval',
    (text: string, baseCode: string) => ({ text, baseCode }),
    body<{ code: number; message?: string; result?: SpeechScore }>('code'),
    { base: 'speech', signed: true, timeout: 20_000 },
  ),
};
