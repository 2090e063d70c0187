/*
 * Holds the pictures and sounds of the scored game on top of the shared court: speech for the
 * introduction, the teaching round, the questions and the end. Spellball reads the sounds by key,
 * and its media lists the values of sounds, so a line added here is listed too.
 */
import { effect, say } from '#framework/media';
import { praise } from '../praise';
import { court } from './court';

/**
 * images has to spread court.images, since it replaces the one from the court.
 */
export default {
  ...court,
  images: { ...court.images, praise: praise('Super speller!', 420, 200) },
  sounds: {
    spellBallGetReadyToSpell: say('Spell ball! Get ready to spell!'),
    earnPointsBySpellingWordYouHear: say('Spell the words that you hear and win points.'),
    spellDad: say('Spell the word: dad.'),
    toSpellTheWordClickBall: say('Click the balls with its letters.'),
    clickThisLetter: say('Click this letter.'),
    ifYouSpellRightBallGotPoint: say('Is the word right? Then the balls go in, and you get points!'),
    ifYouClickIncorrectBallFail: say('Is a letter wrong? Then the balls miss the basket.'),
    youEarnMorePointFirstTimeWhenYouFinish: say('You get the most points when it is right at once.'),
    nowGetReadyForSpellBall: say("Now it's your turn!"),
    spellAsManyAsYouCanYouEarnMore: say('Spell the words and fill the basket!'),
    spell: say('Spell the word'),
    hereIsTheCorrectSpelling: say('Look! This is how we spell it.'),
    gameOverSound: effect('fanfare'),
    gameOverLookYourScore: say('The game is over. Look at your points!'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
};
