/*
 * Sample fable of five pages, with a cover, a picture of its country and a dictionary. The
 * dictionary is gathered from the page texts, so changing a text also changes which words have a
 * sound.
 */
import { picture, poster, say } from '#framework/media';

const scene = (...things: string[]) =>
  poster({ title: '', line: '', things, place: 'meadow', width: 800, height: 600 });

/**
 * Each run of characters between blanks or line breaks gets 420 milliseconds. The first page has
 * 16 of them, so its lights take 6720 in all.
 */
const page = (subtitle: string, ...things: string[]) => ({
  image: scene(...things),
  subtitle,
  x: 50,
  y: 50,
  font: { fontSize: '24pt', fill: '#17304f' },
  sound: say(subtitle.replaceAll('\n', ' ')),
  wordTime: subtitle.split(/\s+/).map(() => 420),
});

const pages = [
  page('A turtle and a rabbit want to run.\n"I am faster than you!" says the rabbit.', 'rabbit', 'turtle'),
  page('One, two, three, go!\nThe rabbit runs and runs. The turtle is slow.', 'turtle', 'rabbit'),
  page('"I have so much time," says the rabbit.\nHe sleeps under a tree.', 'rabbit', 'tree'),
  page('The turtle does not stop.\nShe walks and walks, past the grasshopper.', 'turtle', 'grasshopper'),
  page('The turtle is first!\nSlow and steady wins the race.', 'turtle', 'trophy'),
];

/**
 * Lower case and letters only, to fit the keys that the book looks up: "The" and "the" share one
 * entry. An apostrophe would split a word in two.
 */
const words = new Set(pages.flatMap(({ subtitle }) => subtitle.toLowerCase().match(/[a-z]+/g) ?? []));

export default {
  country: { image: scene('sun', 'mountain') },
  cover: { image: scene('turtle', 'rabbit') },
  titlePic1: { image: picture('The turtle and the rabbit card', 460, 120) },
  titlePic2: { image: picture('The turtle and the rabbit lit card', 460, 120) },
  titleX: 40,
  titleY: 30,
  titleSound: { sound: say('The turtle and the rabbit.') },
  aboutFableSound: { sound: say('This story is from Greece. People have told it for a very long time.') },
  pages,
  textPageFont: { fontSize: '18pt', fill: '#17304f' },
  lightColor: '#e0481c',
  dictionary: Object.fromEntries([...words].map((word) => [word, say(word)])),
};
