/*
 * Teaches with two overlapping circles how two stories are alike and different: the child drags
 * words into the left, right or shared part. play shows a title screen, then a question page that
 * first draws everything, then explains each part aloud, and only then hands cards and parts to
 * sortCards. The notes panel is built before the talking, because the lights of its tab are needed
 * by a spoken instruction and by the hint after a first miss.
 */
import { Activity, leave, type Light, type Media, pauseOnly, type Step } from '#flow';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { type CardEntry, createCards, createParts, sortCards } from './circles';
import table from './static-resource';

interface Lesson {
  /** They stand for the two stories. */
  leftIco: string | { image: string };
  rightIco: string | { image: string };
  choiceArr: CardEntry[];
  /** Notes on the stories, and what stands there. */
  mapBg: string | { image: string };
  mapInfo: { x: number; y: number; text: string }[];
}

/**
 * The group starts at x -715, so the tab at 720 inside it shows at 5 on the stage; opened, the
 * group stands at 0 and the tab at 720.
 */
const NOTES = { width: 715, ms: 600 };
const font = 'Century Gothic';

/** What two stories have in common, and what not: words are sorted into two circles that overlap. */
export default class StoryCircles extends Activity<Lesson> {
  /**
   * The lesson goes in as a table; pictures given as bare strings are also listed by themselves,
   * while those in an object are left out of the list.
   */
  static media = (lesson: Lesson): Media => {
    const { leftIco, rightIco, mapBg } = lesson;
    return {
      tables: [lesson, table],
      images: [leftIco, rightIco, mapBg].filter((ico) => typeof ico === 'string'),
    };
  };

  protected override canPlay() {
    return this.data.choiceArr.length > 0;
  }

  protected async play(step: Step) {
    pauseOnly(step);
    await step.screen(async (title) => {
      this.createSprite(0, 0, table.bg0);
      this.createSprite(400, 300, table.logo, { anchor: 0.5 });
      await title.say(table.storyCircles);
    });
    await step.screen((page) => this.createQuestionPage(page));
  }

  private async createQuestionPage(step: Step) {
    const { leftIco, rightIco, choiceArr } = this.data;
    this.createSprite(0, 0, table.bg1);
    const parts = createParts(step);
    this.createSprite(0, 0, table.arrowBg);
    for (const x of [114, 325]) this.createSprite(x, 0, leftIco);
    for (const x of [412, 630]) this.createSprite(x, 0, rightIco);
    const cards = createCards(step, choiceArr, 20);
    // Made after the cards, so that the notes start in front of them.
    const notes = this.createMapGroup(step);

    await step.say(table.itsTimeToStoryBread);
    await step.say(table.dragWordsToCorrectPlace, { lit: cards.map(({ light }) => light) });
    await step.say(table.iGoesFirstStoryGoHere, { lit: [parts.left.light] });
    await step.say(table.iSecoundStoryGoesHere, { lit: [parts.right.light] });
    await step.say(table.bothStoryFromHere, { lit: [parts.middle.light] });
    await step.say(table.ifYouNeedToReviewStoriesClickHere, { lit: notes });

    const remind = { times: 3, idle: true };
    // Kept outside ask, because it must outlast a single call: the general instruction is told
    // 'meanwhile' the first time and 'onRequest' after that.
    let isFirst = true;
    await sortCards(step, {
      cards,
      parts,
      home: 400,
      ding: table.dingSound,
      praise: table.rightVoice.sounds,
      ask: (misses, card, left) => {
        // The first miss is tested before the card, so it leads to the notes; from the second on,
        // the prompt lights the part named by the card's target, such as parts.left for 'left'.
        if (misses === 1)
          return { say: table.aoCheckYourNotesAndAnswer, told: 'meanwhile', lit: notes, remind };
        if (card)
          return {
            say: table.sorryItGoesHere,
            told: 'meanwhile',
            lit: [parts[card.entry.target].light],
            remind,
          };
        const told = isFirst ? 'meanwhile' : 'onRequest';
        isFirst = false;
        return { say: table.clickWordInTheRightPart, told, lit: left.map(({ light }) => light), remind };
      },
      dim: ({ sprite }, isDim) => (sprite.alpha = isDim ? 0.5 : 1),
      wrong: (_, __, judged) => judged.say(table.wrongSound),
    });
    await step.say(table.youReallyKnowHowToCampare);
    this.createSprite(400, 520, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, flash: 'heard', remind: {} });
  }

  /** The notes slide in from the left when their tab is pressed. Gives the lights of the tab. */
  private createMapGroup(step: Step): Light[] {
    const { mapBg, mapInfo } = this.data;
    const cover = this.createSprite(0, 0, table.black, { width: 800, height: 600, alpha: 0 });
    const group = this.add.group();
    group.x = -NOTES.width;
    group.addChild(this.createSprite(0, 0, mapBg));
    for (const { x, y, text } of mapInfo)
      this.add
        .text(x, y, text, { font, fontSize: 20, fontWeight: 'bold', align: 'center', fill: '#000000' }, group)
        .anchor.set(0.5);
    const style = { font, fontSize: 22, fontWeight: 'bold', lineSpacing: -6, fill: '#ffffff' };
    const tab = this.add.text(720, 6, 'Story\nMap', style, group);
    const arrow = group.addChild(this.createSprite(746, 81, table.arrow, { anchor: 0.5 }));
    const lights = [
      new TextureFlasher(this, arrow, [table.arrow.image, table.arrowYellow.image], { duration: 300 }),
      new TextColorFlasher(this, tab, ['#fff', '#ff0'], { duration: 300 }),
    ];
    // Set while the notes are open. The lights run on this inner step, so ending it is what puts
    // them out, and its absence tells the next press to open.
    let open: Step | undefined;
    step.whenPressed([[tab, arrow]], () => {
      const isOpen = !open;
      open?.end();
      open = isOpen ? step.inner() : undefined;
      for (const light of lights) open?.light(light);
      cover.alpha = isOpen ? 0.6 : 0;
      if (isOpen) {
        cover.bringToTop(); // cards that were dragged lie in front by now
        group.bringToTop();
      }
      arrow.scale.x = isOpen ? -1 : 1;
      return step.move(group, { x: isOpen ? 0 : -NOTES.width }, NOTES.ms);
    });
    return lights;
  }
}
