/*
 * Supplies sample pages for the three kinds of slots, and a tiny lesson with a single one-letter
 * blank. `line` encodes a text and its answers the way the homework expects them.
 */
import { picture, say } from '#framework/media';

/**
 * Answers are given in the order of the underscores.
 */
const line = (text: string, ...answers: string[]) => ({
  text: encodeURIComponent(text),
  answer: answers.map((answer) => encodeURIComponent(answer)),
});

export default {
  firstAudio: { sound: say('Listen. Then click the line and type the word.') },
  pages: [
    {
      type: 1,
      image: picture('cat', 150, 130),
      imageSound: { sound: say('cat') },
      question: [line('This is a _.', 'cat')],
    },
    {
      type: 2,
      sound: say("It is raining. Let's take the umbrella."),
      question: [line('It is _.', 'raining'), line('_ take the umbrella.', "Let's")],
    },
    {
      type: 3,
      image: picture('hippopotamus', 150, 130),
      imageSound: { sound: say('The hippopotamus is as heavy as a car.') },
      question: [
        line('The _ is as _ as a car.', 'hippopotamus', 'heavy'),
        line('It lives in the _ and likes to eat green _.', 'river', 'grass'),
      ],
    },
  ],
};

/** Can be solved by chance. */
export const easy = { pages: [{ type: 1, question: [line('I, _', 'a')] }] };
/**
 * Names to tap: the slot, its letter, delete, submit and finish, enough to solve `easy`.
 */
export const knows = ['1', 'a keycap', 'cross keycap', 'icon_submit_02', 'btn_finish'];
