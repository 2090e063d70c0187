import { clip, picture, say } from '#framework/media';

/** A smooth loop around the camera: a curve through these points, 25 steps from one to the next. */
const CONTROL_POINTS = Array.from({ length: 40 }, (_, i) => {
  const angle = (i / 40) * 2 * Math.PI;
  return [Math.round(272 + 78 * Math.cos(angle)), Math.round(284 + 66 * Math.sin(angle))];
});
const STEPS = 25;

const spline = (before: number, from: number, to: number, after: number, t: number) =>
  0.5 *
  (2 * from +
    (to - before) * t +
    (2 * before - 5 * from + 4 * to - after) * t ** 2 +
    (3 * from - before - 3 * to + after) * t ** 3);

const pointAt = (i: number) => CONTROL_POINTS[(i + CONTROL_POINTS.length) % CONTROL_POINTS.length];

export default {
  graphicPositions: CONTROL_POINTS.flatMap((_, i) =>
    Array.from({ length: STEPS }, (_step, k) =>
      [0, 1].map((axis) => {
        const [before, from, to, after] = [i - 1, i, i + 1, i + 2].map((at) => pointAt(at)[axis]);
        return Math.fround(spline(before, from, to, after, k / STEPS));
      }),
    ).flat(),
  ),
  imageObj: {
    tbg: picture("Let's talk! bg", 800, 600),
    bg: picture('livingRoomBg', 800, 600),
    screen: picture('yellowFrame', 270, 200),
    camera: picture('camera', 110, 110),
  },
  soundObj: {
    letsTalk: say("Let's talk!"),
    letsLearnToSay: say("Let's learn to say"),
    clickTheScreen: say('Click the screen.'),
    clickTheScreenToSeeAgain: say('Click the screen to see it again,'),
    orClickTheCameraToPractice: say('or click the camera to practice.'),
    letsPracticeSaying: say("Let's practice saying"),
    clickTheCameraToPracticeAgain: say('Click the camera to practice again,'),
    letsGo: say("or click the arrow. Let's go!"),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  firstVideo: clip("Words help us to make friends. Let's talk!"),
};
