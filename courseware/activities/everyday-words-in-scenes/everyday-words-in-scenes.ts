import type { Sprite } from '#stage';
import { Activity, dropped, leave, type Media, openAll, pauseOnly, prompt, type Step, wordPage } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Place {
  /** Fractions of the stage. */
  x: number;
  y: number;
}

interface Entry {
  img: string;
  audio: string;
  word: string;
  /** In the column and in the word box; while it is first said; in the scene. */
  scale: number;
  scale2: number;
  scale3?: number;
  /** Of its shadow, and where it comes to stand. */
  targetPosition: Place;
  correctPosition?: Place;
  /** Its look in the scene. */
  bgImg?: string;
  coverImg?: string;
  coverPosition?: Place;
  /** A higher one stands in front. */
  zIndex?: number;
}

interface Lesson {
  bg: string;
  leftBg?: string;
  topic: string;
  /** How much is seen of a shadow. */
  alpha?: number;
  info: Entry[];
}

interface Thing extends Entry {
  picture: SpriteNew;
  shadow: SpriteNew;
  cover?: Sprite;
}

/** Left of this a picture lies in its column. */
const COLUMN = 150;

/** From the one at the back to the one in front. */
const inDepth = <E extends Entry>(entries: E[]) =>
  entries.toSorted((a, b) => (a.zIndex || 1) - (b.zIndex || 1));

/** The child hears the words of a scene and moves their pictures to where they belong. */
export default class EverydayWordsInScenes extends Activity<Lesson> {
  static media = ({ bg, leftBg, topic, info }: Lesson): Media => ({
    sounds: [table.soundObj, { topic }, info.map(({ audio }) => audio)],
    images: [
      table.imageObj,
      { bg, ...(leftBg && { leftBg }) },
      info.flatMap(({ img, coverImg = [], bgImg = [] }) => [img, coverImg, bgImg].flat()),
    ],
  });

  protected override canPlay() {
    const { length } = this.data.info;
    return length > 0 && length <= table.positionArr.length;
  }

  protected async play(step: Step) {
    const { leftBg } = this.data;
    this.createSprite(0, 0, 'bg');
    if (leftBg) this.createSprite(0, 0, 'leftBg');
    pauseOnly(step);
    await step.say('letsLearnAbout');
    const things = this.data.info.map((entry, index) => this.createAnimalObj(entry, index));
    for (const { shadow, cover } of inDepth(things)) {
      shadow.bringToTop();
      cover?.bringToTop();
    }
    for (const { picture } of things) picture.bringToTop();
    await step.say('topic');
    for (const { picture, scale, scale2, audio } of things) {
      picture.scale.set(scale2);
      await step.say(audio);
      picture.scale.set(scale);
    }
    await this.clickPictureAndRead(step, things);
    await this.movePictureActivity(step, things);
    await this.showBook(step, things);
    await leave(step, { say: 'clickLetsGo', flash: 'always' });
  }

  private async clickPictureAndRead(step: Step, things: Thing[]) {
    await step.say(['eachOfThesePicturesAre', 'topic']);
    for (const { shadow } of things) shadow.visible = true;
    await step.say('thatsOneOfThese');
    let last: string | undefined;
    await openAll(step, {
      items: things.map(({ picture }) => picture),
      ask: (left) => ({
        say: last ?? 'clickAPictureToHereToItsName',
        aloud: !last,
        lit: last ? [] : left.map((picture) => this.flash(picture)),
        remind: { lit: true, now: Boolean(last) },
      }),
      show: async (picture, turn) => {
        picture.miravoFilters = [this.FiltersObject.grayFilter];
        picture.alpha = 0.4;
        last = things.find((thing) => thing.picture === picture)!.audio;
        await prompt(turn, { say: last, whole: true });
      },
    });
    for (const { picture } of things) {
      picture.miravoFilters = [];
      picture.alpha = 1;
    }
  }

  private async movePictureActivity(step: Step, things: Thing[]) {
    const faint = this.data.alpha ?? 0.5;
    const left = new Set(things);
    await prompt(step, { say: 'nowMoveThePicture', whole: true, remind: {} });
    const reminder = this.toolbarWarning;
    while (left.size) {
      const thing = await step.run(async (turn) => {
        const open = [...left];
        const thingOf = (picture: Sprite) => open.find((one) => one.picture === picture)!;
        const shadows = open.map(({ shadow }) => shadow);
        const { item } = await dropped(turn, {
          items: open.map(({ picture }) => picture),
          targets: shadows,
          // Another shadow lights up, but takes nothing.
          hits: (picture, shadow) => {
            const { scale, scale3 = 1 } = thingOf(picture);
            picture.scale.set(picture.x < COLUMN ? scale : scale3);
            const isOver = this.util.inPictureArea(picture.position, shadow);
            shadow.alpha = isOver ? 1 : faint;
            return isOver && thingOf(picture).shadow === shadow;
          },
          home: 500,
          taken: (picture, drag) => {
            reminder?.stop();
            void turn.say(thingOf(picture).audio);
            drag.atEnd(() => {
              reminder?.start();
              picture.scale.set(thingOf(picture).scale);
              for (const shadow of shadows) shadow.alpha = faint;
            });
          },
        });
        return thingOf(item);
      });
      left.delete(thing);
      reminder?.stop();
      await this.place(step, thing, things);
      reminder?.start();
    }
    pauseOnly(step, false);
  }

  /** The picture stands in the scene now, behind those with a higher place. */
  private async place(step: Step, thing: Thing, things: Thing[]) {
    const { picture, shadow, cover, bgImg, audio, scale3 = 1 } = thing;
    const { x, y } = thing.correctPosition ?? thing.targetPosition;
    if (bgImg) picture.loadTexture(bgImg);
    picture.scale.set(scale3);
    picture.position.set(x * this.width, y * this.height);
    cover?.bringToTop();
    shadow.destroy();
    const inFront = things.filter(({ zIndex }) => (zIndex || 1) > (thing.zIndex || 1));
    for (const other of inDepth(inFront)) {
      other.shadow.bringToTop();
      other.picture.bringToTop();
    }
    await step.say([audio, 'say', audio]);
  }

  private async showBook(step: Step, things: Thing[]) {
    await step.say('youLearnSomeNewWords');
    void step.say('popIn');
    const words = inDepth(things).map(({ img, scale, word, audio }, i) => ({
      ...table.positionArr[i],
      image: img,
      fit: (picture: Sprite) => void picture.scale.set(scale),
      captions: [word],
      sound: audio,
    }));
    await wordPage(step, 'box', words, {
      captions: { y: [90], fontSize: 24 },
      slideIn: 500,
      slideOut: 300,
      say: 'sayTheseWordsWithMe',
      pause: 500,
      bye: 'popOut',
    });
  }

  private createAnimalObj(entry: Entry, index: number): Thing {
    const { width, height } = this;
    const { img, targetPosition: at, coverImg, coverPosition = at, scale, scale3 = 1 } = entry;
    const shadow = this.createSprite(at.x * width, at.y * height, img, {
      anchor: 0.5,
      alpha: this.data.alpha ?? 0.4,
    });
    shadow.scale.set(scale3);
    shadow.miravoFilters = [this.FiltersObject.drakFilter];
    shadow.visible = false;
    const cover =
      coverImg === undefined
        ? undefined
        : this.createSprite(coverPosition.x * width, coverPosition.y * height, coverImg, { anchor: 0.5 });
    const picture = this.createSprite(75, 74 + 108 * index, img, { anchor: 0.5 });
    picture.scale.set(scale);
    return { ...entry, picture, shadow, cover };
  }

  private flash(picture: SpriteNew) {
    const filters = [[], [this.FiltersObject.grayFilter]];
    return new ObjectPropertyFlasher(this, picture, 'miravoFilters', filters, { duration: 200 });
  }
}
