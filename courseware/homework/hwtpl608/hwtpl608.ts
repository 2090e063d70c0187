/*
 * Lets the child join speakers to picture cards by tapping their eggs, and allows the check once
 * every pair has a line. `play` hands the pages to `homework`; `createPage` builds two shuffled
 * rows of ends and returns the callbacks that work on them. The `join` of the ends is the only
 * record of the lines: `createLine` and `destroyLine` change it at both ends together, and judging
 * reads it from the cards alone.
 */
import type { Graphics, Group, Point, Sprite } from '#stage';
import { Activity, homework, type Light, type Media, shuffled, type Step, type Task } from '#flow';
import { type Introduced, introduction, mediaOf } from '../looks';
import table from './static-resource';

interface Pair {
  image: string;
  /** The card says it when it is tapped. */
  imageSound?: { sound: string };
  speakerSound: { sound: string };
}

interface Lesson extends Introduced {
  pages: { page: Pair[] }[];
}

/** Where a line can end: at the egg of a card or of a speaker. */
interface End {
  pair: Pair;
  /** The egg. */
  sprite: Sprite;
  /** The card or the speaker; it says its sound. */
  thing: Sprite;
  sound?: string;
  talk?: Light;
  /** Shines while the egg is picked. */
  light: Sprite;
  /**
   * Lies over the thing, half visible, while a wrong line blinks.
   */
  shade: Sprite;
  /**
   * Both ends of a line hold the same object, which is how `createLine` knows that two ends are
   * joined to each other.
   */
  join?: Join;
}

interface Join {
  card: End;
  speaker: End;
  line: Graphics;
}

const { localPage: looks, localPosition: places, localSound } = table;
const PLACES: Partial<Record<number, Point[][]>> = {
  2: [places.twoOptions, places.twoSpeakers],
  3: [places.threeOptions, places.threeSpeakers],
  4: [places.fourOptions, places.fourSpeakers],
};
/**
 * Serves every count without an entry above: of six pairs the first five are shown.
 */
const FULL = [places.fiveoptions, places.fiveSpeakers];
const BUTTON = { x: 400, y: 494 };
/**
 * Measured from the middle of the thing. With cards at y = 366 and speakers at 143 the eggs lie at
 * 294 and 184, facing each other.
 */
const TO_EGG = { card: -72, speaker: 41 };
/** An egg takes presses around it, too. */
const REACH = 36;
const PALE = 0xfaebd7;
const [OLIVE, YELLOW] = [0x999237, 0xfff45c];
const BLINK = 300;

/** Sounds are joined to their pictures by lines. */
export default class Hwtpl608 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => mediaOf(lesson, table);

  protected override canPlay() {
    const { pages } = this.data;
    // Each page needs two pairs, as a single one leaves nothing to choose.
    return pages.length > 0 && pages.every(({ page }) => page.length > 1);
  }

  protected async play(step: Step) {
    const button = (look: { image: string }) => this.createSprite(BUTTON.x, BUTTON.y, look, { anchor: 0.5 });
    this.createSprite(0, 0, looks.bg);
    await homework(step, {
      pages: this.data.pages,
      task: ({ page }, group) => this.createPage(page, group),
      firstAudio: introduction(this.data),
      submit: button(looks.yellowSubmit),
      flash: looks.greenSubmit.image,
      next: button(looks.next),
      atOnce: true,
    });
  }

  private createPage(page: Pair[], group: Group): Task {
    const [cardPlaces, speakerPlaces] = PLACES[page.length] ?? FULL;
    // Cut before the shuffling, so that both rows show the same pairs.
    const pairs = page.slice(0, cardPlaces.length);
    const cards = shuffled(pairs).map((pair, i) => this.createCard(pair, cardPlaces[i], group));
    const speakers = shuffled(pairs).map((pair, i) => this.createSpeaker(pair, speakerPlaces[i], group));
    const ends = [...cards, ...speakers];
    // A line has just one card, so going through the cards counts it once; cards without a line
    // add nothing.
    const joins = () => cards.flatMap(({ join }) => join ?? []);
    // Compares the pair objects themselves, so two pairs with the same picture still count as
    // different.
    const isRight = ({ card, speaker }: Join) => card.pair === speaker.pair;
    const listen = (step: Step) =>
      step.whenPressed(
        ends.map(({ thing }) => thing),
        (thing, press) => {
          const { sound, talk } = ends.find((end) => end.thing === thing)!;
          return press.say(sound, { lit: talk && [talk] });
        },
        { on: 'release' },
      );

    return {
      answer: (asking, ready) => {
        listen(asking);
        let picked: { card?: End; speaker?: End } = {};
        const pick = (end: End) => {
          // At most one end of each row is picked: a second card takes the place of the first.
          picked = { ...picked, [cards.includes(end) ? 'card' : 'speaker']: end };
          const { card, speaker } = picked;
          if (card && speaker) {
            picked = {};
            this.createLine(card, speaker, group);
            void asking.say(localSound.connection);
            // Told after every change, also with false, so that the check closes again when a line
            // was removed.
            ready(joins().length === pairs.length);
          }
          // Has to come after `createLine`, as the colour of an egg depends on its `join`.
          for (const one of ends) showPicked(one, one === picked.card || one === picked.speaker);
        };
        asking.whenPressed(ends, pick, { on: 'release' });
        // A half-made pick does not outlast the answer: its light goes out here, and `picked`
        // starts empty next time.
        asking.atEnd(() => ends.forEach((end) => showPicked(end, false)));
      },
      isRight: () => joins().every(isRight),
      wrong: async (judged) => {
        const missed = joins().filter((join) => !isRight(join));
        // All wrong lines blink at once, so the time does not grow with their number.
        await Promise.all(missed.map((join) => showErrLine(judged, join)));
        // The right lines go, too; the next attempt starts with none.
        joins().forEach(destroyLine);
      },
      after: listen,
    };
  }

  private createCard(pair: Pair, { x, y }: Point, group: Group): End {
    const thing = group.add(this.createSprite(x, y, looks.whiteBg, { anchor: 0.5 }));
    const on = (look: { image: string }) => thing.addChild(this.createSprite(0, 0, look, { anchor: 0.5 }));
    // Picture, light and shade are added in this order, so the shade covers the picture; the small
    // speaker comes last and stays on top.
    this.util.setImgScaleToBg(on(pair), thing);
    const light = on(looks.highLight);
    const shade = on(looks.grayBg);
    const end = this.createEnd(pair, thing, { x, y: y + TO_EGG.card }, light, shade, group);
    if (!pair.imageSound?.sound) return end;
    const speaker = this.util.createSpeakerAnimationBtn(50, 37, 'smallSpeaker', false);
    thing.addChild(speaker).anchor.set(0.5);
    // Copying is harmless only here, before any line exists. Later the ends are told apart as
    // objects, by `includes` and by the joins that point to them.
    return { ...end, sound: pair.imageSound.sound, talk: speaker.talk };
  }

  private createSpeaker(pair: Pair, { x, y }: Point, group: Group): End {
    const put = (look: { image: string }) => group.add(this.createSprite(x, y, look, { anchor: 0.5 }));
    // Added before the speaker and larger than it, the light shows as a rim around it, while the
    // shade lies on top.
    const light = put(looks.highLightSpeaker);
    const speaker = group.add(this.util.createSpeakerAnimationBtn(x, y, 'bigSpeaker', false));
    speaker.anchor.set(0.5);
    const shade = put(looks.graySpeaker);
    const end = this.createEnd(pair, speaker, { x, y: y + TO_EGG.speaker }, light, shade, group);
    return { ...end, sound: pair.speakerSound.sound, talk: speaker.talk };
  }

  private createEnd(
    pair: Pair,
    thing: Sprite,
    { x, y }: Point,
    light: Sprite,
    shade: Sprite,
    group: Group,
  ): End {
    // Both stay in place all the time and are shown by their alpha alone.
    light.alpha = shade.alpha = 0;
    const sprite = group.add(this.createSprite(x, y, looks.aboveWhiteEggshell, { anchor: 0.5 }));
    // Counted from the egg's middle, where its anchor is: a press 30 to the side and 15 down is
    // about 33.5 away and still counts.
    sprite.hitArea = { contains: (left, top) => Math.hypot(left, top) < REACH };
    return { pair, sprite, thing, light, shade };
  }

  /** Joins two ends, or parts them when they are joined to each other. */
  private createLine(card: End, speaker: End, group: Group) {
    // Read before the loop, since `destroyLine` clears it at both ends.
    const known = card.join;
    const isParting = known !== undefined && known === speaker.join;
    // An end carries one line at most. With A joined to 1 and B to 2, joining A to 2 removes both
    // old lines and leaves B and 1 free.
    for (const join of [card.join, speaker.join]) if (join) destroyLine(join);
    if (isParting) return;
    const join = { card, speaker, line: group.add(this.add.graphics()) };
    card.join = speaker.join = join;
    drawLine(join, PALE);
  }
}

/**
 * Only a picked end shines, but its egg stays yellow as long as it is joined.
 */
const showPicked = (end: End, isPicked: boolean) => {
  end.light.alpha = isPicked ? 1 : 0;
  end.sprite.loadTexture((isPicked || end.join ? looks.aboveYellowEggshell : looks.aboveWhiteEggshell).image);
};

function drawLine({ card, speaker, line }: Join, colour: number) {
  const [from, to] = [speaker.sprite, card.sprite];
  // Clearing first lets the blinking draw the same line again in another colour.
  line.clear().lineStyle(2, colour).moveTo(from.x, from.y).lineTo(to.x, to.y);
}

function destroyLine({ card, speaker, line }: Join) {
  line.destroy();
  for (const end of [card, speaker]) {
    // Has to be cleared before `showPicked`, or the egg would stay yellow.
    end.join = undefined;
    showPicked(end, false);
  }
}

/** A wrong line blinks between its ends. */
async function showErrLine(judged: Step, join: Join) {
  // Takes 4 * 300 = 1200 ms and ends on false, so the shades are gone again afterwards.
  for (const isGray of [true, false, true, false]) {
    drawLine(join, isGray ? OLIVE : YELLOW);
    for (const { sprite, shade } of [join.card, join.speaker]) {
      sprite.loadTexture((isGray ? looks.aboveGrayEggshell : looks.aboveYellowEggshell).image);
      shade.alpha = isGray ? 0.5 : 0;
    }
    await judged.wait(BLINK);
  }
}
