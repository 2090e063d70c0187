/*
 * Checks when a prompt is heard, when answers open, and what stands on the toolbar afterwards. The
 * tests start a quiet activity through `begin`, open a prompt on its step, then move a simulated
 * clock and compare the list of sounds heard so far with what is due. Prompts are started with
 * `void`, because awaiting one before the clock moves would hang the test. Later cases put asides
 * over an open question and end the steps in different orders.
 */
import { expect, test, vi } from 'vitest';
import { tap } from '#stage/testing';
import { startQuietly } from '../framework/testing';
import { leave } from './leave';
import { otherLook } from './lights';
import { aside, ask, pauseOnly, prompt, type Prompt } from './prompt';
import { Step } from './step';
import { wordCard } from './wordCard';

const SOUNDS = ['task', 'here', 'again', 'card', 'close'];

/** An activity with a square in its corner that can be pressed. Each sound lasts a second. */
async function begin() {
  const { game, ...others } = await startQuietly(SOUNDS);
  const square = game.add.graphics().beginFill(0).drawRect(0, 0, 50, 50);
  // The bounds are read at the moment of the press, since a new prompt puts up a new toolbar. A
  // named button must therefore exist by then.
  const press = (name?: 'soundBtn') => {
    const { x, y, width, height } = (name ? game.toolbar[name]! : square).getBounds();
    tap(game, x + width / 2, y + height / 2);
  };
  return { game, step: new Step(game), square, press, ...others };
}

// Both numbers are milliseconds from the start: when the square begins to take presses, and when
// the reminder's default 15 seconds begin to count.
test.each<{ told: Prompt['told']; heard: string; openAfter: number; countsFrom: number }>([
  { told: 'first', heard: 'task', openAfter: 1000, countsFrom: 1000 },
  { told: 'meanwhile', heard: 'task', openAfter: 0, countsFrom: 1000 },
  { told: 'onRequest', heard: '', openAfter: 0, countsFrom: 0 },
])('told $told', async ({ told, heard: said, openAfter, countsFrom }) => {
  const { step, square, clock, heard } = await begin();
  const remind = { times: 1, say: 'again' };
  void ask(step, { say: 'task', told, remind }, (asking) => asking.pressed([square]));
  await clock.advance(500);
  expect([heard(), square.inputEnabled]).toEqual([said, openAfter < 500]);
  // One second before the reminder is due: for `first` that is 15,000 of 16,000 ms.
  await clock.advance(countsFrom + 14_000 - 500);
  expect([heard(), square.inputEnabled]).toEqual([said, true]);
  // Long enough for several reminders, so `times: 1` is what keeps it to one.
  await clock.advance(60_000);
  expect(heard()).toBe(`${said} again`.trim());
});

test('a reminder for an idle child counts anew from each press', async () => {
  const { step, press, clock, heard } = await begin();
  void prompt(step, { say: 'task', told: 'onRequest', remind: { idle: true } });
  // Forty seconds pass in all, but no gap between presses reaches 15 seconds, so nothing may be
  // said.
  for (let i = 0; i < 4; i++) {
    await clock.advance(10_000);
    press();
  }
  expect(heard()).toBe('');
  await clock.advance(17_000);
  expect(heard()).toBe('task');
});

test('lights change with the sounds of a prompt, also when the voice button repeats it', async () => {
  const { game, step, press, clock } = await begin();
  const [a, b] = ['a', 'b'].map((letter) => game.add.text(0, 0, letter, { fill: 'black' }));
  const red = { fill: 'red' };
  // The entry with `with` moves the light on: `a` shines from the first sound, `b` once `here`
  // begins.
  const lit = [otherLook(a, red), { with: 'here' }, otherLook(b, red)];
  void prompt(step, { say: ['task', 'here'], lit });
  const colours = async (ms: number) => {
    await clock.advance(ms);
    return [a.fill, b.fill];
  };
  expect(await colours(500)).toEqual(['red', 'black']);
  expect(await colours(1000)).toEqual(['black', 'red']);
  expect(await colours(3000)).toEqual(['black', 'black']);
  // The first round ends 1500 ms in, while `here` still sounds until 2000, so the second press has
  // to cut it and start again from `a`.
  for (const again of [1, 2]) {
    press('soundBtn'); // the second time while it is heard
    expect(await colours(500), `${again}`).toEqual(['red', 'black']);
    expect(await colours(1000), `${again}`).toEqual(['black', 'red']);
  }
  expect(await colours(3000)).toEqual(['black', 'black']);
});

test('another look leaves alone what was changed meanwhile', async () => {
  const { game } = await begin();
  const word = game.add.text(0, 0, 'a', { fill: 'black' });
  const light = otherLook([word], { fill: 'red', alpha: 0.5 });
  light.start();
  // Stopping gives back alpha 1, but must not overwrite a fill that is no longer the red it had
  // set.
  word.fill = 'grey';
  light.stop();
  expect([word.fill, word.alpha]).toEqual(['grey', 1]);
});

test('beside an open question a card is read and closed; then the question is back, unheard', async () => {
  const { game, step, square, press, clock, heard } = await begin();
  const text = game.add.text(100, 100, 'word', {});
  const close = game.createSprite(0, 100, 'cross', { width: 50, height: 50 });
  const light = { start: vi.fn<() => void>(), stop: vi.fn<() => void>() };
  const question: Prompt = { say: 'task', lit: [light], remind: { after: 30 } };
  const card = { lines: [{ text, sound: 'card' }], lit: 'red', close, prompt: { say: 'close' } };
  const open = (_: unknown, pressed: Step) => wordCard(pressed, card);
  void ask(step, question, (asking) => {
    asking.whenPressed([square], open);
    // Never settles, so the question stays open under the card.
    return new Promise(() => {});
  });
  await clock.advance(2000);
  press();
  await clock.advance(3000);
  expect(heard()).toBe('task card close');
  close.events.onInputDown.dispatch(close, game.input.pointer);
  await clock.advance(2000);
  // The question is on the toolbar again, though closing the card added no sound.
  expect([heard(), game.toolbar.sounds]).toEqual(['task card close', ['task']]);
  press('soundBtn');
  await clock.advance(500);
  expect([heard(), light.start.mock.calls.length]).toEqual(['task card close task', 2]);
  // The repeat ran from 7 to 8 s, so the reminder is due at 38 s, and this reaches 40.5 s.
  await clock.advance(33_000);
  expect(heard()).toBe('task card close task task');
});

test('nothing comes back once the question is over; asides nest; an exit button flashes again', async () => {
  const { game, step, clock } = await begin();
  const asking = step.inner();
  void leave(asking, { say: 'task', flash: 'always' });
  await clock.advance(2000);
  const outer = step.inner();
  // Has to come before the new prompt, because it remembers what stands on the toolbar at this
  // moment.
  aside(outer);
  void prompt(outer, { say: 'card' });
  const inner = outer.inner();
  aside(inner);
  pauseOnly(inner);
  expect(game.toolbar.soundBtn).toBeUndefined();
  // Ends the inner aside first: the card prompt returns, and the question only after the outer one
  // ends.
  inner.end();
  expect([game.toolbar.sounds, game.toolbar.exitBtn]).toEqual([['card'], undefined]);
  outer.end();
  expect(game.toolbar.sounds).toEqual(['task']);
  const looks = new Set<string | undefined>();
  // Samples the button over two seconds to catch both pictures of the flashing.
  for (let i = 0; i < 10; i++) {
    await clock.advance(200);
    looks.add(game.toolbar.exitBtn?.key);
  }
  expect([...looks].toSorted()).toEqual(['toolbarIconExit', 'toolbarIconExitFlasher']);

  const late = step.inner();
  aside(late);
  pauseOnly(late);
  // With the question over before the aside ends, there is nothing left to bring back.
  asking.end();
  late.end();
  expect(game.toolbar.exitBtn).toBeUndefined();
});
