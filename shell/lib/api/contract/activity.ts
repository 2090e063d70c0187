import { del, get, gives, type Id, isTrue, nothing, post, record } from '../calls.ts';
import type { School } from './institution.ts';
import type { UploadTicket } from './video.ts';

/** A work in the talent show. */
export interface ShowWork {
  videoId: string;
  /** A key of `TAG_ID_MAP`. */
  tagId: number;
  studentId: string;
  fullName: string;
  avatar: string;
  institutionId: string;
  institutionName: string;
  videoTitle: string;
  videoCover: string;
  videoSrc: string;
  description: string;
  /** 0 under review, 1 published, 2 not passed. */
  state: 0 | 1 | 2;
  /** 0: no rank. */
  rank: number;
  heats: number;
  likes: number;
  comments: number;
  pageviews: number;
  publishTime: string;
  teacherCommented: boolean;
}

/** -1 not signed up, 0 waits for confirmation, 1 signed up. */
export type RegistrationState = -1 | 0 | 1;

export interface Applicant {
  userName: string;
  avatar: string;
  cover: string;
  grade: number;
  groupLevel: number;
  institutionId: string;
  institutionName: string;
  registrationState: RegistrationState;
  /** The course offered to finalists; 0: none. */
  specificationId: number;
}

/** How a talent show stands, and the learner in it. */
export interface Participation {
  registeredNumber: number;
  /** Absent when the learner is unknown. */
  user?: Applicant;
  /** 0 sign-up is open, 1 works are taken as well, else over. */
  stage: number;
  views: number;
  suports: number;
  onlookers: number;
}

export interface SignUp {
  institutionId: string | null;
  mobile: string;
  fullName: string;
  province: string;
  city: string;
  grade: number;
  groupLevel: number;
  activityId: number;
}

export interface HostSchoolQuery {
  province?: string;
  city?: string;
  filterType?: number;
  activityId?: number;
}

export interface ShowQuery {
  TagId: Id;
  /** Part of a child's or a school's name. */
  UserName: string;
  /** 0 all, 1 liked, 2 commented on by the child. */
  QueryType: number;
  /** 0 hottest first, 1 newest first. */
  SortType: number;
  PageIndex: number;
  PageSize: number;
}

export interface ShowComment {
  id: number;
  /** Who wrote it: a student id. */
  openId: string;
  avatar: string;
  fullName: string;
  comment: string;
  publishTime: string;
}

export interface Certificate {
  certificateSrc: string;
  /** The learner has been shown it. */
  prompted: boolean;
}

interface OwnWorks {
  studentId?: string;
  tagId?: Id;
  activityId?: number;
}

const byVideo = (videoId: Id) => ({ videoId });

export const activity = {
  getRegisteredNumber: get(
    'activity',
    (activityId?: number) => ({ activityId }),
    gives<Participation>('registeredNumber'),
  ),
  getApplicant: get(
    'activity/:studentId',
    (studentId = '', activityId = 3) => ({ studentId, activityId }),
    gives<Participation>('registeredNumber'),
  ),
  postInformation: post('activity', record<SignUp>, gives<{ registrationState: 0 | 1 }>('registrationState')),
  getInstitution: get('activity/institution', record<HostSchoolQuery>, gives<School[]>('length')),
  myVideoList: get('activity/user/video', record<OwnWorks>, gives<ShowWork[]>('length')),
  getCertificates: get(
    'activity/user/certificates',
    record<{ studentId?: string; activityId?: number }>,
    gives<Certificate[]>('length'),
  ),
  /** `state`: a value of `PROMOTE_STATE_MAP`; `isFirstTip`: the learner has not been told yet. */
  promoteHint: get(
    'activity/promotion/tips',
    (query: { activityId?: number } = {}) => query,
    gives<{ state: number; isFirstTip: boolean }>('state'),
  ),
  getPromotionList: get(
    'activity/promotion/list',
    (query: object = {}) => query,
    gives<ShowWork[]>('length'),
  ),
  getUploadUrl: get(
    'activity/video/upload/info',
    (tagId?: number) => ({ tagId }),
    gives<UploadTicket>('url'),
  ),
  getVideoList: get('activity/video', record<ShowQuery>, gives<ShowWork[]>('length')),
  getVideoDetail: get('activity/video/:videoId', byVideo, gives<ShowWork>('videoId')),
  editDescription: post('activity/video/edit', record<{ videoId: Id; description: string }>, isTrue),
  getRankList: get(
    'activity/video/rank',
    record<{ tagId: Id }>,
    gives<Pick<ShowWork, 'studentId' | 'videoId' | 'rank' | 'heats' | 'videoCover'>[]>('length'),
  ),
  getRankStudentsInfo: get(
    'activity/video/rank/students',
    record<{ tagId: Id }>,
    gives<Pick<ShowWork, 'studentId' | 'avatar' | 'fullName' | 'institutionId' | 'institutionName'>[]>(
      'length',
    ),
  ),
  getTeacherComment: get('activity/video/teacher/comment', byVideo, gives<ShowComment[]>('length')),
  getCommentList: get(
    'activity/video/comment',
    (VideoId: Id, PageIndex: number, PageSize: number) => ({ VideoId, PageIndex, PageSize }),
    gives<ShowComment[]>('length'),
  ),
  publishComment: post(
    'activity/video/comment',
    (videoId: Id, comment: string) => ({ videoId, comment }),
    isTrue,
  ),
  /** A `message` means that the server refused. */
  deleteComment: del('activity/video/comment/:commentId', (commentId: Id) => ({ commentId }), nothing),
  like: post('activity/video/like', byVideo, isTrue),
  cancelLike: del('activity/video/like/:videoId', byVideo, isTrue),
  /** `likes` above 0: the child likes the work. */
  getActionSummary: get('activity/video/summary', byVideo, gives<{ likes: number }>('likes')),
  viewVideo: post('activity/video/view', byVideo, nothing, { background: true }),
};
