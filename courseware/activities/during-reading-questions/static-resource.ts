/*
 * Takes over the magic-trick table and sets the prompts, page background and praise for this
 * activity. The spread of pageSounds keeps the prompts that are not named here, such as
 * clickAskCloseTheBox, which showEntrance needs.
 */
import { picture, say } from '#framework/media';
import magicTrick from '../magic-trick/static-resource';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });

/**
 * In the entrance group, the first three lines are said in a row, clickhere asks for the press,
 * and the last one follows when the card is closed.
 */
export default {
  ...magicTrick,
  pageSounds: {
    ...magicTrick.pageSounds,
    clickToCheck: said('Click the green tick to check your answer.'),
    thisComeFrom: said('This word comes from:'),
    noThatsNotRight: said("No, that's not it. Let's read together."),
    clickThatsGo: said("You have read the whole book! Click the arrow. Let's go!"),
  },
  entrance: {
    itsTimeThatread: said("It's time to read a book!"),
    anytimeyousee: said('Any time you see a bold word, you can click it.'),
    whenyoucloseword: said('A card tells you what the word means. Then you close the card.'),
    clickhere: said('Try it! Click the word "entrance".'),
    nowReadyToHereTheBook: said('Now you are ready to hear the book.'),
  },
  nineBg: { image: picture('paperBg', 800, 600) },
  praise: { image: praise('The end!', 440, 190) },
};
