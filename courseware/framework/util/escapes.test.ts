/*
 * Checks that escaping and unescaping undo each other on sample texts, and that a percent sign
 * without a full code survives unescaping.
 */
import { expect, test } from 'vitest';
import { escapeText, unescapeText } from './escapes';

test.each([
  ['<p x="1">', '%3Cp%20x%3D%221%22%3E'],
  ['A-z_0@*+./', 'A-z_0@*+./'],
  ['你 é\n', '%u4F60%20%E9%0A'],
  ['50%', '50%25'],
])('%s is escaped as %s', (text, escaped) => {
  expect(escapeText(text)).toBe(escaped);
  expect(unescapeText(escaped)).toBe(text);
});

test('a percent sign without a code stays', () =>
  expect(unescapeText('50% of %zz %u12')).toBe('50% of %zz %u12'));
