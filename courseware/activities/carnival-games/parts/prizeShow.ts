/*
 * Runs the stall: it sets up the targets, takes one press per throw and ends with praise and the
 * way out. A press is matched against the outlines of the targets, and the result goes to one of
 * two throwers, chosen once by `isDart`. The thrower is a closure that lives through all the
 * throws, because it has to remember the cloth or the darts that have landed. Each throw is
 * awaited, so throws don't overlap.
 */
import { Easing, type Sprite } from '#stage';
import { leave, prompt, type Step } from '#flow';
import { UiDetection } from '#framework/plugins/UiDetection';
import table from '../static-resource';
import type { Show } from './shows';

/**
 * Goes with the five result sentences, which promise five throws at most.
 */
const MOST_THROWS = 5;
/**
 * Time for the whole way, however far the point is.
 */
const FLIGHT = 500;

interface Throw {
  x: number;
  y: number;
  /** Which target is hit. */
  target: number;
}

/** The child throws at the targets of a stall, once for each word that it found at once, and at least once. */
export async function prizeShow(step: Step, show: Show, count: number): Promise<void> {
  const { game } = step;
  game.createSprite(0, 0, show.bg);
  const targets = show.targets.map(({ atlas, frames, place }) => {
    const sprite = game.add.sprite(...place, atlas, frames[0]);
    sprite.anchor.set(0.5);
    sprite.addAnimation('hit', frames, 8);
    return sprite;
  });
  // Fully transparent but still pressable, so a press anywhere on the stage is a throw, also
  // beside the targets.
  const cover = game.add.graphics().beginFill(0, 0).drawRect(0, 0, game.width, game.height);
  cover.name = 'stall';
  await step.say(show.opens);

  // True while the instruction has `speaking` lit; the loop below drops a press that comes during
  // that time and waits for another.
  const told = { now: false };
  const speaking = { start: () => void (told.now = true), stop: () => void (told.now = false) };
  void prompt(step, { say: table.clickTheScreenToSeeWhatHappen, told: 'onRequest', lit: [speaking] });
  const hurl = show.isDart ? darts(show, targets) : handkerchief(step, show, targets);
  // A count of 0 still gives one throw, 3 gives three and 8 gives five.
  for (let thrown = 0; thrown < Math.max(1, Math.min(count, MOST_THROWS)); thrown++) {
    do await step.pressed([cover]);
    while (told.now);
    const { x, y } = game.input.pointer;
    // The first outline that holds the point wins; -1 means that none does.
    const target = show.targets.findIndex(({ outline }) => UiDetection.isCoordinateInPoly(x, y, outline));
    await step.run((flight) => hurl(flight, { x, y, target }));
  }
  game.createSprite(400, 300, table.praise, { anchor: 0.5 });
  await leave(step, { say: table.clickLetsGoToMoveOn });
}

/** Comes back after each throw. */
function handkerchief(show: Step, { thrown, targets, hit, miss }: Show, sprites: Sprite[]) {
  const { game } = show;
  const cloth = game.createSprite(0, 0, thrown, { anchor: 0.5 });
  // Just outside the lower right corner: with a stage of 800 by 600 and a cloth of 120, its middle
  // waits at 860, 660.
  const home = { x: game.width + cloth.width / 2, y: game.height + cloth.height / 2 };
  cloth.position.set(home.x, home.y);
  return async (step: Step, { x, y, target }: Throw) => {
    const isHit = target >= 0;
    // Said on the show's step and not awaited, so the flight begins at once and the throw need not
    // last as long as the sound.
    if (!isHit) void show.say(miss);
    // A hit goes to the target's aim, wherever inside the outline the child pressed.
    const [left, top] = isHit ? targets[target].aim : [x, y];
    await step.move(cloth, { x: left, y: top }, FLIGHT);
    cloth.position.set(home.x, home.y);
    if (!isHit) return;
    void show.say(hit);
    await played(step, sprites[target]);
  };
}

/** Each stays where it lands; those that meet in one point are fanned out. */
function darts({ thrown, targets, hit, miss }: Show, sprites: Sprite[]) {
  // Places as text, so that equal points can be counted with a plain comparison.
  const landed: string[] = [];
  const popped = new Set<number>();
  return async (step: Step, { x, y, target }: Throw) => {
    const { game } = step;
    const isHit = target >= 0;
    const [left, top] = isHit ? targets[target].aim : [x, y];
    const dart = game.createSprite(game.width, game.height, thrown);
    const heard = isHit ? undefined : step.say(miss);
    // Sideways takes the full 500, while the height takes 400 to a point 100 above the goal and
    // 100 for the drop, which bends the path into an arc.
    const across = step.move(dart, { x: left }, FLIGHT);
    await step.move(dart, { y: top - 100 }, FLIGHT - 100, Easing.Quadratic.InOut);
    await step.move(dart, { y: top }, 100, Easing.Quadratic.In);
    await across;
    const place = `${left} ${top}`;
    // Counted before this dart is added: the first in a place gets 0, the second 0.1 and the third
    // 0.2 radians.
    dart.rotation = 0.1 * landed.filter((other) => other === place).length;
    landed.push(place);
    await heard;
    // A dart at a burst balloon still flies and stays, but nothing more is heard or played.
    if (!isHit || popped.has(target)) return;
    popped.add(target);
    const sprite = sprites[target];
    await Promise.all([step.say(hit), played(step, sprite)]);
    // The first red balloon stands at y 120 with its aim at 90, so its rag ends at 190.
    await step.move(sprite, { y: top + 100 }, 50);
  };
}

const played = (step: Step, target: Sprite) =>
  step.until(new Promise<void>((resolve) => target.play('hit')?.onComplete.addOnce(() => resolve())));
