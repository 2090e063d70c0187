/*
 * Builds the data of one lesson: a web address, two facts that each hold a language mistake, and
 * two panels for dressing the page. Helpers turn a height and a list of names into placed icons,
 * working out columns and lines. It is plain data computed when the module loads; setting1 carries
 * the lists that showSettings reads when isFirst is true, setting2 those it reads otherwise.
 */
import { picture, poster } from '#framework/media';
import type { Placed } from './blog-page';

const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * Left edges of three columns, 75 apart. In icons and papers a fourth entry wraps: i = 3 gives
 * column 0, one line further down.
 */
const PLACES = [14, 89, 164];
const SMALL = { width: 54, height: 54 };

const title = (text: string, y: number) => ({
  x: 12,
  y,
  image: picture(`written ${text} card`, 208, 30),
});
/** An icon for each name, from the left; the chosen one has a bright ground. */
const icons = <T>(y: number, names: string[], more: (name: string) => T) =>
  names.map((name, i) => ({
    x: PLACES[i % 3],
    y: y + 50 * Math.floor(i / 3),
    littleIcon: shown(name, SMALL.width, SMALL.height),
    lightLittleIcon: shown(`yellow ${name}`, SMALL.width, SMALL.height),
    ...more(name),
  }));
/**
 * The key becomes part of a wallpaper's name while the value names the drawing, so LightBlue can
 * be drawn as teal. With six kinds at y = 202 the last three stand at 245.
 */
const papers = (y: number, kinds: Record<string, string>) =>
  Object.entries(kinds).map(([key, name], i) => ({
    x: PLACES[i % 3],
    y: y + 43 * Math.floor(i / 3),
    littleIcon: shown(`${name} wallpaper`, 54, 39),
    lightLittleIcon: shown(`${name} lit wallpaper`, 54, 39),
    key,
  }));
/**
 * This row does not wrap, so it takes at most three names. The pictures are placed by their
 * centre, hence the 27, half a small icon's width: the first stands at 14 + 27 = 41.
 */
const pics = (y: number, names: string[], top: number) =>
  names.map((name, i) => ({
    icon: { x: PLACES[i] + 27, y, image: picture(name, 120, 120) },
    webPicPosition: { x: 20, y: top },
  }));
/**
 * Facts stand 150 apart: fact 0 has its heading at 284 and its text at 332, fact 1 at 434 and 482.
 */
const fact = (i: number, heading: string, content: string) => ({
  title: [256, 284 + 150 * i, heading] as Placed,
  content: [
    200,
    332 + 150 * i,
    content,
    { font: 'Century Gothic', fontSize: 26, fontWeight: 'bold', fill: '#333333' },
  ] as Placed,
});

export default {
  url: [
    124,
    34,
    'www.funfacts.example/animals',
    { font: 'Century Gothic', fontSize: 18, fill: '#5f6b7a' },
  ] as Placed,
  localDate: [700, 262, '', { font: 'Century Gothic', fontSize: 16, fill: '#868686' }] as Placed,
  funFactList: [
    {
      ...fact(0, 'Strong ants', 'An ant can carries things that are\nheavier than the ant.'),
      wrongIndex: 3,
      answerList: ['carry', 'carrying', 'carried'],
    },
    {
      ...fact(1, 'Sleepy koalas', 'Koalas sleep for about twenty hours\na day. They eats only leaves.'),
      wrongIndex: 10,
      correctWord: 'eat',
    },
  ],
  setting1: {
    titles: [title('Banner', 100), title('Friend', 210), title('Picture', 320)],
    applyButton: { x: 66, y: 450 },
    banners: icons(140, ['lion', 'whale', 'butterfly'], (name) => ({
      image: poster({
        title: 'Fun Facts',
        line: '',
        things: [name],
        place: { lion: 'sunset', whale: 'sea', butterfly: 'garden' }[name] ?? 'meadow',
        width: 800,
        height: 90,
      }),
    })),
    avatars: icons(250, ['panda', 'fox', 'owl'], (name) => ({ image: picture(`orange ${name}`, 140, 140) })),
    pics: pics(392, ['ant', 'koala', 'elephant'], 330),
  },
  setting2: {
    titles: [title('Menu', 94), title('Colours', 170), title('Patterns', 290), title('Picture', 410)],
    applyButton: { x: 66, y: 514 },
    headers: papers(126, { green: 'green', yellow: 'yellow', pink: 'pink' }).map((icon) => ({
      ...icon,
      image: picture(icon.key, 800, 60),
    })),
    colors: papers(202, {
      Green: 'green',
      LightBlue: 'teal',
      Orange: 'orange',
      Pink: 'pink',
      Purple: 'purple',
      Yellow: 'yellow',
    }),
    patterns: papers(322, {
      Diamonds: 'diamonds',
      Dots: 'dots',
      Hearts: 'hearts',
      Plaid: 'plaid',
      Stars: 'stars',
      Stripes: 'stripes',
    }),
    pics: pics(474, ['koala', 'penguin', 'turtle'], 460),
  },
};
