/*
 * Builds a four-page book about the weather, with pictures and speech made from short
 * descriptions. Each page's text is the source of its sound, its timing and its dictionary
 * entries, so a changed sentence keeps them all in step.
 */
import { picture, poster, say } from '#framework/media';

const scene = (place: string, ...things: string[]) =>
  poster({ title: '', line: '', things, place, width: 640, height: 480 });

/** Words and marks, as the page shows them. */
const piecesOf = (text: string) => text.match(/[\w']+|[.,!?]/g) ?? [];

/**
 * A word is given 180 ms and 45 more for each character, a mark 0. "Look," gives 360 and 0. Line
 * breaks are turned into spaces for the voice only.
 */
const page = (pic: string, subtitle: string, fill = '#17304f') => ({
  pic,
  subtitle,
  position: { x: 60, y: 46 },
  style: { font: 'Century Gothic', fontSize: '21pt', fontWeight: 'bold', fill },
  sound: say(subtitle.replaceAll('\n', ' ')),
  wordTime: piecesOf(subtitle).map((piece) => (/\w/.test(piece) ? 180 + 45 * piece.length : 0)),
});

const pages = [
  page(scene('rain', 'cloud-with-rain', 'umbrella', 'girl'), 'It rains today.\nI take my umbrella.'),
  page(scene('meadow', 'sun-with-face', 'sunglasses', 'boy'), 'Now the sun shines.\nI put on my sunglasses.'),
  page(
    scene('snow', 'snowman', 'scarf', 'gloves'),
    'Look, it snows!\nI need a warm scarf and gloves.\nThen we build a snowman.',
  ),
  page(
    scene('night', 'cloud-with-lightning-and-rain', 'house', 'cat'),
    'Boom! A thunderstorm!\nThe cat and I stay at home.',
    '#ffffff',
  ),
];

/**
 * Repeated words are kept once, but upper and lower case count as different, so "It" and "it" each
 * get an entry.
 */
const words = new Set(pages.flatMap(({ subtitle }) => piecesOf(subtitle)).filter((word) => /\w/.test(word)));

export default {
  bgPic: scene('meadow', 'sun-behind-rain-cloud', 'umbrella', 'snowman'),
  titlePic1: picture('What is the weather like? card', 500, 110),
  titlePic2: picture('What is the weather like? lit card', 500, 110),
  titleX: 95,
  titleY: 60,
  titleSound: [say('What is the weather like?')],
  dictionary: Object.fromEntries([...words].map((word) => [word, [say(word)]])),
  pages,
};
