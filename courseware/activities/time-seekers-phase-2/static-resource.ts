/*
 * Fixed pictures, clips and sounds for the second phase of the time seekers. Small helpers wrap
 * each one in an object, the shape in which the activity hands it on to a sprite or to speech.
 * Many pictures come in sets, a plain look with a lit or a dim one of the same size, so that one
 * can take the place of the other without anything moving.
 */
import { clip, effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * A poster without words or things leaves just a coloured ground that fills the 800 by 600 stage.
 */
const ground = (place: string) => ({
  image: poster({ title: '', line: '', things: [], place, width: 800, height: 600 }),
});

/**
 * The frames are cut to the table they surround. The small table is 304 by 228 (800 by 600 at
 * 0.38), so its border of 324 by 248 leaves 10 on each side and the highlight of 336 by 260 leaves
 * 16. The large one is 560 by 420 and its border is 580 by 440. A change of size here needs the
 * matching change of place and scale in the activity.
 */
export default {
  introAnimation: { video: clip('Time seekers! One thing, or more than one?') },
  backgroundWatch: ground('blue'),
  background: image('white', 800, 600),
  watchTable: image('white', 800, 600),
  watchQuestion: ground('teal'),
  watchReview: ground('violet'),
  bgIconBorder: image('blue panel', 130, 120),
  tableIconBorder: image('white panel', 125, 100),
  questionIconBorder: image('blue panel', 324, 248),
  questionIconHighlight: image('orange lit frame', 336, 260),
  questionIconBig: image('blue panel', 580, 440),
  close: image('closeBtn', 56, 56),
  closeHighlight: image('closeBtnLit', 56, 56),
  hintHighlight: image('hintBtn', 70, 70),
  checkDim: image('grayCheckBtn', 96, 96),
  check: image('checkBtn', 96, 96),
  checkHighlight: image('checkBtnLit', 96, 96),
  answerBox: image('white panel', 430, 58),
  answerBoxHighlight: image('yellow panel lit', 430, 58),
  answerBoxDim: image('gray panel', 430, 58),
  reviewGraphic: image('Let us review! card', 740, 260),
  reviewIconBorder: image('white panel', 420, 112),
  animBox: image('white', 800, 600),
  praise: { image: praise('Time seeker!', 440, 152) },

  instruct1: said('Who is coming there? Look at the sign!'),
  signSfx: { sound: effect('whoosh') },
  listenUp: said('Listen and look!'),
  hereDifferent: said('Here you see the difference.'),
  instruct3: said('Click the arrow to see more words.'),
  instruct4: said('Click the arrow to answer a question.'),
  clickHere: said('Click the X to make the table small again.'),
  clickright: said('Choose the right answer. Then click the green tick.'),
  bgAudio2: said('You can look at the table again.'),
  bgAudio3: said('Click it!'),
  correctSfx: { sound: effect('right') },
  incorrectSfx: { sound: effect('wrong') },
  instruct9: said("That's not right."),
  instruct1_7: said('This is the right answer. Click it.'),
  instruct10: said('That was great!'),
  instruct11: said('Now you know it!'),
  screenDimSfx: { sound: effect('whoosh') },
  letsGo: said("Click the arrow. Let's go!"),
};
