import type { DisplayObject, Sprite, Text } from '#stage';
import {
  Activity,
  draw,
  leave,
  type Media,
  moved,
  otherLook,
  pauseOnly,
  Points,
  question,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Sound {
  sound: string;
}

interface Page {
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

interface Lesson {
  pages: Page[];
}

/** A letter or the apostrophe, held by the middle of its upper edge. */
interface Piece {
  sprite: Text | Sprite;
  character: string;
}

interface Slot {
  sprite: Sprite;
  character: string;
  border: Sprite;
  /** The same, for a slot that is to be filled. */
  hint: Sprite;
  right: Sprite[];
  wrong: Sprite[];
  /** Where a piece comes to stand. */
  place: { x: number; y: number };
  tone: Sound;
  /** The apostrophe that is given, and the one that is shown at the end. */
  black?: Sprite;
  yellow?: Sprite;
  isGiven: boolean;
}

const { pageImages: images, pageSounds: sounds } = table;
const SIGN = "'";
const BROWN = '#FD9B24';
const SLOT_TOP = 230;
const LETTER_TOP = 150;
const SIGN_TOP = 120;
const MANY = { letters: 8, size: 0.9 };
const BLOCKS = { given: { x: 100, gap: 10 }, free: { x: 50, gap: 90 }, y: 30, sign: 340 };
const BLINK = 350;
/** A finger that moves less has tapped. */
const STILL = 10;
const BETWEEN_TONES = 50;
const PRAISES = [sounds.wellDown, sounds.youGotIt, sounds.wellDown, sounds.Oson];

/** The child makes a short word of the letters of two words. */
export default class ContractionCreation extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  #points?: Points;
  #button!: Sprite;
  /** The button while it can be pressed. */
  #active!: Sprite;

  protected override canPlay() {
    const canMake = ({ words, wordDrag, isSign }: Page) => {
      const left = [...words.join('')];
      const takes = (letter: string) => left.includes(letter) && left.splice(left.indexOf(letter), 1);
      const letters = [...wordDrag].filter((letter) => letter !== SIGN);
      return (
        words.length === 2 &&
        letters.length > 0 &&
        letters.every(takes) &&
        (!isSign || letters.length < wordDrag.length)
      );
    };
    const { pages } = this.data;
    return pages.length > 0 && pages.every(canMake);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await step.run(async (title) => {
      title.sprite(0, 0, images.wordBg);
      await title.say(sounds.contractionCreation);
      await title.wait(1000);
    });
    this.createSprite(0, 0, images.blackBg);
    [this.#button, this.#active] = [images.commitBtn, images.commitBtnCurrent].map((look) =>
      this.createSprite(400, 515, look, { anchor: [0.5, 0] }),
    );
    this.#button.visible = this.#active.visible = false;
    for (const [index, page] of pages.entries()) await step.run((turn) => this.makeWord(turn, page, index));

    this.#points?.row.bntGroup.destroy();
    this.#active.destroy();
    this.#button.destroy();
    this.createSprite(400, 520, images.praise, { anchor: [0.5, 1] });
    await leave(step, { say: sounds.letsGo, flash: 'heard', remind: { times: 2, lit: true } });
  }

  private async makeWord(step: Step, page: Page, index: number) {
    const { words, wordVoice, not, short } = page;
    const slots = this.renderLetterBg(step, page);
    const blocks = this.renderWordBg(step, page);
    if (!index) {
      pauseOnly(step);
      await step.say(sounds.youAreCreate);
    }
    const letters = words.map((word, i) => this.renderLetter(step, word, blocks[i]));
    if (!index) await step.say([sounds.dragTheLetter, sounds.creclyCreateDo]);

    await step.say(sounds.lookTheWords);
    for (const [i, voice] of [wordVoice, not].entries()) {
      if (i) await step.wait(1000);
      const texts = letters[i].map(({ sprite }) => sprite as Text);
      await step.say(voice, { lit: [otherLook(texts, { fill: BROWN })] });
    }
    this.#points ??= new Points(this, this.data.pages.length, 'paint', { distance: 28, height: 590 });
    await step.say([sounds.makeTheContraction, short]);
    this.#button.visible = true;

    const sign = page.isSign ? [] : [this.isSignSprite(step)];
    const pieces = [...sign, ...letters.flat()];
    const placed: (Piece['sprite'] | undefined)[] = [];
    const free = slots.filter(({ isGiven }) => !isGiven);
    const inSlot = (slot: Slot) => pieces.find(({ sprite }) => sprite === placed[free.indexOf(slot)]);
    const isRightSlot = (slot: Slot) => slot.isGiven || inSlot(slot)?.character === slot.character;
    const home = pieces.map(({ sprite: { x, y } }) => ({ x, y }));
    const sendHome = (slot: Slot) => {
      const piece = inSlot(slot);
      if (!piece) return;
      placed[free.indexOf(slot)] = undefined;
      const { x, y } = home[pieces.indexOf(piece)];
      piece.sprite.position.set(x, y);
    };
    let remind = (_time: number) => {};

    const { right } = await question(step, {
      ask: () => ({
        say: [sounds.makeTheContraction, page.long],
        told: 'onRequest',
        remind: { say: [], begun: true, idle: true, each: (time) => remind(time) },
      }),
      answer: async (asking) => {
        await new Promise<void>((resolve) => {
          const letPress = this.build(asking, free, pieces, placed, resolve);
          remind = (time) => {
            if (time > 2) return void letPress();
            void asking.say([sounds.fillingAllTheBox, sounds.makeTheContraction, page.long]);
            const empty = free.filter((slot, i) => !placed[i] && slot.character !== SIGN);
            if (index < 2)
              for (const { hint } of empty)
                new ObjectPropertyFlasher(this, hint, 'visible', [false, true], {
                  duration: BLINK,
                  times: 6,
                }).start();
            return undefined;
          };
        });
        this.#active.visible = false;
      },
      isRight: () => slots.every(isRightSlot),
      wrong: [1, 2].map((time) => async (_: unknown, judged: Step) => {
        const miss = await this.judge(judged, slots, isRightSlot);
        await judged.say(sounds.yinxiaoWarn);
        await judged.wait(500);
        slots.slice(miss).forEach(sendHome);
        for (const slot of slots) slot.right[1].visible = false;
        if (time === 1) await judged.say([sounds.say, page.long, sounds.makeTheContraction, page.long]);
      }),
      tries: 2,
      mark: (misses, isRight) => this.#points?.mark(index, misses, isRight),
    });
    if (right) {
      await this.judge(step, slots, isRightSlot);
      await step.wait(1000);
      await step.say([draw(PRAISES), sounds.youCreateTheAction, short]);
      await step.wait(1000);
      return;
    }

    for (const slot of slots) {
      for (const look of slot.right) look.visible = false;
      const piece =
        inSlot(slot) ??
        pieces.find(({ sprite, character }) => character === slot.character && !placed.includes(sprite));
      if (slot.isGiven || !piece) continue;
      placed[free.indexOf(slot)] = piece.sprite;
      piece.sprite.position.set(slot.place.x, slot.place.y);
    }
    await step.say([sounds.thisIsContraction, short]);
    for (const { sprite, character } of pieces) {
      if (!placed.includes(sprite)) continue;
      if (character === SIGN) sprite.visible = false;
      else (sprite as Text).fill = BROWN;
    }
    for (const { black, yellow } of slots) {
      if (black) black.visible = false;
      if (yellow) yellow.visible = true;
    }
    await step.wait(2000);
  }

  /** Pieces go into the slots until the button is pressed. The function that it gives lets it be pressed. */
  private build(
    asking: Step,
    free: Slot[],
    pieces: Piece[],
    placed: (Piece['sprite'] | undefined)[],
    pressed: () => void,
  ) {
    let ready: Step | undefined;
    const close = () => {
      ready?.end();
      ready = undefined;
      this.#active.visible = false;
    };
    const open = async () => {
      close();
      const opened = asking.inner();
      ready = opened;
      await opened.say(sounds.nowSletHere, {
        lit: [new ObjectPropertyFlasher(this, this.#active, 'visible', [true, false], { duration: BLINK })],
      });
      await opened.pressed([this.#active]);
      pressed();
    };
    const over = (piece: DisplayObject) =>
      free.findIndex((slot, i) => !placed[i] && this.checkOverlap(piece, slot.sprite));
    moved(
      asking,
      {
        pieces: pieces.map(({ sprite }) => sprite),
        slots: free.map(({ place }) => place),
        under: (piece) => (over(piece) < 0 ? undefined : over(piece)),
        changed: (isFull) => {
          const { x, y, positionDown } = this.input.pointer;
          const isTap = Math.hypot(x - positionDown.x, y - positionDown.y) < STILL;
          if (isFull) void open();
          else if (!isTap) close();
        },
      },
      placed,
    );
    asking.eachFrame(() => {
      const { isDown, target } = this.input.pointer;
      const held = isDown && pieces.some(({ sprite }) => sprite === target) ? target : null;
      for (const [i, { sprite, border }] of free.entries())
        border.visible = Boolean(held && !placed[i] && this.checkOverlap(held, sprite));
    });
    if (placed.length && placed.every(Boolean)) void open();
    return open;
  }

  /** Right slots sound from left to right, up to the first wrong one. Gives its number. */
  private async judge(step: Step, slots: Slot[], isRight: (slot: Slot) => boolean) {
    for (const [i, slot] of slots.entries()) {
      if (!isRight(slot)) {
        for (const look of slot.wrong) {
          const blink = new ObjectPropertyFlasher(this, look, 'visible', [false, true], {
            duration: 550,
            times: 2,
          });
          step.light(blink);
        }
        return i;
      }
      for (const look of slot.right) look.visible = true;
      await step.say(slot.tone);
      await step.wait(BETWEEN_TONES);
    }
    return slots.length;
  }

  private renderLetterBg(step: Step, { wordDrag, isSign }: Page): Slot[] {
    const size = wordDrag.length >= MANY.letters ? MANY.size : 1;
    const row = [...wordDrag].map((character) => ({
      character,
      sprite: step.sprite(0, SLOT_TOP, images.voiceBg),
    }));
    return row.map(({ character, sprite }, i): Slot => {
      const { width } = sprite;
      sprite.scale.set(size);
      sprite.x = 400 + (i - row.length / 2) * width * size;
      const add = (look: { image: string }, y = 0, isShown = false) => {
        const part = sprite.addChild(this.createSprite(width / 2, y, look, { anchor: [0.5, 0] }));
        part.visible = isShown;
        return part;
      };
      const blocks = [add(images.greenBlock), add(images.redBlock)];
      const number = 1 + Math.floor(draw([0, 1, 2, 3, 4, 5, 6, 7]));
      add(images.voiceLine, 8 * number + 23, true);
      const isGiven = isSign && character === SIGN;
      return {
        sprite,
        character,
        border: add(images.yellowBorder),
        hint: add(images.yellowBorder),
        right: [blocks[0], add(images.smallGreenPoint, 8)],
        wrong: [blocks[1], add(images.smallRedPoint, 8)],
        place: { x: sprite.x + (width * size) / 2, y: SLOT_TOP + LETTER_TOP * size },
        tone: table.sounds[number - 1],
        black: isGiven ? add(images.blackSymbol, SIGN_TOP, true) : undefined,
        yellow: character === SIGN ? add(images.yellowSymbol, SIGN_TOP) : undefined,
        isGiven,
      };
    });
  }

  private renderWordBg(step: Step, { words, isSign }: Page): Sprite[] {
    const { x, gap } = isSign ? BLOCKS.given : BLOCKS.free;
    if (!isSign) step.sprite(BLOCKS.sign, BLOCKS.y, images.blueBlock1);
    return words.map((_, i) => {
      const block = step.sprite(x, BLOCKS.y, images.blueBlock2);
      block.x += (block.width + gap) * i;
      return block;
    });
  }

  /** The apostrophe that the child drags. */
  private isSignSprite(step: Step): Piece {
    const sprite = step.sprite(BLOCKS.sign + 40, BLOCKS.y + 75 - 52, images.blackSymbol);
    sprite.anchor.set(0.5, (LETTER_TOP - SIGN_TOP) / sprite.height);
    sprite.y += LETTER_TOP - SIGN_TOP;
    return { sprite, character: SIGN };
  }

  private renderLetter(step: Step, word: string, block: Sprite): Piece[] {
    let x = block.x + block.width / 2 - 23 * word.length;
    const style = { font: `64px ${Constant.DEFAULT_FONT}`, fontWeight: 'bold', fill: '#000000' };
    return [...word].map((character) => {
      const sprite = step.own(this.add.text(x, 0, character, style));
      const { width, height } = sprite;
      sprite.anchor.set(0.5, 0);
      sprite.position.set(x + width / 2, block.y + (block.height - height) / 2 - 18);
      x += width + 5;
      return { sprite, character };
    });
  }
}
