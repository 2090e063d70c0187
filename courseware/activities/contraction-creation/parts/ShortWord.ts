import type { Point, Sprite, Text } from '#stage';
import { draw, moved, otherLook, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from '../static-resource';

interface Sound {
  sound: string;
}

export interface Page {
  words: string[];
  /** The short word, with its apostrophe. */
  wordDrag: string;
  /** The apostrophe is given. */
  isSign: boolean;
  wordVoice: Sound;
  not: Sound;
  long: Sound;
  short: Sound;
}

/** A letter or the apostrophe, held by the middle of its upper edge. */
interface Piece {
  sprite: Text | Sprite;
  character: string;
  home: Point;
}

interface Slot {
  sprite: Sprite;
  character: string;
  /** The apostrophe that stands there from the beginning. */
  given?: Sprite;
  /** The one that is shown at the end. */
  yellow?: Sprite;
  /** Tells that a piece can be let go here. */
  border: Sprite;
  /** The same, for a slot that is to be filled. */
  hint: Sprite;
  greenBlock: Sprite;
  greenPoint: Sprite;
  wrong: Sprite[];
  /** Where a piece comes to stand. */
  place: Point;
  tone: Sound;
}

export const SIGN = "'";
const { pageImages: images } = table;
const BROWN = '#FD9B24';
const SLOT_TOP = 230;
const LETTER_TOP = 150;
const SIGN_TOP = 120;
const MANY = { letters: 8, size: 0.9 };
const BLOCKS = { given: { x: 100, gap: 10 }, free: { x: 50, gap: 90 }, y: 30, sign: 340 };
/** Between two letters of a word. */
const GAP = 5;
const BLINK = 350;
const BETWEEN_TONES = 50;
const MISS_SHOWN = 1100;
/** A finger that moves less has tapped. */
const STILL = 10;

/** A row of slots, and the letters of two words that go into them. */
export class ShortWord {
  readonly #step: Step;
  readonly #page: Page;
  readonly #slots: Slot[];
  /** Those that the child fills, and what lies in them. */
  readonly #free: Slot[];
  readonly #placed: (Piece['sprite'] | undefined)[] = [];
  readonly #blocks: Sprite[];
  readonly #pieces: Piece[] = [];

  constructor(step: Step, page: Page) {
    this.#step = step;
    this.#page = page;
    this.#slots = this.#renderLetterBg();
    this.#free = this.#slots.filter(({ given }) => !given);
    this.#blocks = this.#renderWordBg();
  }

  get isFull(): boolean {
    return this.#free.every((_, i) => this.#placed[i]);
  }

  get isRight(): boolean {
    return this.#slots.every((slot) => this.#isRight(slot));
  }

  /** Shows what the child can drag. Gives the letters of both words. */
  renderPieces(): Text[][] {
    if (!this.#page.isSign) this.#renderSign();
    return this.#page.words.map((word, i) => this.#renderLetters(word, this.#blocks[i]));
  }

  /** Pieces go into slots, out of them and home. A tap takes one home and is no `drop`. */
  open(asking: Step, drop: (isFull: boolean) => unknown, taken: () => unknown): void {
    const { game } = asking;
    const overlapped = (piece: Piece['sprite']) =>
      this.#free.filter((slot, i) => !this.#placed[i] && game.checkOverlap(piece, slot.sprite));
    moved(
      asking,
      {
        pieces: this.#pieces.map(({ sprite }) => sprite),
        slots: this.#free.map(({ place }) => place),
        under: (piece) => {
          const [first] = overlapped(piece);
          return first && this.#free.indexOf(first);
        },
        taken,
        changed: (isFull) => {
          const { x, y, positionDown } = game.input.pointer;
          const isTap = Math.hypot(x - positionDown.x, y - positionDown.y) < STILL;
          if (!isTap) drop(isFull);
        },
      },
      this.#placed,
    );
    asking.eachFrame(() => {
      const { isDown, target } = game.input.pointer;
      const held = this.#pieces.find(({ sprite }) => isDown && sprite === target);
      const under = held ? overlapped(held.sprite) : [];
      for (const slot of this.#free) slot.border.visible = under.includes(slot);
    });
  }

  /** Letters are missing here. */
  hint(step: Step): void {
    const empty = this.#free.filter(({ character }, i) => !this.#placed[i] && character !== SIGN);
    for (const { hint } of empty)
      step.light(
        new ObjectPropertyFlasher(step.game, hint, 'visible', [false, true], { duration: BLINK, times: 6 }),
      );
  }

  /** Right slots sound from left to right, up to the first wrong one. */
  async judge(step: Step): Promise<void> {
    for (const slot of this.#slots) {
      if (!this.#isRight(slot)) {
        void step.run((missing) => {
          missing.light(otherLook(slot.wrong, { visible: true }));
          return missing.wait(MISS_SHOWN);
        });
        return;
      }
      slot.greenBlock.visible = slot.greenPoint.visible = true;
      await step.say(slot.tone);
      await step.wait(BETWEEN_TONES);
    }
  }

  /** From the first wrong slot on, pieces go home. */
  clearWrong(): void {
    const right = this.#slots.findIndex((slot) => !this.#isRight(slot));
    for (const slot of this.#slots.slice(right)) {
      const i = this.#free.indexOf(slot);
      if (i >= 0) this.#placed[i] = undefined;
    }
    for (const { greenPoint } of this.#slots) greenPoint.visible = false;
    for (const { sprite, home } of this.#pieces)
      if (!this.#placed.includes(sprite)) sprite.position.set(home.x, home.y);
  }

  /** Shows the short word. */
  solve(): void {
    for (const { greenBlock } of this.#slots) greenBlock.visible = false;
    for (const [i, { character, place }] of this.#free.entries()) {
      const isLeft = (piece: Piece) => piece.character === character && !this.#placed.includes(piece.sprite);
      this.#placed[i] ??= this.#pieces.find(isLeft)?.sprite;
      this.#placed[i]?.position.set(place.x, place.y);
    }
  }

  /** Colours it. */
  shine(): void {
    for (const { sprite, character } of this.#pieces) {
      if (!this.#placed.includes(sprite)) continue;
      if (character === SIGN) sprite.visible = false;
      else (sprite as Text).fill = BROWN;
    }
    for (const { given, yellow } of this.#slots) {
      if (given) given.visible = false;
      if (yellow) yellow.visible = true;
    }
  }

  #isRight(slot: Slot): boolean {
    const placed = this.#placed[this.#free.indexOf(slot)];
    const piece = this.#pieces.find(({ sprite }) => sprite === placed);
    return Boolean(slot.given) || piece?.character === slot.character;
  }

  #renderLetterBg(): Slot[] {
    const { wordDrag, isSign } = this.#page;
    const size = wordDrag.length >= MANY.letters ? MANY.size : 1;
    return [...wordDrag].map((character, i): Slot => {
      const sprite = this.#step.sprite(0, SLOT_TOP, images.voiceBg);
      const { width } = sprite;
      sprite.scale.set(size);
      sprite.x = 400 + (i - wordDrag.length / 2) * width * size;
      const add = (look: { image: string }, y = 0) =>
        sprite.addChild(this.#step.game.createSprite(width / 2, y, look, { anchor: [0.5, 0] }));
      const hidden = (look: { image: string }, y?: number) => {
        const part = add(look, y);
        part.visible = false;
        return part;
      };
      const greenBlock = hidden(images.greenBlock);
      const redBlock = hidden(images.redBlock);
      const number = draw([1, 2, 3, 4, 5, 6, 7, 8]);
      add(images.voiceLine, 8 * number + 23);
      return {
        sprite,
        character,
        given: isSign && character === SIGN ? add(images.blackSymbol, SIGN_TOP) : undefined,
        yellow: character === SIGN ? hidden(images.yellowSymbol, SIGN_TOP) : undefined,
        border: hidden(images.yellowBorder),
        hint: hidden(images.yellowBorder),
        greenBlock,
        greenPoint: hidden(images.smallGreenPoint, 8),
        wrong: [redBlock, hidden(images.smallRedPoint, 8)],
        place: { x: sprite.x + (width * size) / 2, y: SLOT_TOP + LETTER_TOP * size },
        tone: table.sounds[number - 1],
      };
    });
  }

  #renderWordBg(): Sprite[] {
    const { words, isSign } = this.#page;
    const { x, gap } = isSign ? BLOCKS.given : BLOCKS.free;
    if (!isSign) this.#step.sprite(BLOCKS.sign, BLOCKS.y, images.blueBlock1);
    return words.map((_, i) => {
      const block = this.#step.sprite(x, BLOCKS.y, images.blueBlock2);
      block.x += (block.width + gap) * i;
      return block;
    });
  }

  /** The apostrophe that the child drags. In a slot it stands higher than letters. */
  #renderSign(): void {
    const higher = LETTER_TOP - SIGN_TOP;
    const sprite = this.#step.sprite(BLOCKS.sign + 40, BLOCKS.y + 75 - 52 + higher, images.blackSymbol);
    sprite.anchor.set(0.5, higher / sprite.height);
    this.#add(sprite, SIGN);
  }

  #renderLetters(word: string, block: Sprite): Text[] {
    const style = { font: `64px ${Constant.DEFAULT_FONT}`, fontWeight: 'bold', fill: '#000000' };
    const letters = [...word].map((letter) => this.#step.own(this.#step.game.add.text(0, 0, letter, style)));
    const wide = letters.reduce((sum, { width }) => sum + width + GAP, -GAP);
    let x = block.x + (block.width - wide) / 2;
    for (const letter of letters) {
      const { width, height } = letter;
      letter.anchor.set(0.5, 0);
      letter.position.set(x + width / 2, block.y + (block.height - height) / 2 - 18);
      x += width + GAP;
      this.#add(letter, letter.text);
    }
    return letters;
  }

  #add(sprite: Piece['sprite'], character: string): void {
    this.#pieces.push({ sprite, character, home: { x: sprite.x, y: sprite.y } });
  }
}
