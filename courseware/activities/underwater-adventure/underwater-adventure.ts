/*
 * Plays a round of the bubble game and, after a replay, a second one that ends without that
 * choice. In a round, the makers let bubbles go in cycles, the letter picker decides what they
 * show, and a press comes back through a callback that changes the score and the asked letter. The
 * makers, the gold bar and the letter picker are shared by both rounds, while score and asked
 * letter live inside one. A round's own step ends with it; the step around it lives on for late
 * bursts.
 */
import { Easing, type Sprite, type Text } from '#stage';
import { Activity, draw, film, leave, type Media, pauseOnly, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { BubbleLetters } from './parts/BubbleLetters';
import table from './static-resource';

interface Lesson {
  letters: string[];
  /** One for each of `letters`. */
  letterSounds: string[];
  /**
   * What bubbles show by chance. The asked letter need not be among these, since the letter picker
   * adds it by itself.
   */
  allLetters: string[];
  /**
   * Counts only above `LEAST`: 10 still asks for 20 points, 30 asks for 30.
   */
  maxScore?: number;
  /** Milliseconds; without it the game has no end but the full chest. */
  time?: number;
}

interface Bubble {
  picture: Sprite;
  text: Text;
}

const LEAST = 20;
const CYCLE = 5000;
const RISE = 10_000;
const GREY = '#999999';

/** Bubbles with letters rise in the sea: those that show the letter that is heard fill a treasure chest. */
export default class UnderwaterAdventure extends Activity<Lesson> {
  static media = ({ letterSounds }: Lesson): Media => ({
    sounds: [table.soundObj, letterSounds],
    images: [table.imgObj],
    videos: [table.video],
    cutOuts: [...table.silArr, table.bub],
  });

  /**
   * The cycle is as long as the row of makers, so one letter cycle takes as many bubbles as one
   * round of all five makers.
   */
  readonly #letters = new BubbleLetters(this.data.allLetters, table.silArr.length);
  #makers: SilPlayer[] = [];
  #gold!: Sprite;

  /**
   * With either list empty there would be no letter to ask for or none to put on a bubble.
   */
  protected override canPlay() {
    return this.data.letters.length > 0 && this.data.allLetters.length > 0;
  }

  protected async play(step: Step) {
    this.createSprite(0, 0, 'bg');
    this.createBubbleParticle(step);
    this.#makers = table.silArr.map(
      (name, t) =>
        new SilPlayer(this, name, { ...this.placeOf(table.bubbleMaker[t]), isLoop: false, playSpeed: 4 }),
    );
    // Made before the box, so that the box is drawn over the lower end of the bar.
    this.#gold = this.createSprite(650, 550, 'gold');
    this.createSprite(626, 525, 'box');
    pauseOnly(step);
    await step.wait(500);
    await step.say(['gatherLetterToGetTreasure', 'fillTheTreasureChest', 'hurryYouDontHaveMuchTime']);

    await this.playGame(step);
    await this.celebrate(step, {
      say: ['letsGoOrPlayAgain', 'letsGo'],
      replay: true,
      remind: { times: 1 },
    });
    // Lowers the bar for the second game, whose score starts from 0 again.
    await step.move(this.#gold, { y: 550 }, 300);
    await this.playGame(step);
    await this.celebrate(step, { say: 'clickLetsGo', remind: { times: 1 } });
  }

  private celebrate(step: Step, last: Parameters<typeof leave>[1]) {
    return step.run((end) => {
      end.sprite(400, 170, 'praise', { anchor: 0.5 });
      return leave(end, last);
    });
  }

  private async playGame(step: Step) {
    // The game gets two steps: its own, which ends with the result, and the outer one for what may
    // finish later.
    const isFull = await step.run((game) => this.startGame(game, step));
    if (isFull) await film(step, table.video);
    else await step.say(['howMuchYouGet', 'tryNextTime']);
  }

  /** Over when the chest is full (true), or the time. A bubble that bursts then still counts: `after` has it. */
  private async startGame(step: Step, after: Step): Promise<boolean> {
    const { letters, letterSounds, time = 0 } = this.data;
    // The score that fills the chest.
    const most = Math.max(LEAST, this.data.maxScore ?? 0);
    let asked = draw(letters);
    let isChanging = false;
    let score = 0;
    const soundOf = (letter: string) => letterSounds[letters.indexOf(letter)];
    await step.say(['clickTheBubbleThatShow', soundOf(asked)]);

    const idle = this.createWarning(10, (done) => {
      done();
      // Silent during a change, because `asked` still holds the old letter then.
      if (!isChanging) void step.say(['click', soundOf(asked)]).then(() => idle.start());
    });
    step.atEnd(() => idle.stop());
    idle.start();
    const greyed = new Set<Bubble>();

    // The new letter is heard after half a second and asked for after another half. Until then
    // bubbles with the old letter still count, and `isChanging` keeps a second hit from starting
    // another change.
    const chooseNewLetter = async () => {
      isChanging = true;
      const next = draw(letters);
      await step.wait(500);
      void step.say(soundOf(next), { drop: true });
      await step.wait(500);
      asked = next;
      isChanging = false;
    };
    // Whichever comes first settles the result, a full chest or the time; a later `resolve`
    // changes nothing.
    const isFull = new Promise<boolean>((resolve) => {
      const setScore = (change: 1 | -1) => {
        score = Math.max(0, score + change);
        // The bar rises as the score grows: with 20 to reach, 0 points put it at y 570, 10 at 295
        // and 20 at 20.
        void after.move(this.#gold, { y: 570 - (550 * score) / most }, 800, Easing.Elastic.In);
        // Points change by one, so the score can't jump past `most` and an exact comparison is
        // enough.
        if (score === most) resolve(true);
        else if (change > 0) this.playOneSound('bubbleExplore');
      };
      const checkRight = (bubble: Bubble) => {
        idle.start();
        if (bubble.text.text === asked) {
          void this.burst(after, bubble).then(() => setScore(1));
          if (!isChanging) void chooseNewLetter();
          // Bubbles that were wrong for the old letter may be right for the next one, so they can
          // be pressed again.
          for (const { picture, text } of greyed) {
            picture.inputEnabled = true;
            text.fill = '#000000';
          }
          greyed.clear();
          return;
        }
        bubble.text.fill = GREY;
        // A greyed bubble can't cost a second point.
        bubble.picture.inputEnabled = false;
        greyed.add(bubble);
        void step.say(['no', 'click', soundOf(asked)], { drop: true });
        setScore(-1);
      };
      this.makeBubbles(step, () => asked, checkRight);
      // Rounded up to whole seconds: 1500 becomes 2000. Without a time, only a full chest settles
      // the promise.
      if (time > 0) void step.wait(Math.ceil(time / 1000) * 1000).then(() => resolve(false));
    });
    return step.until(isFull);
  }

  /** Each maker lets a bubble go once in a cycle. */
  private makeBubbles(step: Step, asked: () => string, press: (bubble: Bubble) => void) {
    // The longest delay is 1000 and a cycle lasts 5000, so all makers of one round have started
    // before the next round begins.
    const startAnimate = () =>
      this.#makers.forEach(async (maker, t) => {
        await step.wait(table.bubbleMaker[t].delay);
        // Set anew in each round, because the makers outlive a game and the handler has to use the
        // step and callbacks of the current one.
        maker.silOptions.onStop = () => {
          maker.drawFrameById(0);
          // The asked letter is read at this moment, through a function, since it may have changed
          // while the maker was moving.
          if (!step.over) this.makeBubble(step, t, this.#letters.next(asked()), press);
        };
        maker.restart();
      });
    startAnimate();
    step.every(CYCLE, startAnimate);
    step.atEnd(() => {
      for (const maker of this.#makers) maker.stop();
    });
  }

  private makeBubble(step: Step, maker: number, letter: string, press: (bubble: Bubble) => void) {
    this.playOneSound('makeBubble');
    const { x, y } = this.placeOf(table.bubblePosition[maker]);
    const picture = step.sprite(x, y, 'bubble', { anchor: 0.5 });
    const style = { font: '52px Century Gothic', fontWeight: 'bolder', fill: '#000000' };
    // The letter sits inside the picture, so it rises and disappears with it.
    const text = this.add.text(0, 0, letter, style, picture);
    text.anchor.set(0.5);
    picture.inputEnabled = true;
    picture.events.onInputDown.add(() => press({ picture, text }));
    // A bubble rises for two cycles, so those of two rounds can be in the water together. One that
    // nobody pressed is removed at the top.
    void step.move(picture, { y: y - 800 }, RISE, Easing.Sinusoidal.InOut).then(() => picture.destroy());
  }

  private burst(step: Step, { picture }: Bubble): Promise<void> {
    // The place is read before the bubble is destroyed, and the burst is then put there. As the
    // bubble goes at once, it can't be pressed twice.
    const { x, y } = picture;
    picture.destroy();
    return step.until(
      new Promise<void>((resolve) => {
        const onStop = () => {
          resolve();
          burst.destroy();
        };
        const burst = new SilPlayer(this, table.bub, { isLoop: false, playSpeed: 3, onStop });
        burst.scale.set(0.4);
        // Comes after the scaling, because the offset is taken from the burst's size on the
        // screen.
        burst.position.set(x - 0.8 * burst.width, y - 0.8 * burst.height);
        burst.start();
      }),
    );
  }

  /** Small bubbles without letters rise all the time. */
  private createBubbleParticle(step: Step) {
    // One starts every 250 ms and rises for 18 seconds, so about 72 are there at a time; each is
    // destroyed at the top to keep the number from growing.
    step.every(250, () => {
      const bubble = this.createSprite(this.util.rndInt(800), 630, 'bubble');
      bubble.scale.set(0.1 + this.util.rndInt(100) / 1000);
      this.world.setIndex(bubble, 1); // right before the background
      void step.move(bubble, { y: -350 }, 18_000, Easing.Sinusoidal.InOut).then(() => bubble.destroy());
    });
  }

  /**
   * Turns fractions of the canvas into pixels: x 0.5 on a canvas 800 wide is 400.
   */
  private placeOf({ x, y }: { x: number; y: number }) {
    return { x: x * this.width, y: y * this.height };
  }
}
