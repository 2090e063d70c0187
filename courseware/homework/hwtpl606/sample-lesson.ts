/*
 * Four sentences with pictures, two true and two false. The last is long, to show a sentence that
 * needs much room.
 */
import { picture, say } from '#framework/media';

/**
 * `isRight` tells whether the sentence is true, not which button was pressed.
 */
const page = (sentence: string, thing: string, isRight: boolean) => ({
  sentence,
  image: picture(thing, 170, 170),
  isRight,
});

export default {
  firstAudio: { sound: say('A penguin can fly. Is that true? Click yes or no.') },
  pages: [
    page('A penguin can fly.', 'penguin', false),
    page('A carrot is a vegetable.', 'carrot', true),
    page('We can see stars at night.', 'star', true),
    page('An elephant is much smaller than a grasshopper or a caterpillar.', 'elephant', false),
  ],
};
