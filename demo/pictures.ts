/*
 * Turns names into SVG markup. `draw` has readLook split a name into role, words, colour and
 * state, then lets the role's entry in `parts` draw it, or drawThing where there is no role. Most
 * drawers fill a field given by width and height and end in `place` for a known thing or
 * `lettering` for text. `draw` gives markup without a root; `svg` makes it a whole picture, as
 * drawSheet does after setting many drawings side by side.
 */
import { drawAirDrop } from './airDrop';
import { drawCar } from './cars';
import { brightColour, colourOf, css, type Colour } from './colours';
import { drawClayMachine } from './clay';
import { drawComic } from './comic';
import { drawCirclePart } from './circles';
import { drawCrate, warehouse } from './crates';
import { drawCourt } from './court';
import { drawStall } from './fairground';
import { drawGoal, drawPlayer, lanes } from './football';
import { drawKaraoke } from './karaoke';
import { drawKitchen } from './kitchen';
import { drawIsland } from './island';
import { drawJigsaw } from './jigsaw';
import { lettering, type Area } from './lettering';
import { readLook, type Look } from './look';
import type { Sheet } from './lookUp';
import { drawMaze, drawWalls } from './mazes';
import { cinema, cockpit, machine, scene } from './scenes';
import { drawPlanks } from './planks';
import { drawPond } from './pond';
import { drawHatch, drawSaucer } from './saucer';
import { layOut } from './sheets';
import { drawNewsroom } from './newsroom';
import { drawPoster } from './posters';
import { drawChoice, drawInkStamp, drawNewsSite } from './newsSite';
import { drawShowman } from './showman';
import { drawSign, signOf } from './signs';
import {
  drawMapBox,
  drawStoryCard,
  drawTableLeg,
  drawTableTop,
  drawTimeMachine,
  drawVenn,
} from './storyMaps';
import { drawSoundMachine } from './soundMachines';
import { numberWords } from './thingNames';
import { loneWord, thing } from './things';
import { drawTreasure } from './treasure';
import { drawWallpaper } from './wallpapers';
import { pick } from './words';
import { drawWordMachine } from './wordMachine';
import { drawStrokes, drawWordScene } from './writing';

const INK = '#26395a';
const GLOW = '#ffd95a';
const SILVER: Colour = [210, 12, 72];
/**
 * Each colour channel becomes share * value + more, while transparency stays as it is. With 0.75
 * and 0.2, black rises to 0.2 and white sinks to 0.95, which looks faded; 0.72 alone only darkens.
 */
const light = (share: number, more = 0) => {
  const levels = ['R', 'G', 'B'].map(
    (part) => `<feFunc${part} type="linear" slope="${share}" intercept="${more}"/>`,
  );
  return `<feComponentTransfer>${levels.join('')}</feComponentTransfer>`;
};
/**
 * The keys are both the states that `draw` looks for and the ids of the filters. A sheet may hold
 * the same id several times, which does no harm because the definitions are equal.
 */
const filters = {
  gray: `<feColorMatrix type="saturate" values=".1"/>${light(0.75, 0.2)}`,
  pressed: light(0.72),
};

/** The whole picture as a file. */
export const svg = (width: number, height: number, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${drawing}</svg>`;

/** Draws what a name says into the field from (0, 0) to its width and height. */
export function draw(name: string, width: number, height: number): string {
  const look = readLook(name);
  const area = { x: 0, y: 0, width, height };
  const drawing = (look.role ? parts[look.role] : drawThing)(look, area);
  // These two states are laid over the finished drawing, so the drawers themselves need to look
  // only for "lit".
  if (look.state !== 'gray' && look.state !== 'pressed') return drawing;
  return `<filter id="${look.state}">${filters[look.state]}</filter><g filter="url(#${look.state})">${drawing}</g>`;
}

/** Draws the pictures of a sheet side by side. */
export function drawSheet(sheet: Sheet): string {
  const { width, height, cells } = layOut(sheet);
  const drawn = cells.map(({ name, ...cell }) => {
    // A name such as "x/right_center" means one ninth of a picture: the column stands before the
    // underscore, the row after it.
    const [whole, place] = name.split('/');
    const column = ['left', 'center', 'right'].indexOf(place?.split('_')[0]);
    const row = ['top', 'center', 'bottom'].indexOf(place?.split('_')[1]);
    const { x, y, width: w, height: h } = cell;
    // The whole is drawn three times as wide and high, and the view box picks the ninth. For a
    // cell of 100 × 80, "right_center" has column 2 and row 1 and shows 100 × 80 from (200, 80)
    // on. An inner svg cuts off what lies outside it, so neighbours stay untouched.
    return place
      ? `<svg x="${x}" y="${y}" width="${w}" height="${h}" viewBox="${column * w} ${row * h} ${w} ${h}">${draw(whole, 3 * w, 3 * h)}</svg>`
      : `<svg x="${x}" y="${y}" width="${w}" height="${h}">${draw(name, w, h)}</svg>`;
  });
  return svg(width, height, drawn.join(''));
}

/**
 * The Record type asks for an entry for each role, so a role added to Look won't compile until it
 * has a drawer here. Entries that leave out the area draw at a size of their own.
 */
const parts: Record<NonNullable<Look['role']>, (look: Look, area: Area) => string> = {
  scene: drawScene,
  button: drawButton,
  point: drawPoint,
  line: drawLine,
  panel: drawPanel,
  frame: drawFrame,
  card: drawCard,
  cover: drawCover,
  sticker: drawSticker,
  bookTab: drawBookTab,
  barChart: drawBarChart,
  cardMonster: drawCardMonster,
  questionBoard: drawQuestionBoard,
  bookShelf: drawBookShelf,
  kitchen: ({ words }, area) => drawKitchen(words, area),
  toyRoom: drawToyRoom,
  carrier: drawCarrier,
  key: drawKey,
  car: ({ words, colour, state }, area) => drawCar(words, colour, state === 'lit', area),
  crate: ({ words, state }, area) => drawCrate(words, state === 'lit', area),
  hall: () => warehouse,
  circlePart: ({ words, state }, area) => drawCirclePart(words, state === 'lit', area),
  wallpaper: ({ words, colour, state }, area) => drawWallpaper(words, colour, state === 'lit', area),
  /** For pictures that an activity makes narrower. */
  wide: ({ words }, area) =>
    `<rect width="${area.width}" height="${area.height}" fill="#fff"/>${place(findThing(words) ?? '', area, true)}`,
  showman: ({ words }, area) => drawShowman(words, area),
  strokes: ({ words, colour, state }) => drawStrokes(words, colour, state === 'lit'),
  wordScene: ({ words }) => drawWordScene(words),
  stall: ({ words }) => drawStall(words),
  court: ({ words, colour, state }, area) => drawCourt(words, colour, state === 'lit', area),
  clayMachine: ({ words }, area) => drawClayMachine(words, area),
  airDrop: ({ words }, area) => drawAirDrop(words, area),
  treasure: ({ words, colour }, area) => drawTreasure(words, colour, area),
  soundMachine: ({ words }, area) => drawSoundMachine(words, area),
  island: ({ words }, area) => drawIsland(words, area),
  newsroom: ({ words }, area) => drawNewsroom(words, area),
  newsSite: ({ words }, area) => drawNewsSite(words, area),
  inkStamp: ({ words, state }, area) => drawInkStamp(words, state === 'lit', area),
  mapBox: ({ words, colour, state }, area) => drawMapBox(words, colour, state === 'lit', area),
  storyCard: ({ words, state }, area) => drawStoryCard(words, state === 'lit', area),
  tableTop: (_, area) => drawTableTop(area),
  tableLeg: (_, area) => drawTableLeg(area),
  /** Words without a ground. */
  lettering: ({ words, state, colour }, area) =>
    lettering(words.join(' '), area, state === 'lit' ? '#f59d0b' : colour ? css(colour) : INK),
  venn: ({ words, coloured, state }, area) => drawVenn([...words, ...coloured], state === 'lit', area),
  timeMachine: ({ words }, area) => drawTimeMachine(words, area),
  choice: ({ words, state }, area) => drawChoice(words, state === 'lit', area),
  karaoke: ({ words, state }, area) => drawKaraoke(words, state === 'lit', area),
  comic: ({ words, colour, state }, area) => drawComic(words, colour, state === 'lit', area),
  // Without a colour in the name, players and goals are silver.
  player: ({ words, colour = SILVER }, area) => drawPlayer(words, colour, area),
  goal: ({ words, colour = SILVER, state }, area) => drawGoal(words, colour, state === 'lit', area),
  lanes: () => lanes,
  saucer: ({ words }, area) => drawSaucer(words, area),
  hatch: ({ words }, area) => drawHatch(words, area),
  planks: ({ words, state }, area) => drawPlanks(words, state === 'lit', area),
  // Only whether a colour is named counts here, not which one.
  jigsaw: ({ words, colour }, area) => drawJigsaw(words, Boolean(colour), area),
  wordMachine: ({ words, state }, area) => drawWordMachine(words, state === 'lit', area),
  pond: ({ words, state }, area) => drawPond(words, state === 'lit', area),
  walls: ({ words }, area) => drawWalls(words, area),
  maze: ({ words }, area) => drawMaze(words, area),
  glyph: ({ words }, area) => drawSign(signOf(words) ?? {}, area, INK),
  // Without a colour the rectangle stays but can't be seen.
  paint: ({ colour }, { width, height }) =>
    `<rect width="${width}" height="${height}" fill="${colour ? css(colour) : 'none'}"/>`,
  nothing: () => '',
};

/** Where 'two cats' and 'three cats' stand, as shares of the field. */
const groups: Record<string, [x: number, y: number, size: number][]> = {
  two: [
    [0, 0.04, 0.54],
    [0.46, 0.42, 0.54],
  ],
  three: [
    [0.25, 0, 0.5],
    [0, 0.5, 0.5],
    [0.5, 0.5, 0.5],
  ],
};

/**
 * Tries the readings of a name in a fixed order: a group, a letter or number, a known thing, a
 * sign, and at last a card with the words. The order matters, since the card takes whatever is
 * left.
 */
function drawThing(look: Look, area: Area): string {
  const { words, state, colour } = look;
  // For "two cats" the first word picks the places and the rest must be a known thing; if it
  // isn't, the name is read on as a whole. Own keys only, so that a word like "constructor" finds
  // no group.
  const group = words.length > 1 && Object.hasOwn(groups, words[0]) ? groups[words[0]] : undefined;
  const one = group && thing(words.slice(1));
  if (one) {
    const { x, y, width, height } = area;
    return group
      .map(([left, top, size]) =>
        place(one, { x: x + left * width, y: y + top * height, width: size * width, height: size * height }),
      )
      .join('');
  }
  const text = words.join(' ');
  // A number word is shown as digits: its index in the list is the number.
  const number = numberWords.indexOf(text);
  const character = number < 0 ? (/^letter (.+)$/i.exec(text)?.[1] ?? text) : String(number);
  // "letter b" gives "b" and counts as a character, as do digits of any length. Characters are
  // never looked up as things.
  const isCharacter = character.length === 1 || /^\d+$/.test(character);
  // A picture that has the colour in itself is preferred. The colour is then used up and makes no
  // disc behind it.
  const whole = colour && thing(look.coloured);
  const known = isCharacter ? undefined : (whole ?? findThing(words));
  if (!isCharacter && !known)
    return signOf(words) && words.length < 3 ? drawButton(look, area) : drawCard(look, area);

  const ground = (whole ? undefined : colour) ?? (state === 'lit' ? colourOf('yellow') : undefined);
  const { width, height } = area;
  const disc = ground
    ? `<ellipse cx="${width / 2}" cy="${height / 2}" rx="${width / 2}" ry="${height / 2}" fill="${css(ground, 27)}"/>`
    : '';
  // The disc needs a wider margin so that the thing stays within it: in a field of 100 the thing
  // is 76 wide with it, 92 without.
  const inner = inset(area, ground ? 0.12 : 0.04);
  return (
    disc +
    (known
      ? place(known, inner, words.at(-1) === 'cloud' || text === 'wide leaf')
      : lettering(character, inner, css(letterColour(character), -12)))
  );
}

/** The thing that these words name, else the one that the last of them names. */
const findThing = (words: string[]) =>
  !words.length || words.length > 3
    ? undefined
    : (thing(words) ?? (words.length === 1 ? loneWord(words[0]) : thing(words.slice(-1))));
/**
 * Lower case first, so that "B" and "b" get the same colour.
 */
const letterColour = (letter: string) => brightColour(pick(letter.toLowerCase(), 26) * 3);
/**
 * Things are drawn in a field of 32 × 32. They keep their shape and stand in the middle of the
 * area unless `stretch` is set, and what sticks out of the 32 isn't cut off.
 */
const place = (drawing: string, { x, y, width, height }: Area, stretch = false) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 32 32" overflow="visible"${stretch ? ' preserveAspectRatio="none"' : ''}>${drawing}</svg>`;

/**
 * The margin goes by the shorter side and is the same all round: 200 × 100 with a share of 0.2
 * gives 160 × 60 at (20, 20). The share must stay below 0.5, or the sides turn negative.
 */
function inset({ x, y, width, height }: Area, share: number): Area {
  const edge = Math.min(width, height) * share;
  return { x: x + edge, y: y + edge, width: width - 2 * edge, height: height - 2 * edge };
}

/** A place; what the name says besides stands on its hills, a sentence in its sky. Small ones are grounds for texts. */
function drawScene(look: Look, area: Area): string {
  const { width, height } = area;
  // 300 × 200 is just large enough for a scene; 240 × 180 becomes a plain panel.
  if (width * height < 60_000) return drawPanel(look, area);
  const isStart = look.words.includes('play') || look.words.includes('start');
  const isPlace = ['sky', 'classroom', 'calm', 'paper'].includes(look.words.at(-1) ?? ''); // nothing that stands in it
  const known = isStart || isPlace ? undefined : findThing(look.words);
  const standing = known ? place(known, { x: 55, y: 365, width: 142, height: 142 }) : '';
  const text = look.words.join(' ');
  // Only text that begins with a capital and ends in a full stop, exclamation or question mark
  // counts as a sentence.
  const title = /^[A-Z].*[.!?]$/.test(text) ? text : '';
  const shown = title
    ? `<rect x="110" y="120" width="580" height="220" rx="44" fill="#fff"/>${lettering(title, { x: 150, y: 140, width: 500, height: 180 }, INK)}`
    : '';
  // Goes through `draw` again for a whole button. With 180 at (310, 210) its centre is (400, 300),
  // the middle of the scene.
  const start = isStart ? `<g transform="translate(310 210)">${draw('playBtn', 180, 180)}</g>` : '';
  // "slice" fills the field and lets the rest hang over, and YMax keeps the ground at the lower
  // edge: a field of 800 × 300 shows the lower half.
  return `<svg width="${width}" height="${height}" viewBox="0 0 800 600" preserveAspectRatio="xMidYMax slice" overflow="visible">${scene(look.words, look.colour)}${standing}${start}${shown}</svg>`;
}

function drawButton({ words, colour, state }: Look, area: Area): string {
  const { width, height } = area;
  const sign = signOf(words);
  // The name's colour goes first, then the sign's, then one picked from the words, so a button
  // with the same words keeps its colour.
  const main = colour ?? colourOf(sign?.colour ?? '') ?? brightColour(pick(words.join(' '), 8));
  const radius = Math.min(width, height) / 2;
  const rim = state === 'lit' ? radius * 0.14 : 0;
  const round = `rx="${radius}"`;
  const known = sign ? undefined : findThing(words);
  const face = inset(area, known || sign?.isLarge ? 0.14 : 0.2);
  // The third number is the lightness; on pale buttons white could not be read.
  const ink = main[2] > 85 ? INK : '#fff';
  // A darker shape lies below a lighter one of 94 % of the height, so a strip at the bottom looks
  // like the button's edge. The gloss, the rim of a lit button and the face follow on top.
  return `<rect width="${width}" height="${height}" ${round} fill="${css(main, -17)}"/>
<rect width="${width}" height="${height * 0.94}" ${round} fill="${css(main, rim ? 8 : 0)}"/>
<rect x="${width * 0.14}" y="${height * 0.05}" width="${width * 0.72}" height="${height * 0.34}" rx="${height * 0.17}" fill="#fff" fill-opacity=".25"/>
${rim ? `<rect x="${rim / 2}" y="${rim / 2}" width="${width - rim}" height="${height - rim}" ${round} fill="none" stroke="${GLOW}" stroke-width="${rim}"/>` : ''}
${sign ? drawSign(sign, face, ink) : known ? place(known, face) : lettering(words.join(' '), face, ink)}`;
}

function drawPoint({ colour = [0, 0, 68], words }: Look, { width, height }: Area): string {
  const radius = Math.min(width, height) / 2;
  const meant = words.map((word) => pointColours[word]).find(Boolean);
  // A word with a meaning beats the colour. Very light colours turn grey, as they would vanish
  // beside the white rim; colours from the table are exempt.
  const fill = css(meant ?? (colour[2] > 90 ? [0, 0, 68] : colour));
  // Radius and half the rim make 0.98 of the space, so nothing is cut off: a field of 50 gives 22
  // + 2.5 = 24.5 of 25.
  return `<circle cx="${width / 2}" cy="${height / 2}" r="${radius * 0.88}" fill="${fill}" stroke="#fff" stroke-width="${radius * 0.2}"/>`;
}
const pointColours: Record<string, Colour | undefined> = {
  current: colourOf('purple'),
  complete: colourOf('green'),
  finished: colourOf('green'),
  bubble: [205, 90, 94], // letters of any colour can be read on it
};

function drawLine({ colour = [207, 80, 54] }: Look, { width, height }: Area): string {
  return `<rect width="${width}" height="${height}" rx="${Math.min(width, height) / 2}" fill="${css(colour)}"/>`;
}

function drawFrame(look: Look, area: Area): string {
  if (look.words.includes('spiral')) return drawSpiral(area);
  if (look.words.includes('pages')) return drawOpenBook(look);
  // The first of the three whose name is among the words; without one the frame is a panel with an
  // open middle.
  const wall = Object.entries({ machine, cinema, cockpit }).find(([name]) => look.words.includes(name))?.[1];
  if (!wall) return drawPanel(look, area, 'none');
  return `<svg width="${area.width}" height="${area.height}" viewBox="0 0 800 600">${wall}</svg>`;
}

/** Two pages for texts, over the whole stage; what the name says besides is seen on the left one. */
function drawOpenBook({ words }: Look): string {
  // "pages" is taken out first, or it would be looked up as part of the thing's name.
  const shown = findThing(words.filter((word) => word !== 'pages'));
  // Draws the left page; the matrix turns x into 800 - x and so makes the right one, with its
  // shadow at the fold too.
  const page = (turned: string) =>
    `<g transform="${turned}"><path fill="#e9dfc8" d="M400 26Q230 8 26 22v548q204-14 374 8z"/><path fill="#fffdf6" d="M400 20Q230 4 34 16v546q196-14 366 8z"/>
<path fill="url(#fold)" d="M400 20q-30-4-60-6v549l60 7z"/></g>`;
  return `<linearGradient id="fold"><stop stop-color="#c9bb9a" stop-opacity="0"/><stop offset="1" stop-color="#c9bb9a" stop-opacity=".7"/></linearGradient>
<path fill="#2f7f86" d="M0 0h800v600H0z"/><path fill="#8a5a34" d="M14 12h772v574H14z"/>${page('')}${page('matrix(-1 0 0 1 800 0)')}
${shown ? place(shown, { x: 85, y: 160, width: 250, height: 250 }) : ''}`;
}

/** A shark that is only a toy: its eye fills the stage when the picture is seen 32 times as large. */
function drawToyRoom(_: Look, { width, height }: Area): string {
  const room = {
    title: '',
    line: '',
    things: ['bed', 'boy', 'teddy-bear'],
    place: 'room',
    width: 800,
    height: 600,
  };
  // Move this with care: seen 32 times as large, a shift of 0.4 is one of 12.8.
  const shark = place(thing(['shark']) ?? '', { x: 281.4, y: 415, width: 180, height: 180 });
  return `<svg width="${width}" height="${height}" viewBox="0 0 800 600">${drawPoster({ kind: 'poster', ...room })}${shark}</svg>`;
}

/** Holds up a card, or a sign in two violets that a lesson paints anew. */
function drawCardMonster({ words, coloured }: Look, { width, height }: Area): string {
  // Lowers the card and the upper end of its stick, while the monster stays: in a field 400 high,
  // "low" puts the card's middle at 100 + 160 = 260.
  const down = words.includes('low') ? 160 : words.includes('middle') ? 70 : 0;
  const [fill, edge] = words.includes('sign') ? ['#8662d0', '#6b4ab2'] : ['#fffdf6', INK];
  const [x, y] = [width / 2, height / 4 + down];
  const size = Math.min(width, height) * 0.58;
  const body = thing(['open', coloured.includes('green') ? 'green' : 'purple', 'monster']) ?? '';
  // The stick comes first and the card last, so that the monster covers the lower end and the card
  // the upper one. The card turns around its own middle.
  return `<path stroke="${edge}" stroke-width="12" stroke-linecap="round" d="M${x} ${y}L${width * 0.68} ${height * 0.72}"/>
${place(body, { x: width * 0.2, y: height * 0.45, width: size, height: size })}
<rect transform="rotate(-20 ${x} ${y})" x="${x - 95}" y="${y - 62}" width="190" height="124" rx="14" fill="${fill}" stroke="${edge}" stroke-width="7"/>`;
}

/** A question with room for buttons below it. */
function drawQuestionBoard({ words }: Look, area: Area): string {
  // Text keeps to the upper part: with a height of 300 it ends at 14 + 120 = 134.
  const text = { x: 30, y: 14, width: area.width - 60, height: area.height * 0.4 };
  return rounded(area, 5, '#fffdf5', css(SILVER)) + lettering(words.join(' '), text, INK);
}

/** Two boards for stories and for facts, "plain" without their names; or what hides one of them, "upper" or "lower". */
function drawBookShelf({ words }: Look): string {
  const boards = [
    { name: 'upper', title: 'Literature', y: 58 },
    { name: 'lower', title: 'Informational texts', y: 334 },
  ];
  // The cover is returned alone, without the shelf, to be laid over it. It reaches 24 beyond its
  // board on both sides: the upper one runs from 58 to 296, its cover from 34 to 320.
  const hidden = boards.find(({ name }) => words.includes(name));
  if (hidden)
    return `<rect x="0" y="${hidden.y - 24}" width="800" height="286" fill="#1f2a44" fill-opacity=".72"/>`;
  const drawn = boards.map(
    ({
      title,
      y,
    }) => `<rect x="26" y="${y}" width="748" height="216" fill="#6e4527"/><rect x="14" y="${y + 216}" width="772" height="22" fill="#b9804e"/>
${words.includes('plain') ? '' : lettering(title, { x: 250, y: y + 6, width: 300, height: 32 }, '#ffe9b8')}`,
  );
  return `<rect width="800" height="600" fill="#f3dfc0"/><rect x="8" y="22" width="784" height="570" rx="12" fill="#8f5d35"/>${drawn.join('')}`;
}

/** Names and numbers in turn, each with a bar: "cat 4 dog 7 barchart". */
function drawBarChart({ words }: Look, { width, height }: Area): string {
  // Even words are names and the word after each is its value, so a name can be only one word long
  // and needs its number.
  const rows = words.flatMap((name, i) => (i % 2 ? [] : [{ name, value: Number(words[i + 1]) }]));
  const most = Math.max(...rows.map(({ value }) => value));
  const pitch = height / rows.length;
  const bars = rows.map(({ name, value }, i) => {
    const [y, high] = [i * pitch + pitch * 0.15, pitch * 0.7];
    // The largest value gets 45 % of the width, which leaves room for the number behind it. With 4
    // and 7 in a width of 700 the bars are 180 and 315 long.
    const length = (width * 0.45 * value) / most;
    return `${lettering(name, { x: 4, y, width: width * 0.32, height: high }, INK)}
<rect x="${width * 0.36}" y="${y}" width="${length}" height="${high}" fill="${css(brightColour(i * 3))}"/>
${lettering(String(value), { x: width * 0.38 + length, y, width: width * 0.16, height: high }, INK)}`;
  });
  return `<rect width="${width}" height="${height}" fill="#fff"/>${bars.join('')}`;
}

/** Stands out at the edge of a book; its words run down. */
function drawBookTab({ words, colour = [200, 70, 88], state }: Look, { width, height }: Area): string {
  const isLit = state === 'lit';
  // Laid out lying down, with width and height exchanged, then turned by 90 degrees around the
  // upper right corner. In a tab of 40 × 120 the text is 104 long and runs from 8 down to 112.
  const text = lettering(words.join(' '), { x: 8, y: 2, width: height - 16, height: width - 4 }, INK);
  return `<rect x="1.5" y="1.5" width="${width - 3}" height="${height - 3}" rx="6" fill="${isLit ? GLOW : css(colour)}" stroke="${isLit ? '#ff9130' : INK}" stroke-width="${isLit ? 3 : 1.5}"/>
<g transform="translate(${width} 0) rotate(90)">${text}</g>`;
}

/** The rings that hold the pages of a notebook, one below the other. */
function drawSpiral({ width, height }: Area): string {
  // Rounded to whole rings, whose distance then adapts to fill the height: 40 × 600 gives 600 / 24
  // = 25 rings. Half a distance stays free at each end.
  const count = Math.round(height / (width * 0.6));
  const pitch = height / count;
  const ring = (y: number) => `<circle cx="${width * 0.84}" cy="${y}" r="${width * 0.1}" fill="#5d6f87"/>
<path d="M${width * 0.84} ${y}C${width * 0.6} ${y - pitch * 0.5} ${width * 0.1} ${y - pitch * 0.42} ${width * 0.1} ${y}S${width * 0.4} ${y + pitch * 0.3} ${width * 0.62} ${y + pitch * 0.14}" fill="none" stroke="#9fb1c8" stroke-width="${width * 0.11}" stroke-linecap="round"/>`;
  return Array.from({ length: count }, (_, i) => ring((i + 0.5) * pitch)).join('');
}

function drawPanel({ words, colour, state }: Look, area: Area, fill?: string): string {
  const isLit = state === 'lit';
  const main: Colour = colour ?? (isLit ? [44, 96, 50] : brightColour(pick(words.join(' '), 8)));
  const edge = Math.max(2, Math.min(area.width, area.height) * (isLit ? 0.06 : 0.035));
  const isDark = main[2] < 20;
  // Dark colours stay as they are; others become a pale ground of the same hue, stronger when lit,
  // and only the edge keeps the full colour.
  const ground = isDark ? css(main) : css([main[0], isLit ? 96 : main[1] * 0.7, isLit ? 82 : 96]);
  return rounded(area, edge, fill ?? ground, css(main, 4));
}

/**
 * A stroke lies half on each side of its line, so the rectangle moves in by half the edge to keep
 * the whole rim in the field. It starts at (0, 0), whatever the area says.
 */
function rounded({ width, height }: Area, edge: number, fill: string, stroke: string): string {
  const radius = Math.min(width, height) * 0.14;
  return `<rect x="${edge / 2}" y="${edge / 2}" width="${width - edge}" height="${height - edge}" rx="${radius}" fill="${fill}" stroke="${stroke}" stroke-width="${edge}"/>`;
}

/** A card with what the name says on it; without that, its coloured back. */
function drawCard({ words, colour, state }: Look, area: Area): string {
  const text = words.join(' ');
  const main = colour ?? brightColour(pick(text, 8));
  const edge = Math.max(2, Math.min(area.width, area.height) * (state === 'lit' ? 0.07 : 0.03));
  if (!text) {
    const { width, height } = inset(area, 0.13);
    // The margin is equal on all sides, so this one number serves for x and y.
    const inner = (area.width - width) / 2;
    return `${rounded(area, edge, css(main, 8), css(main, -8))}<rect x="${inner}" y="${inner}" width="${width}" height="${height}" rx="${height * 0.1}" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="${edge}"/>`;
  }
  const ground = state === 'lit' ? '#fff0a5' : colour ? css(colour, 34) : '#fffdf5';
  // A single letter in a wide, low field would come out tiny, so it gets almost the full height.
  const isLowLetter = text.length === 1 && area.width > 1.5 * area.height;
  const face = inset(area, isLowLetter ? 0.02 : 0.12);
  const [first, ...written] = words;
  // "crossed" and "written" are orders only when words follow; alone they are looked up like any
  // other word. Both show the words as text even where a picture is known, and "crossed" adds the
  // cross on top.
  const isCrossed = first === 'crossed' && written.length > 0;
  const isWritten = isCrossed || (first === 'written' && written.length > 0);
  const known = text.length > 1 && !isWritten ? findThing(words) : undefined;
  const shown = known
    ? place(known, face)
    : lettering(
        isWritten ? written.join(' ') : text,
        face,
        text.length > 1 ? INK : css(letterColour(text), -12),
      );
  const cross = isCrossed ? drawCross(face) : '';
  return rounded(area, edge, ground, state === 'lit' ? GLOW : css(main, 8)) + shown + cross;
}

/** Over what is wrong. */
const drawCross = ({ x, y, width, height }: Area) =>
  `<path d="M${x} ${y}l${width} ${height}m0-${height}l-${width} ${height}" stroke="#e2473c" stroke-opacity=".75" stroke-width="${height * 0.1}" stroke-linecap="round"/>`;

/** A key of the keyboard on the stage, with room to its neighbours; and the board that they lie on. */
function drawKey({ words, state }: Look, { width, height }: Area): string {
  // Left, right and top have the same margin, the bottom its own. The key's dark shape ends 4
  // above the lower edge and the light one 8, so 4 of the dark one show as its side.
  const part = (inset: number, bottom: number, radius: number, fill: string) =>
    `<rect x="${inset}" y="${inset}" width="${width - 2 * inset}" height="${height - inset - bottom}" rx="${radius}" fill="${fill}"/>`;
  if (words.includes('board')) return part(0, 0, 18, '#b9c9dc');
  const text = words.join(' ');
  const face = { x: 14, y: 8, width: width - 28, height: height - 20 };
  const sign = text.length > 1 && signOf(words);
  // The space bar stays blank, and a single character is always lettering, never a sign.
  const shown = sign ? drawSign(sign, face, INK) : text && text !== 'space' ? lettering(text, face, INK) : '';
  return (
    part(4, 4, 10, state === 'lit' ? '#d98e12' : '#8398b3') +
    part(4, 8, 10, state === 'lit' ? GLOW : '#fff') +
    shown
  );
}

/** A thing on a ground that can be seen through; the first word says where: left, middle or right. */
function drawSticker({ words: [side, ...words], state }: Look, { width, height }: Area): string {
  const size = width / 3.4;
  const column = ['left', 'middle', 'right'].indexOf(side);
  // Centres the thing in its third: at a width of 340 it is 100 wide and "middle" starts at 120.
  // The first word must be one of the three, since any other gives column -1, left of the field.
  const area = {
    x: ((column + 0.5) * width) / 3 - size / 2,
    y: (height - size) / 2,
    width: size,
    height: size,
  };
  const centre = `cx="${area.x + size / 2}" cy="${height / 2}"`;
  const glow = state === 'lit' ? `<circle ${centre} r="${size * 0.6}" fill="${GLOW}"/>` : '';
  return glow + place(findThing(words) ?? '', area);
}

/** Stand on covers whose name has no picture. */
const FRIENDS =
  'rocket rainbow balloon kite star panda rabbit parrot turtle unicorn owl dolphin penguin bear fox'.split(
    ' ',
  );

/** A caterpillar with a back for a letter, in the corner that the name says: 50 from both edges. Its head looks away. */
function drawCarrier({ words }: Look, { width, height }: Area): string {
  const [x, y] = [width / 2, height / 2];
  const back = { x: words.includes('left') ? 50 : width - 50, y: words.includes('upper') ? 50 : height - 50 };
  // Where the back lies right in the middle, as in a field of 100 × 100, the distance is 0; the 1
  // keeps the divisions below from giving NaN.
  const away = Math.hypot(x - back.x, y - back.y) || 1;
  // The head lies in the middle of the field, but at least 60 from the back, whose radius of 40
  // would hide it otherwise. In 200 × 200 with the back at (50, 50) it is at (100, 100).
  const length = Math.max(away, 60);
  const at = (share: number) => ({
    x: back.x + ((x - back.x) / away) * length * share,
    y: back.y + ((y - back.y) / away) * length * share,
  });
  const ball = (share: number, r: number, fill: string) =>
    `<circle cx="${at(share).x}" cy="${at(share).y}" r="${r}" fill="${fill}" stroke="#d9762b" stroke-width="3"/>`;
  const head = at(1);
  // The back comes after body and head to lie over them, and the face last.
  return `${ball(0.55, 20, '#ffb066')}${ball(1, 21, '#ffb066')}${ball(0, 40, '#ffe9b8')}
<g transform="translate(${head.x} ${head.y})"><path stroke="#d9762b" stroke-width="3" stroke-linecap="round" d="M-8-19l-5-8M8-19l5-8"/>
<g fill="#26395a"><circle cx="-7" cy="-4" r="3.5"/><circle cx="7" cy="-4" r="3.5"/></g><path d="M-7 5q7 7 14 0" fill="none" stroke="#26395a" stroke-width="2.5" stroke-linecap="round"/></g>`;
}

/** The front of a book, a course or an activity: the first thing that its name speaks of, from the end. */
function drawCover({ words, colour }: Look, area: Area): string {
  const { width, height } = area;
  const name = words.join(' ');
  const main = colour ?? brightColour(pick(name, 8));
  // Words with digits, such as numbers of volumes, are passed over; of the others the last one
  // with a picture wins.
  const known = words.toReversed().flatMap((word) => (/\d/.test(word) ? [] : (thing([word]) ?? [])))[0];
  // The friend is picked from the name, so a book without a picture of its own keeps the same one.
  const shown = known ?? thing([FRIENDS[pick(name, FRIENDS.length)]]) ?? '';
  const size = Math.min(width, height);
  return `<rect width="${width}" height="${height}" fill="${css(main, 18)}"/>
<circle cx="${width * 0.12}" cy="${height * 0.1}" r="${size * 0.3}" fill="#fff" fill-opacity=".22"/>
<circle cx="${width * 0.95}" cy="${height * 0.92}" r="${size * 0.42}" fill="#fff" fill-opacity=".18"/>
<circle cx="${width / 2}" cy="${height / 2}" r="${size * 0.42}" fill="#fff" fill-opacity=".75"/>
${place(shown, inset(area, 0.22))}`;
}
