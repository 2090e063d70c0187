/*
 * Builds the pictures and spoken lines of one activity as a plain object when the module is
 * loaded. Nothing here plays or draws; the entries are only made by the media helpers and grouped
 * into images, robots and sounds.
 */
import { effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The grid in `robots` has the colour as its first index and the mood as its second, 0 for calm
 * and 1 for open. So `robots[1][0]` is the calm orange robot, and a new order in either list
 * changes what an index means.
 */
export default {
  imgSource: {
    tbg: poster({
      title: 'Multi-Decoder',
      line: '',
      things: ['open-blue-robot', 'calm-pink-robot'],
      place: 'violet',
      width: 800,
      height: 600,
    }),
    bg: picture('calmBg', 800, 600),
    leftBar: picture('bluePanel', 172, 600),
    wordBg: picture('whitePanel', 580, 100),
    circle: picture('white ring', 210, 210),
    circle2: picture('yellow ring', 210, 210),
    circle3: picture('green ring', 210, 210),
    shadow: picture('silverLine', 96, 18),
    praise: praise('You decoded all the words!', 800, 600),
  },
  /** A robot at rest, and one that reads. */
  robots: ['blue', 'orange', 'green', 'pink', 'purple'].map((colour) =>
    ['calm', 'open'].map((mood) => picture(`${mood} ${colour} robot`, 104, 104)),
  ),
  soundSource: {
    titleSound: say('Welcome to the Multi-Decoder! Which robot reads the word right?'),
    readThisWord: say('Read this word.'),
    dragToCircle: say(
      'Pick up each robot and listen. Drag the one that reads the word right into the circle.',
    ),
    dingSound: effect('wrong'),
    no: say("No, that's a different word."),
    tryAgain: say('Look at the letters and try again.'),
    chooseThisOne: say('This robot is right. Drag it into the circle.'),
    closeSound: effect('right'),
    yesThisWordIs: say('Yes! This word is'),
    clickLetsGo: say("Great reading! Click the arrow. Let's go!"),
  },
};
