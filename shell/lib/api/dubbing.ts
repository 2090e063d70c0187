import { body, get, none } from './calls.ts';
import { functionsOf, quietFunctionsOf } from './client.ts';
import { dubbing } from './contract/dubbing.ts';
import { files, type MergedVideo } from './contract/outside.ts';

export type * from './contract/dubbing.ts';
export type { MergedVideo, SentenceScore } from './contract/outside.ts';

export const {
  getDubSentence,
  getResourceList,
  getResource,
  getResourceRank,
  dubRecommend,
  postVideoMerge,
  getUploadPosterUrl,
  postDubbingRelease,
} = functionsOf(dubbing);

/** Where a recorded sentence is sent, and its score. */
export const { getEvalUploadUrl } = quietFunctionsOf(dubbing);
export const { getEvalResult } = quietFunctionsOf(files);

/** `resultUrl`: the address that the merge ticket names. */
export const getMergeResult = (resultUrl: string) =>
  quietFunctionsOf({ read: get(resultUrl, none, body<MergedVideo>()) }).read();
