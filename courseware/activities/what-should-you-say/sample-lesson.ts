/*
 * Three sample situations, each a picture with three things one might say. option turns one text
 * into both a sound and a film, so the two agree.
 */
import { clip, picture, say } from '#framework/media';

const option = (text: string) => ({ singleSound: say(text), fullVideo: clip(text) });
const page = (thing: string, ...options: [string, string, string]) => ({
  img: picture(`${thing} card`, 420, 280),
  video: options.map(option),
});

export default {
  videoSource: [
    page('gift', 'Thank you!', 'Good night!', 'I am seven.'),
    page('crying face', 'I am sorry.', 'You are welcome.', 'I like it.'),
    page('sandwich', 'May I have some, please?', 'See you later!', 'My name is Tom.'),
  ],
};
