/*
 * Describes the clay machine: its scenery, its speech and five themes built by one function. Each
 * theme combines a colour of clay, the animations made from it, eight small pictures and the whole
 * picture they belong to. The animations are played in the order amiObj2, amiObj1, amiObj3,
 * amiObj4, and the first three hand over to one another at matching positions.
 */
import { effect, gliding, picture, say } from '#framework/media';

const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });
type Place = [x: number, y: number];

/** The clay in four pieces, on the belt of the machine. */
const piecesOf = (colour: string, places: (piece: number) => Place[], frames: number) =>
  gliding(`${colour}Card`, 60, 100, [0, 1, 2, 3].map(places), frames);
/**
 * Where the lump of clay comes to rest in the activity. The two must agree, or the clay jumps when
 * the pieces replace it. While kneaded, neighbouring pieces take turns at 384 and 376.
 */
const HOME = { x: 352, y: 384 };
/**
 * Pieces 60 wide at 352, 412, 472 and 532 cover exactly the 240 of the whole lump.
 */
const together = (piece: number): Place => [HOME.x + 60 * piece, HOME.y];
/**
 * Pulled apart they stand at 220, 370, 520 and 670, which leaves gaps of 90.
 */
const apart = (piece: number): Place => [220 + 150 * piece, HOME.y];

/** A picture of eight things, one for each word, made of clay of one colour. */
const theme = (colour: string, name: string, things: string) => ({
  /** The clay is kneaded, pulled apart and put together; then something comes out of it. */
  silSource: {
    amiObj2: piecesOf(
      colour,
      (piece) =>
        Array.from({ length: 9 }, (_, i): Place => [together(piece)[0], HOME.y - ((piece + i) % 2 ? 8 : 0)]),
      24,
    ),
    amiObj1: piecesOf(colour, (piece) => [together(piece), apart(piece)], 36),
    amiObj3: piecesOf(colour, (piece) => [apart(piece), together(piece)], 8),
    amiObj4: gliding(
      'sparkles',
      60,
      60,
      [490, 530, 570].map((x, i): Place[] => [
        [x, 440],
        [x + 30 * (i - 1), 380],
      ]),
      16,
    ),
  },
  plasticine: shown(`${colour}Card`, 240, 100),
  images: things.split(' ').map((thing) => picture(thing, 150, 150)),
  wholePicture: shown(`whole ${things} claymachine`, 1200, 900),
  wholePictureScale: 0.35,
  sound: say(name),
});

/**
 * The order of init matters, as a lesson's type is an index into it: 0 is the garden and 1 the
 * farm, the theme that shows its word early. The blank picture toumin serves as an invisible
 * holder and as the stand-by for a page without a part.
 */
export default {
  imgSource: {
    bg: shown('back claymachine', 800, 600),
    ui: shown('front claymachine', 800, 600),
    light1: shown('silverNextBtn', 90, 90),
    light2: shown('greenNextBtn', 90, 90),
    toumin: shown('blank', 10, 10),
  },
  soundSource: {
    wordsWillStretch: said('Welcome to the clay machine! Words can stretch, like clay.'),
    sayTheSoundSlowWithMe: said('Say the sounds slowly with me!'),
    sayTheSoundSlow: said('Say the sounds slowly!'),
    sayFastByYourself: said('Now say it fast, by yourself!'),
    sayTheSoundFastWithWe: said('Say it fast with me!'),
    sayTheSoundFast: said('Say it fast!'),
    amiObj1: { sound: effect('roll') },
    amiObj3: { sound: effect('whoosh') },
    amiObj4: { sound: effect('pop') },
    look: said('Look what the machine has made!'),
    clickHereForTheNextWord: said('Click the arrow for the next word.'),
    great: said('Great!'),
    letsSeeWhatWeBuild: said("Let's see what we have built!"),
    pubabababa: { sound: effect('fanfare') },
    laostSound1: said('We have built'),
    laostSound2: said('Well done!'),
    clickLetsGo: said("Click the arrow. Let's go!"),
  },
  init: [
    theme('red', 'a garden', 'sun cloud house tree tulip dog ball cat'),
    theme('green', 'a farm', 'sun bird barn tractor cow pig hen corn'),
    theme('blue', 'the sea', 'sun cloud ship whale fish crab shell octopus'),
    theme('purple', 'the sky at night', 'moon star rocket planet alien robot comet satellite'),
    theme('orange', 'a town', 'sun airplane castle bus car bicycle girl boy'),
  ],
};
