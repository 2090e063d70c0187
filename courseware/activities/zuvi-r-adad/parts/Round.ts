/*
 * Plays one word through three panels: its meaning, a card match, and two sentences to drag the
 * word into. A loop opens one panel after another, each in a step of its own, and each gives the
 * mode of the button pressed next, or undefined once the word was dropped into a sentence, which
 * ends the round. The cards, the filled slots, the number of misses and the order of the sentences
 * are kept by the round, so a panel that is left and opened again is drawn anew from them. Buttons
 * are added as the child gets further.
 */
import type { Group, Sprite, Text } from '#stage';
import {
  ask,
  type Drop,
  dropped,
  fit,
  type Light,
  otherLook,
  paint,
  pauseOnly,
  piecesAt,
  readAlong,
  shuffled,
  type Sounds,
  type Step,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import type { Courseware } from '#framework/core/Courseware';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../static-resource';
import type { Door } from './Door';

export interface MachinePage {
  /** A word or a phrase. */
  text: string;
  sound: string;
  define: {
    sound: string;
    text: string;
    image?: string;
    picPosition?: { x: number; y: number };
    scale?: number;
    textPosition: { x: number; y: number };
    fontSize?: number;
  };
  /** Four cards, a word or a picture each; the first two are right. */
  match: { choices: { word?: string; image?: string; sound: string }[] };
  explainSound: { sound: string };
  /** The first one makes sense. */
  sentence: {
    /** With a gap. */
    word: string;
    /** With the word. */
    wordcontent: string;
    sounds: string[];
    trueSound?: { sounds: string[] };
    /** The words of it that are pointed out after a wrong answer, by number. */
    color?: number[];
  }[];
}

type Mode = 'define' | 'match' | 'sentence';

/**
 * Outlives the sprites: a card keeps its home place and its state while its panel is drawn anew. A
 * wrong card that was tried is 'out', a right one in a slot is 'placed', and only 'free' cards can
 * be dragged.
 */
interface Card {
  choice: MachinePage['match']['choices'][number];
  isRight: boolean;
  x: number;
  y: number;
  state: 'free' | 'out' | 'placed';
}

interface DrawnCard {
  card: Card;
  sprite: Sprite;
}

/** A sentence with its frame, and its words with a gap and without. */
type Line = MachinePage['sentence'][number] & {
  sprite: Sprite;
  isRight: boolean;
  gap: WordPiece[];
  whole: WordPiece[];
};

const { imgSource: images, soundSource: sounds } = table;
const FONT = Constant.DEFAULT_FONT;
const BLACK = '#000';
const ORANGE = '#E8530F';
const GRAY = '#7F7F7F';
const TITLE = { x: 400, y: 90 };
/**
 * The x of each button; they share the y of 194.
 */
const BUTTONS: Record<Mode, number> = { define: 178, match: 400, sentence: 623 };
const MODES: Mode[] = ['define', 'match', 'sentence'];
const PLACES = [
  { x: 156, y: 328 },
  { x: 380, y: 328 },
  { x: 156, y: 472 },
  { x: 380, y: 472 },
];
const SLOTS = [
  { x: 635, y: 328 },
  { x: 635, y: 472 },
];
const FRAMES = [
  { x: 396, y: 325 },
  { x: 396, y: 470 },
];
const middle = { anchor: 0.5 };

/** One word of the machine: its meaning, cards that match it, and a sentence for it. */
export class Round {
  readonly #buttons = new Map<Mode, Sprite>();
  readonly #title: Text;
  readonly #cards: Card[];
  /** By slot. */
  readonly #placed: (Card | undefined)[] = [undefined, undefined];
  /**
   * Index of the sentence for each frame, from the top: [1, 0] puts sentence 0, the right one,
   * into the lower frame. It is drawn once, so the sentences keep their frames when the panel is
   * opened again.
   */
  readonly #order: number[];
  /**
   * Counted over the whole round and not per visit, so the meaning is repeated after the first
   * wrong card only.
   */
  #misses = 0;

  constructor(
    readonly step: Step,
    readonly page: MachinePage,
    readonly door: Door,
    /** Lies behind the door. */
    readonly room: Group,
  ) {
    const style = { font: FONT, fontSize: 50, fontWeight: 'bold', fill: BLACK };
    this.#title = fit(step.own(step.game.add.text(TITLE.x, TITLE.y, page.text, style)), 620);
    this.#title.anchor.set(0.5);
    // The places are shuffled and not the choices, because the first two choices are the right
    // ones and isRight is taken from the index.
    const places = shuffled(PLACES);
    this.#cards = page.match.choices.map((choice, i) => ({
      ...places[i],
      choice,
      isRight: i < 2,
      state: 'free',
    }));
    this.#order = shuffled([0, 1]);
  }

  async play(): Promise<void> {
    const { step, page, door } = this;
    pauseOnly(step);
    await step.run((word) => {
      word.sprite(62, 28, images.titleBgBorder);
      const { ding2Sound, hereTheWordThatYouSeeInANextStory, say } = sounds;
      return word.say([ding2Sound, hereTheWordThatYouSeeInANextStory, page.sound, say, page.sound]);
    });
    // Must come before the cue, which can only flash and wait for a button that is already in the
    // map.
    this.#unlock('define');
    let mode: Mode | undefined = await this.#cue('define', sounds.clickHereToListenToADefine);
    this.#lightUp(mode);
    while (mode) {
      // A constant keeps the type narrowed to Mode inside the callback; mode itself is assigned
      // again by the same statement.
      const open: Mode = mode;
      mode = await step.run(async (turn) => {
        pauseOnly(turn);
        const next = await this.#show(turn, open);
        this.#lightUp(next);
        pauseOnly(turn);
        // Awaited inside the step, so the next panel is drawn only after the covers have met.
        await door.close(turn);
        return next;
      });
    }
  }

  /** Gives the button that the child presses next; nothing when the word has its sentence. */
  #show(step: Step, mode: Mode): Promise<Mode | undefined> {
    if (mode === 'define') return this.#define(step);
    return mode === 'match' ? this.#match(step) : this.#findSentence(step);
  }

  #lightUp(open?: Mode): void {
    for (const [mode, button] of this.#buttons)
      button.loadTexture(table.buttons[mode][mode === open ? 2 : 0]);
  }

  /** Its button is there from now on. */
  #unlock(mode: Mode): void {
    // Panels can be visited more than once, so a second call must leave the button alone.
    if (this.#buttons.has(mode)) return;
    // Made with the step of the round and not with that of a panel, since the button has to stay
    // for the panels that follow.
    this.#buttons.set(mode, this.step.sprite(BUTTONS[mode], 194, table.buttons[mode][0], middle));
  }

  /** Waits for one of the buttons, the one that is spoken of first. */
  async #cue(mode: Mode, say: Sounds = sounds.clickHere, open: Mode[] = [mode]): Promise<Mode> {
    // Only the button that is spoken of flashes, but a press on any mode in open counts. On a
    // later visit to the meaning, for example, 'sentence' may flash while 'match' can be pressed
    // too.
    const button = this.#buttons.get(mode);
    const [plain, edge] = table.buttons[mode];
    const lit = button ? [new TextureFlasher(this.step.game, button, [plain, edge], { duration: 300 })] : [];
    return ask(this.step, { say, lit, told: 'meanwhile' }, (asking) => this.#pressed(asking, open));
  }

  async #pressed(asking: Step, modes: readonly Mode[]): Promise<Mode> {
    const buttons = modes.flatMap((mode) => {
      const sprite = this.#buttons.get(mode);
      return sprite ? [{ mode, sprite }] : [];
    });
    return (await asking.pressed(buttons)).mode;
  }

  /**
   * The buttons that lead away from the given panel. On the first visit to the cards this gives
   * ['define'] for 'match', as the sentence button is not there yet.
   */
  #others = (mode: Mode): Mode[] => MODES.filter((other) => other !== mode && this.#buttons.has(other));

  #add(step: Step, x: number, y: number, look: { image: string } | string, how = {}): Sprite {
    // Hung into the room, which lies behind the door, so that the covers hide the sprite when they
    // are shut.
    return this.room.addChild(step.sprite(x, y, look, how));
  }

  async #define(step: Step): Promise<Mode> {
    const { page, door } = this;
    // Drawn while the door is still shut, so the panel is complete when the covers part.
    this.#showDefinition(step);
    await door.open(step);
    await step.say([page.sound, page.define.sound]);
    this.#unlock('match');
    // The sentence button is unlocked by filling both slots, so its presence tells that the cards
    // are done and the child can be sent straight on.
    const next = this.#buttons.has('sentence') ? 'sentence' : 'match';
    return this.#cue(next, sounds.clickHere, this.#others('define'));
  }

  #showDefinition(step: Step): void {
    const { text, image, picPosition, scale = 1, textPosition, fontSize = 24 } = this.page.define;
    this.#add(step, 12, 230, image ? images.defineBg2 : images.defineBg);
    // A picture without a position is not drawn, though the background is chosen by the picture
    // alone.
    if (image && picPosition) this.#add(step, picPosition.x, picPosition.y, image).scale.set(scale);
    write(step, text, textPosition, { font: FONT, fontSize, fill: BLACK }, this.room);
  }

  async #match(step: Step): Promise<Mode> {
    this.#add(step, 12, 230, images.matchBg);
    const slots = SLOTS.map(({ x, y }) => this.#add(step, x, y, images.slot, middle));
    const cards = this.#cards.map((card) => this.#drawCard(step, card));
    await this.door.open(step);
    let say: Sounds = [this.page.explainSound, sounds.dragTheRightAnswersHere];
    // When both slots were filled on an earlier visit, the loop is skipped and the child is sent
    // on to the sentences at once. Otherwise each pass deals with one dropped card or returns the
    // button that was pressed.
    while (this.#placed.includes(undefined)) {
      const answer = await this.#awaitCard(step, say, cards, slots);
      if (typeof answer === 'string') return answer;

      const { card, sprite } = answer.item;
      if (card.isRight) {
        card.state = 'placed';
        sprite.position.set(answer.target.x, answer.target.y);
        // Stored under the index of its slot; #drawCard looks the card up here to put it back into
        // the same slot on the next visit.
        this.#placed[slots.indexOf(answer.target)] = card;
        await step.say(sounds.great);
        say = [sounds.nowFindOneMore, sounds.dragTheRightAnswersHere];
      } else {
        card.state = 'out';
        sprite.position.set(card.x, card.y);
        sprite.loadTexture(images.choiceBtn2.image);
        sprite.alpha = 0.5;
        // Compares the count from before the increment: the first miss sees 0 and leaves the panel
        // through #remember, while the second sees 1 and stays in the loop.
        if (this.#misses++ === 0) return this.#remember(step);
        await step.say(sounds.thatsNowItEither);
        say = [sounds.tryAgain, sounds.dragTheRightAnswersHere];
      }
    }
    for (const { card, sprite } of cards) if (card.state !== 'placed') sprite.alpha = 0.5;
    this.#unlock('sentence');
    return this.#cue('sentence', sounds.clickHere, this.#others('match'));
  }

  /** Waits for a card in a free slot, or for one of the other buttons. */
  #awaitCard(step: Step, say: Sounds, cards: readonly DrawnCard[], slots: readonly Sprite[]) {
    const items = cards.filter(({ card }) => card.state === 'free');
    // Filled slots are no targets, so a second card cannot take the place of the first.
    const targets = slots.filter((_, i) => !this.#placed[i]);
    const lit = [
      framed(
        step.game,
        items.map(({ sprite }) => sprite),
      ),
      { with: sounds.dragTheRightAnswersHere },
      otherLook(targets, images.btnBorder),
    ];
    return ask(step, { say, lit, told: 'meanwhile', remind: { lit: true } }, (asking) => {
      let under: Sprite | undefined;
      let shining: Step | undefined;
      return asking.first<Mode | Drop<DrawnCard, Sprite>>(
        (leaving) => this.#pressed(leaving, this.#others('match')),
        (dragging) =>
          dropped(dragging, {
            items,
            targets,
            // A card held between the slots can touch both, so the nearer in height wins: at y 390
            // it is 62 from the upper (328) and 82 from the lower (472), and the upper is hit. All
            // slots are compared, not just the free ones, so a card nearer to a filled slot hits
            // nothing.
            hits: ({ sprite }, slot) =>
              nearestTo(sprite, slots) === slot && step.game.checkOverlap(sprite, slot),
            hold: 'grasped',
            home: 0,
            taken({ card, sprite }, drag) {
              drag.light(framed(step.game, [sprite]));
              void asking.say(card.choice.sound);
            },
            over(slot) {
              // Staying over the same slot must not start its frame anew.
              if (slot === under) return;
              under = slot;
              shining?.end();
              // Each slot gets an inner step for its frame, so ending that step takes the frame
              // away when the card moves on. With no slot under the card the new step simply stays
              // unlit.
              shining = asking.inner();
              if (slot) shining.light(otherLook(slot, images.btnBorder));
            },
          }),
      );
    });
  }

  #drawCard(step: Step, card: Card): DrawnCard {
    const { choice, state } = card;
    // For a card that is not placed indexOf gives -1, SLOTS[-1] is undefined, and the card's own x
    // and y are used instead.
    const slot = SLOTS[this.#placed.indexOf(card)] ?? card;
    const look = state === 'out' ? images.choiceBtn2 : images.choiceBtn1;
    const sprite = this.#add(step, slot.x, slot.y, look, middle);
    if (state === 'out') sprite.alpha = 0.5;
    const { game } = step;
    const content = choice.image
      ? game.createSprite(0, 0, choice.image, middle)
      : game.add.text(0, 0, choice.word ?? '', { font: FONT, fontSize: 24, fill: BLACK });
    content.anchor.set(0.5);
    sprite.addChild(fit(content, 190, 112));
    return { card, sprite };
  }

  /** After the first wrong card the child hears once more what the word means. */
  async #remember(step: Step): Promise<Mode> {
    const { page, door } = this;
    const { noThatsNotIt, ding2Sound, rememberThisDefine, tryAgain } = sounds;
    await step.say(noThatsNotIt);
    // The covers shut first so that the child does not see the change; the meaning is then drawn
    // over the cards, still in the same step.
    await door.close(step);
    this.#showDefinition(step);
    await step.say(ding2Sound);
    await door.open(step);
    await step.say(rememberThisDefine);
    await step.say(page.sound, { lit: [otherLook(this.#title, { fill: ORANGE })] });
    await step.say([page.define.sound, tryAgain]);
    // Without a third argument only the match button can be pressed, so this always leads back to
    // the cards, where the wrong one is now drawn as 'out'.
    return this.#cue('match');
  }

  /** The word itself is dragged into a sentence. Gives nothing when that was done. */
  async #findSentence(step: Step): Promise<Mode | undefined> {
    this.#add(step, 12, 230, images.sentenceBg);
    const lines = this.#order.map((index, slot) => {
      const { x, y } = FRAMES[slot];
      const sprite = this.#add(step, x, y, images.transparent, middle);
      return {
        ...this.page.sentence[index],
        sprite,
        isRight: index === 0,
        ...this.#writeLine(step, index, slot),
      };
    });
    await this.door.open(step);
    const answer = await this.#awaitSentence(step, lines);
    // The title belongs to the round and is needed again, so it goes back to the top after a drop
    // and also when a button was pressed.
    this.#title.position.set(TITLE.x, TITLE.y);
    if (typeof answer === 'string') return answer;
    await this.#explainSentence(step, lines, answer);
    return undefined;
  }

  /** Waits for the word in a sentence, or for one of the other buttons. */
  #awaitSentence(step: Step, lines: readonly Line[]): Promise<Mode | Line> {
    const title = this.#title;
    // A space makes it a phrase: 'look forward to' is announced as words, 'hibernate' as a word.
    const drag = this.page.text.includes(' ') ? sounds.dragThePhrase : sounds.dragTheWord;
    const frame = step.sprite(62, 28, images.titleBgBorder);
    // Stays invisible until its light sets the alpha to 1.
    frame.alpha = 0;
    const borders = lines.map(({ sprite }) => sprite);
    const lit = [
      otherLook(frame, { alpha: 1 }),
      { with: sounds.intoTheCorrectSentence },
      otherLook(borders, images.sentenceBorder),
    ];
    const told = { say: [drag, sounds.intoTheCorrectSentence], lit, remind: { lit: true } };
    return ask(step, told, (asking) => {
      // Pressing and dragging share one reader, so a sentence started by one of them is stopped
      // when the other starts a different sentence.
      const { read, stop } = readerOf(asking);
      asking.light(new ObjectPropertyFlasher(step.game, title, 'fill', [BLACK, ORANGE], { duration: 300 }));
      asking.whenPressed(lines, read);
      return asking.first<Mode | Line>(
        (leaving) => this.#pressed(leaving, this.#others('sentence')),
        async (dragging) => {
          // Kept because fit may have scaled a long title: the title is held at half of its own
          // scale and goes back to exactly that, not to 1.
          const { x, y } = title.scale;
          const { target } = await dropped(dragging, {
            items: [title],
            targets: lines,
            hits: 'bounds',
            taken(_, held) {
              title.scale.set(x / 2, y / 2);
              held.atEnd(() => title.scale.set(x, y));
              held.atEnd(stop);
            },
            over: (line) => void (line && read(line)),
          });
          return target;
        },
      );
    });
  }

  /** The child sees its sentence with the word; after a wrong one it is shown the right one. */
  async #explainSentence(step: Step, lines: readonly Line[], answer: Line) {
    // Shows one line with the word and the other with its gap. As it sets the visibility of both
    // lines each time, a second call with another line undoes the first.
    const fill = (filled: Line) => {
      for (const line of lines) {
        for (const word of line.gap) word.visible = line !== filled;
        for (const word of line.whole) word.visible = line === filled;
        paint(line.gap, GRAY);
      }
    };
    fill(answer);
    // The order holds both 0 and 1, so one line is right; the fallback is there for the type.
    const right = lines.find(({ isRight }) => isRight) ?? answer;
    if (answer !== right) {
      await step.say(sounds.thatDoentMakeAnySense);
      fill(right);
      const look = { duration: 300 };
      const flash = new ObjectPropertyFlasher(step.game, right.whole, 'fill', [BLACK, ORANGE], look, true);
      await step.say(sounds.letsTryANewSentence, { lit: [flash] });
      paint(piecesAt(right.whole, right.color ?? []), ORANGE);
    }
    // A page without trueSound adds nothing to the list, and the ding is heard alone.
    await step.say([sounds.dingSound, ...(right.trueSound?.sounds ?? [])]);
    await step.wait(1500);
  }

  /** A sentence with its gap, and with the word, which is not seen yet. */
  #writeLine(step: Step, index: number, slot: number): { gap: WordPiece[]; whole: WordPiece[] } {
    const { word, wordcontent } = this.page.sentence[index];
    const print = (text: string) => {
      const style = { font: FONT, fontSize: 26, fill: BLACK };
      const { words } = write(step, text, { x: 80, y: 0 }, style, this.room);
      const height = Math.max(...words.map((piece) => piece.y + piece.height));
      // The words are written from y 0 and then moved together, so that the block is centred on
      // its frame. A block 60 high in the upper frame moves by 325 - 30 = 295.
      for (const piece of words) piece.y += FRAMES[slot].y - height / 2;
      return words;
    };
    const whole = print(wordcontent);
    for (const piece of whole) piece.visible = false;
    return { gap: print(word), whole };
  }
}

/** Frames around cards. */
function framed(game: Courseware, cards: readonly Sprite[]): Light {
  let frames: Sprite[] = [];
  return {
    start() {
      // Each frame is a child of its card and so follows it during a drag. New ones are made at
      // every start, because stop destroys them.
      frames = cards.map((card) => card.addChild(game.createSprite(0, 0, images.btnBorder, middle)));
    },
    stop() {
      for (const frame of frames) frame.destroy();
    },
  };
}

/** Reads one sentence at a time and lights its words; one that is being read does not begin anew. */
function readerOf(asking: Step) {
  let last: Line | undefined;
  let reading: Step | undefined;
  const stop = () => reading?.end();
  const read = async (line: Line) => {
    // Dragging over a line or pressing it again must not restart its sound; once the reading is
    // over, the same line can be read again.
    if (line === last && reading && !reading.over) return;
    stop();
    last = line;
    const now = asking.inner();
    reading = now;
    now.light(otherLook(line.sprite, images.sentenceBorder));
    const units = line.gap.map((word) => [word]);
    const times = units.map(() => 250);
    await readAlong(now, { units, times, sound: line.sounds, colours: [BLACK, ORANGE] });
    // Ends its own step and not whatever reading holds, which may be a later sentence by then.
    now.end();
  };
  return { read, stop };
}

/** The one of two slots that is nearer in height; the lower one of equals. */
const nearestTo = (card: Sprite, [upper, lower]: readonly Sprite[]): Sprite =>
  Math.abs(card.y - upper.y) < Math.abs(card.y - lower.y) ? upper : lower;
