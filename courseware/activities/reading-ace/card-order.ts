/*
 * Holds a shuffled column of cards that the child drags into order. The list of cards is the
 * present order from top to bottom, and the resting places are worked out from it and from the
 * card heights, so a drop first changes the list and then moves the sprites to match. Judging
 * locks the cards that lie right, and from then on they can neither be dragged nor pushed aside.
 * Marks follow these locks, so judging has to come before marking.
 */
import type { Graphics, Group, Sprite, Text } from '#stage';
import { dropped, shuffled, type Sounds, type Step } from '#flow';
import { tell } from '#flow/awaited';
import { ScrollBar } from './scroll-bar';
import table from './static-resource';
import type { Question, Task, Verdict } from './task';

interface Card {
  sprite: Graphics;
  /** The place in the right order. */
  sequence: number;
  /** Lies right and stays there. */
  isLocked: boolean;
  mark?: Sprite | Text;
}

const GAP = 2;
const MOVE = 300;
const GRAY = 0xd3d3d3;

/** Cards are dragged up and down until they are in order. */
export class CardOrder implements Task {
  /** For cards that don't fit on the page. */
  readonly bar: ScrollBar;
  readonly advice: Sounds = table.explainScroll;
  readonly #top: number;
  #cards: Card[];
  #isDragged = false;

  constructor(step: Step, { options, optionY }: Question, panel: Group) {
    const { game } = step;
    this.#top = optionY - 3;
    this.#cards = shuffled(options).map(({ words, sequence = 0 }) => {
      const sprite = game.add.graphics(423, 0, panel);
      const text = game.add.text(27, 3, words, { fontSize: '15pt', lineSpacing: -5 }, sprite);
      // The box takes its height from the text, so the text has to be there first.
      sprite.beginFill(GRAY).drawRect(0, 0, 315, text.height + 5);
      return { sprite, sequence, isLocked: false };
    });
    // This waits until all sprites exist, because a place depends on the heights of the cards
    // above it.
    for (const [i, y] of this.#tops.entries()) this.#cards[i].sprite.y = y;
    const { y, height } = this.#cards[this.#cards.length - 1].sprite;
    this.bar = new ScrollBar(step, panel, {
      x: 418,
      width: 322,
      bottom: y + height,
      barX: 744,
      isHeld: true,
    });
  }

  /** No card was moved since the last check, and that is not because all lie right. */
  get isEmpty(): boolean {
    // A shuffle can come out right by chance; then the child may check without moving anything.
    return !this.#isDragged && this.#cards.some(({ sequence }, i) => sequence !== i);
  }

  /** Where the cards lie when nobody holds them. */
  get #tops(): number[] {
    // With an optionY of 185 the first card lies at 182; if it is 50 high, the next one lies at
    // 234.
    let next = this.#top;
    return this.#cards.map(({ sprite }) => {
      const top = next;
      next += sprite.height + GAP;
      return top;
    });
  }

  open(answering: Step): void {
    void answering.run(async (dragging) => {
      for (;;) {
        // Found anew after every drop, since the order has changed. It is -1 when all cards lie
        // right.
        const place = this.#cards.findIndex(({ sequence }, i) => sequence !== i);
        const isRight = (drop?: { item: Card; target: Card }) =>
          drop ? drop.item?.sequence === place && drop.target === this.#cards[place] : place < 0;
        tell(dragging, { isRight });
        const { item, target } = await dropped(dragging, {
          items: this.#cards.filter(({ isLocked }) => !isLocked),
          targets: this.#cards,
          // What counts is the nearest resting place, not an overlap, so a card let go far above
          // the column still hits the first one. Near its own place it hits nothing.
          hits: (card, other) => card !== other && this.#nearestTo(card) === other,
          hold: 'grasped',
          upright: true,
        });
        this.#isDragged = true;
        this.#put(item, this.#cards.indexOf(target));
        await this.#layOut(dragging);
      }
    });
  }

  /** The one whose place it would take. */
  #nearestTo({ sprite }: Card): Card {
    const middle = sprite.y + sprite.height / 2;
    // On a tie indexOf takes the upper place.
    const ways = this.#tops.map((top, i) => Math.abs(top + this.#cards[i].sprite.height / 2 - middle));
    return this.#cards[ways.indexOf(Math.min(...ways))];
  }

  /** Locked cards keep their places; the others move up or down around them. */
  #put(card: Card, place: number): void {
    const moved = this.#cards.filter((other) => other !== card);
    moved.splice(place, 0, card);
    // With B locked in A B C D, dropping D on A gives D A B C here, the free ones are D A C, and
    // the result is D B A C.
    const free = moved.filter(({ isLocked }) => !isLocked);
    this.#cards = this.#cards.map((other) => (other.isLocked ? other : (free.shift() ?? other)));
  }

  #layOut(step: Step): Promise<unknown> {
    const tops = this.#tops;
    return Promise.all(this.#cards.map(({ sprite }, i) => step.move(sprite, { x: 423, y: tops[i] }, MOVE)));
  }

  judge(): Verdict {
    this.#isDragged = false;
    // A lock is never taken back. Since locked cards keep their index, it stays true.
    for (const [place, card] of this.#cards.entries()) card.isLocked ||= card.sequence === place;
    return this.#cards.every(({ isLocked }) => isLocked) ? 'right' : 'miss';
  }

  mark(): void {
    for (const card of this.#cards) {
      const look = (card.isLocked ? table.rightCheck : table.wrongCheck).images[0];
      const { game } = card.sprite;
      if (game) this.#setMark(card, game.add.sprite(5, 7, look));
    }
  }

  clear(): void {
    for (const card of this.#cards) if (!card.isLocked) this.#setMark(card);
  }

  reveal(): Sounds {
    for (const card of this.#cards) {
      const { game } = card.sprite;
      // Sequences count from 0, the child from 1.
      if (!card.isLocked && game)
        this.#setMark(card, game.add.text(10, 5, `${card.sequence + 1}`, { fontSize: '12pt' }));
    }
    return table.putItInOrder;
  }

  #setMark(card: Card, mark?: Sprite | Text): void {
    card.mark?.destroy();
    // As a child of the card the mark moves along with it. Without a new mark the old one is just
    // removed.
    card.mark = mark && card.sprite.addChild(mark);
    if (mark && 'key' in mark && mark.key) mark.scale.set(0.7);
  }
}
