/*
 * Holds what a comic needs whatever the lesson: spoken lines, pictures and the places of the tray.
 * The activity names the sounds and `imgs` by their keys, while entries of `trayImage` are passed
 * on as objects. Lit pictures have the size of their plain partners, so swapping a texture does
 * not change the size on the stage.
 */
import { picture, poster, say } from '#framework/media';

/**
 * Wraps a picture in an object, the form in which the entries of `trayImage` are handed to
 * createSprite.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/**
 * `trayImage.option` and `position.option` belong together by index: the cat is entry 1 in both
 * and stands at 410, 520. A prop without a position would make the constructor of PropTray throw,
 * as it takes each position apart.
 */
export default {
  sounds: {
    startBgm: say("Let's make a comic!"),
    nowIsYourTurn: say('Now it is your turn to make a comic.'),
    chooseYourCharacter: say('Who is talking? Click both children to dress them.'),
    clickHereWhenYouDown: say('Click here when you are done.'),
    whatShouldThisSay: say('What should this one say?'),
    listen: say('Listen!'),
    dragCorrectAnswerHere: say('Drag the right answer'),
    here: say('up here.'),
    thatsNotRight: say("That's not right."),
    clickHere: say('Click here.'),
    awesome: say('Awesome!'),
    readYourCommon: say("Let's read your comic."),
    commonIsGreate: say('Your comic is great!'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  imgs: {
    startBackground: poster({
      title: 'Make a comic!',
      line: '',
      things: ['paintbrush', 'girl', 'boy'],
      place: 'blue',
      width: 800,
      height: 600,
    }),
    personShadow: picture('comic somebody', 190, 260),
    lightPersonShadow: picture('comic lit somebody', 190, 260),
    leftTextBox: picture('comicBalloon', 350, 128),
    leftTextBoxLight: picture('comicBalloonLit', 350, 128),
    whatTimeIsIt: picture('comicBalloonAsk', 350, 128),
    whatTimeIsItLight: picture('comicBalloonAskLit', 350, 128),
    rightTextBox: picture('comicBalloon', 350, 128),
    rightTextBoxLight: picture('comicBalloonLit', 350, 128),
    chooseCheckButton: picture('checkBtn', 76, 76),
    lightChooseCheckButton: picture('checkBtnLight', 76, 76),
    sentenceContainer: picture('bluePanel', 400, 430),
    party: picture('party popper', 130, 130),
  },
  trayImage: {
    background_frame: image('blueFrame', 800, 600),
    prop_tray: image('brownPanel', 440, 56),
    /** Points down. */
    tray_arrow: image('downBtn', 48, 48),
    prop_tray_panel: image('orangePanel', 440, 130),
    option: [image('football', 90, 90), image('cat', 100, 100), image('flower', 80, 80)],
  },
  position: {
    prop_tray: [396, 568],
    prop_tray_panel: [396, 515],
    option: [
      [250, 520],
      [410, 520],
      [554, 520],
    ],
  },
};
