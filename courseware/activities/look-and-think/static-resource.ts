/*
 * Lists the pictures and spoken sentences that stay the same whatever lesson is played; the
 * questions take them from here and mix them with the lesson's own sounds.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';
import { answerLooks } from '../look-in-the-book/answer-looks';

/**
 * Gives each sentence the shape of an object with a sound, so that a list for step.say can hold
 * entries of this table beside those of the lesson.
 */
const said = (text: string) => ({ sound: say(text) });
/**
 * One object stands under two keys below, rightAfter2 and thatIs1111, so a change of this text
 * changes both.
 */
const knowledge = said('And you used what you know.');

/**
 * The looks of the answer page are spread in first. A later key with the same name, such as
 * checkBox, would replace the shared picture in this table, but AnswerPage would still draw its
 * own, as it reads answerLooks directly.
 */
export default {
  page: {
    ...answerLooks,
    background: { image: picture('calmBg', 800, 600) },
    inferential: { image: picture('Look and think about it! card', 360, 200) },
    inferential_hi: { image: picture('Look and think about it! lit card', 360, 200) },
    brain: { image: picture('brain', 190, 170) },
    brain_hi: { image: picture('yellow brain', 190, 170) },
    signBox: { image: picture('redFrame', 900, 700) },
    book: { image: picture('book', 120, 104) },
    praise: { image: praise('Great thinking!', 417, 279) },
  },
  playSound: {
    clickHearInferential: said('Some answers are not in the book. You have to think! Click the card!'),
    clickHera: said('Click here!'),
    choseBestAnswer: said('Choose the best answer.'),
    clickHeraDown: said('Then click the check button.'),
    benben: said('No, that is not it.'),
    right: said("That's right!"),
    rightAfter1: said('You found clues in the book.'),
    rightAfter2: knowledge,
    lookBookAndThink: said('Look in the book and think!'),
    tryQuestion: said("Let's try another question."),
    nowYouAnswerQuestion: said('Now you answer the question.'),
    brainToHelp: said('Do you need help? Click the brain.'),
    great: said('Great thinking!'),
    tryOneMoreQuestion: said("Let's try one more question."),
    remeberThisIs: said('Remember: this answer is not in the book.'),
    thinkAboutIt: said('You have to think about it.'),
    backAndLookFirst: said("Let's go back and look at the clues."),
    nowThinkAboutIt: said('Now think about it.'),
    choseRightAnswer: said('Choose the right answer.'),
    noThatIsNoRight: said('No, that is not right.'),
    theRightAnswerIs: said('The right answer is:'),
    thatIs1111: knowledge,
    letsGo: said("Now you can look and think. Click the arrow. Let's go!"),
  },
};
