/*
 * Lists the fixed pictures, films and spoken lines of an activity in two tables. `reading` serves
 * the films and the book, the default export the comparison that follows. The second contains the
 * first, so loading the default export covers both. Entries are wrapped in small objects that say
 * by their key whether they hold an image, a sound or a video.
 */
import { clip, effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';
import { circleLooks } from '../story-circles/circle-looks';

/**
 * The picture is wrapped so that the entry can be handed to `createSprite` or `step.sprite` whole.
 * Code that needs the bare picture, such as a flasher, has to take `.image`.
 */
const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * Wrapped like the pictures, so an entry goes to `step.say` or into a prompt as it is.
 */
const said = (text: string) => ({ sound: say(text) });

/** What is read, and how words are explained. */
export const reading = {
  black: {
    image: poster({
      title: 'My Kind of Art',
      line: '',
      things: ['artist-palette', 'paintbrush', 'scissors'],
      place: 'violet',
      width: 800,
      height: 600,
    }),
  },
  veil: shown('black', 800, 600),
  begin: {
    video: clip('People make art in many ways. Some paint, and some build things.'),
    sound: say('What kind of art do you like?'),
  },
  second: {
    video: clip('Today you read about two kinds of art. Think: What is the same? What is different?'),
  },
  clickHereToMoveOn: said('Click here to move on.'),
  book: shown('paperBg', 800, 600),
  youAreGoingToReadTwoArticleBefore: said('You are going to read two texts.'),
  pageRightTop1: shown('blueRightBtn', 64, 64),
  pageRightTop2: shown('yellowRightBtn', 64, 64),
  hereIsSomeWordYouMightKnow: said('Here are some new words.'),
  clickAWordToHearItsDefination: said('Click a word to hear what it means.'),
  asYouReadClickBothWordToFindOutWhatYouNeed: said(
    'As you read, click the bold words to hear what they mean.',
  ),
  dictionaryBg: shown('whitePanel', 640, 460),
  closeBtn1: shown('closeBtn', 72, 72),
  closeBtn2: shown('closeBtnLight', 72, 72),
  bottomDot: shown('books', 110, 110),
  clickHereWhenYouDone: said('Click here when you are done.'),
  noun: said('It is a noun.'),
  verb: said('It is a verb.'),
  adjective: said('It is an adjective.'),
};

/**
 * `reading` stays nested under its own name, while the looks of the circles are spread among the
 * other keys. The keys below the spread win, so one with the same name as a look would replace it.
 * `rightVoice` is the exception to the single sounds: it holds a list, which the sorting gets as
 * its praise.
 */
export default {
  reading,
  ...circleLooks,
  bg1: shown('calmBg', 800, 600),
  arrowBg: shown('blue', 800, 68),
  praise: { image: praise('Great comparing!', 300, 150) },
  nowThinkAboutDoYouRememberSameOrDifferent: said('Now think: What is the same, and what is different?'),
  lookAtWords: said('Look at these words.'),
  ifGoFirstClickHere: said('What is only in the first text goes here.'),
  ifGoSecondClickHere: said('What is only in the second text goes here.'),
  bothStoryFromHere: said('What is in both texts goes into the middle.'),
  clickWordInTheRightPart: said('Drag the words to the right part of the circles.'),
  dingSound: { sound: effect('ding') },
  rightVoice: {
    sounds: [
      'Great!',
      'Well done!',
      "That's right!",
      'Perfect!',
      'You read very well!',
      'Super!',
      'Good thinking!',
    ].map((text) => say(text)),
  },
  wrongSound: { sound: effect('wrong') },
  lookAtThePictureAboveEachCicle: said('Look at the pictures above the circles. Which text says:'),
  ifBothArticlesTalksAbout: said('If both texts say:'),
  putItInTheMiddle: said('then it goes into the middle.'),
  sorryItGoesHere: said('Sorry, it goes here.'),
  final: said('You know what is the same, and what is different!'),
  clickLetsGo: said("Click the arrow. Let's go!"),
};
