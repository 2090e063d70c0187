/*
 * Gathers the film, pictures and sounds of the activity in one table, which is handed over for
 * loading and read again during play. Entries for a picture or a spoken line are wrapped as `{
 * image }` or `{ sound }`, so callers take that property, while the film and the flying stars are
 * passed on as they are. Some lines come in pairs for prefix and suffix, and the caller chooses by
 * the type of the lesson's affix.
 */
import { clip, effect, gliding, picture, poster, say } from '#framework/media';

/**
 * Width and height are in stage pixels; a full background is 800 by 600.
 */
const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });
/**
 * A piece of the long stone, with the same height of 130.
 */
const half = (width: number) => ({ stone: shown('silverPanel', width, 130) });

/**
 * Sizes here depend on each other. Each pair in `stones` adds up to the 614 of the whole `stone`:
 * 250 + 364, 307 + 307, 364 + 250. Two doors of 400 close the stage of 800. The eight stars start
 * at one point and part at angles of 45 degrees; 480 is far enough to bring every path past an
 * edge of the background, for example to x = 845 for the first and y = 745 for the third.
 */
export default {
  video: clip('A dragon sits before a cave. On the stone there is a long word. Let us fix it up!'),
  black: shown('black', 800, 600),
  /** Stars that fly apart. */
  silStar: gliding(
    'star',
    70,
    70,
    [0, 1, 2, 3, 4, 5, 6, 7].map((i): [number, number][] => [
      [365, 265],
      [365 + 480 * Math.cos((i * Math.PI) / 4), 265 + 480 * Math.sin((i * Math.PI) / 4)],
    ]),
    30,
  ),
  bg: shown('westernBg', 800, 600),
  dragon: shown('dragon treasuregate', 165, 220),
  stone: shown('silverPanel', 614, 130),
  stones: [
    [half(250), half(364)],
    [half(307), half(307)],
    [half(364), half(250)],
  ],
  doorLeft: shown('west treasuregate', 400, 600),
  doorRight: shown('east treasuregate', 400, 600),
  particeBg: shown('calmBg', 800, 600),
  choiceBg: shown('orange paper background', 800, 600),
  lastBg: {
    image: poster({
      title: '',
      line: '',
      things: ['trophy', 'balloon', 'party-popper'],
      place: 'garden',
      width: 800,
      height: 600,
    }),
  },
  submit0: shown('blueCheckBtn', 66, 66),
  submit1: shown('yellowCheckBtn', 66, 66),
  submit2: shown('checkBtnGray', 66, 66),

  nowItsYourTurnToChop: said('This word has two parts. Now it is your turn to chop!'),
  thereIsPreffixInFrontOfWord: said('There is a prefix in front of the word.'),
  thereIsASuffixInTheEndOfTheWord: said('There is a suffix at the end of the word.'),
  chopItOff: said('Chop it off! Click the red point.'),
  stoneWrong: said('Ouch! Not there!'),
  chopHereInstead: said('Chop here instead: click the red point.'),
  aya: { sound: effect('bang') },
  gelele: { sound: effect('boom') },
  okIKnowThatPreffix: said('OK! I know that prefix.'),
  okIKnowThatSuffix: said('OK! I know that suffix.'),
  clickHereToLearnMoreAboutIt: said('Click it to learn more about it.'),
  clickTheWordToAddPreffix: said('Click a word to which you can add the prefix.'),
  clickTheWordToAddSuffix: said('Click a word to which you can add the suffix.'),
  wrongSound: { sound: effect('wrong') },
  niceTryButThatsNotTheWord: said("Nice try! But that's not the word."),
  opsYouCannotAddEveryWhere: said('Oops! You cannot add it everywhere.'),
  sorryThatsTheWordYouCannotAddTo: said('Sorry, you cannot add it to that word.'),
  tryANewOne: said('Try a new one.'),
  iWillFixSpelling: said('Look: one letter changes. I will fix the spelling.'),
  spellingCheck: said('Spelling check! A letter changes.'),

  AOTheseParagraphDontSense: said("Uh-oh! This text doesn't make sense. There are words missing."),
  useTheWordYouMakeToFixItUp: said('Drag the words into the text to fix it up.'),
  clickHereWhenYouReadyToCheckAnswer: said('Click here when you are ready to check your answers.'),
  orIfYouThinkMistakeClickHere: said('Or click a word to take it back.'),
  thatDoesntFitContext: said("That doesn't fit."),
  theseWordWillHelpYouFigureOutAnswer: said('The green words will help you.'),
  tryUsingDifferentWord: said('Try a different word.'),
  greatJobYouFixIt: said('Great job! You fixed it!'),
  nowYouKnowHowToAddPreffix: said('Now you know how to add this prefix.'),
  nowYouKnowHowToAddSuffix: said('Now you know how to add this suffix.'),
  clickLetsGo: said("Click the arrow. Let's go!"),
};
