/*
 * A drawer whose arrow opens and closes it, and whose props stay on the stage once dragged out.
 * #left decides what the drawer still rules: props in it are shown and hidden with the panel,
 * those taken are not. Opening, closing and hiding go through #show, which keeps the open flag,
 * the arrow, the panel and the props in agreement.
 */
import type { Sprite } from '#stage';
import type { Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import table from './static-resource';

const CLOSED = 570;
const OPEN = 430;
const ROOM = { width: 100, height: 60 };

/** Holds three props, which can be dragged out and put anywhere until it is hidden. */
export class PropTray {
  readonly #step: Step;
  readonly #tray: SpriteNew;
  readonly #arrow: Sprite;
  readonly #panel: SpriteNew;
  /** Those that still lie in it. */
  readonly #left: Set<SpriteNew>;
  #isOpen = false;

  /** `taken` is called whenever a prop is taken. Its input ends with the step. */
  constructor(step: Step, taken: () => void) {
    const { game } = step;
    const { trayImage, position } = table;
    this.#step = step;
    const [panelX, panelY] = position.prop_tray_panel;
    this.#panel = game.createSprite(panelX, panelY, trayImage.prop_tray_panel, { anchor: 0.5 });
    const [x, y] = position.prop_tray;
    this.#tray = game.createSprite(x, y, trayImage.prop_tray, { anchor: 0.5 });
    this.#arrow = this.#tray.addChild(game.createSprite(0, 0, trayImage.tray_arrow, { anchor: 0.5 }));
    this.#left = new Set(
      trayImage.option.map((image, i) => {
        const [x, y] = position.option[i];
        const prop = game.createSprite(x, y, image, { anchor: 0.5 });
        // Fits each prop into the room with its proportions kept: the football of 90 by 90 gets 60
        // / 90, about 0.67.
        prop.scale.set(Math.min(ROOM.width / prop.width, ROOM.height / prop.height));
        this.#openProp(prop, taken);
        return prop;
      }),
    );
    this.#show(false);
    step.whenPressed([this.#arrow], () => this.#slide(!this.#isOpen), { on: 'release' });
  }

  hide(): void {
    this.#show(false);
    this.#tray.visible = false;
  }

  #openProp(prop: SpriteNew, taken: () => void) {
    // Runs on each drag update, so it has to bear being repeated. The prop leaves #left before the
    // slide, as #show(false) would hide it otherwise.
    const take = () => {
      this.#left.delete(prop);
      prop.scale.set(1);
      if (this.#isOpen) this.#slide(false);
    };
    prop.inputEnabled = true;
    prop.drag = { byCentre: true, toTop: true };
    prop.events.onDragStart.add(taken);
    prop.events.onDragUpdate.add(take);
    this.#step.atEnd(() => {
      prop.inputEnabled = false;
      prop.drag = null;
    });
  }

  #slide(isOpen: boolean) {
    this.#show(isOpen);
    void this.#step.move(this.#tray, { y: isOpen ? OPEN : CLOSED }, 10);
  }

  #show(isOpen: boolean) {
    this.#isOpen = isOpen;
    // Flipped while closed, so that the arrow shows the way the tray will move.
    this.#arrow.scale.y = isOpen ? 1 : -1;
    this.#panel.visible = isOpen;
    for (const prop of this.#left) prop.visible = isOpen;
    // Once the last prop is taken, the tray goes away together with its arrow.
    if (!this.#left.size) this.#tray.visible = false;
  }
}
