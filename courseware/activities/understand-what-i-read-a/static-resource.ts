/*
 * Holds the fixed sounds and pictures of the activity, apart from what a lesson brings along. The
 * activity hands this table to its media list together with the lesson, then passes single entries
 * to its steps.
 */
import { effect, say } from '#framework/media';
import { pageImages } from '../magic-trick/looks';
import { praise } from '../praise';

/**
 * Wraps a spoken text in the same { sound } shape as the effects, so that either kind can be given
 * to a step's say.
 */
const said = (text: string) => ({ sound: say(text) });

/**
 * In pageSounds, voice and voice1 are the pair for a right and a wrong answer; voice2 is used only
 * after two or more misses.
 */
export default {
  pageImages,
  pageSounds: {
    lethehowwhere: said("Let's see how well you understand what you read. Click a page to read it."),
    hereisyourquestion: said('Here is your question. Read it.'),
    clickRightAnswer: said('Click the right answer.'),
    clickHereToMoveOn: said('Click the green tick to check your answer.'),
    voice: { sound: effect('right') },
    voice1: { sound: effect('wrong') },
    voice2: { sound: effect('fanfare') },
    right: said("That's right!"),
    thattryanotherquestion: said("Let's try another question."),
    noThatsNotRight: said("No, that's not right. Let's look at the pages again."),
    clickHere: said('Click here. This is the right answer.'),
    clickHereToClosePage: said('Click the red X to close the page.'),
    clickThatsGo: said("You understand what you read! Click the arrow. Let's go!"),
  },
  closeTheCard: said('Click the red X to close the card.'),
  praise: { image: praise('Well read!', 440, 190) },
};
