/*
 * Builds the tabs of the word book and the fixed sounds and pictures around them. The list of tabs
 * sets their order and, with it, their place: the activity puts the first 13 in one row and the
 * other 12 in the next. The word type is the key that a lesson uses in its data, so a spelling
 * changed on one side alone would turn that tab grey.
 */
import { effect, picture, say } from '#framework/media';

/** The tabs in their order: what a lesson calls them, what they show and how they are called aloud. */
const tabs: [wordType: string, thing: string, name: string][] = [
  ['animals', 'dog', 'animals'],
  ['food', 'apple', 'food'],
  ['people', 'girl', 'people'],
  ['tingsInAHouse', 'bed', 'things in a house'],
  ['clothing', 'shirt', 'clothing'],
  ['bodyParts', 'hand', 'body parts'],
  ['thingsThatGo', 'car', 'things that go'],
  ['thingsInAClassroom', 'pencil', 'things in a classroom'],
  ['thingsOnAPlayground', 'ball', 'things on a playground'],
  ['wildAnimals', 'lion', 'wild animals'],
  ['land', 'mountain', 'land'],
  ['weather', 'rain', 'weather'],
  ['places', 'school', 'places'],
  ['colors', 'rainbow', 'colors'],
  ['aboutPeople', 'smile', 'words about people'],
  ['sizeAndShape', 'elephant', 'size and shape'],
  ['aboutThings', 'feather', 'words about things'],
  ['others', 'star', 'other words'],
  ['woldActions', 'tree', 'outdoor actions'],
  ['playActions', 'kite', 'play actions'],
  ['moudleActions', 'mouth', 'mouth actions'],
  ['cookieActions', 'cookie', 'cooking actions'],
  ['peopleAcions', 'boy', 'people actions'],
  ['animalActions', 'rabbit', 'animal actions'],
  ['aboutWeather', 'snowman', 'words about weather'],
];

/**
 * The order of the two images matters: index 0 is the lit card of the open tab, index 1 the plain
 * one.
 */
export const header = tabs.map(([wordType, thing, name]) => ({
  wordType,
  images: [picture(`lit ${thing} card`, 57, 70), picture(`${thing} card`, 57, 70)],
  sound: say(name),
}));

/**
 * The frames share one size, so changing the look when a picture is pressed doesn't shift
 * anything.
 */
const frame = (look: string) => picture(`${look}Frame`, 140, 145);

export default {
  audioObject: {
    myWordBooks: say('My word book!'),
    letsLookYourWordBooks: say("Let's look at your words."),
    lookOutWhatWordsYourLearned: say('So many words!'),
    clickAPicture: say('Click a picture.'),
    clickLetsGo: say("Click the arrow. Let's go!"),
    bg: effect('song'),
  },
  imageObject: {
    firstBg: picture('meadowBg', 800, 600),
    strips: [picture('orangePanel', 800, 90), picture('tealPanel', 800, 90), picture('whitePanel', 800, 470)],
    frame: frame('blue'),
    actionFrame: frame('litOrange'),
    nounFrame: frame('litYellow'),
    whiteBg: picture('whitePanel', 140, 145),
  },
};
