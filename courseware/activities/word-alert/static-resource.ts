/*
 * Collects the fixed pictures, clips and sounds of the newsroom in which the words are taught.
 * Helpers add the common ending to picture names and build the presenter from a list of faces.
 */
import { clip, looks, picture, say } from '#framework/media';
import { praise } from '../praise';

const newsroom = (part: string, width = 800, height = 600) => ({
  image: picture(`${part} newsroom`, width, height),
});
/**
 * The faces are frames in order, and a name may come again to hold or repeat a look.
 */
const presenter = (...faces: string[]) =>
  looks(
    faces.map((face) => `${face} newsroom`),
    330,
    345,
  );

/**
 * endSounds holds bare sounds and not objects with a sound, because the activity picks one of them
 * by index.
 */
export default {
  beginVideo: { video: clip('Word alert! Here are two new words!') },
  wordShowBg: newsroom('words'),
  wordShowDarkBg: { image: picture('litBluePanel', 440, 120) },
  wordShowLightBg: { image: picture('litYellowPanel', 440, 120) },
  clickTheWord: { sound: say('Click a word.') },
  nowClickHere: { sound: say('Now click the other word.') },
  clickHere: { sound: say('Click the picture.') },
  saysSound: { sound: say('Now you say it!') },
  /** Her face while she says the word, and while she asks the child to say it. */
  presenter: {
    says: presenter('talking', 'quiet', 'talking', 'talking', 'quiet', 'blinking', 'quiet'),
    asks: presenter('talking', 'quiet', 'talking', 'quiet', 'talking', 'talking', 'quiet', 'quiet'),
  },
  endSounds: [say('Great work!'), say('Now you know two new words!'), say('Super!')],
  letsGo: { sound: say("Click the arrow. Let's go!") },
  secondBg: newsroom('meaning'),
  manFace: newsroom('presenter', 300, 420),
  manHair: newsroom('hair', 344, 330),
  maskBg: newsroom('desk'),
  thirdBg: newsroom('examples'),
  lastBg: newsroom('film'),
  praise: { image: praise('Two new words!', 440, 140) },
};
