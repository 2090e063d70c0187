import type { Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  chosen,
  draw,
  film,
  type Light,
  type Media,
  paint,
  pauseOnly,
  Points,
  question,
  readAlong,
  shuffled,
  type Sounds,
  type Step,
} from '#flow';
import { MultiTextCreate } from '#framework/plugins/MultiTextCreate';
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
  sentences: Heard[];
  text: { words: string; x: number; y: number }[];
  beginSound: { sound: string };
  /** Lists of word numbers: what is lit with each sentence, and what may be the simile. */
  readIndex: number[][];
  optionIndex: number[][];
  choices: (Heard & { isRight: boolean })[];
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
const REMIND = { times: 2, now: true, begun: true, lit: true };

/** The child finds the similes of a text, says what they mean and takes a picture apart. */
export default class FigurativeFinds extends Activity<Lesson & typeof table> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], videos: [table.beginVideo.video] });

  #check!: Sprite;
  #words: Text[] = [];
  #points?: Points;
  /** What is left of the picture. */
  #piece: { images: string[] }[] = [];

  constructor(lesson: Lesson) {
    super({ ...lesson, ...table });
  }

  protected async play(step: Step) {
    const { passages, preview: pages, beginVideo, pieces } = this.data;
    await film(step, beginVideo.video);
    const { sectionImage } = pages[0];
    this.#piece = sectionImage ? pieces[sectionImage.animal] : draw(pieces);
    const picture = pages[0].backgroundImage ?? table.pieceBg;
    for (const [index, passage] of passages.entries()) {
      await step.run(async (page) => {
        await page.run((opening) => this.createOpening(opening, page, passage, index));
        this.#points ??= new Points(this, 2 * passages.length, 'paint', {
          distance: 24,
          width: 110 + 12 * (2 * passages.length - 1),
          height: 570,
        });
        await page.run((asking) => this.createQuestions(asking, passage, index));
        await page.run((asking) => this.createNextQuestion(asking, passage, index));
      });
      const isLast = index === passages.length - 1;
      if (this.#piece.length) await step.run((page) => this.chooseImagePart(page, picture, isLast));
    }
    this.#points?.row.bntGroup.destroy();
    await step.wait(2000);
    this.createSprite(0, 0, picture);
    await preview(step, pages);
  }

  /** The passage is heard or read. Its horns go with this step, the text stays on the page. */
  private async createOpening(step: Step, page: Step, passage: Passage, index: number) {
    const { panel, greenHorn, blueHorn, check, whenYouFinish } = table;
    pauseOnly(step);
    page.own(this.createSprite(0, 0, panel));
    const paper = page.own(this.createSprite(this.width / 2, 5, table.passage, { anchor: [0.5, 0] }));
    paper.height = 390;
    step.own(this.createSprite(0, 350, passage.horn));
    const horn = step.own(this.createSprite(this.width, 350, greenHorn, { anchor: [1, 0] }));
    this.#points?.row.bntGroup.bringToTop();
    this.#check = page.own(
      this.createSprite(this.width / 2, this.height, check.images[0], { anchor: [0.5, 1] }),
    );
    const heads = this.createMessage(page, passage);
    const isFirst = index === 0;

    if (isFirst) {
      await step.say([...table.tipSound.sounds, passage.beginSound]);
      await this.litFor(step, this.wordsAt(passage.readIndex), 3000);
      await step.say(whenYouFinish);
      this.showReady(true);
      await step.wait(2000);
      this.showReady(false);
      horn.loadTexture(blueHorn.image);
      await step.say(table.chooseBanner);
      await step.wait(1000);
      horn.loadTexture(greenHorn.image);
    } else {
      await step.say(passage.beginSound, { lit: [this.light(this.#words)] });
    }

    const flasher = new TextureFlasher(this, this.#check, [check.images[1], check.images[0]], {
      duration: 300,
    });
    const pressed = await ask(
      step,
      { say: whenYouFinish, aloud: false, lit: [flasher], remind: REMIND },
      (asking) =>
        asking.first(
          (listening) => listening.pressed([horn]),
          async (reading) => {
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
    const body = passage.sentences.slice(heads.length);
    for (const [i, head] of heads.entries()) {
      const { sound } = passage.sentences[i];
      await step.say(i ? [table.by, sound] : sound, { lit: [this.light([head])] });
    }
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
    const heads = (hasTitle ? looks : []).map(({ y, fontSize, height }, i) => {
      const head = step.own(
        this.add.text(this.width / 2, y, sentences[i].text, { font, fontSize, fontWeight: 'bold' }),
      );
      head.anchor.set(0.5, 0);
      head.scale.set(height / head.height);
      return head;
    });
    this.#words = text.flatMap(({ words, x, y }) => {
      const style = { font, fontSize: '14pt', fontWeight: 'bold' };
      return new MultiTextCreate(this, undefined, words, { x, y }, style).wordTextArr;
    });
    for (const word of this.#words) step.own(word).scale.set(1.01, 1.05);
    return heads;
  }

  /** Finds the simile among the blue phrases. */
  private async createQuestions(step: Step, passage: Passage, index: number) {
    const { findSimele, findLanguage, chooseSimele, chooseThisOne, incorrect } = table;
    step.own(this.createSprite(50, 305, table.flagpole));
    const box = step.own(this.createSprite(50, 400, table.choice));
    const answer = this.add.text(box.width / 2, box.height / 2 + 5, '', { font, fontSize: '18pt' }, box);
    answer.anchor.set(0.5);
    const isFirst = index === 0;
    await step.say(isFirst ? [findLanguage, chooseSimele] : findSimele);

    const phrases = passage.optionIndex.map((numbers) => this.wordsAt([numbers]));
    const simile = phrases[passage.rightChoiceIndex];
    const phraseOf = (word: Sprite) => phrases.findIndex((phrase) => phrase.some((one) => one === word));
    const left = new Set(phrases);
    let isShown = false;
    for (const phrase of phrases) paint(phrase, BLUE);

    await question(step, {
      ask: (misses) =>
        misses > 1
          ? { say: chooseThisOne, remind: { ...REMIND, now: false } }
          : { say: findSimele, aloud: false, remind: REMIND },
      answer: async (asking) => {
        if (isShown) {
          await asking.pressed(simile);
          answer.setText(passage.choices[passage.rightChoiceIndex].text);
          return passage.rightChoiceIndex;
        }
        let wasHeard = false;
        const word = await chosen(asking, {
          options: [...left].flat(),
          look: (one, state) => {
            if (state === 'plain') return;
            answer.setText(passage.choices[phraseOf(one)].text);
            this.showReady(true);
          },
          heard: async (one, pick) => {
            await pick.say([table.clickSentence, passage.choices[phraseOf(one)].sound]);
            if (isFirst && !wasHeard) await pick.say(table.clickSubmit);
            wasHeard = true;
          },
          confirm: this.#check,
        });
        return phraseOf(word);
      },
      isRight: (phrase) => passage.choices[phrase].isRight,
      mark: (misses, right) => this.#points?.mark(2 * index, misses, right),
      wrong: [
        async (phrase, judged) => {
          await judged.say(incorrect);
          answer.setText('');
          left.delete(phrases[phrase]);
          paint(phrases[phrase], GRAY);
          await judged.say(passage.wrongChoice.sounds);
          this.showReady(false);
          if (isFirst) await judged.say(passage.wrongChoice.btn.sounds);
        },
        () => {
          answer.setText('');
          isShown = true;
          this.setRightChoice(phrases, simile);
          this.showReady(false);
        },
      ],
    });
    this.setRightChoice(phrases, simile);
    this.showReady(false);
    if (!isShown) await step.say([table.correct, table.greatJob, passage.rightChoice, table.isSimele]);
    await step.move(box, { alpha: 0 }, 500);
  }

  /** Chooses what the simile means. */
  private async createNextQuestion(step: Step, passage: Passage, index: number) {
    const { chooseMeanSimele, chooseThisOne } = table;
    const simile = this.wordsAt([passage.optionIndex[passage.rightChoiceIndex]]);
    step.own(this.createSprite(50, 305, table.flagpole));
    const boxes = shuffled(passage.options).map((item, k) => {
      const box = step.own(this.createSprite(50, 340 + 50 * k, table.choice));
      const style = { font, fontSize: '16pt', fontWeight: 'bold', fill: BLACK };
      const text = this.add.text(50, box.height / 2 + 5, item.text, style, box);
      text.anchor.set(0, 0.5);
      return Object.assign(box, { item, label: text });
    });
    type Box = (typeof boxes)[number];
    const left = new Set<Box>(boxes);
    let isShown = false;
    const open = this.light(boxes.map(({ label }) => label));
    await step.say(table.simeleQues);
    await step.say(chooseMeanSimele, { lit: [open] });

    const { answer } = await question(step, {
      ask: (misses) => ({
        say: misses > 1 ? chooseThisOne : chooseMeanSimele,
        aloud: misses > 1,
        lit: [this.light([...left].map(({ label }) => label))],
        remind: { ...REMIND, now: misses < 2 },
      }),
      answer: async (asking) => {
        if (isShown) return asking.pressed([...left]);
        let wasHeard = false;
        return chosen<Box>(asking, {
          options: [...left],
          look: ({ label }, state) => {
            label.fill = state === 'chosen' ? BLUE : BLACK;
            this.showReady(true);
          },
          heard: async ({ item }, pick) => {
            await pick.say([table.clickSentence, item.sound]);
            if (!wasHeard) await pick.say(table.selectHere);
            wasHeard = true;
          },
          confirm: this.#check,
        });
      },
      isRight: ({ item }) => item.isRight,
      mark: (misses, right) => this.#points?.mark(2 * index + 1, misses, right),
      wrong: [
        async (box, judged) => {
          left.delete(box);
          box.label.fill = GRAY;
          await judged.say([table.incorrect, table.remember, passage.rightChoice]);
          paint(simile, BLACK);
          await this.compare(judged, passage);
          await judged.say(table.selectBestAnswer);
          this.showReady(false);
          paint(simile, BLUE);
        },
        () => {
          isShown = true;
          for (const box of boxes) {
            if (!box.item.isRight) left.delete(box);
            box.label.fill = box.item.isRight ? BLUE : GRAY;
          }
          this.showReady(false);
        },
      ],
    });
    await step.say([table.correct, table.greatJob, passage.rightChoice, table.means, answer.item.sound]);
  }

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
    step.own(this.createSprite(0, 0, picture));
    const parts = this.#piece.map((piece, n) => {
      const { images } = piece;
      const sprite = step.own(this.createSprite(0, 0, images[types[n]]));
      sprite.pixelPerfect = true;
      const looks = [images[types[n]], images[1 - types[n]]];
      return Object.assign(sprite, {
        piece,
        flasher: new TextureFlasher(this, sprite, looks, { duration: 300 }),
      });
    });
    this.#points?.row.bntGroup.bringToTop();

    const shining = parts.length === 1 ? 3700 : 1800;
    const inTurn = parts.flatMap(({ flasher }, i) => (i ? [shining, flasher] : [flasher]));
    const say: Sounds = isLast ? table.selectFinalSection : table.chooseWhichPart;
    const taken = await ask(
      step,
      { say, lit: inTurn, open: 'now', remind: { ...REMIND, now: false } },
      (asking) => asking.pressed(parts),
    );
    this.#piece = this.#piece.filter((piece) => piece !== taken.piece);
    taken.visible = false;
    await step.wait(5000);
  }

  private wordsAt(numbers: number[][]): Text[] {
    return numbers.flat().flatMap((number) => this.#words[number] ?? []);
  }

  private setRightChoice(phrases: Text[][], simile: Text[]) {
    for (const phrase of phrases) paint(phrase, phrase === simile ? BLUE : BLACK);
  }

  private light(texts: Text[]): Light {
    return { start: () => paint(texts, BLUE), stop: () => paint(texts, BLACK) };
  }

  private litFor(step: Step, texts: Text[], ms: number) {
    return step.run((turn) => {
      turn.light(this.light(texts));
      return turn.wait(ms);
    });
  }

  private showReady(isReady: boolean) {
    this.#check.loadTexture(table.check.images[isReady ? 1 : 0]);
  }
}
