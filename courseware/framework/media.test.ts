/*
 * Checks that ids are repeatable and distinct, and that a described picture has its stated size
 * when it is fetched through `page.files`.
 */
import { expect, test } from 'vitest';
import { page } from '#stage';
import { hwPublicJson } from './public/hwPublicJson';
import { described, picture, say } from './media';

test('a description always has the same id, and no other one has it', () => {
  const ids = Array.from({ length: 20_000 }, (_, i) => say(`word ${i}`));
  // The picture repeats the words of a sentence; its kind and size still give it an id of its own,
  // hence one more than 20,000.
  expect(new Set([...ids, picture('word 1', 10, 10)]).size).toBe(20_001);
  expect(say('word 7')).toBe(ids[7]);
  expect(ids.every((id) => /^[0-9a-f]{32}$/.test(id))).toBe(true);
});

test('the server that delivers the page has the files behind the ids of the tables', async () => {
  const [exitButton] = hwPublicJson.images;
  const image = await page.files.picture(`/upload/Image/${exitButton}.png`);
  expect(described.get(exitButton)).toMatchObject({ width: image.width, height: image.height });
});
