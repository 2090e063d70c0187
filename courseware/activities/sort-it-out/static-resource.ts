/*
 * Builds the fixed table of the sorting activity: the demonstration and game data, the
 * introduction film, the spoken lines and the page images. Small helpers wrap each asset in an
 * object with a `sound` or an `image` key, which is the form the activity passes on when it speaks
 * or creates a sprite. The activity refers to the keys alone, while its tests compare some of the
 * spoken texts word for word.
 */
import { clip, effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';
import { demo } from './sort-it-out-demo';
import { game } from './sort-it-out-game';

const said = (text: string) => ({ sound: say(text) });
/**
 * Width and height are part of the layout: the activity places things by fixed numbers, so another
 * size may call for other positions there.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * Both story photos get the same size. Placed at 20, 12 and 294, 152, they overlap by 206 pixels
 * across and 190 down, and the one created later lies on top.
 */
const scene = (things: string[], place: string) => ({
  image: poster({ title: '', line: '', things, place, width: 480, height: 330 }),
});

/**
 * Go by the text and not by the key when a line is changed: `weWillGo`, for instance, says "Well
 * done!" and is used after both photo questions. `dragPictureToThecorrect` and
 * `dragPictureTotheCreat` are two different lines, the first for the request and the second for
 * its reminder.
 */
export default {
  demo,
  game,
  introduction: { video: clip('What is the same? What is different?', '587e77699050af61413310d47d9a207c') },
  pageSound: {
    lookThisPicture: said('Look at these two pictures.'),
    compare: said('Compare.'),
    thatsWereWedotheSame: said('That is when we look for what is the same.'),
    clickSomethingThatSame: said('Click something that is the same in both pictures.'),
    weWillGo: said('Well done!'),
    sorryNotSame: said('Sorry, these are not the same.'),
    rememberYouarelooking: said('Look at the women. They are the same.'),
    nowLookAtThisPictrue: said('Now look at the pictures again.'),
    constrast: said('Contrast.'),
    letswereWeDoHowtoDiff: said('That is when we look for what is different.'),
    lookSomethingThatisNotThe: said('Click something that is different.'),
    sorryThisIsTheSame: said('Sorry, these are the same.'),
    remenberYouWereLooking: said('Look at the shoes. They are different.'),
    nowYouGetCompareListenToStory: said('Now you compare two stories. Watch the first one!'),
    nowListenToTheSecondStory: said('Now watch the second story.'),
    clickMoveOnWhenYou: said('Click the green arrow to move on.'),
    nowYouSortThePictureCompare: said("Now let's sort what you have seen."),
    dragPictureToThecorrect: said('Drag each picture to the right place.'),
    putItHereBlueDoor: said('Put it here if it is only in the story with the blue door.'),
    putItHereIfGreenDoor: said('Put it here if it is only in the story with the green door.'),
    putItHereIfBothDoor: said('Put it here if it is in both stories.'),
    ifYouDontRememberClickHere: said("If you don't remember the stories, click here."),
    dragPictureTotheCreat: said('Drag a picture to its place.'),
    voiceEffectDing: { sound: effect('ding') },
    voiceEffect: { sound: effect('wrong') },
    rememberThisisBothStory: said('Remember: this is in both stories.'),
    rememberThisIsOnlyOneStory: said('Remember: this is in only one story.'),
    putInInTheRightPlace: said('Drag it to the place that flashes.'),
    goodJob: said('Good job!'),
    whenYouFindTheSameCompare: said('When you find what is the same, you compare.'),
    whenYouFindThatDiffent: said('When you find what is different, you contrast.'),
    clickThatsGo: said("Click the arrow. Let's go!"),
  },
  pageImage: {
    gradientBg: image('calmBg', 800, 600),
    compare: image('writtenCompareYellowCard', 240, 70),
    constrast: image('writtenContrastPinkCard', 240, 70),
    storyPhoto1: scene(['green-door', 'lamp', 'coat'], 'garden'),
    storyPhoto: scene(['blue-door', 'lamp', 'coat'], 'night'),
    storyBg: image('calmBg', 800, 600),
    reviewPic: image('reviewVenn', 722, 424),
    reviewBtn: image('tabVennLit', 44, 160),
    praise: { image: praise('Well sorted!', 190, 120) },
  },
};
