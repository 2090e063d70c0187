import { picture, poster, say } from '#framework/media';

const scene = (...things: string[]) =>
  poster({ title: '', line: '', things, place: 'meadow', width: 800, height: 600 });

const page = (pic: string, subtitle: string) => {
  const words = subtitle.replaceAll('*', '').split(/\s/);
  return {
    pic,
    subtitle,
    position: { x: 60, y: 40 },
    style: { fontSize: 34, fill: '#000', font: 'Century Gothic', lineHeight: 46 },
    sound: say(words.join(' ')),
    wordTime: words.map(() => 370),
  };
};

const words = 'The the fox is not at home in sees a house tree his friend has red kite flies high';

export default {
  bgPic: scene('fox', 'kite', 'house'),
  titlePic1: picture('The Fox and the Kite lit card', 460, 130),
  titlePic2: picture('The Fox and the Kite card', 460, 130),
  titleX: 170,
  titleY: 60,
  titleSound: [say('The Fox and the Kite'), say('A story about two friends')],
  dictionary: Object.fromEntries(words.split(' ').map((word) => [word, [say(word.toLowerCase())]])),
  pages: [
    page(
      scene('evergreen-tree', 'fox', 'deciduous-tree'),
      'The *fox* is not at home.\nThe *fox* is in the forest.',
    ),
    page(scene('house', 'fox'), 'The fox sees a house.\nIt is the house of his friend.'),
    page(scene('kite', 'fox', 'rabbit'), 'His friend has a red *kite*.\nThe kite flies high!'),
  ],
};
