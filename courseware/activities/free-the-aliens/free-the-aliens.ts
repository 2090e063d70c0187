/*
 * Runs up to three rounds of introduction, game and celebration. The spaceship handles the aliens
 * and reports each tap as right or wrong; the dashboard turns that into stars and a pointer level,
 * and also runs the clock. A round's game ends with whichever comes first, the full board or the
 * end of the time. Ship, cover and dashboard are made once and reused, so each round first puts
 * them back to their starting state.
 */
import type { Group, Sprite } from '#stage';
import { Activity, leave, type Media, pauseOnly, prompt, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { Dashboard } from './parts/Dashboard';
import { type Rules, SpaceShip } from './parts/SpaceShip';
import table from './static-resource';

interface Lesson extends Rules {
  /** Milliseconds. */
  gameTime: number;
}

const GAMES = 3;
const { image, sound } = table;

/** Aliens with letters look out of a spaceship. Those with the letter that is asked for come free. */
export default class FreeTheAliens extends Activity<Lesson> {
  /**
   * Works from the lesson alone, before there is an instance: the sound of the letter comes from
   * the lesson, the rest from the table.
   */
  static media = ({ letter }: Lesson): Media => ({
    sounds: [Object.values(sound), letter.sound],
    images: [Object.values(image), ...table.alien.map((kind) => Object.values(kind))],
    cutOuts: [...table.sprite, table.pointer, table.lightBottom, table.lightTop],
    atlases: [{ image: table.cap, frames: table.cap }],
  });

  /** The spaceship with all its caps closed, before and after each game. */
  #cover!: Sprite;
  /** Behind the spaceship. */
  #party!: Group;
  #ship!: SpaceShip;
  #dashboard!: Dashboard;

  /**
   * Without letters there is nothing for the aliens to show.
   */
  protected override canPlay() {
    return this.data.letters.length > 0;
  }

  protected async play(step: Step) {
    // Later sprites are drawn over earlier ones, so the background has to come first. The cover
    // waits just above the stage.
    this.createSprite(0, 0, image.bg);
    this.#cover = this.createSprite(0, -this.height, image.allClose);
    this.#party = this.add.group();
    this.#ship = new SpaceShip(this);
    this.#dashboard = new Dashboard(this);
    this.showLights();

    // The loop has no end of its own. It goes on when `celebrate` is over, which means a replay,
    // and the third game doesn't offer one.
    for (let game = 1; ; game++) {
      this.#ship.group.visible = false;
      // Drops the answers of the game before, so that the points are those of the last game
      // played.
      this.buriedPointData.qusitionList = [];
      this.#dashboard.reset();
      pauseOnly(step);
      await this.introduce(step);
      await step.run((playing) => this.playGame(playing));
      await step.run((party) => this.celebrate(party, game < GAMES));
    }
  }

  /** Lamps in the corners. */
  private showLights() {
    const bottom = 0.847 * this.height;
    for (const [name, y] of [
      [table.lightBottom, bottom],
      [table.lightTop, 0],
    ] as const)
      for (const x of [0, this.width]) {
        const light = new SilPlayer(this, name, { x, y, playSpeed: 100, autoPlay: true });
        light.ignoreChildInput = true;
        // The lamp at the right edge is the left one mirrored; x is 0 for the left one, which
        // skips this.
        if (x) light.scale.x = -1;
      }
  }

  private async introduce(step: Step) {
    const { letter } = this.data;
    // Not awaited, so the cover slides down while the voice speaks. The real ship appears when the
    // cover has landed in its place.
    void step.move(this.#cover, { y: 0 }, 1000).then(() => (this.#ship.group.visible = true));
    this.playOneSound(sound.start);
    await step.say([sound.warning, sound.free]);
    await prompt(step, { say: [sound.justClick, letter] });
    await step.say(sound.hurryBeforeTimerStop, { lit: [this.#dashboard.timeLight] });
    await step.say([sound.thereIsNoMuchTime, sound.thereIsNoMuchTime, sound.justClick, letter]);
  }

  /** Ends with the time, or with the last star. */
  private async playGame(step: Step) {
    const { letter, gameTime } = this.data;
    const music = this.playSoundLoop(sound.background);
    music.play();
    // Tied to the step, so the music stops whichever way the game ends.
    step.atEnd(() => music.stop());
    // The first branch resolves with the last star and the second with the last tick; the caps are
    // closed after either.
    await step.first<void>(
      (game) =>
        new Promise((resolve) =>
          this.#ship.startGame(game, this.data, (isRight) => {
            if (!isRight) {
              this.#dashboard.wrong();
              this.playOneSound(sound.wrong);
              return;
            }
            // Not awaited, so the game goes on while the letter is spoken.
            void step.say(letter);
            this.#dashboard.right();
            // True for star 33, which ends the game before the time does.
            if (this.#dashboard.addStar()) resolve();
          }),
        ),
      (clock) => this.#dashboard.countDown(clock, gameTime),
    );
    await this.#ship.closeAll(step);
  }

  /** Over when the child wants to play again. */
  private async celebrate(step: Step, canReplay: boolean) {
    // The caps have just been closed, so the cover with its closed caps can stand in for the ship.
    this.#ship.group.visible = false;
    pauseOnly(step);
    await step.say([sound.terrific, this.data.letter]);
    this.#party.add(step.sprite(0, 0, image.light));
    const aliens = table.sprite.map((name, e) => {
      const alien = new SilPlayer(this, name, { ...placeInParty(e), playSpeed: 19, autoPlay: true });
      alien.ignoreChildInput = true;
      return this.#party.add(step.own(alien));
    });
    await step.wait(200);
    // Runs beside the lines below: the cover rises and the child may choose while the aliens are
    // still dancing.
    void step.wait(5000).then(() => aliens.forEach((alien) => alien.destroy()));
    // Back to where `introduce` expects it for the next round.
    await step.move(this.#cover, { y: -this.height }, 1000);
    this.#party.add(step.sprite(400, 110, image.praise, { anchor: 0.5 }));
    if (canReplay) {
      await leave(step, {
        say: [sound.reStart, sound.clickLetsGo],
        lit: ['replay', { with: sound.clickLetsGo }, 'exit'],
        replay: true,
      });
    } else {
      await leave(step, { say: sound.letsGo, flash: 'heard' });
    }
  }
}

/**
 * Indexed by the alien's place in `table.sprite`. There are 12 values; a thirteenth alien would
 * get NaN as its y.
 */
const HEIGHTS = [0.02, 0.1, 0.12, 0.1, 0.2, 0.05, 0.07, 0.1, 0.15, 0.12, 0.09, 0.07];

function placeInParty(e: number) {
  // Aliens 0 and 2 have places of their own, the others stand 0.05 apart: number 4 gets 0.3, so x
  // = 240 and y = 600 * (0.55 - 0.2) = 210. It has to be `??`, as the 0 of the first alien is a
  // real value.
  const x = { 0: 0, 2: 0.86 }[e] ?? 0.05 * e + 0.1;
  return { x: 800 * x, y: 600 * (0.55 - HEIGHTS[e]) };
}
