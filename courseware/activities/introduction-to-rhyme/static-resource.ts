/*
 * Collects the phrases, the ding and the pictures that every page of the rhyme activity shares,
 * whatever the lesson's words are.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The two backgrounds have the same size, so one can replace the other after the opening line
 * without a shift. The width of framePic also sets the distance between the words when they stand
 * side by side.
 */
export default {
  ltistimetorun: { sound: say("It's time to rhyme!") },
  soundBi: { sound: effect('ding') },
  listen: { sound: say('Listen to the words again.') },
  thiswaysallhavetothing: { sound: say('These words all end in') },
  thiswaytorhyme: { sound: say('So these words rhyme!') },
  theallhavethelastport: { sound: say('They all have the same last part:') },
  therhyme: { sound: say('They rhyme!') },
  clickapicturetohearagine: { sound: say('Click each picture to hear its word again.') },
  clickheretomoveon: { sound: say('Click the arrow to move on.') },
  nowclickletsgo: { sound: say("Now you know what rhymes are. Click the arrow. Let's go!") },
  bgWithFrame: { image: picture('Do you hear the rhyme? calmBg', 800, 600) },
  bgPic: { image: picture('calmBg', 800, 600) },
  praise: { image: praise('You hear the rhymes!', 440, 290) },
  framePic: { image: picture('orangePanel', 250, 250) },
};
