import type { Sprite, Text } from '#stage';
import { fit, type Light, type Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table, { looks } from './static-resource';

/** The parts of a word: its beginning, its base and its ending. */
export interface Parts {
  /** The options of each row; an empty one is not shown. */
  chooseItem: string[][];
  /** The right ones; empty where the word has no such part. */
  answer: string[];
}

export interface Row {
  box: Sprite;
  looks: [plain: string, raised: string];
  x: number;
  options: Text[];
  right?: Text;
  choice?: Text;
  isNeeded: boolean;
}

export const COLOURS = {
  chosen: '#00CFD9',
  normal: '#000000',
  pressed: '#FFA500',
  locked: '#7F7F7F',
  changed: '#FEA708',
};
export const font = 'Century Gothic';
const LINE = { x: 56, y: 436, width: 276 };
const LIST = { x: 544, mark: 494, y: 85, gap: 45, width: 232 };
const BELTS = ['', 'Yellow', 'Orange', 'Green', 'Blue', 'Black'];
const TALLEST = 300;

/** Three rows of word parts, the word that they make, and a list of the words that were made. */
export class WordScreen {
  readonly rows: Row[];
  readonly check: SpriteNew;
  readonly beltLight: Light;
  readonly #step: Step;
  readonly #belt: Sprite;
  readonly #mask: Sprite;
  readonly #markers: Sprite[];
  readonly #listed: Text[] = [];
  readonly #style: { fontSize: number; lineHeight: number };
  #options?: Step;
  #line?: Step;

  constructor(step: Step, pages: number, level: number, fontSize = 30, lineHeight = fontSize + 2) {
    const { game } = step;
    this.#step = step;
    this.#style = { fontSize, lineHeight };
    game.createSprite(0, 0, table.questionBg);
    game.createSprite(800, 0, table.questionBg).scale.x = -1;
    const bottom = (look: { x: number; y: number; image: string }) =>
      game.createSprite(look.x, look.y, look, { anchor: [0, 1] });
    bottom(table.bottomBg);
    game.createSpriteForObj(table.newWord);
    this.rows = ([table.prefix, table.baseWord, table.suffix] as const).map((look, i) => ({
      box: game.createSprite(look.x, look.y, look, { anchor: 0.5 }),
      looks: [look.image, [table.prefixHover, table.baseWordHover, table.suffixHover][i].image],
      x: [95, 256, 400][i],
      options: [],
      isNeeded: false,
    }));
    game.createSpriteForObj(table.writeBg);
    this.check = game.createSpriteForObj(table.confirmBtn) as SpriteNew;
    this.check.name = 'check';
    this.#mask = bottom(table.bottomMask);
    const belt = BELTS[level] ?? '';
    const lit = [looks[`bottomBgCenter${belt}`].image, looks[`bottomHoverBgCenter${belt}`].image];
    this.#belt = game.createSprite(399, 557, lit[0], { anchor: 0.5 });
    this.beltLight = new TextureFlasher(game, this.#belt, lit, { duration: 300 });
    this.#markers = Array.from({ length: pages }, (_, i) =>
      game.createSprite(table.pageBtn.x + 70 * i, table.pageBtn.y, table.pageBtn),
    );
    this.dim(true);
    this.showCheck(false);
  }

  get checkLight(): Light {
    const images = [table.confirmBtn.image, table.confirmBtnHover.image];
    return new TextureFlasher(this.#step.game, this.check, images, { duration: 300 });
  }

  /** It looks open, or grey. */
  showCheck(isOpen: boolean): void {
    this.check.miravoFilters = isOpen ? [] : [this.#step.game.FiltersObject.grayFilter];
  }

  dim(isDim: boolean): void {
    for (const { box } of this.rows) box.alpha = isDim ? 0.3 : 1;
  }

  /** A raised box is the one to look at. */
  raise(isRaised: boolean, ...rows: Row[]): void {
    for (const { box, looks: images } of rows) {
      box.y = isRaised ? 220 : 225;
      box.loadTexture(images[isRaised ? 1 : 0]);
    }
  }

  /** The options of a word take the place of those before. */
  createWordToSprite({ chooseItem, answer }: Parts, isBold = true): void {
    this.#options?.end();
    const step = (this.#options = this.#step.inner());
    const { fontSize, lineHeight } = this.#style;
    for (const [r, row] of this.rows.entries()) {
      const items = chooseItem[r] ?? [];
      const gap = Math.min(lineHeight + 8, TALLEST / Math.max(items.length, 1));
      const style = { font, fontSize, fontWeight: isBold ? 'bold' : 'normal', fill: COLOURS.normal };
      row.options = items.map((item, j) => {
        const text = step.own(step.game.add.text(row.x, 76 + gap * j, item, style));
        text.anchor.set(0.5, 0);
        return fit(text, row.box.width - 20);
      });
      row.isNeeded = Boolean(answer[r]);
      row.right = row.options.find(({ text }) => text === answer[r]);
      row.choice = undefined;
      row.box.visible = items.length > 0;
    }
  }

  /** The chosen parts beside each other, or a whole word. */
  showAnswerWordText(word?: string, style = {}): Text[] {
    this.#line?.end();
    const step = (this.#line = this.#step.inner());
    const parts = word ? [word] : this.rows.flatMap(({ choice }) => choice?.text ?? []);
    return this.#writeLine(step, parts, word ? 0 : 10, style);
  }

  /** A word in three pieces that touch each other: the middle one changes. */
  showPieces(pieces: string[]): Text[] {
    this.#line?.end();
    return this.#writeLine((this.#line = this.#step.inner()), pieces, 0);
  }

  clearLine(): void {
    this.#line?.end();
  }

  /** The word is on the list. One that stood there is replaced. */
  list(index: number, word: string): Text {
    this.#listed[index]?.destroy();
    const style = { font, fontSize: 30, fontWeight: '100', fill: COLOURS.normal };
    const text = this.#step.game.add.text(LIST.x, LIST.y + LIST.gap * index, word, style);
    return (this.#listed[index] = fit(text, LIST.width));
  }

  /** Shows beside the word and on the belt how it went. */
  mark(index: number, onBelt: { image: string }, onList: { image: string }): void {
    const { game } = this.#step;
    const marker = this.#markers[index];
    const { width, height } = marker;
    marker.addChild(game.createSprite(width / 2, height / 2, onBelt, { anchor: 0.5 }));
    game.createSprite(LIST.mark, LIST.y - 4 + LIST.gap * index, onList);
  }

  /** Where the page's own mark is, from the left. */
  markerOf(index: number): number {
    return this.#markers[index].x;
  }

  /** What rises from the belt comes up behind it. */
  coverFoot(): void {
    for (const sprite of [this.#mask, this.#belt, ...this.#markers]) sprite.bringToTop();
  }

  /** Plays a short animation beside everything else. */
  sparkle(name: 'yun' | 'shou'): void {
    const player: SilPlayer = new SilPlayer(this.#step.game, table[name].json, {
      isLoop: false,
      autoPlay: true,
      playSpeed: 5,
      onStop: () => player.destroy(),
    });
  }

  #writeLine(step: Step, parts: string[], gap: number, more = {}): Text[] {
    const style = { font, fontSize: 30, fontWeight: '200', fill: COLOURS.normal, ...more };
    let { x } = LINE;
    const texts = parts.map((part) => {
      const text = step.own(step.game.add.text(x, LINE.y, part, style));
      x += text.width + gap;
      return text;
    });
    const factor = Math.min(1, LINE.width / (x - LINE.x));
    for (const text of texts) {
      text.x = LINE.x + (text.x - LINE.x) * factor;
      text.scale.set(factor);
    }
    return texts;
  }
}
