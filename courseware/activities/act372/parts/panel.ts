/*
 * Builds a panel with a picture, a text or both over the darkened page and resolves when its close
 * button is pressed. Shade and panel belong to the given step and go with it. A text with a sound
 * is spoken at once; a picture without text speaks only when it is pressed.
 */
import type { Step } from '#flow';
import '#framework/richtext/PhaserRichText';
import { Layout } from '#framework/util/layout';
import type { DisplayObject } from '#stage';
import table from '../static-resource';

/** What a mark on the page explains. */
export interface Annotation {
  x: number;
  y: number;
  position?: keyof typeof table.mark;
  image?: string;
  /** Escaped HTML. */
  text?: string;
  sound?: string;
}

const STYLE = { font: 'Century Gothic', fontSize: '26px', fill: table.color.normal };

/** Lies over the page until it is closed. */
export async function createPanel(step: Step, { image, text, sound }: Annotation): Promise<void> {
  const { game } = step;
  const { width, height } = game;
  const shade = step.own(game.add.graphics());
  shade.beginFill(0, 0.4).drawRect(0, 0, width, height).endFill();
  shade.inputEnabled = true; // no press goes through it

  const panel = step.own(game.add.group());
  const ground = panel.add(game.createSprite(0, 0, table.popup));
  panel.position.set((width - ground.width) / 2, (height - ground.height) / 2);
  const middle = ground.width / 2;
  // `others` are further things that say the same when pressed. The returned `say` lets the caller
  // start the sound without a press.
  const speak = (kind: 'blueSpeaker' | 'optionSpeaker', x: number, y: number, ...others: DisplayObject[]) => {
    const speaker = panel.add(game.util.createSpeakerAnimationBtn(x, y, kind));
    const say = (saying: Step) => saying.say(sound, { lit: [speaker.talk] });
    step.whenPressed([speaker, ...others], (_, press) => say(press));
    return { speaker, say };
  };

  let below = 0;
  if (image) {
    const frame = panel.add(game.createSprite(middle, height / 2, table.wrap, { anchor: 0.5 }));
    // With the frame of 520 by 400 this is 54 + 260 = 314. The frame then spans 114 to 514, and
    // `below` is 514 too, so the text starts at its lower edge.
    if (text) frame.y = 54 + frame.width / 2;
    below = frame.height + 114;
    const layout = new Layout(game);
    const fitted = layout.setImageScale(step.sprite(0, 0, image), 480, 360, '#ffffff');
    const picture = panel.add(layout.setImageRadious(step.own(fitted), 10));
    picture.position.set(frame.x - picture.width / 2, frame.y - picture.height / 2);
    if (sound && !text)
      speak('blueSpeaker', picture.x + picture.width - 40, picture.y + picture.height - 36, picture);
  }
  if (text) {
    const written = game.add.richtext(0, 0, text, STYLE, panel);
    written.maxwidth = 780;
    const top = image ? below : height / 2 - written.height / 2 - 40;
    written.position.set(middle - written.width / 2, top);
    if (sound) {
      const { speaker, say } = speak('optionSpeaker', 0, top, written);
      // Speaker and text are centred as one row: widths of 40 and 400 around a middle of 470 put
      // the speaker at 240 and the text at 300.
      speaker.x = middle - (speaker.width + 20 + written.width) / 2;
      written.x = speaker.x + speaker.width + 20;
      void say(step);
    }
  }
  const close = panel.add(game.createSprite(0, 10, table.close));
  close.x = ground.width - close.width - 10;
  await step.pressed([close]);
}
