/*
 * Holds a complete lesson for the story map, about a lion and a mouse, built by small helpers so
 * that pictures, sentences and timings fit together. Positions are fractions of an 800 by 600
 * canvas; timed divides pixel places to get them, so 300, 90 becomes 0.375, 0.15. It also
 * estimates how long each piece of text is spoken: “lion” has four letters and gets 130 + 50 * 4 =
 * 330 ms, a full stop 40 ms. Line breaks stay in the text but become spaces in the spoken
 * sentence.
 */
import { clip, picture, poster, say } from '#framework/media';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/** A text with about as many milliseconds for each word and mark as it takes to say them. */
const timed = (text: string, x: number, y: number) => ({
  text,
  x: x / 800,
  y: y / 600,
  time: (text.match(/[\w’]+|[^\w\s]/g) ?? []).map((piece) =>
    /\w/.test(piece) ? 130 + 50 * piece.length : 40,
  ),
  ...said(text.replaceAll('\n', ' ')),
});

/** A box of the map, and the picture that belongs into it. */
const box = (x: number, y: number, name: string, about: string, things: string, answer: string) => {
  const title = name[0].toUpperCase() + name.slice(1);
  // One picture under two keys: titlePic holds the bare string, banner wraps it in an object.
  const titlePic = picture('bluePanel', 420, 76);
  return {
    x,
    y,
    small: image(`${name}Mapbox`, 260, 150),
    big: image(`${name}Mapbox`, 600, 440),
    sound: say(`${title}. ${about}`),
    innerInfo: {
      big: image(`${things}Storycard`, 380, 250),
      small: image(`${things}Storycard`, 140, 92),
      sounds: [say(answer)],
    },
    shiftY: 10,
    shiftY2: 25,
    title: image(`written ${name} card`, 340, 56),
    titlePic,
    banner: { image: titlePic },
    question: said(`Which picture shows the ${name}?`),
    wrong: { sounds: [say(`${about} ${answer}`)] },
  };
};

/**
 * The id must equal a key of frameMap, or no box accepts the picture. pic1 is the plain look, pic2
 * the lit and pic3 the gray one.
 */
const choice = (id: string, x: number, y: number, things: string, text: string) => ({
  id,
  x,
  y,
  pic1: image(`${things}Storycard`, 250, 160),
  pic2: image(`${things}StorycardLit`, 250, 160),
  pic3: image(`${things}StorycardGray`, 250, 160),
  sound: say(text),
  right: said(text),
});

/**
 * Here pic1 is the lit look and pic2 the plain one, the other way round than in choice. The y
 * values 0.585, 0.67 and 0.755 lie 51 pixels apart at a height of 600, which leaves 5 between
 * pictures 46 high.
 */
const answer = (y: number, text: string) => ({
  x: 0.5,
  y,
  pic1: image(`${text} lit card`, 560, 46),
  pic2: image(`${text} card`, 560, 46),
  pic3: image(`${text} gray card`, 560, 46),
  sound: say(text),
});

const about = {
  characters: 'Characters are the people and animals in a story.',
  setting: 'The setting is the place where a story happens.',
  problem: 'The problem is what goes wrong.',
  solution: 'The solution is how the problem ends.',
};
/**
 * Said when a box is explained, and again after a second wrong choice for that box.
 */
const told = {
  characters: 'Here they are a lion and a mouse.',
  setting: 'Here it is a hot, dry grassland.',
  problem: 'The lion is caught in a net.',
  solution: 'The mouse bites through the net.',
};

/**
 * Some numbers depend on the order of lists: choiceAnswer counts from 0, so 1 is “He bites through
 * the net.”, and paragraphIndex 4 is the last paragraph, because the title counts as 0.
 */
export default {
  firstVideo: { video: clip('What is a story map?') },
  firstIntro: { video: clip('A story map has boxes. They help you to remember a story.') },
  frameMap: {
    characters: box(0.3, 0.32, 'characters', about.characters, 'lionMouse', told.characters),
    setting: box(0.7, 0.32, 'setting', about.setting, 'treeSun', told.setting),
    problem: box(0.3, 0.66, 'problem', about.problem, 'lionNet', told.problem),
    solution: box(0.7, 0.66, 'solution', about.solution, 'mouseTornNet', told.solution),
  },
  completeStoryMap: [
    choice('problem', 0.3, 0.31, 'lionNet', told.problem),
    choice('characters', 0.7, 0.31, 'lionMouse', 'a lion and a mouse'),
    choice('solution', 0.3, 0.64, 'mouseTornNet', told.solution),
    choice('setting', 0.7, 0.64, 'treeSun', 'a hot, dry grassland'),
  ],
  mapScale: { characters: 1, setting: 1, problem: 1, solution: 1 },
  completeMapVoice: said('Great! Your story map is complete.'),
  passage: {
    pic: {
      image: poster({
        title: '',
        line: '',
        things: ['lion', 'mouse'],
        place: 'sunset',
        width: 210,
        height: 190,
      }),
      x: 0.06,
      y: 0.2,
    },
    title: timed('The Lion and the Mouse', 300, 90),
    article: [
      timed('A big lion lives in the hot, dry grassland.\nOne day he catches a little mouse.', 300, 120),
      timed('“Please let me go!” says the mouse.\nThe lion laughs, and lets him go.', 300, 172),
      timed('The next day, the lion is caught in a net.\nHe cannot get out!', 300, 224),
      timed('The mouse bites through the net.\nThe lion is free. Now they are friends.', 300, 276),
    ],
  },
  choicesQuestion: {
    questionPic1: image('How does the mouse help the lion? lit card', 560, 50),
    questionPic2: image('How does the mouse help the lion? card', 560, 50),
    question: said('How does the mouse help the lion?'),
  },
  choiceArr: [
    answer(0.585, 'He calls all the other lions.'),
    answer(0.67, 'He bites through the net.'),
    answer(0.755, 'He pulls the lion out of a river.'),
  ],
  choiceAnswer: 1,
  choiceRight: said('Yes! He bites through the net.'),
  afterChoice: { video: clip('You have made your own story map. Well done!') },
  answerWrong: { paragraphIndex: 4, textRange: [0, 6], sounds: [say('The mouse bites through the net.')] },
};
