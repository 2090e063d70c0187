/*
 * Supplies three practice pages, each with a still, a film, the same film followed by the right
 * phrase, and three phrases with their sounds. The right phrase stands first, because the activity
 * judges by position in this list and shuffles only the places on the screen.
 */
import { clip, poster, say } from '#framework/media';

/** What happens, then the phrase for it and two others. */
const page = (happens: string, things: string[], phrases: [string, string, string], fontSize = 24) => ({
  image: poster({ title: '', line: '', things, place: 'meadow', width: 682, height: 400 }),
  video: clip(happens),
  videoAnswer: clip(`${happens} ${phrases[0]}`),
  choices: phrases.map((text) => ({ text, sound: say(text) })),
  fontSize,
});

/**
 * The last page has the longest phrases and passes 22 in place of the default size of 24.
 */
export default {
  pages: [
    page(
      'Oh no! You broke my pencil!',
      ['pencil', 'crying-face'],
      ['I am sorry!', 'Good night!', 'I am seven.'],
    ),
    page(
      'I am seven years old today!',
      ['birthday-cake', 'balloon'],
      ['Happy birthday!', 'See you tomorrow!', 'I am hungry.'],
    ),
    page(
      'I ran very fast, and I won the race!',
      ['trophy', 'running-shoe'],
      [
        'Congratulations! You are fantastic!',
        'I am sorry to hear that. Poor you!',
        'Excuse me, where is the bathroom?',
      ],
      22,
    ),
  ],
};
