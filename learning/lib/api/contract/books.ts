import { get, gives, type Id, isTrue, none, nothing, post, record } from '#shell/lib/api/calls';
import { quiet } from './quiet.ts';

/** A module, unit, chapter, segment or application of a book. */
export interface StudyItem {
  _id: number;
  /** The item above it; for a module the book. */
  pid: number;
  oid: string;
  /** 1 book, 2 module, 3 unit or chapter, 4 segment, 5 application. */
  levelName: 1 | 2 | 3 | 4 | 5;
  title: string;
  subTitle?: string;
  rank: number;
  modularName: string;
  imageName?: string;
  isHide?: boolean;
  /** The teacher has not opened it yet. */
  isUnitLocked?: boolean;
  isComplete?: boolean;
  /** It has content that the child has not seen. */
  isNewUpdate?: boolean;
  star?: number;
  bookId?: number;
  dailyTaskId?: string;
  beginTime?: string;
  completeTime?: string;
  studentCompleteCount?: number;
}

export interface LearningBook {
  _id: string;
  bookId: number;
  bookOid: string;
  title: string;
  imageName: string;
  teachingMaterialId: number;
  /** Holds "island" for courses of the island. */
  teachingMaterialName: string;
  classId?: string;
  /** The class learns this book. */
  isDistributedBook: boolean;
  isComplete: boolean;
  isNewUpdate: boolean;
  studyExerciseAssessList: StudyItem[];
}

export interface BookGroup {
  textBookId: number;
  /** Folder of the group's lesson files. */
  jsonId: string;
  /** Stars that can be won. */
  allStars: number;
  /** Not 0: the child is learning this group. */
  learnBookCount: number;
  books: LearningBook[];
}

export type BookProgress = Pick<LearningBook, 'teachingMaterialId' | 'bookId' | 'studyExerciseAssessList'>;

export interface LessonReport {
  /** Object ids of book, chapters (joined by ","), segment and application. */
  bookId: string;
  unitIds: string;
  linkId: string;
  applicationId: string;
  unitAName: string;
  unitBName: string;
  modularName: string;
  linkName: string;
  applicationName: string;
  applicationSubName?: string;
  dailyTaskId?: string;
  /** Milliseconds. */
  learningDuration: number;
  totalNumbers: number;
  correctNumbers: number;
  wrongOnceNumbers: number;
  StudyExerciseProgressId?: string;
  audioRecords: object[];
}

/** What the server makes of a lesson's result. */
export interface Reward {
  /** Coins for this result. */
  score: number;
  todayTotalScore: number;
  /** How often this application was rewarded today. */
  appRewardDayCount: number;
  unitIsFinished: boolean;
  /** Stars of this result, and the most ever won here: 0 to 5. */
  star: number;
  highestStar: number;
  highestScore: number;
  classRanks: { id: string; rank: number; score: number }[];
  worldRank: number;
  /** Children with the same result; -1: nobody knows. */
  juxtapositionNum: number;
}

export const books = {
  fetchLearningBooks: get('books', none, gives<BookGroup[]>('length')),
  /** By a book's `_id`; an empty list when there is none. */
  fetchStudyBooks: get('books/:id', (id: string) => ({ id }), gives<BookProgress | []>()),
  /** Index of the unit that the child has seen last. */
  fetchLastUnit: get('unit', none, gives<{ unit?: number | string }>(), quiet),
  saveLastUnit: post('unit', record<{ book: Id; unit: string }>, nothing, quiet),
  /** Takes the mark for new content off a book, or off one of its lessons. */
  clearUpdateMark: post('mark', record<{ bookObjectId: string; id?: number }>, isTrue),
  reportLessonResult: post('lesson/result', record<LessonReport>, gives<Reward>('score'), { kept: true }),
};
