import { del, get, gives, type Id, isTrue, mayGive, none, nothing, post, record } from '../calls.ts';

/** 1 student show, 2 fun dubbing. */
export type VideoType = 1 | 2;

/** A work that a student has published. */
export interface Work {
  videoId: string;
  videoType: VideoType;
  videoSrc: string;
  videoCover: string;
  /** The title, in lists. */
  title: string;
  /** The title, in single works and on the work-detail page. */
  videoTitle: string;
  description: string;
  /** Topic ids, joined by commas. */
  tagIds: string;
  heats: number;
  pageviews: number;
  likes: number;
  /** The signed-in student likes it. */
  liked: boolean;
  comments: number;
  shares: number;
  studentId: string;
  fullName: string;
  avatar: string;
  institutionId: string;
  institutionName: string;
  publishTime: string;
  /** 0 under review, 1 published, 2 not passed. */
  state: 0 | 1 | 2;
  /** Dubbings: what was dubbed, how well, and how many students have dubbed it. */
  resourceId?: number;
  score?: number;
  studentCount?: number;
}

interface Page {
  PageIndex: number;
  PageSize: number;
}

export interface WorkQuery extends Page {
  Keywords?: string;
  /** 0 all, 1 liked, 2 commented on by the signed-in student. */
  QueryType?: Id;
  /** 0 hottest first, 1 newest first. */
  SortType?: Id;
  TagId?: Id;
  Function?: number;
  VideoType?: VideoType;
}

export interface WorkDetailQuery extends WorkQuery {
  TagIds?: string;
  VideoId?: Id;
  StudentId?: Id;
  InstitutionId?: Id;
}

export interface Student {
  fullName: string;
  avatar: string;
  cover: string;
  institutionId: string;
  institutionName: string;
  isMiravoLearner: boolean;
}

export interface Topic {
  id: number;
  tagName: string;
  cover: string;
}

export interface TopicDetail {
  tagName: string;
  bannerUrl: string;
  heats: number;
  videos: number;
  /** One can take part. */
  opening: boolean;
  releaseTypes: { name: string; videoType: VideoType }[];
}

export interface Comment {
  id: number;
  /** Who wrote it: a student id. */
  openId: string;
  fullName: string;
  avatar: string;
  comment: string;
  publishTime: string;
  likes: number;
  liked: boolean;
  /** Number of replies. */
  comments: number;
  /** The work's author likes it, has replied to it. */
  authorLiked: boolean;
  authorReplied: boolean;
  /** In a reply: the name of the person it answers. */
  author: string;
}

interface CommentQuery {
  videoId: Id;
  /** Asks for the replies to this comment; 0 asks for the comments on the work. */
  commentId?: number;
  /** Student id of the work's author. */
  openId?: string;
  /** Student id of the reader. */
  studentId?: string;
  pageIndex: number;
  pageSize: number;
}

/** A work, a comment on it, or a reply to the comment; 0 where there is none. */
interface Target {
  videoId: Id;
  commentId?: number;
  subCommentId?: number;
  videoType?: VideoType;
}
const target = ({ videoId, commentId = 0, subCommentId = 0, videoType = 1 }: Target) => ({
  videoId,
  commentId,
  subCommentId,
  videoType,
});

/** Where to upload a video, and the form that goes with it. */
export interface UploadTicket {
  url: string;
  videoTitle: string;
  tagIds: string;
  institutionId: string;
  accountId: string;
  activityId: string;
  formId: string;
  token: string;
}

export interface WorkChanges {
  videoId: Id;
  videoCover?: string;
  videoTitle: string;
  description: string;
  /** Topic ids, joined by commas. */
  tags: string;
}

const works = gives<Work[]>('length');
const byVideo = (videoId: Id) => ({ videoId });

export const video = {
  getVideoList: get(
    'video/list',
    ({ TagId = 0, Function = 0, VideoType = 1, ...query }: WorkQuery) => ({
      ...query,
      TagId,
      Function,
      VideoType,
    }),
    works,
  ),
  getVideoDetailList: get(
    'video/detail/list',
    ({ TagId = 0, TagIds = '', Function = 0, VideoType = 1, ...query }: WorkDetailQuery) => ({
      ...query,
      TagId,
      TagIds,
      Function,
      VideoType,
    }),
    works,
  ),
  getVideoNext: get(
    'video/next',
    ({ VideoId, VideoType = 1, SortType, PageIndex, PageSize }: WorkDetailQuery) => ({
      VideoId,
      VideoType,
      SortType,
      PageIndex,
      PageSize,
    }),
    works,
  ),
  getVideo: get(
    'video',
    record<
      Page & {
        StudentId?: string;
        InstitutionId?: string;
        /** 0 also gives works under review, for their author. */
        IsVerified?: 0 | 1;
        VideoType?: VideoType;
      }
    >,
    works,
  ),
  getVideoDetail: get('video/:videoId', byVideo, gives<Work>('videoId')),
  deleteVideo: del('video/:videoId', byVideo, nothing),
  editShowDetail: post('video/edit', record<WorkChanges>, nothing),
  likeVideo: post(
    'video/like',
    ({ videoId, commentId = 0, videoType = 1 }: Target) => ({ videoId, commentId, videoType }),
    isTrue,
  ),
  cancelLikeVideo: del('video/like', target, isTrue),
  getCommentList: get(
    'video/comment',
    ({ commentId = 0, ...query }: CommentQuery) => ({ ...query, commentId }),
    gives<Comment[]>('length'),
  ),
  publishComment: post(
    'video/comment',
    /** `author`: the name of the person whom a reply answers. */
    ({ comment, author = '', ...to }: Target & { comment: string; author?: string }) => ({
      ...target(to),
      comment,
      author,
    }),
    isTrue,
  ),
  deleteComment: del('video/comment', target, isTrue),
  /**
   * `type`: 0 all; the topics offered 1 when a show work is published, 2 on the show's home, 3 when a dubbing
   * is released, 4 when one is released from the clock-in, 5 on the home of the dubbings.
   */
  getTags: get('video/tags', (type: 0 | 1 | 2 | 3 | 4 | 5) => ({ type }), gives<Topic[]>('length')),
  /** Nothing for a topic that doesn't exist. */
  getTopicDetail: get('video/tag/:tagId', (tagId: Id) => ({ tagId }), mayGive<TopicDetail | null>()),
  getPersonalDetail: get(
    'video/user/:studentId',
    (studentId: Id) => ({ studentId }),
    gives<Student>('fullName'),
  ),
  getReleaseInfo: get('video/release/info', (tagIds: string) => ({ tagIds }), gives<UploadTicket>('url')),
  /** Coins that the next work earns; above 0 only before the first one. */
  rewardCoins: get('video/release/reward/coins', none, gives<number>()),
  getCoins: post('video/release/reward/coins', none, nothing),
  playVideoLog: post('video/play', byVideo, nothing, { background: true }),
  shareVideoLog: post('video/share', byVideo, nothing, { background: true }),
};

export const legalText = {
  /** Succeeds when the text may be published. */
  getLegalText: get('video/LegalText/Check', (text: string) => ({ text }), nothing),
};
