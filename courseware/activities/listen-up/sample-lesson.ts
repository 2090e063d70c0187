/*
 * Builds four questions for the listening quiz from short descriptions. The answer comes first in
 * each list of things, and `place` moves it to the same index among the plain and the lit
 * pictures.
 */
import { say } from '#framework/media';
import type { Lesson } from './listen-up';
import { looksOf } from './static-resource';

/** The first thing is the answer; `place` says where it stands in the list. */
const ask = (first: string, again: string, things: [string, string, string], place: number) => {
  const [answer, ...others] = things.map(looksOf);
  // With octopus, crab, dolphin and place 1 the list becomes crab, octopus, dolphin. This index is
  // not the place on the board: the quiz draws that by chance, and index 0 has the best chance of
  // the middle.
  const looks = others.toSpliced(place, 0, answer);
  return {
    baseImg: { images: looks.map(([plain]) => plain) },
    flasherImg: { images: looks.map(([, lit]) => lit) },
    sound: [say(first), say(again)],
    answerKeys: answer,
  };
};

export default {
  questions: [
    ask(
      'It lives in the sea, and it has eight arms. What is it?',
      'It has eight arms, and it has no bones. What is it?',
      ['octopus', 'crab', 'dolphin'],
      1,
    ),
    ask(
      'Mia wants to go out, but it is raining. What does she need?',
      'It is raining, and Mia wants to stay dry. What does she need?',
      ['umbrella', 'sunglasses', 'ice cream'],
      0,
    ),
    ask(
      'Ben wants to see the stars at night. He wants to see them very large. What does he need?',
      'The stars are far away. Ben looks through a long tube, and they are near. What does he need?',
      ['telescope', 'microscope', 'camera'],
      2,
    ),
    ask(
      'It is a big, heavy animal. It stays in the water all day, and it is not a fish. What is it?',
      'It has short legs and a very big mouth. All day it stays in the water. What is it?',
      ['hippopotamus', 'elephant', 'camel'],
      1,
    ),
  ],
} satisfies Lesson;
