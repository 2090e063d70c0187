/*
 * Holds two pages of conversation with their pictures, and the spoken instruction. `talk` turns
 * plain lines into bubbles that alternate between left and right, starting on the left.
 */
import { poster, say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';

const talk = (lines: string[]) =>
  lines.map((text, i) => ({ text: escapeText(`<p>${text}</p>`), isRight: i % 2 === 1, sound: say(text) }));
/**
 * The posters have the size of the large picture; the small one, 280 by 210, has the same 4:3
 * shape, so nothing is distorted.
 */
const scene = (place: string, ...things: string[]) =>
  poster({ title: '', line: '', things, place, width: 448, height: 336 });

export default {
  firstAudio: {
    sound: say('Click each speech bubble and listen. Swipe to the left to turn the page.'),
  },
  pages: [
    {
      image: scene('room', 'bowl-with-spoon', 'girl', 'beverage-box'),
      sound: say('In the restaurant'),
      qiPaos: talk([
        'Good evening! What would you like?',
        'I would like some soup, please.',
        'Here you are. Enjoy your meal!',
      ]),
    },
    {
      image: scene('meadow', 'classical-building', 'boy', 'vertical-traffic-light'),
      sound: say('On the way to the museum'),
      qiPaos: talk([
        'Excuse me! How can I get to the museum?',
        'Go straight on and turn left at the traffic lights.',
        'Is it far from here?',
        'No, it is only five minutes on foot.',
        'Thank you very much!',
        "You're welcome. Have fun in the museum!",
      ]),
    },
  ],
};
