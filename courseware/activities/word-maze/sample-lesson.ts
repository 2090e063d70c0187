import { picture, say } from '#framework/media';

const word = (...words: string[]) => ({ words, sound: say(words[0]) });
const sentence = (text: string, ...words: string[]) => {
  const whole = text.replace('_', words[0]);
  return {
    ...word(...words),
    sentence: text,
    answerSound: { sound: say(whole) },
    times: whole.split(' ').map(() => 380),
    image: picture(words[0], 200, 180),
  };
};

export default {
  pages: [
    word('map', 'cap', 'mop'),
    word('fish', 'dish', 'fist'),
    word('boat', 'goat', 'boot'),
    sentence('The _ swims in the lake.', 'fish', 'boat', 'map'),
    sentence('We row the _.', 'boat', 'fish', 'map'),
  ],
};
