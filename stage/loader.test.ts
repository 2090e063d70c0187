/*
 * Loads files through `game.load` and checks what the game's cache then holds, for pictures,
 * atlases, JSON and sounds, including files that fail. The shared `page` is given its files before
 * a game is made, since a game takes them from there. Most tests then wait for `finished()` before
 * they look into the cache; the first one waits for `game.ready` and follows the progress signal
 * instead.
 */
import { expect, test, vi } from 'vitest';
import { Game, page } from './index';
import { pageFiles } from './files';
import { quietPage, SilentDriver, testFiles } from './testing';

/**
 * Texts by address. Both atlases describe the same two frames; the XML gives the offset of the
 * trimmed one with its sign turned, so `frameX="-5"` has to come out as 5.
 */
const frames = {
  json: JSON.stringify({
    frames: {
      whole: { frame: { x: 0, y: 0, w: 40, h: 30 } },
      trimmed: {
        frame: { x: 40, y: 0, w: 20, h: 10 },
        spriteSourceSize: { x: 5, y: 6, w: 20, h: 10 },
        sourceSize: { w: 50, h: 60 },
      },
    },
  }),
  xml: `<TextureAtlas imagePath="a.png">
    <SubTexture name="whole" x="0" y="0" width="40" height="30"/>
    <SubTexture name="trimmed" x="40" y="0" width="20" height="10" frameX="-5" frameY="-6" frameWidth="50" frameHeight="60"/>
  </TextureAtlas>`,
  broken: '{',
};

const textFile = (address: string) => Object.entries(frames).find(([name]) => name === address)?.[1];

test('missing and broken files count as finished', async () => {
  quietPage();
  page.files = testFiles(textFile);
  page.audio.load = () => Promise.reject(new Error('missing'));
  const progress: [number, string, boolean][] = [];
  const game: Game = new Game({
    state: {
      preload() {
        game.load.onFileComplete.add((...file) => progress.push(file));
        game.load
          .image('picture', 'a.png')
          .json('data', 'json')
          .json('bad', 'broken')
          .audio('song', 'song.mp3');
        game.load.atlas('sheet', 'a.png', 'xml');
      },
      create: () => progress.push([0, 'created', true]),
    },
  });
  await game.ready;
  // All five files are asked for before the first one ends, so the total is 5 from the start:
  // floor(100 * 1 / 5) = 20. The 0 comes from `create`, which has to wait for the last file.
  expect(progress.map(([percent]) => percent)).toEqual([20, 40, 60, 80, 100, 0]);
  // Files may end in any order, hence the sort.
  expect(
    progress
      .filter(([, , isLoaded]) => !isLoaded)
      .map(([, key]) => key)
      .sort(),
  ).toEqual(['bad', 'song']);
  expect(game.cache.json('data')).toHaveProperty('frames.whole');
  // The text is parsed before it is stored; were it kept, `json` would throw here.
  expect(game.cache.json('bad')).toBeUndefined();
});

test.each(['json', 'xml'])('an atlas in %s gives its frames by name and by place', async (kind) => {
  quietPage();
  page.files = testFiles(textFile);
  const game = new Game();
  await game.load.atlas('sheet', 'a.png', kind).finished();
  const sprite = game.add.sprite(0, 0, 'sheet');
  expect([sprite.width, sprite.height]).toEqual([40, 30]);
  sprite.frame = 'trimmed';
  // The full size, not the 20 by 10 that the atlas kept.
  expect([sprite.width, sprite.height]).toEqual([50, 60]);
  sprite.frame = 0;
  expect(sprite.width).toBe(40);
  expect(game.cache.picture('sheet')?.frame(1)).toMatchObject({
    area: { x: 40, width: 20 },
    offset: { x: 5, y: 6 },
  });
});

async function pictureFile() {
  const canvas = new OffscreenCanvas(8, 6);
  // Only columns 0 to 3 are opaque, so x = 2 reads 255 and x = 6 reads 0.
  canvas.getContext('2d')?.fillRect(0, 0, 4, 6);
  return URL.createObjectURL(await canvas.convertToBlob());
}

test('pictures load, and free their memory', async () => {
  quietPage();
  page.files = pageFiles;
  const game = new Game();
  await game.load
    .image('picture', await pictureFile())
    .image('none', 'nowhere.png')
    .finished();
  const picture = game.cache.picture('picture');
  expect([picture?.width, picture?.alphaAt(2, 2), picture?.alphaAt(6, 2)]).toEqual([8, 255, 0]);
  expect(game.cache.picture('none')).toBeUndefined();
  game.destroy();
  // A closed bitmap has a width of 0, while `picture.width` keeps its 8.
  expect(picture?.image?.width).toBe(0);
});

test('a picture for all games is fetched once and outlasts each of them', async () => {
  quietPage();
  page.files = pageFiles;
  const file = await pictureFile();
  pageFiles.keep?.([file]);
  for (let i = 0; i < 2; i++) {
    const game = new Game();
    await game.load.image('picture', file).finished();
    expect(game.cache.picture('picture')?.alphaAt(2, 2)).toBe(255);
    game.destroy();
    // From here on the address can't be fetched, so the second round passes only with what was
    // kept from the first.
    URL.revokeObjectURL(file);
  }
});

test('a sound that is named many times is loaded once', async () => {
  const { clock } = quietPage();
  const audio = new SilentDriver(clock);
  const load = vi.spyOn(audio, 'load');
  const game = new Game({ audio });
  await game.load.audio('a', 'a.mp3').audio('b', 'a.mp3').finished();
  // The loader keeps the promise, so `b` finds it while `a` is still loading.
  expect(load).toHaveBeenCalledTimes(1);
  expect(game.cache.clip('b')).toBe(game.cache.clip('a'));
});
