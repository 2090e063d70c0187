/*
 * Runs the listening activity in a fixed order: a film, four tips, the pages one after another,
 * then the praise. What outlives a page (the upper panel, the check button, the points and the
 * player) is built before the first page and kept in fields, while question, options and coloured
 * words belong to the step of their page. createScreen() has to come before prepare(), which
 * slides the panel in, and prepare() before goNextPage(), which needs the player. The text has to
 * reach its end once on the first page, and can be played again on each page.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  chosen,
  film,
  fit,
  leave,
  type Media,
  otherLook,
  paint,
  pauseOnly,
  Points,
  question,
  shuffled,
  type Step,
  write,
} from '#flow';
import { PassagePlayer } from './passage-player';
import table from './static-resource';

interface Page {
  qesText: string;
  qesSound: { sound: string };
  /** Two to four; the first one is right. */
  chooseItem: { text: string; sound: string }[];
  /** What kind of word each piece of the question is: 0, 1, 2, or -1 for none. */
  clickQes: number[];
}

interface Lesson {
  articleSound: { sound: string };
  pages: Page[];
}

interface Option {
  sprite: Text;
  sound: string;
  /**
   * Found by comparing texts with the first item, so an answer that repeats its text counts as
   * right too.
   */
  isTrue: boolean;
}

const STYLE = { font: 'Century Gothic', fontSize: 24, fontWeight: 'bold', lineSpacing: -2 };
const LINE = 42;
const LONGEST = 630;
const BLACK = '#000000';
const ORANGE = '#FF8C00';
const GRAY = '#7B7B7B';
/**
 * The index is the kind in clickQes. In the sample 'most' is the sixth piece, clickQes[5] is 1,
 * and the word turns #008000.
 */
const KINDS = ['#808080', '#008000', '#0000ff'];
const TIPS = [
  { text: 'Listen carefully', sounds: [table.slide1sfx, table.listenCarefully] },
  { text: 'Find the main idea', sounds: [table.slide2sfx, table.findTheMainIdea] },
  { text: 'Listen for important words', sounds: [table.slide3sfx, table.listenForImportantWords] },
  { text: 'Listen again if you need to', sounds: [table.slide4sfx, table.listenAgainIfYouNeedTo] },
];

/** Four tips for listening, then a spoken text and questions about its main idea. */
export default class TuneIn extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  #panel!: Sprite;
  #mainIdea: Text[] = [];
  #check!: Sprite;
  #player!: PassagePlayer;
  #points!: Points;

  protected override canPlay() {
    const { pages } = this.data;
    // every() is true for an empty list, so the number of pages is checked apart. goNextPage()
    // reads chooseItem[0], which is why a page without answers can't be played.
    return pages.length > 0 && pages.every(({ chooseItem }) => chooseItem.length > 0);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await film(step, table.startVideo.video);
    await step.run(async (asking) => {
      this.createScreen(asking);
      await this.prepare(asking);
      for (const index of pages.keys()) await asking.run((page) => this.goNextPage(page, index));
    });
    this.createSprite(400, 400, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.letsGo, remind: {} });
  }

  private createScreen(step: Step) {
    const { background, answerTab, mainIdeaBackground, checkButtonGray } = table;
    pauseOnly(step);
    this.createSpriteForObj(background);
    this.createSpriteForObj(answerTab);
    this.#panel = step.own(this.createSpriteForObj(mainIdeaBackground));
    const put = (x: number, y: number, text: string, style = {}) =>
      this.add.text(x, y, text, { ...STYLE, ...style }, this.#panel);
    // Made ahead of the list because the words after it start where it ends, at 459 + most.width.
    const most = put(459, 172, 'most', { fontStyle: 'italic' });
    this.#mainIdea = [
      put(112, 158, 'What is the topic?'),
      put(459, 144, 'What is being said'),
      most,
      put(459 + most.width, 172, ' about the topic?'),
    ];
    this.#panel.x = this.width;
    const { x, y } = checkButtonGray;
    this.#check = step.sprite(x, y, checkButtonGray, { anchor: [0.5, 1] });
    this.#check.name = 'check';
    this.#check.visible = false;
    this.#points = new Points(this, this.data.pages.length, 'red', { distance: 25, width: 85, height: 580 });
  }

  /** The tips, and then all that is needed for listening. */
  private async prepare(step: Step) {
    await step.say([table.weLearning, table.lestonToThe]);
    await step.run(async (telling) => {
      const tips: Sprite[] = [];
      for (const [i, { text, sounds }] of TIPS.entries()) {
        const tip = telling.sprite(742, 262 + 65 * i, table.bulletBackground);
        tips.push(tip);
        const label = this.add.text(tip.width / 2, tip.height / 2, text, STYLE, tip);
        label.anchor.set(0.5);
        await telling.move(tip, { x: 142 }, 600);
        await telling.say(sounds);
      }
      await telling.say(table.ifyornuListen);
      // Not awaited, so that it sounds while the tips move out. They start 100 ms apart: the
      // fourth leaves after 300 ms and is gone after about 900.
      void telling.say(table.uIsfx);
      const gone = tips.map(async (tip, i) => {
        await telling.wait(100 * i);
        await telling.move(tip, { x: tip.x - 1000 }, 600);
      });
      await Promise.all(gone);
    });

    this.#check.visible = true;
    const { sound } = this.data.articleSound;
    // Under plusEnv the sound is looked up by its key and opened by its name. If no duration is
    // known after 15 seconds, listen() ends by itself and the first page goes on without the text.
    const copy = this.plusAudios.find(({ key }) => key === sound)?.name;
    const address = this.plusEnv ? (copy ?? '') : this.util.fullUrl(sound, 'audio');
    this.#player = new PassagePlayer(step, address, () => this.soundStopAll());
    const { panel } = this.#player;
    panel.y = -panel.height;
    await step.move(this.#panel, { x: 0 }, 500);
    await step.move(panel, { y: 0 }, 300);
    await step.say(table.listenToThePro);
  }

  private async goNextPage(step: Step, index: number) {
    const page = this.data.pages[index];
    const lit = [otherLook(this.#panel, table.mainIdeaBackgroundHover)];
    if (index > 0) this.writeWords(step, page);
    const style = { ...STYLE, wordWrap: true, wordWrapWidth: LONGEST };
    const asked = step.own(this.add.text(112, 269, page.qesText, style));
    const options = shuffled(page.chooseItem).map(({ text, sound }, i): Option => {
      // Measured from the wrapped question, so a longer one moves the options down. With a height
      // of 30 they stand at 311, 353, 395 and 437.
      const y = asked.y + asked.height + 12 + LINE * i;
      step.own(this.add.text(112, y, `${'ABCD'[i]}.`, STYLE));
      return {
        sprite: fit(step.own(this.add.text(150, y, text, STYLE)), LONGEST),
        sound,
        isTrue: text === page.chooseItem[0].text,
      };
    });

    if (index === 0) {
      for (const { sprite } of options) sprite.fill = GRAY;
      await this.#player.listen(step);
      await step.say(table.nowEnterTheQuestion);
      await step.say(table.rementBerThe, { lit });
      for (const { sprite } of options) sprite.fill = BLACK;
    } else if (index === 1) {
      await step.say(table.clickImportWords, { lit });
    }
    // listen() switches the player off when it is over, so the first page too has to enable it
    // anew. This sets the sound back to its beginning, and the player stays usable until the page
    // ends.
    this.#player.enable(step);
    await this.ask(step, page, index, options, asked);
  }

  /** Important words of the question take the colour of their kind. */
  private writeWords(step: Step, { qesText, clickQes }: Page) {
    for (const text of this.#mainIdea) text.visible = false;
    const line = step.own(this.add.group());
    line.position.set(112, 148);
    const { words } = write(step, qesText, { x: 0, y: 0 }, STYLE, line);
    fit(line, LONGEST);
    step.whenPressed(words, (word) => {
      // Words and clickQes go by the same index. With -1, or past the end of clickQes, KINDS gives
      // undefined and the word stays as it is.
      const colour = KINDS[clickQes[words.indexOf(word)]];
      if (colour) word.fill = colour;
    });
  }

  private async ask(step: Step, page: Page, index: number, options: Option[], asked: Text) {
    const left = new Set(options);
    const texts = () => [...left].map(({ sprite }) => sprite);
    const right = options.find(({ isTrue }) => isTrue) ?? options[0];
    const takeOut = (option: Option) => {
      left.delete(option);
      option.sprite.fill = GRAY;
    };
    /** Ends as soon as something else is heard. */
    const read = async (reading: Step) => {
      // If the question is cut off, the options aren't read either, or they would start over the
      // new sound.
      const heard = await reading.say(page.qesSound, { lit: [otherLook(asked, { fill: ORANGE })] });
      for (const { sprite, sound } of heard ? options : [])
        if (!(await reading.say(sound, { lit: [otherLook(sprite, { fill: ORANGE })] }))) return;
    };

    // There are two misses at most: the first takes out the chosen option, the second every wrong
    // one. After that there is nothing left to choose, so answer() waits for the check button and
    // returns the right option itself.
    await question<Option>(step, {
      ask: () => undefined,
      answer: async (asking, misses) => {
        if (misses < 2) {
          // Read only before the first miss, and not awaited: the child can choose while the voice
          // is still reading.
          if (!misses) void asking.run(read);
          return chosen(asking, {
            options: [...left],
            look: ({ sprite }, state) => (sprite.fill = state === 'chosen' ? ORANGE : BLACK),
            heard: ({ sprite, sound }, pick) => {
              this.#player.pause();
              // Kept as a promise and returned, so the colours change at once and not after the
              // voice.
              const heard = pick.say(sound);
              paint(texts(), BLACK); // what was read out is dark again
              sprite.fill = ORANGE;
              return heard;
            },
            confirm: this.#check,
            looks: [table.checkButtonGray, table.checkButton],
          });
        }
        void asking.say(table.thisIsCurrect);
        asking.light(otherLook(this.#check, table.checkButton));
        await asking.pressed([this.#check]);
        return right;
      },
      isRight: ({ isTrue }) => isTrue,
      wrong: [
        async (option, judged) => {
          takeOut(option);
          await judged.say(table.incorrectSfx);
        },
        async (_, judged) => {
          for (const option of options) if (!option.isTrue) takeOut(option);
          right.sprite.fill = ORANGE;
          await judged.say(table.incorrectSfx);
        },
      ],
      mark: (misses, isRight) => this.#points.mark(index, misses, isRight),
    });
    await step.say(table.correctSfx);
  }
}
