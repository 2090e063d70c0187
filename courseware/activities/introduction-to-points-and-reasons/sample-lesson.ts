import { clip, picture, say } from '#framework/media';

const image = (name: string, width = 300, height = 90) => ({ image: picture(name, width, height) });

export default {
  vedio: {
    beginVideo: {
      vedio: clip('Mia wants a pet. Her point is: cats are the best pets! Which pet does she want?'),
    },
    lastVideo: {
      vedio: clip('A point needs reasons. Cats are small, soft and clean. These are her reasons.'),
    },
  },
  page: {
    background: image('parkBg', 800, 600),
    cats: image('cat card'),
    dogs: image('dog card'),
    kitten: image('kitten', 85, 75),
    lastPage: image('catParkBg', 800, 600),
  },
  clickCheckBox: { sound: say("Which pet is Mia's favorite? Drag it into the box.") },
};
