/*
 * Holds the films, pictures and sounds of the recording activity under the names that its code
 * asks for. The names are the contract: flashing and pressed buttons find their pictures by adding
 * `_Rollover` and `_Depressed` to the button's own name, so `record` and `play` need all three.
 */
import { clip, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Sounds and names of the praise are both numbered from this list, so the first line becomes
 * `reward1` and the tenth `reward10`; a new line needs no other change.
 */
const rewards = [
  'What a voice!',
  'You sing like a star!',
  'That was great!',
  'I love your song!',
  'Wonderful singing!',
  'You did it!',
  'Bravo!',
  'That sounds so good!',
  'You are a real singer!',
  'Super!',
];

/**
 * The `praise` picture has the size of the film frame, 400 by 300, because it is placed there
 * without scaling.
 */
export default {
  videos: {
    intro_dialog_4: clip('Hello! This is my music room. Today you can sing and record your own song!'),
    movie_countdown: clip('Are you ready? Three, two, one!'),
  },
  images: {
    karaokeRoom: picture('karaokeRoom', 800, 600),
    wallscreen: picture('karaokeGlow', 236, 244),
    karaokeBackground: picture('karaokeWall', 800, 600),
    karaokeCutout: picture('karaokeMachine', 800, 600),
    record: picture('recordBtn', 110, 110),
    record_Rollover: picture('recordBtnLight', 110, 110),
    record_Depressed: picture('recordBtnPressed', 110, 110),
    play: picture('playBtn', 110, 110),
    play_Rollover: picture('playBtnLight', 110, 110),
    play_Depressed: picture('playBtnPressed', 110, 110),
    lineDark: picture('grayLine', 14, 22),
    line: picture('redLine', 14, 22),
    praise: praise('You are a star!', 400, 300),
  },
  sounds: {
    firstClickTheScreen: say('First, click the screen.'),
    nowYouCanSingAlone: say('Now it is your turn to sing!'),
    clickTheRecordBtn: say('Click the record button and sing.'),
    thatIsTheEnd: say('That is the end of the song.'),
    clickPlayToHearYou: say('Click the play button to hear yourself.'),
    ...Object.fromEntries(rewards.map((text, i) => [`reward${i + 1}`, say(text)])),
    youAreOnYourWay: say('You are on your way to the top!'),
    toGoOn: say('To go on, click the arrow.'),
    toRecordThisSong: say('To sing again, click the record button.'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  rewards: rewards.map((_, i) => `reward${i + 1}`),
};
