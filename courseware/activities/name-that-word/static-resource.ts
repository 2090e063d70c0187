/*
 * Builds the table of sounds and pictures for the game from a few small helpers. The helpers wrap
 * a spoken text or a named picture in the object shape that the entries share, and the animated
 * parts are made once as constants before the table is put together. Everything is made when the
 * module is loaded, and the table itself holds no state that changes during play.
 */
import { cutout, effect, looks, picture, say } from '#framework/media';

/**
 * The size stands beside the name, so a picture drawn anew in another shape needs its width and
 * height changed here too.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });
/**
 * Only the height differs between the parts of the face. face('left', 20) gives the picture
 * leftShowman, 120 wide and 20 high.
 */
const face = (name: string, height: number) => image(`${name}Showman`, 120, height);
/**
 * The two spreads have different keys, sound and image, so neither overwrites the other.
 * title('That') speaks "That" and shows the picture named "written That card".
 */
const title = (word: string) => ({ ...sound(word), ...image(`written ${word} card`, 300, 120) });

/**
 * One size is given for the whole list, so the looks can take turns in the same place.
 */
const lights = looks(['yellowLine', 'orangeLine', 'purpleLine'], 800, 14);
const closing = cutout('trophy', 300, 300, 18);
const mouth = looks(['quietShowman', 'talkingShowman'], 156, 130);
/**
 * Two pictures alternate over five looks. The list ends with the picture that it began with, so
 * one run through it finishes in the starting pose.
 */
const body = looks(['bodyShowman', 'waveShowman', 'bodyShowman', 'waveShowman', 'bodyShowman'], 220, 330);

/**
 * The keys are plain handles and need not match the words spoken: for10scoresHereIsYourFinalClue
 * says "For 10 points, here is your last clue." A text can therefore change while its key stays.
 * In images the place is the digit itself, so images[7] is the picture of 7. The five level sounds
 * and the five level pictures are separate lists, so a new level needs an entry in both.
 */
export default {
  soundSource: {
    itTimeToPlay: sound("It's time to play"),
    andHereIsYourHost: sound('And here is your host!'),
    welcomeToNameThatWord: sound('Welcome to Name That Word!'),
    theFewerClueYouUseTheMorePointersYouGet: sound('The fewer clues you use, the more points you get.'),
    yeah: { sound: effect('applause') },
    whickOfTheseWordsInMisteryWord: sound('Which of these words is the mystery word?'),
    tryTo: sound('Try to find it with only one clue.'),
    for100pointsHereIsYourFirstClue: sound('For 100 points, here is your first clue.'),
    for50pointsHereIsYourSecondClue: sound('For 50 points, here is your second clue.'),
    for10scoresHereIsYourFinalClue: sound('For 10 points, here is your last clue.'),
    wantTheClueAgainClickHere: sound('Do you want the clue again? Click the ball.'),
    chooseTheMisteryWord: sound('Choose the mystery word.'),
    nowCheckYourAnswer: sound('Now click the green button.'),
    ono: sound('Oh no!'),
    sorryTheMisteryWordWas: sound('Sorry! The mystery word was'),
    clickHere: sound('Click it here. Then click the green button.'),
    theMisteryWordWas: sound('Yes! The mystery word was'),
    youGet100: sound('You get 100 points!'),
    youGet50: sound('You get 50 points!'),
    youGet10: sound('You get 10 points!'),
    doyoukown: sound('Do you know the mystery word now?'),
    haveyoufig: sound('Have you found the mystery word?'),
    somissword: sound('So, what is the mystery word?'),
    hereIsYourScore: sound('Here is your score.'),
    clickLetsGo: sound("Click the arrow. Let's go!"),
  },
  youra: sound('You are'),
  imgSource: {
    tbg: image('purpleBg', 800, 600),
    stage: image('tealPanel', 820, 124),
    board1: image('whitePanel', 580, 460),
    board2: image('yellowPanelLight', 580, 460),
    btnBg: image('bluePanel', 366, 74),
    btnBg3: image('orangePanelLight', 366, 74),
    submit0: image('checkBtnGray', 118, 70),
    submit1: image('checkBtn', 118, 70),
    submit2: image('checkBtnLight', 118, 70),
    score100: image('100', 130, 90),
    score50: image('50', 130, 90),
    score10: image('10', 130, 90),
    clue0a: image('1Yellow', 52, 52),
    clue0: image('1Orange', 52, 52),
    clue1a: image('2Yellow', 52, 52),
    clue1: image('2Orange', 52, 52),
    clue2a: image('3Yellow', 52, 52),
    clue2: image('3Orange', 52, 52),
    imageBox: image('orangePanel', 330, 260),
    videoBg: image('blackPanel', 660, 420),
    rungs: image('whitePanel', 120, 450),
  },
  title: [title('Name'), title('That'), title('Word!')],
  images: [...'0123456789'].map((digit) => picture(digit, 30, 46)),
  /** The lights of the stage, the end of the show, and the mouth of the host. */
  sil: { lights, closing, mouth },
  duanbei: { json: body, image: body },
  guy_brow_left: face('left', 20),
  guy_brow_neutral: face('calm', 20),
  guy_brow_right: face('right', 20),
  guy_eyes_blink: face('blinking', 36),
  guy_eyes_neutral: face('looking', 36),
  console_orange: looks(['orangeLine', 'yellowLine'], 180, 10),
  console_green: looks(['greenLine', 'yellowLine'], 180, 10),
  correct_word_blink: looks(['orangeFrame', 'yellowFrame'], 386, 94),
  scoreSound: {
    sounds: ['a word friend!', 'a word finder!', 'a word star!', 'a word champion!', 'a word master!'].map(
      (level) => say(level),
    ),
  },
  scoreImages: {
    images: ['seedling', 'star', 'medal', 'trophy', 'crown'].map((level) => picture(level, 76, 76)),
  },
};
