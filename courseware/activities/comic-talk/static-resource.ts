/*
 * Holds the pictures, the clip and the sentences that the comic uses whatever the lesson. Entries
 * are small objects with an image, a sound or a video, so they can be handed as they are to the
 * calls that draw or speak; ComicTalk names the table beside the lesson as its media. A plain look
 * and its lit one have the same size, so a change of texture keeps the sprite's extent.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Layouts are reckoned from these sizes: in a balloon 335 wide, Comic wraps the text at 335 - 30 =
 * 305.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });

export default {
  background_frame: image('comicEdge', 800, 600),
  cT_intro_vid: { video: clip('Look, a comic! Two friends are talking. One of them is you!') },
  dialog_bubble: image('comicBalloon', 335, 150),
  dialog_bubble_hi: image('comicBalloonLit', 335, 150),
  question_bubble: image('comicBalloonAsk', 335, 150),
  question_bubble_hi: image('comicBalloonAskLit', 335, 150),
  character_outline: image('comic somebody', 212, 290),
  character_outline_hi: image('comic lit somebody', 212, 290),
  comic_done_button: image('checkBtn', 84, 84),
  comic_done_button_gray: image('checkBtnDim', 84, 84),
  comic_done_button_hi: image('checkBtnLight', 84, 84),
  record_button: image('recordBtn', 90, 90),
  record_button_hi: image('recordBtnLight', 90, 90),
  stopbutton: image('stopBtn', 88, 88),
  stopbutton_hi: image('stopBtnLight', 88, 88),
  recording_bar: image('bluePanel', 200, 70),
  recording_bar_fill: image('redLine', 170, 14),
  line: image('redLine', 6, 32),
  playbutton: image('playBtn', 130, 130),
  playbutton_hi: image('playBtnLight', 130, 130),
  praise: { image: praise('Great comic!', 216, 156) },
  LetsFinishTheComic: sound("Let's finish the comic!"),
  clickHereChooseCharactor: sound('Click the yellow shape. Who do you want to be?'),
  clickHereWhenYouDone: sound(
    'Click your friend to see another one. Click the green button when you are done.',
  ),
  thinkThePhrase: sound('What do you say now? Look and think!'),
  clickHereToRecord: sound('Click here to record your line.'),
  thisRecordWillBeSave: sound('Your voice goes into the comic.'),
  clickHereToStopRecord: sound('Click here to stop.'),
  toListenToYourComic: sound('Click here to listen to your comic.'),
  didYouSay: sound('Did you say:'),
  ifYouWantToTryAgain: sound('To try again, click the record button.'),
  clickLetsGo: sound("Click the arrow. Let's go!"),
  cT_ding: { sound: effect('ding') },
};
