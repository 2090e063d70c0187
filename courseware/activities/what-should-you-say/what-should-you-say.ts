/*
 * Runs a lesson page by page: the child watches three films of one picture, then chooses the one
 * whose phrase fits. After the opening, play gives each page its own step in loopGame, which
 * shuffles the films, has them watched and then calls choose for each try. A wrong film is covered
 * and taken out of the choice; after two misses the child is led to the one that is left. The
 * check button and the points are made in play before the first page, and all pages share them.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  aside,
  ask,
  chosen,
  draw,
  film,
  leave,
  type Media,
  opening,
  pauseOnly,
  Points,
  prompt,
  question,
  shuffled,
  type Step,
  watchList,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Option {
  /** The phrase, and somebody who says it. */
  singleSound: string;
  fullVideo: string;
}

interface Page {
  img: string;
  /** Three; the first one is right. */
  video: Option[];
}

interface Lesson {
  videoSource: Page[];
}

/**
 * The middles of the three tiles from left to right. Its length is also the number of films a page
 * must have.
 */
const PLACES = [200, 400, 600];
const COVER = 0x373c42;
const LOADING = { font: '35px Century Gothic', fontWeight: 'bolder', fill: '#000' };

/** What to say when something happens: three films to watch, one of them to choose. */
export default class WhatShouldYouSay extends Activity<Lesson> {
  static media = ({ videoSource }: Lesson): Media => {
    const options = videoSource.flatMap(({ video }) => video);
    return {
      sounds: [table.soundSource, table.encourage, options.map(({ singleSound }) => singleSound)],
      images: [table.imgSource, videoSource.map(({ img }) => img)],
      videos: [table.videoSound, ...options.map(({ fullVideo }) => fullVideo)],
    };
  };

  #points!: Points;
  #submit!: Sprite;

  /**
   * loopGame reads PLACES[i] for each film of a page, so a fourth film would get no place, and
   * with only two, a second miss would leave no tile for the final prompt.
   */
  protected override canPlay() {
    return this.data.videoSource.every(({ video }) => video.length === PLACES.length);
  }

  protected async play(step: Step) {
    const { videoSource } = this.data;
    this.createSprite(0, 0, 'tbg');
    this.createSprite(400, 200, 'mainVideoPlace', { anchor: 0.5, width: 480, height: 310 });
    this.createSprite(80, 375, 'plate', { width: 640, height: 200 });
    this.#points = new Points(this, videoSource.length, 'red', { height: 580 });
    // Stays invisible until a page reaches its question. loopGame then sets it to 0.5, a chosen
    // film to 1, and the end of a try back to 0.5.
    this.#submit = this.createSprite(690, 200, 'grayChooseQuestion', {
      anchor: 0.5,
      width: 70,
      height: 70,
      alpha: 0,
    });

    this.#submit.name = 'check';

    await opening(step, {
      still: (title) => {
        title.sprite(401, 200, 'whatShouldYouSay', { anchor: 0.5 });
        for (const x of PLACES) {
          title.sprite(x, 474, 'whiteSpacePlace', { anchor: 0.5 });
          title.sprite(x, 474, 'stageBnt', { anchor: 0.5 });
        }
      },
      say: 'whatShouldYouSay',
      films: [table.videoSound],
    });
    // The index picks the point to mark and tells loopGame which page is the last.
    for (const [index, page] of videoSource.entries())
      await step.run((turn) => this.loopGame(turn, page, index));
    this.createSprite(401, 200, 'praise', { anchor: 0.5 });
    await leave(step, { say: 'letsGo', flash: 'steady', told: 'meanwhile' });
  }

  private async loopGame(step: Step, page: Page, index: number) {
    const picture = step.sprite(401, 200, page.img, { anchor: 0.5, width: 417, height: 279 });
    picture.visible = false;
    // Only the places on the stage follow this order. The right film is still found as
    // page.video[0], so the lesson's own order must be kept.
    const options = shuffled(page.video);
    const tiles: Sprite[] = options.map((_, i) =>
      this.createSprite(PLACES[i], 474, page.img, { anchor: 0.5, width: 180, height: 140 }),
    );
    let isEnd = false; // the last tiles stay when they were answered right
    // isEnd is read when the step ends, not here, so setting it further down still counts. The
    // tiles are made on the activity and not through the step, which is why they are removed by
    // hand.
    step.atEnd(() => isEnd || this.util.batchDestroy(...tiles));
    // Tile i was made from options[i], so both lists must keep the same order.
    const optionOf = (tile: Sprite) => options[tiles.indexOf(tile)];
    const isRight = (tile: Sprite) => optionOf(tile) === page.video[0];

    await step.say('oneofthisvideo', { lit: tiles.map((tile) => this.borderOf(tile)) });
    await watchList(step, tiles, {
      asked: { say: 'clickHere' },
      light: (tile) => this.borderOf(tile),
      show: (tile, showing) => this.createVideo(showing, optionOf(tile)),
    });

    // The tiles that can still be chosen. A miss takes one out, so three become two and then one.
    // The right tile is never taken out, hence it is the one that remains.
    const open = new Set(tiles);
    this.#submit.alpha = 0.5;
    const { answer, right } = await question(step, {
      ask: () => ({ say: 'choosethevideo', lit: [...open].map((tile) => this.borderOf(tile)) }),
      answer: (asking) => this.choose(asking, [...open], optionOf, picture),
      isRight,
      wrong: [
        async (tile, judged) => {
          open.delete(tile);
          picture.visible = false;
          const { x, y, width, height } = tile.getBounds();
          const cover = this.add.graphics(x, y).beginFill(COVER, 0.9).drawRect(0, 0, width, height);
          // Owned by the page's step and not by judged, so the cover still lies on the tile during
          // the next try.
          step.own(cover);
          // After the first miss two tiles are open and the child hears the right phrase as a tip.
          // After the second only one is left, and the prompt chooseThisOne follows instead.
          if (open.size > 1) await judged.say(['wrongSound', 'rightTips', page.video[0].singleSound]);
        },
      ],
      tries: 2,
      mark: (misses, isFound) => this.#points.mark(index, misses, isFound),
    });
    this.#submit.alpha = 0;
    pauseOnly(step);
    if (right) {
      // Of three pages this holds for index 2 only, so the tiles stay on the stage behind the
      // closing praise.
      isEnd = index + 1 === this.data.videoSource.length;
      await step.say(['correctSound', draw(table.encourage)]);
      await this.createVideo(step, optionOf(answer));
      return;
    }
    // Reached after two misses, when the set holds just the right tile. Nothing else is accepted
    // as a press.
    const [last] = open;
    await ask(step, { say: 'chooseThisOne' }, (asking) => {
      asking.light(this.borderOf(last));
      return asking.pressed([last]);
    });
    await step.say('correctSound4');
    await this.createVideo(step, optionOf(last));
  }

  /** A pressed film says its phrase; then it can be watched once more in the middle. */
  private choose(asking: Step, tiles: Sprite[], optionOf: (tile: Sprite) => Option, picture: Sprite) {
    const borders = new Map(tiles.map((tile) => [tile, asking.own(this.createBorder(tile))]));
    const playButton = asking.sprite(picture.x, picture.y, 'stageBnt', { anchor: 0.5 });
    playButton.visible = false;
    let choice: Option | undefined;
    let watching: Step | undefined;
    asking.whenPressed([playButton], async (_, press) => {
      // Nothing can be played before a film was chosen in this try.
      if (!choice) return;
      // Kept so that choosing another film can end the one that is running.
      watching = press;
      playButton.visible = false;
      this.#submit.inputEnabled = false;
      // Undoes the two lines above when the film is over, also when heard ends it early.
      press.atEnd(() => {
        playButton.visible = true;
        this.#submit.inputEnabled = true;
      });
      aside(press);
      await this.createVideo(press, choice);
    });
    const loading = asking.own(this.add.text(400, 200, 'Loading...', LOADING));
    loading.anchor.set(0.5);
    loading.visible = false;
    /** While a phrase is heard, no other film can be chosen. */
    const close = (isClosed: boolean) => {
      loading.visible = isClosed;
      // The picture and the loading text share the middle of the stage, so one is hidden while the
      // other shows.
      picture.visible = !isClosed;
      for (const tile of tiles) {
        tile.inputEnabled = !isClosed;
        // While closed, a tile with a visible border keeps its full opacity and the others are
        // dimmed to 0.5.
        tile.alpha = isClosed && !borders.get(tile)?.visible ? 0.5 : 1;
      }
    };
    // The same tiles and button serve the next try, so they must not stay dimmed or lit from this
    // one.
    asking.atEnd(() => {
      this.#submit.alpha = 0.5;
      for (const tile of tiles) tile.alpha = 1;
    });
    return chosen(asking, {
      options: tiles,
      look: (tile, state) => void (borders.get(tile)!.visible = state === 'chosen'),
      heard: async (tile, pick) => {
        // Has to come before playButton is hidden, because the end of a running film makes that
        // button visible again.
        watching?.end();
        choice = optionOf(tile);
        playButton.visible = false;
        this.#submit.alpha = 1;
        close(true);
        await pick.until(prompt(asking, { say: choice.singleSound, told: 'meanwhile' }));
        close(false);
        playButton.visible = true;
      },
      confirm: this.#submit,
      looks: ['grayChooseQuestion', 'blueChooseQuestion', 'yellowChooseQuestion'],
    });
  }

  private createVideo(step: Step, { fullVideo }: Option) {
    // Lies over the picture in the middle, whose top edge is at 200 - 279 / 2 = 60.5 and which has
    // the same height.
    return film(step, { video: fullVideo, x: 194, y: 60.5, width: 420, height: 279 });
  }

  private createBorder({ x, y }: Sprite) {
    // Ten pixels wider and higher than a tile of 180 by 140, so it stands out by five on each
    // side. It starts hidden, and the callers decide when it shows.
    const border = this.createSprite(x, y, 'videoBorder', { anchor: 0.5, width: 190, height: 150 });
    border.visible = false;
    return border;
  }

  /** A border that blinks. */
  private borderOf(tile: Sprite) {
    // Made anew at each start and destroyed at stop, so one light can be started again. A stop
    // without a start does nothing.
    let border: Sprite | undefined;
    let blink: ObjectPropertyFlasher<Sprite, 'visible'> | undefined;
    return {
      start: () => {
        border = this.createBorder(tile);
        blink = new ObjectPropertyFlasher(this, border, 'visible', [false, true], { duration: 300 });
        blink.start();
      },
      stop: () => {
        // The flasher stops first, since it would otherwise go on setting visible on a destroyed
        // sprite.
        blink?.stop();
        border?.destroy();
      },
    };
  }
}
