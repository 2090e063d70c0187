/*
 * Asks the demo server for the pet's files the way a page would and checks that they fit together.
 * The first test gathers names from the catalogue and adds the fixed ones; the second compares the
 * figures' part rectangles with the size of the painted picture.
 */
import { expect, test } from 'vitest';
import { settings } from '#settings';
import type { PetCatalogue } from '../../learning/lib/petCatalogue.ts';
import type { Figure } from '../../learning/lib/petFigure.ts';
import { answer } from '../server.ts';

const folder = `${settings.publicFiles}xy/pets_image/`;
const { scene, second, third } = settings.petFolders;
const ask = (name: string) => answer(new Request(new URL(name, `${folder}?v=0.5`)));

test('all that the pet needs is there', async () => {
  const catalogue: PetCatalogue = await (await ask('IMG_URL.json')).json();
  const names = [
    ...Object.values(catalogue).flatMap((list: (string | { name: string })[]) =>
      list.map((one) => (typeof one === 'string' ? one : one.name)),
    ),
    ...[0, 2, 3, 4].map((bg) => `${scene}image/bg${bg}.jpg`),
    ...['chun', 'dong2', 'xia3', 'qiu4', 'buy', 'eat', 'error', 'levelUp'].map((name) => `sound/${name}.mp3`),
    `${scene}image/bubble.png`,
  ];
  // Comparing pairs makes a failure show which name was refused.
  for (const name of names) expect([name, (await ask(name)).status]).toEqual([name, 200]);
});

test.each([
  [0, ''],
  [1, second],
  [2, third],
])('the figures of stage %i have all parts in every outfit', async (stage, place) => {
  const picture = await ask(`${scene}${place}stage${stage}.png`);
  const header = new DataView(await picture.arrayBuffer());
  // A PNG file holds its width and height as big-endian numbers at bytes 16 and 20, which is how
  // DataView reads by default.
  const [wide, high] = [header.getUint32(16), header.getUint32(20)];
  for (const role of ['walk', 'breath', 'hunger']) {
    const figure: Figure = await (await ask(`${scene}${place}stage${stage}-${role}.json`)).json();
    expect(figure.animations).toHaveProperty(role);
    // Bones without a part draw nothing and are left out.
    const parts = figure.bones.flatMap(({ part }) => part ?? []);
    for (const skin of ['1', '2', '3', '4', '5']) {
      for (const part of parts) {
        const [x, y, width, height] = figure.skins[skin][part];
        expect(x + width <= wide && y + height <= high).toBe(true);
      }
    }
  }
});
