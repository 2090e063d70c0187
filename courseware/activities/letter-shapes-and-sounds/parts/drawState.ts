/*
 * Lets the child trace a letter stroke by stroke and resolves when the tracing is done or its time
 * is over. `traceAll` gives each stroke a turn, in which `traceOnce` moves an arrow while
 * `traceStroke` follows the finger. Strokes count from the picture's corner and are shifted to the
 * stage for arrow, markers and distances. The turns share one board and its current graphic, so a
 * stroke must be settled before the next begins.
 */
import { offer, pauseOnly, prompt, type Sounds, type Step } from '#flow';
import { Drawboard } from '#framework/plugins/Drawboard';
import { getDistance, getVectorAngle, numArrToXYArr, type Point } from '#framework/util/geometry';
import table from '../static-resource';

interface Tracing {
  picture: string;
  strokes: number[][];
  /** Which of them are dots. */
  isPointArr: boolean[];
  /** What is said of the letter: its name and its sound. */
  name: Sounds[];
  pronounce: string;
}

const PEN = { color: 0xffaa00, thickness: 20 };
/** Milliseconds for each tracing. */
const LIMIT = 45_000;
const REMINDER = 15_000;
/** Pixels from the end at which a stroke counts, and how long a line has to be. */
const NEAR = 20;
const SHORTEST = 100;
const MOST_REPLAYS = 2;

/** The child traces the letter twice, and up to two times more if it wants to. */
export async function drawState(step: Step, tracing: Tracing): Promise<void> {
  const { picture, strokes, isPointArr, name, pronounce } = tracing;
  const { game } = step;
  const board = step.own(new Drawboard(game, picture, PEN));
  board.putToCenter();
  // Read after centring, because strokes count from this corner: with (250, 100) the point (90,
  // 50) lies at (340, 150) on the stage.
  const { x, y } = board.backImage;
  // Strokes beyond the end of `isPointArr` count as lines.
  const paths = strokes.map((stroke, i) => ({
    points: numArrToXYArr(stroke),
    isDot: Boolean(isPointArr[i]),
  }));
  const onStage = (point: Point) => ({ x: x + point.x, y: y + point.y });

  /** An arrow shows the way. */
  const traceOnce = (showing: Step, { points, isDot }: (typeof paths)[number]) =>
    showing.run(async (moving) => {
      const { x, y } = onStage(points[0]);
      const arrow = moving.sprite(x, y, table.arrow, { anchor: 0.5 });
      await new Promise<void>((arrived) => {
        let at = 0;
        moving.eachFrame(() => {
          // One point a frame. The arrow has arrived when the last point is due and isn't set on
          // it: of 81 points it visits 0 to 79. A dot of two points arrives in the first frame.
          if (++at >= points.length - 1) {
            arrived();
            return;
          }
          const [from, to] = [points[at - 1], points[at]];
          const place = onStage(to);
          arrow.position.set(place.x, place.y);
          arrow.rotation = getVectorAngle({ x: to.x - from.x, y: to.y - from.y });
        });
      });
      if (!isDot) return;
      // A dot gives the arrow no way to go, so it stands at the spot with a quarter turn for half
      // a second.
      arrow.position.set(x, y);
      arrow.rotation = Math.PI / 2;
      await moving.wait(500);
    });

  /** Over when the stroke has been drawn from its start to its end. */
  const traceStroke = async (turn: Step, path: (typeof paths)[number]) => {
    const { points, isDot } = path;
    const [start, end] = [points[0], points[points.length - 1]];
    const [startPlace, endPlace] = [start, end].map(onStage);
    // Not awaited, so the child may begin while the arrow is still moving.
    void traceOnce(turn, path);
    if (!isDot) turn.sprite(endPlace.x, endPlace.y, table.endPoint, { anchor: 0.5 });
    const marker = turn.sprite(startPlace.x, startPlace.y, table.startPoint, { anchor: 0.5 });
    const isAtEnd = () => getDistance(game.input.pointer, endPlace) < NEAR;
    const { onMove, onUp } = game.input;
    let waiting: Step | undefined;
    // Resolves with the first accepted press. A refused one leaves it open, and the marker can be
    // pressed again.
    await new Promise<void>((accepted) =>
      turn.whenPressed([marker], (_, drawing) => {
        // A new try ends the reminder that the last one left behind.
        waiting?.end();
        board.drawLength = 0;
        board.begin(start);
        return new Promise<void>((over) => {
          // Closes a press, however it ended. Taking `lift` off matters after an accepted stroke,
          // or raising the finger would count as giving up.
          const stop = () => {
            onMove.remove(check);
            onUp.remove(lift);
            board.onDrawOut = () => {};
            board.end();
            over();
          };
          const check = () => {
            // A dot passes at once. A line needs the finger down, at least 100 pixels drawn and
            // fewer than 20 left to the end. The length keeps a stroke that ends close to its
            // start from being accepted on touch.
            if (!isDot && (!board.isDown || board.drawLength < SHORTEST || !isAtEnd())) return;
            stop();
            accepted();
          };
          const lift = () => {
            stop();
            refuseLater(turn, endPlace);
            waiting = turn.inner();
            void remind(waiting);
          };
          board.onDrawOut = () => {
            board.clear();
            void turn.say(table.wrongSound);
            stop();
          };
          // The step can end in mid-stroke, as when time runs out, and the listeners must then
          // leave the game's shared input too.
          drawing.atEnd(stop);
          onMove.add(check);
          onUp.add(lift);
          // Without this first check a dot would wait for the finger to move.
          check();
        });
      }),
    );
    if (isDot) {
      // The dot is a line from the touched place to itself, in the graphic's own coordinates.
      const place = board.graphic.toLocal(game.input.pointer.x, game.input.pointer.y);
      board.graphic.line(place, place, board.pen);
    }
    board.drawLength = 0;
    // The next stroke gets a graphic of its own, so that wiping a failed try spares the ink
    // accepted before.
    board.addNewGraphic();
  };

  /** An unfinished stroke goes as soon as the finger is somewhere else. */
  const refuseLater = (turn: Step, end: Point) => {
    const { onMove, onDown } = game.input;
    // Kept from now, as the board may have moved on to another graphic when `look` runs.
    const ink = board.graphic;
    const looking = turn.inner();
    const look = () => {
      // Ending it first takes both listeners off, so a single move or touch decides. Up to 20
      // pixels from the end the ink stays.
      looking.end();
      if (getDistance(game.input.pointer, end) <= NEAR) return;
      ink.clear();
      void turn.say(table.wrongSound);
    };
    onMove.add(look);
    onDown.add(look);
    looking.atEnd(() => {
      onMove.remove(look);
      onDown.remove(look);
    });
  };

  const remind = async (waiting: Step) => {
    // The loop has no exit of its own; it relies on `waiting` being ended.
    for (;;) {
      await waiting.wait(REMINDER);
      await waiting.say(table.clickHereToTraceTheLetterAgain);
    }
  };

  const sentence = [table.trace, ...name, table.andSay, pronounce].flat();
  const traceAll = async (all: Step) => {
    for (const path of paths) {
      await all.run((turn) => {
        let showing: Step | undefined;
        const show = {
          start() {
            // An inner step lets `stop` end the arrow without ending the turn.
            showing = turn.inner();
            void traceOnce(showing, path);
          },
          stop: () => showing?.end(),
        };
        void prompt(turn, { say: sentence, told: 'onRequest', lit: [show] });
        return traceStroke(turn, path);
      });
      await all.say(table.rightSound);
    }
  };
  /** False when the time was over before. */
  const inTime = (work: (tracing: Step) => Promise<unknown>) =>
    step.first(
      (tracing) => work(tracing).then(() => true),
      (clock) => clock.wait(LIMIT).then(() => false),
    );

  pauseOnly(step);
  // The first time limit also covers the demonstration and the spoken task, not just the tracing.
  let isInTime = await inTime(async (first) => {
    await first.say(pronounce);
    for (const path of paths) await traceOnce(first, path);
    await first.say(sentence);
    await traceAll(first);
  });
  // Round 0 is the second tracing, which comes unasked; rounds 1 and 2 follow a press on replay.
  // After round 2 nothing is offered, which makes four tracings the most.
  for (let replays = 0; isInTime; replays++) {
    isInTime = await inTime(async (again) => {
      // Leaves the finished letter in view for a second before it is wiped.
      await again.wait(1000);
      board.clearAll();
      await traceAll(again);
    });
    if (!isInTime || replays === MOST_REPLAYS) break;
    const say = [table.clickHereToTraceTheLetterAgain, table.orClickMoveOn];
    const pressed = await offer(step, { say, told: 'meanwhile', remind: {} }, ['replay', 'next']);
    if (pressed === 'next') break;
    await step.say(pronounce);
  }
  // A tracing cut short by the clock is wiped, while a finished letter stays.
  if (!isInTime) board.clearAll();
  pauseOnly(step);
  await step.say([...name, pronounce].flat());
}
