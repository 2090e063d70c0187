/*
 * Runs the question whose options are dragged into order. Boxes stand in slots, and the array
 * order tells which box is in which slot. moveOne waits for a drop, lets reorder work out the new
 * order, writes it back into the same array and moves the boxes there. sortOptions checks that
 * array when the child submits and fixes the boxes that are right, which reorder then leaves
 * alone.
 */
import type { Graphics } from '#stage';
import { fit, prompt, question, shuffled, type Step } from '#flow';
import { tell } from '#flow/awaited';
import {
  addSubmit,
  COLUMN,
  firstTip,
  OPTION_STYLE,
  type QuestionPage,
  readAndAnswer,
  showSubmit,
  submitPrompt,
  submitted,
} from './choices';
import type { Option } from './lesson';
import table from './static-resource';

const BOX = { width: 300, height: 42 };
/** From one box to the next. */
const SLOT = 50;
const [, , tick, cross] = table.radiocheck.images;

/**
 * The order after the box in place `from` was let go at `y`. What it has passed closes up; the fixed ones keep their
 * places, and under or over one of them nothing goes.
 */
export function reorder<B>(
  order: readonly B[],
  slots: readonly number[],
  from: number,
  y: number,
  isFixed: (box: B) => boolean,
): B[] {
  // Positive when the box went down. The edge that leads the way, lower or upper, decides what was
  // passed.
  const way = y - slots[from];
  const isDown = way > 0;
  const places = order.map((_, place) => place);
  // The places that can change their box: the moved one and all that aren't fixed.
  const open = places.filter((place) => place === from || !isFixed(order[place]));
  const isBefore = (place: number) => (isDown ? place > from : place < from);
  const edge = isDown ? y + BOX.height : y;
  const isBlocked = places.some((place) => {
    // The gap of 8 counts with the fixed box on the far side of it: below when moving down, above
    // when moving up.
    const top = slots[place] - (isDown ? 0 : SLOT - BOX.height);
    return !open.includes(place) && top < edge && edge < top + SLOT;
  });
  let passed = open.filter(
    (place) => isBefore(place) && (isDown ? slots[place] < edge : slots[place] + BOX.height > edge),
  );
  // A way of up to 58 is taken as a wish for the next place, even if that box was barely touched.
  // If the next one is fixed, passed is empty and nothing changes.
  if (Math.abs(way) <= SLOT + 8) passed = open.filter((place) => place === from + Math.sign(way));
  else if (isBlocked) passed = [];
  // A slip of less than 8 counts as no move.
  if (Math.abs(way) < 8 || !passed.length) return [...order];

  const changed = [...order];
  // The places from top to bottom whose boxes change round. Box a going from 0 past 1 and 2 turns
  // a, b, c into b, c, a. Fixed places aren't in the ring, so their boxes stay.
  const ring = isDown ? [from, ...passed] : [...passed, from];
  const boxes = ring.map((place) => order[place]);
  if (isDown) boxes.push(boxes.shift()!);
  else boxes.unshift(boxes.pop()!);
  ring.forEach((place, i) => (changed[place] = boxes[i]));
  return changed;
}

/** An option that can be moved up and down. */
class Box {
  readonly sprite: Graphics;
  readonly #signs: Record<'right' | 'wrong' | 'number', { visible: boolean }>;
  /**
   * Set by the check and not taken back: from then on the box can't be dragged or pushed aside.
   */
  isFixed = false;

  constructor(
    step: Step,
    readonly text: string,
    readonly place: number,
    y: number,
  ) {
    const { add } = step.game;
    this.sprite = step.own(add.graphics(COLUMN, y));
    this.sprite.beginFill(0xbcbcbc).drawRect(0, 0, BOX.width, BOX.height);
    this.sprite.name = text;
    const { fontSize, fill } = OPTION_STYLE;
    const written = fit(add.text(35, 0, text, { fontSize, fill }, this.sprite), BOX.width - 40);
    written.y = (BOX.height - written.height) / 2 + 2;
    const mark = (image: string) => {
      const sprite = add.sprite(10, 10, image, undefined, this.sprite);
      sprite.scale.set(0.5);
      return sprite;
    };
    const number = add.text(5, 5, `${place + 1}`, { fontSize, fill }, this.sprite);
    this.#signs = { right: mark(tick), wrong: mark(cross), number };
    this.show();
  }

  /**
   * Without a sign all three are hidden.
   */
  show(sign?: 'right' | 'wrong' | 'number') {
    for (const [name, object] of Object.entries(this.#signs)) object.visible = name === sign;
  }
}

export async function sortOptions(step: Step, page: QuestionPage) {
  const { question: q, lesson, mark } = page;
  // The lesson lists the options in their right order from the top, so slot i is the right place
  // of option i. The first and last slots also bound the dragging.
  const slots = q.options.map(({ y = 0 }: Option) => y);
  const order = shuffled(q.options.map((_, place) => place)).map(
    (place, slot) => new Box(step, q.options[place].text, place, slots[slot]),
  );
  const submit = addSubmit(step, lesson, slots.at(-1)! + BOX.height + 10);
  // Compares texts, not places, so two options with the same text can stand for each other.
  const isInPlace = (box: Box, slot: number) => box.text === q.options[slot].text;
  const loose = () => order.filter(({ isFixed }) => !isFixed);
  const check = () => {
    for (const [slot, box] of order.entries()) {
      box.isFixed ||= isInPlace(box, slot);
      box.show(box.isFixed ? 'right' : 'wrong');
    }
  };
  const showNumbers = () => {
    for (const box of loose()) box.show('number');
  };

  const { misses } = await question(step, {
    ask: (misses) => (misses ? readAndAnswer : page.opening),
    async answer(asking) {
      const boxes = loose();
      tell(asking, {
        items: boxes.map(({ sprite }) => sprite),
        targets: boxes.map(({ sprite }) => sprite),
      });
      // One box has to be let go before the submit button can be pressed, at each new try.
      await moveOne(asking, order, slots);
      await asking.first(
        async (moving) => {
          // Has no end of its own; the submit press in the other branch is what finishes the
          // answer.
          for (;;) await moveOne(moving, order, slots);
        },
        async (checking) => {
          void prompt(checking, submitPrompt(checking, submit));
          showSubmit(submit, true);
          checking.atEnd(() => showSubmit(submit, false));
          await submitted(checking, submit);
        },
      );
    },
    isRight: () => order.every(isInPlace),
    mark,
    wrong: [
      async (_, judged) => {
        check();
        await judged.say(table.incorrect);
        if (lesson.needIntro) {
          await judged.say(table.wrongTip.sounds);
          await page.read(judged);
        } else {
          await firstTip(judged, q);
        }
        // Takes the crosses away for the next try; fixed boxes keep their ticks.
        for (const box of loose()) box.show();
        await judged.say(table.tryAgain);
      },
      async (_, judged) => {
        check();
        await judged.say([table.incorrect, q.secondTip]);
        showNumbers();
      },
    ],
  });
  // The order is right by now, so this fixes every box and shows its tick.
  check();
  if (misses < 2) await step.say(table.correct);
  else await step.say(table.thatisRight);
  // Handed back, not said here, so that createArticle can say it while the next question appears.
  return misses < 2 ? table.greatJob : table.letsGo;
}

/** The child moves one box; the others make room. */
async function moveOne(step: Step, order: Box[], slots: readonly number[]) {
  const [top, bottom] = [slots[0], slots[slots.length - 1]];
  // As wide as a box, so a box can just move up and down, from the first slot to the last.
  const bounds = { x: COLUMN, y: top, width: BOX.width, height: bottom - top + BOX.height };
  const from = await step.run(
    (dragging) =>
      new Promise<number>((resolve) => {
        for (const [place, { sprite, isFixed }] of order.entries()) {
          if (isFixed) continue;
          // Kept in a constant because remove() needs the same function that was added.
          const stop = () => resolve(place);
          sprite.inputEnabled = true;
          sprite.drag = { toTop: true, bounds };
          sprite.events.onDragStop.add(stop);
          // Once one box is let go, dragging ends for all of them, so none can be moved while the
          // boxes slide into place.
          dragging.atEnd(() => {
            sprite.inputEnabled = false;
            sprite.drag = null;
            sprite.events.onDragStop.remove(stop);
          });
        }
      }),
  );
  const changed = reorder(order, slots, from, order[from].sprite.y, ({ isFixed }) => isFixed);
  // Changed in place, because sortOptions holds the same array for its checks.
  order.splice(0, order.length, ...changed);
  // Also brings back a box whose drop changed nothing.
  await Promise.all(order.map(({ sprite }, slot) => step.move(sprite, { y: slots[slot] }, 300)));
}
