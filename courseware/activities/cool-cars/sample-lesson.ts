/*
 * Turns five short riddles into the page records of a lesson. Each riddle yields three parallel
 * lists for its words, so index 0 is the right word in the texts, the sounds and the clips alike.
 * `easy` reuses the first two finished pages.
 */
import { clip, poster, say } from '#framework/media';

interface Riddle {
  /** The right one stands first. */
  words: string[];
  /**
   * What the poster shows; in these riddles it is the right word alone.
   */
  things: string[];
  place: string;
  asks: string;
  answers: string;
  /** Said when the page opens. */
  before?: string;
}

const riddles: Riddle[] = [
  {
    words: ['ambulance', 'taxi', 'tractor'],
    things: ['ambulance'],
    place: 'meadow',
    before: "Let's look at things that move.",
    asks: 'It takes sick people to the hospital. It is very fast.',
    answers: 'An ambulance has a loud siren. All the cars let it pass.',
  },
  {
    words: ['helicopter', 'airplane', 'balloon'],
    things: ['helicopter'],
    place: 'snow',
    asks: 'It has no wings, but it flies. It can stop in the air.',
    answers: 'A helicopter can land on a roof.',
  },
  {
    words: ['bicycle', 'motorcycle', 'truck'],
    things: ['bicycle'],
    place: 'garden',
    asks: 'It has two wheels. Your feet make it go.',
    answers: 'A bicycle needs no gas.',
  },
  {
    words: ['submarine', 'sailboat', 'raft'],
    things: ['submarine'],
    place: 'sea',
    asks: 'It can go deep down into the sea. It has small round windows.',
    answers: 'A submarine stays under water for a long time.',
  },
  {
    words: ['tractor', 'bus', 'motorcycle'],
    things: ['tractor'],
    place: 'meadow',
    asks: 'A farmer drives it. Its back wheels are very big.',
    answers: 'A tractor pulls heavy things.',
  },
];

/**
 * The index alternates the kind of page: 0, 2 and 4 get `picture: true`, 1 and 3 get false. The
 * key pageinto_sound is left out when a riddle has no `before`, while pageend_sound is present
 * throughout and empty except on the first page.
 */
const lesson = {
  pages: riddles.map(({ words, things, place, asks, answers, before }, i) => ({
    texts: words,
    sounds: words.map((word) => say(word)),
    select_video: words.map((word) => clip(word)),
    video: [clip(asks), clip(answers)],
    image: poster({ title: '', line: '', things, place, width: 544, height: 360 }),
    picture: i % 2 === 0,
    ...(before ? { pageinto_sound: [{ sound: say(before) }] } : {}),
    pageend_sound: i === 0 ? [{ sound: say('Good work! Here comes the next word.') }] : [],
  })),
};
export default lesson;

/** A child that guesses needs long for five pages. */
export const easy = { pages: lesson.pages.slice(0, 2) };
