/*
 * Holds the spoken prompts and the pictures of the reading activity, apart from what belongs to a
 * single story.
 */
import { clip, picture, say } from '#framework/media';

/** What is said; a lesson chooses the set. */
const prompts = {
  letsRead: say("Let's read a story!"),
  thisStoryIsAbout: say('This story is about:'),
  learnSomeWordsOfStory: say('First, learn two words of the story.'),
  say: say('Now you say it!'),
  listenThisWordInStory: say('Listen for these words in the story.'),
  toHereThisWordAgain: say('To hear a word again, click it.'),
  clickHereMoveOn: say('Click the arrow to move on.'),
  clickHereToTurnOnThePage: say('Click the arrow to turn the page.'),
  click: say('The end! What a good story.'),
  moveOn: say('Click the round arrow'),
  toHereTheStoryAgain: say('to hear the story again.'),
  orClickLetsGo: say("Or click the green arrow. Let's go!"),
  letsGo: say("Click the arrow. Let's go!"),
};

/**
 * Both sets share the same prompts, but `sound1` lacks the two for author and illustrator. A
 * lesson with `dubbing` gets that set, and its cover then says the names without them. A prompt
 * added to `prompts` reaches both.
 */
export default {
  sound1: prompts,
  sound2: { ...prompts, writtenBy: say('Written by'), illustratedBy: say('Pictures by') },
  firstViedeo: { video: clip('Sit down and open your ears. The story begins!') },
  letsReadStoryAgain: say("Let's read the story again!"),
  thinkAbout: say('This time, think about this:'),
  clickHere: { image: picture('nextBtn', 96, 96) },
  room: { image: picture('books room background', 800, 600) },
  book: { image: picture('pages frame', 800, 600) },
  theEnd: { image: picture('The end! lit card', 250, 90) },
};
