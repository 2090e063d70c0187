/*
 * Lets a child drag things from a column into a picture, first on request and then freely for a
 * limited time. `play` creates stacked copies of each word, asks for each word once in shuffled
 * order through `askFor`, then hands over to `playFreely`. Both use the same `dropped` helper and
 * the shared `#copies`. Whether a copy is placed is not stored anywhere: it is read from the
 * sprite's x, which also sets its size on each frame.
 */
import type { Graphics } from '#stage';
import {
  Activity,
  dropped,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Word {
  pic: string;
  sound: string;
  /** In the column and in the picture. */
  scale1: number;
  scale2: number;
}

interface Lesson {
  bg: string;
  /** The kind of the words, spoken. */
  type: string;
  /** Copies of each word. */
  picNum: number;
  words: Word[];
}

/**
 * `home` is the place in the column to which the eraser returns the sprite.
 */
interface Copy {
  sprite: SpriteNew;
  word: Word;
  home: { x: number; y: number };
}

/**
 * Words stand 110 apart: the first at y 80, the second at 190.
 */
const COLUMN = { x: 70, y: 80, step: 110 };
/** From here on a copy grows; right of `scene` it is in the picture. */
const GROWS = 80;
const SCENE = GROWS + 110;
const HOME_MS = 300;
const PLAY = 30_000;

/** Things are moved into a picture: first those that are asked for, then whatever the child likes. */
export default class ExploreEverydayWords extends Activity<Lesson> {
  static media = ({ bg, type, words }: Lesson): Media => ({
    sounds: [table.soundSource, type, words.map(({ sound }) => sound)],
    images: [table.imgSource, bg, words.map(({ pic }) => pic)],
  });

  #copies: Copy[] = [];
  #scene!: Graphics;

  protected override canPlay() {
    return this.data.words.length > 0 && this.data.picNum > 0;
  }

  protected async play(step: Step) {
    const { bg, type, words } = this.data;
    pauseOnly(step);
    await step.run((opening) => {
      opening.sprite(0, 0, 'title');
      return opening.say('exploreEverydayWords');
    });
    this.createSprite(0, 0, bg);
    // Fully transparent, it serves as the drop target for everything right of the column.
    this.#scene = this.add
      .graphics(SCENE)
      .beginFill(0, 0)
      .drawRect(0, 0, this.width - SCENE, this.height);
    this.createSprite(0, 0, 'panel');
    this.#copies = words.flatMap((word, i) => this.createWord(word, COLUMN.y + COLUMN.step * i));
    // Runs on each frame, so the size also follows while a copy is dragged or glides home.
    step.eachFrame(() => this.#copies.forEach(fitToPlace));
    await step.say(['lookAtThesePicturesOf', type], {
      lit: this.#copies.map(({ sprite }) => this.flash(sprite)),
    });
    this.playSoundLoop('bg', 0.3).play();
    for (const [i, word] of shuffled(words).entries()) await this.askFor(step, word, i === 0);
    await this.playFreely(step);
    this.createSprite(460, 130, 'praise', { anchor: 0.5 });
    await leave(step, { say: 'clickLetsGo' });
  }

  private async askFor(step: Step, word: Word, isFirst: boolean) {
    const inColumn = this.#copies.filter(({ sprite }) => sprite.x < SCENE);
    // Words with a copy already in the picture. Their remaining copies can't be dragged until free
    // play.
    const placed = new Set(this.#copies.filter((copy) => !inColumn.includes(copy)).map((copy) => copy.word));
    const say = isFirst ? ['moveThe', word.sound] : ['nowMoveThe', word.sound, 'intoTheScene'];
    // Copies of a word lie on one spot, and the last one created is on top, so that is the one to
    // flash.
    const hinted = inColumn.filter((copy) => copy.word === word).at(-1);
    await question(step, {
      ask: (misses) => ({
        say,
        told: misses ? 'onRequest' : 'first',
        remind: { say: ['nowMoveThe', word.sound, 'intoYourScene'] },
      }),
      answer: (asking, misses) => {
        // The hint comes from the second mistake on.
        if (misses > 1 && hinted) asking.light(this.flash(hinted.sprite));
        return this.dropped(
          asking,
          inColumn.filter((copy) => !placed.has(copy.word)),
          ({ word: taken }, drag) => {
            for (const { sprite, word: other } of inColumn)
              if (other === taken) drag.light(otherLook(sprite, { alpha: 0.001 }));
          },
        );
      },
      isRight: ({ item }) => item.word === word,
      wrong: [
        (drop, judged) => {
          // Not awaited, so the correction is spoken while the thing glides back.
          void step.say(['wrongSound', 'moveThe', word.sound]);
          return drop.back(judged, HOME_MS);
        },
      ],
    });
    await step.say('rightSound');
  }

  /** Until the time is over. The eraser brings everything home. */
  private async playFreely(step: Step) {
    const eraser = this.createSprite(170, 530, 'eraser', { anchor: 0.5 });
    eraser.visible = false;
    pauseOnly(step);
    await step.say(['nowYouCanPutMorePictureOf', this.data.type]);
    eraser.visible = true;
    await prompt(step, { say: 'clickHereToDragPictureIntoTheScene', lit: [this.flash(eraser)] });
    // The endless loop has no exit of its own; the clock ends the free play.
    await step.first<void>(
      async (playing) => {
        for (;;) {
          const erased = await playing.first<boolean>(
            (moving) =>
              this.dropped(moving, this.#copies, ({ word }) => void playing.say(word.sound)).then(
                () => false,
              ),
            (waiting) => waiting.pressed([eraser]).then(() => true),
          );
          // A finished drop only starts the next round; the eraser alone goes on to the reset.
          if (!erased) continue;
          void playing.say('clearSound');
          for (const { sprite, home } of this.#copies) sprite.position.set(home.x, home.y);
        }
      },
      (clock) => clock.wait(PLAY),
    );
    eraser.destroy();
  }

  /** A copy that is let go in the picture stays there; the others glide home. */
  private dropped(asking: Step, items: readonly Copy[], taken: (copy: Copy, drag: Step) => void) {
    return dropped<Copy, Graphics>(asking, {
      items,
      targets: [this.#scene],
      home: HOME_MS,
      taken,
    });
  }

  private createWord(word: Word, y: number): Copy[] {
    // All copies start on the same spot, so the column looks as if it held one of each.
    return Array.from({ length: this.data.picNum }, () => {
      const home = { x: COLUMN.x, y };
      const sprite = this.createSprite(home.x, y, word.pic, { anchor: 0.5 });
      return { sprite, word, home };
    });
  }

  private flash(sprite: SpriteNew) {
    const shine = [[this.FiltersObject.shinyFilter], []];
    return new ObjectPropertyFlasher(this, sprite, 'miravoFilters', shine, { duration: 300 });
  }
}

/** It grows on its way from the column into the picture. */
function fitToPlace({ sprite, word: { scale1, scale2 } }: Copy) {
  // 0 in the column, 1 in the picture, held within that range. At x 135 it is (135 - 80) / 110 =
  // 0.5, so scales of 1 and 2 give 1.5; at x 70 the negative value becomes 0.
  const way = Math.min(1, Math.max(0, (sprite.x - GROWS) / (SCENE - GROWS)));
  sprite.scale.set(scale1 + (scale2 - scale1) * way);
}
