/*
 * Opens a demo lesson for each code in `activityNameByCode` and checks that the right activity
 * starts, and that its end is reported once and earns a star. `beforeAll` loads the engine and
 * files the demo's applications by the code in their lesson file; each test then looks up its own
 * there.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { CoursewareEntry } from '#courseware';
import { exitUtil } from '#framework/plugins/exitUtil';
import { page } from '#stage';
import { quietPage, testFiles } from '#stage/testing';
import { world } from '../../demo/api/index.ts';
import { applications, lessonFileOf } from '../../demo/api/learning/books.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { sizeOf, textOf } from '../../demo/outline.ts';
import { openWebApp } from '../testing.ts';
import { activityNameByCode } from './activityNameByCode.ts';
import { setSessionItem } from './storage.ts';

/** By code. */
const lessons = new Map<string | undefined, (typeof applications)[number]>();

beforeAll(async () => {
  await CoursewareEntry.engine(); // no test waits for its many files
  for (const application of applications)
    lessons.set((await lessonFileOf(application._id))?.js_name, application);
}, 60_000);

// That a child comes to the end of each activity is tested beside them.
test.each([...activityNameByCode])('a lesson with %s starts %s, and its end counts', async (code, key) => {
  // A code without a demo lesson fails here, as undefined cannot be taken apart.
  const { _id, oid, title, modularName } = lessons.get(code)!;
  const { clock } = quietPage(20);
  page.files = testFiles(textOf, sizeOf);
  setSessionItem('jsonId', 'island');
  const app = { applicationId: _id, applicationOId: oid, applicationName: title, modularName };
  setSessionItem('appIds', [app]);
  const { asked } = await openWebApp(`/interactiveStudy?type=0&ApplicationId=${_id}`, { clock });
  const { stars } = learningOf(world.children[0]);
  // With a star left from before, the check at the end would pass even if nothing was reported.
  stars.delete(_id); // the child has done some before

  // `waitFor` tries again after a rejection, so this goes on until the lesson has put its activity
  // on `window`, or the time is up.
  const game = await vi.waitFor(() => window.nowCourseware ?? Promise.reject(new Error('Not started')));
  expect(game.constructor.name.toLowerCase()).toBe(key.toLowerCase());
  await game.ready;
  await clock.advance(1000);
  exitUtil.gameOver(game);
  await vi.waitFor(() => expect(stars.has(_id)).toBe(true));
  expect(asked().filter((path) => path === 'lesson/result')).toHaveLength(1);
});
