/*
 * Holds the pictures and spoken sentences for reading a book aloud. The exported deskTable is the
 * part that a second activity also builds on, while the default export adds the sentences that
 * explain and compare the readings. Keys are read by name in the activities, so they must be
 * changed in both places.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps the speech in the shape that the other sound entries here share.
 */
const sound = (text: string) => ({ sound: say(text) });
/** To invite a press, open, used, closed. */
const tool = (who: string) => ({
  images: [`${who}BtnLight`, `${who}Btn`, `${who}BtnDown`, `${who}BtnDisable`].map((name) =>
    picture(name, 100, 100),
  ),
});

/** What lies around each book that is read aloud. */
export const deskTable = {
  background: { image: picture('purple paper background', 800, 600) },
  openBookPic: { image: picture('nextBtn', 96, 96) },
  toolbnts: { play: tool('child'), replay: tool('teacher') },
  readyClickRecord: sound('When you are ready, click the microphone and read.'),
  clickRecord: sound('Click the microphone and read the page.'),
  clickhereToGoToNextPage: sound('Click the arrow to turn the page.'),
  letsgo: sound("You read the whole book! Click the arrow. Let's go!"),
  /** On the last page of a book. */
  star: { image: picture('Hooray, you did it! card', 262, 72) },
};

/**
 * The shared entries come first, so a key repeated below them would replace the shared one for
 * this activity alone.
 */
export default {
  ...deskTable,
  timeToPractice: sound("It's time to read a book aloud!"),
  recordAgain: sound('You can record each page as often as you like.'),
  howIRead: sound('Click the teacher to hear how I read.'),
  howURead: sound('Click the child to hear how you read.'),
  nowYouTurnToRead: sound("Now it's your turn to read!"),
  hearWord: sound('To hear a word again, click it.'),
  hereHowYouRead: sound("Here's how you read."),
  hereHowIRead: sound("And here's how I read."),
  readBetter: sound('Can you read it even better? Then record it again.'),
  orGoToNextPage: sound('Or click the arrow to turn the page.'),
  praise: { image: praise('Great reading!', 640, 480) },
};
