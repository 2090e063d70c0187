/*
 * Draws a fixed number of drifting shapes over a scene. show replaces them for a new scene, and
 * step, called again and again with the running time, moves them and brings them back at the
 * opposite edge.
 */
import { type Game, type Graphics, Group, page } from '#stage';

/** What is in the air, by scene: petals, snow and leaves. */
const kinds: ({ colours: number[]; long: number } | undefined)[] = [
  { colours: [0xffc4d8, 0xffe3ec], long: 14 },
  { colours: [0xffc4d8, 0xffe3ec], long: 14 },
  { colours: [0xffffff], long: 9 },
  undefined,
  { colours: [0xe2472c, 0xf7c13c, 0xff9440], long: 20 },
];
const COUNT = 16;

/** A few petals, flakes or leaves that sink over a scene. */
export class Weather extends Group {
  #falling: { shape: Graphics; speed: number; phase: number }[] = [];
  #area: { width: number; height: number };

  constructor(game: Game, area: { width: number; height: number }) {
    super(game);
    this.#area = area;
  }

  show(scene: number): void {
    this.clean();
    // Emptied together with the group, so that step no longer moves the shapes of the former
    // scene.
    this.#falling = [];
    const kind = kinds[scene];
    if (!kind || !this.game) return;
    for (let i = 0; i < COUNT; i++) {
      const { width, height } = this.#area;
      const shape = this.game.add.graphics(page.random() * width, page.random() * height, this);
      const size = kind.long * (0.6 + 0.6 * page.random());
      shape.beginFill(kind.colours[i % kind.colours.length], 0.9);
      // Kinds with several colours become flat ellipses, the one with a single colour round
      // flakes.
      shape.drawEllipse(0, 0, size / 2, kind.colours.length > 1 ? size / 4 : size / 2);
      this.#falling.push({ shape, speed: 0.5 + 0.6 * page.random(), phase: 7 * page.random() });
    }
  }

  step(seconds: number): void {
    const { width, height } = this.#area;
    for (const { shape, speed, phase } of this.#falling) {
      shape.y = (shape.y + speed) % height;
      // Adding width keeps the remainder positive: from 0 a sway of -0.7 leads to width - 0.7, not
      // to -0.7.
      shape.x = (shape.x + width + 0.7 * Math.sin(seconds + phase)) % width;
      shape.rotation = seconds * speed + phase;
    }
  }
}
