/*
 * Holds what TypesOfEvidence shows and says: a banner for each of the three kinds, and the
 * buttons, boards, grounds, prompts and films they share. banner() makes all that belongs to one
 * kind from a few texts, so a written definition and its voice come from the same words. The order
 * of the banners ties them to the lesson, whose evidence is read by the same index.
 */
import { clip, effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const ground = (place: string) => ({
  image: poster({ title: '', line: '', things: [], place, width: 800, height: 600 }),
});

const yesOrNo = said('Click the tick for yes, or the X for no.');
/**
 * introduce and sounds run side by side, one sound for each part, and define() relies on that.
 * nextQuestionSound is a bare string and not a { sound } object; media in types-of-evidence.ts
 * names it on its own.
 */
const banner = (kind: string, name: string, introduce: string[], next: string) => ({
  image: picture(`written ${name} card`, 400, 84),
  questionImg: image(`Is this a ${kind}? questionboard`, 560, 190),
  questionSound: [said(`Is this a ${kind}?`), yesOrNo],
  introduce,
  sounds: introduce.map((text) => say(text.replaceAll('\n', ' '))),
  answerQuestionSoundArray: said(`Which of the two is a ${kind}? Click one.`),
  nextQuestionSound: say(next),
});

/**
 * The boards and chosenBoard share 352 by 270, and the yes and no pictures 150 by 66, since a
 * sprite changes from one to the other where it stands.
 */
export default {
  banners: [
    banner(
      'fact',
      'Fact',
      ['Pieces of information\nthat are always true\nand are NOT\nopinions.'],
      'Here are two more. Find the fact.',
    ),
    banner(
      'quote',
      'Quote',
      ['When the author\nrepeats the words of\nsomeone who knows\na lot about a topic.'],
      'Here are two more. Find the evidence.',
    ),
    banner(
      'statistic',
      'Statistic',
      [
        'Information shown\nthrough numbers,\nfor example:',
        '412 penguins were\nobserved on the\nbeach.',
        '53% of the penguins\nwere male.',
        'One out of every\nthree penguins was\nsitting on an egg.',
      ],
      'Here are two more. Find the evidence.',
    ),
  ],
  boards: [image('white', 352, 270), image('white', 352, 270)],
  chosenBoard: image('purple', 352, 270),
  blank_box: image('white panel', 560, 320),
  yes: image('yesBtn', 150, 66),
  yes_dim: image('grayYesBtn', 150, 66),
  yes_highlight: image('yesBtnLit', 150, 66),
  no: image('noBtn', 150, 66),
  no_dim: image('grayNoBtn', 150, 66),
  no_highlight: image('noBtnLit', 150, 66),
  speak: image('voiceBtn', 56, 56),
  background_vertical: ground('violet'),
  background_horizontal: ground('blue'),
  background_question: ground('teal'),
  praise: { image: praise('Great evidence!', 440, 130) },

  types_1: said('When you say something, people want to know if it is true.'),
  types_2: said('Evidence shows that it is.'),
  types_3: said('There are three types of evidence: facts, quotes and statistics.'),
  select_type_first: said('Click a type to learn more about it.'),
  select_type_next: said('Click the next type.'),
  cardStack1: { sound: effect('whoosh') },
  click: { sound: effect('click') },
  incorrect: { sound: effect('wrong') },
  yesNoSelect: { sound: effect('wrong') },
  splash: { video: clip('Types of evidence!') },
  intro: { video: clip('How can you show that you are right? With evidence!') },
  outro: { video: clip('Now you know three types of evidence. Use them!') },
};
