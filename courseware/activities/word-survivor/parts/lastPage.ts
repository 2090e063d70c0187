import type { Graphics } from '#stage';
import { leave, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from '../static-resource';

/** A picture to look around in. */
export interface Picture {
  bgImage: { image: string };
  /** Its frame, in place of the usual one. */
  bgImage2?: { image: string };
  sprites: HotSpot[];
}

interface HotSpot {
  /** The corners of each polygon: x and y in turn, with commas between them. */
  paths: string[];
  sound: string;
  /** An animation that plays once for each press. */
  json?: string;
  x?: number;
  y?: number;
}

const OUTLINE = { lineColor: 0xffffff, lineWidth: 5, lineAlpha: 1, fillAlpha: 0 };

/** The child may press what it sees in the picture for half a minute, or leave. */
export async function lastPage(step: Step, { bgImage, bgImage2, sprites }: Picture) {
  const { game } = step;
  game.createSprite(0, 0, bgImage);
  const spots = sprites.map((spot) => initSprite(step, spot));
  game.createSprite(0, 0, bgImage2 ?? table.state2Bg);

  await step.first<unknown>(
    (exploring) => {
      for (const { outlines, animation, sound } of spots) {
        const isBusy = () => animation?.state === Constant.START;
        exploring.whenPressed(
          [outlines],
          () => {
            if (isBusy()) return;
            animation?.restart();
            void exploring.say(sound);
          },
          {
            held: (_, press) => {
              if (isBusy()) return;
              for (const outline of outlines) outline.alpha = 1;
              press.atEnd(() => outlines.forEach((outline) => (outline.alpha = 0)));
            },
          },
        );
      }
      return leave(exploring, { say: table.explore, told: 'meanwhile', remind: { times: 3 } });
    },
    (clock) => clock.wait(30_000),
  );
  game.add.graphics().beginFill(0xffffff, 0.7).drawRect(0, 0, game.width, game.height);
}

function initSprite({ game }: Step, { paths, sound, json, x, y }: HotSpot) {
  const animation = json ? new SilPlayer(game, json, { x, y, isLoop: false, playSpeed: 3 }) : undefined;
  const outlines = paths.map((path): Graphics => {
    const corners = game.util.numArrToXYArr(path.split(',').map(Number.parseFloat));
    return Object.assign(game.util.drawPolygon(corners, {}, OUTLINE), { alpha: 0, name: 'hotSpot' });
  });
  return { outlines, animation, sound };
}
