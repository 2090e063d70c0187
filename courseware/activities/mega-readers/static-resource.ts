/*
 * Builds a fixed table of pictures, monster sets and spoken lines once, when the module loads, and
 * exports it as one object. The media helpers turn descriptions, sizes and sentences into
 * resources, so nothing is shown or played here. Pictures and sounds are reached by key, monsters
 * by position.
 */
import { picture, poster, say } from '#framework/media';
import { praise } from '../praise';

/** A reader at rest, reading, and on its way. */
const reader = (colour: string) => ({
  images: ['calm', 'open', 'glad'].map((mood) => picture(`${mood} ${colour} monster`, 120, 120)),
});

/**
 * `monsters` is a list, so order carries meaning: green, blue, pink outside, and calm, open, glad
 * within each entry. `monsters[1].images[2]` therefore comes from 'glad blue monster' at 120 by
 * 120. Reordering either array changes what an index shows, with no type error to warn of it.
 */
export default {
  images: {
    firstbg: poster({
      title: 'Mega Readers',
      line: '',
      things: ['open-blue-monster', 'glad-green-monster', 'calm-orange-monster'],
      place: 'sunset',
      width: 800,
      height: 600,
    }),
    twobgright: picture('calmBg', 800, 600),
    twobgleft: picture('orangePanel', 178, 600),
    wordBg: picture('whitePanel', 560, 100),
    circle: picture('white ring', 188, 188),
    loop: picture('yellow ring', 188, 188),
    greenCircle: picture('green ring', 188, 188),
    lastpage: praise('You are a mega reader!', 800, 600),
    shadow: picture('silverLine', 140, 16),
  },
  monsters: ['green', 'blue', 'pink'].map(reader),
  sounds: {
    bg1: say('Hello, Mega Readers!'),
    today: say("Today we read words together. Let's see who reads them right!"),
    blend: say('Blend the sounds to read this word.'),
    firstClick: say('Each monster reads the word in its own way. Touch a monster to hear it.'),
    theDrag: say('Drag the monster that reads the word right into the circle.'),
    clickeach: say('Click each monster to hear how it reads the word.'),
    drag: say('Drag the monster that reads the word right into the circle.'),
    no: say("No, that's not the word."),
    blendwith: say('Blend it with me.'),
    choose: say('This monster reads it right. Drag it into the circle.'),
    yes: say('Yes! The word is'),
    correctly: say('You read these words right at once.'),
    youneed: say('These words need some more practice.'),
    tworeaders: say('You read all the words right! You win two mega readers.'),
    onereader: say('Good reading! You win a mega reader.'),
    letlook: say("Let's look who is coming!"),
    f1: say('Hi! I love to read.'),
    f2: say('Me too! Read with me.'),
    letsgo: say("Click the arrow. Let's go!"),
  },
};
