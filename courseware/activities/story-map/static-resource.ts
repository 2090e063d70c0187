/*
 * Gathers the pictures, sentences and the film that the story map uses whatever the lesson is.
 * Each entry is an object with an image, sound or video key, so that the activity can hand it
 * whole to createSprite or say, or take out the bare value where a texture or film is needed.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/**
 * Some entries work as a set: submit0, submit1 and submit2 are passed on in this order as the
 * looks of the confirm button, and storyMapBtn1 and storyMapBtn2 alternate while the card flashes.
 * Sizes match within a set, so nothing jumps when the look changes.
 */
export default {
  black: image('black', 800, 600),
  closeBtn: image('closeBtn', 60, 60),
  tbg: image('calmBg', 800, 600),
  mapFrame: image('bluePanel', 760, 470),
  storyMap: image('writtenStoryMapYellowCard', 360, 66),
  storyMapBtn1: image('writtenMyStoryMapGreenCard', 260, 70),
  storyMapBtn2: image('writtenMyStoryMapGreenCardLit', 260, 70),
  textBg: image('whitePanel', 760, 560),
  optionBg: image('whitePanel', 740, 530),
  praise: { image: praise('You know your story!', 600, 360) },
  submit0: image('checkBtnGray', 64, 64),
  submit1: image('checkBtn', 64, 64),
  submit2: image('checkBtnLight', 64, 64),
  rightSound: { sound: effect('right') },
  right: said("That's right!"),
  wrongSound: { sound: effect('wrong') },
  noThatsNotRight: said("No, that's not right. Listen to this part again."),
  hereIsTheRightAnswerClickHere: said('Here is the right answer. Click it, then the green tick.'),
  clickHere: said('Click here. Then click the green tick.'),
  chooseTheBestAnswer: said('Choose the best answer. Then click the green tick.'),
  clickAnyBoxToSeeWhatItsAbout: said('Click any box to see what it is about.'),
  clickAnotherBoxToSeeWhatsItAbout: said('Click another box to see what it is about.'),
  youCanClickAnyBoxToSeeAgainOrMoveOn: said(
    'Click a box to see it again. Or click the green arrow to move on.',
  ),
  clickHereToMovaOn: said('Click the green arrow to move on.'),
  clickEmptyBoxToCompleteTheStoryMap: said('Click an empty box to complete the story map.'),
  nowLetsReadStory: said("Now let's read the story."),
  okDidYouGotThat: said('Did you get that?'),
  clickHereWhenYouReadyToCompleteStoryMap: said(
    'Click the card when you are ready to complete your story map.',
  ),
  orYouMightSeeThreeChoicesLikeThis: said('Here is one more question.'),
  clickLetsGo: said("Great work! Click the arrow. Let's go!"),
  secondVideo: { video: clip('Every story has a map. Now you know its boxes!') },
};
