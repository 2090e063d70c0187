/*
 * Drives the flows that take answers with real taps and drags on a small stage, whose clock moves
 * only as the tests advance it. `begin` makes a fresh game for each test and gives the root step,
 * the squares to press or pull, and the button. A flow is started without being awaited, since it
 * settles only after the presses that follow; what it gives is read from a mock. Squares double as
 * options, words, pieces and targets, so positions tell where things went.
 */
import { expect, test, vi } from 'vitest';
import type { Text } from '#stage';
import { drag, tap } from '#stage/testing';
import { startQuietly } from '../framework/testing';
import { chosen } from './choose';
import { chooseRight } from './chooseRight';
import { dropped } from './drag';
import { moved, tapped } from './slots';
import { Step } from './step';
import { twoPasses } from './twoPasses';
import { phrasesIn, piecesAt, write } from './write';

const SIZE = 40;
const LEFT = 100;

/** Squares in a row, 100 pixels apart, and a button below them. */
async function begin(count = 3) {
  const { game, clock, heard } = await startQuietly(['miss']);
  const square = (x: number, y: number) => game.add.graphics(x, y).beginFill(0).drawRect(0, 0, SIZE, SIZE);
  const squares = Array.from({ length: count }, (_, i) => square(LEFT * i, 0));
  const button = game.createSprite(0, 300, 'closed', { width: SIZE, height: SIZE });
  button.hitArea = { contains: (x, y) => x >= 0 && y >= 0 && x < SIZE && y < SIZE };
  // Takes the top left corner of a square and taps its middle, 20 pixels further in.
  const press = async (x: number, y = 0) => {
    tap(game, x + SIZE / 2, y + SIZE / 2);
    await clock.advance(50);
  };
  // Takes hold 10 pixels inside the square and lets go 10 pixels inside the goal, so a thing held
  // where it was grasped ends with its corner on (x, y). The 400 ms outlast the usual way home of
  // 300.
  const pull = async (from: number, x: number, y: number) => {
    drag(game, { x: from + 10, y: 10 }, { x: x + 10, y: y + 10 });
    await clock.advance(400);
  };
  return { game, step: new Step(game), squares, square, button, press, pull, clock, heard };
}

test('the check button shows whether it is open and, by flashing, that something is picked', async () => {
  const { step, squares, button, press } = await begin();
  const [a, b] = squares;
  const answered = vi.fn<(answer: object) => void>();
  // The rule opens the button before any pick. As `without` is missing, the first press on it
  // gives no answer, and the third look is held back until there is a choice.
  const confirm = { confirm: button, looks: ['closed', 'open', 'lit'], armed: () => true } as const;
  void chosen(step, { options: [a, b], look: () => {}, ...confirm }).then(answered);
  await press(0, 300);
  expect([answered.mock.calls.length, button.key]).toEqual([0, 'open']);
  await press(LEFT);
  expect(button.key).toBe('lit');
  await press(0, 300);
  // The answer ends the inner steps, and that gives the button its closed look back.
  expect([answered.mock.lastCall, button.key]).toEqual([[b], 'closed']);

  // Nothing is picked this time, so the press falls back on `without`.
  void chosen(step, { options: [a], look: () => {}, ...confirm, without: a }).then(answered);
  await press(0, 300);
  expect(answered).toHaveBeenLastCalledWith(a);
});

test.each([{ atOnce: true }, { atOnce: false }])(
  'wrong options go out, until one is left: $atOnce',
  async ({ atOnce }) => {
    const { step, squares, button, press, clock } = await begin(4);
    const options = squares.map((sprite, id) => ({ id, sprite }));
    const looks: string[] = [];
    const answered = vi.fn<(misses: number) => void>();
    void chooseRight(step, {
      options,
      right: options[3],
      look: ({ id }, state) => looks.push(`${id} ${state}`),
      confirm: button,
      ask: () => undefined,
      wrong: [(_, judged) => judged.say('miss'), () => {}],
      atOnce,
    }).then(answered);
    for (const x of [0, LEFT]) {
      await press(x);
      await press(0, 300);
      await clock.advance(1100);
    }
    // The second miss is the last that `wrong` provides for: option 1 goes out and takes 2 with
    // it, though 2 was never picked. Only 3, the right one, is left.
    expect(looks).toEqual(['0 chosen', '0 out', '1 chosen', '1 out', '2 out']);
    const afterPress = async (x: number, y = 0) => {
      await press(x, y);
      return answered.mock.lastCall;
    };
    expect(await afterPress(2 * LEFT)).toBeUndefined();
    // With `atOnce` the press on the right option already gives the 2 misses; otherwise it is a
    // mere pick that waits for the button.
    expect(await afterPress(3 * LEFT)).toEqual(atOnce ? [2] : undefined);
    expect(await afterPress(0, 300)).toEqual([2]);
  },
);

test('a phrase is pressed and dragged by any of its words', async () => {
  const { game, step, squares, square, press, pull } = await begin();
  const [a, b, c] = squares;
  const pressed = vi.fn<(thing: object) => void>();
  const phrases = [[a, b], [c]];
  // The second word is pressed, yet the answer is the very array of the phrase, not the word.
  void step.pressed(phrases).then(pressed);
  await press(LEFT);
  expect(pressed).toHaveBeenCalledWith(phrases[0]);

  const target = { sprite: square(0, 200) };
  // The target reaches from 0 to 300. With the phrase at (0, 200) its words cover 0 to 40 and 100
  // to 140, so its middle is (70, 220): on the target, though on neither word.
  target.sprite.width = 3 * LEFT;
  const landed = vi.fn<(drop: { item: object; target: object }) => void>();
  void dropped(step, { items: phrases, targets: [target], hold: 'grasped' }).then(landed);
  await pull(LEFT, 500, 500);
  // Let go far from the target, both words are back in their places, and the flow still waits for
  // the next try.
  expect([a.x, a.y, b.x]).toEqual([0, 0, LEFT]);
  await pull(LEFT, LEFT, 200);
  expect(landed.mock.lastCall?.[0]).toMatchObject({ item: phrases[0], target });
  expect([a.x, a.y, b.x, b.y]).toEqual([0, 200, LEFT, 200]);

  // No target ever counts here, so the drag can only end at home. The set must hold 0 alone: an
  // empty one would mean that no move was told.
  void dropped(step, { items: [c], targets: squares, hits: () => false, home: 0, sideways: true });
  const places: number[] = [];
  c.events.onDragUpdate.add(() => places.push(c.y));
  drag(game, { x: 2 * LEFT + 10, y: 10 }, { x: 400, y: 400 });
  expect(new Set(places)).toEqual(new Set([0]));
});

test('a piece that stayed in its slot after a wrong try still finds its home', async () => {
  const { step, squares, press } = await begin();
  const [a] = squares;
  const slots = [{ x: 300, y: 200 }];
  const first = step.inner();
  const placed = tapped(first, { pieces: squares, slots });
  await press(0);
  first.end();
  // By now the piece lies in the slot, so its home can't be taken from where it is. The list from
  // the first call is handed on, and a press on the slot must still send the piece to (0, 0).
  tapped(step, { pieces: squares, slots }, placed);
  await press(300, 200);
  expect([a.x, a.y, placed[0]]).toEqual([0, 0, undefined]);
});

test.each([{ displaces: true }, { displaces: false }])(
  'pieces move between slots: $displaces',
  async (how) => {
    const { step, squares, press, pull, clock } = await begin();
    const [a, b, c] = squares;
    const slots = [0, LEFT].map((x) => ({ x, y: 200 }));
    const changed = vi.fn<(isFull: boolean) => void>();
    // The slots are 100 apart and each reaches less than 40, so no point belongs to two. A miss
    // must be undefined, as 0 is a slot.
    const under = ({ x, y }: { x: number; y: number }) => {
      const slot = slots.findIndex((place) => Math.hypot(place.x - x, place.y - y) < 40);
      return slot < 0 ? undefined : slot;
    };
    const placed = moved(step, { pieces: squares, slots, under, taps: true, changed, ...how });
    await pull(0, LEFT + 5, 205);
    await press(LEFT);
    // The dragged piece was let go a little beside slot 1 and sits on it exactly; the tapped one
    // took the slot still free. `changed` tells false after the first and true once both are full.
    expect([placed, [a.x, a.y], changed.mock.calls]).toEqual([
      [b, a],
      [LEFT, 200],
      [[false], [true]],
    ]);
    await pull(2 * LEFT, 0, 200);
    // Slot 0 is taken by `b` when `c` arrives: either `b` goes home to 0 and `c` stays, or `c` is
    // sent back.
    expect([placed[0], b.y, c.y]).toEqual(how.displaces ? [c, 0, 200] : [b, 200, 0]);
    await press(LEFT, 200);
    await clock.advance(400);
    expect([placed[1], a.x, a.y]).toEqual([undefined, 0, 0]);
  },
);

test('what was missed is asked once more', async () => {
  const asked: string[] = [];
  const between = vi.fn<(missed: string[]) => void>();
  const ask = async (item: string, isSecond: boolean, index: number) => {
    asked.push(`${item}${index}`);
    return item === 'a' || (item === 'b' && isSecond);
  };
  expect(await twoPasses(['a', 'b', 'c'], ask, between)).toEqual(['c']);
  // The index counts within its own pass: `b` is 1 among three, then 0 among the two that were
  // missed. `between` gets those two, and is not called when nothing was missed.
  expect([asked, between.mock.calls]).toEqual([['a0', 'b1', 'c2', 'b0', 'c1'], [[['b', 'c']]]]);
  expect(await twoPasses(['a'], ask, between)).toEqual([]);
  expect(between).toHaveBeenCalledOnce();
});

test('a text is written word by word, and its phrases are found', async () => {
  const { step } = await begin();
  const page = step.inner();
  const text = 'The *old* cat sat. Was it the\nold cat, or not';
  const { words, sentences } = write(page, text, { x: 0, y: 0 }, { fontSize: 20 });
  const textOf = (pieces: readonly Text[]) => pieces.map((piece) => piece.text.trim()).join(' ');
  expect(sentences.map(textOf)).toEqual(['The old cat sat .', 'Was it the old cat , or not']);
  // Punctuation is a piece of its own and counts, so the second "old" is number 8. It is found
  // although only the first one has asterisks in the text.
  expect(phrasesIn(words, '*old* cat').map((pieces) => words.indexOf(pieces[0] as never))).toEqual([1, 8]);
  expect(phrasesIn(words, 'cat, or').map(textOf)).toEqual(['cat , or']);
  // Only whole words match, and a blank phrase finds nothing.
  expect([phrasesIn(words, 'ld cat'), phrasesIn(words, ' ')]).toEqual([[], []]);
  // The pieces come in the order asked for, and a number beyond the end is left out.
  expect(textOf(piecesAt(words, [2, 99, 0]))).toBe('cat The');
  page.end();
  expect(words.every(({ game }) => !game)).toBe(true);
});

test('what a step repeats ends with it', async () => {
  const { step, clock } = await begin();
  const [tick, frame] = [vi.fn<() => void>(), vi.fn<() => void>()];
  const game = step.inner();
  game.every(100, tick);
  game.eachFrame(frame);
  // Half a beat more than ten, so that the tenth tick at 1000 ms is surely in and the eleventh is
  // not.
  await clock.advance(1050);
  expect(tick).toHaveBeenCalledTimes(10);
  const frames = frame.mock.calls.length;
  expect(frames).toBeGreaterThan(50);
  game.end();
  await clock.advance(1000);
  expect([tick.mock.calls.length, frame.mock.calls.length]).toEqual([10, frames]);
});
