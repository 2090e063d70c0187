/*
 * Checks both ways of judging a pick, by press and by drop, with real input on a quiet stage.
 * Reactions write to a `seen` list, which shows their order as well as their number. The drag test
 * also moves the clock by hand to catch a candidate on its way home.
 */
import { expect, test } from 'vitest';
import type { Sprite } from '#stage';
import { drag, tap } from '#stage/testing';
import type { Courseware } from '../core/Courseware';
import { startQuietly } from '../testing';
import { MultipleChoiceClick, MultipleChoiceDrag } from './MultipleChoice';

/** Pictures of 100 × 100 in a row, named a, b, … */
function candidates(game: Courseware, names: string): Sprite[] {
  // The middles lie at x = 50, 200 and 350, which the presses and drags below rely on.
  return [...names].map((name, i) => {
    const sprite = game.add.sprite(50 + 150 * i, 50, 'whitepoint');
    sprite.anchor.set(0.5);
    sprite.inputEnabled = true;
    return Object.assign(sprite, { name });
  });
}

test('each pick runs the reaction for its number, or the first one', async () => {
  const { game } = await startQuietly();
  const seen: string[] = [];
  const note = (what: string) => (sprite: Sprite) => seen.push(what + sprite.name);
  const choices = candidates(game, 'abc');
  const checker = new MultipleChoiceClick(choices, ({ name }) => name !== 'c', {
    onRight: note('right '),
    onWrong: [note('1st '), note('2nd ')],
    onComplete: () => seen.push('complete'),
  });
  const press = (names: string) => {
    for (const name of names) tap(game, 50 + 150 * 'abc'.indexOf(name), 50);
    return seen.splice(0).join(', ');
  };
  // The third miss has no reaction of its own and gets the first. The right pick sets the misses
  // back to zero, so the last one starts over.
  expect(press('cccac')).toBe('1st c, 2nd c, 1st c, right a, 1st c');
  // Two candidates are right and one right pick is already counted, so the first press here
  // completes the set.
  expect(press('aa')).toBe('right a, complete, right a, complete');
  checker.destroy();
  expect(press('abc')).toBe('');
});

test('what is dropped on a target is judged, anything else goes home', async () => {
  const { game, clock } = await startQuietly();
  const seen: string[] = [];
  const choices = candidates(game, 'ab');
  for (const choice of choices) choice.drag = {};
  const target = game.add.sprite(400, 400, 'whitepoint');
  const options = {
    onRight: () => seen.push('right'),
    onWrong: () => seen.push('wrong'),
    dragTexture: 'redpoint',
    duration: 500,
  };
  const checker = new MultipleChoiceDrag(game, choices, ({ name }) => name === 'a', options, [target]);
  const [a, b] = choices;
  const place = ({ x, y, key }: Sprite) => `${x} ${y} ${key}`;

  // This is b, let go left of the target's edge at 400, so it starts home.
  drag(game, { x: 200, y: 50 }, { x: 390, y: 450 });
  await clock.advance(250);
  // Half of the 500 ms has passed: halfway from 450 to 50 is 250.
  expect(b.y).toBeCloseTo(250, -1);
  drag(game, b, { x: 450, y: 450 }); // taken again on its way
  await clock.advance(1000);
  // Taking b stopped its way back; otherwise the tween would have moved it off the target within
  // this second.
  expect([place(b), seen.join()]).toEqual(['450 450 redpoint', 'wrong']);
  expect(checker.currentTarget).toBe(target);

  // A judged candidate stays where it was dropped, even a wrong one, so sending it home takes this
  // call.
  checker.setAutoBack(game, b, options);
  drag(game, { x: 50, y: 50 }, { x: 500, y: 500 }); // the edge belongs to the target
  await clock.advance(600);
  expect([place(a), place(b), seen.join()]).toEqual(['500 500 redpoint', '200 50 whitepoint', 'wrong,right']);
});
