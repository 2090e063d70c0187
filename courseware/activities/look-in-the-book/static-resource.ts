/*
 * Lists the pictures and sentences of this activity that do not depend on the lesson, with the
 * answer page's looks merged in.
 */
import { picture, say } from '#framework/media';
import { answerLooks } from './answer-looks';

const said = (text: string) => ({ sound: say(text) });

/**
 * These entries are objects with an image or a sound, like those of the lesson, so both kinds can
 * be given to the same calls.
 */
export default {
  page: {
    ...answerLooks,
    background: { image: picture('calmBg', 800, 600) },
    literal: { image: picture('Right there in the book! card', 360, 200) },
    lightLiteral: { image: picture('Right there in the book! lit card', 360, 200) },
    redBigBox: { image: picture('redFrame', 264, 192) },
    book: { image: picture('book', 120, 104) },
  },
  playSound: {
    clickLiteral: said('Some answers are right there in the book. Click the card!'),
    lookBook: said("Let's look in the book."),
    lookPage: said('Here are three pages. One page tells us the answer.'),
    lookQuestionAgain: said('Look at the question again.'),
    hearIsBig: said('Here is an important word:'),
    then: said('Now you can choose the answer.'),
    clickHear: said('Click an answer. Then click the check button.'),
    letsGo: said("Great reading! Click the arrow. Let's go!"),
  },
};
