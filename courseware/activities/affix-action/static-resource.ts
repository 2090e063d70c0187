/*
 * Holds the pictures, sounds and animations of the activity under the keys by which the other code
 * finds them. Small helpers wrap each resource in the shape its users expect, and one table of
 * animal paths yields the icons, the figures and the numbering of the moves. The looks map is
 * built from computed names and is also put into the exported table. That table goes as a whole
 * into the activity's media list, so a resource added to it is listed there too.
 */
import { clip, effect, gliding, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Gives the shape that createSprite takes as a look. Entries with a fixed place spread this and
 * add x and y.
 */
const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });
/**
 * One id serves as both animation data and picture. The players in this activity are given the
 * json field.
 */
const sheet = (id: string) => ({ json: id, image: id });

/** The fighter moves as an animal does: from its place to these, and back. */
const moves: Record<string, [x: number, y: number][]> = {
  tiger: [
    [120, -130],
    [200, 0],
  ],
  frog: [
    [-60, -150],
    [-120, 0],
    [-60, -150],
  ],
  snake: [
    [-90, 40],
    [90, 0],
    [-90, -40],
  ],
  rabbit: [
    [0, -90],
    [0, 0],
    [0, -90],
  ],
  crab: [
    [-220, 20],
    [220, 20],
  ],
  eagle: [
    [-180, -200],
    [180, -200],
  ],
  kangaroo: [
    [80, -170],
    [160, 0],
    [80, -170],
  ],
  horse: [
    [240, 0],
    [-240, 0],
  ],
  monkey: [
    [-150, -120],
    [0, -30],
    [150, -120],
  ],
  dolphin: [
    [-160, 40],
    [0, -180],
    [160, 40],
  ],
  bee: [
    [60, -60],
    [0, -120],
    [-60, -60],
  ],
  dragon: [
    [-200, -160],
    [200, 30],
    [0, -180],
  ],
  turtle: [[60, 0]],
  rocket: [[0, -420]],
};
/**
 * The paths above are offsets from this point, not places. The tiger's [120, -130] therefore
 * becomes [370, 100].
 */
const HOME: [number, number] = [250, 230];
/**
 * Puts the home point at both ends of the path, so a figure finishes where it began and the next
 * one can start there without a jump. The turtle's single offset gives three points: [250, 230],
 * [310, 230] and [250, 230].
 */
const figure = (way: [number, number][], frames = 36) =>
  sheet(
    gliding(
      'fighter',
      300,
      300,
      [HOME, ...way.map(([x, y]): [number, number] => [HOME[0] + x, HOME[1] + y]), HOME],
      frames,
    ),
  );
/**
 * The order of the keys in moves numbers the animals everywhere: icons, figures and, by position,
 * the list of sounds. Putting a new animal in the middle shifts all those after it, so its sound
 * must go into the same place. Lower belts offer only the first few, so the order also decides
 * which moves come early.
 */
const animals = Object.keys(moves);
/**
 * Names count from 1 while the figures and sounds count from 0: the tiger is action1 but
 * peopleActions[0]. chooseMove and wordPage add the 1. The const assertion keeps each pair a tuple
 * of key and look.
 */
const icons = (name: string, look: (animal: string) => { image: string }) =>
  animals.map((animal, i) => [`${name}${i + 1}`, look(animal)] as const);
/**
 * Makes the plain and the lit picture of one belt, which flash in turn. The name must match the
 * one in word-screen's BELTS, where white is the empty name. Both pictures have the same size, so
 * the belt does not change size as it flashes.
 */
const belt = (name: string, colour: string) => [
  [`bottomBgCenter${name}`, shown(`${colour}Line`, 800, 78)],
  [`bottomHoverBgCenter${name}`, shown(`${colour}LitPanel`, 800, 78)],
];
/**
 * The sparkles glide in a straight line over 12 frames. The two uses below pass along the written
 * word, from x 30 to 270, and along the top of the list, from x 500 to 700.
 */
const sparkle = (from: [number, number], to: [number, number]) =>
  sheet(gliding('sparkles', 90, 90, [from, to], 12));

/**
 * Typed as a plain record because the users put the keys together at run time, such as
 * actionHover3. A misspelt key is therefore not caught by its name, and word-screen reads the
 * image of a belt's look directly, which throws if the key is absent.
 */
export const looks: Record<string, { image: string }> = Object.fromEntries([
  ...icons('action', (animal) => shown(animal, 46, 46)),
  ...icons('actionHover', (animal) => shown(`yellow ${animal}`, 46, 46)),
  ...icons('actionSelect', (animal) => shown(animal, 40, 40)),
  ...belt('', 'white'),
  ...belt('Yellow', 'yellow'),
  ...belt('Orange', 'orange'),
  ...belt('Green', 'green'),
  ...belt('Blue', 'blue'),
  ...belt('Black', 'black'),
]);

/**
 * Some places here depend on each other. The bottom band is drawn up from y 600 and is 84 high, so
 * its top is at 516; the bar of moves starts at y 53 and is 463 high, so it ends at 516 too.
 * topBang2 has no place of its own and uses that of topBang. The entries of transitions and cheers
 * are drawn from as whole groups, so one added there can be spoken without other changes.
 */
export default {
  looks,
  firstVideo: { video: clip('Welcome to Affix Action! Build words and learn to move like a fighter!') },
  firstBg: {
    image: poster({
      title: 'Affix Action',
      line: '',
      things: ['fighter', 'tiger'],
      place: 'sunset',
      width: 800,
      height: 600,
    }),
  },
  affixAction: said('Affix action!'),

  questionBg: shown('calmBg', 400, 600),
  bottomBg: { ...shown('silver', 800, 84), x: 0, y: 600 },
  bottomMask: { ...shown('silver', 800, 84), x: 0, y: 600 },
  newWord: { ...shown('whitePanel', 316, 380), x: 472, y: 20 },
  writeBg: { ...shown('whitePanel', 328, 68), x: 25, y: 420 },
  prefix: { ...shown('bluePanel', 142, 344), x: 97, y: 225 },
  prefixHover: shown('blueLitPanel', 142, 344),
  baseWord: { ...shown('greenPanel', 162, 344), x: 255, y: 225 },
  baseWordHover: shown('greenLitPanel', 162, 344),
  suffix: { ...shown('orangePanel', 116, 344), x: 399, y: 225 },
  suffixHover: shown('orangeLitPanel', 116, 344),
  confirmBtn: { ...shown('greenCheckBtn', 100, 66), x: 361, y: 421 },
  confirmBtnHover: shown('greenCheckBtnLight', 100, 66),
  pageBtn: { ...shown('whitePoint', 58, 58), x: 56, y: 515 },
  pageErrBtn: shown('yellowPoint', 58, 58),
  errorTip: shown('yellowPoint', 34, 34),
  topBang: { ...shown('whitePanel', 104, 463), x: 56, y: 53 },
  topBang2: shown('whitePanel', 154, 463),

  yun: sparkle([30, 410], [270, 410]),
  shou: sparkle([500, 60], [700, 60]),
  peopleEtiquette: figure([[0, 50]], 24),
  peopleActions: animals.map((animal) => figure(moves[animal])),
  peopleSounds: {
    sounds: [
      'whoosh',
      'boing',
      'slide',
      'hop',
      'slide',
      'wind',
      'jump',
      'hit',
      'swipe',
      'splash',
      'humming',
      'fire',
      'tick',
      'fly',
    ].map((name) => effect(name)),
  },

  lastPageBg: shown('calmBg', 800, 600),
  playBtnBg: { image: praise('Great words!', 460, 300) },
  allRightItsTimeToDoSomeSweetMoves: said("All right! It's time to do some moves!"),
  duang: { sound: effect('gong') },
  clickLetsGo: said("Click the arrow. Let's go!"),

  wellMakWordsUsingTheseThreeBoxes: said('We make words with the parts in these three boxes.'),
  firstIWillAsk: said('First I will ask you a question.'),
  letsSayTheQuestionIs: said("Let's say the question is:"),
  whatDescribeSomething: said('What do you call a bottle that you can fill again?'),
  toMakeTheWord: said('To make the word, I click here'),
  andHere: said('and here.'),
  reusionuhiMixedUpHeresHowIFixIt: said('Refilling? No, that is wrong. This is how I fix it.'),
  illClickADfferentEnding: said('I click a different ending.'),
  whenYoureDoneClickHereToCheckYourAnswer: said('When you are done, click here to check your answer.'),
  reusable: said('Refillable!'),
  forEveryWordYouGetRightIllAddAnotherASweetMoveAtTheEnd: said(
    'For every word that you get right at once, I show you a move at the end.',
  ),
  afterEnoughPracticeWeWillBeBlackbelts: said('If we practise a lot, we will be black belts!'),

  nowYoureAWhiteBelt: said('You are a white belt now.'),
  nowYoureAYellowBelt: said('You are a yellow belt now.'),
  nowYoureAOrangeBelt: said('You are an orange belt now.'),
  nowYoureAGreenBelt: said('You are a green belt now.'),
  nowYoureABlueBelt: said('You are a blue belt now.'),
  nowYoureABlackBelt: said('You are a black belt now.'),
  eachTimeToMakeSomeNewWordIWillAskYouSomeQuestionAndYouMakeTheWord: said(
    'I ask you a question, and you make the word.',
  ),

  transitions: {
    iveGotAGoodOneForYou: said('I have a good one for you.'),
    letsSeeHere: said("Let's see."),
    okHeresAnotherOne: said('Here is another one.'),
    allRightHowAboutThis: said('All right, how about this?'),
    whatElseDoWeHave: said('What else do we have?'),
    readyForAnother: said('Are you ready for another one?'),
  },
  clickHereToCheckYourAnwere: said('Click here to check your answer.'),
  youAlmostGotIt: said('You almost got it!'),
  youdBetterStartOver: said('You had better start again.'),
  tryADifferentPrefix: said('Try a different beginning.'),
  tryADifferentBaseWord: said('Try a different word in the middle.'),
  tryAnDifferentSuffix: said('Try a different ending.'),
  hersTheWordYoureLookingFor: said('Here is the word that you are looking for.'),
  clickHere: said('Click here.'),
  clickTheHightLetter: said('One letter has to go or to change. Click the orange letter.'),
  clickTheHight: said('Some letters have to change. Click the orange letters.'),
  chooseTheMoveYouWantToSeeMeDo: said('Choose a move that you want to see at the end.'),
  cheers: { awesome: said('Awesome!'), great: said('Great!'), super: said('Super!'), cool: said('Cool!') },
  du: { sound: effect('wrong') },
  pong: { sound: effect('pop') },
  ae: { sound: effect('ding') },
  hehe: { sound: effect('boing') },
};
