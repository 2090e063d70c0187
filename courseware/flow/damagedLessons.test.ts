/*
 * Empties the lists of each activity's sample lesson one at a time and plays what is left. Such a
 * lesson must either be refused at the start or come to a result; one that begins and gets stuck
 * fails. The paths are gathered first, so that a failure names each list that did it.
 */
import { expect, test } from 'vitest';
import { activityFiles } from '../activityFiles';
import { HZ, isActivity, lessons, playAnyhow } from './restlessChild/playShare';
import { play } from './testing';

type Path = (string | number)[];

/** Of entries that follow each other the last one stands for all. */
function listsIn(value: unknown, path: Path = []): Path[] {
  // For `{ pages: [{ words: [1] }, { words: [2] }] }` this gives `pages` and `pages.1.words`.
  if (typeof value !== 'object' || value === null) return [];
  const entries = Array.isArray(value) ? [...value.entries()].slice(-1) : Object.entries(value);
  const inside = entries.flatMap(([key, part]) => listsIn(part, [...path, key]));
  return Array.isArray(value) ? [path, ...inside] : inside;
}

function withEmptyList<Lesson extends object>(lesson: Lesson, path: Path): Lesson {
  // The lesson serves again for the next path, so only a copy is emptied.
  const copy = structuredClone(lesson);
  const list = path.reduce<object>((part, key) => Reflect.get(part, key), copy);
  if (Array.isArray(list)) list.length = 0;
  return copy;
}

/** What a lesson can do without, it does without. All else is found before it begins, and `canPlay` says so. */
test.each(Object.keys(activityFiles).filter(isActivity))(
  '%s goes to its end or does not begin, whichever list of its lesson is empty',
  { timeout: 120_000 },
  async (file) => {
    const { default: Activity } = await activityFiles[file]();
    // An `easy` lesson is preferred where there is one. Its key starts from another folder:
    // `./activities/x/x.ts` becomes `../../activities/x/sample-lesson.ts`.
    const { default: sample, easy: lesson = sample } =
      await lessons[`../.${file.replace(/[^/]+$/, 'sample-lesson.ts')}`]();
    const stuck: string[] = [];
    for (const path of listsIn(lesson)) {
      const child = await play(Activity as never, withEmptyList(lesson, path), 1, HZ);
      // Read before the playing goes on, so that leaving later does not pass for a refusal.
      const isRefused = child.left;
      await playAnyhow(child);
      if (!child.results.length && !isRefused) stuck.push(path.join('.'));
      child.game.destroy();
      child.game.mainBox.remove();
    }
    expect(stuck).toEqual([]);
  },
);
