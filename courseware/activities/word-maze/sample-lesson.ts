/*
 * Provides a small lesson of three word pages and two sentence pages, built by two helpers that
 * take the right word first.
 */
import { picture, say } from '#framework/media';

const word = (...words: string[]) => ({ words, sound: say(words[0]) });
const sentence = (text: string, ...words: string[]) => {
  // Also gives the timing: "The fish swims in the lake." has six words, so six times.
  const whole = text.replace('_', words[0]);
  return {
    ...word(...words),
    sentence: text,
    answerSound: { sound: say(whole.replace('\n', ' ')) },
    times: whole.split(/\s/).map(() => 380),
    image: picture(words[0], 200, 180),
  };
};

export default {
  pages: [
    word('map', 'cap', 'mop'),
    word('hippopotamus', 'grandmother', 'helicopter'),
    word('boat', 'goat', 'boot'),
    sentence('The _ swims in the lake.', 'fish', 'boat', 'map'),
    sentence(
      'The _ takes a long bath\nand then it eats all the grass.',
      'hippopotamus',
      'grandmother',
      'boat',
    ),
  ],
};
