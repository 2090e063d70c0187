/*
 * Lets the child build a picture of the pond by choosing one kind of water and one of sky, and
 * checks the pair together. Each Side holds the choices still in play and the current pick; a
 * Choice points back to its Side, so one press tells which half of the picture to change. makePond
 * loops over picking and checking until judge has marked both sides solved. Since judge takes a
 * wrong choice out for good, the third check succeeds at the latest.
 */
import { ask, pauseOnly, prompt, type Step, write } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import table from '../static-resource';
import { BLACK, BLUE, bold, type SimileLesson } from './lesson';

interface Choice {
  sprite: SpriteNew;
  images: string[];
  /** What it adds to the picture. */
  layer: string;
  side: Side;
  isRight: boolean;
}

interface Side {
  left: Set<Choice>;
  chosen?: Choice;
  isSolved?: boolean;
}

const [PLAIN, LIT, OUT] = [0, 1, 2];

/** The child makes the picture that a simile paints: from three kinds of water and three of sky. */
export async function makePond(step: Step, { wordIntroduce4 }: SimileLesson): Promise<void> {
  const { game } = step;
  const { clickSFX, incorrectSFX2, checkButton, checkButtonHi } = table;
  pauseOnly(step);
  game.createSprite(0, 0, table.curtain);
  // The order of creation is the order of depth: skies lie behind the shore, and waters in front
  // of it but behind the castle. The groups start empty and hold these places for layers added
  // later.
  const skies = game.add.group();
  game.createSprite(0, 0, table.shore);
  const waters = game.add.group();
  game.createSprite(0, 0, table.pondScene_Castle);
  const banner = step.own(game.add.group());
  banner.add(game.createSprite(0, 280, table.banner));
  const { words } = write(step, wordIntroduce4, { x: 100, y: 380 }, bold(45), banner);
  await step.say(table.createAPicture);
  for (const word of words) word.fill = BLUE;
  await step.say(table.pondLikeMirror);
  for (const word of words) word.fill = BLACK;

  const panel = step.own(game.add.group());
  panel.x = -340;
  const add = (x: number, y: number, look: string) => panel.add(game.createSprite(x, y, look));
  add(0, 0, table.sideScroll.image);
  add(70, 36, table.smallThoughtBubble.image);
  add(128, 44, table.mirror.image).scale.set(0.18);
  add(164, 160, table.divider.image).scale.set(0.8);
  const check = add(130, 436, checkButton.image);
  const sideOf = (x: number, looks: typeof table.leftElliptical, layers: string[], right: number): Side => {
    const side: Side = { left: new Set() };
    for (const [i, { image: images }] of looks.entries()) {
      const sprite = add(x, 148 + 92 * i, images[PLAIN]);
      side.left.add({ sprite, images, layer: layers[i], side, isRight: i === right });
    }
    return side;
  };
  const water = sideOf(36, table.leftElliptical, table.pondScene_Pond.image, 2);
  const sky = sideOf(178, table.rightElliptical, table.pondScene_Sky.image, 0);
  const sides = [water, sky];
  void step.move(banner, { x: -2000 }, 2000);
  await step.move(panel, { x: 0 }, 1000);
  await step.wait(1000);

  // start lights the choices still in play; stop puts each back, keeping the current pick lit. A
  // choice that has gone out is no longer in left, so neither touches it.
  const light = ({ left }: Side) => ({
    start: () => show(left, LIT),
    stop: () => {
      for (const choice of left) show([choice], choice.side.chosen === choice ? LIT : PLAIN);
    },
  });
  const say = [
    table.pondLikeMirror,
    table.chooseThe,
    table.water,
    table.and,
    table.sky,
    table.makeImageAuthorWants,
  ];
  const lit = [
    { with: table.water },
    light(water),
    { with: table.and },
    { with: table.sky },
    light(sky),
    { with: table.makeImageAuthorWants },
  ];
  const told = { say, lit, remind: { times: 2, lit: true } };
  await prompt(step, told);

  while (sides.some(({ isSolved }) => !isSolved)) {
    await ask(step, { ...told, told: 'onRequest' }, async (asking) => {
      for (;;) {
        const open = sides.flatMap((side) => (side.isSolved ? [] : [...side.left]));
        // A solved side keeps its chosen, so after one right half only the other needs a new pick.
        // Until both have one, the button is not among the things that can be pressed.
        const isReady = sides.every(({ chosen }) => chosen);
        check.loadTexture((isReady ? checkButtonHi : checkButton).image);
        const pressed = await asking.first<Choice | SpriteNew>(
          (choosing) => choosing.pressed(open),
          (checking) => checking.pressed(isReady ? [check] : []),
        );
        if (!('side' in pressed)) return;
        void asking.say(clickSFX);
        const { side, layer } = pressed;
        side.chosen = pressed;
        light(side).stop();
        // Earlier layers stay beneath; the new one goes on top of its group.
        (side === sky ? skies : waters).add(game.createSprite(0, 0, layer));
      }
    });
    check.loadTexture(checkButton.image);
    for (const side of sides) judge(side);
    if (sides.some(({ isSolved }) => !isSolved)) await step.say(incorrectSFX2);
  }
  panel.destroy();
  await step.say([table.correctSFX, table.goodJob, table.createdImageOfPond]);
}

/** Of a side with the right choice the others go out, else the wrong choice. */
function judge(side: Side): void {
  const { left, chosen } = side;
  if (side.isSolved || !chosen) return;
  side.isSolved = chosen.isRight;
  // With a right pick the two sides of the test differ for the others: calm water puts out wavy
  // and muddy. With a wrong one they differ only for the pick itself: wavy goes out, muddy and
  // calm stay.
  const out = [...left].filter((choice) => (choice === chosen) !== chosen.isRight);
  show(out, OUT);
  for (const choice of out) left.delete(choice);
  if (!chosen.isRight) side.chosen = undefined;
}

function show(choices: Iterable<Choice>, look: number): void {
  for (const { sprite, images } of choices) sprite.loadTexture(images[look]);
}
