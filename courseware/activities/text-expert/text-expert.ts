/*
 * Shows a film, then a table of contents in which the child picks a page, then that page with its
 * questions. `play` runs each page as a screen of its own; `readSection` gives true when the child
 * opens the glossary, and the loop then shows the glossary and draws the section again from its
 * first question. That loses nothing, because the glossary is open in the first question only,
 * whose misses are kept in `past`. Within a question, `ask` loops over the choices that `answered`
 * brings it, and after two misses leaves only the right options open.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  draw,
  film,
  leave,
  type Light,
  type Lit,
  type Media,
  otherLook,
  paint,
  pauseOnly,
  piecesAt,
  prompt,
  question,
  type Sounds,
  type Step,
  write,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Line {
  text: string;
  y: number;
  /**
   * Left edge of the line. When missing or 0, the line is centred on 600 instead.
   */
  x?: number;
  /** In points. */
  size: number;
  /**
   * Titles and subtitles can't be chosen; a title is also set in italics.
   */
  isTitle?: boolean;
  isSubTitle?: boolean;
  /** Lines with the same key belong together. */
  key?: string;
  /**
   * Lines with the same key as the first right line count as right too, so a page number needs no
   * mark of its own.
   */
  isRight?: boolean;
  /**
   * Spoken after the second miss, and taken from the first right line only.
   */
  pageSound?: { sound: string };
}

interface Question {
  /** What leads to the question, and the question. */
  sounds: string[];
  /** Words by number: each group is an option. */
  lightIndexs: number[][];
  /**
   * Numbers of words, as in `lightIndexs`. A number that is missing there has no effect, since
   * only lit words become options.
   */
  rightIndexs: number[];
  tryAgain: { sound: string };
  /**
   * The hint after one miss. In the first question it is told while the child can answer, later
   * before it can.
   */
  firstWrong: { sounds: string[] };
  twiceWrong: { sound: string };
  rightSound: { sound: string };
}

interface Lesson {
  contents: Line[];
  section: {
    title: string;
    subTitle: string;
    /**
     * `wordX` places the caption across; its height follows from the picture, so there is no y for
     * it.
     */
    imgs: { image: string; x: number; y: number; wordX: number; words: string; isRight?: boolean }[];
    ways: { texts: { words: string; x: number; y: number; fontSize?: string; lineHeight?: number }[] }[];
  };
  questions: Question[];
  glossaryList: { words: string; x: number; y: number; sounds: string[] }[];
}

/** The page with the answers. */
interface Section {
  /**
   * In the order of `ways` and their texts. The word numbers of the questions are positions in
   * this list.
   */
  words: Text[];
  /** They are offered from the second question on. */
  title: Text;
  captions: { sprite: Text; isRight: boolean }[];
  glossary: Sprite;
}

interface Option {
  sprite: Text;
  isRight: boolean;
}

/** What the child hears while it can answer, and what the voice button says. */
interface Told {
  /**
   * `heard` is told once when the options open, with `lit` beside it; `say` is what gets repeated
   * on request and as a reminder.
   */
  heard: Sounds;
  lit?: Lit[];
  say: Sounds;
}

const { normal, gray, black, orange } = table.color;
const FLASH = { duration: 300 };

/** The child finds a page in the table of contents, and answers on it, with the help of the glossary. */
export default class TextExpert extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Set on the first visit to the glossary. From then on the hint about the glossary is left out,
   * and the arrow there starts with its plain look.
   */
  private hasLooked = false;
  /** What went wrong in the first question; it outlasts a look into the glossary. */
  private readonly past = { misses: 0, out: new Set<number>() };

  /**
   * Without a right line the contents page could not be finished: after two misses no line would
   * be open.
   */
  protected override canPlay() {
    const { contents, questions } = this.data;
    return contents.some(({ isRight }) => isRight) && questions.length > 0;
  }

  protected async play(step: Step) {
    await film(step, table.beginVideo.video);
    await step.screen((page) => this.findSection(page));
    // Each turn makes a new screen, so sprites of the section don't survive a visit to the
    // glossary. What must survive is kept in fields.
    while (await step.screen((page) => this.readSection(page)))
      await step.screen((page) => this.readGlossary(page));
  }

  private async findSection(step: Step) {
    const { letsBegin, whatPage, howWeGrow, clickCorrectPage, ifYou, placeToGo, clickHere } = table;
    const { wrongSelect, thatsNotCorrect, onPage, tryAgain, rightSelect } = table;
    const { contents } = this.data;
    step.sprite(0, 0, table.book);
    step.sprite(778, 15, table.table.images[0]);
    step.sprite(778, 270, table.glossary.images[0]);
    step.sprite(778, 405, table.index.images[0]);
    const lines = contents.map((line) => {
      const { text, x, y, size, isTitle } = line;
      const { italic, normal: upright } = table.fontStyle;
      const style = { fontSize: `${size}pt`, fontWeight: 'bold', fontStyle: isTitle ? italic : upright };
      const sprite = step.own(this.add.text(x || 600, y, text, { ...style, fill: black }));
      if (!x) sprite.anchor.set(0.5, 0);
      return { ...line, sprite };
    });
    // Lines with the key `index` are printed but can't be chosen, like titles and subtitles.
    const open = lines.filter(({ isTitle, isSubTitle, key }) => !isTitle && !isSubTitle && key !== 'index');
    const right = contents.find(({ isRight }) => isRight);
    // If the right line has the key `a`, a page number with the key `a` is right as well. If it
    // has no key, only lines marked themselves are right, since two missing keys must not count as
    // a match.
    const isRight = (line: (typeof lines)[number]) =>
      Boolean(line.isRight || (right?.key && line.key === right.key));
    const flash = this.flashing(open.filter(isRight));
    // The lines not yet ruled out. `grayOut` takes lines away, and the next try reads the set
    // again.
    const left = new Set(open);

    pauseOnly(step);
    await step.say([letsBegin, whatPage, howWeGrow, clickCorrectPage]);
    // The prompt is started without waiting for it, so the question can be repeated while the
    // voice button is pointed out. The run ends with the sentence about the button.
    await step.run((telling) => {
      void prompt(telling, { say: [whatPage, howWeGrow], told: 'onRequest' });
      return telling.say(ifYou, { lit: ['voice'] });
    });
    const { answer, misses } = await question(step, {
      // With 0 misses the introduction has just asked the question, with 1 the hint is added, and
      // from 2 on the child is only told to click. The `Math.min` keeps the position inside the
      // list of three.
      ask: (missed) => ({
        say: [[whatPage, howWeGrow], [whatPage, placeToGo], clickHere][Math.min(missed, 2)],
        told: missed < 2 ? 'onRequest' : 'meanwhile',
        remind: {},
      }),
      // Before the second miss all lines left are open. After it only the right ones are, and they
      // flash, so this try can't fail again.
      answer(asking, missed) {
        if (missed > 1) asking.light(flash);
        const lit = { fill: orange };
        return asking.pressed(missed > 1 ? open.filter(isRight) : [...left], {
          on: 'release',
          held: ({ sprite }, press) => press.light(otherLook(sprite, lit)),
        });
      },
      isRight,
      wrong: [
        async (line, judged) => {
          // The line leaves `left` before the sound starts, so it is already out when the next try
          // opens.
          grayOut(line);
          // Only the effect is waited for. The sentence after it belongs to the page's step, not
          // to the judging, so it can go on while the child tries again.
          await judged.say(wrongSelect);
          void step.say(tryAgain);
        },
        async (line, judged) => {
          grayOut(line);
          // The page sound has to come last: it completes the sentence before it.
          await judged.say([wrongSelect, thatsNotCorrect, placeToGo, onPage, right?.pageSound]);
        },
      ],
    });
    await step.say(rightSelect, { lit: [this.flashing([answer])] });
    await step.say(this.praise(misses));

    function grayOut(line: (typeof lines)[number]) {
      for (const other of [...left]) {
        // A line without a key takes only itself out. With a key, its whole group goes, such as a
        // heading and its page number, so that no half of a wrong answer stays open.
        if (other !== line && (!line.key || other.key !== line.key)) continue;
        left.delete(other);
        other.sprite.fill = gray;
      }
    }
  }

  /** True when the child wants to look into the glossary. */
  private async readSection(step: Step): Promise<boolean> {
    const { questions } = this.data;
    const section = this.printSection(step);
    // Leaves at once when a question gives false. The next call starts again at question 0, which
    // is the one that was left.
    for (const index of questions.keys())
      if (!(await step.run((asking) => this.ask(asking, section, index)))) return true;
    await step.say(table.wow);
    step.sprite(200, 526, table.praise, { anchor: 0.5 });
    await leave(step, {
      say: table.clickLetsGo,
      told: 'meanwhile',
      flash: 'heard',
      remind: { times: 2, lit: true },
    });
    return false;
  }

  private printSection(step: Step): Section {
    const { title, subTitle, imgs, ways } = this.data.section;
    step.sprite(0, 0, table.book);
    step.sprite(0, 15, table.table.images[1]);
    step.sprite(778, 405, table.index.images[0]);
    // Kept for `ask`, which lights this tab and opens it for pressing. The other tabs are only
    // drawn.
    const glossary = step.sprite(792, 350, table.glossary.images[0], { anchor: 0.5 });
    const print = (x: number, y: number, text: string, points: number) =>
      step.own(this.add.text(x, y, text, { fontSize: `${points}pt`, fontWeight: 'bold', fill: normal }));
    const heading = print(40, 20, title, 18);
    print(40, 50, subTitle, 15);
    const captions = imgs.map(({ image, x, y, wordX, words, isRight = false }) => {
      const { height } = step.sprite(x, y, image);
      // The caption starts 3 below the picture: at y 100 with a height of 150, it stands at 253.
      const sprite = print(wordX, y + height + 3, words, 10);
      sprite.setStyle({ fontSize: '10pt', align: 'center', lineSpacing: -5, fill: normal });
      return { sprite, isRight };
    });
    // Words are numbered through all texts. If the first text has 12 words, they are 0 to 11, and
    // number 12 is the first word of the second text. Changing the order of texts therefore
    // changes what the questions point at.
    const words = ways.flatMap(({ texts }) =>
      texts.flatMap(({ words: text, x, y, fontSize = '18px', lineHeight = 24 }) => {
        const style = { fontSize, lineHeight, fontWeight: 'bold', fill: normal };
        return write(step, text, { x, y }, style).words;
      }),
    );
    return { words, title: heading, captions, glossary };
  }

  /** False when the child opens the glossary instead: then the question comes back. */
  private async ask(
    step: Step,
    { words, title, captions, glossary }: Section,
    index: number,
  ): Promise<boolean> {
    const { questions } = this.data;
    const { sounds, lightIndexs, rightIndexs, firstWrong, twiceWrong, tryAgain, rightSound } =
      questions[index];
    const { clickCorrectWord, useGlossary, wrongSelect, rightSelect, clickHere, says } = table;
    const isFirst = index === 0;
    // The position in this list is what `past.out` remembers, so the list must come out in the
    // same order each time the first question is built. Numbers beyond the last word are dropped.
    const options = lightIndexs.flat().flatMap((word): Option[] => {
      return words[word] ? [{ sprite: words[word], isRight: rightIndexs.includes(word) }] : [];
    });
    // Title and captions come after the words, so the positions of the words stay the same.
    if (!isFirst) options.push({ sprite: title, isRight: false }, ...captions);
    const right = options.filter(({ isRight }) => isRight);
    if (!right.length) return true; // nobody could answer it
    // The first question changes the field itself, so its misses are still there after the
    // glossary. Later questions can't be interrupted that way and start with an empty record.
    const past = isFirst ? this.past : { misses: 0, out: new Set<number>() };
    for (const [i, { sprite }] of options.entries()) sprite.fill = past.out.has(i) ? normal : orange;

    const tabLit = otherLook(glossary, table.glossary.images[1]);
    // For later questions: the lead-in `sounds[0]` is spoken below before the options open, so
    // only the question itself is told with them. A repeat gives both.
    let told: Told = { heard: sounds[1], say: sounds };
    if (isFirst) {
      const all = [...sounds, clickCorrectWord];
      // The glossary is explained until it has been opened once, and its tab lights up with that
      // sentence. After the return only the question and the instruction are told.
      told = this.hasLooked
        ? { heard: all, say: sounds }
        : { heard: [...all, useGlossary], lit: [{ with: useGlossary }, tabLit], say: sounds };
    } else {
      pauseOnly(step);
      await step.say(sounds[0]);
    }
    // Each turn takes one choice. A wrong one records the miss and sets `told` for the next turn;
    // a right one or the glossary ends the method.
    for (;;) {
      const isShown = past.misses > 1;
      // Positions are compared, not words, as `past.out` holds positions in `options`.
      const open = isShown ? right : options.filter((_, i) => !past.out.has(i));
      const answer = await step.run((asking) => {
        if (isShown) asking.light(this.flashing(right));
        // Once the answer is shown the glossary is closed, so the child can't leave a question
        // that has two misses.
        return this.answered(asking, open, told, isFirst && !isShown ? glossary : undefined);
      });
      if (!answer) return false;
      pauseOnly(step);
      if (answer.isRight) {
        // With 3 questions, the right options flash after questions 0 and 1, but not after 2, the
        // last one. If several were right, all flash, not just the chosen one.
        const lit = index < questions.length - 1 ? [this.flashing(right.length > 1 ? right : [answer])] : [];
        await step.say([rightSelect, this.praise(past.misses)], { lit });
        // The words are shared by all questions. Without this reset, options of this question
        // would still look open in the next.
        for (const { sprite } of options) sprite.fill = normal;
        return true;
      }
      // Must change the object in place: in the first question it is the field that outlasts this
      // screen.
      past.misses++;
      past.out.add(options.indexOf(answer));
      const group = lightIndexs.find((numbers) => piecesAt(words, numbers).includes(answer.sprite)) ?? [];
      paint(piecesAt(words, group), normal);
      await step.say(wrongSelect);
      if (past.misses > 1) {
        // Takes the orange off all options, so that only the right ones stand out when they flash
        // in the next turn.
        for (const { sprite } of options) sprite.fill = normal;
        await step.say([twiceWrong, rightSound, isFirst ? undefined : says, sounds[1]]);
        told = { heard: clickHere, say: clickHere };
      } else if (isFirst) {
        // Nothing is spoken here first: the hint is told while the options are already open, and
        // the tab lights up because the glossary can help.
        told = { heard: firstWrong.sounds, lit: [tabLit], say: sounds };
      } else {
        await step.say([tryAgain, ...firstWrong.sounds]);
        // The hint has just been spoken, so nothing is told on opening. It is kept for repeats.
        told = { heard: undefined, say: firstWrong.sounds };
      }
    }
  }

  /** Gives the option that was chosen, or nothing when the child opens the glossary. */
  private answered(step: Step, options: Option[], { heard, lit, say }: Told, glossary?: Sprite) {
    // Two prompts follow each other. This one answers requests while `heard` is still being told;
    // the one below takes over afterwards and adds reminders, which would otherwise interrupt the
    // telling.
    void prompt(step, { say, told: 'onRequest' });
    const told = step.say(heard, { lit }).then(() => prompt(step, { say, told: 'onRequest', remind: {} }));
    // Both branches run at once and the first to finish decides: an option, or undefined for the
    // glossary tab.
    return step.first<Option | undefined>(
      (choosing) => choosing.pressed(options),
      async (opening) => {
        if (lit) await opening.until(told); // while it is spoken of
        // With an empty list there is nothing to press, so this branch can't finish and only an
        // option ends the wait.
        await opening.pressed(glossary ? [glossary] : []);
        return undefined;
      },
    );
  }

  private async readGlossary(step: Step) {
    const { arrow, lookGlossary, whenAnswer, clickHere: say } = table;
    // Has to be read before the flag is set in the next statement, or no visit would count as the
    // first.
    const isFirst = !this.hasLooked;
    this.hasLooked = true;
    step.sprite(0, 0, table.book);
    step.sprite(0, 15, table.table.images[1]);
    step.sprite(792, 350, table.glossary.images[0], { anchor: 0.5 });
    const back = step.sprite(80, 70, arrow.images[isFirst ? 1 : 0], { anchor: 0.5 });
    step.own(this.add.text(415, 35, table.title, { fontSize: 26, fontWeight: '550' }));
    // The words of an entry stay together in one array, which is offered as a single thing to
    // press.
    const entries = this.data.glossaryList.map(({ words, x, y, sounds }) => ({
      words: write(step, words, { x, y }, { fontSize: '16pt', lineHeight: 24 }).words,
      sounds,
    }));
    pauseOnly(step);
    await step.say(lookGlossary);
    await step.say(whenAnswer, { lit: [new TextureFlasher(this, back, arrow.images, FLASH)] });
    const lit = [otherLook(back, arrow.images[1])];
    // Only the arrow ends this. Words are handled beside it, as often as the child likes and in
    // any order.
    await ask(step, { say, told: 'onRequest', lit, remind: { lit: true } }, (asking) => {
      const open = entries.map(({ words }) => words);
      asking.whenPressed(open, (pressed, press) => {
        // Compares the arrays by identity, so the very arrays from `entries` must be offered, not
        // copies.
        const entry = entries.find(({ words }) => words === pressed);
        return press.say(entry?.sounds, { lit: [otherLook(pressed, { fill: orange }), 500] });
      });
      return asking.pressed([back]);
    });
  }

  /**
   * Takes anything with a `sprite`, so lines of the contents and options of a question can both be
   * passed.
   */
  private flashing(texts: readonly { sprite: Text }[]): Light {
    const pieces = texts.map(({ sprite }) => sprite);
    return new ObjectPropertyFlasher<Text, 'fill'>(this, pieces, 'fill', [normal, orange], FLASH, true);
  }

  /** None for who was shown the answer. */
  private praise(misses: number): string | undefined {
    // Undefined from the second miss on: 0 or 1 gives a praise, 2 gives none.
    return misses < 2 ? draw(table.correct.sounds) : undefined;
  }
}
