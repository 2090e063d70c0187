import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  dropped,
  leave,
  type Media,
  openAll,
  pauseOnly,
  prompt,
  type Step,
  wordPage,
} from '#flow';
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
  sprite: SpriteNew;
  shadow: SpriteNew;
  cover?: Sprite;
  isPlaced?: boolean;
}

/** Left of this a picture lies in its column. */
const COLUMN = 150;

const depthOf = ({ zIndex }: Entry) => zIndex || 1;
/** From the one at the back to the one in front. */
const inDepth = <E extends Entry>(entries: E[]) => entries.toSorted((a, b) => depthOf(a) - depthOf(b));

/** One dark tone, whatever the colour of the picture. */
const SHADOW = { x: 0.1, y: 0.16, z: 0.28 };
const ANY_COLOUR = 3;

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

  /** Behind the pictures that have no place in the scene yet. */
  #column?: Sprite;

  protected override canPlay() {
    const { length } = this.data.info;
    return length > 0 && length <= table.positionArr.length;
  }

  protected async play(step: Step) {
    this.createSprite(0, 0, 'bg');
    if (this.data.leftBg) this.#column = this.createSprite(0, 0, 'leftBg');
    pauseOnly(step);
    await step.say('letsLearnAbout');
    const things = this.data.info.map((entry, index) => this.createAnimalObj(entry, index));
    this.arrange(things);
    await step.say('topic');
    for (const { sprite, scale, scale2, audio } of things) {
      sprite.scale.set(scale2);
      await step.say(audio);
      sprite.scale.set(scale);
    }
    await this.clickPictureAndRead(step, things);
    await this.movePictureActivity(step, things);
    await this.showBook(step, things);
    this.createSprite(475, 95, 'praise', { anchor: 0.5 });
    await leave(step, { say: 'clickLetsGo', flash: 'always' });
  }

  private async clickPictureAndRead(step: Step, things: Thing[]) {
    await step.say(['eachOfThesePicturesAre', 'topic']);
    for (const { shadow } of things) shadow.visible = true;
    await step.say('thatsOneOfThese');
    let last: string | undefined;
    await openAll(step, {
      items: things,
      ask: (left) =>
        last
          ? { say: last, told: 'onRequest', remind: {} }
          : {
              say: 'clickAPictureToHereToItsName',
              lit: left.map(({ sprite }) => this.flash(sprite)),
              remind: { lit: true },
            },
      show: async ({ sprite, audio }, turn) => {
        sprite.miravoFilters = [this.FiltersObject.grayFilter];
        sprite.alpha = 0.4;
        last = audio;
        await prompt(turn, { say: audio, told: 'meanwhile' });
      },
    });
    for (const { sprite } of things) {
      sprite.miravoFilters = [];
      sprite.alpha = 1;
    }
  }

  private async movePictureActivity(step: Step, things: Thing[]) {
    const faint = this.data.alpha ?? 0.5;
    const left = new Set(things);
    while (left.size) {
      const told = left.size === things.length ? 'first' : 'onRequest';
      const thing = await ask(step, { say: 'nowMoveThePicture', told, remind: { idle: true } }, (asking) =>
        this.dragHome(asking, [...left], faint),
      );
      left.delete(thing);
      await this.place(step, thing, things);
    }
    pauseOnly(step);
  }

  /** Over when a picture lies on its shadow. Another shadow lights up, but takes nothing. */
  private async dragHome(step: Step, open: Thing[], faint: number): Promise<Thing> {
    const shadows = open.map(({ shadow }) => shadow);
    const { item } = await dropped(step, {
      items: open,
      targets: shadows,
      hits: ({ sprite, shadow: own, scale, scale3 = 1 }, shadow) => {
        sprite.scale.set(sprite.x < COLUMN ? scale : scale3);
        const isOver = this.util.inPictureArea(sprite.position, shadow);
        shadow.alpha = isOver ? 1 : faint;
        return isOver && own === shadow;
      },
      home: 500,
      taken: ({ sprite, audio, scale }, drag) => {
        void step.say(audio);
        drag.atEnd(() => {
          sprite.scale.set(scale);
          for (const shadow of shadows) shadow.alpha = faint;
        });
      },
    });
    return item;
  }

  /** The picture stands in the scene now, behind its own cover and those with a higher place. */
  private async place(step: Step, thing: Thing, things: Thing[]) {
    const { sprite, shadow, bgImg, audio, scale3 = 1 } = thing;
    const { x, y } = thing.correctPosition ?? thing.targetPosition;
    if (bgImg) sprite.loadTexture(bgImg);
    sprite.scale.set(scale3);
    sprite.position.set(x * this.width, y * this.height);
    shadow.destroy();
    thing.isPlaced = true;
    this.arrange(things);
    await step.say([audio, 'say', audio]);
  }

  /** The scene, then the column with the pictures that are left. */
  private arrange(things: Thing[]) {
    const left = things.filter(({ isPlaced }) => !isPlaced);
    const placed = things.filter(({ isPlaced }) => isPlaced);
    for (const { isPlaced, shadow, sprite, cover } of inDepth([...left, ...placed])) {
      (isPlaced ? sprite : shadow).bringToTop();
      cover?.bringToTop();
    }
    this.#column?.bringToTop();
    for (const { sprite } of left) sprite.bringToTop();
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
    shadow.miravoFilters = [this.FiltersObject.toNewColorFilter(ANY_COLOUR, SHADOW, SHADOW)];
    shadow.visible = false;
    const cover =
      coverImg === undefined
        ? undefined
        : this.createSprite(coverPosition.x * width, coverPosition.y * height, coverImg, { anchor: 0.5 });
    const sprite = this.createSprite(75, 74 + 108 * index, img, { anchor: 0.5 });
    sprite.scale.set(scale);
    return { ...entry, sprite, shadow, cover };
  }

  private flash(picture: SpriteNew) {
    const filters = [[], [this.FiltersObject.grayFilter]];
    return new ObjectPropertyFlasher(this, picture, 'miravoFilters', filters, { duration: 200 });
  }
}
