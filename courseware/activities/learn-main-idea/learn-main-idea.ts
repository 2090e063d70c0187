/*
 * Leads the child from an article to its topic, then to its main idea and at last to a map of its
 * details. One page holds the article while it is read, asked about and marked; its written words
 * are kept in a field, so reading has to come before the steps that colour them. Both questions
 * put up cards, wait for a confirmed pick and allow a single try. After a wrong answer the child
 * is told why and is pointed to the right card, so both outcomes lead on to the same next step.
 */
import type { Text } from '#stage';
import {
  Activity,
  ask,
  chosen,
  film,
  type ImageEntry,
  leave,
  type Light,
  type Media,
  openAll,
  otherLook,
  paint,
  pauseOnly,
  pointOut,
  prompt,
  question,
  readAlong,
  type Sounds,
  type Step,
  wordsOf,
  write,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Block {
  /** Lines; words in "{{" and "}}" or after "//" look like the others. */
  text: string;
  /** Its upper left corner, as parts of the page. */
  x: number;
  y: number;
  /** Milliseconds for each word. */
  time: number[];
  sound: string;
}

interface Lesson {
  introVideo: { video: string };
  title: Block;
  /** An article in which people say "I'm sorry". */
  article: Block[];
}

interface Image {
  image: string;
}

interface Looks {
  picked: Image;
  rest: Image;
  /** Crossed out; the right one has none. */
  out?: Image;
}

interface Card extends Looks {
  x: number;
  /**
   * Said when the card first appears, and may carry a linking word such as "or"; the sound below
   * is said when the child picks the card.
   */
  introduced: Sounds;
  sound: Sounds;
}

/**
 * A card once it stands on the page, together with the flasher that draws attention to it.
 */
interface Choice {
  sprite: SpriteNew;
  look: Looks;
  flash: TextureFlasher;
  sound: Sounds;
}

const FONT = { font: 'Century Gothic', fontWeight: 'bold', fill: '#000' };
const BLACK = '#000000';
const LIT = '#ff8800';
const GREEN = '#00aa00';
const REMIND = { times: 3, lit: true };
/**
 * The looks of the confirm button in the order that chosen receives them. The gray one comes first
 * and is also the texture the button is created with.
 */
const SUBMIT = [table.submit0, table.submit1, table.submit2] as const;

/** What is an article about, and what does it say about that? */
export default class LearnMainIdea extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [table, lesson] });

  /**
   * Title first, then the article in reading order. Filled by readArticle; explainTopic,
   * markPhrase and showSecondPart rely on it, and markPhrase relies on the order too.
   */
  private words: Text[] = [];

  protected async play(step: Step) {
    this.createSprite(0, 0, table.tbg);
    await step.run((first) => {
      first.sprite(0, 0, table.black);
      return film(first, { video: table.firstVideo.video, y: 60, width: 800, height: 480, toolbar: false });
    });
    await film(step, { video: this.data.introVideo.video, toolbar: false });
    await step.screen(async (page) => {
      // These steps share one page, because the article has to stay in view while the questions
      // are asked. The button made by showSecondPart is handed on, so that it can repeat the
      // second question.
      await this.createMainView(page);
      await this.readArticle(page);
      await this.findTopic(page);
      const top = await this.showSecondPart(page);
      await this.findMainIdea(page, top);
    });
    await step.screen((page) => this.showMap(page));
    await film(step, table.endVideo.video);
    await step.screen((page) => {
      page.sprite(0, 0, table.bg);
      page.sprite(400, 270, table.praise, { anchor: 0.5 });
      return leave(page, { say: table.clickLetsGo });
    });
  }

  private async createMainView(page: Step) {
    page.sprite(0, 0, table.bg);
    await page.run(async (asking) => {
      const button = asking.sprite(135, 200, table.mainIdea1);
      const lit = [otherLook(button, table.mainIdea2)];
      await ask(asking, { say: table.clickHereToSeeHowToAnswerMainIdea, lit, remind: REMIND }, (pressing) =>
        pressing.pressed([button]),
      );
    });
  }

  private async readArticle(page: Step) {
    const { title, article } = this.data;
    page.sprite(400, 300, table.textBg, { anchor: 0.5 });
    page.sprite(800, 600, table.people, { anchor: 1 });
    // The first block is the title and gets the larger type.
    const blocks = [title, ...article].map((block, i) => {
      const style = i ? { fontSize: 18, lineHeight: 24 } : { fontSize: 24, lineHeight: 28 };
      const place = { x: block.x * this.width, y: block.y * this.height };
      // The marks are cut out before writing, so they are neither seen nor counted as words. The
      // rest must match the block's times, one for each word.
      const { words } = write(page, block.text.replace(/\/\/|\{\{|\}\}/g, ''), place, { ...FONT, ...style });
      return { ...block, words };
    });
    this.words = blocks.flatMap(({ words }) => words);
    await page.say(table.hereIsTheArticle);
    await page.run(async (reading) => {
      // Not awaited, so the prompt can be asked for at any moment of the reading, while the blocks
      // below follow one another.
      void prompt(reading, { say: table.clickHereToSeeHowToAnswerMainIdea, told: 'onRequest' });
      for (const { words, time: times, sound } of blocks)
        await readAlong(reading, {
          units: wordsOf(words),
          times,
          missing: 400,
          sound,
          colours: [BLACK, LIT],
        });
    });
    // Clears the reading colour wherever it was left, so that later marks stand on plain black.
    paint(this.words, BLACK);
  }

  private async findTopic(page: Step) {
    await page.run(async (part) => {
      const topic = part.sprite(400, 42, table.mainTopic, { anchor: 0.5 });
      pauseOnly(part);
      await part.say([table.soWhatIsTheTopic, table.isIt]);
      const choices = await this.introduce(part, table.topics, 0.9);
      // Relies on the order in the table: introduce keeps it, and the right topic is listed first.
      const [right, ...others] = choices;
      const submit = part.sprite(312, 510, table.submit0, { anchor: 0.5 });
      const { answer } = await question<Choice>(part, {
        // Nothing is asked here, because chooseTopic gives the prompt itself, with an extra light
        // that reopens the choice.
        ask: () => undefined,
        answer: (asking) => {
          const again = { say: table.whatIsTheArticlesTopic, lit: table.orange1 };
          this.openTopButton(asking, topic, again);
          return this.chooseTopic(asking, choices, submit);
        },
        isRight: (choice) => choice === right,
        wrong: [],
        tries: 1,
      });
      pauseOnly(part);
      if (answer === right) {
        submit.visible = false;
        for (const { sprite } of others) sprite.visible = false;
        await part.say([table.right, table.theOppositeOfTheTopicIsThePhrase, table.imSorry]);
        // Marked before the next lines are said, since they point to the phrase in the article.
        this.markPhrase();
        await part.say(table.youKnowThisIsTheMainIdea);
      } else {
        // The choices stand in the order of the table, so the index also finds the topic's
        // explanation there.
        await this.explainTopic(part, choices.indexOf(answer));
        submit.visible = false;
        // The right card has no crossed look, but it is not among the others, so the picture is
        // there.
        for (const { sprite, look } of others) sprite.loadTexture(look.out!.image);
        const say = [table.clickHereToSeeHowOften, table.imSorry];
        await pointOut(part, right, { say, lit: [right.flash], remind: REMIND });
        for (const { sprite } of others) sprite.visible = false;
        this.markPhrase();
      }
      // Said in both cases while the phrase is green; showSecondPart takes the colour away again.
      await part.say(table.overAndOver);
    });
  }

  /** Whenever the prompt is heard again, the choice is open again. */
  private async chooseTopic(asking: Step, choices: Choice[], submit: SpriteNew): Promise<Choice> {
    // Does nothing until a choice is running, so the first telling of the prompt has nothing to
    // interrupt.
    let startAnew = () => {};
    // A light that shows nothing: its start tells us that the prompt is being given again. It
    // calls startAnew through a function, because each round of the loop puts a new one there.
    const anew: Light = { start: () => startAnew(), stop: () => {} };
    const lit = [anew, ...choices.map(({ flash }) => flash)];
    await prompt(asking, { say: table.chooseTheBestAnswer, lit, remind: REMIND });
    for (;;) {
      // The pick races against the next start of the prompt. If a card is marked but not confirmed
      // when the prompt returns, the second branch gives undefined and the loop opens a fresh
      // choice; a confirmed card ends the loop.
      const picked = await asking.first<Choice | undefined>(
        (choosing) => this.choose(choosing, choices, submit),
        () => new Promise((resolve) => (startAnew = () => resolve(undefined))),
      );
      if (picked) return picked;
    }
  }

  private choose(choosing: Step, options: Choice[], confirm: SpriteNew) {
    return chosen<Choice>(choosing, {
      options,
      // Any state other than chosen falls back to the resting picture, so a card that is given up
      // for another one loses its lit look.
      look: ({ sprite, look }, state) =>
        sprite.loadTexture((state === 'chosen' ? look.picked : look.rest).image),
      heard: ({ sound }, pick) => pick.say(sound),
      confirm,
      looks: SUBMIT,
    });
  }

  /** Shows the choices one after another and says what they mean. */
  private async introduce(step: Step, cards: Card[], scale = 1): Promise<Choice[]> {
    // Filled in the order of the cards, because the callers tell the right choice by its place.
    const choices: Choice[] = [];
    // What is not named here, the pictures among it, goes into look and is used later to change
    // the card.
    for (const { x, introduced, sound, ...look } of cards) {
      const sprite = step.sprite(x, 432, look.rest, { anchor: 0.5 });
      // For topics, a card 170 wide becomes 153 at scale 0.9. Their centres are 165 apart, which
      // leaves a gap of 12.
      sprite.scale.set(scale);
      const looks = [look.rest.image, look.picked.image];
      choices.push({
        sprite,
        look,
        flash: new TextureFlasher(this, sprite, looks, { duration: 300 }),
        sound,
      });
      await step.say(introduced, { lit: [otherLook(sprite, look.picked)] });
    }
    return choices;
  }

  /** Says again what is asked. */
  private openTopButton(asking: Step, button: SpriteNew, { say, lit }: { say: Sounds; lit: ImageEntry }) {
    asking.whenPressed([button], (_, press) => press.say(say, { lit: [otherLook(button, lit), 150] }));
  }

  /** Shows how often another word stands in the article. */
  private async explainTopic(part: Step, index: number) {
    // Called for wrong answers only, so the index is 1 or 2; the right topic at 0 has no mark and
    // nothing to tell.
    const { marked, colour, tells } = table.topics[index];
    await part.say([table.wrongSound, table.thatsNotMainIdeaRemember]);
    // Searches within each word, so "power." with its full stop is found as well. Without a mark
    // the list is empty and nothing is painted.
    paint(marked ? this.words.filter(({ text }) => text.includes(marked)) : [], colour ?? BLACK);
    await part.say(tells);
    paint(this.words, BLACK);
  }

  /** The phrase in the article; where it stands first, in the title, it stays black. */
  private markPhrase() {
    // Each word is a text of its own, so one mention gives two entries. The sample has the phrase
    // once in the title and five times in the article: twelve entries, of which the last ten turn
    // green. A title without the phrase would leave the first mention in the article black.
    const phrase = this.words.filter(({ text }) => text.includes("I'm") || text.includes('sorry'));
    paint(phrase.slice(2), GREEN);
  }

  /** Gives the button that asks for the main idea. */
  private async showSecondPart(page: Step): Promise<SpriteNew> {
    // Removes the green left by the first question.
    paint(this.words, BLACK);
    const top = page.sprite(400, 42, table.partTwo, { anchor: 0.5 });
    await page.say([table.nowLetsLookMainIdeaRemember, table.sometimesMainIdea]);
    // The two frames belong to this inner step, while the button above belongs to the page, as it
    // is needed after this method has returned.
    await page.run(async (part) => {
      part.sprite(400, 144, table.bigCircle, { anchor: 0.5 });
      await part.say(table.sometimesEndArticle);
      part.sprite(400, 348, table.smallCircle, { anchor: 0.5 });
      await part.say(table.whatDoesSheSay);
    });
    return top;
  }

  private async findMainIdea(page: Step, top: SpriteNew) {
    pauseOnly(page);
    const choices = await this.introduce(page, table.ideas);
    // Here the right card is the second one, unlike with the topics.
    const [other, right] = choices;
    const submit = page.sprite(288, 516, table.submit0, { anchor: 0.5 });
    const { answer } = await question<Choice>(page, {
      // This question gives its prompt through question itself and also asks for a reminder when
      // the child is idle.
      ask: () => ({
        say: table.chooseTheBestAnswer,
        lit: choices.map(({ flash }) => flash),
        remind: { ...REMIND, idle: true },
      }),
      answer: (asking) => {
        this.openTopButton(asking, top, { say: table.whatIsArticleSayingAboutTopic, lit: table.orange2 });
        return this.choose(asking, choices, submit);
      },
      isRight: (choice) => choice === right,
      wrong: [],
      tries: 1,
    });
    pauseOnly(page);
    submit.visible = false;
    if (answer === right) {
      other.sprite.visible = false;
      await page.say([table.right, table.theAuthorsMainIdea, table.weKnowThisIs]);
      return;
    }
    // The crossed picture is taken straight from the table; it is the one listed as out for this
    // idea.
    other.sprite.loadTexture(table.sayPeopleSmile3.image);
    await page.say([table.no, table.thatsTheDetail, table.butMainIdea]);
    await pointOut(page, right, { say: table.clickHere, lit: [right.flash], remind: REMIND });
    other.sprite.visible = false;
    await page.say(table.weKnowThisIs);
  }

  private async showMap(page: Step) {
    page.sprite(0, 0, table.bg);
    page.sprite(400, 300, table.textBg, { anchor: 0.5 });
    page.sprite(800, 600, table.people, { anchor: 1 });
    const map = page.sprite(400, 150, table.mapPic1, { anchor: 0.5 });
    const boxes = [table.detail1, table.detail2, table.detail3].map((detail, i) => {
      // The centres are 167, 395 and 623; with boxes 212 wide this leaves gaps of 16.
      const sprite = page.sprite(167 + 228 * i, 276, table.emptyBlank, { anchor: 0.5 });
      // The flasher changes between the yellow looks although the box starts gray. The boxes are
      // turned yellow below, before openAll can make them flash.
      const looks = [table.yellowEmpty.image, table.yellowEmpty2.image];
      return { sprite, detail, flash: new TextureFlasher(this, sprite, looks, { duration: 300 }) };
    });
    pauseOnly(page);
    await page.say([table.youCanMap, table.thisIsCalledIdeaMap]);
    const flash = new TextureFlasher(this, map, [table.mapPic1.image, table.mapPic2.image], {
      duration: 300,
    });
    await page.say(table.theTopMainIdea, { lit: [flash] });
    for (const { sprite } of boxes) sprite.loadTexture(table.yellowEmpty.image);
    await page.say(table.theImportantDetailsAreShownBelow);
    await openAll(page, {
      items: boxes,
      // Only boxes not yet opened are lit. The prompt is told at first, and once a box has been
      // shown it is kept for when it is asked for.
      ask: (left, shown) => ({
        say: table.clickBoxSeeDetail,
        lit: left.map((box) => box.flash),
        told: shown ? 'onRequest' : 'first',
        remind: REMIND,
      }),
      show({ sprite, detail }, showing) {
        // The detail is one entry with both picture and sound, so what is shown and what is said
        // belong together.
        sprite.loadTexture(detail.image);
        return showing.say(detail);
      },
    });
    pauseOnly(page);
    await page.say(table.thisMapIsEasyWayTo);
  }
}
