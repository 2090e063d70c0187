/*
 * Builds a three-page story whose sounds, word times and dictionary are all derived from the
 * printed text, so a change of wording carries through to them.
 */
import { picture, poster, say } from '#framework/media';

const scene = (...things: string[]) =>
  poster({ title: '', line: '', things, place: 'meadow', width: 800, height: 600 });

/**
 * Asterisks mark bold words and are taken out before the text is spoken or counted. Each word gets
 * 370 ms, so the twelve words of the first page take 4440 ms.
 */
const page = (pic: string, subtitle: string) => {
  const words = subtitle.replaceAll('*', '').split(/\s/);
  return {
    pic,
    subtitle,
    position: { x: 40, y: 30 },
    style: { fontSize: 32, fill: '#000', font: 'Century Gothic', lineHeight: 44 },
    sound: say(words.join(' ')),
    wordTime: words.map(() => 370),
  };
};

const pages = [
  page(
    scene('evergreen-tree', 'fox', 'deciduous-tree'),
    'The *fox* is not at home.\nThe *fox* is in the forest.',
  ),
  page(
    picture('houseBg', 800, 600),
    'The fox sees a house.\nIt is the house of his friend.\nThere are flowers in the garden,\nand a grasshopper sits in the grass.\n"Hello!" says the fox.\n"Come in!" says his friend.',
  ),
  page(scene('party-popper', 'fox', 'rabbit'), 'His friend has a *party* today.\nHappy *birthday*!'),
];

/** Each word says itself. */
const words = new Set(pages.flatMap(({ subtitle }) => subtitle.match(/\w+/g) ?? []));

/**
 * Dictionary keys keep their case, so "The" and "the" are two entries with the same sound.
 */
export default {
  bgPic: scene('fox', 'balloon', 'house'),
  titlePic1: picture('The Fox and the Party lit card', 460, 130),
  titlePic2: picture('The Fox and the Party card', 460, 130),
  titleX: 100,
  titleY: 30,
  titleSound: [say('The Fox and the Party'), say('A story about two friends')],
  dictionary: Object.fromEntries([...words].map((word) => [word, [say(word.toLowerCase())]])),
  pages,
};
