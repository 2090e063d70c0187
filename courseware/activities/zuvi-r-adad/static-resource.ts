/*
 * Gathers the films, pictures, buttons, cheers and spoken lines of the activity in one table.
 * Door, Round and the activity take their entries from it by key, and the activity also lists the
 * whole table as media beside the lesson. What is said comes from the text and not from the key,
 * so the two can differ.
 */
import { clip, cutout, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps the sound in an object, so that a cheer can spread it in beside its json.
 */
const sound = (text: string) => ({ sound: say(text) });
/**
 * Some sizes depend on each other: btnBorder with 220 by 136 is laid centred over a card of 212 by
 * 128 and so stands out by 4 on each side.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/** At rest, while it is spoken of, and while its panel is open. */
const button = (mode: string) =>
  [`${mode}Wordmachine`, `${mode}EdgeWordmachine`, `${mode}WordmachineLight`].map((name) =>
    picture(name, 200, 56),
  ) as [string, string, string];

/**
 * Keys are used in code, while picture names and spoken texts are what the tests look for: they
 * tap 'defineWordmachine' and listen for "That doesn't make any sense.", so a change here has to
 * be made there too. The order in a button's list matters as well, since Round flashes between 0
 * and 1 and shows 2 for the open panel.
 */
export default {
  firstVideo: { video: clip('Welcome to the word machine! What does it have for us today?') },
  secondVideo: { video: clip('The word machine is back. It has more words for us!') },
  imgSource: {
    bg: image('wordmachine', 800, 600),
    titleBgBorder: image('yellow frame', 676, 124),
    defineBg: image('white panel', 776, 334),
    defineBg2: image('white panel', 776, 334),
    matchBg: image('white panel', 776, 334),
    sentenceBg: image('white panel', 776, 334),
    topCover: image('doorWordmachine', 760, 165),
    bottomCover: image('doorWordmachine', 760, 165),
    choiceBtn1: image('blue panel', 212, 128),
    choiceBtn2: image('gray panel', 212, 128),
    btnBorder: image('orange frame', 220, 136),
    slot: image('gray frame', 220, 136),
    sentenceBorder: image('orange frame', 700, 130),
    transparent: image('transparent', 700, 130),
    praise: { image: praise('Great work!', 760, 330) },
  },
  buttons: { define: button('define'), match: button('match'), sentence: button('sentence') },
  /** Each cheers with a sound of its own. */
  cheers: [
    { json: cutout('trophy', 300, 240, 16), ...sound('Way to go!') },
    { json: cutout('rocket', 300, 240, 16), ...sound('Very cool!') },
    { json: cutout('party-popper', 300, 240, 16), ...sound('Awesome!') },
  ],
  soundSource: {
    ding2Sound: { sound: effect('ding') },
    hereTheWordThatYouSeeInANextStory: sound('Here is a word of your next story:'),
    say: sound('Say it!'),
    clickHereToListenToADefine: sound('Click the blue button to hear what it means.'),
    clickHere: sound('Now click the button that shines.'),
    dragTheRightAnswersHere: sound('Drag the two right answers here.'),
    great: sound('Great!'),
    nowFindOneMore: sound('Now find one more.'),
    noThatsNotIt: sound("No, that's not it."),
    rememberThisDefine: sound('Remember what the word means:'),
    tryAgain: sound('Try again!'),
    thatsNowItEither: sound("That's not it either."),
    dragTheWord: sound('Drag the word'),
    dragThePhrase: sound('Drag the words'),
    intoTheCorrectSentence: sound('from the top into the sentence where it makes sense.'),
    thatDoentMakeAnySense: sound("That doesn't make any sense."),
    letsTryANewSentence: sound('Look, it belongs in this sentence.'),
    dingSound: { sound: effect('right') },
    letsSeeWhatElseDoesTheMachineHave: sound("Let's see what else the machine has!"),
    openSound: { sound: effect('open') },
    closeSound: { sound: effect('close') },
    cliclLetsGo: sound("That was the last word. Click the arrow. Let's go!"),
  },
};
