/*
 * Holds the fixed pictures and spoken lines of the fable activity, the same for every lesson.
 * Small helpers wrap each one as an object with an `image` or a `sound`, the shape that the
 * activity hands on to its sprites and speech. The activity looks entries up by key, so a renamed
 * key must change there too, while a new text needs no other change.
 */
import { effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Looks that replace one another need equal sizes, or the sprite would jump when its texture
 * changes: the three answer boxes are all 680 by 62, and both small foxes 84 by 84.
 */
const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });
/**
 * The default size fills the canvas, which lets one cover hide another until it is removed. The
 * smaller 700 by 440 cover is scaled by 0.65 in the activity and shows at 455 by 286.
 */
const cover = (title: string, place: string, things: string[], width = 800, height = 600) => ({
  image: poster({ title, line: '', things, place, width, height }),
});

/**
 * `bg0` lies over `bg1` and `bg3` over `bg4`, so the sentence spoken after each change should suit
 * the picture uncovered. The sounds named right and wrong are effects, not speech, and are played
 * just before a spoken reply.
 */
export default {
  bg0: cover('Fables and Folktales', 'sunset', ['open-book', 'fox', 'owl']),
  bg1: cover('Fables', 'meadow', ['fox', 'rabbit', 'turtle'], 700, 440),
  bg2: shown('calmBg', 800, 600),
  bg3: cover('A fable is a short story.', 'garden', ['open-book', 'owl']),
  bg4: cover('Its animals can talk!', 'meadow', ['fox', 'speech-balloon', 'rabbit']),
  bg6: shown('calmBg', 800, 600),
  praise: { image: praise('Well done!', 236, 150) },
  yesImg: shown('written Yes card', 160, 84),
  noImg: shown('written No card', 160, 84),
  bigAnimal: shown('fox', 280, 280),
  bigLightAnimal: shown('yellow fox', 280, 280),
  smallAnimal: shown('fox', 84, 84),
  smallLightAnimal: shown('yellow fox', 84, 84),
  commonTextBox: shown('blueBox', 680, 62),
  lightTextBox: shown('yellowLitBox', 680, 62),
  greyTextBox: shown('silverBox', 680, 62),
  tick: shown('blueCheckBtn', 76, 76),
  lightTick: shown('blueCheckBtnDown', 76, 76),
  yellowTick: shown('yellowCheckBtn', 76, 76),

  introToFablesAndFolktales: said('Fables and folktales!'),
  haveYouHeard: said('Have you heard a fable before?'),
  selectYesOrNo: said('Click yes or no.'),
  thatsGreat: said("That's great!"),
  never: said('Never mind! You will hear one now.'),
  FablesAndFolktales: said('A fable is a short story. It is very old.'),
  thisStoryWillTold: said('Its animals can talk like people.'),
  FablesAndFolktalesTeacherALesson: said('And it teaches a lesson.'),
  whatLessonDidTheCharacterLearn: said(
    'When you read a fable, ask yourself: What lesson did the animal learn?',
  ),
  thisWillHelpYou: said('This will help you to understand the story.'),
  selectHereToReadAFables: said('Click the arrow to read a fable.'),
  manyFablesHaveTalking: said('Look! These are the animals of our fable.'),
  asYouRead: said('As you read, think of the lesson.'),
  selectHereToMoveOn: said('Click the arrow to read on.'),
  rememberToAnswer: said('Remember: a fable teaches a lesson.'),
  whenYouSee1: said('What happens to the animals tells you what the lesson is.'),
  whatLessonDid: said('What lesson does this fable teach?'),
  chooseTheBestAnswer: said('Choose the best answer.'),
  selectHereToSumbitYourAnswer: said('Now click the check button.'),
  rightSound: { sound: effect('right') },
  yes: said("Yes! That's the lesson."),
  wrongSound: { sound: effect('wrong') },
  thinkAboutTheStoryAndTryAgain: said('Think about the story and try again.'),
  chooseThisOne: said('Choose the one that flashes.'),
  letsLookBack: said("Let's look back at the end of the story."),
  theyShowThat: said('These words show what the animal learned.'),
  whenYouSee: said('Now you know how to read a fable!'),
  LetsGo: said("Click the arrow. Let's go!"),
};
