/*
 * Lets the child try out instruments before the questions begin. The first press is asked for with
 * a prompt; after that a loop plays the chosen music and waits for either another instrument or
 * the arrow. The arrow is dim and not listened to until the current music has been heard to its
 * end.
 */
import { ask, pauseOnly, type Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../static-resource';

/** The child hears some instruments, as long as it likes. */
export async function chooseMusic(step: Step): Promise<void> {
  const { game } = step;
  const flash = { duration: 350 };
  game.createSprite(0, 0, table.hall);
  const instruments = table.instruments.map((record) => {
    const { x, y, img, light } = record;
    const sprite = game.createSprite(x, y, img);
    return { ...record, sprite, flasher: new TextureFlasher(game, sprite, [img.image, light.image], flash) };
  });
  const next = game.createSprite(632.62, 393.2, table.next);
  next.alpha = 0.35;
  pauseOnly(step);
  await step.say(table.welcome);

  let pressed = await ask(
    step,
    {
      say: table.clickInstrument,
      lit: instruments.map(({ flasher }) => flasher),
      remind: { lit: true },
    },
    (asking) => asking.pressed(instruments),
  );
  for (;;) {
    // All cards go back to plain first, so that only the latest choice looks pressed.
    for (const { sprite, img } of instruments) sprite.loadTexture(img.image);
    pressed.sprite.loadTexture(pressed.dark.image);
    next.alpha = 0.35;
    const { music } = pressed;
    const another = await step.run(async (playing) => {
      const heard = async () => {
        await playing.say(music);
        next.alpha = 1;
        playing.light(new TextureFlasher(game, next, [table.next.image, table.nextLight.image], flash));
        return ask(playing, { say: table.clickNext, told: 'meanwhile' }, (asking) => asking.pressed([next]));
      };
      // The instruments are open from the start of the music, so a new choice can cut it short.
      return Promise.race([heard(), playing.pressed(instruments)]);
    });
    // Instrument records carry music and the arrow's sprite doesn't, which tells the two results
    // apart.
    if (!('music' in another)) break;
    pauseOnly(step);
    pressed = another;
  }
  await step.say(table.begin);
}
