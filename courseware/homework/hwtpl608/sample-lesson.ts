/*
 * Holds a lesson with pages of two, three and five pairs, and a short one with a single page. Each
 * pair is made from the name of a thing and a sentence about it.
 */
import { picture, say } from '#framework/media';

/**
 * The card says the bare name, the speaker a sentence that leaves the name out.
 */
const pair = (thing: string, sentence: string) => ({
  image: picture(thing, 100, 100),
  imageSound: { sound: say(thing) },
  speakerSound: { sound: say(sentence) },
});

export default {
  firstAudio: { sound: say('Listen. Then click two points to join the sound and its picture.') },
  pages: [
    { page: [pair('dog', 'It says woof.'), pair('duck', 'It says quack.')] },
    {
      page: [
        pair('sun', 'It shines in the day.'),
        pair('moon', 'It shines at night.'),
        pair('umbrella', 'It keeps the rain away.'),
      ],
    },
    {
      page: [
        pair('bee', 'It makes honey.'),
        pair('cow', 'It gives us milk.'),
        pair('hippopotamus', 'It is very heavy and swims in the river.'),
        pair('owl', 'It flies at night.'),
        pair('snail', 'It carries its house.'),
      ],
    },
  ],
};

/** Can be solved by chance. */
export const easy = { pages: [{ page: [pair('dog', 'It says woof.'), pair('duck', 'It says quack.')] }] };
/**
 * The check button is yellow and flashes green, so it can be open under either name.
 */
export const knows = ['yellowCheckBtn', 'greenCheckBtn'];
