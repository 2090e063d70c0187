/*
 * Gives three conversations in which the child has a line to say.
 */
import { clip, picture, say } from '#framework/media';

/**
 * One string serves as both the sound to hear and the text to be scored, so the two cannot differ.
 */
const talk = (name: string, talk: string, line: string) => ({
  img: picture(`${name} card`, 272, 170),
  video: clip(talk),
  titleSound: say(line),
  text: line,
});

export default {
  titleSound: say('Say it like them.'),
  infoArr: [
    talk('bus', 'Is this the bus to the zoo? Yes, it is!', 'Is this the bus to the zoo?'),
    talk('cake', 'Happy birthday, Ben! Thank you, Anna!', 'Happy birthday!'),
    talk('umbrella', 'It is raining. Take my umbrella!', 'May I have your umbrella, please?'),
  ],
};
