/*
 * Three pages to leaf through, each a poster over the full 800 by 600 stage and one sentence about
 * where an animal lives.
 */
import { poster, say } from '#framework/media';

const page = (things: string[], place: string, text: string) => ({
  image: poster({ title: '', line: '', things, place, width: 800, height: 600 }),
  sound: say(text),
});

export default [
  page(['cow', 'barn', 'tractor'], 'meadow', 'The cow lives on the farm.'),
  page(['bear', 'evergreen-tree', 'deciduous-tree'], 'meadow', 'The bear lives in the forest.'),
  page(['fish', 'spiral-shell', 'crab'], 'sea', 'The fish lives in the sea.'),
];
