/*
 * Names the pictures, button looks and spoken lines of the activity in one table, from which the
 * code takes entries by key. Single pictures are wrapped as `{ image }` and spoken lines as `{
 * sound }`, while `sils` holds sets of looks that are drawn as players. The recorder variant of
 * the activity uses this table too.
 */
import { clip, looks, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

/**
 * An empty list gives the same poster without things on it, which serves as the plain background.
 */
const title = (things: string[]) =>
  poster({ title: 'Your turn to talk!', line: '', things, place: 'teal', width: 800, height: 600 });
/**
 * `recorder` and `clickRecord` share one size, so the microphone does not jump where the two are
 * swapped.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * The wrapper gives these the same `sound` key that a lesson's topics have, so both can stand in
 * one list of things to say.
 */
const sound = (text: string) => ({ sound: say(text) });

export default {
  logo: {
    image: title(['microphone', 'boy', 'girl']),
    sound: say('Your turn to talk!'),
    video: clip('Friends ask, and friends answer. Today you will talk, too!'),
  },
  bg: { image: title([]) },
  recorder: image('recordBtn', 200, 200),
  clickRecord: image('recordBtnLight', 200, 200),
  bgRecord: image('studioBg', 800, 600),
  praise: { image: praise('Great talking!', 440, 330) },
  btnBg: image('purplePoint', 100, 100),
  sils: {
    circleBtn: looks(['recordBtn', 'recordBtnDim', 'recordBtnLight'], 62, 62),
    squareBtn: looks(['stopBtn', 'stopBtnDim', 'stopBtnLight'], 62, 62),
    btnSil: looks(['transparent', 'transparent', 'transparent'], 62, 62),
    recorderSil: looks(['microphone', 'yellow microphone'], 90, 90),
  },
  itsYourTurnToRecord: sound('Now it is your turn to talk! First, listen.'),
  doYourBestYourTeacherWillListen: sound('Do your best! Your teacher will listen.'),
  clickTheRecord: sound('Click the microphone to start.'),
  clickHereToStartRecording: sound('Click here to start recording.'),
  clickHereToStopRecording: sound('Click here to stop.'),
  clickRecordBtnAndSay: sound('Click the record button and talk.'),
  listenToWhatYouSay: sound('Listen to what you said.'),
  clickRecordToRecordAgain: sound('Click the microphone to record again.'),
  clickTheArrowToMoveOn: sound('Click the arrow to move on.'),
  clickRecordOrClick: sound('Click the microphone to record again, or click the arrow.'),
  click: sound('Great talking! Click the arrow.'),
  letsGo: sound("Let's go!"),
};
