/*
 * Builds a whole lesson from a small table of three sentences, each with its picture and the word
 * that will be missing. Pages, questions and right answers are mapped from that table in the same
 * order, so what has the same index belongs together. A shorter variant copies the finished lesson
 * and overrides a few fields; the rest of it follows changes made in the lesson.
 */
import { looks, poster, say } from '#framework/media';

const monster = (colour: string) => {
  const names = ['Low', 'Middle', 'High'].map((place) => `${colour}${place}Cardmonster`);
  const animation = looks([names[0], names[0], names[1], names[2]], 460, 500);
  return { jsonImage: { json: animation, image: animation } };
};
const picture = (...things: string[]) =>
  poster({ title: '', line: '', things, place: 'garden', width: 420, height: 340 });
const spoken = (text: string) => ({ text, sound: say(text) });
/**
 * One entry of 380 per word: 'Two mice live in a little house.' gives seven. The blank counts as
 * one word too, so times made from the full sentence also fit the question.
 */
const timesOf = (text: string) => text.split(' ').map(() => 380);

/**
 * The missing word must stand in its text letter for letter, since replace swaps the first
 * occurrence and changes nothing when there is none.
 */
const story = [
  { text: 'Two mice live in a little house.', art: picture('mouse', 'house', 'mouse'), missing: 'mice' },
  {
    text: 'They have three children with very sharp teeth.',
    art: picture('mouse', 'mouse', 'tooth'),
    missing: 'children',
  },
  {
    text: 'Look at all their little feet!',
    art: picture('mouse', 'paw-prints', 'paw-prints'),
    missing: 'feet',
  },
];

const lesson = {
  monsterPurple: monster('purple'),
  singular: 'One and many',
  showCardSound: { sound: say('One mouse, many mice! Some words change when there is more than one.') },
  pages: story.map(({ text, art }) => ({
    image: art,
    text,
    fontSize: '24px',
    times: timesOf(text),
    stroySound: { sounds: [say(text)] },
  })),
  storyPosition: story.map(() => ({ x: 110, y: 450 })),
  question: story.map(({ text, missing }, i) => ({
    text: text.replace(missing, '____'),
    sound: say(text.replace(missing, 'something')),
    questionTimeList: timesOf(text),
    ...(i === 1 && { textIndex: 'very sharp teeth.'.length - 1 }),
  })),
  correctAnswer: story.map(({ missing }) => spoken(missing)),
  answer: ['mice', 'children', 'feet', 'mouse', 'child', 'foot'].map(spoken),
  boxTime: 100,
  overSound: {
    sounds: [say('Mice, children, feet. These words have no s, and still there is more than one.')],
  },
  allWords: true,
  wordBright: [[1], [3], [5]],
  bigWord: ['mice', 'children', 'feet'].map(spoken),
  coord: [
    { x: 90, y: 220 },
    { x: 230, y: 400 },
    { x: 520, y: 220 },
  ],
  monsterGreen: monster('green'),
  snos: 'You did it!',
  click: { sound: say("You are a time seeker! Click the arrow. Let's go!") },
};

export default lesson;

/** The blank is small: who drops anything anywhere seldom meets it. */
export const easy = {
  ...lesson,
  pages: lesson.pages.slice(0, 1),
  question: [{ text: 'Two ____', sound: say('Two'), questionTimeList: [380] }],
  answer: lesson.answer.slice(0, 2),
  wordBright: [[1]],
};
