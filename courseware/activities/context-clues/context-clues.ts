/*
 * Teaches the meaning of new words in two stages: worked examples, if the lesson has them, and
 * then pages with a question. Each example and page gets its own screen. On a page the text is
 * read, the answers are introduced, and each miss brings the next help from a list until the last
 * one tells the answer. The colours carry state: orange for the new word or a chosen answer, blue
 * for clues, gray for answers already ruled out. Subclasses change what is said and how many helps
 * there are through three protected members.
 */
import type { Text } from '#stage';
import {
  Activity,
  chosen,
  draw,
  film,
  fit,
  leave,
  type Media,
  offer,
  otherLook,
  paint,
  pauseOnly,
  piecesAt,
  question,
  readAlong,
  shuffled,
  type Sounds,
  type Step,
  wordsOf,
  write,
} from '#flow';
import table from './static-resource';
import { BLACK, BLUE, type Example, ORANGE, showExample } from './worked-example';

/**
 * The numbers in centenceWordIndex and clueWord count the pieces of the written text, while time
 * has entries for spoken words only. In the sample, punctuation marks are pieces of their own, so
 * the two counts drift apart after the first one.
 */
interface Page {
  bgImage?: { image: string };
  sentence: string;
  sounds: string[];
  /** Milliseconds of each word. */
  time?: number[];
  /** The first one is right. */
  words: { word: string; sound: string }[];
  /** The new word, and the words that explain it, by number. */
  centenceWordIndex: number[];
  centenceSound: { sound: string };
  clueWord: number[];
  showsentenceSound: { sounds: string[] };
}

export interface Lesson {
  videoIdx?: number;
  explanation?: Example[];
  intro?: { video: string };
  pages: Page[];
  endVideo?: { sound: string };
}

interface Answer {
  sprite: ReturnType<Step['sprite']>;
  text: Text;
  sound: string;
  isRight: boolean;
}

const GRAY = '#999';

/** The child finds out what a new word means from the words around it. */
export default class ContextClues extends Activity<Lesson> {
  /**
   * The letters sit one level deeper inside btnArray and are listed by themselves. The end film is
   * stored under the key sound, so it has to be named as a video here.
   */
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: [table.btnArray.map(({ letter }) => letter.image)],
    videos: lesson.endVideo ? [lesson.endVideo.sound] : [],
  });

  /** Said about the new word after a text was read aloud. */
  protected meaningOf({ centenceSound }: Page): Sounds {
    return [table.lookthisword, centenceSound, table.whatdoesmeans];
  }

  /** Said after the new word of an example that is not the first one. */
  protected readonly afterNewWord: Sounds = undefined;
  /** The first miss sends the child back to the text, before it is shown a clue. */
  protected readonly rereads: boolean = true;

  protected override canPlay() {
    // The first word is the right answer, so a page without words would have none.
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ words }) => words.length > 0);
  }

  protected async play(step: Step) {
    const { videoIdx = 1, explanation = [], intro, pages, endVideo } = this.data;
    const { videoTitle, videoOne, videoTwo, videoThree, videoFour, videoTop } = table;
    this.drawGround(step);
    await film(step, videoTitle.video);
    if (explanation.length) {
      const videos = [videoOne, videoTwo, videoThree, videoFour];
      // videoIdx counts from 1. A number outside 1 to 4 finds nothing in the list and falls back
      // to the first film: 5 looks up place 4, which is empty.
      await film(step, (videos[videoIdx - 1] ?? videoOne).video);
      for (const [i, example] of explanation.entries()) {
        await step.screen(async (page) => {
          await showExample(page, example, i === 0, this.afterNewWord);
          // Only the last example waits for the arrow; the earlier ones lead straight into the
          // next screen.
          if (i === explanation.length - 1) await this.moveOn(page);
        });
      }
      await this.introduce(step, videoTop.video);
    } else {
      await this.introduce(step, intro?.video ?? videoFour.video);
    }
    for (const page of pages) await step.screen((asking) => this.ask(asking, page));
    await step.screen(async (end) => {
      this.drawGround(end);
      await film(end, { video: endVideo?.sound ?? videoOne.video, stays: true });
      end.sprite(400, 300, table.praise, { anchor: 0.5 }).bringToTop();
      await leave(end, { say: table.letsgoSound, told: 'meanwhile', flash: 'heard' });
    });
  }

  private drawGround(step: Step) {
    step.sprite(0, 0, table.backImg1, { width: this.width, height: this.height });
  }

  /** A film whose last picture stays until the child goes on. */
  private introduce(step: Step, video: string) {
    return step.run(async (showing) => {
      this.drawGround(showing);
      await film(showing, { video, stays: true });
      await this.moveOn(showing);
    });
  }

  private moveOn(step: Step) {
    return offer(step, { say: table.MoveOn, lit: ['next'] }, ['next']);
  }

  private async ask(step: Step, page: Page) {
    const { bgImage, sentence, sounds, time = [], words, centenceWordIndex, clueWord } = page;
    pauseOnly(step);
    step.sprite(0, 0, bgImage ?? draw(table.questionImgs), { width: this.width, height: this.height });
    // Six lines of 45 would reach from y 100 down to 370 and run into the answers, which begin at
    // 320; at 35 they end at 310.
    const lineHeight = sentence.split('\n').length > 5 ? 35 : 45;
    const style = { fontSize: '22pt', fontWeight: 'bold', lineHeight } as const;
    const text = write(step, sentence, { x: 100, y: 100 }, style);
    const answers = this.createAnswers(step, words);
    const submit = step.sprite(400, 540, table.submitfalse, { anchor: 0.5 });

    const clues = piecesAt(text.words, clueWord);
    // Lives as long as the page, so that a text read again after the clues were shown gets its
    // blue words back.
    let areCluesShown = false;
    const mark = () => {
      if (areCluesShown) paint(clues, BLUE);
      // Painted after the clues, so the new word stays orange even if it is also listed as a clue.
      paint(piecesAt(text.words, centenceWordIndex), ORANGE);
    };
    // Reading aloud needs both word times and at least one sound that is not empty.
    const isRead = time.length > 0 && sounds.some(Boolean);
    const read = (around: Step) =>
      around.run(async (reading) => {
        // The reading recolours the words, so the marks are set again when it ends. This holds for
        // the first reading and for one the child asks for by pressing the text.
        reading.atEnd(mark);
        paint(text.words, BLACK);
        const units = wordsOf(text.words);
        const colours = [BLACK, ORANGE] as const;
        await readAlong(reading, { units, times: time, sound: sounds, colours, goOn: 'light' });
      });
    // Without a reading nothing else would colour the new word, so mark takes its place.
    await this.introducePage(step, page, answers, isRead ? read : mark);

    const lookAgain = (judged: Step) =>
      judged.say([table.no, table.lookforward, page.centenceSound, table.thendiscover]);
    const showClues = (judged: Step) => {
      areCluesShown = true;
      paint(clues, BLUE);
      // Counts groups and not words: 17, 18, 19 are one clue, 1 and 12 are two.
      const told = runsOf(clueWord) > 1 ? table.thesearethecontextclues : table.thisisthecontextclue;
      return judged.say([told, ...page.showsentenceSound.sounds]);
    };
    const tellAnswer = async (judged: Step) => {
      await judged.say([table.no, page.centenceSound, table.means]);
      // Answers with the same text as the right one count as right too, so there can be several;
      // all turn orange, and the first is spoken.
      const right = answers.filter((answer) => answer.isRight);
      for (const answer of right) answer.text.fill = ORANGE;
      await judged.say(right[0]?.sound);
    };
    // The order is the order of the misses, and the length sets the number of tries. The answer
    // must come last, because no further try follows it.
    const helps = [...(this.rereads ? [lookAgain] : []), showClues, tellAnswer];

    // Answers still open. A missed one leaves the set, so the next round neither offers it nor
    // paints its gray text black.
    const left = new Set(answers);
    const { right } = await question<Answer>(step, {
      ask: (misses) => ({
        say: table.clickzhecheckbox,
        told: misses ? 'onRequest' : 'meanwhile',
        lit: [otherLook(submit, table.submit2)],
      }),
      answer: (asking) => {
        if (isRead) asking.whenPressed([text.words], (_, press) => read(press));
        return chosen(asking, {
          options: [...left],
          look: (answer, state) => (answer.text.fill = state === 'chosen' ? ORANGE : BLACK),
          // A page without word times is silent, so its answers are not spoken either.
          heard: (answer, pick) => time.length && pick.say(answer.sound),
          confirm: submit,
          looks: [table.submitfalse, table.submit1],
        });
      },
      isRight: (answer) => answer.isRight,
      wrong: helps.map((help) => async (answer, judged) => {
        left.delete(answer);
        answer.text.fill = GRAY;
        await help(judged);
      }),
      tries: helps.length,
    });
    // After the last miss the answer has already been told, so no chime is played.
    if (right) await step.say(table.correctSound);
    await this.moveOn(step);
  }

  private createAnswers(step: Step, words: Page['words']): Answer[] {
    const { btnArray } = table;
    // Cut before shuffling: a fifth word is dropped, as there are four buttons, but the right one
    // in first place is kept.
    return shuffled(words.slice(0, btnArray.length)).map(({ word, sound }, i) => {
      const sprite = step.sprite(100, 320 + 45 * i, btnArray[i]);
      sprite.addChild(this.createSprite(14, 6, btnArray[i].letter));
      const label = this.add.text(60, 7, word, { fontSize: '18pt', fontWeight: 'bold' }, sprite);
      // The label starts at 60 and keeps 10 free on the right, so a button of 330 leaves 260 for
      // it. Shuffling loses the original place, so the right answer is known by its text.
      return { sprite, text: fit(label, sprite.width - 70), sound, isRight: word === words[0].word };
    });
  }

  /** The text is read, then the question and its answers. */
  private async introducePage(
    step: Step,
    page: Page,
    answers: readonly Answer[],
    read: (step: Step) => unknown,
  ) {
    const { centenceSound, time = [], sounds } = page;
    await read(step);
    // The same test as for reading aloud. On a silent page the answers are not read out, and the
    // fixed question is used instead of what a subclass gives in meaningOf.
    if (time.length && sounds.some(Boolean)) {
      await step.say(this.meaningOf(page));
      for (const { text, sound } of answers)
        await step.say(sound, { lit: [otherLook(text, { fill: ORANGE })] });
    } else {
      await step.say([table.lookthisword, centenceSound, table.whatdoesmeans]);
    }
    await step.say(table.clickthepargraph);
  }
}

/** How many groups of neighbours there are: 3, 4, 7 are two. */
const runsOf = (numbers: readonly number[]): number =>
  numbers.filter((number) => !numbers.includes(number - 1)).length;
