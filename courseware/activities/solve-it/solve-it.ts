/*
 * Runs a reading activity in which the child listens to one text and then sorts sentences of a
 * second into a problem box and a solution box. play awaits each stage in turn. select builds one
 * Selection that find and choose share: choose returns a dropped sentence, find has it judged and,
 * once it is right, adds it to found. That list then decides what can still be tapped, what stays
 * grey and what is written in a box.
 */
import type { Point, Sprite } from '#stage';
import {
  Activity,
  ask,
  draw,
  film,
  fit,
  leave,
  type Media,
  offer,
  otherLook,
  paint,
  pauseOnly,
  Points,
  question,
  readAlong,
  type Step,
  write,
  type Written,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { Card, CARD_TEXT } from './parts/Card';
import table from './static-resource';

interface Passage {
  value: string;
  pos: Point;
  /** Milliseconds for each sentence. */
  timer: number[];
  sound: string;
}

export interface SolveItLesson {
  introducePassage: { title: Passage; content: Passage };
  passageGraphic: {
    image: [x: number, y: number, image?: string];
    introduceText: [x: number, y: number, text: string];
    introduceTextFontSize?: string;
  };
  selectPassage: {
    content: Passage & {
      /** What each sentence tells: the problem (0), a solution (1) or something else. */
      type: number[];
      /** The same in short, on its card. */
      chioce: string[];
    };
  };
}

/**
 * kinds and passage.sentences run in parallel, and found holds indexes into both, in the order
 * they were answered.
 */
interface Selection {
  passage: Written;
  listen: Sprite;
  card: Card;
  boxes: Sprite[];
  points: Points;
  /** What each sentence tells; there is one problem. */
  kinds: number[];
  found: number[];
}

/**
 * A kind is also the index of its box, so select has to create the problem box first.
 */
const PROBLEM = 0;
const SOLUTION = 1;
const BLACK = '#000';
const ORANGE = '#FF8C00';
const GREY = '#7f7f7f';
const FONT = Constant.DEFAULT_FONT;
const TEXT = { font: FONT, fontSize: 20, lineHeight: 24, fill: BLACK };
const PANEL = 0xf0f0f0;
const TRIES = 2;

/** A text tells of a problem: its sentence is dragged into one box, those of the solutions into another. */
export default class SolveIt extends Activity<SolveItLesson> {
  /**
   * The image tuple mixes coordinates with an optional picture, so only its string part is listed;
   * without a picture the list is empty.
   */
  static media = ({ introducePassage, passageGraphic, selectPassage }: SolveItLesson): Media => ({
    tables: [introducePassage, selectPassage, table, ...table.frowns, ...table.smiles],
    images: [passageGraphic.image.filter((part) => typeof part === 'string')],
  });

  /**
   * Kept for the whole activity, so i13 and i14 are said with the first card only.
   */
  private hasSeenCard = false;

  protected get captionSize(): string {
    return this.data.passageGraphic.introduceTextFontSize ?? '12px';
  }

  protected open(step: Step): Promise<unknown> {
    return film(step, table.introAnim.video);
  }

  /**
   * When the lesson has no answers, select returns early and the concluding film still follows.
   */
  protected async play(step: Step) {
    await this.open(step);
    await step.screen((text) => this.introduce(text));
    await step.screen((text) => this.select(text));
    await film(step, table.conclusion.video);
    this.createSprite(0, 0, table.praise);
    await leave(step, { say: undefined, flash: 'always' });
  }

  /** A first text can be heard as often as the child likes. */
  private async introduce(step: Step) {
    const { introducePassage, passageGraphic } = this.data;
    const { title, content } = introducePassage;
    const { i33, i8, i9, i10, listenButtonHi } = table;
    pauseOnly(step);
    this.drawPanel(27, 50, 752, 499);
    const listen = this.createSprite(749, 505, table.listenButton, { anchor: 0.5 });
    const [x, y, image] = passageGraphic.image;
    if (image) this.createSprite(x, y, image);
    const [left, top, caption] = passageGraphic.introduceText;
    this.add.text(left, top, caption, { font: FONT, fontSize: this.captionSize, lineSpacing: -5 });
    const heading = write(step, title.value, title.pos, {
      font: FONT,
      fontSize: 24,
      fontWeight: 'bold',
      lineHeight: 30,
    });
    const body = write(step, content.value, content.pos, TEXT);

    await step.say(i33);
    const asked = { say: i10, told: 'onRequest', remind: { say: i8, times: 2, lit: true } } as const;
    // Each reading brings the loop round again, and only 'next' leaves it. In the first round the
    // listen button is waited for after i8 and i9 have been said.
    for (let isNew = true; ; isNew = false) {
      const pressed = await step.first<Sprite | 'next'>(
        (offering) => offer(offering, { ...asked, lit: [{ with: i8 }, 'next'] }, ['next']),
        async (listening) => {
          if (isNew) {
            await listening.say(i8, { lit: ['next'] });
            await listening.say(i9, { lit: [otherLook(listen, listenButtonHi)] });
          }
          return listening.pressed([listen]);
        },
      );
      if (pressed === 'next') return;
      // The heading counts as one unit and takes only its first time. The sample has a heading and
      // six sentences, so seven units meet seven times.
      await this.read(step, listen, {
        units: [heading.words, ...body.sentences],
        times: [title.timer[0], ...content.timer],
        sound: [title.sound, content.sound],
      });
    }
  }

  private async select(step: Step) {
    const { content } = this.data.selectPassage;
    pauseOnly(step);
    this.drawPanel(53, 19, 700, 300);
    const boxes = [
      this.drawBox(216, table.problemBox, 'Problem'),
      this.drawBox(600, table.solutionBox, 'Solution'),
    ];
    this.createSprite(374, 416, table.arrow);
    const listen = this.createSprite(726, 292, table.listenButton, { anchor: 0.5 });
    const passage = write(step, content.value, content.pos, TEXT);
    // Only the first 0 is the problem. Without one this is -1, which matches no sentence.
    const problem = content.type.indexOf(PROBLEM);
    // Anything else becomes -1, a missing type included. For six sentences, type [0, 0, 1] gives
    // [0, -1, 1, -1, -1, -1].
    const kinds = passage.sentences.map((_, i) =>
      i === problem || content.type[i] === SOLUTION ? content.type[i] : -1,
    );
    // Sorting puts the problem before the solutions wherever it stands in the text: kinds [-1, 1,
    // 0, 1] give answers [0, 1, 1], one turn each.
    const answers = kinds.filter((kind) => kind >= 0).toSorted((a, b) => a - b);
    if (!answers.length) return;

    const points = new Points(this, answers.length, 'count', { distance: 30 });
    const card = new Card(step);
    const selection: Selection = { passage, listen, card, boxes, points, kinds, found: [] };
    // Only a press on the listen button yields the sprite itself. When the introduction ends
    // first, the turns start without a reading.
    const early = await step.first<Sprite | boolean>(
      (telling) => telling.say([table.i11, problem < 0 ? table.i30 : table.i12]),
      (listening) => listening.pressed([listen]),
    );
    if (early === listen) await this.readPassage(step, selection);
    // The turns run one after another, so found is up to date when the next one works out what is
    // still open.
    for (const [index, kind] of answers.entries())
      await step.run((turn) => this.find(turn, selection, kind, index));
    await step.wait(2000);
  }

  /** The child looks for the problem or for one more solution. */
  private async find(step: Step, selection: Selection, kind: number, index: number) {
    const { passage, card, boxes, points, found } = selection;
    const { i17, i18, i19, i20, i21, i25, i27, i28, i29 } = table;
    const [tryAgain, ...shown] = kind === PROBLEM ? [i17, i18, i19] : [i27, i28, i29];
    // Index 1 directly follows the problem if there is one, so i20 and i21 mark the change to
    // solutions. Other later turns get i25.
    const praise = index === 1 && selection.kinds.includes(PROBLEM) ? [i20, i21] : i25;
    const { answer } = await question(step, {
      ask: () => undefined,
      answer: (asking, misses) => {
        const first = index ? praise : undefined;
        // What is said as a try starts: praise at 0 misses except in the first turn, nothing at 1,
        // the two help sounds at 2 and nothing beyond.
        return this.choose(asking, selection, kind, misses, misses ? misses === TRIES && shown : first);
      },
      isRight: (sentence) => selection.kinds[sentence] === kind,
      wrong: [
        async (sentence, judged) => {
          this.playOneSound(table.incorrectSfx.sound);
          card.layOn(boxes[kind]);
          await judged.say(tryAgain);
          this.reset(selection, sentence);
        },
        async (sentence, judged) => {
          this.playOneSound(table.incorrectSfx.sound);
          card.layOn(boxes[kind]);
          await judged.wait(800);
          this.reset(selection, sentence);
        },
      ],
      mark: (misses, right) => points.mark(index, misses, right),
    });

    card.hide();
    await step.say(table.correctSfx);
    const { x, y } = boxes[kind];
    // Both films take the size of the problem box, and each is centred on the box of its own kind.
    const { width, height } = boxes[PROBLEM];
    const { video } = draw(kind === PROBLEM ? table.frowns : table.smiles);
    await film(step, { video, x: x - width / 2, y: y - height / 2, width, height, toolbar: 'stays' });
    // writeAnswers builds its lines from found, so the answer has to be added first.
    found.push(answer);
    paint(passage.sentences[answer], GREY);
    this.writeAnswers(selection, kind);
  }

  /** Gives the sentence whose card was dropped on the box. */
  private async choose(
    step: Step,
    selection: Selection,
    kind: number,
    misses: number,
    said: Parameters<Step['say']>[0] | false,
  ): Promise<number> {
    const { passage, listen, card, boxes, kinds, found } = selection;
    const isShown = misses >= TRIES;
    const { chioce } = this.data.selectPassage.content;
    // Found sentences drop out, and after two misses so do those of another kind. With the
    // sample's problem found, [0, 2, 3, 4, 5] shrinks to [2, 3]. One is left even then, because
    // find runs once for each answer and this one is still due.
    const open = [...passage.sentences.keys()].filter(
      (sentence) => !found.includes(sentence) && (!isShown || kinds[sentence] === kind),
    );
    const seek = kind === PROBLEM ? table.i34 : table.i30;
    const remind = { heard: true };
    // Closing the card or listening starts another round. A drop on the box returns, right or
    // wrong, and question judges it.
    for (let isFirst = true; ; isFirst = false) {
      if (isShown) paint(passage.sentences[open[0]], ORANGE);
      const say = isShown ? table.i29 : seek;
      const pressed = await ask(step, { say, told: 'onRequest', remind }, (choosing) => {
        // Not awaited, so the child can press while it is being said, and not repeated in later
        // rounds.
        if (said && isFirst) void choosing.say(said);
        const sentences = open.map((sentence) => passage.sentences[sentence]);
        return choosing.pressed(isShown ? sentences : [...sentences, [listen]]);
      });
      // The pressed group is the same array that was offered, so identity finds its index. The
      // listen button sits in a new array and gives -1.
      const sentence = passage.sentences.findIndex((words) => words === pressed);
      if (sentence < 0) {
        await this.readPassage(step, selection);
        continue;
      }

      paint(passage.sentences[sentence], ORANGE);
      this.playOneSound(table.popupIn.sound);
      card.show(chioce[sentence] ?? '', !isShown);
      const cardSay = isShown ? table.i29 : table.i15;
      const isTaken = await ask(step, { say: cardSay, told: 'onRequest', remind }, (asking) => {
        if (!this.hasSeenCard) void asking.say([table.i13, table.i14]);
        this.hasSeenCard = true;
        // The box of the kind being sought is the only target, so a drop on the other one is no
        // answer.
        return card.taken(asking, boxes[kind]);
      });
      if (isTaken) return sentence;
      this.playOneSound(table.popupOut.sound);
      this.reset(selection, sentence);
    }
  }

  /**
   * Undoes a closed or wrong card. Black is right because choose does not offer found sentences,
   * which are grey.
   */
  private reset({ passage, card }: Selection, sentence: number) {
    card.hide();
    paint(passage.sentences[sentence], BLACK);
  }

  private async readPassage(step: Step, { passage, listen, found }: Selection) {
    const { timer, sound } = this.data.selectPassage.content;
    await this.read(step, listen, { units: passage.sentences, times: timer, sound });
    // Reading colours the sentences black and orange, so the found ones need their grey again.
    for (const sentence of found) paint(passage.sentences[sentence], GREY);
  }

  private read(
    step: Step,
    listen: Sprite,
    reading: Pick<Parameters<typeof readAlong>[1], 'units' | 'times' | 'sound'>,
  ): Promise<void> {
    return step.run(async (hearing) => {
      pauseOnly(hearing);
      hearing.light(otherLook(listen, table.listenButtonDown));
      await readAlong(hearing, { ...reading, colours: [BLACK, ORANGE] });
    });
  }

  /**
   * Puts down the background first, so it has to be called before anything else is drawn on the
   * screen.
   */
  private drawPanel(x: number, y: number, width: number, height: number) {
    this.createSprite(0, 0, table.background);
    this.add.graphics().beginFill(PANEL).drawRect(x, y, width, height);
  }

  private drawBox(x: number, look: { image: string }, name: string): Sprite {
    const box = this.createSprite(x, 450, look, { anchor: 0.5 });
    const style = { font: FONT, fontSize: 26, fontWeight: 'bold', fill: '#17304f' };
    this.add.text(0, -70, name, style, box).anchor.set(0.5);
    return box;
  }

  /** All that was found for a box. */
  private writeAnswers({ boxes, kinds, found }: Selection, kind: number) {
    const { chioce } = this.data.selectPassage.content;
    const box = boxes[kind];
    // Child 0 is the name from drawBox and child 1 the list written before. The first answer in a
    // box finds no child 1 and destroys nothing.
    box.children.at(1)?.destroy();
    const lines = found
      .filter((sentence) => kinds[sentence] === kind)
      .map((sentence) => chioce[sentence] ?? '');
    fit(this.add.text(0, 20, lines.join('\n'), CARD_TEXT, box), 270, 130).anchor.set(0.5);
  }
}
