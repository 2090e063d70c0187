/*
 * Holds the pictures, sounds and films of the recording activity. Each entry is wrapped in an
 * object with the key `image`, `sound` or `video`, the same keys that a lesson's phrase uses, so
 * that the activity can hand table entries and phrases alike to its steps.
 */
import { clip, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps a picture for `otherLook`, `loadTexture` and the flashers, which swap looks on one sprite.
 * The looks of a button therefore share one size.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });
const video = (text: string) => ({ video: clip(text) });
/**
 * A poster without words, to lie behind what the activity puts on it.
 */
const backdrop = (things: string[], place: string, width: number, height: number) => ({
  image: poster({ title: '', line: '', things, place, width, height }),
});

/**
 * Some sizes depend on the activity's layout. `common_video_backdrop` is loaded into the sprite of
 * the phrase's picture and keeps its scale, so it has the same 756 by 450 as the sample posters.
 * `praise` fills the area of the answer film, about 517 by 143. Several sounds are halves of one
 * sentence: `ClickHereRecordAgain` is followed by `OrClickMoveOn`, or by `ClickLetsGo` on the last
 * page.
 */
export default {
  background: image('karaokeMonitor', 800, 600),
  playbutton: image('playBtn', 150, 40),
  playbutton_hi: image('playBtnLight', 150, 40),
  playdepressed: image('playBtnPressed', 150, 40),
  listenagainbutton: image('listenBtn', 150, 40),
  listenagain_hi: image('listenBtnLight', 150, 40),
  listenagaindepressed: image('listenBtnPressed', 150, 40),
  recordbutton: image('recordBtn', 150, 40),
  recordbutton_hi: image('recordBtnLight', 150, 40),
  stopbutton: image('stopBtn', 150, 40),
  stopbutton_hi: image('stopBtnLight', 150, 40),
  sliderbottom: image('blueBtn', 54, 34),
  slider_hi: image('yellowBtn', 54, 34),
  /** Shines while the child is recorded. */
  soundbar: image('lit microphone', 96, 96),
  common_video_backdrop: backdrop(['microphone'], 'violet', 756, 450),
  colored_video_backdrop: backdrop([], 'pink', 668, 375),
  praise: { image: praise('You rock!', 517, 143) },
  star: image('gray star', 64, 64),
  star_rollover: image('lit star', 64, 64),
  star_hi: image('star', 64, 64),
  SayThisInEnglish: sound("Let's say this in English!"),
  ClickPlay: sound('Click the play button.'),
  ClickHerePracticeAgain: sound('Click here to watch it again,'),
  OrClickHereRecord: sound('or click here to record your voice.'),
  ClickHereRecord: sound('Click here to record your voice.'),
  rNR_9: sound("Time's up!"),
  toHearYouRecord: sound('Click here to hear yourself.'),
  doYouRecordSound: sound('Do you sound like this?'),
  clickOneStar: sound('Click one star for: I can do better.'),
  clickThreeStar: sound('Click three stars for: I was great!'),
  ReadYourRecording: sound('How many stars do you get?'),
  ClickHereRecordAgain: sound('Click here to record again,'),
  OrClickMoveOn: sound('or click the arrow to go on.'),
  ClickLetsGo: sound("or click the arrow. Let's go!"),
  rNR_13: video('Try again! You can do it!'),
  rNR_14: video('Every star starts small. Keep going!'),
  rNR_15: video('Listen once more, and you will be better!'),
  rNR_16: video('Good job! That sounds nice!'),
  rNR_17: video('Two stars! You are on your way!'),
  rNR_18: video('Well done! Rock on!'),
  rNR_3: video('Three stars! You rock!'),
  rNR_5: video('Wow! You are a real star!'),
};
