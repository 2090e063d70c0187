import { effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });

export default {
  imgSource: {
    tbg: {
      image: poster({
        title: 'Match It Up!',
        line: 'Words and what they mean',
        things: ['balloon', 'party-popper'],
        place: 'meadow',
        width: 800,
        height: 600,
      }),
    },
    bg: image('calmBg', 800, 600),
    /** At rest and pressed. */
    bool: ['red', 'green', 'blue'].map((colour) => ({
      images: [picture(`${colour}ToyBalloon`, 132, 132), picture(`${colour}ToyBalloonLit`, 132, 132)],
    })),
    rope1: image('curled string', 90, 90),
    rope2: image('straight string', 90, 90),
    missbool: image('sad balloon', 132, 132),
    praise: { image: praise('You know what words mean!', 420, 200) },
  },
  soundSource: {
    matchItUp: sound('Match it up!'),
    clickTheBallonToHearMeaning: sound('Click each balloon to hear what its word means.'),
    popTheBallonThatMatchesThePhraseYouHear: sound('Now pop the balloon that matches what you hear.'),
    poSound: { sound: effect('balloon') },
    jiyouSound: sound('Oh! Keep trying!'),
    youHadHardTimeMatchingThisPhrase: sound("That was hard. Let's try once more."),
    itLooksLikeYouStillHard2: sound('It looks like it was still hard to match'),
    oncefalse: sound('this one. Here is its word.'),
    twofalse: sound('these. Here are their words.'),
    youDidIt: sound('You did it!'),
    clickLetgo: sound("Click the arrow. Let's go!"),
    backAdiuo: { sound: effect('song') },
  },
  /** Within the group of balloons: where they rest, how their ropes hang, and where they fly. */
  balloons: [
    { rest: { x: 0, y: 0 }, angle: 0, target: { x: 0, y: -550 } },
    { rest: { x: -80, y: 80 }, angle: -20, target: { x: -200, y: -500 } },
    { rest: { x: 90, y: 80 }, angle: 20, target: { x: 210, y: -500 } },
  ],
};
