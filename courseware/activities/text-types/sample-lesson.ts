/*
 * Sample lesson for the text types: five books and two questions. Order carries the meaning, as
 * the activity goes by index: the first two books are stories for the upper board and the rest are
 * facts for the lower one, and the first question belongs to the upper board.
 */
import { clip, poster, say } from '#framework/media';

/**
 * The index picks the middle of the book from five places. 'Frogs', index 2, stands at (170, 462),
 * and its lit form 8 higher at (170, 454). A sixth book would find no place and fail here.
 */
const book = (title: string, thing: string, place: string, index: number, video: string) => {
  const [x, y] = [
    [230, 185],
    [560, 185],
    [170, 462],
    [400, 462],
    [630, 462],
  ][index];
  const cover = (line: string) => poster({ title, line, things: [thing], place, width: 120, height: 156 });
  return {
    x,
    y,
    posX: x,
    posY: y - 8,
    pic: { images: [cover(''), cover('Read me!')] },
    sound: say(`Click this book. It is called: ${title}.`),
    video: clip(video),
  };
};
const question = (text: string, right: string, wrong: string) => ({
  question: { sound: say(text) },
  answer: { sound: [say(right), say(wrong)] as [string, string] },
});

export default {
  books: [
    book('The Kind Dragon', 'dragon', 'night', 0, 'Once upon a time a dragon was afraid of fire.'),
    book('Mia and the Moon', 'crescent-moon', 'violet', 1, 'Mia climbs a ladder and visits the moon.'),
    book('Frogs', 'frog', 'garden', 2, 'Frogs lay their eggs in water.'),
    book('Volcanoes', 'volcano', 'sunset', 3, 'Hot rock comes out of a volcano.'),
    book('Our Planets', 'ringed-planet', 'blue', 4, 'Eight planets travel round the sun.'),
  ],
  questions: [
    question(
      'Where do you find a story about a princess and a frog that can speak?',
      "That's right! Somebody made up this story. It is literature.",
      'These books tell facts. But frogs cannot really speak.',
    ),
    question(
      'Where do you find out what frogs eat?',
      "That's right! Informational texts tell you facts.",
      'These books tell stories that somebody made up.',
    ),
  ],
};
