/*
 * Teaches the keys one after the other on a field with three blank goals. For each key the
 * instruction is spoken while the key flashes, and only then does the keyboard start to act. The
 * up and down keys really move the player, and the last lesson ends in a real shot down the lane
 * he has reached.
 */
import { pauseOnly, type Step } from '#flow';
import { keyboradInputhelp, type KeySprite } from '#framework/plugins/keyboradInputhelp';
import table from '../static-resource';
import { onKeys, wayOf } from './input';
import { createGoals, type Field, shootBall } from './shoot';

/** Shows the keys that steer: up, down, and the space bar to shoot. */
export async function learnKeys(step: Step, { red }: Field): Promise<void> {
  const { game } = step;
  pauseOnly(step);
  const goals = createGoals(step, ['', '', '']);
  const keys = step.own(new keyboradInputhelp(game));
  keys.createKeyBords(table.keyboradBg.x, table.keyboradBg.y);
  keys.keyBorad?.scale.set(0.31);
  if (keys.keyBorad) keys.keyBorad.alpha = 0.6;

  /** Until this key was pressed; the others steer meanwhile. */
  const wait = (wanted: string) =>
    step.run(
      (waiting) =>
        new Promise<void>((resolve) =>
          onKeys(waiting, async (key) => {
            // Keys pressed during a run are dropped, the wanted one too.
            if (red.isMoving) return;
            // The run is awaited before the key counts, so the next instruction finds him at rest.
            // At the edge of the field there is no way to go and the key still counts.
            if (wayOf(key)) await red.move(waiting, red.lane + wayOf(key));
            if (key === wanted) resolve();
          }),
        ),
    );
  const learn = async (wanted: string, light: KeySprite | undefined, ...told: { sound: string }[]) => {
    // Without a picture of the key its lesson is left out.
    if (!light) return;
    const { flash } = light.hoverBg;
    await step.say(told, { lit: [flash] });
    await step.run((asking) => {
      // The flashing was tied to the speech, so it is lit anew for the wait.
      asking.light(flash);
      return wait(wanted);
    });
  };

  await learn('ArrowUp', keys.up, table.firstLetsLearnHow, table.pressUpArrow);
  await learn('ArrowDown', keys.down, table.pressDownArrow);
  red.ready();
  await learn(' ', keys.space, table.pressTheSpaceBarToShoot);
  await shootBall(step, red);
  // The lane he stands in is also the index of the goal that was hit.
  goals[red.lane].sprite.loadTexture(table.ballTargetActive.image);
  await step.say(table.greatJob);
}
