/*
 * Names the pictures and sounds of the phrase activity. The activity asks for sprites and speech
 * by these keys, so a key renamed here must be renamed there too, and each entry of praises must
 * be a key of soundSource.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The three btn pictures share the size 250 by 110, so a panel can change its look while its label
 * still fits.
 */
export default {
  imgSource: {
    bg: picture('calmBg', 800, 600),
    btn1: picture('bluePanel', 250, 110),
    btn2: picture('greenPanel', 250, 110),
    btn3: picture('litPanel', 250, 110),
    submitBtn1: picture('checkBtn', 130, 54),
    submitBtn2: picture('checkBtnLight', 130, 54),
    playBtn1: picture('playBtn', 100, 100),
    whiteDot: picture('whitePoint', 24, 24),
    greenDot: picture('greenPoint', 24, 24),
    redDot: picture('redPoint', 24, 24),
    praise: praise('Well said!', 682, 400),
  },
  soundSource: {
    nowItsTimeToTestWhat: say("Now it's time to test what you know!"),
    youAreGoingToSee: say('You are going to see a film. What could the children say?'),
    whichPhraseBelongsToTheVideo: say('Which phrase belongs to the film?'),
    excellent: say('Excellent!'),
    greatJob: say('Great job!'),
    fantastic: say('Fantastic!'),
    yourDoingGreat: say("You're doing great!"),
    enThatIsClose: say('Hm, not this one. Look!'),
    clickHereToListen: say('Click here to listen.'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  praises: ['excellent', 'greatJob', 'fantastic', 'yourDoingGreat'],
};
