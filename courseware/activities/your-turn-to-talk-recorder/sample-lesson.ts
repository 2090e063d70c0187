/*
 * Three picture cards, each with a sentence that is both spoken as the prompt and kept as `text`,
 * which a take is scored against.
 */
import { picture, say } from '#framework/media';

const topic = (thing: string, text: string) => ({
  image: picture(`${thing} card`, 400, 290),
  sound: say(`Say: ${text}`),
  scale: 1,
  text,
});

export default {
  arr: [
    topic('boy', 'Hello, my name is Tom.'),
    topic('dog', 'I have a little brown dog.'),
    topic('basketball', 'I play basketball with my friends.'),
  ],
};
