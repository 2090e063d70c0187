import type { DisplayObject } from '#stage';
import type { Courseware } from '#framework/core/Courseware';
import '#framework/phaserplugins/AutoSprite';
import '#framework/phaserplugins/contentWithScrollBar';
import type { ContentWithScroll } from '#framework/phaserplugins/contentWithScrollBar';

export interface ScrollPlace {
  x: number;
  y: number;
  width: number;
  height: number;
  /** The bar's place and length, from the corner of the text. */
  bar: { x: number; y: number; height: number; padding?: number };
}

/** A text that the child moves with its finger where it is longer than its place; a thin bar tells how far. */
export function scrollText(
  game: Courseware,
  text: DisplayObject,
  { x, y, width, height, bar }: ScrollPlace,
  into?: DisplayObject,
): ContentWithScroll {
  const isLonger = text.height > height;
  const box = game.add.contentWithScroll(
    x,
    y,
    text,
    { width, height },
    {},
    isLonger
      ? {
          yTrack: game.add.autoSprite(0, 0, undefined, {
            bgColor: 'transparent',
            width: 6,
            height: bar.height,
          }),
          yThumb: game.add.autoSprite(0, 0, undefined, {
            bgColor: '#000',
            width: 6,
            height: bar.height,
            radius: 3,
          }),
          yPadding: bar.padding,
          yPosition: bar,
        }
      : {},
    into,
  );
  box.enableScroll(isLonger);
  return box;
}
