import type { LessonFile } from '#shell/lib/api/contract/hosts';

/** The sample lessons that stand beside the activities, by the name of the folder. */
const samples = import.meta.glob<{ default: object }>(
  '../../../courseware/{activities,homework}/*/sample-lesson.ts',
);
const folders = Object.keys(samples).toSorted();

/** Activities with which the demo server's books and courses begin; after them come all others. */
const first = ['alphabet-quiz', 'word-warehouse', 'chant', 'sound-play', 'name-that-word', 'story-map'];
/** For those who write lessons and work on the engine: they have no end. */
const tools = /\/(act369-tool|font-test|switch-page|test-[a-z]+)\//;
const rankOf = (path: string) => {
  const rank = first.findIndex((name) => path.includes(`/${name}/`));
  return rank < 0 ? first.length : rank;
};
const ordered = folders.filter((path) => !tools.test(path)).toSorted((a, b) => rankOf(a) - rankOf(b));

const nameOf = (path: string) => path.split('/').at(-2) ?? '';

/** The sample lesson of an activity, by the name of its folder. */
export async function lessonOf(activity: string): Promise<LessonFile | undefined> {
  const path = folders.find((folder) => nameOf(folder) === activity);
  return path
    ? { js_name: activity.replaceAll('-', '').toLowerCase(), json_code: (await samples[path]()).default }
    : undefined;
}

/** The lesson of one of these activities, the number-th of those that there are. */
export function lessonAmong(activities: readonly string[], number: number): Promise<LessonFile | undefined> {
  const known = activities.filter(hasLesson);
  return known.length ? lessonOf(known[number % known.length]) : lessonFor(number);
}

/** Names of the folders that hold an activity with a sample lesson. */
export const activityNames: readonly string[] = folders.map(nameOf);
export const hasLesson = (activity: string): boolean => activityNames.includes(activity);

/** A lesson for any number. Nothing as long as there are no activities. */
export async function lessonFor(number: number): Promise<LessonFile | undefined> {
  const path = ordered[Math.abs(Math.trunc(number)) % ordered.length];
  return path ? lessonOf(nameOf(path)) : undefined;
}
