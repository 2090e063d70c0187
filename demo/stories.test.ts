/*
 * Goes through every book and checks its lesson against the described media: the number of pages,
 * the things in each picture, and a sound and word times that fit the subtitle.
 */
import { expect, test } from 'vitest';
import { described } from '../courseware/framework/media';
import { bookLesson, books } from './api/world/books';
import { drawing } from './things';

interface Story {
  pages: { pic: string; subtitle: string; sound: string; wordTime: number[] }[];
}

test.each(books)('$bookName has a story of its own, with a picture of each thing', async ({ bookId }) => {
  const lesson = await bookLesson(Number(bookId));
  const { pages } = lesson!.json_code as Story;
  expect(pages.length).toBeGreaterThanOrEqual(4);
  expect(pages.length).toBeLessThanOrEqual(6);
  for (const { pic, subtitle, sound, wordTime } of pages) {
    const art = described.get(pic);
    // Another kind of picture, or none, counts as no things and fails the check for at least one
    // below.
    const things = art?.kind === 'poster' ? art.things : [];
    // Comparing the names without a drawing to an empty list makes a failure show which they are.
    expect(things.filter((name) => !drawing(name))).toEqual([]);
    expect(things.length).toBeGreaterThan(0);
    expect(things.length).toBeLessThanOrEqual(3); // a scene has no place for more
    expect(described.get(sound)).toEqual({ kind: 'speech', text: subtitle.replaceAll('\n', ' ') });
    // One time for each word; a line break parts words just as a blank does.
    expect(wordTime).toHaveLength(subtitle.split(/\s/).length);
    expect(subtitle.split('\n').length).toBeLessThanOrEqual(4);
  }
});
