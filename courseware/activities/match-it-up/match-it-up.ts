import type { Group, Sprite, Text } from '#stage';
import {
  Activity,
  fit,
  leave,
  type Media,
  openAll,
  pauseOnly,
  prompt,
  shuffled,
  type Step,
  twoPasses,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Spoken {
  word: string;
  sound: string;
}

interface Match extends Spoken {
  /** Index of the word that it explains. */
  answer: number;
}

interface Lesson {
  words: (Spoken & { explain: Spoken })[];
  matches: Match[];
}

interface Balloon {
  index: number;
  /** Holds rope, balloon and word. */
  group: Group;
  rope: Sprite;
  sprite: Sprite;
}

const { imgSource: look, soundSource: sound } = table;
const TOP = 73;

/** Words hang on balloons. The child hears what they mean and pops the one that is meant before it flies away. */
export default class MatchItUp extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  #isIntroduced = false;

  protected override canPlay() {
    const { words, matches } = this.data;
    const isWhole = words.length > 0 && words.length <= table.balloons.length;
    return isWhole && matches.length > 0 && matches.every(({ answer }) => answer in words);
  }

  protected async play(step: Step) {
    const { matches } = this.data;
    this.initQuestionList(matches.length);
    this.createSprite(0, 0, look.bg);
    this.playSoundLoop(sound.backAdiuo.sound, 4).play();
    await step.run(async (title) => {
      title.sprite(0, 0, look.tbg);
      pauseOnly(title);
      await title.say(sound.matchItUp);
    });

    const missed = await twoPasses(
      shuffled(matches),
      async (match) => {
        const isRight = await step.run((turn) => this.gameLoop(turn, match));
        this.answerQuestion(matches.indexOf(match), isRight);
        return isRight;
      },
      () => step.say(sound.youHadHardTimeMatchingThisPhrase),
    );
    if (missed.length) {
      await step.say([sound.itLooksLikeYouStillHard2, missed.length > 1 ? sound.twofalse : sound.oncefalse]);
      for (const match of missed) await step.run((turn) => this.showAnswer(turn, match));
    } else {
      await step.say(sound.youDidIt);
    }
    this.createSprite(400, 280, look.praise, { anchor: 0.5 });
    await leave(step, { say: sound.clickLetgo, flash: 'heard' });
  }

  /** One phrase. True when its balloon was popped. */
  private async gameLoop(step: Step, match: Match): Promise<boolean> {
    const balloons = await this.raiseBalloons(step);
    if (!this.#isIntroduced) await this.introduce(step, balloons);

    const phrase = this.showText(step, match.word);
    pauseOnly(step);
    await step.say(match.sound);
    void prompt(step, { say: match.sound, told: 'onRequest' });
    const flights = balloons.map(({ rope, group, index }) => {
      rope.loadTexture(look.rope2.image);
      rope.angle = 0;
      return step.move(group, table.balloons[index].target, 6000);
    });
    const tapped = await step.first<Balloon | undefined>(
      async (flight) => void (await flight.until(Promise.all(flights))),
      (open) => open.pressed(balloons),
    );
    phrase.destroy();
    pauseOnly(step);
    if (!tapped) {
      await step.say(sound.jiyouSound);
      return false;
    }
    const isRight = tapped.index === match.answer;
    if (isRight) tapped.group.visible = false;
    else tapped.sprite.loadTexture(look.missbool.image);
    for (const { group } of balloons) void step.move(group, { alpha: 0 }, 600);
    await step.say(isRight ? sound.poSound : sound.jiyouSound);
    await step.wait(800);
    return isRight;
  }

  private async raiseBalloons(step: Step): Promise<Balloon[]> {
    const bunch = step.own(this.add.group());
    bunch.position.set(400, 700);
    const balloons = this.data.words.map(({ word }, index): Balloon => {
      const { rest, angle } = table.balloons[index];
      const group = this.add.group(bunch);
      group.position.set(rest.x, rest.y);
      const rope = group.add(this.createSprite(0, 60, look.rope1, { anchor: [0.5, 0] }));
      rope.angle = angle;
      const sprite = group.add(this.createSprite(0, 0, look.bool[index].images[0], { anchor: 0.5 }));
      sprite.pixelPerfect = true;
      const style = { font: `bold 25px ${Constant.DEFAULT_FONT}`, fill: '#ffffff' };
      const label = this.add.text(0, 0, word, style, group);
      label.anchor.set(0.5, 1);
      fit(label, 90);
      return { index, group, rope, sprite };
    });
    await step.move(bunch, { y: 420 }, 2000);
    return balloons;
  }

  /** Every balloon is pressed once and says what its word means. */
  private async introduce(step: Step, balloons: Balloon[]) {
    const say = sound.clickTheBallonToHearMeaning;
    void prompt(step, { say });
    await step.run((flashing) => {
      for (const { sprite, index } of balloons)
        flashing.light(new TextureFlasher(this, sprite, look.bool[index].images, { duration: 500 }));
      return flashing.wait(4000);
    });
    await openAll(step, {
      items: balloons,
      ask: (_, shown) => (shown ? { say, told: 'onRequest' } : undefined),
      show: async ({ sprite, index }, turn) => {
        const { sound: word, explain } = this.data.words[index];
        const [plain, pressed] = look.bool[index].images;
        pauseOnly(turn);
        sprite.loadTexture(pressed);
        this.showText(turn, explain.word);
        await turn.say([word, explain.sound]);
        sprite.loadTexture(plain);
      },
    });
    this.#isIntroduced = true;
    await step.say(sound.popTheBallonThatMatchesThePhraseYouHear);
  }

  /** What was missed twice is shown with its word. */
  private async showAnswer(step: Step, { word: phrase, sound: spoken, answer }: Match) {
    const { word, sound } = this.data.words[answer];
    const text = this.showText(step, phrase, { y: 50, ms: 0 });
    await step.say(spoken);
    void step.move(text, { alpha: 0 }, 300);
    const shown = this.showText(step, word, { y: 110, ms: 300, size: 40 });
    await step.say(sound);
    await step.move(shown, { alpha: 0 }, 300);
    await step.wait(800);
  }

  /** Fades in, as large as the stage lets it be. */
  private showText(step: Step, words: string, { y = TOP, ms = 2000, size = 25 } = {}): Text {
    const text = step.own(this.add.text(400, y, words, { font: `bold ${size}px ${Constant.DEFAULT_FONT}` }));
    text.anchor.set(0.5);
    fit(text, 760);
    if (ms) {
      text.alpha = 0;
      void step.move(text, { alpha: 1 }, ms);
    }
    return text;
  }
}
