import type { Container } from 'pixi.js';
import type { Game } from './game';
import type { Point, Rect } from './geometry';
import { BitmapData, type Picture } from './picture';
import { type Look, Sprite } from './sprite';

export interface TextStyle {
  /** A family, or more of it: "bold 20px Century Gothic". */
  font?: string;
  /** In pixels, or with a unit: "15pt". */
  fontSize?: number | string;
  fontWeight?: string;
  fontStyle?: string;
  fill?: string;
  backgroundColor?: string;
  align?: 'left' | 'center' | 'right';
  wordWrap?: boolean;
  wordWrapWidth?: number;
  /** Pixels between the lines; less than 0 brings them closer. */
  lineSpacing?: number;
  /** Where the text stands in its box, when it has one (`setTextBounds`). */
  boundsAlignH?: 'left' | 'center' | 'right';
  boundsAlignV?: 'top' | 'middle' | 'bottom';
}

interface Line {
  text: string;
  /** Index of its first letter in the whole text. */
  start: number;
  width: number;
}

interface Layout {
  font: string;
  lines: Line[];
  ascent: number;
  lineHeight: number;
  width: number;
  height: number;
}

const FONT =
  /^(?:(normal|italic|oblique)\s+)?(?:(normal|bold|bolder|lighter|[1-9]00)\s+)?(?:([\d.]+[a-z%]*)\s+)?(.+)$/;

/** Letters as high and as deep as they come: all lines of a font are of one height. */
const TALL = '|ÉqÅ';

/** Of the free room, what stands before a text. */
const SHARES = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

/** Shows letters. They are measured when somebody asks for their size, and drawn before the next frame. */
export class Text extends Sprite {
  #text = '';
  #style: TextStyle;
  #colours = new Map<number, string>();
  #layout: Layout | null = null;
  #letters: BitmapData | null = null;
  #isStale = true;
  #isCovered = false;
  #box: Rect | null = null;

  constructor(game: Game, x = 0, y = 0, text = '', style: TextStyle = {}) {
    super(game, x, y);
    this.#style = { ...style };
    this.setText(text);
  }

  get text(): string {
    return this.#text;
  }
  set text(text: string) {
    this.setText(text);
  }

  get fill(): string {
    return this.#style.fill ?? 'black';
  }
  set fill(fill: string) {
    if (fill === this.#style.fill) return;
    this.#style.fill = fill;
    this.#isStale = true;
  }

  /** Behind the letters. */
  get backgroundColor(): string | undefined {
    return this.#style.backgroundColor;
  }
  set backgroundColor(backgroundColor: string | undefined) {
    if (backgroundColor === this.#style.backgroundColor) return;
    this.#style.backgroundColor = backgroundColor;
    this.#isStale = true;
  }

  get fontSize(): number | string {
    return this.#style.fontSize ?? FONT.exec(this.#style.font ?? '')?.[3] ?? 26;
  }
  set fontSize(fontSize: number | string) {
    this.setStyle({ ...this.#style, fontSize });
  }

  get fontWeight(): string {
    return this.#style.fontWeight ?? FONT.exec(this.#style.font ?? '')?.[2] ?? 'normal';
  }
  set fontWeight(fontWeight: string) {
    this.setStyle({ ...this.#style, fontWeight });
  }

  get lineSpacing(): number {
    return this.#style.lineSpacing ?? 0;
  }
  set lineSpacing(lineSpacing: number) {
    this.setStyle({ ...this.#style, lineSpacing });
  }

  setText(text: string): this {
    const letters = String(text); // lesson files also hold numbers
    if (letters === this.#text) return this;
    this.#text = letters;
    return this.#changed();
  }

  /** Replaces the whole style. */
  setStyle(style: TextStyle): this {
    this.#style = { ...style };
    return this.#changed();
  }

  /** A box, counted from its place, in which the style aligns it. */
  setTextBounds(x: number, y: number, width: number, height: number): this {
    this.#box = { x, y, width, height };
    return this;
  }

  /** Colours the letters from this one on, up to the next one that has a colour of its own. */
  addColor(colour: string, fromLetter: number): this {
    this.#colours.set(fromLetter, colour);
    this.#isStale = true;
    return this;
  }

  clearColors(): this {
    this.#colours.clear();
    this.#isStale = true;
    return this;
  }

  /** Shows a picture in place of the letters; null brings them back. */
  override loadTexture(look: Look | null, frame?: number | string): this {
    this.#isCovered = look !== null;
    return super.loadTexture(look ?? this.#letters, frame);
  }

  /** The letters as a picture, or what is shown in their place. */
  override get picture(): Picture {
    if (this.#isStale && !this.#isCovered) this.#write();
    return super.picture;
  }

  override destroy(): void {
    super.destroy();
    this.#letters?.destroy();
    this.#letters = null;
  }

  protected override fullSize(): { width: number; height: number } {
    return this.#isCovered ? super.fullSize() : this.#measured();
  }

  protected override ownNode(): Container {
    const node = super.ownNode();
    const { x, y } = this.#inBox();
    node.pivot.set(-x, -y);
    return node;
  }

  protected override ownBounds(): Rect {
    const bounds = super.ownBounds();
    const { x, y } = this.#inBox();
    return { ...bounds, x: bounds.x + x, y: bounds.y + y };
  }

  /** How far its box moves it. */
  #inBox(): Point {
    if (!this.#box) return { x: 0, y: 0 };
    const { boundsAlignH = 'left', boundsAlignV = 'top' } = this.#style;
    const { width, height } = this.fullSize();
    return {
      x: this.#box.x + (this.#box.width - width) * SHARES[boundsAlignH],
      y: this.#box.y + (this.#box.height - height) * SHARES[boundsAlignV],
    };
  }

  #changed(): this {
    this.#layout = null;
    this.#isStale = true;
    return this;
  }

  #measured(): Layout {
    return (this.#layout ??= layOut(this.#text, this.#style, this.fontSize, this.fontWeight));
  }

  #write(): void {
    this.#isStale = false;
    const { width, height, lineHeight } = this.#measured();
    const margin = Math.ceil(lineHeight / 8); // some letters reach beyond their own width
    const density = this.game?.resolution ?? 1;
    const area = {
      x: 0,
      y: 0,
      width: Math.ceil((width + 2 * margin) * density),
      height: Math.ceil((height + 2 * margin) * density),
    };
    const before = this.#letters;
    if (before?.width !== area.width || before.height !== area.height) {
      const frame = { name: '', width, height, area, offset: { x: -margin, y: -margin }, density };
      this.#letters = new BitmapData(area.width, area.height, '', [frame]);
      super.loadTexture(this.#letters);
      before?.destroy();
    }
    if (!this.#letters) return;
    const { ctx } = this.#letters;
    ctx.resetTransform();
    ctx.clearRect(0, 0, area.width, area.height);
    ctx.setTransform(density, 0, 0, density, margin * density, margin * density);
    this.#drawOn(ctx);
    this.#letters.changed();
  }

  #drawOn(ctx: CanvasRenderingContext2D): void {
    const { font, lines, ascent, lineHeight, width, height } = this.#measured();
    if (this.#style.backgroundColor) {
      ctx.fillStyle = this.#style.backgroundColor;
      ctx.fillRect(0, 0, width, height);
    }
    ctx.font = font;
    const shift = SHARES[this.#style.align ?? 'left'];
    lines.forEach((line, i) => {
      const x = (width - line.width) * shift;
      const y = ascent + i * (lineHeight + this.lineSpacing);
      for (const { from, to, colour } of this.#runs(line)) {
        ctx.fillStyle = colour;
        const before = from && ctx.measureText(line.text.slice(0, from)).width;
        ctx.fillText(line.text.slice(from, to), x + before, y);
      }
    });
  }

  /** The parts of a line that have one colour. */
  #runs({ text, start }: Line): { from: number; to: number; colour: string }[] {
    const changes = [...this.#colours].sort(([a], [b]) => a - b);
    const begun = changes.filter(([letter]) => letter <= start).at(-1)?.[1] ?? this.fill;
    const within = changes.filter(([letter]) => letter > start && letter < start + text.length);
    const runs = [
      { from: 0, colour: begun },
      ...within.map(([letter, colour]) => ({ from: letter - start, colour })),
    ];
    return runs.map((run, i) => ({ ...run, to: runs[i + 1]?.from ?? text.length }));
  }
}

let ruler: CanvasRenderingContext2D | null = null;

function layOut(text: string, style: TextStyle, fontSize: number | string, fontWeight: string): Layout {
  const ctx = (ruler ??= new BitmapData(1, 1).ctx);
  const [, fontStyle = 'normal', , , family = 'Century Gothic'] = FONT.exec(style.font ?? '') ?? [];
  const size = Number.isNaN(Number(fontSize)) ? fontSize : `${fontSize}px`;
  const fontOf = (weight: string) =>
    `${style.fontStyle ?? fontStyle} ${weight} ${size} ${family}, sans-serif`;
  ctx.font = fontOf('normal');
  const tall = ctx.measureText(TALL); // bold words stand on the line of the others
  ctx.font = fontOf(fontWeight);
  const widthOf = (part: string) => ctx.measureText(part).width;

  const lines: Line[] = [];
  const limit = style.wordWrap ? (style.wordWrapWidth ?? 100) : Infinity;
  let start = 0;
  for (const line of text.replace(/\r\n?/g, '\n').split('\n')) {
    for (const [from, to] of wrapped(line, limit, widthOf)) {
      const part = line.slice(from, to);
      lines.push({ text: part, start: start + from, width: widthOf(part) });
    }
    start += line.length + 1;
  }

  const ascent = Math.ceil(tall.actualBoundingBoxAscent);
  const lineHeight = ascent + Math.ceil(tall.actualBoundingBoxDescent);
  const width = Math.ceil(Math.max(...lines.map((line) => line.width)));
  const height = lines.length * lineHeight + (lines.length - 1) * (style.lineSpacing ?? 0);
  return { font: ctx.font, lines, ascent, lineHeight, width, height: Math.max(0, height) };
}

/** Breaks a line between words so that the parts fit. A word that is too long stands alone. */
function wrapped(line: string, limit: number, widthOf: (part: string) => number): [number, number][] {
  const parts: [number, number][] = [];
  let begin = 0;
  let end = 0;
  for (const { 0: word, index } of limit < Infinity ? line.matchAll(/\S+/g) : []) {
    if (end > begin && widthOf(line.slice(begin, index + word.length)) > limit) {
      parts.push([begin, end]);
      begin = index;
    }
    end = index + word.length;
  }
  return [...parts, [begin, line.length]];
}
