/*
 * A lesson with three, four and two pictures, so that each row of places in the table is used. The
 * first page has a heading; the others ask by sound.
 */
import { picture, say } from '#framework/media';

/**
 * One word names the picture and is also what is said when it is pressed.
 */
const option = (name: string) => ({ image: picture(name, 140, 140), sound: say(name) });

export default {
  firstAudio: { sound: say('Which animal can fly? Click it.') },
  isRandom: true,
  page: [
    {
      title: 'Which animal can fly: the bird, the hippopotamus or the fish?',
      options: ['bird', 'hippopotamus', 'fish'].map(option),
    },
    {
      contentSound: { sound: say('Which fruit is yellow?') },
      options: ['banana', 'strawberry', 'grapes', 'cherries'].map(option),
    },
    {
      contentSound: { sound: say('What do we wear on our feet?') },
      options: ['shoe', 'hat'].map(option),
    },
  ],
};
