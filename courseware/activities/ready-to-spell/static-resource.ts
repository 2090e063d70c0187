/*
 * Names the pictures and sounds of the spelling game. The game reads entries by key and also hands
 * the whole table over as media to be loaded, so an entry added here is included there.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps the picture in an object, the form in which the game passes it to `createSprite` and the
 * tile reads its `image`.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * Gives speech the same `sound` field that a word of the lesson has, so both can stand in one list
 * of things to say.
 */
const said = (text: string) => ({ sound: say(text) });

/**
 * Several sentences are only beginnings or ends, and the game puts the word between them: "Click
 * the first letter of", the word, "and put it here." Sizes matter to the layout too: offsets in
 * the game rely on frames and bars being larger than what they surround.
 */
export default {
  pageImages: {
    bgImg: image('calmBg', 800, 600),
    staticImg: image('Ready to spell! card', 450, 300),
    nextPageBgImg: image('calmBg', 800, 600),
    btn: image('greenCheckBtn', 96, 96),
    btnClosed: image('grayCheckBtn', 96, 96),
    currentBtn: image('litOrangeFrame', 120, 120),
    wordBg: image('yellowPanel', 86, 92),
    wordCurrentBg: image('litOrangeFrame', 106, 112),
    whiteBg: image('whitePanel', 86, 92),
    wordLine: image('blueBar', 86, 10),
    currentLine: image('orangeBar', 102, 24),
    goodWork: { image: praise('Good work!', 560, 280) },
  },
  pageSounds: {
    readyToSpell: said('Ready to spell?'),
    letsLearnToSpellGame: said("Let's spell"),
    clickTheFirstWord: said('Click the first letter of'),
    clickNextWord: said('Click the next letter of'),
    clickLastWord: said('Click the last letter of'),
    andPutItHere: said('and put it here.'),
    IfYouWantChangeTheLetter: said('If you want to change a letter, click it.'),
    clickHere: said('Try it! Click here.'),
    finishBadWordAgrin: said('Now click it again. It goes back into the word.'),
    clickHereToSpell: said('Click the check button.'),
    clickVoice: { sound: effect('click') },
    goodJob: said('Good job!'),
    clickMoveOn: said('Click the arrow to move on.'),
    spelltheGreyWord: said('Fill in the missing letters. Spell'),
    change: said('Change'),
    toSpell: said('to'),
    thatsNotClockSpelling: said("No, that's not the word."),
    sorryThatsNotRightEither: said("No, that's not it, either."),
    choiceLetterSay: said('Listen to the letters:'),
    niceWorkYouSpell: said('Nice work! You spelled'),
    LookAllTheWordSpell: said('Look at all the words that you spelled!'),
    clickThisGo: said("Click the arrow. Let's go!"),
  },
};
