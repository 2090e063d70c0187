import type { Sprite, Text } from '#stage';
import { dropped, paint, piecesAt, shuffled, type Sounds, type Step, write } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import table from './static-resource';

export interface Question {
  /** The same sentence with more and more context, and a blank. */
  sentences: { sentence: string; time?: number[]; sounds?: string[] }[];
  /** The right one; one that fits the first two sentences; one that fits the first sentence only. */
  word: string[];
  /** What rules a word out in the second and in the third sentence. */
  headword: { indexs: number[]; sounds: string[] }[];
  contentWord: { indexs: number[]; trueSound: { sounds: string[] }; noSound: { sounds: string[] } };
}

interface Answer {
  button: Sprite;
  text: Text;
}

const { imgSource: images } = table;
const BLANK = '______';
const BLACK = '#000000';
export const BLUE = '#329CC0';
const GRAY = '#cccccc';

/** A sentence with a blank, and the words that may fit. */
export class WordSheet {
  /** The pieces of the sentence that is shown. */
  words: WordPiece[] = [];
  /** Leads to the next sentence. */
  readonly cue: Sprite;
  readonly cueFlash: TextureFlasher;
  readonly #step: Step;
  readonly #question: Question;
  readonly #answers: Answer[];
  readonly #area: Sprite;
  #printed?: Step;
  #sentence = 0;

  constructor(step: Step, question: Question) {
    const { game } = step;
    this.#step = step;
    this.#question = question;
    step.sprite(0, 0, images.test_bg, { width: game.width, height: game.height });
    this.#area = step.sprite(400, 180, images.questionarea, { anchor: 0.5 });
    this.cue = step.sprite(630, 460, images.next_cue_3, { anchor: 0.5 });
    const looks = [images.next_cue_1.image, images.next_cue_2.image];
    this.cueFlash = new TextureFlasher(game, this.cue, looks, { duration: 300 });
    const offsets = shuffled([100, 160, 220]);
    this.#answers = question.word.slice(0, offsets.length).map((word, i) => {
      const button = step.sprite(260, 300 + offsets[i], images.text_select, { anchor: 0.5 });
      const style = { fontSize: 26, fontWeight: 'bold', fill: BLACK };
      const text = step.own(game.add.text(button.x, button.y, word, style));
      text.anchor.set(0.5);
      return { button, text };
    });
  }

  /** Shows a sentence with its blank, and all words. */
  show(sentence: number): void {
    this.#sentence = sentence;
    this.#print();
    for (const answer of this.#answers) this.#reset(answer);
  }

  /** A word that doesn't fit any more can't be chosen. */
  rule(word: number): void {
    const answer = this.#answers[word];
    if (!answer) return;
    this.#reset(answer);
    answer.text.fill = GRAY;
    answer.button.loadTexture(images.false_bnt.image);
  }

  /** Puts a word into the blank and gives its number. A tap does the same as a drag. */
  async place(asking: Step): Promise<number> {
    const open = this.#answers.filter(({ text }) => text.fill !== GRAY);
    const { game } = asking;
    const { item } = await dropped(asking, {
      items: open.map(({ text }) => text),
      targets: [this.#area, ...open.map(({ button }) => button)],
      hits: (text, target) =>
        (target === this.#area || open.some((own) => own.text === text && own.button === target)) &&
        game.checkOverlap(text, target),
      taken: (text, drag) => {
        const button = open.find((own) => own.text === text)?.button;
        button?.loadTexture(images.test_light.image);
        drag.atEnd(() => button?.game && button.loadTexture(images.text_select.image));
      },
    });
    const chosen = this.#answers.findIndex(({ text }) => text === item);
    item.visible = false;
    this.#print(this.#question.word[chosen]);
    return chosen;
  }

  /** Shows in the sentence why a word doesn't fit. Then the blank is back. */
  async explain(step: Step, word: number): Promise<void> {
    this.rule(word);
    const { indexs = [], sounds = [] } = this.#question.headword[this.#sentence - 1] ?? {};
    paint(piecesAt(this.words, indexs), BLUE);
    await step.say(sounds);
    this.#print();
  }

  /** The child shows the clue; it is blue from then on. */
  async findClue(asking: Step): Promise<Sounds> {
    const { indexs, trueSound, noSound } = this.#question.contentWord;
    const pressed = await asking.pressed(this.words);
    const clue = piecesAt(this.words, indexs);
    paint(clue, BLUE);
    return (clue.includes(pressed) ? trueSound : noSound).sounds;
  }

  #print(word = BLANK): void {
    this.#printed?.end();
    this.#printed = this.#step.inner();
    const text = this.#question.sentences[this.#sentence].sentence.replace(BLANK, () => word);
    const style = { fontSize: 30, fontWeight: 'bold', fill: BLACK };
    this.words = write(this.#printed, text, { x: 30, y: 30 }, style).words;
  }

  #reset({ button, text }: Answer): void {
    text.position.set(button.x, button.y);
    text.visible = true;
    text.fill = BLACK;
    button.loadTexture(images.text_select.image);
  }
}
