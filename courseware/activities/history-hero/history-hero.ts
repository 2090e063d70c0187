/*
 * Leads the child from an opening film through a page of sentence cards to a last page that shows
 * the temple as far as it got. `built` counts the right answers over all pages and sets the
 * temple's size. A card missed in the first round is asked once more in a second, where a right
 * answer still lets the temple grow but leaves the points alone. The missed cards are also handed
 * to a page that repeats them, and the closing film is kept for a finished temple.
 */
import type { Group, Sprite, Text } from '#stage';
import {
  Activity,
  chosen,
  draw,
  film,
  fit,
  leave,
  type Media,
  openAll,
  otherLook,
  paint,
  pauseOnly,
  Points,
  question,
  shuffled,
  type Sounds,
  type Step,
  write,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Spoken {
  text: string;
  sound: string;
}

interface Card {
  letter: string;
  image?: string;
  sound: string;
  /** A word of the sentence that is coloured and said after a right answer. */
  lightHight: Spoken;
  /** The number of its group. */
  paradox: number;
  /**
   * Names for the two groups, read from the first card when the lesson itself has none.
   */
  options?: Spoken[];
}

interface Said {
  sound: string;
}

interface Lesson {
  pages: Card[];
  videoData: { start: string; end: string };
  staticResource: {
    startStage: { sounds: string[] };
    repeatSound: Said;
    options: Spoken[];
    /** The groups, as they are said after an answer. */
    choiceSound: { positive: Said; reverse: Said };
    answerWrong: Said;
    finishChoiceSound: { positive: Spoken; reverse: Spoken };
    lastPageCommon: Said;
  };
}

interface Option {
  sprite: Sprite;
  sound: string;
  /**
   * 0 or 1, the place in the list; an answer is right when it equals the card's `paradox`.
   */
  group: number;
}

/** What stands on the page from card to card. */
interface Page {
  temple: Sprite;
  options: Option[];
  check: Sprite;
  points: Points;
}

const { pageImages: images, pageSounds: sounds } = table;
const BLACK = 'black';
const BLUE = '#00A9D3';
const GRAY = '#7F7F7F';
const STYLE = { fontSize: 36, fontWeight: 'bold', fill: BLACK };
/**
 * The temple stands on this line and grows upwards. Its picture is 370 high, so at full size the
 * top is at y 25.
 */
const FOOT = 395;

/** The child sorts cards into two groups; with each right one a temple grows. */
export default class HistoryHero extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    videos: [lesson.videoData.start, lesson.videoData.end],
  });

  /**
   * Counts right answers of both rounds. A card is asked again only after a miss, so this can't
   * pass the number of cards.
   */
  private built = 0;

  protected override canPlay() {
    const { pages, staticResource } = this.data;
    // `drawPage` chooses between the same two sources, so a change here belongs there too.
    const options = staticResource.options.length ? staticResource.options : (pages[0]?.options ?? []);
    return pages.length > 0 && options.length > 1;
  }

  protected async play(step: Step) {
    const { pages, videoData } = this.data;
    await film(step, videoData.start);
    const missed = await step.screen((page) => this.buildTemple(page));
    if (this.built === pages.length) await film(step, videoData.end);
    // `missed` holds the misses of the first round, even those put right in the second. So this
    // page can follow the closing film.
    if (missed.length) await step.screen((page) => this.repeat(page, missed));
    await step.screen(async (end) => {
      end.sprite(0, 0, images.templeBg);
      this.grow(end.sprite(402, FOOT, images.temple, { anchor: [0.5, 1] }));
      end.sprite(0, 0, images.leaves);
      end.sprite(400, 490, images.praise, { anchor: 0.5 });
      await leave(end, { say: sounds.clickThatsGo, told: 'meanwhile', flash: 'heard', remind: { times: 3 } });
    });
  }

  /** All cards, and once more those that were missed. Gives these. */
  private async buildTemple(step: Step): Promise<Card[]> {
    const { pages, staticResource } = this.data;
    pauseOnly(step);
    const cards = shuffled(pages);
    const page = this.drawPage(step, cards[0]);
    // The first card can be seen while the introduction is spoken; `ask` then draws it anew.
    await step.run((introduction) => {
      this.showCard(introduction, cards[0]);
      return introduction.say(staticResource.startStage.sounds);
    });
    const missed: Card[] = [];
    for (const [i, card] of cards.entries()) {
      const isLast = i === cards.length - 1;
      await step.run((asking) =>
        this.ask(asking, page, card, isLast, (isRight) => {
          // Points are given in this round only. The second round passes no `mark`, so its answers
          // change nothing here.
          page.points.mark(i, 0, isRight);
          if (!isRight) missed.push(card);
        }),
      );
    }
    if (missed.length) await step.say(sounds.theTempleStillSmall);
    // Whoever misses a card here again is not asked a third time.
    for (const card of shuffled(missed)) await step.run((asking) => this.ask(asking, page, card));
    if (this.built === pages.length) await step.say([sounds.hornSound, sounds.youDidIt]);
    return missed;
  }

  private drawPage(step: Step, first: Card): Page {
    step.sprite(0, 0, images.templeBg);
    const temple = step.sprite(402, FOOT, images.temple, { anchor: [0.5, 1] });
    this.grow(temple);
    step.sprite(0, 0, images.leaves);
    step.sprite(0, 380, images.whiteBg);
    const texts = this.data.staticResource.options;
    const options = (texts.length ? texts : (first.options ?? []))
      .slice(0, 2)
      .map(({ text, sound }, group) => {
        // Group 0 stands on the left at x 27, group 1 at 383. The label is a child of its panel,
        // so its place is counted from the panel's corner.
        const sprite = step.sprite(group ? 383 : 27, 515, images.whiteBg3);
        const label = this.add.text(sprite.width / 2, sprite.height / 2, text, STYLE, sprite);
        fit(label, sprite.width - 30, sprite.height - 8).anchor.set(0.5);
        return { sprite, sound, group };
      });
    const check = step.sprite(290, 510, images.rightGrey);
    const points = new Points(this, this.data.pages.length, 'red', { distance: 28, height: 588 });
    for (const point of points.row.bntGroup.children) point.scale.set(0.7);
    return { temple, options, check, points };
  }

  private sizeOf(built: number): number {
    // The extra 1 keeps the temple visible before the first right answer: with four cards it
    // starts at 1/5 and reaches 5/5 after the fourth.
    return (built + 1) / (this.data.pages.length + 1);
  }

  private grow(temple: Sprite) {
    temple.scale.set(this.sizeOf(this.built));
  }

  /** Asks for the group of a card. It is judged at the first answer. */
  private async ask(
    step: Step,
    page: Page,
    card: Card,
    isLast = false,
    mark: (isRight: boolean) => void = () => {},
  ) {
    const { repeatSound, choiceSound, answerWrong } = this.data.staticResource;
    pauseOnly(step);
    const face = this.showCard(step, card);
    // The yellow picture has the size of the card's own, so the card lights up without moving
    // while its sentence is said.
    const lit = [otherLook(face, images.echelonYellow)];
    await step.say(card.sound, { lit });
    const { right } = await question<Option>(step, {
      ask: () => ({
        say: [repeatSound, sounds.clickTheRightAnswer],
        told: 'onRequest',
        remind: { times: 3 },
      }),
      answer: (asking) => {
        asking.whenPressed([face], (_, press) => press.say(card.sound, { lit }));
        return chosen(asking, {
          options: page.options,
          look: ({ sprite }, state) =>
            sprite.loadTexture((state === 'chosen' ? images.YellowBlock : images.whiteBg3).image),
          heard: ({ sound }, pick) => pick.say(sound),
          confirm: page.check,
          looks: [images.rightGrey, images.rightGreen, images.rightCircle],
        });
      },
      isRight: ({ group }) => group === card.paradox,
      wrong: [
        async (_, judged) => {
          pauseOnly(judged);
          // Half of the draw is empty, so "not quite" is not heard after every miss. After the
          // last card it is left out, because the news that the temple is still small follows at
          // once.
          await judged.say([sounds.wrongSound, isLast ? undefined : draw([undefined, answerWrong])]);
        },
      ],
      tries: 1,
      mark: (_, isRight) => mark(isRight),
    });
    // The answers stay on the page from card to card, so the chosen look has to be taken off
    // before the next one.
    for (const { sprite } of page.options) sprite.loadTexture(images.whiteBg3.image);
    if (!right) return;

    // Has to come before `sizeOf` is asked for the new size. With four cards the second right
    // answer takes the temple from 0.4 to 0.6.
    this.built++;
    pauseOnly(step);
    await step.say(draw([sounds.right, sounds.great, sounds.ouser]));
    const { text, sound } = card.lightHight;
    // Without a coloured word the whole sentence is said again.
    await step.say([text ? sound : card.sound, card.paradox ? choiceSound.reverse : choiceSound.positive]);
    const size = this.sizeOf(this.built);
    // Not awaited, so that the sound goes with the growing.
    void step.say(sounds.biggerSoundEffect);
    await step.move(page.temple.scale, { x: size, y: size }, 500);
    await step.wait(2000);
  }

  /** The sentence in the middle of its card, behind its picture. */
  private showCard(step: Step, { letter, image, lightHight }: Card): Sprite {
    const face = step.sprite(27, 400, images.whiteBg2);
    const lines: Group = this.add.group();
    const { words } = write(step, letter, { x: 0, y: 0 }, { ...STYLE, lineHeight: 42 }, lines);
    // A whole word has to match: "man" does not colour "woman". An empty text colours nothing.
    for (const word of words) if (lightHight.text && word.text.trim() === lightHight.text) word.fill = BLUE;
    face.addChild(fit(lines, face.width - 140, face.height - 12));
    lines.position.set((face.width - lines.width) / 2, (face.height - lines.height) / 2);
    if (image) {
      const picture = face.addChild(this.createSprite(20, face.height / 2, image, { anchor: [0, 0.5] }));
      // Makes tall pictures lower and leaves others as they are: on a card 100 high the limit is
      // 84, so one of 74 keeps its height.
      picture.height = Math.min(picture.height, face.height - 16);
    }
    return face;
  }

  /** The missed cards below the names of their groups: each is heard once more. */
  private async repeat(step: Step, missed: readonly Card[]) {
    const { finishChoiceSound, choiceSound, lastPageCommon } = this.data.staticResource;
    pauseOnly(step);
    step.sprite(0, 0, images.templeBg);
    const panel = step.sprite(20, 40, images.whiteGrey);
    const groups = [
      { name: finishChoiceSound.positive, said: choiceSound.positive, x: 50 },
      { name: finishChoiceSound.reverse, said: choiceSound.reverse, x: 400 },
    ].map((group, number) => {
      const heading = this.add.text(group.x, 50, `${group.name.text}:`, STYLE, panel);
      fit(heading, 320);
      // Any `paradox` other than 0 counts as the second group.
      const cards = missed.filter(({ paradox }) => (paradox ? 1 : 0) === number);
      let y = 105;
      const words = cards.map((card) => {
        const text = this.add.text(group.x, y, card.letter, { ...STYLE, fontSize: 26 }, panel);
        // The column shares 380 pixels. Four cards get 83 each and 12 of space, so the last ends
        // by y 485, inside the panel of 500.
        const sprite = fit(text, 320, 380 / cards.length - 12);
        y += sprite.height + 12;
        return { sprite, card };
      });
      return { ...group, words };
    });
    await step.say([sounds.dontForget, lastPageCommon, sounds.letsRepeatYouMiss]);
    for (const { name, said, words } of groups) {
      await openAll(step, {
        items: words,
        // The name of the group is said before the first word is opened; afterwards the request is
        // short. `left` makes only the words not yet heard blink.
        ask: (left, shown) => ({
          say: shown ? sounds.clickItEachAnswer : ([name.sound, sounds.clickItEachAnswer] satisfies Sounds),
          told: shown ? 'onRequest' : 'meanwhile',
          lit: [this.blinking(left.map(({ sprite }) => sprite))],
          remind: { times: 3, lit: true },
        }),
        show: async ({ sprite, card }, page) => {
          await page.say([card.sound, said]);
          // Gray marks a word as heard.
          paint([sprite], GRAY);
        },
      });
    }
  }

  private blinking(words: readonly Text[]) {
    const options = { duration: 350, times: 10 };
    return new ObjectPropertyFlasher<Text, 'fill'>(this, words, 'fill', [BLACK, BLUE], options, true);
  }
}
