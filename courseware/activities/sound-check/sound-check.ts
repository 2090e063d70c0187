/*
 * Takes the words one after another: a door closes, the picture behind it is changed, the door
 * opens, and the child presses one flashing button for each sound. A single button is open at a
 * time, from left to right, so there is no wrong answer to deal with. After the last sound the
 * word is played once more, whole and in parts. The buttons, the picture and the door are made
 * once and used again for every word, so each button gets its plain texture back after its sound.
 */
import type { Sprite } from '#stage';
import { Activity, ask, leave, type Media, otherLook, pauseOnly, SoundRow, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table, { sil } from './static-resource';

interface Word {
  img: string;
  sound: string;
  /** One for each sound of the word. */
  ssound: string[];
}

interface Lesson {
  info: Word[];
}

/**
 * The number of buttons made in `createUI`; a word with more sounds would find no button for the
 * last ones.
 */
const MOST_SOUNDS = 5;
/** Where the lower edge of the door is. */
const DOOR = { open: 42, closed: 295 };

/** Behind a door stand things. The child presses the sounds of their words, one after another. */
export default class SoundCheck extends Activity<Lesson> {
  static media = ({ info }: Lesson): Media => ({
    sounds: [table.soundObj, info.flatMap(({ sound, ssound }) => [sound, ...ssound])],
    images: [table.imageObj, info.map(({ img }) => img)],
    cutOuts: [sil.normal, sil.wave],
  });

  #row!: SoundRow;
  #wordPic!: Sprite;
  #mask!: Sprite;
  #bgClick!: Sprite;

  protected override canPlay() {
    const { info } = this.data;
    return info.length > 0 && info.every(({ ssound: { length } }) => length > 0 && length <= MOST_SOUNDS);
  }

  protected async play(step: Step) {
    this.createUI();
    pauseOnly(step);
    await step.say(['soundCheck', 'didYouKnow']);
    for (const [index, word] of this.data.info.entries()) {
      await this.closeAndOpenMask(step, word);
      await step.run((page) => this.createNewPage(page, word, index === 0));
    }
    await this.moveDoor(step, 'closed');
    await step.say('doorDown');
    this.createSprite(400, 169, 'praise', { anchor: 0.5 });
    await step.say('greatJob');
    await leave(step, { say: 'clickLetsGo', remind: { times: 2 } });
  }

  private async closeAndOpenMask(step: Step, { img }: Word) {
    // Not awaited, so the sound of the door goes along with its movement.
    void step.say('doorDown');
    await this.moveDoor(step, 'closed');
    void step.say('doorUp');
    // The picture changes only after the door has closed, so the child does not see the exchange.
    this.#wordPic.loadTexture(img);
    await step.wait(300);
    await this.moveDoor(step, 'open');
  }

  private async createNewPage(step: Step, word: Word, isFirst: boolean) {
    await step.say(word.sound);
    // Holds for one word. The first word has reminders from the start; in later words they begin
    // once the child has asked for help, and then go on for the remaining sounds of that word.
    let isReminded = isFirst;
    for (const [i, sound] of word.ssound.entries()) {
      const button = this.#row.buttons[i];
      await step.run((turn) => {
        turn.light(this.blink(button, 300));
        // Only the very first sound of the first word has the request spoken unasked; after that
        // it is told on request.
        const told = isFirst && i === 0 ? 'first' : 'onRequest';
        const after = () => void (isReminded = true);
        // With `heard` set, the reminders wait until the request has been heard, so the flag goes
        // in negated.
        const remind = { heard: !isReminded };
        return ask(turn, { say: 'clickeHere', told, after, remind }, (asking) => asking.pressed([button]));
      });
      await this.#row.say(step, sound);
      button.loadTexture('btn1');
    }
    await this.playWholeSound(step, word);
  }

  /** The whole word, its sounds, and the word again. */
  private async playWholeSound(step: Step, { sound, ssound }: Word) {
    // The light belongs to the page's step and not to a single sound, so it stays on through the
    // whole replay.
    step.light(otherLook(this.#bgClick, { alpha: 1 }));
    await step.say(sound);
    for (const [i, part] of ssound.entries()) {
      const button = this.#row.buttons[i];
      await step.run((turn) => {
        // Blinks faster than during the questions, 200 against 300, and the child has nothing to
        // press here.
        turn.light(this.blink(button, 200));
        return this.#row.say(turn, part);
      });
      button.loadTexture('btn1');
    }
    await step.say(sound);
  }

  private blink(button: Sprite, duration: number) {
    return new TextureFlasher(this, button, ['btn2', 'btn1'], { duration, runAtFirst: false });
  }

  private moveDoor(step: Step, to: keyof typeof DOOR) {
    // The door hangs from its lower edge, so y is that edge: it travels 253 pixels, between 42 and
    // 295, in 700 milliseconds.
    return step.move(this.#mask, { y: DOOR[to] }, 700);
  }

  private createUI() {
    this.createSprite(0, 0, 'bg1');
    this.createSprite(400, 170, 'bg0', { anchor: 0.5 });
    this.#wordPic = this.createSprite(400, 170, 'logo', { anchor: 0.5 });
    // Created after the picture and before 'bg', so the door covers the picture but passes behind
    // 'bg'.
    this.#mask = this.createSprite(400, DOOR.open, 'mask', { anchor: [0.5, 1] });
    this.createSprite(0, 0, 'bg');
    const wave = (name: string) => {
      const player = new SilPlayer(this, name, { x: 240, y: 492, playSpeed: 4, autoPlay: true });
      player.ignoreChildInput = true;
      return player;
    };
    // The centres of the buttons lie at 171, 286, 401, 516 and 631.
    const buttons = [0, 1, 2, 3, 4].map((i) =>
      this.createSprite(171 + 115 * i, 415, 'btn1', { anchor: 0.5 }),
    );
    // A marked and a pressed button look the same here, and the empty list leaves out a click, so
    // only the letter sound is heard.
    const looks = { off: 'btn1', marked: 'btn2', pressed: 'btn2', click: [] };
    this.#row = new SoundRow(buttons, looks, { idle: wave(sil.normal), active: wave(sil.wave) });
    this.#bgClick = this.createSprite(400, 170, 'bgClick', { anchor: 0.5, alpha: 0 });
  }
}
