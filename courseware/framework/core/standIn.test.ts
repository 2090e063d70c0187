/*
 * Runs a whole activity whose files all fail to load, and checks what stands in for them: sizes,
 * frames, opaque centres, and a toolbar button that still takes a tap.
 */
import { onTestFinished, expect, test } from 'vitest';
import { page } from '#stage';
import { objectsOf, quietPage, tap } from '#stage/testing';
import { atlas, clip, picture } from '../media';
import { Courseware } from './Courseware';

test('without any picture all can be seen and pressed', async () => {
  quietPage();
  page.files = {
    picture: () => Promise.reject(new Error('missing')),
    bytes: () => Promise.reject(new Error('missing')),
  };
  const cat = picture('cat', 120, 90);
  const speaker = atlas({ quiet: 'redVoiceBtn', loud: 'redVoiceBtnLight' }, 36, 36);
  const film = `${clip('a running cat')}_t.jpg`;
  // The callback uses `game`, so it has to run after the constructor has returned and the constant
  // is set.
  const game: Courseware = new Courseware({}, () => {
    game.loadImageArr([cat, 'of a lesson', film]);
    game.loadAtlasJSONHash(speaker);
  });
  onTestFinished(() => {
    game.destroy();
    game.mainBox.remove();
  });
  await game.ready;

  const sizes = [cat, 'of a lesson', speaker, film].map((key) => {
    const { width, height, picture: shown } = game.createSprite(0, 0, key);
    return `${width} × ${height}, ${shown.alphaAt(width / 2, height / 2)}`;
  });
  expect(sizes).toEqual(['120 × 90, 255', '100 × 100, 255', '36 × 36, 255', '32 × 32, 0']);
  expect(game.cache.picture(speaker)?.frame('loud').name).toBe('loud');
  expect(game.stage.children[0]).not.toBe(game.world); // a light ground lies behind it

  let presses = 0;
  game.createToolbar({ replayData: () => presses++, onlyShowPauseBtn: false, isGroupMoveIn: false });
  const button = [...objectsOf(game)].find((object) => object === game.toolbar.replayBtn);
  const { x = 0, y = 0, width = 0, height = 0 } = button?.getBounds() ?? {};
  expect(width).toBeCloseTo(48);
  tap(game, x + width / 2, y + height / 2);
  expect(presses).toBe(1);
});
