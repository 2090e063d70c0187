import type { Courseware } from '../framework/core/Courseware';
import { AutoWidthText, type BoxOptions } from '../framework/richtext/AutoWidthText';
import { shuffled } from './activity';

export type OptionLook = 'normal' | 'select' | 'right' | 'wrong';

export interface TextOption extends AutoWidthText {
  /** Says the same as the first of the list. */
  isTrue: boolean;
}

export interface OptionsStyle extends Pick<
  BoxOptions,
  'style' | 'lineHeight' | 'paddingLeft' | 'paddingRight'
> {
  /** An atlas for each look, with frames of the look's name. */
  looks: Record<OptionLook, { xml: string }>;
  isRandom?: boolean;
}

/** Without pages, or without a right answer, a lesson has no end. */
export const canChoose = (pages: readonly { items: readonly string[] }[]): boolean =>
  pages.length > 0 && pages.every(({ items }) => items[0]);

/** Answers in boxes of one width. Empty ones are left out; the first of the list is right. */
export function createTextOptions(
  game: Courseware,
  items: readonly string[],
  { looks, isRandom, ...options }: OptionsStyle,
): TextOption[] {
  const texts = items.filter(Boolean);
  const boxes = (isRandom ? shuffled(texts) : texts).map((text) => {
    const box = new AutoWidthText(game, 0, 0, { ...options, key: looks.normal.xml, keyName: 'normal', text });
    return Object.assign(box, { isTrue: text === items[0] });
  });
  const widest = Math.max(0, ...boxes.map(({ textObj }) => textObj.width));
  for (const box of boxes) box.centerWidth = widest;
  return boxes;
}

/** `centred`: the text stands in the middle of its box. */
export function showLook(
  box: AutoWidthText,
  looks: OptionsStyle['looks'],
  look: OptionLook,
  centred = false,
): void {
  box.setNewBg(looks[look].xml, look, centred);
}
