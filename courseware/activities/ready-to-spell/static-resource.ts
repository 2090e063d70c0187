import { effect, picture, say } from '#framework/media';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });

export default {
  pageImages: {
    bgImg: image('calmBg', 800, 600),
    staticImg: image('Ready to spell! card', 450, 300),
    nextPageBgImg: image('calmBg', 800, 600),
    btn: image('greenCheckBtn', 96, 96),
    currentBtn: image('yellowFrame', 120, 120),
    wordBg: image('yellowPanel', 86, 92),
    wordCurrentBg: image('orangeFrame', 106, 112),
    whiteBg: image('whitePanel', 86, 92),
    wordLine: image('blueBar', 86, 10),
    currentLine: image('orangeBar', 102, 24),
    goodWork: image('You did good work! card', 420, 200),
  },
  pageSounds: {
    readyToSpell: said('Ready to spell?'),
    letsLearnToSpellGame: said("Let's learn how it works. Spell"),
    clickTheFirstWord: said('Click the first letter of'),
    clickNextWord: said('Click the next letter of'),
    clickLastWord: said('Click the last letter of'),
    andPutItHere: said('and put it here.'),
    IfYouWantChangeTheLetter: said('Do you want to change a letter?'),
    clickHere: said('Click it, and it goes back.'),
    finishBadWordAgrin: said('Now finish the word again.'),
    clickHereToSpell: said('Click the big button to spell the word.'),
    clickVoice: { sound: effect('click') },
    goodJob: said('Good job!'),
    clickMoveOn: said('Click the arrow to move on.'),
    spelltheGreyWord: said('Fill in the missing letters. Spell'),
    change: said('Change'),
    toSpell: said('to'),
    thatsNotClockSpelling: said("That's not right."),
    sorryThatsNotRightEither: said("Sorry, that's not right either."),
    choiceLetterSay: said('Listen, and choose the letters that you hear:'),
    niceWorkYouSpell: said('Nice work! You spelled'),
    LookAllTheWordSpell: said('Look at all the words that you spelled!'),
    clickThisGo: said("Click the arrow. Let's go!"),
  },
};
