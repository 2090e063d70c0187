/*
 * Draws a poster as SVG markup: the sky, what fills it, two hills, up to three things and the
 * title, each painted over the one before. `drawPoster` takes its colours from the table of places
 * and chooses the layout by shape. A tall poster becomes a book cover with its things in the
 * middle, any other has its words on the left and its things on the right. Sizes are shares of the
 * width and height, so the parts keep their places when the poster grows. In resources.ts the
 * result is wrapped by `svg` and then painted as a PNG or sent as it is.
 */
import type { Media } from '../courseware/framework/media';
import { lettering } from './lettering';
import { drawing } from './things';
import { pick } from './words';

type Poster = Extract<Media, { kind: 'poster' }>;

/**
 * The colours of one landscape and what is in its sky. The ground is painted after `above`, so
 * what reaches below the edge of the hills is hidden.
 */
interface Place {
  sky: [top: string, bottom: string];
  ground: [far: string, near: string];
  /** Dark enough for letters on the sky. */
  ink: string;
  /** What fills the sky, on a field of 100 × 100. */
  above: string;
}

const dots = (colour: string, places: [x: number, y: number, r: number][], opacity = 1) =>
  `<g fill="${colour}" fill-opacity="${opacity}">${places.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('')}</g>`;
/**
 * The shapes lie around 0, 0 and are scaled before they are moved, so x and y stay units of the
 * field: at size 0.6 the bar of 31 becomes 18.6 wide.
 */
const cloud = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})" fill="#fff" fill-opacity=".8"><circle cx="-9" r="6"/><circle cy="-4" r="9"/><circle cx="10" cy="-1" r="6.5"/><rect x="-15" y="-1" width="31" height="7" rx="3.5"/></g>`;
/**
 * Middle and radius of small dots that several places share. Some derive more from them: snow adds
 * each one mirrored and 22 lower, so 3, 14 also gives 97, 36.
 */
const scattered: [number, number, number][] = [
  [3, 14, 1.2],
  [22, 34, 0.8],
  [38, 3, 0.9],
  [47, 22, 0.7],
  [58, 6, 1.2],
  [69, 38, 0.8],
  [78, 14, 0.9],
  [91, 30, 1.3],
  [12, 52, 0.8],
  [88, 55, 0.8],
];
/**
 * For places with an empty `above`: `drawPoster` falls back to these circles at an opacity of
 * 0.16.
 */
const large: [number, number, number][] = [
  [4, 6, 22],
  [98, 40, 28],
  [30, 98, 30],
];

/**
 * The key `meadow` must stay, because an unknown name falls back to it and the type wouldn't
 * notice its loss. At night the second, darker disc covers part of the light one and leaves a
 * crescent.
 */
const places: Record<string, Place> = {
  meadow: {
    sky: ['#6cc4f7', '#d8f3ff'],
    ground: ['#a5dd7c', '#74c45c'],
    ink: '#17639a',
    above: cloud(16, 44, 0.7) + cloud(86, 34, 0.8) + dots('#ffe27a', [[92, 6, 12]]),
  },
  night: {
    sky: ['#1f2560', '#7364c9'],
    ground: ['#4d4a9c', '#37367a'],
    ink: '#1a1d50',
    above: dots('#fff3c0', scattered) + dots('#fdf0b8', [[86, 12, 9]]) + dots('#3a3786', [[90, 9.5, 7.5]]),
  },
  sea: {
    sky: ['#7be3ee', '#1b86c9'],
    ground: ['#2c76b0', '#f0d598'],
    ink: '#0f5a8c',
    above: dots(
      '#fff',
      scattered.map(([x, y, r]) => [x, y + 10, r * 2]),
      0.35,
    ),
  },
  snow: {
    sky: ['#7fb9ea', '#e3f2fd'],
    ground: ['#d5e8f7', '#ffffff'],
    ink: '#2c6497',
    above: dots('#fff', [
      ...scattered,
      ...scattered.map(([x, y, r]): (typeof scattered)[0] => [100 - x, y + 22, r]),
    ]),
  },
  sunset: {
    sky: ['#ff9a6b', '#ffe0a6'],
    ground: ['#e98263', '#c95f58'],
    ink: '#9c3a34',
    above: dots('#fff2c4', [[50, 58, 24]], 0.7) + cloud(14, 30, 0.6) + cloud(90, 40, 0.6),
  },
  garden: {
    sky: ['#ffb9cf', '#fff2e6'],
    ground: ['#a9dc8c', '#6dbf70'],
    ink: '#b3446c',
    above: dots('#fff', scattered, 0.8) + cloud(88, 40, 0.6),
  },
  rain: {
    sky: ['#6d8fb8', '#cfe0ee'],
    ground: ['#8dc0a0', '#5fa382'],
    ink: '#2f4f78',
    above: `<g stroke="#fff" stroke-opacity=".7" stroke-linecap="round">${scattered
      .flatMap(([x, y]) => [
        [x, y],
        [100 - x, y + 18],
      ])
      .map(([x, y]) => `<path d="M${x} ${y}l-1 5"/>`)
      .join('')}</g>`,
  },
  room: {
    sky: ['#ffe3b3', '#fff3d9'],
    ground: ['#e6b27a', '#d0935a'],
    ink: '#9a5a1e',
    above: dots('#fff', scattered, 0.9),
  },
  orange: { sky: ['#ff8a4c', '#ffc46b'], ground: ['#ffb35c', '#ffa044'], ink: '#b04a10', above: '' },
  teal: { sky: ['#14b8a6', '#7be0c3'], ground: ['#5fd3b6', '#3fc4a5'], ink: '#0a6b60', above: '' },
  blue: { sky: ['#3f8cf3', '#8fc6ff'], ground: ['#7cb8fb', '#5ea5f6'], ink: '#1b4f9e', above: '' },
  violet: { sky: ['#7a5cf0', '#c3a8ff'], ground: ['#ad92fa', '#977af5'], ink: '#43299c', above: '' },
  pink: { sky: ['#f2648f', '#ffb3c6'], ground: ['#ff9fb7', '#fa86a4'], ink: '#a02650', above: '' },
};

/** Things in a landscape, with a title: the cover of a book, a course or a film, or an advertisement. */
export function drawPoster({ title, line, things, place, width, height }: Poster): string {
  const { sky, ground, ink, above } = places[place] ?? places.meadow;
  const isTall = height > width;
  // Stretches the hills by a factor of its own in each direction, so that they reach both sides
  // and the bottom in every shape.
  const field = `scale(${width / 100} ${height / 100})`;
  // One factor for both directions keeps circles round, and the longer side sets it so that the
  // sky is covered. At 640 × 480 it is 6.4, and what lies below 75 on the field falls outside.
  const round = Math.max(width, height) / 100;
  // In percent of the height. Both hills are measured from it: with 70 the far one starts at 76 on
  // the left edge and the near one at 87.
  const far = isTall ? 66 : 70;
  // Later elements cover earlier ones, so the order counts. A wide poster without a title has no
  // words to leave room for, and its things move to the middle with the whole width.
  return `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient>
<rect width="${width}" height="${height}" fill="url(#sky)"/>
<g transform="scale(${round})">${above || dots('#fff', large, 0.16)}</g>
<g transform="${field}"><path fill="${ground[0]}" d="M0 ${far + 6}Q30 ${far - 8} 100 ${far + 9}V100H0z"/>
<path fill="${ground[1]}" d="M0 ${far + 17}Q60 ${far + 4} 100 ${far + 14}V100H0z"/></g>
${isTall || !title ? standing(things, width / 2, width, height) : standing(things, width * 0.74, width * 0.52, height)}
${isTall ? bookTitle(title, line, ink, width, height) : headline(title, line, ink, width, height)}`;
}

/**
 * One thing in the units of the poster: `middle` is the x of its centre, `foot` the y of its lower
 * edge and `size` the side of its square.
 */
interface Figure {
  name: string;
  middle: number;
  foot: number;
  size: number;
}

/** The first thing in the middle, the others smaller beside it. On a whole stage the last one stands above the toolbar. */
function standing(things: string[], middle: number, room: number, height: number): string {
  // Either limit may decide. A titled poster of 640 × 480 has a room of 332.8, so the size is the
  // smaller of 219.6 and 297.6.
  const size = Math.min(room * 0.66, height * 0.62);
  // One place for each index, so there is room for three things at most.
  const places = [
    { middle, foot: height * 0.92, size },
    { middle: middle - room * 0.34, foot: height * 0.96, size: size * 0.46 },
    { middle: middle + room * 0.35, foot: height * (height < 600 ? 0.95 : 0.88), size: size * 0.44 },
  ];
  const figures = things.map((name, i) => ({ name, ...places[i] }));
  return figures
    .map((figure) => (isChild.test(figure.name) ? child(figure, height) : thing(figure)))
    .join('');
}

/**
 * The shadow comes first, so that the thing covers its upper part.
 */
const thing = ({ name, middle, foot, size }: Figure) =>
  `<ellipse cx="${middle}" cy="${foot - size * 0.04}" rx="${size * 0.4}" ry="${size * 0.06}" fill-opacity=".16"/>
<svg x="${middle - size / 2}" y="${foot - size}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawing(name)}</svg>`;

const isChild = /^(girl|boy)/;
const shirts = ['#ff9130', '#2fb9a0', '#f2648f', '#4c8df5', '#8a6cf0'];

/** There are only heads of children: this one gets a shirt and looks in from below. */
function child({ name, middle, size }: Figure, height: number): string {
  // `foot` plays no part here: the square ends at the lower edge of the poster, where the shirt is
  // cut off.
  const side = size * 1.1;
  // The key contains the middle too, so the same child can wear another shirt in another place.
  const shirt = shirts[pick(`${name}${middle}`, shirts.length)];
  // The head comes last and hides the top of the neck. At 0.72 it is 23 wide, and the shift of 4.5
  // centres it in the 32.
  return `<svg x="${middle - side / 2}" y="${height - side}" width="${side}" height="${side}" viewBox="0 0 32 32">
<path fill="${shirt}" d="M3 32c0-8 6-11 13-11s13 3 13 11z"/><path fill="#f5c9b8" d="M12.5 18h7v3.5a3.5 3 0 0 1-7 0z"/>
<g transform="translate(4.5 0) scale(.72)">${drawing(name)}</g></svg>`;
}

/**
 * resources.ts tests the same range to decide whether a poster is sent as SVG, so both must change
 * together.
 */
const chinese = /[\u3400-\u9fff]/;
const written = (text: string, x: number, y: number, size: number, more: string) =>
  `<text x="${x}" y="${y}" font-family="PingFang SC,Microsoft YaHei,Noto Sans SC,sans-serif" font-weight="800" font-size="${size}" ${more}>${text}</text>`;

function bookTitle(title: string, line: string, ink: string, width: number, height: number): string {
  // Without a title the cover loses its label and spine as well.
  if (!title) return '';
  const area = { x: width * 0.09, y: height * 0.11, width: width * 0.82, height: height * 0.23 };
  // With `paint-order` the outline lies behind the white letters and doesn't eat into them. The
  // two strips of the spine come last, over everything else.
  return `<g stroke="${ink}" stroke-width="150" stroke-linejoin="round" paint-order="stroke">${lettering(title, area, '#fff')}</g>
<rect x="${width * 0.06}" y="${height * 0.92}" width="${width * 0.27}" height="${height * 0.05}" rx="${height * 0.025}" fill="${ink}"/>
${lettering(line, { x: width * 0.08, y: height * 0.928, width: width * 0.23, height: height * 0.034 }, '#fff')}
<rect width="${width * 0.035}" height="${height}" fill-opacity=".14"/><rect x="${width * 0.035}" width="${width * 0.008}" height="${height}" fill="#fff" fill-opacity=".4"/>`;
}

function headline(title: string, line: string, ink: string, width: number, height: number): string {
  // This also keeps the division by the length below from meeting a zero.
  if (!title) return '';
  const left = width * 0.07;
  // Reckons with letters as wide as they are high: five Chinese ones on 640 × 480 get 64, the
  // smaller of 96 and 320 / 5. For other titles `lettering` fits the letters to an area, and this
  // size only limits the line below.
  const size = Math.min(height * 0.2, (width * 0.5) / title.length);
  const outline = `fill="#fff" stroke="${ink}" stroke-opacity=".85" stroke-width="${size * 0.16}" stroke-linejoin="round" paint-order="stroke"`;
  const top = chinese.test(title)
    ? written(title, left, height * 0.42, size, outline)
    : `<g stroke="${ink}" stroke-width="130" paint-order="stroke">${lettering(title, { x: left, y: height * 0.18, width: width * 0.45, height: height * 0.3 }, '#fff')}</g>`;
  if (!line) return top;
  // The line stays below half the size of the title, and a long one shrinks further to keep within
  // 42% of the width.
  const small = Math.min(size * 0.46, (width * 0.42) / line.length);
  const [x, y] = [left + small * 0.8, height * 0.5];
  // `written` takes the baseline of the text, `lettering` the upper left of an area, hence the
  // different y.
  const shown = chinese.test(line)
    ? written(line, x, y + small * 1.3, small, `fill="${ink}"`)
    : lettering(line, { x, y, width: small * line.length, height: small * 1.9 }, ink);
  // The white label is 1.6 letters wider than the line, 0.8 at each end, which matches the shift
  // of x. It has to come before the words that stand on it.
  return `${top}<rect x="${left}" y="${y}" width="${small * (line.length + 1.6)}" height="${small * 1.9}" rx="${small * 0.95}" fill="#fff" fill-opacity=".92"/>
${shown}`;
}
