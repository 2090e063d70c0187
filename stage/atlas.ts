/*
 * Turns the text of an atlas into frames, choosing the reader by the first character that isn't
 * white space: `<` means XML, anything else goes to `JSON.parse`. Both readers hand `frameOf` an
 * area and a full size in the same form, so the result doesn't depend on the format.
 */
import type { Rect } from './geometry';
import type { Frame } from './picture';

interface JsonFrame {
  frame: { x: number; y: number; w: number; h: number };
  /**
   * Without this the offset is 0, 0; without `sourceSize` the frame is as large as its area.
   */
  spriteSourceSize?: { x: number; y: number };
  sourceSize?: { w: number; h: number };
}

/** Reads the frames of an atlas: a JSON hash, or XML with one `SubTexture` for each. */
export function readAtlas(text: string): Frame[] {
  return text.trimStart().startsWith('<') ? fromXml(text) : fromJson(text);
}

function fromJson(text: string): Frame[] {
  const { frames }: { frames: Record<string, JsonFrame> } = JSON.parse(text);
  return Object.entries(frames).map(([name, { frame, spriteSourceSize, sourceSize }]) =>
    frameOf(
      name,
      { x: frame.x, y: frame.y, width: frame.w, height: frame.h },
      {
        x: spriteSourceSize?.x ?? 0,
        y: spriteSourceSize?.y ?? 0,
        width: sourceSize?.w ?? frame.w,
        height: sourceSize?.h ?? frame.h,
      },
    ),
  );
}

function fromXml(text: string): Frame[] {
  const parts = new DOMParser().parseFromString(text, 'application/xml').querySelectorAll('SubTexture');
  // `DOMParser` doesn't throw for broken XML, so text that yields no `SubTexture` is turned down
  // here.
  if (!parts.length) throw new Error('An atlas without frames');
  return [...parts].map((part) => {
    const number = (name: string, otherwise = 0) => Number(part.getAttribute(name) ?? otherwise);
    const area = { x: number('x'), y: number('y'), width: number('width'), height: number('height') };
    // The sign is turned round: a `frameX` of -3 becomes an offset of 3.
    return frameOf(part.getAttribute('name') ?? '', area, {
      x: -number('frameX'),
      y: -number('frameY'),
      width: number('frameWidth', area.width),
      height: number('frameHeight', area.height),
    });
  });
}

/** `full`: its full size, and where `area` begins in it. */
const frameOf = (name: string, area: Rect, full: Rect): Frame => ({
  name,
  area,
  offset: { x: full.x, y: full.y },
  width: full.width,
  height: full.height,
  density: 1,
});
