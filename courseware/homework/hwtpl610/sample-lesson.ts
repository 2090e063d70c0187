/*
 * Supplies sample pages of statements to be judged true or false: `page` bundles a spoken
 * statement, a 170 by 170 picture and the answer, while the last page has no picture.
 */
import { picture, say } from '#framework/media';

const page = (statement: string, thing: string, answer: boolean) => ({
  sound: say(statement),
  image: picture(thing, 170, 170),
  answer,
});

export default {
  firstAudio: { sound: say('Click the speaker and listen. Is it true?') },
  pages: [
    page('This is a cat.', 'dog', false),
    page('A fish lives in water.', 'fish', true),
    page('An umbrella keeps us dry in the rain.', 'umbrella', true),
    page('A hippopotamus is a very small animal that can fly.', 'hippopotamus', false),
    { sound: say('There are seven days in a week.'), answer: true },
  ],
};
