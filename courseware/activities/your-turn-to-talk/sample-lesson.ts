/*
 * Three picture cards with questions; the spoken question is also kept as `text`.
 */
import { picture, say } from '#framework/media';

const topic = (thing: string, question: string) => ({
  image: picture(`${thing} card`, 400, 290),
  sound: say(question),
  scale: 1,
  text: question,
});

export default {
  arr: [
    topic('girl', 'What is your name?'),
    topic('birthday cake', 'How old are you?'),
    topic('strawberry', 'What do you like to eat?'),
  ],
};
