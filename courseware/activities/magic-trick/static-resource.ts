/*
 * Holds the sentences, effects and pictures that are the same for every lesson of the activity.
 * The activity reads them through its `table` field.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';
import { pageImages } from './looks';

/**
 * Gives speech the same shape as the effects below, so either can stand in any entry.
 */
const said = (text: string) => ({ sound: say(text) });

/**
 * Two lists go by place: `option` names the options in their shuffled order, and `questionReady`
 * has one entry for each question, of which a second sound is said once the sheet is there.
 * `clickToCheck` is a switch as well: while undefined, `clickRightAnswer` is said on request
 * instead.
 */
const table = {
  pageImages,
  pageSounds: {
    wedAroudThisBook: said("Let's read a book! Here is its title."),
    thislooksfuntoread: said('This looks like fun!'),
    clickHereToOpenTheBook: said('Click the green arrow to open the book.'),
    clickTheQuestionBtn: said('Click the question mark.'),
    thatspreting: said("Listen! Let's read on."),
    toTheNextPage: said('Click the green arrow to turn the page.'),
    thisComeFrom: said('This word belongs to:'),
    clickAskCloseTheBox: said('Click the red X to close the card.'),
    choiceYourAnswer: said('What do you think? Choose an answer.'),
    clickRightAnswer: said('Click the right answer.'),
    /** Said with the first choice, where a table has it. */
    clickToCheck: undefined as { sound: string } | undefined,
    clickHereToMoveOn: said('Click the green tick to check your answer.'),
    clickSpeak: said('Click a speaker to hear it again.'),
    clickHereToCloseThepage: said('Click the red X to close the page.'),
    voice: { sound: effect('right') },
    voice1: { sound: effect('wrong') },
    voice2: { sound: effect('fanfare') },
    youmaightberightfoundout: said("You might be right! Let's read and find out."),
    youmaightBeRight: said("Good idea! Let's read and see."),
    noThatsNotRight: said("No, that's not right. Let's look at the story again."),
    thatsRight: said("That's right!"),
    clickHere: said('Click here. This is the right answer.'),
    clickThatsGo: said("Great reading! Click the arrow. Let's go!"),
  },
  option: ['A', 'B', 'C'].map(said),
  questionReady: [
    [said('Before we read, here is a question.')],
    [said("Let's see what you know now.")],
    [said('Here comes the last question.'), said('Listen and think.')],
  ],
  /** In place of the arrow on the toolbar. */
  questionButton: {
    questionMark: picture('questionBtn', 80, 80),
    questionMarkFlasher: picture('questionBtnLit', 80, 80),
  },
  praise: { image: praise('Magic!', 440, 190) },
};

/**
 * The activity takes the type of its field from this object, so a table that replaces it needs the
 * same keys.
 */
export default table;
