/*
 * Shows pages of learned words under two rows of tabs and lets the child press tabs and pictures
 * in any order. The play method builds the header once, then loops: a tab replaces the page and
 * the list of words that can be pressed, a picture plays its sounds and, if it has one, its
 * animation. The second picture starts a clock of two minutes, and when that has run out the loop
 * ends and the activity is left. The open tab and the current page are kept in fields, because
 * each change must undo the one before.
 */
import type { Group, Sprite } from '#stage';
import { Activity, ask, fit, leave, type Media, pauseOnly, playOnce, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table, { header } from './static-resource';

interface Entry {
  image: string;
  /** From the middle of its frame, as for the animation. */
  x: number;
  y: number;
  scale: number;
  /** An animation that plays when the picture is pressed. */
  json?: string;
  speed?: number;
  sounds: string[];
  /** Lines below the frame. */
  words: string[];
}

interface Lesson {
  currentWordType: string;
  data: Partial<Record<string, Entry[]>>;
}

interface Tab {
  sprite: Sprite;
  wordType: string;
  sound: string;
  images: string[];
  row: Group;
}

interface Word {
  sprite: Sprite;
  entry: Entry;
  still: Sprite;
  animation?: SilPlayer;
}

const { audioObject: sounds, imageObject: looks } = table;
const FIRST_ROW = 13;
const TAB_STEP = 58.5;
const BACK = { x: 48, y: 16 };
const FRONT = { x: 21, y: 82 };
const PAGE_TOP = 130;
const STEP = 155;
const MOST = 15;
/**
 * Two rows of five hold ten words; SMALL, with three rows, holds the fifteen of MOST.
 */
const LARGE = { scale: 1, x: 76.5, rows: [90.5, 315.5] };
const SMALL = { scale: 0.6, x: 90, rows: [57, 207, 357] };
const WINDOW = { width: 114, height: 125 };
const CAPTION = { fontSize: '16pt', fontWeight: 'bold', fill: '#000' };
const LONGEST = 120_000;

/** A book of all words that the child has learned, with a tab for each kind. */
export default class MyWordBookWithAnimation extends Activity<Lesson> {
  static media = ({ data }: Lesson): Media => {
    const entries = Object.values(data).flatMap((list) => list ?? []);
    return {
      tables: [header],
      sounds: [Object.values(sounds), entries.flatMap((entry) => entry.sounds)],
      images: [Object.values(looks).flat(), entries.map(({ image }) => image)],
      cutOuts: entries.flatMap(({ json }) => json ?? []),
    };
  };

  #tabs: Tab[] = [];
  #places!: { back: Group; front: Group };
  #open?: Tab;
  #page?: Group;

  /**
   * The current type needs both words and a tab in the header; play relies on this when it looks
   * up the first tab without a check for undefined.
   */
  protected override canPlay() {
    const { currentWordType, data } = this.data;
    return (
      Boolean(data[currentWordType]?.length) && header.some(({ wordType }) => wordType === currentWordType)
    );
  }

  protected async play(step: Step) {
    this.createSprite(0, 0, looks.firstBg);
    pauseOnly(step);
    await step.say(sounds.myWordBooks);
    this.createHeaderAndBg();
    const first = this.#tabs.find(({ wordType }) => wordType === this.data.currentWordType)!;
    let words = this.openTab(first);
    this.playSoundLoop(sounds.bg, 0.3).play();
    await step.say([sounds.letsLookYourWordBooks, sounds.lookOutWhatWordsYourLearned]);

    // Tabs without words are shown grey and left out here, so the question doesn't wait for them.
    const tabs = this.#tabs.filter(({ wordType }) => this.data.data[wordType]?.length);
    let clicks = 0;
    // Shared by all turns, so the clock runs on across tabs and pictures and doesn't start again
    // with each question.
    let timeOut: Promise<undefined> | undefined;
    for (let turn = 0; ; turn++) {
      const remind = { times: 3 };
      const pressed = await step.first<Tab | Word | undefined>(
        (open) =>
          ask(open, { say: sounds.clickAPicture, told: turn ? 'onRequest' : 'first', remind }, (asking) => {
            if (!turn) void asking.say(first.sound);
            return asking.pressed<Tab | Word>([...tabs, ...words]);
          }),
        (open) => open.until(timeOut ?? new Promise<undefined>(() => {})),
      );
      // Undefined comes from the clock. It is heeded only while a question is open, so a word that
      // is being shown is heard to its end.
      if (!pressed) break;
      if ('wordType' in pressed) {
        // The old page is destroyed, so its words must be replaced, or the next question would
        // wait for sprites that are gone.
        words = this.openTab(pressed);
        await step.say(pressed.sound);
        continue;
      }
      // Tabs don't count, but pressing the same picture twice does.
      clicks += 1;
      if (clicks === 2) timeOut = step.wait(LONGEST).then(() => undefined);
      await step.run((showing) => this.showWord(showing, pressed));
    }
    await leave(step, { say: sounds.clickLetsGo, flash: 'heard' });
  }

  private async showWord(step: Step, { sprite, entry, still, animation }: Word) {
    sprite.loadTexture(entry.json ? looks.actionFrame : looks.nounFrame);
    step.atEnd(() => sprite.loadTexture(looks.frame));
    if (animation) {
      // An inner step lets the still picture return as soon as the animation is done, even if the
      // sounds go on.
      const move = step.inner();
      const show = (isMoving: boolean) => {
        still.visible = !isMoving;
        animation.visible = isMoving;
      };
      show(true);
      move.atEnd(() => {
        animation.stop();
        show(false);
      });
      void playOnce(move, animation).then(() => move.end());
    }
    await step.say(entry.sounds);
  }

  /** Three strips; each covers the lower edge of the tabs behind it. */
  private createHeaderAndBg() {
    const [behind, between, page] = looks.strips;
    const rows = [this.add.group(), this.add.group()];
    const place = (strip: string, y: number, at: { x: number; y: number }) => {
      this.createSprite(0, y, strip);
      const group = this.add.group();
      group.position.set(at.x, at.y);
      return group;
    };
    // The order of creation is the order of depth: strip, back tabs, strip, front tabs, page. A
    // back tab, 70 high at y 16, reaches down to 86, and the strip at 65 covers its last 21
    // pixels.
    this.#places = { back: place(behind, 0, BACK), front: place(between, 65, FRONT) };
    this.createSprite(0, PAGE_TOP, page);
    this.#tabs = header.map(({ images, ...tab }, i) => {
      const row = rows[i < FIRST_ROW ? 0 : 1];
      // Index 15, for example, falls in the second row, column 2, at x 117.
      const sprite = row.add(this.createSprite(TAB_STEP * (i % FIRST_ROW), 0, images[1]));
      if (!this.data.data[tab.wordType]?.length) sprite.miravoFilters = [this.FiltersObject.grayFilter];
      return { ...tab, images, sprite, row };
    });
    for (const row of rows) this.#places.back.add(row);
  }

  /** The open tab's row stands in front. */
  private openTab(tab: Tab): Word[] {
    // Unlit comes before lit: if the open tab is pressed again, it still ends up lit.
    this.#open?.sprite.loadTexture(this.#open.images[1]);
    this.#open = tab;
    tab.sprite.loadTexture(tab.images[0]);
    const { back, front } = this.#places;
    for (const { row } of this.#tabs) (row === tab.row ? front : back).add(row);
    return this.createBody(this.data.data[tab.wordType] ?? []);
  }

  private createBody(entries: Entry[]): Word[] {
    this.#page?.destroy();
    const page = this.add.group();
    this.#page = page;
    page.y = PAGE_TOP;
    const { scale, x, rows } = entries.length > 10 ? SMALL : LARGE;
    return entries.slice(0, MOST).map((entry, k) => {
      // With 14 words the last one, k = 13, is in column 3 of row 2: x = 90 + 465 = 555, y = 357.
      const place = { x: x + STEP * (k % 5), y: rows[Math.floor(k / 5)] };
      const put = (look: string) => {
        const sprite = page.add(this.createSprite(place.x, place.y, look, { anchor: 0.5 }));
        sprite.scale.set(scale);
        return sprite;
      };
      put(looks.whiteBg);
      const sprite = put(looks.frame);
      // As a child of the frame, the picture takes on the frame's scale, and its place is counted
      // from the frame's middle.
      const still = sprite.addChild(this.createSprite(entry.x, entry.y, entry.image, { anchor: 0.5 }));
      still.scale.set(entry.scale);
      // Measured after scaling: a large frame, 145 high at y 90.5, has its first line at 90.5 +
      // 72.5 + 10 = 173.
      let y = place.y + sprite.height / 2 + 10;
      for (const line of entry.words) {
        const text = this.add.text(place.x, y, line, { ...CAPTION, font: Constant.DEFAULT_FONT }, page);
        fit(text, STEP - 8).anchor.set(0.5, 0);
        y += text.height;
      }
      return { sprite, entry, still, animation: this.createSilPlayer(entry, sprite) };
    });
  }

  private createSilPlayer({ json, x, y, scale, speed }: Entry, frame: Sprite): SilPlayer | undefined {
    if (!json) return undefined;
    const animation = new SilPlayer(this, json, { x, y, playSpeed: speed, isLoop: false, playCount: 2 });
    frame.addChild(animation).scale.set(scale);
    animation.ignoreChildInput = true;
    animation.visible = false;
    const { width, height } = WINDOW;
    // The mask hangs centred on the frame, so whatever moves beyond 114 by 125 is cut off.
    const mask = this.add
      .graphics(-width / 2, -height / 2, frame)
      .beginFill()
      .drawRect(0, 0, width, height);
    animation.mask = mask;
    return animation;
  }
}
