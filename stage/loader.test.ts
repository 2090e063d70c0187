import { expect, test } from 'vitest';
import { Game, page } from './index';
import { pageFiles } from './files';
import { quietPage, testFiles } from './testing';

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
  expect(progress.map(([percent]) => percent)).toEqual([20, 40, 60, 80, 100, 0]);
  expect(
    progress
      .filter(([, , isLoaded]) => !isLoaded)
      .map(([, key]) => key)
      .sort(),
  ).toEqual(['bad', 'song']);
  expect(game.cache.json('data')).toHaveProperty('frames.whole');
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
  expect([sprite.width, sprite.height]).toEqual([50, 60]);
  sprite.frame = 0;
  expect(sprite.width).toBe(40);
  expect(game.cache.picture('sheet')?.frame(1)).toMatchObject({
    area: { x: 40, width: 20 },
    offset: { x: 5, y: 6 },
  });
});

test('drawings and photographs load, and free their memory', async () => {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20"><rect width="30" height="20" fill="red"/></svg>`;
  const drawing = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
  const canvas = new OffscreenCanvas(8, 6);
  canvas.getContext('2d')?.fillRect(0, 0, 4, 6);
  const photograph = URL.createObjectURL(await canvas.convertToBlob());
  quietPage();
  page.files = pageFiles;
  const game = new Game();
  await game.load.image('svg', drawing).image('png', photograph).image('none', 'nowhere.png').finished();
  const [svgPicture, pngPicture] = ['svg', 'png'].map((key) => game.cache.picture(key));
  expect([svgPicture?.width, svgPicture?.alphaAt(29, 19), pngPicture?.width]).toEqual([30, 255, 8]);
  expect([pngPicture?.alphaAt(2, 2), pngPicture?.alphaAt(6, 2)]).toEqual([255, 0]);
  expect(game.cache.picture('none')).toBeUndefined();
  game.destroy();
  expect(pngPicture?.image?.width).toBe(0);
});
