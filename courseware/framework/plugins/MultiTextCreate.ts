import type { DisplayObject, Pointer, Text, TextStyle } from '#stage';
import type { Courseware } from '../core/Courseware';
import { CommonRegex } from '../util/CommonRegex';
import type { Point } from '../util/geometry';
import { TextParser } from './TextParser';

export interface WordStyle extends TextStyle {
  /** Pixels from one line to the next; else the height of the first word. */
  lineHeight?: number;
}

/** A word or a mark. `index` is the number of its sentence, or its own number when pieces can be pressed. */
export interface WordPiece extends Text {
  index: number;
}

type Handler = (piece: WordPiece, pointer: Pointer) => unknown;
type Cursor = [x: number, height: number];

/** Before ": " the text moves on by this. */
const COLON_GAP = 3.5;

/** Lays a text out word by word, so that words and sentences can be lit and pressed. "*word*" is bold. */
export class MultiTextCreate {
  wordTextArr: WordPiece[] = [];
  /** Sentences that have ended. */
  sentenceArr: WordPiece[][] = [];
  /** The one that goes on. */
  sentence: WordPiece[] = [];
  x: number;
  y: number;

  constructor(
    readonly game: Courseware,
    readonly group: DisplayObject | undefined,
    public text: string,
    { x, y }: Point,
    public style: WordStyle = {},
    public needSingle = false,
    readonly inputDownCallback?: Handler,
    readonly inputUpCallback?: Handler,
  ) {
    this.x = x;
    this.y = y;
    this.create();
    this.bindClickEvent();
  }

  /** Lays the text out anew. What stood there before stays: `destroy` takes it away. */
  create(): void {
    this.wordTextArr = [];
    this.sentenceArr = [];
    this.sentence = [];
    let lineStep = 0;
    for (const [k, line] of this.text.split('\n').entries()) {
      const y = this.y + k * lineStep;
      let { x } = this;
      for (const marked of line.split(' ')) {
        const word = marked.replaceAll('*', '');
        const [next, height] = this.createWordContainSymbol(word, x, y, this.checkIsFontWeight(marked));
        x = next;
        lineStep ||= height;
      }
    }
  }

  reCreate(text: string, x: number, y: number, style?: WordStyle, needSingle?: boolean): void {
    Object.assign(this, { text, x, y, needSingle: Boolean(needSingle) });
    if (style) this.style = style;
    this.create();
    this.bindClickEvent();
  }

  bindClickEvent(): void {
    const { inputDownCallback: down, inputUpCallback: up } = this;
    if (!down && !up) return;
    for (const [index, piece] of this.wordTextArr.entries()) {
      piece.inputEnabled = true;
      piece.index = index;
      if (down) piece.events.onInputDown.add(down);
      if (up) piece.events.onInputUp.add(up);
    }
  }

  checkIsFontWeight(word: string): boolean {
    return word.includes('*');
  }

  add(piece: WordPiece): void {
    this.group?.add(piece);
  }

  createWord(word: string, x: number, y: number, bold: boolean): Cursor {
    const pieces = TextParser.ParseWordBySingle(word, this.needSingle);
    const { lineHeight, ...usual } = this.style;
    const style = bold ? { ...usual, fontWeight: 'bold' } : usual;
    let tallest = 0;
    for (const text of pieces) {
      if (text === ': ') x += COLON_GAP;
      const object = this.game.add.text(x, y, text, style);
      const piece = Object.assign(object, { index: this.sentenceArr.length });
      x += piece.width;
      tallest = Math.max(tallest, piece.height);
      this.add(piece);
      this.wordTextArr.push(piece);
      this.sentence.push(piece);
    }
    return [x, lineHeight || tallest];
  }

  /** Of a bold word the punctuation stays as it is. A sentence ends behind all of its marks: "Wait..." */
  createWordContainSymbol(word: string, x: number, y: number, bold: boolean): Cursor {
    let tallest = 0;
    let text = '';
    const { wordArr } = TextParser.ParseSymbol(word);
    for (const [i, piece] of wordArr.entries()) {
      const [next, height] = this.createWord(piece, x, y, bold && TextParser.isWord(piece));
      x = next;
      tallest = Math.max(tallest, height);
      text += piece.trim();
      const isBeforeMark = i < wordArr.length - 1 && !TextParser.isWord(wordArr[i + 1]);
      if (isBeforeMark || !CommonRegex.sentenceFilter.test(text)) continue;
      this.sentenceArr.push(this.sentence);
      this.sentence = [];
    }
    return [x, tallest];
  }

  destroy(): void {
    for (const piece of this.wordTextArr) piece.destroy();
  }
}
