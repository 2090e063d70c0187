import { get, gives, type Id, none, nothing, post, record } from '../calls.ts';

/** A teaching material of the study island. */
export interface IslandTextbook {
  teachingMaterialId: number;
  unLocked: boolean;
  cover: string;
  lockedCover: string;
  star: number;
  totalStar: number;
}

interface Cover {
  /** Name of the cover below the base that belongs to the version. */
  image: string;
  bookVersion: 1 | 2;
}

export interface NewTextbook extends Cover {
  id: Id;
  teachingMaterialId: number;
}

export interface NewUnit extends NewTextbook {
  unitAId: Id;
  unitBId: Id;
  title: string;
  subTitle: string;
}

export interface IslandBook extends Cover {
  id: Id;
  isComplete: boolean;
  completeTime?: string;
  hasNew: boolean;
}

/** A unit (level "A"), a lesson ("B") or an activity of a book. */
export interface IslandItem {
  _id: Id;
  /** A lesson's unit, an activity's lesson. */
  pid?: Id;
  unitLevel: string;
  isHide: boolean;
  title: string;
  subTitle: string;
  imageName: string;
  modularName: string;
  rank: number;
  isComplete: boolean;
  isUnitLocked: boolean;
  beginTime?: string;
  /** Activities: 0 to 3. */
  star: number;
}

export interface IslandBookDetail {
  id: Id;
  title: string;
  imageName: string;
  /** 1: the book has ended. */
  bookStatus: number;
  isComplete: boolean;
  unitAId: Id;
  unitBId: Id;
  studyExerciseAssessList: IslandItem[];
}

export const book = {
  getMyCategories: get('book/categories', none, gives<IslandTextbook[]>('length')),
  getBookList: get(
    'book/list',
    (teachingMaterialId: Id) => ({ teachingMaterialId }),
    gives<IslandBook[]>('length'),
  ),
  getUnlockedBookDetail: get(
    'book/:teachingMaterialId/:id',
    (teachingMaterialId: Id, id: Id) => ({ teachingMaterialId, id }),
    gives<IslandBookDetail>('id', 'studyExerciseAssessList'),
  ),
  getNewestBookUnit: get(
    'book/newest/bookunit',
    () => ({ pageIndex: 1, pageSize: 10 }),
    gives<{ books: NewTextbook[]; units: NewUnit[] }>('books', 'units'),
  ),
  hideNewTag: post(
    'book/hide/newTag',
    /** `itemId`: a lesson or an activity; null for the book itself. */
    record<{ teachingMaterialId: Id; id: Id; itemId: Id | null }>,
    nothing,
    { background: true },
  ),
  postPosition: post(
    'book/position',
    record<{ teachingMaterialId: Id; id: Id; unitAId: Id; unitBId: Id }>,
    nothing,
    { background: true },
  ),
  shareCertificate: post('book/share/certificate/:bookId', (bookId: Id) => ({ bookId }), nothing),
};
