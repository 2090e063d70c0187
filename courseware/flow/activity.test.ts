/*
 * Plays a tiny activity with whole, empty and damaged lessons and checks whether the child is sent
 * away with the notice. `Words` has a script that never settles, so a lesson that begins stays
 * open, and `left` can only come from a refusal before it.
 */
import { expect, test } from 'vitest';
import type { Media } from '../framework/core/activityLoader';
import { Activity } from './activity';
import { play } from './testing';

interface Lesson {
  words: { sound: string }[];
}

class Words extends Activity<Lesson> {
  static media = ({ words }: Lesson): Media => ({ sounds: words.map(({ sound }) => sound) });
  protected override canPlay() {
    return this.data.words.length > 0;
  }
  protected play() {
    return new Promise(() => {});
  }
}

const notice = () => [...document.querySelectorAll('[role=status]')].at(-1)?.textContent;

test.each<[what: string, lesson: Lesson, left: boolean]>([
  ['a whole lesson is played', { words: [{ sound: 'cat' }] }, false],
  ['an empty one is refused', { words: [] }, true],
  ['so is one whose media can not be listed', { words: [null] } as never, true],
  ['and one that lacks all', {} as never, true],
  ['a sound that is no text is left out', { words: [{ sound: 7 }, {}] } as never, false],
])('%s', async (_, lesson, left) => {
  const errors: unknown[] = [];
  const note = (event: PromiseRejectionEvent) => {
    errors.push(event.reason);
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  // `Activity` starts its beginning unawaited and throws the damage again after the refusal, so
  // `[null]` and `{}` end as unhandled rejections. They are stopped here, or they would count
  // against the run.
  window.addEventListener('unhandledrejection', note, true);
  // `notice` reads the last status on the page, which could be one from the case before.
  document.querySelectorAll('[role=status]').forEach((old) => old.remove());
  const child = await play(Words, lesson);
  await new Promise((resolve) => setTimeout(resolve)); // errors are told after all else
  window.removeEventListener('unhandledrejection', note, true);
  expect([child.left, notice()]).toEqual([left, left ? '课程数据有误' : undefined]);
});
