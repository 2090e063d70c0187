import type { Sprite, Text } from '#stage';
import { draw, type Drop, dropped, type Light, type Prompt, question, type Sounds, type Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { circleLooks } from './circle-looks';

type Side = 'left' | 'middle' | 'right';

export interface CardEntry {
  x: number;
  y: number;
  image: string;
  highlight: { image: string };
  sound: string;
  /** Where it belongs: to the first story, to both, or to the second one. */
  target: Side;
  textArr: { text: string; y: number }[];
}

export interface Card<E> {
  entry: E;
  sprite: Sprite;
  lines: Text[];
  light: Light;
}

interface Part {
  side: Side;
  sprite: Sprite;
  light: Light;
  /** Where placed cards stand, from its middle. */
  slots: [x: number, y: number][];
  /** A card that is let go between these belongs to it. */
  from: number;
  to: number;
  count: number;
}

const TOP = 58;
const BOTTOM = 440;
const SMALL = 0.85;

const flashing = (step: Step, sprite: Sprite, ...looks: string[]) =>
  new TextureFlasher(step.game, sprite, looks, { duration: 300 });

/** Two circles that overlap, in three parts. */
export function createParts(step: Step): Record<Side, Part> {
  const create = (side: Side, x: number, y: number, from: number, to: number, slots: Part['slots']): Part => {
    const [plain, lit] = [circleLooks[`${side}Part0`].image, circleLooks[`${side}Part1`].image];
    const sprite = step.sprite(x, y, plain, { anchor: 0.5 });
    return { side, sprite, light: flashing(step, sprite, plain, lit), slots, from, to, count: 0 };
  };
  const [near, far] = [
    [25, 60, 25],
    [-70, 0, 70],
  ];
  return {
    left: create(
      'left',
      222,
      250,
      35,
      280,
      far.map((y, i) => [-near[i], y]),
    ),
    right: create(
      'right',
      595,
      250,
      532,
      780,
      far.map((y, i) => [near[i], y]),
    ),
    middle: create(
      'middle',
      408,
      251,
      280,
      532,
      [-55, 0, 55].map((y) => [0, y]),
    ),
  };
}

export function createCards<E extends CardEntry>(
  step: Step,
  entries: readonly E[],
  fontSize: number,
): Card<E>[] {
  const style = { font: 'Century Gothic', fontSize, fontWeight: 'bold', fill: '#000000' };
  return entries.map((entry) => {
    const sprite = step.sprite(entry.x, entry.y, entry.image, { anchor: 0.5 });
    const lines = entry.textArr.map(({ text, y }) => {
      const line = step.game.add.text(0, y, text, style, sprite);
      line.anchor.set(0.5);
      return line;
    });
    return { entry, sprite, lines, light: flashing(step, sprite, entry.image, entry.highlight.image) };
  });
}

export interface Sorting<E> {
  cards: readonly Card<E>[];
  parts: Record<Side, Part>;
  /** Milliseconds of a card's way home. */
  home: number;
  ding: Sounds;
  /** Follows the ding when a card was placed at once. */
  praise: readonly string[];
  /** Before any card is placed, after a card, and after misses of a card. */
  ask(misses: number, card: Card<E> | undefined, left: readonly Card<E>[]): Prompt;
  /** The others wait until a missed card is placed. */
  dim(card: Card<E>, isDim: boolean): void;
  wrong(misses: number, card: Card<E>, judged: Step): unknown;
}

/** Every card is dragged to its part. A missed one goes home and has to be placed first. */
export async function sortCards<E extends CardEntry>(step: Step, s: Sorting<E>): Promise<void> {
  const left = new Set(s.cards);
  const parts = Object.values(s.parts);
  const show = (over?: Part) => {
    for (const { side, sprite } of parts)
      sprite.loadTexture(circleLooks[`${side}Part${over?.side === side ? 1 : 0}`].image);
  };
  while (left.size) {
    const open = new Set(parts);
    let missed: Card<E> | undefined;
    const { answer, misses } = await question<Drop<Card<E>, Part>>(step, {
      ask: (before) => s.ask(before, missed, [...left]),
      answer: (asking) =>
        dropped(asking, {
          items: missed ? [missed] : [...left],
          targets: [...open],
          hits: ({ sprite: { x, y } }, { from, to }) => TOP < y && y < BOTTOM && from < x && x <= to,
          home: s.home,
          taken: (card) => void asking.say(card.entry.sound, { lit: [card.light] }),
          over: show,
        }),
      isRight: ({ item, target }) => item.entry.target === target.side,
      wrong: [1, 2].map((count) => async ({ item, target, back }, judged) => {
        missed = item;
        open.delete(target);
        for (const card of left) if (card !== item) s.dim(card, true);
        void back(judged, s.home);
        await s.wrong(count, item, judged);
      }),
    });
    const { item, target } = answer;
    left.delete(item);
    const [x, y] = target.slots[target.count++] ?? [0, 0];
    target.sprite.addChild(item.sprite).position.set(x, y);
    item.sprite.scale.set(SMALL);
    for (const card of left) s.dim(card, false);
    await step.say(s.ding);
    if (!misses) await step.say(draw(s.praise));
  }
}
