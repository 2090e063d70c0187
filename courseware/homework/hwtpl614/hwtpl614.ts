/*
 * Leads a child through a list of sentences in two phases that share one `SentenceList` and the
 * takes in `#read`. In `readAll` each recorded sentence unlocks the next, and submit appears when
 * the last one has a take. `stepToFinish` then shows the average and plays the takes in a row, or
 * the model sounds, with the list following. Both phases react to the list through `told`, whose
 * handlers each phase replaces.
 */
import type { Sprite } from '#stage';
import { Activity, type Media, type Step } from '#flow';
import { exitDialog } from '#framework/plugins/exitDialog';
import { exitUtil } from '#framework/plugins/exitUtil';
import { unescapeText } from '#framework/util/escapes';
import type { SpeakerButton } from '#framework/util/Util';
import { type Introduced, introduction, mediaOf, praises } from '../looks';
import { bandOf, readAloud, TimeRing } from '../readAloud';
import { TakePlayer } from '../TakePlayer';
import { Replay, type Spoken } from './parts/Replay';
import { rollPoints } from './parts/rollPoints';
import { SentenceList } from './parts/SentenceList';
import table from './static-resource';

interface Sentence {
  text: string;
  /** How it is read. */
  sound?: string;
  /** Seconds for the child to read it. */
  duration: number;
}

interface Lesson extends Introduced {
  questions: Sentence[];
}

/**
 * The latest take of one sentence. Its `score` is rounded and may stem from an earlier take when
 * the latest got none.
 */
interface Read extends Spoken {
  /** Takes so far. */
  count: number;
  score?: number;
}

const RECORD = { x: 176, y: 554 };
const SOUND = { x: 80, y: 255 };
const SUBMIT = { x: 538, y: 530 };
const DOTS = { y: 245, gap: 12 };

/** Sentences are read aloud one by one, then all of them are heard again. */
export default class Hwtpl614 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => mediaOf(lesson, table);

  /**
   * Indexed by sentence. It fills without gaps, because a sentence opens only after the one before
   * it has a take.
   */
  readonly #read: (Read | undefined)[] = [];
  #ring!: TimeRing;
  #waiting!: Sprite;

  protected override canPlay() {
    return this.data.questions.length > 0;
  }

  protected async play(step: Step) {
    const { questions } = this.data;
    this.initQuestionList(questions.length);
    this.createSprite(0, 0, 'bg');
    this.#ring = new TimeRing(this, RECORD, {
      ground: 'recordingBg',
      face: 'recordingInner',
      stop: 'recordingStop',
    });
    this.#waiting = this.createSprite(157, 486, 'yellowBubble');
    const { width, height } = this.#waiting;
    const style = { fontSize: '14px', fill: '#333' };
    this.add.text(width / 2, height / 2, '正在评分...', style, this.#waiting).anchor.set(0.5);
    this.#waiting.visible = false;
    step.own(new exitDialog(this, { zIndex: 900 }));

    // The list outlives the first phase, so it gets wrappers that look up the current handler at
    // each call. Passing `told.moves` itself would tie it to the empty function.
    const told = { moves: () => {}, settled: () => {} };
    const list = new SentenceList(
      this,
      questions.map(({ text }) => text),
      { moves: () => told.moves(), settled: () => told.settled() },
    );
    // Run as a step of its own, so the first phase's buttons are gone before the second begins.
    await step.run((reading) => this.readAll(reading, list, told));
    await this.stepToFinish(step, list, told);
  }

  /** Until the child submits what it has read. */
  private async readAll(step: Step, list: SentenceList, told: { moves(): void }) {
    const { questions } = this.data;
    const record = step.sprite(RECORD.x, RECORD.y, 'recordBtn', { anchor: 0.5 });
    const replay = step.sprite(254, 524, 'playRecordBtn');
    const submit = step.sprite(SUBMIT.x, SUBMIT.y, 'submitBtn');
    // The first sentence decides for the whole list whether there is a speaker.
    const loud = questions[0].sound
      ? step.own(this.util.createSpeakerAnimationBtn(SOUND.x, SOUND.y, 'bigSpeaker'))
      : undefined;
    const player = new TakePlayer(step, (isPlaying) =>
      replay.loadTexture(isPlaying ? 'recordingBtn' : 'playRecordBtn'),
    );
    const show = () => {
      replay.visible = Boolean(this.#read[list.active]);
      // Sentences open in order, so a take of the last one means that all have been read.
      submit.visible = Boolean(this.#read[questions.length - 1]);
    };
    let active = list.active;
    told.moves = () => {
      // Moving the list a little within the same sentence doesn't cut off the take.
      if (list.active !== active) player.stop();
      active = list.active;
      show();
    };
    show();
    record.alpha = 0.5;
    await Promise.all([list.introduce(), step.say(introduction(this.data))]);
    record.alpha = 1;

    for (;;) {
      list.freeze(false);
      const isDone = await step.first(
        async (open) => {
          // Opened anew in every round, since `open` covers only the sentences reached by then.
          list.open(open);
          if (loud) this.openSpeaker(open, loud, list, player);
          open.whenPressed([replay], () => {
            const read = this.#read[list.active];
            this.soundStopAll();
            if (read) player.press(read.file);
          });
          await open.pressed([record], { on: 'release' });
          return false;
        },
        (open) => open.pressed([submit]).then(() => true),
      );
      // Without this the child could scroll to another sentence while this one is recorded.
      list.freeze(true);
      player.stop();
      if (isDone) return;
      replay.visible = submit.visible = false;
      await this.readSentence(step, record, list);
      // After a failed first take the next sentence stays locked. Past the last sentence `reach`
      // stays at the last.
      if (this.#read[list.active]) list.reach(list.active + 1);
      show();
    }
  }

  private openSpeaker(open: Step, loud: SpeakerButton, list: SentenceList, player: TakePlayer) {
    // The sentence is looked up at the press, so one button serves the whole list.
    open.whenPressed([loud], (_, press) => {
      player.stop();
      loud.flash?.stop();
      return press.say(this.data.questions[list.active].sound, { lit: [loud.talk] });
    });
  }

  private async readSentence(step: Step, record: Sprite, list: SentenceList) {
    const index = list.active;
    const { text, duration } = this.data.questions[index];
    await this.countDots(step);
    // The time ring stands at the same place as the button.
    record.visible = false;
    const before = this.#read[index];
    // Counted for each sentence, from 1; a failed take doesn't use up a number.
    const count = (before?.count ?? 0) + 1;
    const take = await readAloud(step, this.#ring, this.#waiting, {
      text: unescapeText(text),
      page: index,
      batch: count,
      seconds: duration,
    });
    record.visible = true;
    if (!take) return;
    const { file, seconds, answer } = take;
    const score = answer && Math.round(answer.score);
    // Without an answer the new recording replaces the old one, but the earlier score is kept. A
    // score of 0 is a score and isn't replaced.
    this.#read[index] = { file, seconds, count, score: score ?? before?.score };
    if (!answer || score === undefined) return;
    // The result gets the exact score; only the list and the choice of praise use the rounded one.
    this.addScore(index, answer.score, answer.audioSrc);
    list.showPoints(index, `${score}`);
    void step.say(praises[bandOf(score)]);
  }

  /** Three dots go out one by one. */
  private countDots(step: Step): Promise<void> {
    return step.run(async (counting) => {
      const dots = [-1, 0, 1].map((place) => {
        const dot = counting.sprite(400, DOTS.y, 'dot', { anchor: 0.5 });
        // A dot 20 wide would give places at 368, 400 and 432. They go out from the right, one
        // every 500 ms.
        dot.x += place * (dot.width + DOTS.gap);
        return dot;
      });
      for (const dot of dots.toReversed()) {
        await counting.wait(500);
        dot.visible = false;
      }
    });
  }

  /** The average, and all takes in a row; the sentences' own sounds can be heard as well. */
  private async stepToFinish(step: Step, list: SentenceList, told: { moves(): void; settled(): void }) {
    const { questions } = this.data;
    // There are no gaps after submitting, so an index into `takes` is also the index of the
    // sentence. `Replay` and the list rely on that.
    const takes = this.#read.filter((read) => read !== undefined);
    // Takes without a score are left out and don't count as 0. Scores of 90 and 75 give 82.5,
    // shown as 82.
    const scores = takes.flatMap(({ score }) => score ?? []);
    if (scores.length) {
      const average = Math.trunc(scores.reduce((sum, score) => sum + score, 0) / scores.length);
      await rollPoints(step, this.createSprite(695, 103, 'badge', { anchor: 0.5 }), average);
    }
    for (const i of questions.keys()) list.showPoints(i, '');
    list.activate(0);

    const models = questions[0].sound ? this.createSprite(SOUND.x, SOUND.y, 'origSoundPlay') : undefined;
    let modelling: Step | undefined;
    const replay = new Replay(step, {
      plays: (index) => {
        // Takes and model sounds exclude each other: this ends the models, and `playModels` pauses
        // the takes.
        modelling?.end();
        if (list.active !== index) list.activate(index);
      },
    });
    // The list is still frozen from the first phase, so `goTo` can't be asked for a take that
    // isn't loaded yet.
    await replay.load(takes);
    const playModels = () => {
      replay.pause();
      const playing = (modelling = step.inner());
      models?.loadTexture('origSoundPause');
      playing.atEnd(() => models?.loadTexture('origSoundPlay'));
      void playing.run(async (saying) => {
        // Starts at the active sentence and runs to the end; slicing after `entries` keeps the
        // true indexes. With sentence 2 of 5 active, counted from 0, it plays 2, 3 and 4.
        for (const [index, { sound }] of [...questions.entries()].slice(list.active)) {
          if (list.active !== index) list.activate(index);
          await saying.say(sound);
        }
        list.activate(0);
        playing.end();
      });
    };
    if (models)
      step.whenPressed([models], () => (modelling && !modelling.over ? modelling.end() : playModels()));

    let resume: (() => void) | undefined;
    // Called again and again during one scroll. The first call notes what was playing before it is
    // stopped; later calls find nothing playing and leave `resume` alone.
    told.moves = () => {
      if (replay.isPlaying) resume = () => replay.play();
      else if (modelling && !modelling.over) resume = playModels;
      replay.pause();
      modelling?.end();
    };
    told.settled = () => {
      // The place must be set before playing resumes, or the old take would go on.
      replay.goTo(list.active);
      resume?.();
      resume = undefined;
    };
    list.freeze(false);
    list.open(step);
    const finish = this.createSprite(SUBMIT.x, SUBMIT.y, 'finishBtn');
    for (;;) {
      await step.pressed([finish]);
      exitUtil.gameOver(this); // the result may not have arrived
    }
  }
}
