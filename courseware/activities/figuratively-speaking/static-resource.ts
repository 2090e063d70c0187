/*
 * Table of the pictures, sounds and films that the activity's parts share. Spoken lines are often
 * cut into fragments that the parts join in a say list, such as "Choose the", "water", "and",
 * "sky." A fragment's punctuation and capital therefore have to fit its neighbours. Several
 * pictures come in variants whose order carries meaning, because the code picks them by number.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Each call makes a new object. Parts name the same entry in what is said and in what is lit, as
 * with water in the pond, so that a light can be tied to its fragment.
 */
const sound = (text: string) => ({ sound: say(text) });
/**
 * Gives an object with one key, as for the sounds, so an entry can be passed whole to
 * createSprite; code that swaps textures takes .image from it.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/** A part of the pond's picture at rest, chosen and out. */
const choice = (name: string) => ({
  image: ['', 'Light', 'Disable'].map((look) => picture(`${name}Pondscene${look}`, 116, 84)),
});
/**
 * Each layer fills the 800 by 600 stage, so one can be laid over another at 0, 0 without offsets.
 * The names must follow the order of leftElliptical or rightElliptical: choice 2 of the water,
 * calmWater, gets layer 2, calm.
 */
const layers = (...names: string[]) => ({
  image: names.map((name) => picture(`${name}Pondscene`, 800, 600)),
});

export default {
  splashScreen: { video: clip('Figuratively speaking! Words can paint pictures.') },
  background: image('purple paper background', 800, 600),
  scroll: image('yellow panel', 800, 530),
  banner: image('white panel', 800, 250),
  mirror: image('mirror', 400, 400),
  divider: image('grayLine', 6, 330),
  correctSFX: { sound: effect('right') },
  incorrectSFX2: { sound: effect('wrong') },
  clickSFX: { sound: effect('click') },
  remember: sound('Remember:'),
  pondLikeMirror: sound('The pond is like a mirror.'),
  and: sound('and'),

  lamb: image('eweDisable', 300, 300),
  whiteLamb: image('ewe', 300, 300),
  simileOneKindOfFL: sound('A simile is a picture made of words.'),
  letsSeeExample: sound("Let's see an example."),
  selectHere: sound('How white? Click the word white.'),
  snow: sound('As white as snow!'),

  UseSimiles: sound('Writers use similes to help you see things.'),
  selectTheWordSimile: sound('Click the word simile.'),
  inSimilesThings: sound('In a simile, two things are alike. You can find the word like'),
  orAs: sound('or the word as.'),
  letsReadThisSimile: sound("Let's read this simile."),
  tellsThatIsSimile: sound('Which word tells you that this is a simile? Click it.'),
  youRemembered: sound('Yes, you remembered!'),
  theWordsLikeSimiles: sound('The words like and as tell you: here is a simile.'),
  whatDoesSimileMean: sound('But what does this simile mean?'),
  oops: sound('Oops!'),
  dontWorryYoullGetIt: sound("Don't worry, you'll get it."),

  topScroll: image('yellow panel', 800, 272),
  letsFirstThinkMirrors: sound("First, let's think about mirrors. What are they like?"),
  dragThreePhrasesMirrors: sound('Drag three phrases that are true for mirrors'),
  toTheSentence: sound('into the sentence.'),
  mirrors: sound('Mirrors'),

  curtain: image('palePondscene', 800, 600),
  shore: image('shorePondscene', 800, 600),
  pondScene_Castle: image('castlePondscene', 800, 600),
  sideScroll: image('yellow panel', 330, 530),
  smallThoughtBubble: image('white panel', 190, 90),
  checkButton: image('checkBtnDisable', 70, 70),
  checkButtonHi: image('checkBtn', 70, 70),
  leftElliptical: ['wavyWater', 'muddyWater', 'calmWater'].map(choice),
  rightElliptical: ['clearSky', 'stormySky', 'nightSky'].map(choice),
  pondScene_Pond: layers('wavy', 'muddy', 'calm'),
  pondScene_Sky: layers('clear', 'stormy', 'night'),
  createAPicture: sound("Now let's make a picture of the pond."),
  chooseThe: sound('Choose the'),
  water: sound('water'),
  sky: sound('sky.'),
  makeImageAuthorWants: sound(
    'Make the picture that the writer wants you to see. Then click the green button.',
  ),
  goodJob: sound('Good job!'),
  createdImageOfPond: sound('The water is calm, and the sky is in it, as in a mirror.'),

  finalPond: image('clearShoreCalmCastlePondscene', 560, 420),
  alert: { video: clip('Watch out! Not every sentence with like or as is a simile.') },
  howIUsedSimile: sound('This is how a simile works.'),
  firstIThoughtMirror: sound('First, I thought of a mirror.'),
  madePictureOfPond: sound('Then I made a picture of the pond in my head.'),
  alertWarning: sound('Take care!'),
  justBecauseLikeOrAs: sound('The words like and as can be in other sentences, too.'),
  similesAreComparisons: sound('a simile always says that two things are alike.'),
  whichSentenceHasSimile: sound('Which sentence has a simile? Click it.'),
  actually: sound('Look, here is the simile:'),
  isASimileComparingMyself: sound('I say what I am like. I am like'),
  toABird: sound('a bird!'),
  thisSimileUsesLike: sound('This simile uses the word like.'),
  keepTrying: sound('Try another one!'),
  toAMouse: sound('a mouse!'),
  simileUsesWordAs: sound('This simile uses the word as.'),
  yes: sound('Yes!'),
  letsGo: sound("Now you know all about similes! Click the arrow. Let's go!"),
  praise: { image: praise('Great!', 800, 600) },
};
