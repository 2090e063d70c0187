/*
 * Holds the pictures and spoken lines of the record studio in one table, which the activity hands
 * over as media and reads by key. Two small helpers wrap each entry as an object with an `image`
 * or a `sound`.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });

/**
 * Each button has a plain, a lit and a pressed picture of one size, so changing its look does not
 * move it. The knob has two: the lit one also serves as the pressed one. Tests tap controls by the
 * picture names, such as 'playBtn', so a new name here needs a change there.
 */
export default {
  background: image('karaokeBooth', 800, 600),
  playbutton: image('playBtn', 150, 40),
  playbutton_hi: image('playBtnLight', 150, 40),
  playdepressed: image('playBtnPressed', 150, 40),
  listenagainbutton: image('listenBtn', 150, 40),
  listenagain_hi: image('listenBtnLight', 150, 40),
  listenagaindepressed: image('listenBtnPressed', 150, 40),
  recordbutton: image('recordBtn', 150, 40),
  recordbutton_hi: image('recordBtnLight', 150, 40),
  recordbuttondepressed: image('recordBtnPressed', 150, 40),
  sliderbottom: image('blueBtn', 54, 34),
  slider_hi: image('yellowBtn', 54, 34),
  /** Shines while the child is recorded. */
  soundbar: image('lit microphone', 96, 96),
  praise: { image: praise('What a voice!', 460, 325) },
  itTakesLotsOfPractice: sound('This is the record studio. Here you can say a rhyme and record it!'),
  firstClickPlay: sound('First, click the play button and listen.'),
  okYourReady: sound('OK, you are ready!'),
  selectYourSpeed: sound('Choose your speed: the rabbit is fast, the turtle is slow.'),
  thenClickRecord: sound('Then click the record button and speak.'),
  clickListenAgain: sound('Click the speaker to hear yourself.'),
  host_reward_1: sound('Wonderful! That sounds great!'),
  host_reward_2: sound('Well done! What a voice!'),
  toGoOn: sound('To go on, click the arrow.'),
  toRecordThis: sound('To record it again, click the record button.'),
  clickLetsGo: sound("Click the arrow. Let's go!"),
};
