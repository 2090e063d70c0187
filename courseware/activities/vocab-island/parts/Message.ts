/*
 * Runs the last part of the lesson, in which the child writes a message about one drawn word.
 * Writing and a form with three boxes to tick take turns: "No" on the form leads back to writing,
 * and "Yes" with all boxes ticked leads to the beach, where the bottle is sent off. The words, the
 * submit button and the speaker belong to the game and stay through these turns, while the
 * textarea and the form belong to the step of their turn. The word is drawn in the constructor, so
 * the roulette merely shows a result that is already fixed.
 */
import type { Text } from '#stage';
import { ask, draw, film, fit, leave, otherLook, pagePanel, pauseOnly, prompt, type Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../static-resource';
import type { Lesson, default as VocabIsland } from '../vocab-island';

const { imgSource: images, soundSource: sounds, videoSource: videos } = table;
const FONT = Constant.DEFAULT_FONT;
const GREEN = '#00FF7F';
const BLACK = '#000';
/**
 * Four places, row by row: (300, 130), (500, 130), (300, 180), (500, 180). `canPlay` of the
 * activity relies on this number when a lesson brings no positions.
 */
const PLACES = [130, 180].flatMap((y) => [300, 500].map((x) => ({ x, y })));
/**
 * The words are written at size 34, so this scale makes the chosen one look like size 50.
 */
const CHOSEN = { x: 400, y: 150, scale: 50 / 34 };
const TEXT = { x: 200, y: 220, width: 400, height: 180 };
const TURN = 200;
const ROULETTE = 1000;
/** The three boxes to tick. */
const CHECKS = [245, 275, 305].map((y) => ({ x: 305, y }));
const ASK_AGAIN = 20;

/** The child writes a sentence with one of the new words. Nobody reads it: it goes into the sea. */
export class Message {
  readonly #game: VocabIsland;
  readonly #words: Text[];
  readonly #drawn: Text;
  readonly #submit: SpriteNew;
  #speaker?: SpriteNew;

  constructor(game: VocabIsland, { pages, position }: Lesson) {
    this.#game = game;
    game.createSprite(0, 0, images.paperBg);
    const style = { fontSize: 34, fontWeight: 'bold', fill: BLACK, font: FONT };
    // One text for each page, in the same order. There has to be a place for each of them, or
    // reading x and y fails.
    this.#words = pages.map(({ word }, i) => {
      const { x, y } = (position ?? PLACES)[i];
      const text = game.add.text(x, y, word, style);
      text.anchor.set(0.5);
      return text;
    });
    this.#drawn = draw(this.#words);
    this.#submit = game.createSprite(400, 540, images.submit1, { anchor: 0.5 });
    this.#submit.scale.set(0.8);
  }

  async play(step: Step) {
    pauseOnly(step);
    // Only the first turn has the roulette and the long instructions; after a "No" the child gets
    // a short reminder.
    for (let isFirst = true; ; isFirst = false) {
      await step.run((writing) => this.write(writing, isFirst));
      // The button may be pressed in the middle of the roulette or the fading, so the words are
      // brought to their final state before the form covers them.
      this.#settle();
      // Hidden while the form is open and shown again when the child goes on writing.
      this.#submit.visible = false;
      if (await step.run((form) => this.writeFrom(form))) break;
      this.#submit.visible = true;
    }
    await step.screen((beach) => this.send(beach));
  }

  /** Until the button is pressed. */
  private write(step: Step, isFirst: boolean): Promise<unknown> {
    addTextarea(step);
    const say = sounds.writeTheNewSentenceUsingTheWord;
    // The press and the instructions run side by side, so the child may submit before everything
    // has been said.
    return step.first<unknown>(
      (writing) => writing.pressed([this.#submit]),
      async (telling) => {
        if (isFirst) await this.wordFlasher(telling);
        else void prompt(telling, { say, told: 'meanwhile' });
        // In the first turn the box is already there, as `wordFlasher` made it; after an early
        // press it is made here.
        const speaker = this.createLeftBox();
        telling.whenPressed([speaker], (_, press) => press.say(sounds.rememberUseTheWord), {
          held: (_, press) => press.light(otherLook(speaker, images.speaker)),
        });
        // Never settles: if the instructions could finish, `first` would end the writing without a
        // press.
        return new Promise(() => {});
      },
    );
  }

  /** A roulette draws the word to write about. */
  private async wordFlasher(step: Step) {
    const say = sounds.writeTheNewSentenceUsingTheWord;
    await step.say([sounds.nowWriteOwnMessageInTheBottle, say]);
    await prompt(step, { say, told: 'onRequest' });
    // The sound and the lights start together, and the word moves when both are done.
    await Promise.all([step.say(sounds.kakaka), this.roulette(step)]);

    const others = this.#words.filter((word) => word !== this.#drawn);
    const { x, y, scale } = CHOSEN;
    // In the same two seconds the drawn word grows and moves to the middle, and the others fade
    // out.
    await Promise.all([
      step.move(this.#drawn, { x, y }, 2000),
      step.move(this.#drawn.scale, { x: scale, y: scale }, 2000),
      ...others.map((word) => step.move(word, { alpha: 0 }, 2000)),
    ]);
    this.createLeftBox();
    await step.say(sounds.whenYouFinishDoubleClickTheCheckerBar);
    const looks = [images.submit1.image, images.submit2.image];
    await step.say(sounds.makeSureThreeThingsAndClickHere, {
      lit: [new TextureFlasher(this.#game, this.#submit, looks, { duration: 500 })],
    });
  }

  /** Lights the words in turn, always to the end of the row. */
  private async roulette(step: Step) {
    // Enough full rounds for at least a second: three words take 600 ms a round, so there are two
    // rounds, 1200 ms in all. A single word gets five.
    const rounds = Math.ceil(ROULETTE / (TURN * this.#words.length));
    for (let round = 0; round < rounds; round++)
      for (const word of this.#words)
        await step.run((turn) => {
          turn.light(otherLook(word, { fill: GREEN }));
          return turn.wait(TURN);
        });
    // The turns end on the last word, whichever was drawn, so the drawn one is now shown by
    // flashing.
    await step.run((flashing) => {
      flashing.light(new TextColorFlasher(this.#game, this.#drawn, [BLACK, GREEN], { duration: 300 }));
      return flashing.wait(800);
    });
  }

  /** The drawn word stands alone, also when nobody waited for it. */
  #settle() {
    for (const word of this.#words) word.alpha = word === this.#drawn ? 1 : 0;
    const { x, y, scale } = CHOSEN;
    this.#drawn.position.set(x, y);
    this.#drawn.scale.set(scale);
  }

  /** Reminds of the word. */
  private createLeftBox(): SpriteNew {
    // Made once and then reused, since both the instructions and each turn of writing ask for it.
    if (this.#speaker) return this.#speaker;
    this.#game.createSprite(0, 440, images.speakerBox).scale.set(0.8);
    this.#speaker = this.#game.createSprite(80, 504, images.speaker_hi, { anchor: 0.5 });
    this.#speaker.scale.set(0.3);
    return this.#speaker;
  }

  /** Asks whether the message is ready. */
  private async writeFrom(step: Step): Promise<boolean> {
    // Resolves to true when the message may be sent and to false when the child wants to go on
    // writing. All parts of the form belong to its step, so a later form starts with empty boxes.
    const { reac, from, box, yesbtn1, yesbtn2, nobtn1, nobtn2, click } = images;
    pauseOnly(step);
    step.sprite(0, 0, reac, { alpha: 0.4 });
    step.sprite(400, 300, from, { anchor: 0.5 });
    const asked = 'Are you ready to send this to\nyour teacher?';
    step.own(
      this.#game.add.text(230, 95, asked, { fontSize: 24, fontWeight: 'bold', fill: BLACK, font: FONT }),
    );
    step.sprite(400, 260, box, { anchor: 0.5 });
    const yes = this.createButton(step, 410, yesbtn1, 'Yes,send to teacher');
    const no = this.createButton(step, 490, nobtn1, 'No,keep working');
    const flash = (button: SpriteNew, ...looks: { image: string }[]) =>
      new TextureFlasher(
        this.#game,
        button,
        looks.map(({ image }) => image),
        { duration: 500 },
      );
    await step.say([sounds.shan1, sounds.shan2], { lit: [flash(yes, yesbtn1, yesbtn2)] });
    await step.say(sounds.shan3, { lit: [flash(no, nobtn1, nobtn2)] });

    // Each entry pairs an invisible tick with its line of text, so a press on either one counts
    // for the box.
    const checks = table.checks.map((check, i) => {
      const { x, y } = CHECKS[i];
      const style = { fontSize: 17, fontWeight: 'bold', fill: BLACK, font: FONT };
      const line = fit(step.own(this.#game.add.text(x + 22, y, check, style)), 250);
      line.anchor.set(0, 0.5);
      return [step.sprite(x, y, click, { anchor: 0.5, alpha: 0 }), line];
    });
    // The tick's alpha is the only record of the box: 0 becomes 1, and a second press makes it 0
    // again.
    step.whenPressed(checks, ([tick]) => (tick.alpha = 1 - tick.alpha));
    const say = sounds.makeSureSentenceThenClickTheGreenButton;
    // "Yes" with a box still empty goes round again, and this time the instruction is spoken while
    // the buttons already work. The ticks belong to the form and not to `asking`, so they stay.
    for (let told: 'onRequest' | 'meanwhile' = 'onRequest'; ; told = 'meanwhile') {
      const remind = told === 'onRequest' ? { after: ASK_AGAIN, times: 1 } : undefined;
      const pressed = await ask(step, { say, told, remind }, (asking) => asking.pressed([yes, no]));
      // Comes before the check of the boxes, because going back needs no ticks.
      if (pressed === no) return false;
      if (checks.every(([tick]) => tick.alpha)) return true;
    }
  }

  private createButton(step: Step, y: number, look: { image: string }, caption: string): SpriteNew {
    const button = step.sprite(400, y, look, { anchor: 0.5 });
    const style = { fontSize: 38, fontWeight: 'bold', fill: '#fff', font: FONT };
    this.#game.add.text(0, 0, caption, style, button).anchor.set(0.5);
    // The caption is inside the button and shrinks with it: size 38 looks like about 23.
    button.scale.set(0.6);
    return button;
  }

  /** The sea takes the bottle. */
  private async send(step: Step) {
    await film(step, videos.boardUp.video);
    const sand = this.#game.createSprite(0, 0, images.bottleSand);
    // Not awaited, because the picture of the sand has to change while the wave is running, so
    // that the bottle seems to be carried off.
    void this.#game.highTide(step);
    await step.wait(1600);
    sand.loadTexture(images.emptySand.image);
    await step.wait(1000);
    this.#game.createSprite(400, 130, images.praise, { anchor: 0.5 });
    await leave(step, { say: sounds.clickLetsGo });
  }
}

/** A place to write, over the canvas. */
function addTextarea(step: Step) {
  const text = document.createElement('textarea');
  // Fills the panel completely; `border-box` keeps padding and border inside the 100%, so the box
  // doesn't stick out.
  Object.assign(text.style, {
    display: 'block',
    boxSizing: 'border-box',
    width: '100%',
    height: '100%',
    padding: '12px',
    font: 'inherit',
    border: '3px solid #3f7fd6',
    borderRadius: '12px',
    resize: 'none',
  });
  pagePanel(step, TEXT).append(text);
}
