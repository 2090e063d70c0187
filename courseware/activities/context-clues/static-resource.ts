/*
 * Holds the pictures, films and spoken lines shared by the question pages, the worked examples and
 * the shorter variant of the activity. Each entry wraps its file in an object, and the code picks
 * entries by key.
 */
import { clip, effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * A scene without title or things, in the full screen size.
 */
const place = (name: string) => ({
  image: poster({ title: '', line: '', things: [], place: name, width: 800, height: 600 }),
});

/**
 * Some entries set limits for the code. The four letters of btnArray are the most answers a page
 * can show. The yellow panel, 760 wide and placed at x 20, leaves 20 free on the right of the
 * screen. The magnifier picture belongs to the lens offset and radius in the worked example, so
 * they have to change together. videoOne also stands in for an unknown film number and a missing
 * end film, and videoFour for a missing intro.
 */
export default {
  backImg1: place('garden'),
  btnArray: ['A', 'B', 'C', 'D'].map((letter) => ({
    ...image('white panel', 330, 42),
    letter: image(letter, 30, 30),
  })),
  questionImgs: ['meadow', 'garden', 'snow'].map(place),
  magnifier: image('magnifier', 170, 170),
  imageBox: image('yellow panel', 760, 190),
  submit1: image('checkBtn', 80, 80),
  submit2: image('checkBtnLit', 80, 80),
  submitfalse: image('grayCheckBtn', 80, 80),
  praise: { image: praise('Word detective!', 440, 152) },

  videoTitle: { video: clip('Context clues! Be a word detective.') },
  videoOne: { video: clip('Words around a new word are its context. They help you.') },
  videoTwo: { video: clip('Sometimes the text tells what a new word means.') },
  videoThree: { video: clip('Sometimes the text gives an example.') },
  videoFour: { video: clip('Look for clues before and after the new word.') },
  videoTop: { video: clip('Great! Now find some meanings on your own.') },

  sometimesmeetnewword: said('Sometimes you meet a new word when you read.'),
  hereisadifferentexample: said('Here is a different example.'),
  whenyouread: said('When you read on, you find out what it means.'),
  letsread: said("Let's read!"),
  letsusecontexttofindout: said("Let's use the context to find out what it means."),
  clickanswer: said('Click the answer.'),
  MoveOn: said('Click the arrow to move on.'),
  lookthisword: said('Look at this word:'),
  whatdoesmeans: said('What does it mean?'),
  clickthepargraph: said('Click the text if you want to hear it again.'),
  clickzhecheckbox: said('Choose an answer. Then click the green tick.'),
  no: said('No.'),
  lookforward: said('Look at what stands before and after'),
  thendiscover: said('Then you discover what it means.'),
  thisisthecontextclue: said('This is the context clue.'),
  thesearethecontextclues: said('These are the context clues.'),
  means: said('means'),
  correctSound: { sound: effect('right') },
  letsgoSound: said("You are a word detective! Click the arrow. Let's go!"),
};
