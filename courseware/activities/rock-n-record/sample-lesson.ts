/*
 * Three everyday phrases, each as a poster, a spoken sound and a film that says the same words.
 */
import { clip, poster, say } from '#framework/media';

const page = (phrase: string, thing: string, place: string) => ({
  image: poster({ title: phrase, line: '', things: [thing], place, width: 756, height: 450 }),
  sound: say(phrase),
  video: clip(phrase),
});

export default {
  pages: [
    page('Nice to meet you!', 'girl', 'meadow'),
    page('Can I play with you?', 'soccer-ball', 'blue'),
    page('See you tomorrow!', 'boy', 'night'),
  ],
};
