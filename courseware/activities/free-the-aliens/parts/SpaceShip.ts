import type { Group } from '#stage';
import { draw, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import type { Courseware } from '#framework/core/Courseware';
import table from '../static-resource';
import { Cap } from './Cap';

export interface Rules {
  letter: { letter: string; sound: string };
  /** Those that the aliens show; each comes as often as it stands here. */
  letters: string[];
  /** Milliseconds from one alien to the next. */
  frequency: number;
  /** When more caps than this are open, no alien comes. */
  max: number;
  /** Milliseconds that an alien waits. */
  life: number;
}

const FONT = `bold 56px ${Constant.DEFAULT_FONT}`;

/** Aliens with letters look out of its windows. */
export class SpaceShip {
  readonly group: Group;
  readonly #game: Courseware;
  readonly #caps: Cap[];
  /** Between the inside and the hull. */
  readonly #inside: Group;
  /** Freed aliens float before it. */
  readonly #outside: Group;
  readonly #used = new Set<Cap>();

  constructor(game: Courseware) {
    this.#game = game;
    this.group = game.add.group();
    this.group.add(game.createSprite(0, 0, table.image.shipInside));
    this.#inside = game.add.group(this.group);
    const lids = game.add.group(this.group);
    this.#caps = table.caps.map((place) => new Cap(game, lids, place));
    this.group.add(game.createSprite(0, 0, table.image.shipHull));
    this.#outside = game.add.group(this.group);
  }

  /** Aliens come until the step ends. `judge` hears of each click. */
  startGame(step: Step, rules: Rules, judge: (isRight: boolean) => void) {
    void this.#addAlien(step, rules, judge);
    step.every(rules.frequency, () => void this.#addAlien(step, rules, judge));
  }

  async closeAll(step: Step) {
    await Promise.all([...this.#used].map((cap) => cap.close(step)));
    this.#used.clear();
  }

  async #addAlien(step: Step, { letter, letters, max, life }: Rules, judge: (isRight: boolean) => void) {
    const free = this.#caps.filter((cap) => !this.#used.has(cap));
    if (this.#used.size > max || !free.length) return;
    const kind = draw(table.alien);
    const word = draw(letters);
    const cap = draw(free);
    this.#used.add(cap);
    await cap.open(step);

    const isTarget = word === letter.letter;
    const record = { errCount: 1 };
    if (isTarget) this.#game.buriedPointData.qusitionList.push(record);
    const { x, y } = cap.point;
    const isClicked = await step.run((standing) => {
      const board = this.#inside.add(standing.sprite(x, y, kind.board, { anchor: 0.5 }));
      this.#game.add.text(0, 0, word, { font: FONT }, board).anchor.set(0.5);
      return standing.first(
        (click) => click.pressed([board]).then(() => true),
        (clock) => clock.wait(life).then(() => false),
      );
    });
    if (isClicked) judge(isTarget);
    if (isClicked && isTarget) {
      record.errCount = 0;
      const alien = this.#outside.add(step.sprite(x, y, kind.alien, { anchor: 0.5 }));
      await step.move(alien, { y: y + 600 }, 1000);
      alien.destroy();
    }
    await cap.close(step);
    this.#used.delete(cap);
  }
}
