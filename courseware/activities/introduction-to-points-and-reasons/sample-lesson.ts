/*
 * Supplies the two films, the pictures and the spoken task for the pet lesson. The story has to
 * favour cats, because the activity takes the `cats` card as the right one.
 */
import { clip, picture, poster, say } from '#framework/media';

/**
 * The default size equals the activity's card size, and the kitten's 85 by 75 equals the size it
 * is shown at, so neither picture is stretched.
 */
const image = (name: string, width = 300, height = 90) => ({ image: picture(name, width, height) });

export default {
  vedio: {
    beginVideo: {
      // nothing is said for a while once the cards are shown
      vedio: clip('Mia wants a pet. Her point is that cats are the best. Drag her pet into the box!'),
    },
    lastVideo: {
      vedio: clip('A point needs reasons. Cats are small, soft and clean. These are her reasons.'),
    },
  },
  page: {
    background: {
      image: poster({ title: '', line: '', things: ['girl'], place: 'meadow', width: 800, height: 600 }),
    },
    cats: image('cat face card'),
    dogs: image('dog face card'),
    kitten: image('kitten', 85, 75),
    lastPage: {
      image: poster({
        title: 'Cats are the best!',
        line: '',
        things: ['cat', 'balloon', 'party-popper'],
        place: 'pink',
        width: 800,
        height: 600,
      }),
    },
  },
  clickCheckBox: { sound: say("Which pet is Mia's favorite? Drag it into the box.") },
};
