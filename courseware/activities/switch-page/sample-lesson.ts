import { picture, say } from '#framework/media';

const page = (name: string, text: string) => ({ image: picture(name, 800, 600), sound: say(text) });

export default [
  page('farm cow bg', 'The cow lives on the farm.'),
  page('forest bear bg', 'The bear lives in the forest.'),
  page('sea fish bg', 'The fish lives in the sea.'),
];
