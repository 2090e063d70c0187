/*
 * Gathers the pictures and spoken lines of a quiz about a picture book in one table. Each line is
 * made from its text while the module loads, and the activity both lists the table among its media
 * and reads single entries from it by key.
 */
import { effect, picture, say } from '#framework/media';
import { pageImages } from '../magic-trick/looks';
import { praise } from '../praise';

/**
 * Also serves as a callback for `map`, where the index that comes along is ignored.
 */
const said = (text: string) => ({ sound: say(text) });

/**
 * The activity picks these entries by key, so a renamed key has to change there too.
 * `rightSoundArr` and `thatRightArr` are handed over whole, to draw from.
 */
export default {
  pageImages,
  mainPic: { image: picture('libraryBg', 800, 600) },
  understandImg: { image: picture('written Do you understand what you read? card', 640, 190) },
  praise: { image: praise('Well read!', 440, 190) },
  sounds: {
    understandwhatiread: said('Do you understand what you read?'),
    letseehowwellyouunderstand: said("Let's see how well you understand the book."),
    youCanLookAtAnyPage: said('You can look at any page of the book.'),
    clickThePageToSee: said('Click a page to see it large.'),
    clickTheArrowToSee: said('Click the arrows to see more pages.'),
    clicktherightanswer: said('Click the right answer. Then click the tick.'),
    clickthespeakertoclickananswer: said('Click a speaker to hear it again. Then click an answer.'),
    clickHereToClosePage: said('Click the red X to close the page.'),
    clickTheXToGoBack: said('Click the red X to go back to the question.'),
    errorSound: { sound: effect('wrong') },
    letslookbackatthestory: said("Let's look back at the story."),
    nothatnotright: said("No, that's not right."),
    clickhere: said('Click here. This is the right answer.'),
    letstryanotherquestion: said("Let's try another question."),
    letsgo: said("You know this book well! Click the arrow. Let's go!"),
  },
  letters: ['A', 'B', 'C'].map(said),
  rightSoundArr: [{ sound: effect('right') }, { sound: effect('star') }],
  thatRightArr: ["That's right!", 'Yes! Well done!', 'Great thinking!'].map(said),
};
