/*
 * Holds the pictures, films and spoken lines that are the same for any lesson of this activity.
 * Many lines are fragments that the activity strings together, so a change to one has to fit its
 * neighbours. For example, "and", "metaphors", "say that one thing" and "is another thing." are
 * spoken in a row as one sentence.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps the speech in an object with a sound field, the same shape that the sample lesson uses for
 * its words.
 */
const sound = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/**
 * The heights fit the layout: the top scroll ends at 272 and the banner is placed at 280. The line
 * about the blue words holds because the activity paints the right words blue after the second
 * miss.
 */
export default {
  background: image('purple paper background', 800, 600),
  scroll: image('yellow panel', 800, 530),
  topScroll: image('yellow panel', 800, 272),
  banner: image('white panel', 800, 250),
  praise: { image: praise('Great!', 800, 272) },
  splashScreen: { video: clip('Figuratively speaking! Words can paint pictures.') },
  video5: { video: clip('My room is a zoo! My dog is like a cloud! What does that mean?') },
  aboutSimiles: sound("Let's talk about similes"),
  and: sound('and'),
  metaphors: sound('metaphors'),
  smilesAndMetaphors: sound('Similes and metaphors both say that two things are alike.'),
  smilesUseLike: sound('A simile uses the word like.'),
  orAs: sound('Or the word as.'),
  sayThatOne: sound('say that one thing'),
  someThings: sound('is another thing.'),
  helpYou: sound('Both help you to see a picture in your head.'),
  makeSmile: sound('Make a simile!'),
  nowMetaphor: sound('Now make a metaphor!'),
  byDrag: sound('Drag the right words'),
  toTheSentence: sound('into the sentence.'),
  trueSmile: sound('Which words make a simile? Drag them into the sentence.'),
  trueMetaphor: sound('Which words make a metaphor? Drag them into the sentence.'),
  correctSFX: { sound: effect('right') },
  yesIsSmile: sound('Yes, that is a simile!'),
  right: sound('Right!'),
  thatsAMetaphor: sound('That is a metaphor!'),
  incorrectSFX2: { sound: effect('wrong') },
  remember: sound('Remember:'),
  similesThing: sound('a simile says what a thing is like, with the word like.'),
  metaphorsIs: sound('a metaphor says that one thing is another thing.'),
  thisOne: sound('Drag the blue words into the sentence.'),
  letsGo: sound("You can paint with words! Click the arrow. Let's go!"),
};
