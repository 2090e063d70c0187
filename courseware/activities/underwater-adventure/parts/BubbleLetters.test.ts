/*
 * Checks that a cycle in which chance never brings the asked letter still ends with it: 'b' three
 * times, then 'a' twice.
 */
import { expect, test } from 'vitest';
import { page } from '#stage';
import { BubbleLetters } from './BubbleLetters';

test('when the letter has not come by chance, the last two bubbles of each cycle show it', () => {
  page.random = () => 0; // never by chance
  const letters = new BubbleLetters(['b'], 5);
  const shown = Array.from({ length: 10 }, () => letters.next('a'));
  expect(shown.join('')).toBe('bbbaabbbaa');
});
