import { BitmapData, type Game, type Graphics, Text, type TextStyle } from '#stage';
import { SpriteNew } from '../core/bitmapFilter';
import { WatchedPair } from '../core/WatchedPair';
import { isLineEnd, parseMarkup, type Run, type RunData } from './markup';
import { wrapRuns } from './wrap';

export type Align = 'left' | 'center' | 'right';

export interface RichTextStyle extends Omit<TextStyle, 'align'> {
  maxwidth?: number;
  align?: Align;
  ellipses?: boolean;
}

/** A run of the laid-out text. */
export interface RunText extends Text {
  isUnderLine?: boolean;
  data: RunData;
}

/** Where the three kinds of rich text differ. */
export interface Rules {
  /** How a size from the markup is kept. */
  sizeOf(pixels: number): string;
  /** For marked-up text without a size; else the base size. */
  defaultSize?: string;
  /** Largest size in pixels. */
  largest: number;
  /** Added to each run's height when the lines are placed. */
  extraHeight: number;
  /** A run that is one blank has no say in the height of its line. */
  blanksCount: boolean;
  underline: number;
  wordByWord: boolean;
}

interface Line {
  runs: RunText[];
  width: number;
}

/** The setting that rich text is laid out with. */
const PLAIN = {
  maxwidth: undefined as number | undefined,
  myalign: 'left' as Align,
  lineSpacing: 0,
  marginLeft: 0,
  marginRight: 0,
  marginTop: 0,
  marginBottom: 0,
};

/**
 * Shows the formatted text of a lesson: one text object for each stretch in one style, with the size of the
 * whole block as its own. Each change of a setting lays it out anew.
 */
export abstract class RichText extends SpriteNew {
  override readonly anchor = new WatchedPair(this, () => this.redraw());
  /** The markup. Changing it alone shows nothing yet. */
  text = '';
  style: RichTextStyle;
  allText: RunText[] = [];
  textConfig: Run[] = [];
  /** Holds the underlines. */
  readonly bgObj: Graphics;
  /** An empty picture of the block's size. */
  bmp?: BitmapData;

  protected abstract readonly rules: Rules;
  readonly #layout = { ...PLAIN };

  constructor(game: Game, x: number, y: number, style: RichTextStyle = {}) {
    super(game, x, y);
    this.style = { ...style };
    this.bgObj = game.add.graphics(0, 0, this);
  }

  get font(): string {
    return this.style.font ?? 'Century Gothic';
  }
  set font(font: string) {
    this.#restyle({ font });
  }
  get fontSize(): number | string {
    return this.style.fontSize ?? '26px';
  }
  set fontSize(fontSize: number | string) {
    this.#restyle({ fontSize });
  }
  get fontWeight(): string {
    return this.style.fontWeight ?? 'normal';
  }
  set fontWeight(fontWeight: string) {
    this.#restyle({ fontWeight });
  }
  get fontStyle(): string {
    return this.style.fontStyle ?? 'normal';
  }
  set fontStyle(fontStyle: string) {
    this.#restyle({ fontStyle });
  }

  /** Lines are broken at this width. 0 leaves the text as it is. */
  get maxwidth(): number | undefined {
    return this.#layout.maxwidth;
  }
  set maxwidth(maxwidth: number | undefined) {
    this.arrange({ maxwidth });
  }
  get myalign(): Align {
    return this.#layout.myalign;
  }
  set myalign(myalign: Align) {
    this.arrange({ myalign });
  }
  get lineSpacing(): number {
    return this.#layout.lineSpacing;
  }
  set lineSpacing(lineSpacing: number) {
    this.arrange({ lineSpacing });
  }
  get marginLeft(): number {
    return this.#layout.marginLeft;
  }
  set marginLeft(marginLeft: number) {
    this.arrange({ marginLeft });
  }
  get marginRight(): number {
    return this.#layout.marginRight;
  }
  set marginRight(marginRight: number) {
    this.arrange({ marginRight });
  }
  get marginTop(): number {
    return this.#layout.marginTop;
  }
  set marginTop(marginTop: number) {
    this.arrange({ marginTop });
  }
  get marginBottom(): number {
    return this.#layout.marginBottom;
  }
  set marginBottom(marginBottom: number) {
    this.arrange({ marginBottom });
  }

  /** Replaces the base style; what it leaves out stays as it was. */
  setStyle(style: RichTextStyle): void {
    const { font, fontSize, fontWeight, fontStyle, fill } = this.style;
    this.style = { font, fontSize, fontWeight, fontStyle, fill, ...style };
    this.redraw();
  }

  setHtml(markup: string): void {
    this.text = markup;
    this.redraw();
  }

  override destroy(): void {
    super.destroy();
    this.bmp?.destroy();
  }

  /** Lays the text out. */
  redraw(): void {
    if (!this.game) return;
    this.textConfig = this.#read();
    for (const run of this.allText) run.destroy();
    this.allText = [];
    this.bgObj.clear();

    const { lines, height } = this.#placeRuns();
    const { maxwidth, myalign } = this;
    const widest = Math.max(0, ...lines.map((line) => line.width));
    const width = widest || (this.rules.defaultSize ? (maxwidth ?? 0) : 0);
    for (const line of lines) {
      const free = maxwidth === 0 || myalign === 'left' ? 0 : width - line.width;
      const counted = this.rules.blanksCount ? line.runs : line.runs.filter(({ text }) => text !== ' ');
      const tallest = Math.max(0, ...counted.map((run) => run.height));
      for (const run of line.runs) {
        run.x += (myalign === 'center' ? free / 2 : free) - width * this.anchor.x;
        run.y += Math.max(0, tallest - run.height) - height * this.anchor.y;
        if (run.isUnderLine) this.#underline(run);
      }
    }
    const before = this.bmp;
    this.bmp = new BitmapData(width, height);
    this.loadTexture(this.bmp);
    before?.destroy();
  }

  /** Changes several settings at once. */
  protected arrange(settings: Partial<typeof PLAIN>): void {
    Object.assign(this.#layout, settings);
    this.redraw();
  }

  /** How high a run makes its line; may move the run within it. */
  protected lineHeightOf(run: Text): number {
    return run.height + this.rules.extraHeight;
  }

  protected sizeOf({ style }: Run): number | string {
    const size = style.fontSize ?? this.fontSize;
    return parseFloat(`${size}`) > this.rules.largest ? `${this.rules.largest}px` : size;
  }

  #restyle(style: RichTextStyle): void {
    Object.assign(this.style, style);
    this.redraw();
  }

  #read(): Run[] {
    const { maxwidth, rules } = this;
    const runs = parseMarkup(this.text, {
      sizeOf: rules.sizeOf,
      defaultSize: rules.defaultSize ?? `${this.fontSize}`,
      isBold: this.fontWeight === 'bold',
    });
    if (maxwidth === 0) return runs;
    const wrapped = wrapRuns(runs, {
      maxwidth,
      wordByWord: rules.wordByWord,
      measure: (character, run) =>
        widthOf(character, this.#styleOf(run, run.style.fontSize ?? this.fontSize)),
    });
    if (!this.style.ellipses || wrapped.length <= 2) return wrapped;
    const [first, end] = wrapped;
    return [{ ...first, text: `${first.text}...` }, end];
  }

  #styleOf(run: Run, fontSize: number | string): TextStyle {
    return {
      font: this.font,
      fontSize,
      fontWeight: run.style.bold ? 'bold' : this.fontWeight,
      fontStyle: run.style.italic ? 'italic' : this.fontStyle,
      fill: run.style.color || this.style.fill,
    };
  }

  #placeRuns(): { lines: Line[]; height: number } {
    const { marginLeft, marginRight, marginTop, marginBottom, lineSpacing } = this;
    const lines: Line[] = [{ runs: [], width: 0 }];
    let top = marginTop;
    let pitch = 0;
    let lineHeight = 0;
    let isAfterEmptyLine = false;

    for (const run of this.textConfig) {
      const line = lines[lines.length - 1];
      if (isLineEnd(run)) {
        if (line.runs.length) {
          pitch = lineHeight + marginTop + marginBottom;
          top += pitch;
        } else if (isAfterEmptyLine) {
          top += pitch; // the first empty line only adds the spacing
        } else {
          isAfterEmptyLine = true;
        }
        top += lineSpacing;
        lineHeight = 0;
        lines.push({ runs: [], width: 0 });
        continue;
      }
      isAfterEmptyLine = false;
      const style = this.#styleOf(run, this.sizeOf(run));
      const text: RunText = this.game!.add.text(marginLeft + line.width, top, run.text, style, this);
      text.isUnderLine = run.style.isUnderLine;
      text.data = run.data;
      this.allText.push(text);
      line.runs.push(text);
      line.width += text.width + marginLeft + marginRight;
      if (this.rules.blanksCount || run.text !== ' ')
        lineHeight = Math.max(lineHeight, this.lineHeightOf(text));
    }
    const isOpen = lines[lines.length - 1].runs.length > 0;
    return { lines, height: isOpen ? top + lineHeight + marginBottom : top - marginTop };
  }

  #underline({ x, y, width, height, fill }: RunText): void {
    const colour = parseInt(fill.replace('#', ''), 16) || 0;
    this.bgObj
      .lineStyle(this.rules.underline, colour)
      .moveTo(x, y + height - 2)
      .lineTo(x + width, y + height - 2);
  }
}

const widths = new Map<string, number>();
let ruler: CanvasRenderingContext2D | undefined;

/** Width of one character, without regard to its neighbours. */
function widthOf(character: string, { font, fontSize, fontWeight, fontStyle }: TextStyle): number {
  const size = typeof fontSize === 'number' ? `${fontSize}px` : fontSize;
  const look = `${fontStyle} ${fontWeight} ${size} ${font}, sans-serif`;
  const key = character + look;
  let width = widths.get(key);
  if (width === undefined) {
    ruler ??= new BitmapData(1, 1).ctx;
    ruler.font = look;
    width = ruler.measureText(character).width;
    widths.set(key, width);
  }
  return width;
}
