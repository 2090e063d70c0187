import { body, get, type Id, post, record } from '../calls.ts';

/** A lesson file: which activity plays it, and what it plays. */
export interface LessonFile {
  js_name: string;
  json_code: object;
}

export interface ActivityReport {
  totalNumbers: number;
  correctNumbers: number;
  wrongOnceNumbers: number;
  learningDuration: number;
  audioRecords: unknown[];
  /** The island book, and the activity as text. */
  id: Id;
  applicationid: string;
}

export interface ActivityReward {
  /** 0 to 3. */
  star: number;
  /** Coins. */
  score: number;
  unitAIsFinished: boolean;
  unitBIsFinished: boolean;
  bookIsFinished: boolean;
}

interface PackageLink {
  PackageId: Id;
  UnitId: Id;
  UnitLinkId: Id;
}

/** Calls of the pages that play lessons in a web view. */
export const hosts = {
  /** `code` 2000: found. */
  getLesson: get(
    'book/QueryLessonByLessonId/:id',
    (id: Id) => ({ id }),
    body<{ code: number; lessons: LessonFile[] }>('code'),
    { base: 'lessons' },
  ),
  /** `Json`: the lesson as text. */
  getApplicationResources: get(
    'Application/GetApplicationResources',
    (Id: number) => ({ Id }),
    body<{ Json: string; Resources: { js_name?: string } }>(),
    { base: 'lessons' },
  ),
  startPackageLink: post(
    'CoursePackage?PackageId=:PackageId&UnitId=:UnitId&UnitLinkId=:UnitLinkId',
    record<PackageLink>,
    body<{ code: number }>('code'),
    { signed: true },
  ),
  savePackageLink: post(
    'CoursePackage/save?PackageId=:PackageId&UnitId=:UnitId&ApplicationId=:ApplicationId&StudyTime=:StudyTime&UnitLinkId=:UnitLinkId',
    record<PackageLink & { ApplicationId: Id; StudyTime: number }>,
    body<{ code: number }>('code'),
    { signed: true, kept: true },
  ),
  finishActivity: post(
    'book/v2/finish/activity',
    record<ActivityReport>,
    body<{ code: number; message?: string; result?: ActivityReward }>('code'),
    { signed: true, kept: true },
  ),
};
