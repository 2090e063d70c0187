/*
 * Gathers the pictures, sounds and mazes that are the same for every lesson. Small helpers build
 * the entries, and `maze` turns a line of wall numbers into two pictures of the same floor: a
 * plain one that `playMaze` gives to its `Floor`, and one to look at. Mazes, holes and monsters
 * are plain data; how they behave is decided in `playMaze`. Entries are found by their keys, such
 * as `imgSource.coin` and `dead.sound`, so a key can't be renamed here alone.
 */
import { cutout, effect, picture, poster, say } from '#framework/media';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });
/**
 * The index of a picture is its digit: `images[7]` shows 7.
 */
const digits = (width: number, height: number) => ({
  images: [...'0123456789'].map((digit) => picture(digit, width, height)),
});

/**
 * `person` and `personSil` are both mapped from this list, so one index gives the face and the
 * walking views of the same character. A new name has to be one that `picture` and `cutout` both
 * know.
 */
const CHARACTERS = ['dog face', 'cat face', 'rabbit face', 'panda', 'fox', 'tiger face'];

/** Side view, walking up, walking down, dropping into a hole, caught. */
const walks = (name: string) => [
  cutout(name, 62, 80),
  cutout(name, 62, 80),
  cutout(name, 62, 80),
  cutout(name, 60, 66, 14),
  cutout('dizzy', 200, 200, 14),
];

/**
 * The way into another hole of the same maze. In the mazes below the links go both ways: 1 leads
 * to 4 and 4 leads to 1.
 */
interface Hole {
  x: number;
  y: number;
  id: number;
  /**
   * Must be the `id` of a hole in the same `circleList`; if none is found, `playMaze` lets the
   * runner pass over this one.
   */
  nextid: number;
}
interface Monster {
  /** Side view, walking down, walking up. */
  monster: { json: string; image: string }[];
  x: number;
  y: number;
  /** The side view looks to the left. */
  isDao?: boolean;
}
export interface Maze {
  /** Walls in black on a white floor, and how it looks. */
  images: [walls: string, look: string];
  /**
   * The runner begins here, comes back here when it is caught, and the places for coins are worked
   * out from here.
   */
  startX: number;
  startY: number;
  circleList: Hole[];
  monsters: Monster[];
}

const hole = (id: number, x: number, y: number, nextid: number): Hole => ({ x, y, id, nextid });
const monster = (name: string, x: number, y: number, isDao?: boolean): Monster => {
  const view = cutout(name, 62, 80);
  // One view serves for side, down and up, so a monster looks the same whichever way it walks.
  // `isDao` matters for the side view: `playMaze` hands it on as `looksLeft`.
  return { monster: [view, view, view].map((id) => ({ json: id, image: id })), x, y, isDao };
};

/** The upper edge, and the counters below the maze. */
const EDGES = '0,0,800,10 0,506,800,94';

/** Walls are written as "x,y,width,height". */
function maze(walls: string, start: [x: number, y: number], circleList: Hole[], monsters: Monster[]): Maze {
  // The holes go into the garden picture only. The walls picture leaves them out, so for the
  // `Floor` a hole is not a wall.
  const holes = circleList.map(({ x, y }) => `${x},${y}`).join(' ');
  const [startX, startY] = start;
  // The numbers travel inside the picture's name, and the last word tells which kind is meant.
  // `EDGES` comes first, so every maze is closed at the top down to y 10 and from y 506 to 600.
  const images: Maze['images'] = [
    picture(`${EDGES} ${walls} mazewalls`, 800, 600),
    picture(`${EDGES} ${walls} ${holes} mazegarden`, 800, 600),
  ];
  return { images, startX, startY, circleList, monsters };
}

/**
 * Gaps between walls are the ways through. In the first maze "0,98,290,14" ends at x 290 and
 * "410,98,390,14" begins at 410, which leaves 120 pixels. Monsters may start on a wall, as this
 * one at (0, 0) does, because walls do not stop them. An empty hole list is fine: there is then
 * nothing to fall into.
 */
const map = [
  maze(
    '0,98,290,14 410,98,390,14 100,240,450,14 680,240,120,14 0,386,230,14 350,386,450,14 340,112,14,60',
    [100, 150],
    [
      hole(1, 50, 47, 4),
      hole(2, 703, 51, 3),
      hole(3, 552, 136, 2),
      hole(4, 449, 349, 1),
      hole(5, 46, 457, 6),
      hole(6, 552, 463, 5),
    ],
    [monster('calm green monster', 0, 0)],
  ),
  maze(
    '160,92,480,14 250,106,14,180 550,220,14,180 100,386,340,14 0,270,140,14 650,270,150,14 340,240,110,14',
    [100, 120],
    [hole(1, 36, 35, 3), hole(2, 764, 35, 4), hole(3, 450, 460, 1), hole(4, 764, 460, 2)],
    [monster('calm blue monster', 500, 250), monster('calm pink monster', 400, 300, true)],
  ),
  maze(
    '220,100,580,14 0,232,620,14 190,370,610,14 400,384,14,50',
    [100, 120],
    [hole(1, 50, 50, 2), hole(2, 750, 460, 1)],
    [monster('calm purple monster', 400, 100, true)],
  ),
  maze(
    '200,100,120,100 440,100,160,14 440,100,14,110 680,180,120,14 90,300,130,14 320,300,220,90 640,310,14,110 120,400,100,14',
    [100, 120],
    [],
    [monster('calm orange monster', 400, 100, true)],
  ),
  maze(
    '200,110,180,14 480,110,180,14 200,110,14,280 200,390,460,14 646,110,14,110 646,320,14,84 330,240,200,14',
    [100, 120],
    [],
    [monster('calm green monster', 550, 150)],
  ),
];

export default {
  beginTip: { sounds: [say('Listen to the words and watch the film.')] },
  chooseTheWord: sound('Choose the word that fits the film. Then click the green button.'),
  right: {
    sounds: ['Great!', 'Well done!', 'Super!', 'You got it!', 'Good job!', 'Excellent!', "That's right!"].map(
      (praise) => say(praise),
    ),
  },
  scorePlus: { sound: effect('coins') },
  wrongCheck: { sound: effect('wrong') },
  whichFixVideo: sound("That word doesn't fit the film."),
  seeAgain: sound('Click a red button to see what a word means. Then choose again.'),
  seeWordMeans: sound('Click here to see what the words mean.'),
  youEarnExtraTime: sound('This is your time for the gold! Be quick!'),
  clickLetsGo: sound("Click the arrow. Let's go!"),
  imgSource: {
    back: picture('purpleBg', 800, 600),
    mian_img: picture('white', 612, 398),
    bnt_bg: picture('whitePanel', 246, 68),
    bnt_flash: picture('yellowPanelLight', 246, 68),
    false_bnt_bg: picture('grayPanel', 246, 68),
    bnt_video1: picture('redPlayBtn', 44, 44),
    bnt_video0: picture('greenPlayBtn', 44, 44),
    play_bnt: picture('replayBtn', 90, 90),
    unsurebnt: picture('checkBtnGray', 240, 110),
    surebnt1: picture('checkBtn', 240, 110),
    surebnt2: picture('checkBtnLight', 240, 110),
    score_meun: picture('whitePanel', 136, 52),
    score_meun_light: picture('yellowPanelLight', 136, 52),
    clock: picture('timer clock', 40, 40),
    coin: picture('coin', 32, 56),
    blank_socre: picture('yellowPanel', 190, 72),
    clearing: poster({
      title: 'Your gold!',
      line: '',
      things: ['trophy'],
      place: 'night',
      width: 800,
      height: 600,
    }),
    goldHeap: picture('gold heap', 520, 520),
  },
  score_array: digits(40, 64),
  gold_array: digits(40, 56),
  person: { images: CHARACTERS.map((name) => picture(name, 80, 80)) },
  personSil: CHARACTERS.map(walks),
  banner: image('orangePanel', 800, 180),
  chooseCharactor: sound('Who runs for you? Choose a character!'),
  letsSee: {
    sounds: [say('Get the coins!'), say('Pull the runner with your finger, or use the arrow keys.')],
  },
  eat: { sound: effect('coin') },
  dead: { sound: effect('boing') },
  gameOver: sound('Time is up!'),
  reward: {
    sounds: ['Great!', 'Well done!', 'Super!', 'What a run!', 'Good job!', 'Excellent!', 'You are fast!'].map(
      (praise) => say(praise),
    ),
  },
  howMuchGold: sound('Look how much gold you got!'),
  map,
};
