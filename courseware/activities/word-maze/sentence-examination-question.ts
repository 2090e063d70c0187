/*
 * Asks for the missing word of a sentence with the question loop it inherits. The sentence is
 * written in separate pieces, and the one with the blank becomes the drop target; after the right
 * answer they are replaced by the whole sentence, which is read again. Reading colours whatever
 * pieces are current, so they have to be written before it.
 */
import type { Text } from '#stage';
import { fit, readAlong, type Sounds, type Step, wordsOf, write } from '#flow';
import { MonsterExaminationQuestion, type Page, textStyle } from './monster-examination-question';
import table from './static-resource';

const MIDDLE = { x: 400, y: 380 };
/** Longest line on its board. */
const WIDTH = 680;
const PICTURE = { x: 400, y: 161 };
const FRAME = { x: 400, y: 175 };

/** A sentence is heard; the child drags its missing word into the blank. */
export class SentenceExaminationQuestion extends MonsterExaminationQuestion {
  protected override errorSound: Sounds = table.errorSound;
  #pieces: Text[] = [];

  protected override createUi(step: Step, { sentence = '_', words: [word], image }: Page): void {
    const frame = sentence.includes('\n') ? table.textBg2 : table.textBg;
    step.sprite(MIDDLE.x, MIDDLE.y, frame, { anchor: 0.5 });
    // Two underscores for each letter: "fish" leaves a blank of eight.
    this.createSentencs(step, sentence.replace('_', '_'.repeat(2 * word.length)));
    // Without a blank in the sentence the first piece becomes the target.
    this.targetSprite = this.#pieces.find(({ text }) => text.includes('_')) ?? this.#pieces[0];
    if (!image) return;
    step.sprite(FRAME.x, FRAME.y, table.imgFrame, { anchor: 0.5 });
    step.sprite(PICTURE.x, PICTURE.y, image, { anchor: 0.5 });
  }

  protected override async firstQuestionTips(step: Step, page: Page): Promise<void> {
    if (this.questionIndex === 1) await step.say(table.usingTheWordInTheSentence);
    await this.#read(step, page);
    this.changeOptionTexture(true);
  }

  protected override questionTips({ sound }: Page, misses: number): Sounds {
    return [misses < 2 ? table.dragTheWord : table.chooseThisOne, sound, table.intoTheSentence];
  }

  protected override reminders(misses: number): number {
    return misses ? 3 : Infinity;
  }

  protected override showAsking(isOpen: boolean): void {
    // Lit between attempts, plain while a word may be taken.
    this.changeOptionTexture(!isOpen);
  }

  /** Shows and reads the sentence with its word. */
  protected override async selectRight(step: Step, page: Page, misses: number): Promise<void> {
    const [word] = page.words;
    // A function as the replacement puts the word in literally, even if it held a "$".
    const whole = (page.sentence ?? '_').replace('_', () => (page.needUpcase ? capital(word) : word));
    // createSentencs overwrites the list, so the old pieces must go first or they would stay under
    // the new ones.
    for (const piece of this.#pieces) piece.destroy();
    this.createSentencs(step, capital(whole));
    await step.say(misses > 1 ? table.dudu : table.rightSound);
    await this.#read(step, page);
  }

  /** Word by word, where the whole would stand in the middle. */
  private createSentencs(step: Step, text: string): void {
    const whole = fit(this.game.add.text(0, 0, text, textStyle), WIDTH);
    const { width, height, scale } = whole;
    whole.destroy();
    const place = { x: MIDDLE.x - width / 2, y: MIDDLE.y - height / 2 };
    const style = { ...textStyle, fontSize: textStyle.fontSize * scale.x };
    this.#pieces = write(step, text, place, style).words;
  }

  #read(step: Step, { answerSound, times = [] }: Page): Promise<void> {
    const units = wordsOf(this.#pieces);
    return step.run((reading) =>
      readAlong(reading, { units, times, sound: answerSound, colours: ['#FFFFFF', '#FFFF00'] }),
    );
  }
}

const capital = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);
