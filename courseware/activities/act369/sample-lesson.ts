/*
 * Makes a story of three pages to try the activity with. One helper works out box, tip and text
 * place from a corner and the length of the sentence, so the pages only name corners, words and
 * tips.
 */
import { poster, say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';
import type { BubbleSentence } from './parts/StoryPage';

/** A sentence in a bubble whose tip stands that far from its left edge. */
const bubble = (x: number, y: number, text: string, tip: number): BubbleSentence => {
  // An estimate of 13 for each character and 36 for the margins. The 23 characters of the first
  // sentence give 335, so with x at 30 the box reaches from 30 to 365 and its middle is at 197.5.
  const width = 36 + 13 * text.length;
  const look = { color: '#ffffff', alpha: 1 };
  return {
    x: x + 20,
    y: y + 12,
    text: escapeText(`<p>${text}</p>`),
    sound: say(text),
    shapeConfig: [
      { ...look, type: 0, x: x + width / 2, y: y + 28, width, height: 56 },
      { ...look, type: 3, x: x + tip, y: y + 66, width: 32, height: 28, rotation: 180 },
    ],
  };
};
const scene = (place: string, ...things: string[]) => ({
  image: poster({ title: '', line: '', things, place, width: 800, height: 600 }),
});

export default {
  beginSound: say('Listen to the story. Then swipe to the left to turn the page.'),
  pages: [
    {
      bg: scene('meadow', 'girl', 'dog', 'house'),
      sentences: [
        bubble(30, 30, 'Hello! My name is Lily.', 290),
        bubble(430, 120, 'This is my dog, Max.', 40),
      ],
    },
    {
      bg: scene('garden', 'boy', 'rabbit', 'carrot'),
      sentences: [
        bubble(30, 30, 'Hi, Lily! I am Tom.', 250),
        bubble(440, 120, 'I have a rabbit.', 40),
        bubble(20, 250, 'It eats carrots.', 200),
      ],
    },
    {
      bg: scene('violet', 'birthday-cake', 'dog', 'party-popper'),
      sentences: [
        bubble(30, 30, 'Max is three years old today.', 100),
        bubble(330, 120, 'Congratulations, Max!', 150),
      ],
    },
  ],
};
