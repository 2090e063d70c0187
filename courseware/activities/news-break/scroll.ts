/*
 * Builds a scrolling window for a page, with a drawn track and thumb and two arrow pictures. The
 * bitmaps are made first and passed with the content to the area, and the step owns both the
 * bitmaps and the area. The caller gets the area back and can hold it still or free it through its
 * flag.
 */
import { BitmapData, type DisplayObject } from '#stage';
import type { Step } from '#flow';
import { ContentWithScroll } from '#framework/phaserplugins/contentWithScrollBar';
import table from './static-resource';

const THUMB = { width: 30, height: 60 };

export interface ScrollPlace {
  x: number;
  y: number;
  width: number;
  height: number;
  /**
   * Left out, the background gets alpha 0; the test is for undefined, so 0 still counts as a
   * colour.
   */
  colour?: number;
  /** Its place in the area. */
  bar: { x: number; y: number; height: number; padding: number };
  arrows: { x: number; up: number; down: number };
}

/** A page in its window. While it is read aloud, the child can't move it. */
export class NewsScroll extends ContentWithScroll {
  /**
   * While false, a step is dropped and not saved up, so the page doesn't jump when this turns true
   * again.
   */
  yesOrNo = true;

  override moveContentByYStep(step: number): void {
    if (this.yesOrNo) super.moveContentByYStep(step);
  }
}

export function scrollArea(step: Step, content: DisplayObject, place: ScrollPlace): NewsScroll {
  const { game } = step;
  const { x, y, width, height, colour, bar, arrows } = place;
  const area = new NewsScroll(
    game,
    x,
    y,
    content,
    { width, height, backgroundColor: colour, backgroundAlpha: colour === undefined ? 0 : 1 },
    {},
    {
      yTrack: filled(step, 32, bar.height, '#F1F1F1'),
      yThumb: filled(step, THUMB.width, THUMB.height, '#BCBCBC'),
      yPadding: bar.padding,
      yPosition: bar,
      yFades: false,
    },
  );
  step.own(game.world.add(area)).enableScroll();
  // The arrow pictures are 64 wide, so half size makes them 32, as wide as the track.
  step.sprite(arrows.x, arrows.up, table.arrowBgup).scale.set(0.5);
  step.sprite(arrows.x, arrows.down, table.arrowBgdown).scale.set(0.5);
  return area;
}

function filled(step: Step, width: number, height: number, colour: string): BitmapData {
  const bitmap = step.own(new BitmapData(width, height));
  bitmap.ctx.fillStyle = colour;
  bitmap.ctx.fillRect(0, 0, width, height);
  return bitmap;
}
