import { page, type Sprite } from '#stage';
import { Activity, draw, leave, type Media, pauseOnly, prompt, shuffled, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';

interface Word {
  pic: string;
  sound: string;
  /** Of the picture on its plate. */
  scale: number;
}

interface Lesson {
  words: Word[];
  /** Milliseconds from one plate to the next. */
  duration: number;
  /** Right plates that each word needs. */
  rightTimes: number;
  /** Right plates that end the game. */
  wholeRightTimes: number;
  /** Words that are played; without it all. */
  takeNumber?: number;
}

const LONGEST = 30_000;
/** Only the first ones of the shuffled words are shown beside the one that is meant. */
const OTHERS = 5;

/** Plates with pictures drop from the sky: the child catches those that show the word. */
export default class MyWordBookReview extends Activity<Lesson> {
  static media = ({ words }: Lesson): Media => ({
    sounds: [table.soundObj, table.themeArr.map(({ music }) => music), words.map(({ sound }) => sound)],
    images: [table.imgObj, words.map(({ pic }) => pic)],
  });

  readonly #theme = draw(table.themeArr);
  readonly #words = shuffled(this.data.words);
  #score = 0;
  #lastX = 0;

  protected override loadMedia() {
    super.loadMedia();
    const { bg, plate, fish, animate } = this.#theme;
    this.loadImageObj({ plate, fish, ...(bg ? { bg } : {}) });
    if (animate) this.loadSil(animate);
  }

  protected override canPlay() {
    return this.#words.length > 0;
  }

  protected async play(step: Step) {
    this.createSprite(0, 0, 'tbg');
    pauseOnly(step);
    await step.say('myWordBook');
    const { bg, animate, position, music } = this.#theme;
    if (bg) this.createSprite(0, 0, 'bg');
    this.playSoundLoop(music).play();
    if (animate) {
      const options = { ...position, playSpeed: 8, autoPlay: true };
      new SilPlayer(this, animate, options).ignoreChildInput = true;
    }
    await step.say(['itsTimeToReview', 'clickThePictureOfTheWordYouHere']);

    const words = this.#words.slice(0, this.data.takeNumber ?? this.#words.length);
    for (const [index, word] of words.entries()) {
      const isLast = index + 1 === words.length;
      await step.run((turn) => this.startGame(turn, word, { index, isLast, game: step }));
      if (isLast || this.#score < this.data.wholeRightTimes) continue;
      this.silence();
      break;
    }
    this.createSprite(400, 230, 'praise', { anchor: 0.5 });
    await leave(step, { say: 'clickLetsGo', flash: 'heard' });
  }

  /** Over when the word is complete, or its time. What flies to the column belongs to the game. */
  private async startGame(
    step: Step,
    word: Word,
    { index, isLast, game }: { index: number; isLast: boolean; game: Step },
  ) {
    const { duration, rightTimes, wholeRightTimes } = this.data;
    const others = this.#words.slice(0, OTHERS).filter((other) => other !== word);
    const candidates = [word, ...shuffled(others).slice(0, 2)];
    void prompt(step, { say: ['theWordIs', word.sound], told: 'meanwhile', remind: { idle: true } });

    const isComplete = await step.first(
      (round) =>
        new Promise<boolean>((resolve) => {
          const press = (plate: Sprite, { sound }: Word) => {
            if (sound !== word.sound) {
              void step.say(['wrongSound', word.sound]);
              return;
            }
            this.#score++;
            this.collect(game, plate);
            const isWhole = this.#score >= wholeRightTimes;
            const isEnough = isWhole || this.#score >= rightTimes * (index + 1);
            if (isEnough) resolve(true);
            if (!isWhole && !(isEnough && isLast)) void step.say(['rightSound', sound]);
          };
          round.every(duration, () => {
            const shown = page.random() < 0.2 ? word : draw(candidates);
            const plate = this.createPlate(step, shown);
            void round.pressed([plate]).then(() => press(plate, shown));
          });
        }),
      (clock) => clock.wait(LONGEST).then(() => false),
    );
    if (isComplete && !isLast && this.#score < wholeRightTimes) await step.wait(1000);
  }

  private createPlate(step: Step, { pic, scale }: Word): Sprite {
    this.#lastX = placeBeside(this.#lastX);
    const plate = step.sprite(this.#lastX, -100, 'plate', { anchor: 0.5 });
    plate.add(this.createSprite(0, 0, pic, { anchor: 0.5 })).scale.set(scale);
    void step.move(plate, { y: 700 }, 8000).then(() => plate.destroy());
    return plate;
  }

  /** A right plate flies to the column at the edge. */
  private collect(game: Step, plate: Sprite) {
    const { x, y, add } = this.#theme.progress;
    const place = { x: this.width * x, y: this.height * (y - add * this.#score) };
    const flying = this.createSprite(plate.x, plate.y, 'plate', { anchor: 0.5 });
    plate.destroy();
    void game.move(flying, { ...place, width: 15, height: 15 }, 500).then(() => {
      flying.destroy();
      this.createSprite(place.x, place.y, 'fish', { anchor: 0.5 });
    });
  }
}

/** A plate and the one before it never overlap. */
function placeBeside(last: number): number {
  const [least, most, apart] = [70, 630, 100];
  const left = Math.max(0, last - apart - least);
  const right = Math.max(0, most - last - apart);
  const place = page.random() * (left + right);
  return place < left ? least + place : last + apart + place - left;
}
