/*
 * Holds the films, pictures, speech and effects that the sound play activity shows and says. The
 * films are a separate export, since they are listed and played apart from the rest. In the
 * default table each entry wraps its medium as an image or a sound, and the activity picks entries
 * by key. The numbered buttons are looks of the same sprites, so their sizes should stay equal
 * within a group.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps a spoken line in the same shape as the effects, so that both can be handed to step.say.
 */
const sound = (text: string) => ({ sound: say(text) });

/**
 * One of the ends is drawn when the lesson is over, so the activity lists them all as media
 * beforehand.
 */
export const videos = {
  introduction: clip(
    'This is the sound machine. It takes words apart. Can you hear their sounds?',
    '635d40b8f7adc7509d4226e7637d3645',
  ),
  ends: [
    clip('You did it! The sound machine is happy.', '6560cf0276820c5d17645316d927b5ee'),
    clip('Hooray! You hear every sound.', 'ab617250de63d19ea0a7817071c98bd3'),
    clip('What good ears you have!', 'd5d82b94e64f9315948e64f8b6c212f8'),
  ],
};

/**
 * The window bg0 and the shutter mask share one size and are placed at the same point, so the
 * closed shutter hides the whole picture. A shutter taller than 360 would still show when open.
 */
export default {
  bg0: { image: picture('white', 380, 350) },
  bg: { image: picture('dialSoundmachine', 800, 600) },
  mask: { image: picture('shutterSoundmachine', 380, 350) },
  bgClick: { image: picture('yellowFrame', 370, 330) },
  praise: { image: praise('Great listening!', 348, 312) },
  btn1: { image: picture('whiteBtn', 100, 100) },
  btn2: { image: picture('orangeBtnLight', 100, 100) },
  btn3: { image: picture('yellowBtn', 100, 100) },
  btn4: { image: picture('orangeBtnPressed', 100, 100) },
  submitBtn1: { image: picture('checkBtnGray', 104, 104) },
  submitBtn2: { image: picture('checkBtn', 104, 104) },
  submitBtn4: { image: picture('checkBtnLight', 104, 104) },
  submitBtn5: { image: picture('wrongBtn', 104, 104) },
  pointer: { image: picture('needleSoundmachine', 200, 200) },
  open: { sound: effect('whoosh') },
  say: sound('Say the word!'),
  clickThePictureToHere: sound('To hear the word again, click the picture.'),
  whatSoundInWord: sound('What sounds are in the word?'),
  clickOneCircleForEachSound: sound('Click one circle for each sound.'),
  whenYouveDoneClickHere: sound("When you're done, click here."),
  button: { sound: effect('click') },
  right: { sound: effect('right') },
  button2: { sound: effect('wrong') },
  pointerSound: { sound: effect('points') },
  answerRight1: sound("That's right!"),
  answerRight2: sound('Good listening!'),
  theseAreTheSOundsInTheWord: sound('These are the sounds in the word.'),
  sayItWithMe: sound('Say it with me!'),
  notQuietListenColsely: sound('Not quite. Listen closely!'),
  thatsNotTheRightAnswer: sound("That's not the right answer."),
  clickHere: sound('Click the circle that flashes.'),
  close: { sound: effect('slide') },
  greatJob: sound('Great job!'),
  clickLetsGo: sound("Click the arrow. Let's go!"),
};
