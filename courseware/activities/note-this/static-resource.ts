/*
 * Holds the fixed media of the activity in one table: backgrounds and panels, films, effects and
 * spoken lines. Two small helpers wrap a picture as { image } and a spoken text as { sound }, so
 * that entries of one kind have one shape. Some lines are halves of one instruction, such as "Drag
 * the word" and "and put it into the sentence.", and make sense only when joined.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });

/**
 * The tip panels come in the same three colours twice, 64 by 74 and 300 by 90; a colour changed in
 * one set has to be changed in the other if the two are to match.
 */
export default {
  first: { video: clip('Every day we meet new words. Put them into your notebook!') },
  short: { video: clip('Great! On to the next step!') },
  bg: image('classroomBg', 800, 600),
  noteBg: image('paperBg', 800, 600),
  line: image('redBar', 210, 3),
  /** Lies below the sentence: its black letters and its yellow ones can be read there. */
  strip: image('blueBar', 690, 42),
  praise: { image: praise('Good work!', 460, 230) },
  border: image('bluePanel', 62, 74),
  tip0: image('yellowPanel', 64, 74),
  tip1: image('greenPanel', 64, 74),
  tip2: image('pinkPanel', 64, 74),
  wideTip0: image('yellowPanel', 300, 90),
  wideTip1: image('greenPanel', 300, 90),
  wideTip2: image('pinkPanel', 300, 90),
  letsLearnSomeNewWords: said("Let's learn some new words! Drag the letters to spell them."),
  thisIsTheWord: said('This is the word'),
  dragTheLetterToSpellTheWord: said('Drag the letters and spell the word'),
  rightSound: { sound: effect('right') },
  wrongSound: { sound: effect('wrong') },
  goodWork: said('Good work!'),
  youMadeTheWord: said('You made the word'),
  dragTheWord: said('Drag the word'),
  andPutItInTheSentence: said('and put it into the sentence.'),
  letsKeepThisWordInYourNoteBook: said("Let's keep this word in your notebook."),
  findTheWord: said('Find the word'),
  andPutItInTheNotebook: said('and put it into the notebook.'),
  choose: said('No, that is another word. Find'),
  rememberTheseWordNextTime: said('Remember these words next time!'),
  letsGo: said("Click the arrow. Let's go!"),
};
