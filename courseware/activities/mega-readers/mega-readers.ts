import { type DisplayObject, Easing, type Group, type Sprite, type Text } from '#stage';
import {
  Activity,
  dropped,
  film,
  fit,
  leave,
  type Media,
  openAll,
  opening,
  otherLook,
  pauseOnly,
  Points,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Page {
  word: string;
  /** How the three monsters read the word; the first one is right. */
  sounds: string[];
  /** The word as the teacher blends it. */
  sound: string;
  /** Letters that are lit after a time, with their sound. */
  wordConfig: { time: number; step?: number; sound: string; color?: string; scolor?: string }[];
  video?: string;
}

interface Lesson {
  pages: Page[];
}

interface Reader {
  sprite: Group;
  face: SpriteNew;
  /** At rest, reading, on its way. */
  looks: string[];
  reads: string;
  isRight: boolean;
}

const BLACK = '#000000';
const ORANGE = '#ec6800';
const GREEN = '#74c04d';
const STYLE = { font: '900 80px Century Gothic', fill: BLACK };
/** A reader lies in the circle when so much of it does, across and down. */
const INSIDE = 100;

/** Three monsters read a word, each in its own way. The child drags the one that is right into the circle. */
export default class MegaReaders extends Activity<Lesson> {
  static media = ({ pages }: Lesson): Media => ({
    tables: [pages.map(({ sound, video }) => ({ sound, video }))],
    sounds: [
      table.sounds,
      pages.flatMap(({ sounds, wordConfig }) => [...sounds, ...wordConfig.map(({ sound }) => sound)]),
    ],
    images: [table.images, table.monsters.flatMap(({ images }) => images)],
  });

  #circle!: Sprite;
  /** Shines in the circle while it is free. */
  #loop!: Sprite;
  #points!: Points;

  protected override canPlay() {
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ word, sounds }) => word && sounds.length === 3);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await opening(step, { still: 'firstbg', say: 'bg1' });
    const isClean = await step.run(async (game) => {
      for (const [x, y, image] of [
        [0, 0, 'twobgright'],
        [0, 0, 'twobgleft'],
        [200, 100, 'wordBg'],
      ] as const)
        game.sprite(x, y, image);
      this.#circle = game.sprite(380, 280, 'circle');
      this.#loop = game.sprite(380, 280, 'loop');
      this.#points = new Points(this, pages.length, 'firstRed', { width: 470, height: 570 });
      pauseOnly(game);
      await game.say('today');
      const clean: boolean[] = [];
      for (const index of pages.keys()) clean.push(await game.run((page) => this.megaPage(page, index)));
      return clean;
    });
    this.#points.row.bntGroup.visible = false;
    await step.run((summary) => this.threeState(summary, isClean));
    await this.fourState(step, isClean.every(Boolean) ? 2 : 1);
  }

  /** True when the word was read right at the first try. */
  private async megaPage(step: Step, index: number): Promise<boolean> {
    const { pages } = this.data;
    const page = pages[index];
    this.#circle.loadTexture('circle');
    this.#loop.visible = true;
    const readers = this.monSter(step, page);
    const word = fit(step.own(this.add.text(480, 150, page.word, STYLE)), 520);
    word.anchor.set(0.5);
    pauseOnly(step);
    await step.say('blend');
    await this.showwordsFlash(step, word, page);

    const isAlone = pages.length === 1;
    const blink = new ObjectPropertyFlasher(this, this.#loop, 'visible', [true, false], { duration: 500 });
    if (isAlone) await step.run((listening) => this.clickEach(listening, readers));
    else if (index === 0) await step.say(['firstClick', 'theDrag'], { lit: [{ with: 'theDrag' }, blink] });

    const left = new Set(readers);
    const { answer, misses } = await question(step, {
      ask: (misses) =>
        misses > 1
          ? { say: 'choose', told: 'meanwhile', lit: [this.redBlink(left), 2000], remind: { times: 10 } }
          : {
              say: 'drag',
              told: isAlone && !misses ? 'first' : 'onRequest',
              lit: [blink],
              remind: { times: isAlone ? 3 : 10, lit: true, heard: misses > 0 },
            },
      answer: async (asking) => {
        const { item, back } = await dropped(asking, {
          items: [...left],
          targets: [this.#loop],
          hits: ({ face }, circle) => isInside(face, circle),
          home: 500,
          taken: ({ sprite, face, looks, reads }, drag) => {
            drag.light(otherLook(face, looks[1]));
            drag.eachFrame(() => face.loadTexture(looks[sprite.x > 55 ? 2 : 1]));
            drag.atEnd(() => face.loadTexture(looks[0]));
            void asking.say(reads);
          },
          over: (circle) => (this.#loop.visible = !circle),
        });
        this.#loop.visible = false;
        return { reader: item, back };
      },
      isRight: ({ reader }) => reader.isRight,
      wrong: [
        async ({ reader, back }, judged) => {
          left.delete(reader);
          this.#setGray(reader, true);
          void back(judged);
          await judged.say('no');
          await judged.say(['blendwith', page.sound], { lit: [otherLook(word, { fill: ORANGE })] });
          this.#loop.visible = true;
        },
        async ({ reader, back }, judged) => {
          left.delete(reader);
          this.#setGray(reader, true);
          await back(judged);
          this.#loop.visible = true;
        },
      ],
      mark: (misses, isRight) => this.#points.mark(index, misses, isRight),
    });

    this.#circle.loadTexture('greenCircle');
    answer.reader.sprite.position.set(407, 320);
    await step.say(['yes', page.sounds[0]]);
    if (page.video) await film(step, page.video);
    return misses === 0;
  }

  private monSter(step: Step, { sounds }: Page): Reader[] {
    const looks = shuffled(table.monsters);
    return shuffled(sounds).map((reads, i) => {
      const sprite = step.own(this.#reader(30, 80 + 150 * i, looks[i].images[0]));
      sprite.hitArea = { contains: (x, y) => x > -10 && x < 130 && y > -10 && y < 125 };
      const [face] = sprite.children.slice(-1) as SpriteNew[];
      return { sprite, face, looks: looks[i].images, reads, isRight: reads === sounds[0] };
    });
  }

  /** Lights the word letter by letter. */
  private async showwordsFlash(step: Step, word: Text, { wordConfig }: Page) {
    let from = 0;
    for (const { time, step: letters = 1, sound, color = ORANGE, scolor = BLACK } of wordConfig) {
      await step.wait(time);
      word.clearColors().addColor(color, from);
      from += letters;
      word.addColor(scolor, from);
      await step.say(sound);
    }
    word.clearColors();
  }

  /** In a lesson with one word the child first listens to each monster. */
  private async clickEach(step: Step, readers: Reader[]) {
    const flashing = readers.map(
      ({ face, looks }) => new TextureFlasher(this, face, [looks[0], looks[2]], { duration: 500, times: 10 }),
    );
    await prompt(step, { say: 'clickeach', lit: flashing, remind: { times: 10, lit: true } });
    await openAll(step, {
      items: readers,
      show: async (reader, turn) => {
        await turn.say(reader.reads, { lit: [otherLook(reader.face, reader.looks[1])] });
        this.#setGray(reader, true);
      },
    });
    await step.wait(800);
    for (const reader of readers) this.#setGray(reader, false);
  }

  private redBlink(left: ReadonlySet<Reader>) {
    const faces = [...left].map(({ face }) => face);
    return new ObjectPropertyFlasher(this, faces, 'tint', [0xffffff, 0xff8080], { duration: 500 }, true);
  }

  /** Lists every word: first those that were read right at once. */
  private async threeState(step: Step, isClean: boolean[]) {
    const { pages } = this.data;
    step.sprite(0, 0, 'twobgright');
    pauseOnly(step);
    const groups = [
      { rows: pages.filter((_, i) => isClean[i]), intro: 'correctly', fill: GREEN },
      { rows: pages.filter((_, i) => !isClean[i]), intro: 'youneed', fill: ORANGE },
    ];
    const height = Math.min(110, 570 / pages.length);
    let y = 300 - (height * (pages.length - 1)) / 2;
    const written = groups.map(({ rows }) =>
      rows.map(({ word }) => {
        const text = fit(step.own(this.add.text(400, y, word, STYLE)), 760, height);
        text.anchor.set(0.5);
        y += height;
        return text;
      }),
    );
    for (const [i, { rows, intro, fill }] of groups.entries()) {
      if (!rows.length) continue;
      await step.say(intro);
      for (const [row, { sounds }] of rows.entries()) {
        await step.wait(300);
        await step.run(async (lit) => {
          lit.light(otherLook(written[i][row], { fill }));
          await Promise.all([lit.say(sounds[0]), lit.wait(1000)]);
        });
      }
    }
    await step.say(isClean.every(Boolean) ? 'tworeaders' : 'onereader');
  }

  /** Readers drop in and stay for a while. */
  private async fourState(step: Step, count: number) {
    this.createSprite(0, 0, 'lastpage');
    const places = count === 2 ? [60, 230] : [230];
    await step.say('letlook');
    const readers = shuffled(table.monsters).slice(0, count);
    for (const [i, { images }] of readers.entries()) {
      const reader = this.#reader(i ? 700 : 715, -100, images[0]);
      reader.scale.set(0.5);
      void step.move(reader, { x: count === 2 && !i ? 715 : 700, y: places[i] }, 1000, Easing.Bounce.Out);
      await step.say(i ? 'f2' : 'f1');
      const [face] = reader.children.slice(-1) as SpriteNew[];
      step.light(new TextureFlasher(this, face, images.slice(0, 2), { duration: 1000 }));
    }
    await step.wait(10_000);
    await leave(step, { say: 'letsgo', flash: 'always', remind: { times: 10 } });
  }

  /** A monster on its shadow. */
  #reader(x: number, y: number, image: string) {
    const reader = this.add.group();
    reader.name = 'reader';
    reader.position.set(x, y);
    reader.add(this.createSprite(-10, 108, 'shadow'));
    reader.add(this.createSprite(0, 0, image));
    return reader;
  }

  #setGray({ face }: Reader, isGray: boolean) {
    face.miravoFilters = isGray ? [this.FiltersObject.grayFilter] : [];
  }
}

function isInside(thing: DisplayObject, place: DisplayObject): boolean {
  const [a, b] = [thing.getBounds(), place.getBounds()];
  const shared = (from: number, size: number, other: number, otherSize: number) =>
    Math.min(from + size, other + otherSize) - Math.max(from, other);
  return shared(a.x, a.width, b.x, b.width) > INSIDE && shared(a.y, a.height, b.y, b.height) > INSIDE;
}
