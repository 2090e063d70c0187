/*
 * Names the pictures, prompts and praises of an activity in which the child picks the film with
 * the right words. These stay the same for any lesson; the situations themselves come from the
 * lesson data.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Sizes belong together: the three check buttons are all 70 by 70, so one can replace another in
 * place, and the yellow frame is 10 larger each way than the 180 by 140 panel, a rim of 5 when
 * both share a middle.
 */
export default {
  imgSource: {
    tbg: picture('schoolBg', 800, 600),
    mainVideoPlace: picture('bluePanel', 480, 310),
    plate: picture('whitePanel', 640, 200),
    whatShouldYouSay: picture('What should you say? card', 440, 260),
    whiteSpacePlace: picture('whitePanel', 180, 140),
    stageBnt: picture('playBtn', 90, 90),
    videoBorder: picture('yellowFrame', 190, 150),
    grayChooseQuestion: picture('checkBtnGray', 70, 70),
    blueChooseQuestion: picture('blueCheckBtn', 70, 70),
    praise: praise('Very polite!', 417, 279),
    yellowChooseQuestion: picture('yellowCheckBtn', 70, 70),
  },
  soundSource: {
    whatShouldYouSay: say('What should you say?'),
    oneofthisvideo: say('One of these films is right.'),
    clickHere: say('Click the film that flashes.'),
    choosethevideo: say('Choose the right film. Then click the bright button.'),
    correctSound: effect('right'),
    wrongSound: effect('wrong'),
    rightTips: say('You should say:'),
    chooseThisOne: say('Choose this one.'),
    letsGo: say("Click the arrow. Let's go!"),
    correctSound4: say("That's right!"),
  },
  videoSound: clip('Sometimes it is hard to know what to say. Think about it!'),
  encourage: [
    'Great!',
    'Well done!',
    'You got it!',
    'Super!',
    "That's right!",
    'Good choice!',
    'Good thinking!',
    'Excellent!',
    'Yes! Very polite!',
    'Wonderful!',
  ].map((text) => say(text)),
};
