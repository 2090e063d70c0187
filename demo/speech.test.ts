/*
 * Checks what readable makes of names, sentences, markup, gaps and empty texts, and where it cuts.
 */
import { expect, test } from 'vitest';
import { readable } from './speech';

// Blanks are joined before comparing, since each tag leaves one behind.
test.each([
  ['clickTheLetter', 'click the letter'],
  ['message4', 'message'],
  ['lets-take-a-look', 'lets take a look'],
  ['7', '7'],
  ['It is 10', 'It is 10'],
  ['What goes in ____?', 'What goes in , ?'],
  ['I <b>can</b> run.', 'I can run.'],
  ['', ' '],
])('%s', (text, said) => expect(readable(text).replace(/\s+/g, ' ')).toBe(said));

test('a text without an end is cut', () => expect(readable('a'.repeat(5000))).toHaveLength(300));
