/*
 * Gathers the pictures, colours and spoken sentences of the activity in one object, which
 * text-expert.ts reads as `table` and lists among its media beside the lesson. Sentences and sound
 * effects share the shape of an object with a `sound`, so both can go into one list for the step
 * to say. Image lists are read by position, so their order is part of the contract with the
 * activity.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
/**
 * The name becomes part of the picture's name: `Glossary` gives `Glossary booktab`, by which the
 * test taps the tab. Only the height differs between tabs.
 */
const tab = (name: string, height: number) => picture(`${name} booktab`, 24, height);

/**
 * In `arrow` and `glossary` the plain look stands at 0 and the lit one at 1. `correct` holds a
 * bare list because one of its sounds is drawn for each praise.
 */
export default {
  beginVideo: { video: clip('Are you a text expert? Books have many places where you can find answers.') },
  book: { image: picture('pagesFrame', 800, 600) },
  arrow: { images: [picture('blueBackBtn', 64, 64), picture('blueBackBtnLit', 64, 64)] },
  table: { images: [tab('Contents', 230), tab('Contents', 230)] },
  glossary: { images: [tab('Glossary', 120), tab('Glossary lit', 120)] },
  index: { images: [tab('Index', 100)] },
  color: { normal: '#090909', gray: '#7F7F7F', black: '#000000', orange: '#FF9100' },
  fontStyle: { italic: 'italic', normal: 'normal' },
  title: 'Glossary',

  letsBegin: said("Let's begin with the table of contents."),
  whatPage: said('What page do you go to'),
  howWeGrow: said('when you want to know how we grow?'),
  clickCorrectPage: said('Click the right line.'),
  ifYou: said('If you want to hear the question again, click here.'),
  wrongSelect: { sound: effect('wrong') },
  rightSelect: { sound: effect('right') },
  tryAgain: said('Try again!'),
  placeToGo: said('Look for the words that tell about growing.'),
  thatsNotCorrect: said("That's not the right page."),
  onPage: said('You find it here:'),
  clickHere: said('Click here.'),
  correct: { sounds: [say("That's right!"), say('Great work!')] },
  clickCorrectWord: said('Click the right orange word.'),
  useGlossary: said('The glossary tells what words mean. Click here to use it.'),
  says: said('Listen to the question again.'),
  wow: said('Wow! You are a text expert!'),
  clickLetsGo: said("Click the arrow. Let's go!"),
  lookGlossary: said('Look! This is the glossary. Click a word to hear what it means.'),
  whenAnswer: said('When you know the answer, click here to go back.'),
  praise: { image: praise('Text Expert!', 240, 84) },
};
