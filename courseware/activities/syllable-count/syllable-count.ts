/*
 * Runs a lesson in which a word appears behind two sliding doors and the child lights one button
 * per syllable, then confirms. `play` sets up the scene, shows the film and the optional example,
 * and then runs one round per word. The doors, buttons, check button and backdrop are shared by
 * all rounds, so each round resets them before it goes on. Within a round, the state of the
 * clicking lives in the closure made by `bntClick`, which gives the question both its answer and a
 * light that closes the buttons while the task is repeated.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  draw,
  film,
  fit,
  leave,
  type Light,
  type Media,
  otherLook,
  pointOut,
  Points,
  question,
  slide,
  type Sliding,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { Layout } from '#framework/util/layout';
import table from './static-resource';

/**
 * `sounds` and `sword` run in parallel: index i is the same syllable in both, which the joint
 * counting and the written word rely on.
 */
interface Word {
  img: string;
  sound: string;
  slowSound: string;
  /** One for each syllable, as it is spoken and written. */
  sounds: string[];
  sword: string[];
}

interface Lesson {
  info: Word[];
  /** Shows how it is done; has two syllables. */
  example?: Word;
}

/**
 * `canPlay` refuses a word with more syllables than this, since its count could not be lit.
 */
const BUTTONS = 5;
const COLOURS = ['#0000FF', '#FFA500'];
/** Looks of a syllable button that waits for its press. */
const OPEN = ['open', 'on'];
/**
 * Time for one syllable in the example. It is a fixed wait and does not depend on how long the
 * sound is.
 */
const SYLLABLE = 2500;
/** As wide as a word may be between the doors. */
const WINDOW = 600;

/** A machine shows a word; the child clicks one button for each of its syllables. */
export default class SyllableCount extends Activity<Lesson> {
  static media = ({ info, example }: Lesson): Media => {
    // A missing example becomes an empty list and adds nothing; one that is given adds a single
    // word.
    const words = [...info, ...[example ?? []].flat()];
    return {
      sounds: [
        table.sounds,
        table.syllableNum,
        words.flatMap(({ sound, slowSound, sounds }) => [sound, slowSound, ...sounds]),
      ],
      images: [table.images, words.map(({ img }) => img)],
      videos: [table.video],
    };
  };

  /**
   * Left door first, then right. Depth is reckoned from them: pictures and texts go directly below
   * door 0, the celebration directly above door 1.
   */
  #doors: Sliding[] = [];
  #buttons: Sprite[] = [];
  #check!: Sprite;
  #backdrop!: Sprite;

  protected override canPlay() {
    const { info, example } = this.data;
    // A word without syllables could never be answered, because the check button ignores a count
    // of zero. Spare sounds do no harm, but each syllable needs one.
    const canCount = ({ sword, sounds }: Word) =>
      sword.length > 0 && sword.length <= BUTTONS && sounds.length >= sword.length;
    return info.length > 0 && [...info, ...[example ?? []].flat()].every(canCount);
  }

  protected async play(step: Step) {
    const { info, example } = this.data;
    // Must come first: it fills the doors, buttons and check button that the example and the
    // rounds use.
    this.createScene();
    void step.wait(2000).then(() => this.playOneSound('opening')); // the machine starts behind the film
    await film(step, table.video);
    await step.wait(1200);
    if (example) await step.run((turn) => this.exampleGame(turn, example));

    const points = new Points(this, info.length, 'red', { width: 160, height: 560, distance: 28 });
    for (const [index, word] of info.entries())
      await step.run((turn) => this.loopGame(turn, word, index, points));
    // The celebration is shown on the shut doors. It sits above them but still below the frame,
    // which was created later.
    await this.moveDoors(step, false);
    this.world.setIndex(
      this.createSprite(400, 188, 'celebration', { anchor: 0.5 }),
      this.world.children.indexOf(this.#doors[1].part) + 1,
    );
    await leave(step, { say: 'closing', flash: 'always', remind: {} });
  }

  private async exampleGame(step: Step, word: Word) {
    // The example is built for two syllables: it uses just these two buttons and later says the
    // fixed phrase "Two syllables."
    const [first, second] = this.#buttons;
    const picture = this.putBehindDoors(this.createSprite(400, 186, word.img));
    // Sets the doors shut without a slide, so that the next opening is what reveals the picture.
    for (const { part, closed } of this.#doors) Object.assign(part, closed);
    await step.say('opening');
    // Not awaited, so the doors slide while the introduction is spoken.
    void this.moveDoors(step, true);
    await step.say('exampleIntro');
    await step.say(['exampleLead', word.sound]);
    // First the machine shows it alone: each button flashes for its own syllable, 5 seconds for
    // both. The next loop has the child press the same two.
    for (const [i, button] of [first, second].entries()) {
      await step.run((turn) => {
        turn.light(this.flash(button));
        void turn.say(word.sounds[i]);
        return turn.wait(SYLLABLE);
      });
    }
    for (const [i, button] of [first, second].entries()) {
      await this.pressLit(step, button, [i ? 'secondTap' : 'firstTap', word.sounds[i]]);
      // Set after the flashing turn is over, so the button stays lit while the next one is asked
      // for.
      button.loadTexture('on');
    }
    await this.pressLit(step, this.#check, ['checkPrompt'], ['checkOff', 'checkOn']);
    await step.say(['right', 'praise', word.slowSound, table.syllableNum[1], word.sound]);
    await this.showText(step, word, picture);
  }

  private async loopGame(step: Step, word: Word, index: number, points: Points) {
    // The previous round leaves the doors open, so they are shut before the new picture is put
    // behind them.
    await this.moveDoors(step, false);
    const picture = this.showPicture(word);
    await this.moveDoors(step, true);
    await step.say(['lead', word.sound]);
    await step.wait(800);
    await step.say(word.sound);
    const task = ['countPrompt', word.sound];
    const lit = this.#buttons.map((button) => this.flash(button));
    await step.say(task, { lit });
    if (index === 0) {
      await step.say('picturePrompt', { lit: [this.flash(this.#backdrop, ['backdrop', 'backdropLight'])] });
      await step.say('checkPrompt', { lit: [this.flash(this.#check, ['checkOff', 'checkOn'])] });
    }

    // Made once per word and used for both tries; `answer` sets the count back to zero whenever a
    // try begins.
    const clicks = this.bntClick(word, picture);
    const count = word.sword.length;
    const named = table.syllableNum[count - 1];
    // After the first miss the word is repeated slowly and the child tries again; after the
    // second, `answerTip` counts it together with the child.
    const { right, misses } = await question(step, {
      ask: () => ({ say: task, told: 'onRequest', lit: [clicks.heard], remind: {} }),
      answer: clicks.answer,
      // Here `clicks` is the confirmed number, not the object of the same name above.
      isRight: (clicks) => clicks === count,
      wrong: [
        async (_, judged) => {
          this.resetButtons();
          await judged.say(['wrong', 'lead', word.sound, word.slowSound]);
          await judged.wait(1500);
          await judged.say(task);
        },
        (_, judged) => this.answerTip(judged, word, task),
      ],
      tries: 2,
      mark: (before, isRight) => points.mark(index, before, isRight),
    });
    // The praise varies only for a word that was right at the first try; one that needed a second
    // try gets the plain 'praise'.
    const praise = right && misses === 0 ? draw(['praise', 'praise2', 'praise3']) : 'praise';
    await step.say(['right', praise, word.sound, named, word.sound]);
    await this.showText(step, word, picture);
  }

  /**
   * Buttons light up from the left, and go out from the right; the check button takes the answer. While the task
   * is `heard` again all of them are closed, and what can be pressed next flashes.
   */
  private bntClick(word: Word, picture: Sprite) {
    // The number of lit buttons, counted from the left. It is the only record of the clicks; the
    // textures are drawn from it.
    let count = 0;
    let counting: Step | undefined;
    let clicking: Step | undefined;
    // Does nothing until a try begins and again after it ends, so a repeat that stops late cannot
    // let presses in.
    let open = () => {};
    const show = (unlit: 'open' | 'off' = 'open') => {
      // With a count of 2, buttons 0 and 1 are 'on' and the other three get the unlit look.
      this.#buttons.forEach((button, i) => button.loadTexture(i < count ? 'on' : unlit));
      this.#check.loadTexture(count ? 'checkOn' : 'checkOff');
    };
    const answer = (asking: Step) =>
      asking.run(
        (all) =>
          new Promise<number>((resolve) => {
            // Kept so that `heard` can hang its flashing on the running try.
            counting = all;
            open = () => {
              // The presses hang on an inner step, so a repeat of the task can end them without
              // ending the try.
              const turn = all.inner();
              clicking = turn;
              turn.whenPressed([picture], (_, press) => press.say(word.sound), {
                on: 'release',
                held: (_, press) => press.light(otherLook(this.#backdrop, 'backdropLight')),
              });
              turn.whenPressed(this.#buttons, (button, press) => {
                // Only the next unlit button or the last lit one changes the count. With 2 lit,
                // place 2 makes it 3, place 1 makes it 1, and place 0 just clicks.
                const place = this.#buttons.indexOf(button);
                if (place === count) count += 1;
                else if (place === count - 1) count -= 1;
                show();
                return press.say('tap');
              });
              // A count of zero is not accepted, so a press on the check button before any click
              // changes nothing.
              turn.whenPressed([this.#check], () => count && resolve(count));
            };
            count = 0;
            show();
            open();
            all.atEnd(() => {
              open = () => {};
              show('off'); // what was counted stays lit while it is judged
              this.#check.loadTexture('checkOff');
            });
          }),
      );

    let flashing: Step | undefined;
    const heard: Light = {
      start: () => {
        // Ends the presses first and then shows the buttons closed. `count` is left alone, which
        // is why earlier clicks survive the repeat.
        clicking?.end();
        show('off');
        flashing = counting?.inner();
        // With something counted, the check button flashes; with nothing counted yet, all the
        // syllable buttons do.
        if (count) flashing?.light(this.flash(this.#check, ['checkOff', 'checkOn']));
        else for (const button of this.#buttons) flashing?.light(this.flash(button));
      },
      stop: () => {
        // The flashing ends before the looks are drawn again from `count`; then `open` attaches
        // new presses to the same try.
        flashing?.end();
        show();
        open();
      },
    };
    return { answer, heard };
  }

  /** Counts together with the child. */
  private async answerTip(step: Step, { sounds, sword }: Word, task: string[]) {
    this.resetButtons();
    await step.say(['wrong', 'second1', 'second2']);
    // Only as many buttons as the word has syllables, each awaited in turn: for "banana" three
    // presses, each followed by its own syllable.
    for (const [i, button] of this.#buttons.slice(0, sword.length).entries()) {
      const lit = [this.flash(button, OPEN)];
      await pointOut(step, button, { say: task, told: 'onRequest', remind: {}, lit });
      button.loadTexture('on');
      await step.say(['tap', sounds[i]]);
    }
  }

  /** The word appears in writing and is read syllable by syllable. */
  private async showText(step: Step, { sword, sounds }: Word, picture: Sprite) {
    picture.destroy();
    this.resetButtons();
    await this.moveDoors(step, false);
    const style = { font: Constant.DEFAULT_FONT, fontSize: 70, fontWeight: 'bold', fill: '#000' };
    const texts = sword.map((syllable) => step.own(this.add.text(0, 120, syllable, style)));
    // Comes before the widths are added up, because the row is centred by its fitted size.
    fit(texts, WINDOW);
    // Centres the row on x = 400. Widths of 100 and 80 make 180, so the first text starts at 310
    // and the second at 410.
    let x = 400 - texts.reduce((sum, { width }) => sum + width, 0) / 2;
    for (const text of texts) {
      text.x = x;
      x += text.width;
      // Below the left door, so the shut doors hide the writing until they open.
      this.world.setIndex(text, this.world.children.indexOf(this.#doors[0].part));
    }
    await this.moveDoors(step, true);
    for (const [i, text] of texts.entries()) {
      // The two colours alternate to keep neighbours apart: in "banana" the first and third
      // syllables are blue, the second orange. A syllable keeps its colour once it has been read.
      text.fill = COLOURS[i % 2];
      await step.say(sounds[i]);
      await step.wait(500);
    }
  }

  /**
   * The caller waits for the slide, not for the sound.
   */
  private moveDoors(step: Step, isOpen: boolean) {
    this.playOneSound(isOpen ? 'doorsOpen' : 'doorsClose');
    return slide(step, this.#doors, isOpen);
  }

  /**
   * The order of creation is the order of drawing: backdrop, doors, the frame over them, then the
   * buttons. Shut, the doors meet without a gap, as the left one starts at 80 and is 344 wide,
   * which ends at 424, where the right one starts.
   */
  private createScene() {
    this.#backdrop = this.createSprite(0, 0, 'backdrop');
    const left = this.createSprite(-240, 0, 'leftDoor');
    const right = this.createSprite(640, 0, 'rightDoor');
    this.#doors = [
      { part: left, open: { x: -240 }, closed: { x: 80 } },
      { part: right, open: { x: 640 }, closed: { x: 424 } },
    ];
    this.createSprite(0, 0, 'frame');
    this.#buttons = Array.from({ length: BUTTONS }, (_, i) => this.createSprite(146 + 105 * i, 364, 'off'));
    this.#check = this.createSprite(400, 558, 'checkOff', { anchor: 0.5 });
  }

  /** Fitted on white. */
  private showPicture({ img }: Word) {
    return this.putBehindDoors(
      new Layout(this).setImageScale(this.createSprite(400, 186, img), 250, 250, '#fff'),
    );
  }

  /**
   * Expects a picture that was just created and so lies on top; moving it to the left door's index
   * pushes both doors above it.
   */
  private putBehindDoors(picture: Sprite) {
    picture.anchor.set(0.5);
    this.world.setIndex(picture, this.world.children.indexOf(this.#doors[0].part));
    return picture;
  }

  private resetButtons() {
    for (const button of this.#buttons) button.loadTexture('off');
  }

  /**
   * The default looks suit closed buttons. Buttons that wait for a press flash between the looks
   * in `OPEN`.
   */
  private flash(sprite: Sprite, looks = ['off', 'on']) {
    return new TextureFlasher(this, sprite, looks, { duration: 250 });
  }

  /**
   * Listens for the press only after the speech is over. The flashing belongs to the inner turn
   * and stops with it.
   */
  private async pressLit(step: Step, sprite: Sprite, say: string[] = [], looks = OPEN) {
    await step.run(async (turn) => {
      turn.light(this.flash(sprite, looks));
      await turn.say(say);
      await turn.pressed([sprite]);
    });
  }
}
