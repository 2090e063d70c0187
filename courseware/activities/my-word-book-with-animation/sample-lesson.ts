/*
 * A sample with four kinds of words. The 14 foods are more than ten and so need the page with
 * three rows, while the animal actions bring pictures that move.
 */
import { cutout, picture, say } from '#framework/media';

/**
 * The thing is given separately when the picture differs from the word, as a rabbit does for
 * 'hop'.
 */
const noun = (word: string, thing = word) => ({
  image: picture(thing, 100, 100),
  x: 0,
  y: 0,
  scale: 1,
  sounds: [say(word)],
  words: [word],
});

/** It moves when it is clicked. */
const action = (word: string, thing: string) => ({
  ...noun(word, thing),
  json: cutout(thing, 100, 120),
  speed: 3,
  sounds: [say(word), say(`The ${thing} can ${word}.`)],
});

export default {
  currentWordType: 'animals',
  data: {
    animals: ['dog', 'cat', 'duck', 'horse', 'hippopotamus', 'frog', 'bee'].map((word) => noun(word)),
    food: [
      ...['apple', 'banana', 'egg', 'bread', 'cheese', 'carrot', 'tomato', 'watermelon'],
      ...['cookie', 'milk', 'strawberry', 'pear', 'lemon', 'corn'],
    ].map((word) => noun(word)),
    clothing: ['hat', 'shirt', 'shoe', 'dress'].map((word) => noun(word)),
    animalActions: [
      action('hop', 'rabbit'),
      action('swim', 'duck'),
      action('fly', 'bee'),
      action('run', 'horse'),
    ],
  },
};
