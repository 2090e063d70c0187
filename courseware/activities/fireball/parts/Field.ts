/*
 * Draws the field and keeps what changes on it during a round: the cards on show, their colour and
 * the row of bases. show() swaps the cards and hands the new ones to the caller, who passes a card
 * back to get lights for it. layBases() starts a row at its first base and passBase() moves along
 * it, while baseFlasher is for the base whose turn it is. The lights use the current colour, so
 * they fit the cards of the latest show() and not earlier ones.
 */
import type { Sprite, Text } from '#stage';
import { fit, type Light, otherLook, shuffled, type Sounds, type Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import type { Courseware } from '#framework/core/Courseware';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../static-resource';

export interface Entry {
  word: string;
  sound?: string;
  /** Where the word part begins in it. */
  startIndex?: number;
  isRight?: boolean;
}

export interface WordPart {
  word: string;
  sound: string;
  length: number;
}

export interface Card<E extends Entry = Entry> {
  sprite: SpriteNew;
  label: Text;
  entry: E;
}

const { colors } = table;
const style = { font: 'Century Gothic', fontWeight: 'bold', fontSize: '34pt', fill: colors.white };

/** The glove with the word part, three cards with words, and the bases below them. */
export class Field {
  readonly #game: Courseware;
  readonly #part: WordPart;
  readonly #glove: Sprite;
  readonly #partLabel: Text;
  /**
   * A plain and a lit picture. show() switches colour before it draws, so the first cards are
   * blue.
   */
  #looks = table.redGlow.images;
  #cards: Card[] = [];
  #bases: Sprite[] = [];
  #next = 0;

  constructor(game: Courseware, part: WordPart) {
    this.#game = game;
    this.#part = part;
    game.createSprite(0, 0, table.field);
    this.#glove = game.createSprite(0, 0, table.glove);
    this.#partLabel = game.add.text(120, 275, part.word, style);
    fit(this.#partLabel, 150);
  }

  async slideIn(step: Step) {
    // The label is not part of the glove and would not travel with it, so it is hidden during the
    // move.
    this.#partLabel.visible = false;
    this.#glove.position.set(-800, -600);
    await step.move(this.#glove, { x: 0, y: 0 }, 500);
    this.#partLabel.visible = true;
  }

  get partLight(): Light {
    return otherLook(this.#partLabel, { fill: colors.yellow });
  }

  /** Says something that leads to the word part, which shines as it is heard. */
  sayPart(step: Step, before: Sounds, lit: readonly Light[] = []) {
    const { sound } = this.#part;
    return step.say([before, sound].flat(), { lit: [...lit, { with: sound }, ...lit, this.partLight] });
  }

  /** Shows the next three words, in the other colour. Gives the cards from top to bottom. */
  async show<E extends Entry>(step: Step, entries: readonly E[]): Promise<Card<E>[]> {
    this.#looks = this.#looks === table.blueGlow.images ? table.redGlow.images : table.blueGlow.images;
    const before = this.#cards;
    if (before.length) {
      this.#game.playOneSound(table.pageTurn.sound);
      await Promise.all(before.map(({ sprite }) => step.move(sprite.scale, { y: 0 }, 300)));
      for (const { sprite } of before) sprite.destroy();
    }
    const cards = shuffled(entries).map((entry, i): Card<E> => {
      const sprite = this.#game.createSprite(455, 0, this.#looks[0], { anchor: 0.5 });
      // Worked out while the scale is still 1, as the height would be 0 at scale 0. Cards 100 high
      // stand at 140, 270 and 400.
      sprite.y = i * (sprite.height + 30) + 140;
      const label = this.#game.add.text(0, 0, entry.word, style, sprite);
      label.anchor.set(0.5);
      fit(label, 250);
      return { sprite, label, entry };
    });
    this.#cards = cards;
    await Promise.all(
      cards.map(({ sprite }) => {
        // Later cards unfold where the old ones folded away; the first ones slide in from one
        // point on the right.
        if (before.length) {
          sprite.scale.y = 0;
          return step.move(sprite.scale, { y: 1 }, 300);
        }
        const { x, y } = sprite;
        sprite.position.set(800, 210);
        return step.move(sprite, { x, y }, 300);
      }),
    );
    return cards;
  }

  lightsOf({ sprite, label }: Card): Light[] {
    return [otherLook(sprite, this.#looks[1]), otherLook(label, { fill: colors.yellow })];
  }

  flashersOf({ sprite, label }: Card): Light[] {
    return [
      new TextureFlasher(this.#game, sprite, this.#looks, { duration: 300 }),
      new TextColorFlasher(this.#game, label, [colors.white, colors.yellow], { duration: 300 }),
    ];
  }

  /** The card shines, and in its word the word part. */
  wordPartLights({ sprite, label, entry }: Card): Light[] {
    const from = entry.startIndex ?? 0;
    return [
      otherLook(sprite, this.#looks[1]),
      {
        // For shark with the part ar, startIndex 2 and length 2 give yellow from letter 2 and
        // white again from letter 4, counted from 0.
        start: () =>
          void label.addColor(colors.yellow, from).addColor(colors.white, from + this.#part.length),
        stop: () => void label.clearColors(),
      },
    ];
  }

  layBases(places: readonly { x: number; y: number }[]) {
    // An empty list of places just clears the row.
    for (const base of this.#bases) base.destroy();
    this.#bases = places.map(({ x, y }) => this.#game.createSprite(x, y, table.homeplate.images[0]));
    this.#next = 0;
  }

  /** Goes on to the next base; one that was not earned stays dark. */
  passBase(isEarned: boolean) {
    // Past the last base there is nothing to light, but the count still goes on.
    if (isEarned) this.#bases[this.#next]?.loadTexture(table.homeplate.images[1]);
    this.#next++;
  }

  get baseFlasher(): Light[] {
    const base = this.#bases[this.#next];
    // Gives no light once the row is used up.
    return base ? [new TextureFlasher(this.#game, base, table.homeplate.images, { duration: 300 })] : [];
  }
}
