/*
 * Describes the pictures of the basketball court and the flights of thrown balls for both spelling
 * games. Each flight is worked out as a list of points and handed to gliding together with a
 * sound. Spellball picks a throw by its key in sils, while the media of both games list them
 * through silArr.
 */
import { gliding, picture } from '#framework/media';

const part = (name: string, width: number, height: number) =>
  picture(`${name} basketballcourt`, width, height);
/**
 * The index makes the keys ball0 to ball3, which LOOKS in spellball.ts names.
 */
const COLOURS = ['orange', 'blue', 'green', 'purple'];
const RIM = { x: 585, y: 110 };
const BALL = 100;

/** A ball flies up from its line in a bow and falls to its end. Those further right fly later. */
function flight(line: number, to: { x: number; y: number }): [number, number][] {
  const from = { x: 20 + 118 * line, y: 240 };
  const [waits, flies, rests] = [2 * line, 9, 10 - 2 * line];
  const bow = Array.from({ length: flies }, (_, i): [number, number] => {
    const part = (i + 1) / flies;
    // Is 0 at the end of the flight and close to 230 halfway.
    const height = 4 * part * (1 - part) * 230;
    return [from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part - height];
  });
  const start = Array.from({ length: waits + 1 }, (): [number, number] => [from.x, from.y]);
  const fall = Array.from({ length: Math.max(1, rests) }, (_, i): [number, number] => [
    to.x,
    to.y + 70 * (i + 1),
  ]);
  return [...start, ...bow, ...fall];
}

const thrown = (count: number, to: (line: number) => { x: number; y: number }, sound: string) =>
  gliding(
    'orange ball basketballcourt',
    BALL,
    BALL,
    Array.from({ length: count }, (_, line) => flight(line, to(line))),
    24,
    sound,
  );
const sils = {
  ballIn2: thrown(2, () => RIM, 'applause'),
  ballIn3: thrown(3, () => RIM, 'applause'),
  ballIn4: thrown(4, () => RIM, 'applause'),
  ballIn5: thrown(5, () => RIM, 'applause'),
  /** They come down beside the basket. */
  ballOut: thrown(3, (line) => ({ x: 480 - 60 * line, y: 230 }), 'wrong'),
};

/** What both spelling games on the court show. */
export const court = {
  number: Array.from({ length: 10 }, (_, digit) => part(`${digit} score`, 36, 56)),
  images: {
    bg: part('hall', 800, 600),
    ...Object.fromEntries(COLOURS.map((colour, i) => [`ball${i}`, part(`${colour} ball`, BALL, BALL)])),
    lightBall: part('orange ball lit', BALL, BALL),
    boardTitle: part('heading', 110, 26),
    line: picture('whiteLine', 100, 8),
    basket: part('hoop', 140, 80),
    basketBorder: part('board', 790, 300),
    bigBorder: picture('yellowFrame', 550, 170),
  } as Record<string, string>,
  sample: { word: 'dad', letters: ['a', 't', 'd', 'l', 's', 'd', 'p', 'e'] },
  silArr: Object.values(sils),
  sils,
};
