import { atlas, effect, picture, say } from '#framework/media';

type Point = readonly [x: number, y: number];

interface Target {
  /** Its frames, by their names. */
  atlas: string;
  frames: string[];
  /** The middle of its picture. */
  place: Point;
  /** Where a throw at it lands. */
  aim: Point;
  /** What counts as a hit: x and y in turn. */
  outline: number[];
}

export interface Show {
  bg: { image: string };
  /** What is thrown, with the place where it waits. */
  thrown: { image: string };
  targets: Target[];
  opens: { sound: string };
  hit: { sound: string };
  miss: { sound: string };
  /** Darts fly in an arc, stay where they land, and a target breaks only once. */
  isDart: boolean;
}

/** Corners around a place, as far from it as `radii` say in turn. */
const around = ([x, y]: Point, count: number, ...radii: number[]) =>
  Array.from({ length: count }, (_, i) => {
    const angle = (2 * Math.PI * i) / count - Math.PI / 2;
    const radius = radii[i % radii.length];
    return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)].map(Math.round);
  }).flat();

function target(name: string, size: number, looks: string[], place: Point, aim: Point, outline: number[]) {
  const frames = looks.map((_, i) => `${name}0${i}`);
  const named = Object.fromEntries(frames.map((frame, i) => [frame, looks[i]]));
  return { atlas: atlas(named, size, size), frames, place, aim, outline };
}

const star = (i: number, x: number, y: number) => {
  const looks = ['star', 'glowingStar', 'star', 'glowingStar', 'star', 'star', 'glowingStar'];
  return target(`star${i}-`, 156, looks, [x, y], [x, y], around([x, y], 10, 76, 40));
};
const NOSE: Point = [404, 310];
const noseLooks = [
  'clownNose',
  'glowingNose',
  'clownNose',
  'glowingNose',
  'clownNose',
  'glowingNose',
  'clownNose',
];

const balloon = (i: number, colour: string, x: number, y: number) => {
  const looks = ['PartyBalloon', 'WideBalloon', 'Burst', 'Burst', 'Bang', 'Rag'].map((look) => colour + look);
  return target(`balloon${i}-`, 156, looks, [x, y], [x - 4, y - 30], around([x, y], 22, 68));
};

/** The stalls of the carnival: a clown whose nose can be hit, and balloons for darts. */
export const shows: readonly [clown: Show, balloons: Show] = [
  {
    bg: { image: picture('clownFairstall', 800, 600) },
    thrown: { image: picture('handkerchief', 120, 120) },
    targets: [
      star(0, 173, 118),
      star(1, 625, 118),
      star(2, 175, 450),
      star(3, 625, 450),
      target('nose', 92, noseLooks, NOSE, NOSE, around(NOSE, 20, 50)),
    ],
    opens: { sound: say('Look at the clown! Throw the handkerchief: click a star or his nose.') },
    hit: { sound: effect('star') },
    miss: { sound: effect('whoosh') },
    isDart: false,
  },
  {
    bg: { image: picture('balloonFairstall', 800, 600) },
    thrown: { image: picture('dart', 90, 90) },
    targets: [
      balloon(0, 'red', 195, 120),
      balloon(1, 'blue', 612, 120),
      balloon(2, 'green', 195, 406),
      balloon(3, 'purple', 612, 406),
      balloon(4, 'orange', 404, 262),
    ],
    opens: { sound: say('Look at the balloons! Throw a dart: click a balloon.') },
    hit: { sound: effect('boom') },
    miss: { sound: effect('hit') },
    isDart: true,
  },
];
