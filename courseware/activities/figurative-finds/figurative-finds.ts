/*
 * Runs a lesson passage by passage: the text is heard or read, the simile is picked among blue
 * phrases, its meaning is chosen, and a part of a picture is taken as a reward. The opening must
 * come first on each page, because it fills the word list and creates the check button that both
 * questions use. Lessons refer to words by number, and wordsAt turns these numbers into text
 * objects. When the passages are done, the whole picture appears and the preview takes over.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  chooseRight,
  draw,
  film,
  fit,
  type Light,
  type Media,
  otherLook,
  paint,
  pauseOnly,
  piecesAt,
  Points,
  readAlong,
  shuffled,
  type Sounds,
  type Step,
  write,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { preview, type PreviewPage } from './preview';
import table from './static-resource';

interface Heard {
  text: string;
  sound: string;
}

interface Passage {
  horn: { image: string };
  /** The first two sentences are the title and the author. */
  hasTitle: boolean;
  /**
   * With hasTitle, sentences[2] belongs to readIndex[0]; without it, both lists start together.
   */
  sentences: Heard[];
  /**
   * Words are numbered from 0 across all blocks in order, so changing an early block shifts the
   * numbers of the later ones.
   */
  text: { words: string; x: number; y: number }[];
  beginSound: { sound: string };
  /** Lists of word numbers: what is lit with each sentence, and what may be the simile. */
  readIndex: number[][];
  optionIndex: number[][];
  /**
   * Runs parallel to optionIndex: entry 1 holds the text and sound for the phrase in
   * optionIndex[1].
   */
  choices: (Heard & { isRight: boolean })[];
  /**
   * A position in optionIndex. It decides which phrase counts as the simile.
   */
  rightChoiceIndex: number;
  rightChoice: { sound: string };
  wrongChoice: { sounds: string[]; btn: { sounds: string[] } };
  options: (Heard & { isRight: boolean })[];
  /** The two things that the simile compares. */
  comparingIndex: number[][];
  comparingTo: { sound: string };
}

interface Lesson {
  passages: Passage[];
  preview: PreviewPage[];
}

const BLACK = '#000000';
const BLUE = '#4196E1';
const GRAY = '#7F7F7F';
const font = 'Century Gothic';
/** They end above the check button. */
const MEANINGS = { y: 340, gap: 50, end: 508, width: 620 };
/** The check button, closed and open. */
const CHECK = [table.check.images[0], table.check.images[1]] as const;
const REMIND = { times: 2, begun: true, lit: true };

/** The child finds the similes of a text, says what they mean and takes a picture apart. */
export default class FigurativeFinds extends Activity<Lesson & typeof table> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], videos: [table.beginVideo.video] });

  /**
   * Made anew by each opening, which is why the questions can rely on it without a check.
   */
  #check!: Sprite;
  /**
   * The words of the current passage. Each opening replaces the list, so word numbers are valid
   * for that passage alone.
   */
  #words: Text[] = [];
  /**
   * Missing until the first opening is over, hence the optional calls elsewhere.
   */
  #points?: Points;
  /** What is left of the picture. */
  #piece: { images: string[] }[] = [];

  constructor(lesson: Lesson) {
    // The table is spread last, so it would win over a lesson key of the same name.
    super({ ...lesson, ...table });
  }

  /**
   * Asks for at least one preview page and, in each passage, for text, phrases, meanings, at least
   * one word number per phrase and a choice for each phrase. play reads pages[0] without a check
   * and relies on this.
   */
  protected override canPlay() {
    const { passages, preview: pages } = this.data;
    const isWhole = ({ text, optionIndex, choices, options }: Passage) =>
      [text, optionIndex, ...optionIndex, options].every((list) => list.length > 0) &&
      choices.length >= optionIndex.length;
    return pages.length > 0 && passages.every(isWhole);
  }

  protected async play(step: Step) {
    const { passages, preview: pages, beginVideo, pieces } = this.data;
    await film(step, beginVideo.video);
    const { sectionImage } = pages[0];
    // The lesson may name the set of parts; otherwise draw supplies one. The set is fixed here
    // once, since the parts are used up over the passages.
    this.#piece = sectionImage ? pieces[sectionImage.animal] : draw(pieces);
    const picture = pages[0].backgroundImage ?? table.pieceBg;
    for (const [index, passage] of passages.entries()) {
      await step.run(async (page) => {
        // The three inner steps share one page: what the opening puts on the page is still there
        // for both questions, while their own boxes belong to the inner steps.
        await page.run((opening) => this.createOpening(opening, page, passage, index));
        // Created once, after the first opening. Each passage has two points, so two passages give
        // 4 points and a width of 110 + 12 * 3 = 146.
        this.#points ??= new Points(this, 2 * passages.length, 'paint', {
          distance: 24,
          width: 110 + 12 * (2 * passages.length - 1),
          height: 570,
        });
        await page.run((asking) => this.createQuestions(asking, passage, index));
        await page.run((asking) => this.createNextQuestion(asking, passage, index));
      });
      const isLast = index === passages.length - 1;
      // Each passage uses up one part. With a set of three, a fourth passage would skip this step
      // because the list is empty.
      if (this.#piece.length) await step.run((page) => this.chooseImagePart(page, picture, isLast));
    }
    this.#points?.row.bntGroup.destroy();
    this.createSprite(0, 0, picture);
    await step.wait(2000);
    await preview(step, pages);
  }

  /** The passage is heard or read. Its horns go with this step, the text stays on the page. */
  private async createOpening(step: Step, page: Step, passage: Passage, index: number) {
    const { panel, greenHorn, blueHorn, check, whenYouFinish } = table;
    pauseOnly(step);
    page.sprite(0, 0, panel);
    page.sprite(this.width / 2, 5, table.passage, { anchor: [0.5, 0], height: 390 });
    step.sprite(0, 350, passage.horn);
    const horn = step.sprite(this.width, 350, greenHorn, { anchor: [1, 0] });
    // From the second passage on the points already exist, and the new panel would cover them.
    this.#points?.row.bntGroup.bringToTop();
    this.#check = page.sprite(this.width / 2, this.height, check.images[0], { anchor: [0.5, 1] });
    const heads = this.createMessage(page, passage);
    const isFirst = index === 0;

    // The first passage explains the screen: the text lights up, the check button shows its open
    // look for two seconds, then the horn is pointed out. Later passages get just their opening
    // sentence.
    if (isFirst) {
      await step.say([...table.tipSound.sounds, passage.beginSound]);
      await this.litFor(step, this.wordsAt(passage.readIndex), 3000);
      await step.say(whenYouFinish);
      this.showReady(true);
      await step.wait(2000);
      this.showReady(false);
      await step.run(async (pointing) => {
        pointing.light(otherLook(horn, blueHorn));
        await pointing.say(table.chooseBanner);
        await pointing.wait(1000);
      });
    } else {
      await step.say(passage.beginSound, { lit: [this.light(this.#words)] });
    }

    const flasher = new TextureFlasher(this, this.#check, [check.images[1], check.images[0]], {
      duration: 300,
    });
    // The child either presses the horn to have the text read out or the check button after
    // reading alone. The pressed sprite comes back and decides what follows.
    const pressed = await ask(
      step,
      { say: whenYouFinish, told: 'onRequest', lit: [flasher], remind: REMIND },
      (asking) =>
        asking.first(
          (listening) => listening.pressed([horn]),
          async (reading) => {
            // In later passages the horn can be pressed from the start, but the check button waits
            // two seconds, which leaves some time for reading.
            if (!isFirst) {
              await reading.wait(2000);
              this.showReady(true);
            }
            return reading.pressed([this.#check]);
          },
        ),
    );
    this.showReady(false);
    if (pressed !== horn) return;
    // Drops the sentences that are headings, so that body[i] matches readIndex[i]. In "My Horse"
    // two of four go, and body[0] is "My horse can run like the wind." with words 0 to 7.
    const body = passage.sentences.slice(heads.length);
    for (const [i, head] of heads.entries()) {
      const { sound } = passage.sentences[i];
      // For i = 1 the word "by" comes first, which gives "My Horse", "by", "Tom Lee".
      await step.say(i ? [table.by, sound] : sound, { lit: [this.light([head])] });
    }
    // The slice gives an empty list, not undefined, if readIndex is shorter than the sentences.
    await readAlong(step, {
      units: body.map((_, i) => this.wordsAt(passage.readIndex.slice(i, i + 1))),
      sound: body.map(({ sound }) => sound),
      colours: [BLACK, BLUE],
    });
  }

  /** Shows title and author, which it returns, and the words. */
  private createMessage(step: Step, { hasTitle, sentences, text }: Passage): Text[] {
    const looks = [
      { y: 65, fontSize: '16pt', height: 50 },
      { y: 115, fontSize: '15pt', height: 40 },
    ];
    // Without a title the list is empty; its length then tells the opening that no sentence has to
    // be skipped.
    const heads = (hasTitle ? looks : []).map(({ y, fontSize, height }, i) => {
      const head = step.own(
        this.add.text(this.width / 2, y, sentences[i].text, { font, fontSize, fontWeight: 'bold' }),
      );
      head.anchor.set(0.5, 0);
      // The height is measured before scaling, so the title ends up 50 high whatever the font
      // gives, and its width keeps the proportion.
      head.scale.set(height / head.height);
      return head;
    });
    const style = { font, fontSize: '14pt', fontWeight: 'bold' };
    // All blocks go into one flat list, so numbering runs on: the second line of "My Horse" starts
    // at 8.
    this.#words = text.flatMap(({ words, ...place }) => write(step, words, place, style).words);
    for (const word of this.#words) word.scale.set(1.01, 1.05);
    return heads;
  }

  /** Finds the simile among the blue phrases. */
  private async createQuestions(step: Step, passage: Passage, index: number) {
    const { findSimele, findLanguage, chooseSimele, chooseThisOne, incorrect } = table;
    step.sprite(50, 305, table.flagpole);
    const box = step.sprite(50, 400, table.choice);
    // The label is a child of the box: its position counts from the box's corner, and it fades
    // with the box at the end.
    const answer = this.add.text(box.width / 2, box.height / 2 + 5, '', { font, fontSize: '18pt' }, box);
    answer.anchor.set(0.5);
    const isFirst = index === 0;
    await step.say(isFirst ? [findLanguage, chooseSimele] : findSimele);

    // These arrays also serve as identities. choiceOf and setRightChoice compare them by
    // reference, so a second wordsAt call for the same numbers would not match.
    const phrases = passage.optionIndex.map((numbers) => this.wordsAt([numbers]));
    const simile = phrases[passage.rightChoiceIndex];
    const choiceOf = (phrase: Text[]) => passage.choices[phrases.indexOf(phrase)];
    // Keeps the hint about the check button from being repeated at each tap in the first passage.
    let wasHeard = false;
    for (const phrase of phrases) paint(phrase, BLUE);

    const misses = await chooseRight(step, {
      options: phrases,
      right: simile,
      look: (phrase, state) => {
        paint(phrase, state === 'out' ? GRAY : BLUE);
        if (state !== 'chosen') return;
        // An earlier long phrase may have been shrunk to fit, so the scale goes back to 1 before
        // the new text is measured.
        answer.scale.set(1);
        fit(answer.setText(choiceOf(phrase).text), MEANINGS.width);
      },
      heard: async (phrase, pick) => {
        await pick.say([table.clickSentence, choiceOf(phrase).sound]);
        if (isFirst && !wasHeard) await pick.say(table.clickSubmit);
        wasHeard = true;
      },
      confirm: this.#check,
      looks: CHECK,
      // From the second miss on, the prompt names the answer instead of asking for it again.
      ask: (missed) =>
        missed > 1
          ? { say: chooseThisOne, remind: REMIND }
          : { say: findSimele, told: 'onRequest', remind: REMIND },
      // Finding the simile takes the even places: 0 for the first passage, 2 for the second. The
      // meaning takes the odd ones.
      mark: (missed, isRight) => this.#points?.mark(2 * index, missed, isRight),
      wrong: [
        async (_, judged) => {
          // The first miss: the box is emptied after the wrong sound, then the lesson's own hint
          // follows, with an extra one in the first passage.
          await judged.say(incorrect);
          answer.setText('');
          await judged.say(passage.wrongChoice.sounds);
          if (isFirst) await judged.say(passage.wrongChoice.btn.sounds);
        },
        () => {
          // The second miss: the other phrases turn black, so the simile is the one left in blue
          // when the child is told to click it.
          answer.setText('');
          this.setRightChoice(phrases, simile);
        },
      ],
      atOnce: true,
    });
    // Needed after a right answer too, when the other phrases are still blue or gray. The next
    // question counts on the simile being blue.
    this.setRightChoice(phrases, simile);
    // After two misses the answer was shown, so the praise is left out.
    if (misses < 2) await step.say([table.correct, table.greatJob, passage.rightChoice, table.isSimele]);
    await step.move(box, { alpha: 0 }, 500);
  }

  /** Chooses what the simile means. */
  private async createNextQuestion(step: Step, passage: Passage, index: number) {
    const { chooseMeanSimele, chooseThisOne } = table;
    const simile = this.wordsAt([passage.optionIndex[passage.rightChoiceIndex]]);
    step.sprite(50, 305, table.flagpole);
    // Three meanings would have 168 / 3 = 56 each and are held to 50; four get 42.
    const gap = Math.min(MEANINGS.gap, (MEANINGS.end - MEANINGS.y) / passage.options.length);
    // Leaves at least 3 between boxes: 46 high at a gap of 50, 39 at a gap of 42.
    const height = Math.min(46, gap - 3);
    const boxes = shuffled(passage.options).map((item, k) => {
      const sprite = step.sprite(50, MEANINGS.y + gap * k, table.choice, { height });
      const style = { font, fontSize: '16pt', fontWeight: 'bold', fill: BLACK };
      // The position is in the box's unscaled size of 46, where 23 is the middle. Using the
      // reduced height here would shift the label.
      const label = this.add.text(50, 23 + 5, item.text, style, sprite);
      label.anchor.set(0, 0.5);
      // A box of 39 has a vertical scale of 39 / 46, about 0.85; dividing by it cancels that for
      // the label.
      fit(label, MEANINGS.width).scale.y /= sprite.scale.y; // only the box gets flat
      return { item, sprite, label };
    });
    // If no meaning is marked right, the first box after shuffling stands in, so the code below
    // has a box to work with.
    const right = boxes.find(({ item }) => item.isRight) ?? boxes[0];
    // Gray doubles as the record of what is out. The list is worked out at each call, so meanings
    // already ruled out are no longer lit.
    const open = () => this.light(boxes.map(({ label }) => label).filter(({ fill }) => fill !== GRAY));
    let wasHeard = false;
    await step.say(table.simeleQues);
    await step.say(chooseMeanSimele, { lit: [open()] });

    await chooseRight(step, {
      options: boxes,
      right,
      look: ({ label }, state) => (label.fill = { plain: BLACK, chosen: BLUE, out: GRAY }[state]),
      heard: async ({ item }, pick) => {
        await pick.say([table.clickSentence, item.sound]);
        if (!wasHeard) await pick.say(table.selectHere);
        wasHeard = true;
      },
      confirm: this.#check,
      looks: CHECK,
      // The prompt is built from the number of misses: the question at first, the answer after
      // two.
      ask: (misses) => ({
        say: misses > 1 ? chooseThisOne : chooseMeanSimele,
        told: misses > 1 ? 'first' : 'onRequest',
        lit: [open()],
        remind: REMIND,
      }),
      // The odd places, 1 and 3 for two passages, next to the even ones of the first question.
      mark: (misses, isRight) => this.#points?.mark(2 * index + 1, misses, isRight),
      wrong: [
        async (_, judged) => {
          // The simile turns black first, otherwise the compared words inside it would not stand
          // out when compare paints them blue. Afterwards the whole simile is blue again.
          await judged.say([table.incorrect, table.remember, passage.rightChoice]);
          paint(simile, BLACK);
          await this.compare(judged, passage);
          await judged.say(table.selectBestAnswer);
          paint(simile, BLUE);
        },
        () => (right.label.fill = BLUE),
      ],
      atOnce: true,
    });
    // This is said even if the answer had to be shown, so the child hears simile and meaning
    // together in each case.
    await step.say([table.correct, table.greatJob, passage.rightChoice, table.means, right.item.sound]);
  }

  /**
   * Paints each word after its sound. With [[1], [6]] the child hears "It compares", sees "horse"
   * turn blue, hears "to" and sees "wind" turn blue.
   */
  private async compare(step: Step, { comparingIndex, comparingTo }: Passage) {
    for (const [i, numbers] of comparingIndex.entries()) {
      await step.say(i ? comparingTo : table.comparing);
      paint(this.wordsAt([numbers]), BLUE);
    }
  }

  /** The child takes a part of the picture; it vanishes. */
  private async chooseImagePart(step: Step, picture: { image: string }, isLast: boolean) {
    const { sectionImage } = this.data.preview[0];
    const types = sectionImage?.type ?? this.#piece.map(() => this.util.rndInt(2));
    step.sprite(0, 0, picture);
    const parts = this.#piece.map((piece, n) => {
      // The look in use comes first and the other one second; 1 - type swaps 0 and 1. The flasher
      // switches between the two.
      const looks = [piece.images[types[n]], piece.images[1 - types[n]]];
      const sprite = step.sprite(0, 0, looks[0]);
      // The parts are 800 by 600 images lying on top of each other at 0, 0. Without a test by
      // pixel the topmost would catch the taps meant for the others.
      sprite.pixelPerfect = true;
      return { piece, sprite, flasher: new TextureFlasher(this, sprite, looks, { duration: 300 }) };
    });
    this.#points?.row.bntGroup.bringToTop();

    const shining = parts.length === 1 ? 3700 : 1800;
    // Puts a pause before each part but the first: three parts give flasher, 1800, flasher, 1800,
    // flasher.
    const inTurn = parts.flatMap(({ flasher }, i) => (i ? [shining, flasher] : [flasher]));
    const say: Sounds = isLast ? table.selectFinalSection : table.chooseWhichPart;
    const taken = await ask(step, { say, lit: inTurn, told: 'meanwhile', remind: REMIND }, (asking) =>
      asking.pressed(parts),
    );
    // What is left is kept for the next passage. filter makes a new array, so the set in the
    // shared table stays complete.
    this.#piece = this.#piece.filter((piece) => piece !== taken.piece);
    taken.sprite.visible = false;
    await step.wait(5000);
  }

  /**
   * Expects a list of lists, so a single phrase has to be wrapped, as in wordsAt([numbers]).
   */
  private wordsAt(numbers: number[][]): Text[] {
    return piecesAt(this.#words, numbers.flat());
  }

  private setRightChoice(phrases: Text[][], simile: Text[]) {
    for (const phrase of phrases) paint(phrase, phrase === simile ? BLUE : BLACK);
  }

  private light(texts: Text[]): Light {
    return otherLook(texts, { fill: BLUE });
  }

  private litFor(step: Step, texts: Text[], ms: number) {
    return step.run((turn) => {
      turn.light(this.light(texts));
      return turn.wait(ms);
    });
  }

  /**
   * Changes the look alone; whether a press counts is up to the step that waits for it.
   */
  private showReady(isReady: boolean) {
    this.#check.loadTexture(table.check.images[isReady ? 1 : 0]);
  }
}
