/*
 * Shows the small card that opens for a sentence and waits until it is dropped on a box or closed.
 * One sprite is reused throughout: show fills it and puts it back in its home place, taken reports
 * how it left, and layOn or hide follow. show has to come before taken, which looks at the close
 * button to decide whether closing is possible.
 */
import type { Sprite } from '#stage';
import { dropped, fit, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import table from '../static-resource';

const HOME = { x: 400, y: 170 };
/** Only this part of a card and a box counts, from their corners. */
const PART = 0.6;
export const CARD_TEXT = {
  font: Constant.DEFAULT_FONT,
  fontSize: 20,
  fill: '#000',
  align: 'center',
} as const;

/** Says in short what a sentence tells. It is dragged into a box or closed. */
export class Card {
  readonly #sprite: Sprite;
  readonly #close: Sprite;

  constructor(readonly step: Step) {
    this.#sprite = step.sprite(HOME.x, HOME.y, table.popup, { anchor: 0.5 });
    this.#close = this.#sprite.addChild(step.game.createSprite(146, -71, table.exitButton, { anchor: 0.5 }));
    this.#sprite.visible = false;
  }

  show(text: string, canClose: boolean): void {
    const { game } = this.step;
    // The close button is a child too, so it is spared while the text of the sentence before is
    // destroyed.
    for (const before of this.#sprite.children.filter((part) => part !== this.#close)) before.destroy();
    fit(game.add.text(0, 4, text, CARD_TEXT, this.#sprite), 270, 120).anchor.set(0.5);
    this.#sprite.position.set(HOME.x, HOME.y);
    this.#sprite.visible = true;
    this.#sprite.bringToTop();
    this.#close.visible = canClose;
  }

  /** False when it was closed. */
  taken(asking: Step, box: Sprite): Promise<boolean> {
    return asking.first(
      async (dragging) => {
        await dropped(dragging, { items: [this.#sprite], targets: [box], hits: liesOn, home: 500 });
        return true;
      },
      async (closing) => {
        await closing.pressed(this.#close.visible ? [this.#close] : []);
        return false;
      },
    );
  }

  layOn(box: Sprite): void {
    this.#close.visible = false;
    this.#sprite.position.set(box.x, box.y + 20);
  }

  hide(): void {
    this.#sprite.visible = false;
  }
}

/**
 * Both bounds are cut to 60% before they are compared. For two bounds 100 wide, left edges 59
 * apart still overlap and 60 apart do not.
 */
function liesOn(card: Sprite, box: Sprite): boolean {
  const [a, b] = [card.getBounds(), box.getBounds()];
  return (
    a.x < b.x + PART * b.width &&
    b.x < a.x + PART * a.width &&
    a.y < b.y + PART * b.height &&
    b.y < a.y + PART * a.height
  );
}
