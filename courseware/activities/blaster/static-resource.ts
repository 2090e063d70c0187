/*
 * Gathers the pictures and sounds of the blaster into one table, built once when the module loads.
 * Lists of names are mapped to pictures, so the order of a list is also the order of its images.
 * Spoken lines come from say, other sounds from effect.
 */
import { cutout, effect, picture, say } from '#framework/media';

/**
 * These names serve two entries: whole stones of 150 by 150, and small fragments. Four sizes times
 * three names give twelve fragments, smallest first; slice keeps eleven, so the purple one of size
 * 38 is left out.
 */
const asteroids = ['brown asteroid', 'blue asteroid', 'purple asteroid'];
/**
 * The flags in isTwo go by the same index, so blue is the one with true. Whoever reorders this
 * list must reorder the flags too.
 */
const colours = ['red', 'blue', 'green', 'purple'];

export default {
  bg: { image: picture('universeBg', 800, 600), sound: effect('spaceSong') },
  star: { image: picture('star field', 400, 400) },
  border: { image: picture('cockpitFrame', 800, 600) },
  /** Behind the ships, and behind the words at the end. */
  blank: { image: picture('blueCard', 620, 500) },
  spaceship: {
    images: colours.map((colour) => picture(`${colour} spaceship`, 110, 110)),
    isTwo: [false, true, false, false],
  },
  bullet: { images: ['yellow', 'teal', 'orange', 'pink'].map((colour) => picture(`${colour}Line`, 10, 34)) },
  fire: { sounds: ['shot', 'laser shot', 'blast', 'cannon'].map((name) => effect(name)) },
  stoneArr: { images: asteroids.map((name) => picture(name, 150, 150)) },
  fragments: {
    images: [18, 24, 30, 38]
      .flatMap((size) => asteroids.map((name) => picture(name, size, size)))
      .slice(0, 11),
  },
  bloodBar: { image: picture('greenLine', 20, 484) },
  greenBorder: { image: picture('greenCard', 560, 138) },
  redBorder: { image: picture('redCard', 560, 138) },
  gameOverSil: cutout('trophy', 250, 90, 24),
  areYouReadyAdventure: { sound: say('Are you ready for an adventure in space?') },
  chooseForAdventure: { sound: say('Choose a spaceship for your adventure.') },
  letsQuicklyReviewWords: { sound: say("Let's quickly review the words.") },
  clickTheRightWord: { sound: say('Click the rocks with the word that you hear.') },
  goodLuck: { sound: say('Good luck!') },
  click: { sound: say('Click') },
  pum: { sound: effect('wrong') },
  dulalala: { sound: effect('fanfare') },
  biuWeAreArrive: { sound: say('Hooray! We are there.') },
  flyAway: { sound: effect('fly') },
  greatJobYouHaveBlasterTheseWords: { sound: say('Great job! You have blasted these words.') },
  practiceAgain: { sound: say('Practice these words again.') },
  clickLetsGo: { sound: say("Click the arrow. Let's go!") },
};
