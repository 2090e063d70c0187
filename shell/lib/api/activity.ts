import { functionsOf, quietFunctionsOf } from './client.ts';
import { activity } from './contract/activity.ts';
import { files, posters } from './contract/outside.ts';

export type * from './contract/activity.ts';
export type { TalentShow } from './contract/outside.ts';

export const {
  getRegisteredNumber,
  getApplicant,
  postInformation,
  getInstitution,
  myVideoList,
  getCertificates,
  promoteHint,
  getPromotionList,
  getUploadUrl,
  getVideoList,
  getVideoDetail,
  editDescription,
  getRankList,
  getRankStudentsInfo,
  getTeacherComment,
  getCommentList,
  publishComment,
  deleteComment,
  like,
  cancelLike,
  getActionSummary,
  viewVideo,
} = functionsOf(activity);

export const getSelfVideo = myVideoList;

export const { getActivityDetail } = quietFunctionsOf(files);
export const { getTalentShowImage: getImage, getImage: getImageStar } = quietFunctionsOf(posters);
