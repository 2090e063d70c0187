/*
 * Builds a story of five pages from short descriptions. The `page` helper derives the sounds, the
 * dictionary and the lighting times from the line itself, so these follow when the text changes.
 * Longer words stay lit longer: 'lion' gets 180 + 45 * 4 = 360 ms, 'sleeps' 450 ms.
 */
import { picture, poster, say } from '#framework/media';

const scene = (place: string, ...things: string[]) =>
  poster({ title: '', line: '', things, place, width: 800, height: 600 });

/** Where a picture lies on that of the page, and its size: it covers the first, second or third thing of the scene. */
const PLACES = [
  { x: 198, y: 164, side: 404 },
  { x: 35, y: 397, side: 186 },
  { x: 591, y: 399, side: 178 },
];

/**
 * The lit card has the same size as the plain one, so the title stays in place when the looks
 * change.
 */
const titleCard = (text: string, width: number, height: number, x: number, y: number) => ({
  pics: [picture(`${text} card`, width, height), picture(`${text} lit card`, width, height)] as [
    string,
    string,
  ],
  sound: say(text),
  position: { x, y },
});

/** Of the things in the scene, those with a name can be heard. */
const page = (
  place: string,
  things: string[],
  line: string,
  names: (string | undefined)[],
  fill = '#17304f',
) => ({
  bg: scene(place, ...things),
  fullSound: say(line.replaceAll('\n', ' ')),
  pages: things.flatMap((thing, i) => {
    // Names go with things by position, and one may differ from its thing: the knot is called
    // 'ropes', which gives it the sound of that word in the line.
    const name = names[i];
    // There are three places, so a scene with a fourth thing would fail here.
    const { x, y, side } = PLACES[i];
    // A thing without a name stays part of the background and gets no sound.
    return name ? [{ [picture(thing, side, side)]: { x, y, wav: say(name) } }] : [];
  }),
  line,
  x: 60,
  y: 40,
  font: { font: 'Century Gothic', fontSize: '24pt', fontWeight: 'bold', fill },
  lightTimeArray: (line.match(/[\w']+/g) ?? []).map((word) => 180 + 45 * word.length),
  wordSoundDictionary: [...new Set(line.toLowerCase().match(/[\w']+/g))].map((text) => ({
    text,
    sound: say(text),
  })),
});

/**
 * The order of `titles` counts: the activity puts its prompts for author and illustrator before
 * the second and third.
 */
export default {
  cover: scene('meadow', 'lion', 'mouse', 'deciduous-tree'),
  startSound: say('A little friend who can help a big friend.'),
  secondSound: say('Why does the mouse help the lion?'),
  lightColor: '#e0481c',
  word: [
    { text: 'promise', sound: say('promise') },
    { text: 'net', sound: say('net') },
  ],
  titles: [
    titleCard('The lion and the mouse', 520, 110, 140, 40),
    titleCard('Aesop', 170, 56, 140, 165),
    titleCard('Lina Wang', 230, 56, 430, 165),
  ],
  book: [
    page('meadow', ['lion', 'mouse', 'deciduous-tree'], 'The lion sleeps.\nA mouse runs over his nose!', [
      'lion',
      'mouse',
    ]),
    page(
      'meadow',
      ['lion', 'mouse'],
      '"Please let me go," says the mouse.\n"I promise I will help you one day!"\nThe lion laughs and lets her go.',
      ['lion', 'mouse'],
    ),
    page(
      'night',
      ['netted-lion', 'deciduous-tree', 'knot'],
      'Oh no! The lion is in a net.\nHe roars and roars.',
      ['lion'],
      '#ffffff',
    ),
    page('sunset', ['mouse', 'lion', 'knot'], 'The mouse hears him.\nShe bites through the ropes.', [
      'mouse',
      'lion',
      'ropes',
    ]),
    page('meadow', ['lion', 'mouse', 'red-heart'], 'The lion is free!\nNow they are friends.', [
      'lion',
      'mouse',
    ]),
  ],
};
