/*
 * Gathers the pictures and sounds that `HistoryHero` uses with any lesson. The helpers wrap them
 * as objects with an `image` or a `sound`, the form in which the activity hands them on.
 */
import { effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/**
 * Pictures that take each other's place have the same size: `whiteBg2` and `echelonYellow` for the
 * card, `whiteBg3` and `YellowBlock` for an answer, and the three looks of the tick. If one of a
 * set changes size alone, things jump when they light up.
 */
export default {
  pageImages: {
    templeBg: {
      image: poster({ title: '', line: '', things: [], place: 'sunset', width: 800, height: 600 }),
    },
    temple: image('classical-building', 400, 370),
    leaves: image('transparent', 800, 600),
    whiteBg: image('white', 800, 220),
    whiteBg2: image('blue panel', 746, 100),
    echelonYellow: image('yellow panel lit', 746, 100),
    whiteBg3: image('blue panel', 240, 62),
    YellowBlock: image('yellow panel lit', 240, 62),
    rightGreen: image('checkBtn', 70, 70),
    rightCircle: image('checkBtnLit', 70, 70),
    rightGrey: image('grayCheckBtn', 70, 70),
    whiteGrey: image('white panel', 760, 500),
    praise: { image: praise('History hero!', 420, 120) },
  },
  pageSounds: {
    wrongSound: { sound: effect('wrong') },
    right: said("That's right!"),
    great: said('Great!'),
    ouser: said('Awesome!'),
    biggerSoundEffect: { sound: effect('whoosh') },
    theTempleStillSmall: said('The temple is still small. Here are the cards that you missed.'),
    clickTheRightAnswer: said('Choose an answer, and click the green tick.'),
    hornSound: { sound: effect('fanfare') },
    youDidIt: said('You did it! The temple is finished!'),
    dontForget: said("Don't forget:"),
    letsRepeatYouMiss: said("Let's repeat what you missed."),
    clickItEachAnswer: said('Click each of the words.'),
    clickThatsGo: said("Click the arrow. Let's go!"),
  },
};
