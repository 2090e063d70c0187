/*
 * Builds lessons for the Word Cup from short sentence pieces. One helper turns the pieces into the
 * shown text, the spoken text and the place of the gap, so these three can't drift apart, and
 * another marks the right word among the options. A shorter lesson reuses the first two questions.
 */
import { say } from '#framework/media';

const GAP = '____________';
const WIDTH = 240;

/** The missing word begins the last line. */
function sentence(lines: string[], after: string) {
  // Moves the text up by 40 for each further line, so that its last line, which holds the gap,
  // stays at the same height: one line before it gives 265, two give 225. That is why the y of the
  // gap can be fixed.
  const y = 265 - 40 * (lines.length - 1);
  return {
    sentence: [...lines, `${GAP} ${after}`].join('\n'),
    sound: say([...lines, 'hmm', after].join(' ')),
    x: 50,
    y,
    missingSpace: { x: 50 + WIDTH / 2, y: 346, width: WIDTH },
  };
}

/**
 * The right word is written first here; the activity shuffles the options. Repeating it among the
 * others would mark two as right.
 */
const options = (right: string, ...others: string[]) =>
  [right, ...others].map((word) => ({ word, isRight: word === right, sound: say(word) }));

/**
 * Only the text and the sound are used below, because the activity has its own position for the
 * example.
 */
const rain = sentence(["It's raining. Take your"], 'with you!');

const lesson = {
  example: {
    sentence: rain.sentence,
    sound: rain.sound,
    options: options('umbrella', 'sandwich', 'pillow'),
    means: { sound: say('An umbrella keeps you dry in the rain.') },
  },
  questions: [
    {
      options: options('whisper', 'shout', 'sing'),
      sentences: [
        sentence(['The baby is asleep. Please'], "so you don't wake him."),
        sentence(['In the library we only'], 'to our friends.'),
      ],
      means: { sound: say('To whisper means to talk very, very quietly.') },
    },
    {
      options: options('thermometer', 'calendar', 'microscope'),
      sentences: [
        sentence(['Is he ill? Mom reads the'], 'and says he is too hot.'),
        sentence(['How cold is it today? The'], 'at the window shows it.'),
      ],
      means: { sound: say('A thermometer shows how hot or cold something is.') },
    },
    {
      options: options('enormous', 'tiny', 'thin'),
      sentences: [
        sentence(['An elephant is', 'much taller than a man. It is'], 'and very strong.'),
        sentence(["We can't eat all of this"], 'cake. It is for fifty people!'),
      ],
      means: { sound: say('Enormous means very, very big.') },
    },
    {
      options: options('borrow', 'break', 'forget'),
      sentences: [
        sentence(['I have no pencil. Can I'], 'yours until lunch?'),
        sentence(['From the library we can'], 'books for two weeks.'),
      ],
      means: { sound: say('To borrow means to use something and give it back.') },
    },
  ],
};
export default lesson;

/** A child that guesses needs long for four sentences. */
export const easy = { ...lesson, questions: lesson.questions.slice(0, 2) };
