/*
 * Builds a sample lesson with three things, each of which belongs to one of four named places. The
 * table of places holds the coordinates and wording once, and page combines a thing with its right
 * place and two others into the full structure of pictures, sounds and slots. The default export
 * adds the introduction, the scene and the closing film.
 */
import { clip, picture, say } from '#framework/media';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, size: number) => ({ image: picture(name, size, size) });
const piece = (name: string, size: number, x: number, y: number) => ({ ...image(name, size), pos: { x, y } });

/**
 * x and y are the centre of the slot, while frame is the top left corner of the 190 wide frame
 * around the landmark. For the basket both agree: 595 + 95 = 690 and 255 + 95 = 350. The hut
 * differs, as its slot lies beside it.
 */
const places = {
  hut: { x: 250, y: 350, name: 'next to the hut', frame: { x: 50, y: 200 } },
  mountain: { x: 600, y: 110, name: 'on top of the mountain', frame: { x: 505, y: 20 } },
  tree: { x: 410, y: 390, name: 'under the tree', frame: { x: 320, y: 190 } },
  basket: { x: 690, y: 350, name: 'in the basket', frame: { x: 595, y: 255 } },
};
type Name = keyof typeof places;

/** Something that belongs to one place, and could lie in two others. */
const page = (thing: string, right: Name, others: [Name, Name], why: string) => {
  const { x, y, name, frame } = places[right];
  // The line break is for the written order; for the spoken one it is replaced by a space.
  const text = `Put the ${thing}\n${name}.`;
  // The slots are sorted by name, so the right one has no fixed index: the llama gets basket, hut,
  // mountain. Each slot sound breaks off after "It belongs" because the target's sound completes
  // it.
  return {
    target: { pos: frame, ...image('yellowFrame', 190), ...said(name) },
    artifact: {
      default: image(thing, 96),
      hover: image(`${thing}Lit`, 96),
      icon: image(thing, 30),
      iconHover: image(`${thing}Lit`, 36),
      name: said(`the ${thing}`),
    },
    artifactCorrect: {
      default: { pos: { x, y }, ...image(thing, 92) },
      hover: { pos: { x, y }, ...image(`${thing}Lit`, 100) },
    },
    slots: [right, ...others].toSorted().map((place) => ({
      pos: { x: places[place].x, y: places[place].y },
      default: image('blueFrame', 112),
      hover: image('yellowFrame', 112),
      isCorrect: place === right,
      sound: say(`This is ${places[place].name}. It belongs`),
    })),
    order: { x: 268, y: 538, text, sound: say(text.replace('\n', ' ')) },
    video: clip(why),
  };
};

/**
 * The order of the pages is the order of play and also of the icons in the bar.
 */
export default {
  intro: said(
    'Get ready for a trip back in time! We fly to Peru, in South America. It is the year fifteen thirty-three. The Inca live here, high up in the mountains.',
  ),
  background: { image: picture('mountainsTimemachine', 800, 600) },
  staticPieces: [piece('hut', 190, 50, 200), piece('tree', 190, 320, 190), piece('basket', 130, 625, 300)],
  pages: [
    page(
      'llama',
      'hut',
      ['mountain', 'basket'],
      'The Inca kept llamas next to their houses. Llamas carried their bags.',
    ),
    page('corn', 'basket', ['tree', 'hut'], 'The Inca ate a lot of corn. They kept it in baskets.'),
    page(
      'eagle',
      'mountain',
      ['hut', 'tree'],
      'Big birds live high up. They fly around the tops of the mountains.',
    ),
  ],
  fireworksStill: { video: clip('Everything is in its place! Well done!') },
};
