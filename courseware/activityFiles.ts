import type { ActivityClass } from './CoursewareEntry';

/** One folder an activity, with a file of the same name. */
export const activityFiles = import.meta.glob<{ default: ActivityClass }>([
  './{activities,homework}/*/*.ts',
  '!./**/{static-resource,sample-lesson}.ts',
  '!./**/*.test.ts',
]);
