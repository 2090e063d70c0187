/*
 * Drives three blinking helpers with a clock that the test moves by hand. Two of them get the game
 * passed in and change a picture or a text colour; PropertyFlasher takes its timer from
 * CurrentWorld and reports its progress to a callback.
 */
import { expect, test } from 'vitest';
import { CurrentWorld } from '../data/CurrentWorld';
import { startQuietly } from '../testing';
import { type FlashNotice, PropertyFlasher } from './property-flasher';
import { TextColorFlasher } from './TextColorFlasher';
import { TextureFlasher } from './TextureFlasher';

const LOOKS = ['whitepoint', 'redpoint', 'greenpoint'];

test('a sprite begins with its second picture and rests on the first one', async () => {
  const { game, clock } = await startQuietly();
  const sprite = game.add.sprite(0, 0, LOOKS[0]);
  const seen: string[] = [];
  // Notes the picture before moving the clock, so the first entry is what start or stop has just
  // set. 520 ms is a little over the duration of 500, enough for one change per round.
  const watch = async (times: number) => {
    for (let i = 0; i < times; i++) {
      seen.push(sprite.key);
      await clock.advance(520);
    }
    return seen.splice(0).join(' ');
  };
  const flasher = new TextureFlasher(game, sprite, LOOKS, { duration: 500, times: 5 });
  flasher.start();
  expect(await watch(2)).toBe('redpoint greenpoint');
  flasher.stop(2);
  expect(await watch(2)).toBe('greenpoint greenpoint');
  flasher.start(); // goes on where it was, for the two times that are left
  expect(await watch(3)).toBe('greenpoint redpoint whitepoint');

  const endless = new TextureFlasher(game, sprite, LOOKS, { autoStart: true }, undefined, 2);
  endless.stop(1);
  expect(sprite.key).toBe('greenpoint');
  endless.start();
  // The sprite goes while its flasher still runs; neither the passing time nor the late stop may
  // change its picture any more.
  sprite.loadTexture(LOOKS[0]).destroy();
  await clock.advance(3000);
  endless.stop();
  expect(sprite.key).toBe('whitepoint');
});

test('a text changes its colour until it is stopped', async () => {
  const { game, clock } = await startQuietly();
  const text = game.add.text(0, 0, 'cat', { fill: 'green' });
  const flasher = new TextColorFlasher(game, text, ['black', 'orange'], { duration: 300, autoStart: true });
  expect(text.fill).toBe('orange');
  await clock.advance(320);
  expect(text.fill).toBe('black');
  await clock.advance(320);
  // If the colours go on alternating, orange is back by 640 ms, so the black seen afterwards is
  // the first colour put back by stop.
  flasher.stop();
  expect(text.fill).toBe('black');
});

test('a property is switched so many times, and each change is told', async () => {
  const { game, clock } = await startQuietly();
  CurrentWorld.game = game;
  const light: { on?: boolean } = { on: false };
  const notices: string[] = [];
  const flasher = new PropertyFlasher(light, 'on', true, 100, 3);
  // All reports are off at first; a flag that stays false keeps its notice from being told.
  Object.assign(flasher, { onUpdate: true, isStop: true, isComplete: true });
  const note = ({ type, countTime, countDown, arguments: extra }: FlashNotice) =>
    notices.push(`${type} ${countTime} ${countDown} ${light.on} ${extra}`);

  flasher.play(note, undefined, 'x');
  await clock.advance(1000);
  // onUpdate is told after the property has changed but before the counter rises, hence 0 and 3 at
  // the first change. The third change brings the counter to 3, and the run ends with the property
  // left at true.
  expect(notices.splice(0)).toEqual([
    'onUpdate 0 3 true x',
    'onUpdate 1 2 false x',
    'onUpdate 2 1 true x',
    'isStop 3 0 true x',
    'isComplete 3 0 true x',
  ]);

  // play stops the previous run first, so the old listener hears isStop once more, with its own
  // extra. The new run then finds the property deleted at its first tick and stops with the
  // counter at 0.
  flasher.play(note);
  delete light.on;
  await clock.advance(1000);
  expect(notices).toEqual(['isStop 3 0 true x', 'isStop 0 3 undefined undefined']);
});
