/*
 * Pins down how readLook splits a name into words, role, state and colour, one row per rule or
 * exception.
 */
import { expect, test } from 'vitest';
import { colourOf } from './colours';
import { readLook } from './look';

// A field that a row leaves out must be absent or undefined in the result, as toEqual treats both
// alike. So 'box' also proves that a lone box gets no role.
test.each<[name: string, look: Partial<ReturnType<typeof readLook>> & { words: string[] }]>([
  ['cat', { words: ['cat'] }],
  ['B', { words: ['B'] }],
  ['box', { words: ['box'] }],
  ['boxLight', { words: ['box'], state: 'lit' }],
  ['wordBox2', { words: ['word'], role: 'panel' }],
  ['nextBtnDisable', { words: ['next'], role: 'button', state: 'gray' }],
  ['toolbarIconExitFlasher', { words: ['toolbar', 'exit'], role: 'button', state: 'lit' }],
  ['litBlueBtn', { words: [], role: 'button', state: 'lit', colour: colourOf('blue') }],
  ['graySubmitBtn', { words: ['submit'], role: 'button', state: 'gray' }],
  ['rightMark', { words: ['correct'], role: 'button' }],
  ['rightArrow', { words: ['right'], role: 'button' }],
  ['arrowDown', { words: ['down'], role: 'button' }],
  ['blueCard', { words: [], role: 'card', colour: colourOf('blue') }],
  ['red', { words: [], role: 'paint', colour: colourOf('red') }],
  ['orange', { words: ['orange'] }],
  ['The box is red. lit card', { words: ['The', 'box', 'is', 'red.'], role: 'card', state: 'lit' }],
  ['The box is red. card', { words: ['The', 'box', 'is', 'red.'], role: 'card' }],
])('%s', (name, look) => {
  // Taken out before comparing, since the rows don't state it and toEqual would report an extra
  // field.
  const { coloured: _, ...read } = readLook(name);
  expect(read).toEqual(look);
});
