import { get, gives, type Id, nothing, post, record } from '../calls.ts';
import type { Work } from './video.ts';

/** A sentence to read aloud, with its picture and model reading, or its video. */
export interface Sentence {
  sentenceId: number;
  sentenceContent: string;
  /** "0": `resourceUrl` is a picture, `audioUrl` its sound; "1": `resourceUrl` is a video. */
  resourceType: '0' | '1';
  resourceUrl: string;
  /** Shown while the video does not play. */
  cover: string;
  audioUrl: string;
  /** Seconds; the longest recording. */
  audioDuration: number;
}

export interface DubResource {
  resourceId: number;
  resourceName: string;
  cover: string;
}

export interface RankedWork extends Work {
  ranks: number;
}

export interface MergeRequest {
  cover: string;
  resourceId: Id;
  resourceName: string;
  resourceType: string;
  resources: { resourceUrl: string; audioUrl: string; score?: number }[];
}

/** Where to send a cover picture, and the form that goes with it. */
export interface CoverTicket {
  uploadCoverHost: string;
  uploadCoverForm: Record<string, string>;
}

export interface MergeTicket extends CoverTicket {
  /** The server's name of the merged video. */
  videoName: string;
  /** Where the result will lie. */
  resultUrl: string;
  /** Milliseconds between two looks. */
  interval: number;
  retryLimit: number;
}

export interface DubRelease {
  /** Topic ids, joined by commas. */
  tags: string;
  score: number;
  resourceId: Id;
  videoCover: string;
  videoTitle: string;
  description: string;
  resourceName: string;
  videoName: string;
}

export interface EvalTicket {
  url: string;
  form: Record<string, string>;
  evalId: string;
  /** Milliseconds between two looks. */
  interval: number;
  retryLimit: number;
}

const byResource = (resourceId: Id) => ({ resourceId });

export const dubbing = {
  getDubSentence: get(
    'dubbing/resource/sentence/:resourceId',
    byResource,
    gives<{ resourceId: number; resourceName: string; sentences: Sentence[] }>('resourceId', 'sentences'),
  ),
  getResourceList: get(
    'dubbing/resource',
    /** `type`: 0 picture books, 1 short videos. */
    record<{ type: 0 | 1; pageIndex: number; pageSize: number }>,
    gives<DubResource[]>('length'),
  ),
  getResource: get(
    'dubbing/resource/:resourceId',
    byResource,
    gives<{ studentCount: number }>('studentCount'),
  ),
  getResourceRank: get(
    'dubbing/resource/rank',
    record<{ resourceId: Id; pageIndex: number; pageSize: number }>,
    gives<RankedWork[]>('length'),
  ),
  dubRecommend: get(
    'dubbing/recommend',
    byResource,
    gives<Pick<Work, 'videoId' | 'avatar' | 'pageviews'>[]>('length'),
  ),
  postVideoMerge: post(
    'video/merge',
    record<MergeRequest>,
    gives<MergeTicket>('videoName', 'resultUrl', 'uploadCoverHost', 'uploadCoverForm'),
    { base: 'XY_HOST' },
  ),
  getUploadPosterUrl: get(
    'video/cover/signedUrl',
    (cover: string) => ({ cover }),
    gives<CoverTicket>('uploadCoverHost', 'uploadCoverForm'),
    {
      base: 'XY_HOST',
    },
  ),
  postDubbingRelease: post('dubbing/release', record<DubRelease>, nothing),
  getEvalUploadUrl: get(
    'audio/eval/url',
    record<{ text: string; sentenceId: Id; sampleRate: Id; audioType: string }>,
    gives<EvalTicket>('url', 'form', 'evalId'),
    { base: 'XY_HOST' },
  ),
};
