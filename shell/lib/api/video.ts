import { functionsOf } from './client.ts';
import { video } from './contract/video.ts';

export type * from './contract/video.ts';

export const {
  getVideoList,
  getVideoDetailList,
  getVideoNext,
  getVideo,
  getVideoDetail,
  deleteVideo,
  editShowDetail,
  likeVideo,
  cancelLikeVideo,
  getCommentList,
  publishComment,
  deleteComment,
  getTags,
  getTopicDetail,
  getPersonalDetail,
  getReleaseInfo,
  rewardCoins,
  getCoins,
  playVideoLog,
  shareVideoLog,
} = functionsOf(video);

export const getStudentShowDetail = getVideoDetail;
