/*
 * Builds the car as a stack of pictures in one group, starting with the silver car. Each entry of
 * `earned` is an index into the accessories table and runs one round: show five parts, wait for a
 * press, lay the chosen one on top. The paint chosen in family 0 decides the colour of later
 * parts.
 */
import type { Group } from '#stage';
import { ask, type ImageEntry, otherLook, type Step } from '#flow';
import table from '../static-resource';

interface Look {
  image: string;
  /** One for each colour of the car. */
  images?: string[];
}
interface Variant {
  common: Look;
  light: Look;
  min: Look;
  isSplit?: boolean;
}

/** For each page that earned a part the child chooses one of five. Gives the car. */
export async function buildCar(step: Step, earned: number[]): Promise<Group> {
  const { game } = step;
  const car = game.add.group();
  car.add(game.createSprite(0, 0, table.defaultCar));
  // At -1 `images?.[colour]` is undefined, so a part falls back to its silver `image`. It stays so
  // if family 0 was not earned, and a family that comes before it in the list is silver too.
  let colour = -1;
  for (const family of earned) {
    const { options, choose, build } = table.accessories[family];
    await step.run(async (turn) => {
      const lookOf = ({ image, images }: Look): ImageEntry => images?.[colour] ?? image;
      const parts = options.map((option: Variant, i) => {
        const { x, y } = table.positionArr[i];
        return { option, i, sprite: turn.sprite(x, y, lookOf(option.common), { anchor: 0.5 }) };
      });
      const { option, i } = await ask(
        turn,
        { say: choose, told: 'meanwhile', remind: { times: 2 } },
        (asking) =>
          asking.pressed(parts, {
            on: 'release',
            held: ({ sprite, option }, press) => press.light(otherLook(sprite, lookOf(option.light))),
          }),
      );
      car.add(game.createSprite(0, 0, lookOf(option.min)));
      if (family === 0) colour = i;
      await turn.say(build);
    });
    await step.wait(500);
  }
  return car;
}
