/*
 * Runs a quiz in which the child sees a film, picks one of three phrases, hears it and confirms it
 * with a button. Each page takes one confirmed answer, which colours its dot; a wrong one leads to
 * a tap on the right phrase, and both ways end with the answer film. The view, the two buttons and
 * the dots are made once and shared by the pages, so introAnimation and initProcess must run
 * before the first turn.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  chosen,
  draw,
  film,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  pointOut,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Page {
  image: string;
  /** What happens, and the same with what is said. */
  video: string;
  videoAnswer: string;
  /** Three phrases; the first one is right. */
  choices: { text: string; sound: string }[];
  fontSize: number;
}

interface Lesson {
  pages: Page[];
}

interface Phrase {
  sprite: Sprite;
  isRight: boolean;
  sound: string;
  flash: TextureFlasher;
  /** Greys it. */
  refuse(): void;
}

/**
 * Centres of three equal columns on a stage 800 wide: about 133, 400 and 667. With panels 250
 * wide, the first ends near 258 and the second starts at 275.
 */
const PLACES = [400 / 3, 400, 2000 / 3];
const FLASH = { duration: 350 };

/** Somebody could say something in a film: one of three phrases belongs to it. */
export default class SayWhat extends Activity<Lesson> {
  private view!: Sprite;
  private playBtn!: Sprite;
  private submitBtn!: Sprite;
  private dots: Sprite[] = [];

  static media = ({ pages }: Lesson): Media => ({
    tables: [pages],
    sounds: [table.soundSource],
    images: [table.imgSource],
    videos: pages.map(({ videoAnswer }) => videoAnswer),
  });

  /**
   * An empty lesson is refused because introAnimation reads pages[0]. Each page needs as many
   * choices as there are places, since createPhrases pairs them by index.
   */
  protected override canPlay() {
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ choices }) => choices.length === PLACES.length);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    this.initQuestionList(pages.length);
    await this.introAnimation(step);
    this.initProcess();
    for (const [index, page] of pages.entries()) await step.run((turn) => this.startGame(turn, page, index));
    const { x, y, width, height } = this.view;
    this.createSprite(x, y, 'praise', { width, height });
    await leave(step, {
      say: 'clickLetsGo',
      flash: 'again',
      told: 'meanwhile',
      remind: { times: 2, lit: true },
    });
  }

  private async introAnimation(step: Step) {
    this.createSprite(0, 0, 'bg');
    this.view = this.createSprite(59, 15, this.data.pages[0].image);
    const { x, y, width, height } = this.view;
    this.playBtn = this.createSprite(x + width / 2, y + height / 2, 'playBtn1', { anchor: 0.5 });
    this.submitBtn = this.createSprite(400, 570, 'submitBtn1', { anchor: 0.5 });
    this.playBtn.visible = this.submitBtn.visible = false;
    pauseOnly(step);
    await step.say(['nowItsTimeToTestWhat', 'youAreGoingToSee']);
  }

  private initProcess() {
    // The dots stand about 26.7 apart, so the third is near 125. They are 24 wide: ten of them end
    // at 324, just left of the submit button at 335, and an eleventh would overlap it.
    this.dots = this.data.pages.map((_, i) =>
      this.createSprite(72 + (i * 800) / 30, 570, 'whiteDot', { anchor: 0.5 }),
    );
  }

  private async startGame(step: Step, page: Page, index: number) {
    this.view.loadTexture(page.image);
    const phrases = this.createPhrases(step, page);
    // createPhrases keeps the order of the lesson, so the first entry is the right phrase wherever
    // it stands on the screen.
    const [right, ...others] = phrases;
    // With one try and no handler for a wrong answer, the first confirmed phrase comes back even
    // if it is wrong; the branch below deals with both cases.
    const { answer } = await question<Phrase>(step, {
      ask: () => undefined,
      answer: (asking) => this.choose(asking, page, phrases),
      isRight: (phrase) => phrase.isRight,
      wrong: [],
      tries: 1,
      mark: (_, isRight) => this.answerQuestion(index, isRight),
    });
    pauseOnly(step);
    this.dots[index].loadTexture(answer.isRight ? 'greenDot' : 'redDot');
    if (answer.isRight) {
      right.sprite.loadTexture('btn2');
      for (const { sprite } of others) sprite.destroy();
      await step.say(draw(table.praises));
    } else {
      await this.answerWrong(step, right, others);
    }
    await this.playVideo(step, page.videoAnswer);
  }

  /**
   * The answer film waits until the child has tapped the right phrase and heard it. The other two
   * stay in view, greyed, until then.
   */
  private async answerWrong(step: Step, right: Phrase, others: Phrase[]) {
    right.sprite.loadTexture('btn1');
    for (const phrase of others) phrase.refuse();
    await step.say('enThatIsClose');
    await pointOut(step, right, {
      say: 'clickHereToListen',
      lit: [right.flash],
      told: 'meanwhile',
      remind: { times: 2 },
    });
    pauseOnly(step);
    await step.say(right.sound, { lit: [otherLook(right.sprite, 'btn3')] });
    right.sprite.loadTexture('btn2');
    for (const { sprite } of others) sprite.destroy();
  }

  private createPhrases(step: Step, { choices, fontSize }: Page): Phrase[] {
    const places = shuffled(PLACES);
    return choices.map(({ text, sound }, i) => {
      const sprite = step.sprite(places[i], 485.45, 'btn1', { anchor: 0.5 });
      // The label wraps at 218, the panel's 250 less 32, and is then fitted into 218 by 83, so a
      // long phrase stays inside the panel.
      const label = this.add.text(0, 0, text, {
        font: 'Century Gothic',
        fontWeight: 'bold',
        fontSize,
        fill: '#000000',
        align: 'center',
        wordWrap: true,
        wordWrapWidth: sprite.width - 32,
      });
      label.anchor.set(0.5);
      sprite.addChild(fit(label, sprite.width - 32, sprite.height - 27));
      const refuse = () => {
        sprite.loadTexture('btn2');
        sprite.alpha = 0.5;
        label.fill = '#bebebe';
      };
      const flash = new TextureFlasher(this, sprite, ['btn1', 'btn3'], FLASH);
      return { sprite, isRight: !i, sound, flash, refuse };
    });
  }

  /** The film, then a phrase; the film can be seen again as often as the child likes. */
  private async choose(asking: Step, page: Page, phrases: Phrase[]): Promise<Phrase> {
    for (;;) {
      await this.playVideo(asking, page.video);
      // Two branches race: a press on the play button gives a Sprite, a confirmed choice gives a
      // Phrase, and the first to finish ends the wait.
      const pressed = await asking.first<Phrase | Sprite>(
        (replaying) => this.pressPlay(replaying),
        (choosing) => this.questionTips(choosing, phrases),
      );
      this.submitBtn.visible = this.playBtn.visible = false;
      // Only a Phrase has isRight. Anything else means the film is wanted again, so the panels go
      // back to btn1; otherwise a dropped choice would still look chosen.
      if ('isRight' in pressed) return pressed;
      for (const { sprite } of phrases) sprite.loadTexture('btn1');
    }
  }

  private pressPlay(step: Step) {
    this.playBtn.visible = true;
    return step.pressed([this.playBtn]);
  }

  private async questionTips(step: Step, phrases: Phrase[]) {
    const say = 'whichPhraseBelongsToTheVideo';
    const lit = phrases.map(({ flash }) => flash);
    await prompt(step, { say, lit, told: 'meanwhile', remind: { times: 2, lit: true } });
    return chosen(step, {
      options: phrases,
      look: ({ sprite }, state) => sprite.loadTexture(state === 'chosen' ? 'btn3' : 'btn1'),
      heard: ({ sound }, pick) => {
        // The button is hidden until a phrase is picked, so nothing can be confirmed before that.
        this.submitBtn.visible = true;
        // Not awaited, so the phrase just picked can sound at once.
        void prompt(step, { say, told: 'onRequest', remind: { times: 2 } });
        return pick.say(sound);
      },
      confirm: this.submitBtn,
      looks: ['submitBtn1', 'submitBtn1', 'submitBtn2'],
    });
  }

  private async playVideo(step: Step, video: string) {
    const { x, y, width, height } = this.view;
    await film(step, { video, x, y, width, height, toolbar: false });
  }
}
