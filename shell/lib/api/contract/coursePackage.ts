import { get, gives, type Id } from '../calls.ts';

export interface PackApplication {
  applicationId: number;
  /** Where the lesson's data lie. */
  applicationUrl: string;
  name: string;
  /** Videos before and after the lesson; empty: none. */
  frontVideo: string;
  behindVideo: string;
}

export interface UnitLink {
  unitLinkId: number;
  imgUrl: string;
  applications: PackApplication[];
}

export interface PackUnit {
  unitId: number;
  unitName: string;
  imgUrl: string;
  unitType: string;
  partOfSpeech: string;
  unitLinks: UnitLink[];
}

export interface CoursePack {
  units: PackUnit[];
  /** 0: none. */
  currentUnitId: number;
  latestCompleteUnitId: number;
  completedAllUnit: boolean;
  /** Ids of the open units, the newest last. */
  unLockUnits: number[];
  /** 0: none; as text it means the one at which the child starts. */
  currentUnitLinkId: number | string;
  startUnitLinkId: number;
  /** 0: none. */
  latestCompleteUnitLinkId: number;
  alreadyBought: boolean | 'true' | 'false';
  /** Links that everybody may learn, counted from the first. */
  freeUnitLink: number;
}

export const coursePackage = {
  getCoursePackage: get(
    'CoursePackage',
    (packageId: Id) => ({ packageId }),
    gives<CoursePack>('units', 'unLockUnits'),
  ),
  getCompleteInfo: get(
    'CoursePackage/CompleteInfo',
    (packageId: Id, userId: Id, unitId: Id) => ({ packageId, userId, unitId }),
    gives<{ completeTime: string }>(),
  ),
};
