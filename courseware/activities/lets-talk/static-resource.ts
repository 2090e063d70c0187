/*
 * Gathers the fixed pictures, sounds and opening clip of an activity, together with a closed path
 * computed once when the module loads. The path runs through the corners in their order and comes
 * out as one flat list, x and y in turn.
 */
import { clip, picture, say } from '#framework/media';
import { praise } from '../praise';

/** Corners of a smooth loop around the camera, with 25 steps from one to the next. */
const CONTROL_POINTS =
  `163,206 165,204 168,202 170,200 173,198 175,196 178,195 181,193 185,192 189,191 193,190 197,190
199,191 202,192 205,192 208,192 211,191 213,192 215,192 217,193 219,193 220,193 220,190 221,187 222,185 223,184 225,180
226,178 236,170 272,166 308,170 320,188 350,192 374,204 382,230 384,284 382,340 368,368 330,378 272,380 214,378 176,368
162,340 160,284 160,230`
    .split(/\s/)
    .map((point) => point.split(',').map(Number));
/**
 * Raising it makes the list longer in proportion: each corner adds 25 points, which are 50
 * numbers.
 */
const STEPS = 25;

/**
 * Catmull-Rom curve for one axis: t = 0 gives `from` and t = 1 gives `to`, while the outer two
 * shape the bend. With 163, 163, 165, 168 and t = 0.2 it gives 163.256.
 */
const spline = (before: number, from: number, to: number, after: number, t: number) =>
  0.5 *
  (2 * from +
    (to - before) * t +
    (2 * before - 5 * from + 4 * to - after) * t ** 2 +
    (3 * from - before - 3 * to + after) * t ** 3);

/** The first one also stands before itself. */
const pointAt = (i: number) => CONTROL_POINTS[Math.max(0, i) % CONTROL_POINTS.length];

export default {
  graphicPositions: CONTROL_POINTS.flatMap((_, i) =>
    Array.from({ length: STEPS }, (_step, k) =>
      [0, 1].map((axis) => {
        // Past the last corner the index wraps to 0 and 1, which closes the loop.
        const [before, from, to, after] = [i - 1, i, i + 1, i + 2].map((at) => pointAt(at)[axis]);
        // k / STEPS ends at 0.96, so the next corner isn't listed twice.
        return Math.fround(spline(before, from, to, after, k / STEPS));
      }),
    ).flat(),
  ),
  imageObj: {
    tbg: picture("Let's talk! bg", 800, 600),
    bg: picture('livingRoomBg', 800, 600),
    screen: picture('yellowFrame', 270, 200),
    camera: picture('camera', 190, 190),
    praise: praise('Great talking!', 420, 270),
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
