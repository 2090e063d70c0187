/*
 * A small lesson for trying the activity: texts with line breaks for the screen, the same words as
 * speech, and the lists that say which phrases are right.
 */
import { clip, say } from '#framework/media';

const said = (text: string) => ({ text, sound: say(text.replaceAll('\n', ' ')) });
/**
 * One number for each word, larger for longer words: "This lamb is white." gives 360, 360, 270 and
 * 405. A text without words gives an empty list, as match then returns null.
 */
const timesOf = (text: string) => (text.match(/\w+/g) ?? []).map((word) => 180 + 45 * word.length);

const lamb = 'This lamb\nis white.';
const pond = 'The pond\nis like\na mirror.';
const phrases = ['are smooth', 'grow on trees', 'show your reflection', 'are soft', 'are flat'];

export default {
  video50: { video: clip('What is white as snow? What is quiet as a mouse?') },
  word: 'simile',
  wordIntroduce: lamb,
  wordIntroduceTimeList: timesOf(lamb),
  sound: [say('This lamb is white.')],
  wordIntroduce2: 'This lamb is\nas white\nas snow',
  likeAs: ['like', 'as'],
  wordIntroduce3: pond,
  wordIntroduceTime: timesOf(pond),
  MirrorsText: 'Mirrors ________, ________\nand ________.',
  wordList: phrases,
  wordSoundList: phrases.map((phrase) => ({ sound: say(phrase) })),
  rightWordList: ['are smooth', 'show your reflection', 'are flat'],
  wordIntroduce4: 'The pond is like a mirror.',
  which: 'Which sentence has a simile?',
  iLikeEatTacos: said('I like to\neat soup.'),
  iEatLikeABird: said('I eat like\na little bird.'),
  theMouse: said('A mouse\nruns past\nas I sleep.'),
  walking: said('When the baby\nis asleep\nI am quiet\nas a small\nmouse.'),
};
