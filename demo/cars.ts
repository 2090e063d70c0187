/*
 * Draws a car, or one part of it, as SVG markup in the coordinates of one shared field. drawCar
 * finds the part that the words name, hands another word and the colour to that part's draw
 * function, and returns the result bare for a large area or framed on a card for a smaller one.
 * Because all parts use the same field, they can be laid over the bare car without being moved.
 */
import { css, type Colour } from './colours';
import type { Area } from './lettering';
import { drawing, thing } from './things';

const SILVER: Colour = [210, 12, 72];
const GLASS = '#cdeeff';

/** A car that looks to the left, on a field of 800 × 600, and what can be put on it. */
const wheels = [270, 580];
/**
 * The centres at x 270 and 580 match the arches cut into the body, whose radius of 62 leaves a gap
 * around the tyre's 52. Move one and the other has to follow.
 */
const wheel = (hub: string) =>
  wheels
    .map(
      (x) =>
        `<circle cx="${x}" cy="480" r="52" fill="#26303f"/><circle cx="${x}" cy="480" r="34" fill="#eef3f8"/>${hub && at(hub, x, 480, 56)}`,
    )
    .join('');
/**
 * Centres a drawing made on a 32 × 32 grid on a point: 380, 432 with size 64 starts at 348, 400.
 */
const at = (drawn: string, x: number, y: number, size: number) =>
  `<svg x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawn}</svg>`;

/**
 * The even-odd rule turns the two inner outlines into holes, so what was drawn before the body
 * shows through them.
 */
const body = (colour: Colour) => `<path fill="${css(colour)}" fill-rule="evenodd"
d="M140 484Q128 418 200 406L282 394Q328 308 402 304H500Q562 308 604 394L674 406Q718 416 714 484H642A62 62 0 0 0 518 484H332A62 62 0 0 0 208 484zM308 394H432V326H402Q344 330 308 394zM448 394H580Q546 330 498 326H448z"/>
<path fill="${css(colour, -14)}" d="M134 466H209Q208 475 208 484H140zM331 466H519Q518 475 518 484H332zM641 466H716Q716 475 714 484H642z"/>
<path stroke="${css(colour, -14)}" stroke-width="4" fill="none" d="M440 396V464"/><ellipse cx="158" cy="428" rx="11" ry="15" fill="#fff3b0"/><path fill="#e2473c" d="M702 418h12v26h-10z"/>`;
const windows = `<path fill="${GLASS}" d="M308 396Q344 326 402 322H498Q548 326 582 396z"/>`;

interface CarPart {
  draw(what: string, colour: Colour): string;
  /** What is seen of it when it stands alone. */
  area: Area;
}
const own: Record<string, (colour: Colour) => string> = {
  wing: (colour) =>
    `<path fill="${css(colour, -14)}" d="M600 400l14-60h14l-4 62z"/><path fill="${css(colour)}" d="M560 326q60-10 120-26v26q-60 18-120 18z"/>`,
  luggage: (colour) =>
    `<path fill="#7a4526" d="M392 292h116v10H392z"/><rect x="384" y="236" width="132" height="58" rx="16" fill="${css(colour)}"/><path fill="${css(colour, -14)}" d="M384 262h132v6H384z"/><path fill="#fff" d="M440 256h20v18h-20z"/>`,
  flag: (colour) =>
    `<path fill="#7a4526" d="M446 180h8v126h-8z"/><path fill="${css(colour)}" d="M454 184q40-16 80 0v62q-40-16-80 0z"/>${at(drawing('star'), 494, 212, 34)}`,
};
const parts: Record<string, CarPart> = {
  paint: { draw: (_, colour) => body(colour), area: { x: 120, y: 270, width: 620, height: 260 } },
  wheels: {
    // Both wheels are drawn, but the area frames the one at x 270. A word without a thing leaves
    // the hubs plain.
    draw: (what) => wheel(thing([what]) ?? ''),
    area: { x: 210, y: 420, width: 120, height: 120 },
  },
  driver: {
    draw: (what) => at(drawing(`${what}-face`), 372, 362, 68),
    area: { x: 330, y: 320, width: 84, height: 84 },
  },
  door: {
    draw: (what) => at(thing([what]) ?? '', 380, 432, 64),
    area: { x: 340, y: 392, width: 80, height: 80 },
  },
  roof: {
    draw: (what, colour) => own[what]?.(colour) ?? at(thing([what]) ?? '', 450, 262, 92),
    area: { x: 376, y: 176, width: 148, height: 132 },
  },
};

/** The bare car, or the part that one of the words names: over the car when it is as large, else alone on a card. */
export function drawCar(
  words: string[],
  colour: Colour = SILVER,
  isLit: boolean,
  { width, height }: Area,
): string {
  const name = words.find((word) => word in parts);
  // The glass has to come before the body, which frames it with its window holes.
  if (!name) return `${windows}${body(colour)}${wheel('')}`;
  const what = words.find((word) => word !== name) ?? '';
  const drawn = parts[name].draw(what, colour);
  if (width >= 800) return drawn;
  // The wing reaches from x 560 to 680, beyond the roof's area that ends at 524, so it needs its
  // own.
  const area = what === 'wing' ? { x: 550, y: 280, width: 140, height: 130 } : parts[name].area;
  // A stroke is centred on its outline, so the rectangle is set in by half of it: at width 200 it
  // runs from 2.5 to 197.5 and the border ends exactly at the card's rim.
  const edge = 5;
  return `<rect x="${edge / 2}" y="${edge / 2}" width="${width - edge}" height="${height - edge}" rx="18" fill="${isLit ? '#fff0a5' : '#fff'}" stroke="${isLit ? '#ff9130' : '#8fc1e6'}" stroke-width="${edge}"/>
<svg x="10" y="8" width="${width - 20}" height="${height - 16}" viewBox="${area.x} ${area.y} ${area.width} ${area.height}">${drawn}</svg>`;
}
