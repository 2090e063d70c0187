/*
 * Holds the pictures, prompts, opening film and places of the daily conversation activity. The
 * length of positionArr is also the limit that canPlay compares a lesson with.
 */
import { clip, picture, say } from '#framework/media';

/**
 * Both frames measure 300 by 198 around cards of 272 by 170 in the sample, which leaves a border
 * of 14 on each side.
 */
export default {
  imgObj: {
    title: picture('Daily conversations! bg', 800, 600),
    bg: picture('meadowBg', 800, 600),
    dark: picture('blueFrame', 300, 198),
    light: picture('yellowFrame', 300, 198),
    /** Beside the third picture, once all have been watched. */
    cup: picture('trophy', 150, 150),
    party: picture('party popper', 150, 150),
  },
  soundObj: {
    dailyConversations: say('Daily conversations.'),
    letsPractice: say("Let's practice!"),
    clickHere: say('Click the picture that flashes.'),
    clickLetsGo: say("Well done! Click the arrow. Let's go!"),
  },
  beginVideo: clip('People talk to each other every day. Listen to them!'),
  positionArr: [
    { x: 220, y: 170 },
    { x: 580, y: 170 },
    { x: 400, y: 430 },
  ],
};
