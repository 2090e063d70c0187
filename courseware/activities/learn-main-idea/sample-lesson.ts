/*
 * Supplies a short film, a title and three blocks of an article, with the reading time of each
 * word worked out from its length.
 */
import { clip, say } from '#framework/media';

/**
 * A word gets 90 ms and 55 more for each character, so "sorry!" takes 420. Line breaks separate
 * words just as spaces do, and for speaking they become spaces.
 */
const block = (y: number, text: string) => ({
  text,
  x: 0.06,
  y,
  time: text.split(/\s/).map((word) => 90 + 55 * word.length),
  sound: say(text.replaceAll('\n', ' ')),
});

export default {
  introVideo: { video: clip("I broke my friend's toy. What can I say?") },
  title: block(0.125, "Say I'm sorry!"),
  article: [
    block(
      0.18,
      "Everybody makes mistakes. Maybe you broke a toy, and your friend is sad.\nYou feel bad, too. But some words have power. Look at your friend\nand say, I'm sorry!",
    ),
    block(
      0.35,
      "When you say I'm sorry, you feel better. Often your friend will smile again.\nWhen you don't say I'm sorry, your friend may stay sad for a long time.\nPeople who say I'm sorry stay friends.",
    ),
    block(0.56, "I'm sorry is a short phrase, but it has great power."),
  ],
};
