import type { Text } from '#stage';
import { readAlong, type Sounds, type Step, wordsOf } from '#flow';
import { MultiTextCreate } from '#framework/plugins/MultiTextCreate';
import { MonsterExaminationQuestion, type Page, textStyle } from './monster-examination-question';
import table from './static-resource';

const MIDDLE = { x: 400, y: 380 };
const PICTURE = { x: 400, y: 161 };
const FRAME = { x: 400, y: 175 };

/** A sentence is heard; the child drags its missing word into the blank. */
export class SentenceExaminationQuestion extends MonsterExaminationQuestion {
  protected override errorSound: Sounds = table.errorSound;
  #pieces: Text[] = [];

  protected override createUi(step: Step, { sentence = '_', words: [word], image }: Page): void {
    const frame = sentence.includes('\n') ? table.textBg2 : table.textBg;
    step.own(this.game.createSprite(MIDDLE.x, MIDDLE.y, frame, { anchor: 0.5 }));
    this.createSentencs(step, sentence.replace('_', '_'.repeat(2 * word.length)));
    this.targetSprite = this.#pieces.find(({ text }) => text.includes('_')) ?? this.#pieces[0];
    if (!image) return;
    step.own(this.game.createSprite(FRAME.x, FRAME.y, table.imgFrame, { anchor: 0.5 }));
    step.own(this.game.createSprite(PICTURE.x, PICTURE.y, image, { anchor: 0.5 }));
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
    this.changeOptionTexture(!isOpen);
  }

  /** Shows and reads the sentence with its word. */
  protected override async selectRight(step: Step, page: Page, misses: number): Promise<void> {
    const [word] = page.words;
    const whole = (page.sentence ?? '_').replace('_', () => (page.needUpcase ? capital(word) : word));
    for (const piece of this.#pieces) piece.destroy();
    this.createSentencs(step, capital(whole));
    await step.say(misses > 1 ? table.dudu : table.rightSound);
    await this.#read(step, page);
  }

  /** Word by word, where the whole would stand in the middle. */
  private createSentencs(step: Step, text: string): void {
    const { x, y } = this.getTextPosition(text);
    this.#pieces = new MultiTextCreate(this.game, undefined, text, { x, y }, textStyle).wordTextArr;
    for (const piece of this.#pieces) step.own(piece);
  }

  private getTextPosition(text: string): { x: number; y: number } {
    const whole = this.game.add.text(MIDDLE.x, MIDDLE.y, text, textStyle);
    const { width, height } = whole;
    whole.destroy();
    return { x: MIDDLE.x - width / 2, y: MIDDLE.y - height / 2 };
  }

  #read(step: Step, { answerSound, times = [] }: Page): Promise<void> {
    const units = wordsOf(this.#pieces);
    return step.run((reading) =>
      readAlong(reading, { units, times, sound: answerSound, colours: ['#FFFFFF', '#FFFF00'] }),
    );
  }
}

const capital = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);
