/*
 * Gives the pictures, sounds and positions of the car activity as one table, which buildCar reads
 * by key and by index. Small helpers wrap a picture or a text into an object, and `looks` and
 * `inColours` put these together into the parts to choose from. Three orders have to agree: the
 * colours, the paint options and the `images` lists.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });

/**
 * The order matters: buildCar keeps the index of the chosen paint and looks it up in the `images`
 * of later parts. Green is 2 in both, because both are made from this list.
 */
const COLOURS = ['red', 'blue', 'green', 'yellow', 'purple'];
/**
 * `common` is shown among the choices and `light` replaces it while it is held. `min` has the same
 * picture name as `common` but the size of the whole car, so buildCar can place it at 0, 0 without
 * an offset.
 */
const looks = (name: string) => ({
  common: image(name, 136, 112),
  light: image(`${name}Light`, 136, 112),
  min: image(name, 800, 600),
});

/** A part in each of the colours that the car can have. */
const inColours = (name: string) => {
  // For 'WingRoofCoolcar' this gives the looks of redWingRoofCoolcar, blueWingRoofCoolcar and so
  // on, in the order of COLOURS.
  const coloured = COLOURS.map((colour) => looks(colour + name));
  const images = (look: 'common' | 'light' | 'min') => coloured.map((one) => one[look].image);
  // Silver is used when no paint has been chosen, and matches defaultCar.
  const plain = looks(`silver${name}`);
  return {
    isSplit: true,
    common: { ...plain.common, images: images('common') },
    light: { ...plain.light, images: images('light') },
    min: { ...plain.min, images: images('min') },
  };
};

/** The centres of the five parts that can be chosen. */
const positionArr = [
  { x: 120, y: 75 },
  { x: 270, y: 75 },
  { x: 420, y: 75 },
  { x: 190, y: 200 },
  { x: 340, y: 200 },
];
/**
 * Shared by the four families after the paint, which has a sound of its own.
 */
const build = { sound: effect('ding') };

/**
 * The place in `accessories` is the number by which buildCar knows a family, and 0 has to stay the
 * paint. No family may have more options than positionArr has entries, since an option's index
 * picks its place: the fourth stands at 190, 200.
 */
export default {
  car: image('skyBg', 800, 600),
  car_logo: { image: picture('redCoolcar', 800, 600) },
  tbg: image('orangeBg', 800, 600),
  cbg: image('white', 560, 362),
  cbg_1: image('yellow', 800, 106),
  text_box: image('whitePanel', 244, 64),
  text_box_flasher: image('orangePanelLight', 244, 64),
  text_play: image('playBtn', 40, 40),
  text_play_flash: image('playBtnLight', 40, 40),
  un_check: image('checkBtnGray', 130, 70),
  check: image('checkBtn', 130, 70),
  check_flasher: image('checkBtnLight', 130, 70),
  btn: image('replayBtn', 90, 90),
  pageindex_img: image('whitePoint', 24, 24),
  true_point: image('greenPoint', 24, 24),
  false_point: image('redPoint', 24, 24),
  pageindex_img_flash: image('yellowPoint', 24, 24),
  showCarPlace: image('yellowBg', 800, 600),
  defaultCar: image('silverCoolcar', 800, 600),
  praise: { image: praise('What a cool car!', 520, 160) },
  coolCars: sound('Cool cars! Find the right words and build your own car!'),
  whichTheseWordMathPic: sound('Which of these words matches the picture?'),
  whichTheseWordMathVideo: sound('Which of these words matches the film?'),
  chooseTheWordPic: sound('Choose the word. Then click the green button.'),
  rightSound: { sound: effect('right') },
  wrongSound: { sound: effect('wrong') },
  youCanClickHere: sound("That's not it. Click here to see what the words mean."),
  clickHere: sound('Click the word that flashes.'),
  niceJob: sound('Nice job!'),
  parts0: sound('No parts this time, but your car still drives.'),
  parts1: sound('You earned one part'),
  parts2: sound('You earned two parts'),
  parts3: sound('You earned three parts'),
  parts4: sound('You earned four parts'),
  parts5: sound('You earned all five parts'),
  toActYourCar: sound('for your cool car!'),
  congratulation: sound('Congratulations!'),
  lookItOut: sound('Look at your car!'),
  engineRoars: { sound: effect('drum') },
  clickLetsGo: sound("Click the arrow. Let's go!"),
  accessories: [
    {
      options: COLOURS.map((colour, i) => ({ ...looks(`${colour}PaintCoolcar`), ...positionArr[i] })),
      choose: sound('Choose a color for your car!'),
      build: { sound: effect('whoosh') },
    },
    {
      options: ['star', 'sun', 'cookie', 'gear', 'snowflake'].map((hub) => looks(`${hub}WheelsCoolcar`)),
      choose: sound('Choose the wheels!'),
      build,
    },
    {
      options: ['dog', 'cat', 'rabbit', 'monkey', 'tiger'].map((face) => looks(`${face}DriverCoolcar`)),
      choose: sound('Who drives your car? Choose a driver!'),
      build,
    },
    {
      options: ['heart', 'rainbow', 'butterfly', 'strawberry', 'rocket'].map((sign) =>
        looks(`${sign}DoorCoolcar`),
      ),
      choose: sound('Choose a picture for the door!'),
      build,
    },
    {
      options: [
        looks('balloonRoofCoolcar'),
        inColours('WingRoofCoolcar'),
        inColours('LuggageRoofCoolcar'),
        looks('crownRoofCoolcar'),
        inColours('FlagRoofCoolcar'),
      ],
      choose: sound('Choose the last thing for your car!'),
      build,
    },
  ],
  positionArr,
};
