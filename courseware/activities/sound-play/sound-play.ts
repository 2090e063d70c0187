/*
 * Runs a listening game in which each word of the lesson is one turn. After the introduction film
 * the stage is built once, and its sprites are then shared by all turns. A turn opens a shutter on
 * the picture, says the word, and compares the number of marked buttons with the number of sounds.
 * A right answer or a second miss ends the question, the needle moves on by one notch either way,
 * and the shutter closes. When the words are done, a closing film and the way out follow.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  draw,
  film,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  question,
  SoundRow,
  type Step,
} from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { sil } from '../sound-check/static-resource';
import table, { videos } from './static-resource';

interface Word {
  image: string;
  sound: string;
  /** One for each sound of the word. */
  sounds: string[];
}

interface Lesson {
  infos: Word[];
}

/**
 * Must agree with the number of buttons made in createUI, since the sounds of a word are matched
 * to buttons by index.
 */
const MOST_SOUNDS = 5;
/**
 * Heights for the shutter sprite. It is 350 tall, so at -360 it is wholly above the stage.
 */
const SHUTTER = { closed: 0, open: -360 };

/** A machine shows things. The child switches on one button for each sound of their words. */
export default class SoundPlay extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: lesson.infos.map(({ sounds }) => sounds),
    videos: [videos.introduction, ...videos.ends],
    cutOuts: [sil.normal, sil.wave],
  });

  /**
   * These fields are filled by createUI, which play calls after the introduction; nothing may use
   * them earlier.
   */
  #row!: SoundRow;
  #window!: Sprite;
  #mask!: Sprite;
  #frame!: Sprite;
  #submitBtn!: Sprite;
  #pointer!: Sprite;

  protected override canPlay() {
    const { infos } = this.data;
    // The first test is needed because every() is true for an empty list. A word without sounds
    // could not be answered by marking buttons, and a sixth sound would have no button.
    return infos.length > 0 && infos.every(({ sounds: { length } }) => length > 0 && length <= MOST_SOUNDS);
  }

  protected async play(step: Step) {
    await film(step, videos.introduction);
    this.createUI();
    for (const [index, word] of this.data.infos.entries())
      await step.run((turn) => this.startQuestion(turn, word, index === 0));
    await step.say(table.greatJob);
    await film(step, { video: draw(videos.ends), toolbar: false });
    this.createSprite(226, 178, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, remind: {} });
  }

  private async startQuestion(step: Step, word: Word, isFirst: boolean) {
    this.#row.reset();
    this.#submitBtn.loadTexture(table.submitBtn1.image);
    pauseOnly(step);
    const picture = step.own(this.add.sprite(0, 0, word.image));
    this.#window.addChild(picture);
    const { width, height } = this.#window;
    // Shrinks a large picture but does not enlarge a small one. In the 380 by 350 window the
    // limits are 305 and 275, so a 240 by 240 picture keeps scale 1 and is placed at 70, 62.5. The
    // scale must come first, because the position is worked out from the scaled size.
    picture.scale.set(Math.min(1, (width - 75) / picture.width, (height - 75) / picture.height));
    picture.position.set((width - picture.width) / 2, 7.5 + (height - picture.height) / 2);
    await this.#slide(step, 'open');
    step.whenPressed([this.#window], (_, press) => this.sayWord(press, word));
    await this.tellWord(step, word, isFirst);

    const { right } = await question(step, {
      ask: (misses) => ({
        say: table.clickOneCircleForEachSound,
        told: isFirst || misses ? 'first' : 'onRequest',
        remind: {},
      }),
      answer: async (asking, misses) => {
        // The hint about the check button comes once in a lesson, on the first try at the first
        // word.
        if (isFirst && !misses)
          await asking.say(table.whenYouveDoneClickHere, { lit: [this.#submitFlash()] });
        return this.#row.marked(asking, this.#submitBtn, (on) =>
          this.#submitBtn.loadTexture((on ? table.submitBtn2 : table.submitBtn1).image),
        );
      },
      // Only the number of marked buttons counts, not which ones: any three are right for f, i,
      // sh.
      isRight: (count) => count === word.sounds.length,
      tries: 2,
      wrong: [
        (_, judged) => this.answerWrong(judged, word),
        (_, judged) => this.clickBtnOneByOne(judged, word),
      ],
    });
    // After a second miss clickBtnOneByOne has already turned the needle, so it moves once per
    // word.
    if (right) await this.answerRight(step, word);
    // The next turn puts its picture in place before it opens the shutter, so the shutter has to
    // be shut by then.
    await this.#slide(step, 'closed');
  }

  private async tellWord(step: Step, word: Word, isFirst: boolean) {
    await this.sayWord(step, word);
    await step.say(table.say);
    await this.sayWord(step, word, isFirst ? table.clickThePictureToHere : undefined);
    await step.say(table.whatSoundInWord);
    await this.sayWord(step, word);
  }

  private async answerRight(step: Step, word: Word) {
    this.#submitBtn.loadTexture(table.submitBtn4.image);
    await step.say(table.right);
    // The turn of the needle runs beside the speech and is awaited at the end, so it is over
    // before the next word can start another.
    const turned = this.pointAnimate(step);
    await step.say([draw([table.answerRight1, table.answerRight2]), table.theseAreTheSOundsInTheWord]);
    await this.sayWord(step, word);
    this.#row.reset();
    await step.say(table.sayItWithMe);
    await this.#row.walk(step, word.sounds);
    await turned;
  }

  private async answerWrong(step: Step, word: Word) {
    await this.#refuse(step);
    await step.say(table.notQuietListenColsely);
    await this.#row.walk(step, word.sounds, { lit: false });
  }

  /** After a second miss the child presses the sounds one after another. */
  private async clickBtnOneByOne(step: Step, word: Word) {
    await this.#refuse(step);
    await step.say([table.thatsNotTheRightAnswer, table.theseAreTheSOundsInTheWord]);
    await this.sayWord(step, word);
    await step.say(table.sayItWithMe);
    for (const [i, sound] of word.sounds.entries()) {
      const button = this.#row.buttons[i];
      await step.run((turn) => {
        const looks = [table.btn1.image, table.btn3.image];
        // The flashing belongs to this inner step, which ends with the press. Only afterwards is
        // the button given its marked look, so the two do not compete for the texture.
        turn.light(new TextureFlasher(this, button, looks, { duration: 350 }));
        const isFirst = i === 0;
        const told = isFirst ? 'first' : 'onRequest';
        return ask(turn, { say: table.clickHere, told, remind: { heard: !isFirst } }, (asking) =>
          asking.pressed([button]),
        );
      });
      button.loadTexture(table.btn2.image);
      await this.#row.say(step, sound);
    }
    await this.pointAnimate(step);
  }

  /** Each word that is done turns the needle on. */
  private pointAnimate(step: Step) {
    void step.say(table.pointerSound);
    // The target is reckoned from the present angle, so two turns must not overlap. Five words
    // take the needle from -60 to 90 degrees.
    return step.move(this.#pointer, { rotation: this.#pointer.rotation + Math.PI / 6 }, 1500);
  }

  /** The frame shines while the word is heard. */
  private sayWord(step: Step, { sound }: Word, then?: { sound: string }) {
    return step.say([sound, then], { lit: [otherLook(this.#frame, { visible: true })] });
  }

  /**
   * Clears the marks as well, so that the next try counts from zero.
   */
  async #refuse(step: Step) {
    this.#submitBtn.loadTexture(table.submitBtn5.image);
    await step.say(table.button2);
    this.#submitBtn.loadTexture(table.submitBtn1.image);
    this.#row.reset();
  }

  async #slide(step: Step, to: keyof typeof SHUTTER) {
    // The sound starts before the movement and is awaited after it, so the slide ends when both
    // are done.
    const heard = step.say(to === 'open' ? table.open : table.close);
    await step.move(this.#mask, { y: SHUTTER[to] }, 500);
    await heard;
  }

  #submitFlash() {
    const looks = [table.submitBtn2.image, table.submitBtn4.image];
    return new TextureFlasher(this, this.#submitBtn, looks, { duration: 350 });
  }

  private createUI() {
    // The order of creation is the order of depth: the shutter covers the window, and the
    // machine's front lies over both.
    this.#window = this.createSprite(36, 0, table.bg0);
    this.#mask = this.createSprite(36, 0, table.mask);
    this.createSprite(0, 0, table.bg);
    const wave = (name: string) => {
      const player = new SilPlayer(this, name, { x: 240, y: 492, playSpeed: 5, autoPlay: true });
      player.ignoreChildInput = true;
      return player;
    };
    const waves = { idle: wave(sil.normal), active: wave(sil.wave) };
    this.#frame = this.createSprite(226, 178, table.bgClick, { anchor: 0.5 });
    this.#frame.visible = false;
    this.#submitBtn = this.createSprite(700.8, 399, table.submitBtn1, { anchor: 0.5 });
    // The centres run from 95.2 to 556 in steps of 115.2.
    const buttons = [0, 1, 2, 3, 4].map((i) =>
      this.createSprite(95.2 + 115.2 * i, 402, table.btn1, { anchor: 0.5 }),
    );
    const [off, marked, pressed] = [table.btn1.image, table.btn2.image, table.btn4.image];
    this.#row = new SoundRow(buttons, { off, marked, pressed, click: table.button }, waves, 0);
    this.#pointer = this.createSprite(588, 270.85, table.pointer, { anchor: 0.5 });
    this.#pointer.rotation = -Math.PI / 3;
  }
}
