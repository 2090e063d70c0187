import { BitmapData, type Game, type Graphics, type Text, type TextStyle } from '#stage';
import { BoxSprite } from '../core/BoxSprite';
import { isLineEnd, parseMarkup, rgbToHex, type Run, type RunData } from './markup';
import { wrapRuns } from './wrap';

export type Align = 'left' | 'center' | 'right';

/** Of the free room, what stands before a line. */
const SHARES: Partial<Record<string, number>> = { center: 0.5, right: 1 };

export interface RichTextStyle extends TextStyle {
  maxwidth?: number;
  ellipses?: boolean;
}

/** A run of the laid-out text. */
export interface RunText extends Text {
  isUnderLine?: boolean;
  data: RunData;
}

/** Where the kinds of rich text differ. */
export interface Rules {
  /** How a size from the markup is kept. */
  sizeOf(pixels: number): string;
  /** For marked-up text that gives no size; else the base size. */
  defaultSize?: string;
  /** Largest size in pixels that is drawn. */
  largest: number;
  /** Plain text has the weight and the slant of the base style; else it is upright and light. */
  followsBase: boolean;
  /** Added to each run's height when the lines are placed. */
  extraHeight: number;
  /** A run that is one blank has a say in the height of its line. */
  blanksCount: boolean;
  underline: number;
  /** Each word is a run of its own. */
  wordByWord: boolean;
  /** Without any text it is still as wide as its lines may be. */
  keepsWidth: boolean;
}

/** How the runs are placed. */
interface Layout {
  /** Lines are broken at this width; 0 leaves the runs as they are. */
  maxwidth: number | undefined;
  myalign: Align;
  lineSpacing: number;
  /** Every line is at least so high; 0: as high as its letters. */
  lineHeight: number;
  /** Around every run. */
  marginLeft: number;
  marginRight: number;
  /** Around every line. */
  marginTop: number;
  marginBottom: number;
  /** Shows only the first line of a longer text. */
  ellipses: boolean;
}

const PLAIN: Layout = {
  maxwidth: undefined,
  myalign: 'left',
  lineSpacing: 0,
  lineHeight: 0,
  marginLeft: 0,
  marginRight: 0,
  marginTop: 0,
  marginBottom: 0,
  ellipses: false,
};

interface Line {
  runs: RunText[];
  width: number;
}

/**
 * Shows the formatted text of a lesson: one text object for each stretch in one style, with the size of the
 * whole block as its own. Each change of a setting lays it out anew.
 */
export abstract class RichText extends BoxSprite {
  /** The markup. Changing it alone shows nothing yet. */
  text: string;
  style: RichTextStyle;
  allText: RunText[] = [];
  textConfig: Run[] = [];
  /** Holds the underlines. */
  readonly bgObj: Graphics;

  protected readonly layout: Layout;

  constructor(
    game: Game,
    x: number,
    y: number,
    markup: string,
    style: RichTextStyle,
    layout: Partial<Layout>,
  ) {
    super(game, x, y);
    this.text = markup;
    this.style = { ...style };
    this.layout = { ...PLAIN, ...layout };
    this.bgObj = game.add.graphics(0, 0, this);
    this.redraw();
  }

  /** The same for all texts of a kind. */
  protected abstract get rules(): Rules;

  get font(): string {
    return this.style.font ?? 'Century Gothic';
  }
  set font(font: string) {
    this.restyle({ font });
  }
  get fontSize(): number | string {
    return this.style.fontSize ?? '26px';
  }
  set fontSize(fontSize: number | string) {
    this.restyle({ fontSize });
  }
  get fontWeight(): string {
    return this.style.fontWeight ?? 'normal';
  }
  set fontWeight(fontWeight: string) {
    this.restyle({ fontWeight });
  }
  get fontStyle(): string {
    return this.style.fontStyle ?? 'normal';
  }
  set fontStyle(fontStyle: string) {
    this.restyle({ fontStyle });
  }

  get maxwidth(): number | undefined {
    return this.layout.maxwidth;
  }
  set maxwidth(maxwidth: number | undefined) {
    this.arrange({ maxwidth });
  }
  get myalign(): Align {
    return this.layout.myalign;
  }
  set myalign(myalign: Align) {
    this.arrange({ myalign });
  }
  get lineSpacing(): number {
    return this.layout.lineSpacing;
  }
  set lineSpacing(lineSpacing: number) {
    this.arrange({ lineSpacing });
  }
  get marginLeft(): number {
    return this.layout.marginLeft;
  }
  set marginLeft(marginLeft: number) {
    this.arrange({ marginLeft });
  }
  get marginRight(): number {
    return this.layout.marginRight;
  }
  set marginRight(marginRight: number) {
    this.arrange({ marginRight });
  }
  get marginTop(): number {
    return this.layout.marginTop;
  }
  set marginTop(marginTop: number) {
    this.arrange({ marginTop });
  }
  get marginBottom(): number {
    return this.layout.marginBottom;
  }
  set marginBottom(marginBottom: number) {
    this.arrange({ marginBottom });
  }

  /** Replaces the base style; of the font, what it leaves out stays as it was. */
  setStyle(style: RichTextStyle): void {
    const { font, fontSize, fontWeight, fontStyle } = this.style;
    this.style = { font, fontSize, fontWeight, fontStyle, ...style };
    this.redraw();
  }

  setHtml(markup: string): void {
    this.text = markup;
    this.redraw();
  }

  override redraw(): void {
    if (!this.game) return;
    for (const run of this.allText) run.destroy();
    this.bgObj.clear();
    this.textConfig = this.#read();

    const { lines, height } = this.#placeRuns(this.game);
    this.allText = lines.flatMap(({ runs }) => runs);
    const { maxwidth = 0 } = this.layout;
    const width = Math.max(...lines.map((line) => line.width)) || (this.rules.keepsWidth ? maxwidth : 0);
    for (const line of lines) this.#finish(line, width, height);
    this.resize(width, height);
  }

  protected restyle(style: TextStyle): void {
    Object.assign(this.style, style);
    this.redraw();
  }

  protected arrange(layout: Partial<Layout>): void {
    Object.assign(this.layout, layout);
    this.redraw();
  }

  #read(): Run[] {
    const { rules, layout } = this;
    const runs = parseMarkup(this.text, {
      sizeOf: rules.sizeOf,
      defaultSize: rules.defaultSize ?? `${this.fontSize}`,
      isBold: this.fontWeight === 'bold',
    });
    if (layout.maxwidth === 0) return runs;
    const fonts = new Map(runs.map((run) => [run, fontOf(this.#styleOf(run))]));
    const wrapped = wrapRuns(runs, {
      maxwidth: layout.maxwidth,
      wordByWord: rules.wordByWord,
      measure: (character, run) => widthOf(character, fonts.get(run) ?? ''),
    });
    return layout.ellipses ? shortened(wrapped) : wrapped;
  }

  #styleOf({ style }: Run): TextStyle {
    const { followsBase } = this.rules;
    return {
      font: this.font,
      fontSize: style.fontSize ?? this.fontSize,
      fontWeight: style.bold ? 'bold' : followsBase ? this.fontWeight : 'normal',
      fontStyle: style.italic ? 'italic' : followsBase ? this.fontStyle : 'normal',
      fill: style.color || this.style.fill,
    };
  }

  /** One line below the other, each run at the top of its line. */
  #placeRuns(game: Game): { lines: Line[]; height: number } {
    const { marginLeft, marginRight, marginTop, marginBottom, lineSpacing } = this.layout;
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
      const text = this.#createRun(game, run);
      text.position.set(marginLeft + line.width, top);
      line.runs.push(text);
      line.width += text.width + marginLeft + marginRight;
      if (this.#counts(text)) lineHeight = Math.max(lineHeight, this.#fitIntoLine(text));
    }
    const isOpen = lines[lines.length - 1].runs.length > 0;
    return { lines, height: isOpen ? top + lineHeight + marginBottom : top - marginTop };
  }

  #createRun(game: Game, run: Run): RunText {
    const { largest } = this.rules;
    const style = this.#styleOf(run);
    if (parseFloat(`${style.fontSize}`) > largest) style.fontSize = `${largest}px`;
    const text: RunText = game.add.text(0, 0, run.text, style, this);
    text.isUnderLine = run.style.isUnderLine;
    text.data = run.data;
    return text;
  }

  #counts({ text }: Text): boolean {
    return this.rules.blanksCount || text !== ' ';
  }

  /** How high a run makes its line. In a higher line it stands in the middle. */
  #fitIntoLine(run: Text): number {
    const { lineHeight } = this.layout;
    if (!lineHeight) return run.height + this.rules.extraHeight;
    const size = pixelsOf(run.fontSize);
    run.y += Math.max(0, lineHeight - size) / 2;
    return Math.max(size, lineHeight);
  }

  /** Aligns a line: its runs share their bottom edge. */
  #finish({ runs, width: content }: Line, width: number, height: number): void {
    const { maxwidth, myalign } = this.layout;
    const share = maxwidth === 0 ? 0 : (SHARES[myalign] ?? 0); // lessons may name others
    const counted = runs.filter((run) => this.#counts(run));
    const tallest = Math.max(...(counted.length ? counted : runs).map((run) => run.height));
    for (const run of runs) {
      run.x += (width - content) * share - width * this.anchor.x;
      run.y += tallest - run.height - height * this.anchor.y;
      if (run.isUnderLine) this.#underline(run);
    }
  }

  #underline({ x, y, width, height, fill }: RunText): void {
    const bottom = y + height - 2;
    this.bgObj
      .lineStyle(this.rules.underline, numberOf(fill))
      .moveTo(x, bottom)
      .lineTo(x + width, bottom);
  }
}

/** The first line of a longer text. */
function shortened(runs: Run[]): Run[] {
  const begin = runs.findIndex((run) => !isLineEnd(run)); // a word that is too long stands below an empty line
  const [first, next, ...more] = runs.slice(begin);
  return more.length ? [{ ...first, text: `${first.text}...` }, next] : runs;
}

/** In whole pixels; a point is 4/3 of one. */
export function pixelsOf(size: number | string): number {
  const number = parseFloat(`${size}`);
  return `${size}`.endsWith('pt') ? Math.ceil(number / 0.75) : number;
}

const fontOf = ({ font, fontSize = '', fontWeight, fontStyle }: TextStyle): string =>
  `${fontStyle} ${fontWeight} ${pixelsOf(fontSize)}px ${font}, sans-serif`;

const ruler = new BitmapData(1, 1).ctx;
const widths = new Map<string, number>();

/** Width of one character, without regard to its neighbours. */
function widthOf(character: string, font: string): number {
  const key = character + font;
  let width = widths.get(key);
  if (width === undefined) {
    ruler.font = font;
    width = ruler.measureText(character).width;
    widths.set(key, width);
  }
  return width;
}

/** Any colour that a page knows, also by its name. */
function numberOf(colour: string): number {
  ruler.fillStyle = 'black'; // what is no colour changes nothing
  ruler.fillStyle = colour;
  return parseInt(rgbToHex(`${ruler.fillStyle as string}`).slice(1), 16);
}
