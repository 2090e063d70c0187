/** How a stretch of rich text looks; what is not set follows the text's base style. */
export interface RunStyle {
  bold?: boolean;
  italic?: boolean;
  isUnderLine?: boolean;
  /** With its unit: "20px" or "15pt". */
  fontSize?: string;
  color?: string;
}

/** The `data-…` attributes of the element that holds a text. */
export type RunData = Record<string, unknown>;

/** A stretch of text in one style. The text of a line end is "\n". */
export interface Run {
  text: string;
  style: RunStyle;
  data: RunData;
  /** Which run it was before the text was wrapped. */
  indexflag?: number;
}

export const lineEnd = (): Run => ({ text: '\n', style: {}, data: {} });
export const isLineEnd = ({ text }: Run) => text === '\n';

export interface MarkupRules {
  /** A number of pixels as the run's size. */
  sizeOf(pixels: number): string;
  /** For an element that gives none and stands in none that does. */
  defaultSize: string;
  isBold: boolean;
}

/** The HTML of a lesson text as the content of a body. Nothing in it runs or loads anything. */
export const readHtml = (markup: string): HTMLElement =>
  new DOMParser().parseFromString(`<body>${markup}`, 'text/html').body;

export function parseMarkup(markup: string, rules: MarkupRules): Run[] {
  const runs: Run[] = [];
  let hasParagraph = false;

  const walk = (parent: HTMLElement, inherited: RunStyle, data: RunData) => {
    for (const node of parent.childNodes) {
      if (node instanceof Text) runs.push({ text: node.data, style: { ...inherited }, data });
      if (!(node instanceof HTMLElement)) continue;
      const style = { ...inherited };
      switch (node.tagName) {
        case 'BR':
          runs.push(lineEnd());
          continue;
        case 'P':
          if (hasParagraph) runs.push(lineEnd());
          hasParagraph = true;
          applyAttributes(node, style, rules);
          break;
        case 'FONT':
        case 'SPAN':
          applyAttributes(node, style, rules);
          break;
        case 'STRONG':
        case 'B':
          style.bold = true;
          break;
        case 'I':
        case 'EM':
          style.italic = true;
          break;
        case 'U':
          style.isUnderLine = true;
          break;
        case 'STRIKE':
          break;
        default:
          continue; // unknown elements go with all that they hold
      }
      walk(node, style, dataOf(node));
    }
  };

  walk(readHtml(markup), rules.isBold ? { bold: true } : {}, {});
  if (runs.length && isLineEnd(runs[runs.length - 1])) runs.pop();
  return runs;
}

function applyAttributes(element: HTMLElement, style: RunStyle, { sizeOf, defaultSize }: MarkupRules): void {
  const pixels = parseInt(element.style.fontSize || element.getAttribute('size') || '', 10);
  style.fontSize = Number.isNaN(pixels) ? (style.fontSize ?? defaultSize) : sizeOf(pixels);
  const color = element.style.color || element.getAttribute('color');
  if (color) style.color = color.startsWith('rgb') ? rgbToHex(color) : color;
  const { textDecoration } = element.style;
  if (textDecoration) style.isUnderLine = textDecoration === 'underline';
}

/** "rgb(255, 0, 0)" as "#ff0000". */
export function rgbToHex(color: string): string {
  if (color.includes('#')) return color;
  const levels = (color.match(/[\d.]+/g) ?? []).slice(0, 3);
  return `#${levels.map((level) => Math.round(Number(level)).toString(16).padStart(2, '0')).join('')}`;
}

const dataOf = ({ dataset }: HTMLElement): RunData =>
  Object.fromEntries(Object.entries(dataset).map(([key, text = '']) => [key, valueOf(text)]));

/** A data attribute that is written like a value is one. */
function valueOf(text: string): unknown {
  const isValue =
    /^(true|false|null)$/.test(text) || `${Number(text)}` === text || /^(\{[^]*\}|\[[^]*\])$/.test(text);
  if (!isValue) return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
