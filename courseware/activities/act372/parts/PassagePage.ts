/*
 * Draws a page of text, reads it aloud sentence by sentence with the words lit, and lets the child
 * interrupt. The constructor lays everything out and finds the words of each sentence; `open` then
 * makes a player for one visit and binds the presses to its step, so it must come before
 * `playSoundEvent`. `#light` keeps the light of the current sentence through a pause, and the
 * buttons follow the state of the player.
 */
import { type Light, otherLook, phrasesIn, SentencePlayer, type Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { readHtml } from '#framework/richtext/markup';
import '#framework/richtext/PhaserRichText';
import '#framework/richtext/PhaserRichTextAct';
import { unescapeText } from '#framework/util/escapes';
import type { Group, Sprite, Text } from '#stage';
import table from '../static-resource';
import { type Annotation, createPanel } from './panel';

interface Passage {
  x: number;
  y: number;
  /** Escaped HTML, like all texts here. */
  passage: string;
  lightColor?: string;
  sentences?: { text: string; sound?: string }[];
}
export interface PageEntry {
  image?: string;
  pictures?: { x: number; y: number; image: string }[];
  passages?: Passage[];
  annotations?: Annotation[];
}

/** The words of a sentence, where it stands in the text. */
interface Segment {
  words: Text[];
  sound?: string;
  light: Light;
}

const STYLE = { font: 'Century Gothic', fontSize: '28px', fill: table.color.normal };
const { buttons, bntPosition } = table;

/** A page of text that is read aloud; each word says its sentence. */
export class PassagePage {
  readonly group: Group;
  readonly #game: Courseware;
  readonly #segments: Segment[];
  readonly #marks: { sprite: Sprite; annotation: Annotation }[];
  readonly #play: Sprite;
  readonly #pause: Sprite;
  readonly #reset: Sprite;
  /**
   * Made anew by each `open`. Until then it is undefined, and the play button is the one shown.
   */
  #player?: SentencePlayer;
  #read?: () => void;
  /** Shines while the page is read. */
  #light?: Light;

  constructor(game: Courseware, page: PageEntry) {
    const group = game.add.group();
    this.#game = game;
    this.group = group;
    if (page.image) group.add(game.createSprite(0, 0, page.image));
    for (const { x, y, image } of page.pictures ?? []) group.add(game.createSprite(x, y - 60, image));
    this.#segments = (page.passages ?? []).flatMap((passage) => this.createPassage(passage));
    this.#marks = (page.annotations ?? []).flatMap((annotation) => {
      const { x, y, position } = annotation;
      const look = position && table.mark[position];
      // An annotation without a position, or with one that the table lacks, gets no mark and so
      // can't be opened.
      return look ? { annotation, sprite: group.add(game.createSprite(x, y - 10, look)) } : [];
    });
    const [x, y, resetX, resetY] = bntPosition;
    this.#play = group.add(game.createSprite(x, y, buttons.play));
    this.#pause = group.add(game.createSprite(x, y, buttons.pause));
    this.#reset = group.add(game.createSprite(resetX, resetY, buttons.reset));
    this.#showButtons();
  }

  /** Shows the page as long as the step lasts. `read` comes whenever all of it was heard. */
  open(step: Step, read: () => void): void {
    this.group.visible = true;
    // Sentences without sound are left out of the reading, though their words can still be
    // pressed.
    const sentences = this.#segments.flatMap(({ sound, light }) =>
      sound ? { sound, begin: () => this.#shine(light), end: () => this.#shine() } : [],
    );
    const player = new SentencePlayer(step, sentences);
    this.#player = player;
    this.#read = read;
    // The reading is stopped before the page is hidden, so that a page out of sight does not go on
    // speaking.
    step.atEnd(() => {
      this.resetPassage();
      this.group.visible = false;
    });

    step.whenPressed([this.#play], () => this.playSoundEvent());
    step.whenPressed([this.#pause], () => {
      player.pause();
      this.#showButtons();
    });
    step.whenPressed([this.#reset], () => {
      this.resetPassage();
      this.playSoundEvent();
    });
    // The array of words is itself the key, so two sentences of equal text at different places
    // stay apart.
    const segments = new Map(this.#segments.map((segment) => [segment.words, segment]));
    step.whenPressed([...segments.keys()], (words, press) => {
      player.pause();
      this.#showButtons();
      // Stopped but not forgotten: `#light` still tells `playSoundEvent` which sentence to light
      // when the reading goes on.
      this.#light?.stop();
      const { sound, light } = segments.get(words)!;
      return press.say(sound, { lit: [light] });
    });
    step.whenPressed(this.#marks, ({ annotation }, press) => {
      // A full stop and not a pause: after the panel, play starts from the beginning.
      this.resetPassage();
      return createPanel(press, annotation);
    });
  }

  /** Reads on within the sentence in which it was paused, or from the beginning. */
  playSoundEvent(): void {
    const player = this.#player;
    this.#game.soundStopAll(); // a sentence that the child has pressed
    if (player?.isPaused) {
      this.#shine(this.#light);
      player.goOn();
    } else {
      void player?.read().then(() => {
        this.#showButtons();
        this.#read?.();
      });
    }
    // The reading is not awaited, so the pause button appears here as soon as it has begun; the
    // call inside `then` brings the play button back at its end.
    this.#showButtons();
  }

  /** Nothing is heard or lit any more. */
  private resetPassage(): void {
    this.#player?.stop();
    this.#game.soundStopAll();
    this.#shine();
    this.#showButtons();
  }

  private createPassage({ x, y, passage, lightColor, sentences = [] }: Passage): Segment[] {
    const { allText } = this.#game.add.richtextAct(x, y, unescapeText(passage), STYLE, this.group);
    // Blank texts are dropped, so that they are not matched as words and do not count in the
    // positions.
    const words = allText.filter(({ text }) => text.trim());
    return mergeSentences(words, sentences).map((segment) => ({
      ...segment,
      light: otherLook(segment.words, { fill: lightColor || table.color.light }),
    }));
  }

  /**
   * The old light goes out before the new one starts, so one sentence at most is lit by the
   * reading. Without an argument nothing is lit or remembered.
   */
  #shine(light?: Light): void {
    this.#light?.stop();
    this.#light = light;
    light?.start();
  }

  #showButtons(): void {
    const { isReading = false, isPaused = false } = this.#player ?? {};
    this.#pause.visible = isReading && !isPaused;
    this.#play.visible = !this.#pause.visible;
  }
}

/** Finds sentences among the words, in the order of the text. No word belongs to two of them. */
function mergeSentences(words: readonly Text[], sentences: NonNullable<Passage['sentences']>) {
  // A sentence gives one part for each place where it is found, and none if it is not in the text.
  // Positions are looked up by the word object, so repeated words are not confused.
  const found = sentences.flatMap(({ text, sound }) =>
    phrasesIn(words, readHtml(unescapeText(text)).textContent ?? '').map((part) => ({
      words: part,
      sound,
      from: words.indexOf(part[0]),
    })),
  );
  let end = 0;
  // Sorted by start, the longer first where starts are equal, so the filter can decide in one
  // pass. In "Row, row. Merrily! Row, row." the parts at 0, 2 and 3 stay, and `end` goes to 2, 3
  // and 5; "row." at 1 and 4 starts below `end` and is dropped.
  return found
    .toSorted((a, b) => a.from - b.from || b.words.length - a.words.length)
    .filter((part) => {
      const isFree = part.from >= end;
      if (isFree) end = part.from + part.words.length;
      return isFree;
    });
}
