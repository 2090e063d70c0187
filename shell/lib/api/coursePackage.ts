import { functionsOf, quietFunctionsOf } from './client.ts';
import { coursePackage } from './contract/coursePackage.ts';
import { files } from './contract/outside.ts';

export type * from './contract/coursePackage.ts';
export type { ReadEntry } from './contract/outside.ts';

export const { getCoursePackage, getCompleteInfo } = functionsOf(coursePackage);

export const { getAudioReport, getTextReport } = quietFunctionsOf(files);
