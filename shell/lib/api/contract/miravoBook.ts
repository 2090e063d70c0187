import { get, gives, type Id, none, record } from '../calls.ts';
import type { Course } from './goods.ts';

export interface PictureBook {
  /** Its specification id. */
  id: number;
  /** The lesson that reads it; absent when it can't be read here. */
  bookId?: string;
  bookName: string;
  coverUrl: string;
  sharingImgUrl: string;
  description: string;
  ageRange: string;
  /** 0 to 5 stars. */
  learningDifficulty: number;
  /** Students who have dubbed it. */
  studentCount: number;
  alreadyBought: boolean;
  isLimitFree: boolean;
  expirationDate?: string;
  memberPrice: number;
  nonMemberPrice: number;
  originalPrice: number;
  /** What can be dubbed; 0: nothing. */
  resourceId: number;
  /** As for goods. */
  effectiveTimeType: number;
  effectiveTimeEnd?: string;
}

export interface VideoCourse extends Course {
  goodCategoryId: number;
  videos: { videoUrl: string; coverImgUrl: string; courseName: string }[];
}

export interface OwnBook {
  id: number;
  /** 1 picture book, 2 course, 3 extension. */
  courseType: 1 | 2 | 3;
  /** A value of `PRODUCT_TYPE`. */
  erpProductId?: number;
  bookName: string;
  coverUrl: string;
  sortDate: string;
  expirationDate: string;
}

export interface ViewedBook {
  id: number;
  courseType: 1 | 2 | 3;
  bookName: string;
  description: string;
  coverUrl: string;
}

export interface BookQuery {
  CategoryId: Id;
  UserId?: string;
  /** 0 most liked, 1 newest first. */
  SortType?: number;
  /** 0 all, 1 read, 2 not read. */
  ReadState?: number;
  /** 0 and 0: any age. */
  MinAge?: number;
  MaxAge?: number;
  /** 0 all, 1 free for a limited time. */
  PriceType?: number;
  /** 0 all, 1 bought. */
  BuyState?: number;
  /** 0 all, 1 one and two stars, 2 three and four, 3 five. */
  DifficultyLevel?: number;
  PageIndex: number;
  PageSize: number;
}

const bySpecification = (specificationId: Id) => ({ specificationId });

export const miravoBook = {
  getBookList: get('miravobook', record<BookQuery>, gives<PictureBook[]>('length')),
  getBookDetail: get('miravobook/:specificationId', bySpecification, gives<PictureBook>('id', 'bookName')),
  videoDetail: get(
    'miravobook/videoCourse/:specificationId',
    bySpecification,
    gives<VideoCourse>('specificationId', 'videos'),
  ),
  getRecommendBook: get('miravoBook/recommend', none, gives<PictureBook[]>('length')),
  /** `type`: 1 picture books, 2 courses. */
  getMyMiravoBook: get('miravoBook/my', (type: 1 | 2) => ({ type }), gives<OwnBook[]>('length')),
  getViewLog: get(
    'miravoBook/view/log',
    (pageIndex: number, pageSize: number) => ({ pageIndex, pageSize }),
    gives<ViewedBook[]>('length'),
  ),
};
