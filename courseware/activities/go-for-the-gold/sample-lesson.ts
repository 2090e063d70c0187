/*
 * Holds a small lesson of three pages, each with one film question and three words to choose from.
 * The short entries in `pages` are turned into pictures, films and spoken words by the mapping in
 * the export.
 */
import { clip, poster, say } from '#framework/media';

interface Page {
  /** The first one is right. */
  text: string[];
  things: string[];
  place: string;
  /**
   * Hints at the right word without saying it; `answers` is the film that says it.
   */
  asks: string;
  answers: string;
  tip: string;
}

/** Films that show what the words mean. */
const meanings: Record<string, string> = {
  swim: 'Fish swim in the sea.',
  climb: 'Monkeys climb up the tree.',
  hide: 'The mouse can hide from the cat.',
  carry: 'We carry our books to school.',
  catch: 'You catch a ball with your hands.',
  sleep: 'We sleep in a bed at night.',
  disappear: 'In the evening the sun will disappear.',
  whisper: 'We whisper when the baby sleeps.',
  celebrate: 'We celebrate a birthday with a cake.',
};

/**
 * Every word in `text` needs an entry in `meanings`, because the lookup below does not check for a
 * missing one.
 */
const pages: Page[] = [
  {
    text: ['swim', 'climb', 'hide'],
    things: ['duck'],
    place: 'sea',
    asks: 'What can the duck do? It moves its feet in the water.',
    answers: 'The duck can swim.',
    tip: 'Swim means to move in the water.',
  },
  {
    text: ['carry', 'catch', 'sleep'],
    things: ['ant'],
    place: 'garden',
    asks: 'What does the ant do? It takes a leaf home on its back.',
    answers: 'The ant can carry a big leaf.',
    tip: 'Carry means to hold a thing and take it with you.',
  },
  {
    text: ['disappear', 'whisper', 'celebrate'],
    things: ['snowman'],
    place: 'snow',
    asks: 'What does the snow do? The sun is hot. Soon we see no more snow.',
    answers: 'The snow will disappear.',
    tip: 'Disappear means to go away, so that nobody can see you.',
  },
];

/**
 * `sounds` and `text_video` are made from `text` in its order, so one index means the same word in
 * all three: on the first page 0 is "swim", the right one.
 */
export default {
  beginVideo: { video: clip('Find the right words and earn time. Then run for the gold!') },
  page: pages.map(({ text, things, place, asks, answers, tip }) => ({
    image: poster({ title: '', line: '', things, place, width: 740, height: 472 }),
    video: [clip(asks), clip(answers)],
    text,
    sounds: text.map((word) => say(word)),
    text_video: text.map((word) => clip(meanings[word])),
    tip: { sound: say(tip) },
  })),
};
