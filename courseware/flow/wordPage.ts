import type { Sprite } from '#stage';
import type { Sounds, Step } from './step';

export interface WordEntry {
  image: string;
  /** Its middle on the stage. */
  x: number;
  y: number;
  /** The picture in the size in which it is to be seen. */
  fit(picture: Sprite, page: Sprite): void;
  captions: string[];
  sound: Sounds;
}

export interface WordPageOptions {
  /** Pixels from the picture's middle to the captions, and their look. */
  captions: { y: number[]; fontSize: number | string };
  /** Milliseconds in which the page comes and goes. */
  slideIn: number;
  slideOut: number;
  /** Said when the page has come. */
  say?: Sounds;
  /** Milliseconds from there to the first word. */
  pause: number;
  /** Said while the page leaves. */
  bye?: Sounds;
}

const PAUSE = 1000;

/** A page slides in from the right, shows and says one word after another, and leaves again. */
export async function wordPage(
  step: Step,
  look: string,
  words: WordEntry[],
  { captions, slideIn, slideOut, say, pause, bye }: WordPageOptions,
): Promise<void> {
  await step.run(async (showing) => {
    const { game } = showing;
    const page = showing.own(game.createSprite(game.width, 0, look));
    const place = game.width - page.width;
    await showing.move(page, { x: place }, slideIn);
    await showing.say(say);
    await showing.wait(pause);
    for (const { image, x, y, fit, captions: lines, sound } of words) {
      const picture = game.createSprite(x - place, y, image, { anchor: 0.5 });
      fit(page.addChild(picture), page);
      for (const [i, line] of lines.entries()) {
        const style = { fontSize: captions.fontSize, fontWeight: 'bold', fill: '#000' };
        game.add.text(x - place, y + captions.y[i], line, style, page).anchor.set(0.5);
      }
      await showing.say(sound);
      await showing.wait(PAUSE);
    }
    void showing.say(bye);
    await showing.move(page, { x: game.width }, slideOut);
  });
}
