/*
 * Plays a film, takes the words of the lesson one by one, the first as a demonstration and the
 * others as questions, and ends with a closing film. In a question the child marks circles in a
 * sound row and presses the bar, and the number of marks is compared with the number of sounds in
 * the word. A right answer repeats the sounds with their letters and lets the video behind the
 * canvas run on for a moment. The circles, the bar, the frame and the video are made once and
 * shared by all words, so they have to be reset between rounds.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  draw,
  film,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  prompt,
  SoundRow,
  type Step,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { PageVideoPlayer } from '#framework/video/PageVideoPlayer';
import table from './static-resource';

interface Word {
  img: string;
  sound: string;
  /** One for each sound of the word, with the letters that spell it. */
  soundArr: string[];
  letterArr: string[];
}

interface Lesson {
  info: Word[];
}

const { videos, sil } = table;
/**
 * The number of circles made in `createUI`; the two have to change together.
 */
const MOST_SOUNDS = 5;
/** What the voice button says, where nothing else is asked for. */
const REMEMBER = { say: 'rememberOneCircleEachWord', told: 'onRequest' } as const;
const USE_BAR = { say: 'toSeeIfAnswerCorrectClickHere' };

/** The child marks one circle for each sound of a word, and so catches up with a runner. */
export default class SoundChase extends Activity<Lesson> {
  /**
   * The chase video is listed apart from the two films: they are played by `film`, while the chase
   * runs in its own player behind the canvas.
   */
  static media = ({ info }: Lesson): Media => ({
    sounds: [table.soundObj, table.goodSoundArr, info.flatMap(({ sound, soundArr }) => [sound, ...soundArr])],
    images: [table.imageObj, table.endImageArr, info.map(({ img }) => img)],
    videos: [videos.introduction, videos.end],
    downloads: { videos: [videos.chase] },
    cutOuts: Object.values(sil),
  });

  /**
   * These fields are filled by `createUI`, which `play` has to call before anything else uses
   * them.
   */
  #row!: SoundRow;
  #border!: Sprite;
  #dotLight!: Sprite;
  #highlightBar!: Sprite;
  #bar!: SilPlayer;
  #backVideo!: PageVideoPlayer;
  /**
   * Counts over the whole activity and is not set back for a new word. From the second miss on,
   * every miss leads to the guided round without another try.
   */
  #wrongTimes = 0;

  constructor(lesson: Lesson) {
    super(lesson, { transparent: true }); // the chase is seen through the canvas
  }

  /**
   * Every word needs at least one sound and no more sounds than there are circles.
   */
  protected override canPlay() {
    return this.data.info.every(({ soundArr }) => soundArr.length > 0 && soundArr.length <= MOST_SOUNDS);
  }

  protected async play(step: Step) {
    this.createUI();
    await film(step, videos.introduction);
    await step.say('todayRunnerIsNotOnIslandLetFind');
    // Each word runs in a step of its own, to which its picture and its pressable things belong.
    for (const [index, word] of this.data.info.entries()) {
      await step.run((turn) =>
        index === 0 ? this.showHowToUseBar(turn, word) : this.createQuestion(turn, word, index),
      );
    }
    await this.createEnds(step);
  }

  /** The first word shows how it is done. */
  private async showHowToUseBar(step: Step, word: Word) {
    const picture = this.showPicture(step, word);
    // Not awaited: the prompt stands ready beside the demonstration and speaks only when the child
    // asks for it.
    void prompt(step, REMEMBER);
    await step.say('sayEachSoundYouHere');
    await this.sayWord(step, word);
    await step.wait(300);
    this.#dotLight.visible = true;
    await this.#row.walk(step, word.soundArr);
    this.#showBar(true);
    // The bar flashes in a step of its own, so the flashing ends with the spoken request, before
    // the wait for the press begins.
    await step.run((hearing) => {
      hearing.light(this.#barFlash());
      return prompt(step, USE_BAR);
    });
    await step.run((asking) => {
      // The picture can be pressed to hear the word again; only a press on the bar ends this step.
      asking.whenPressed([picture], (_, press) => this.sayWord(press, word));
      return asking.pressed([this.#highlightBar]);
    });
    await this.answerRight(step, word);
  }

  private async createQuestion(step: Step, word: Word, index: number) {
    this.#row.reset();
    const picture = this.showPicture(step, word);
    // The first question comes right after the demonstration, so help then explains the bar. Later
    // words bring back the rule of one circle for each sound.
    void prompt(step, index === 1 ? { ...USE_BAR, told: 'onRequest' } : REMEMBER);
    if (index === 1) await step.say(['nowItsYourTurn', 'rememberOneCircleEachWord', 'answerQuickly']);
    await this.sayWord(step, word);

    // Runs twice at most. The first miss of the activity raises the count to 1 and allows another
    // try; a further miss raises it to 2 and returns through `wrongTwice`. A word missed when the
    // count is already 1 gets no second try.
    for (;;) {
      const count = await step.run((asking) => {
        asking.whenPressed([picture], (_, press) => this.sayWord(press, word));
        // The row shows or hides the bar through the callback, and gives back the number of marked
        // circles once the bar is pressed.
        return this.#row.marked(asking, this.#highlightBar, (on) => this.#showBar(on));
      });
      pauseOnly(step);
      if (count === word.soundArr.length) return this.answerRight(step, word);
      this.#wrongTimes += 1;
      await this.answerWrong(step);
      if (this.#wrongTimes > 1) return this.wrongTwice(step, word, picture);
      await this.theseSoundsInWord(step, word);
      await this.#row.walk(step, word.soundArr, { lit: false });
      await step.say('tryAgain');
    }
  }

  /** Shows the sounds with their letters; the chase goes on for two seconds. */
  private async answerRight(step: Step, word: Word) {
    // The bright bar lies at the same place as the animated one and would cover its animation.
    this.#highlightBar.visible = false;
    this.#bar.restart();
    await step.say(['diiszlak', draw(table.goodSoundArr)]);
    await this.theseSoundsInWord(step, word);
    await this.#row.walk(step, word.soundArr, { letters: word.letterArr });
    // With `true` the video runs on; without it, two seconds later, it stands still again.
    this.#backVideo.pause(true);
    await step.wait(2000);
    this.#backVideo.pause();
    this.#row.reset();
    // Back to the first look of the bar, the gray one, for the next word.
    this.#bar.drawFrameById(0);
  }

  private async answerWrong(step: Step) {
    this.#row.reset();
    this.#showBar(false);
    this.#bar.visible = false;
    const place = { x: 586, y: 417 };
    // A second animation takes the place of the hidden bar. When it stops, it removes itself and
    // brings the bar back, while the voice may still be speaking.
    const fall = new SilPlayer(this, sil.bar2, { ...place, isLoop: false, playSpeed: 4, autoPlay: true });
    fall.silOptions.onStop = () => {
      fall.destroy();
      this.#bar.visible = true;
    };
    await step.say(['huwhuwhuw', 'thatsNotCorrectAnswer']);
  }

  /** Leads the child through the sounds, circle by circle. */
  private async wrongTwice(step: Step, word: Word, picture: Sprite) {
    // There is nothing to count here: one circle at a time flashes and can be pressed, until all
    // sounds of the word have been said. The word is then finished without `answerRight`, so the
    // chase does not move on.
    await step.say('sayTheWordAndSoundWithMe');
    await this.sayWord(step, word);
    step.whenPressed([picture], (_, press) => this.sayWord(press, word));
    await prompt(step, { say: 'clickHere' });
    await step.run(async (leading) => {
      for (const [i, sound] of word.soundArr.entries()) {
        const circle = this.#row.buttons[i];
        await leading.run((turn) => {
          turn.light(new TextureFlasher(this, circle, ['light1', 'light3'], { duration: 300 }));
          return turn.pressed([circle], { on: 'release', held: () => void this.playOneSound('button') });
        });
        // Set after the turn has ended, since the flasher would otherwise keep changing the
        // texture of this circle.
        circle.loadTexture('light2');
        // The letters belong to the step around the turns, so they stay in view until the last
        // circle is done.
        this.#row.write(leading, i, word.letterArr[i]);
        await this.#row.say(leading, sound);
      }
    });
    this.#row.reset();
    await step.say('runnerGetAwayCatchUp');
  }

  /**
   * Clears the child's marks first, so that the walk through the sounds which follows starts with
   * an unmarked row, after right and wrong answers alike.
   */
  private async theseSoundsInWord(step: Step, word: Word) {
    this.#dotLight.visible = false;
    this.#row.reset();
    await step.say('theseAreSoundsInTheWord');
    await this.sayWord(step, word);
  }

  /** The frame shows while the word is heard. */
  private sayWord(step: Step, { sound }: Word) {
    // The picture is created later than the frame and would lie over it, so the frame is brought
    // to the top each time.
    return step.say(sound, { lit: [otherLook(this.#border.bringToTop(), { visible: true })] });
  }

  private showPicture(step: Step, { img }: Word) {
    const picture = step.sprite(245, 325, img, { anchor: 0.5 });
    // The frame serves as the measure even while it is hidden: the picture is fitted to 0.8 of it.
    this.util.setImgScaleToBg(picture, this.#border, 0.8);
    return picture;
  }

  private async createEnds(step: Step) {
    await film(step, videos.end);
    const picture = this.createSprite(0, 0, draw(table.endImageArr));
    picture.height = this.height;
    pauseOnly(step);
    await step.say('goodJobYouCatchRunnerHelpYouRead');
    await leave(step, { say: 'clickLetsGo', flash: 'heard', remind: { times: 2, lit: true, begun: true } });
  }

  private createUI() {
    this.#backVideo = new PageVideoPlayer(this);
    this.controls.push(this.#backVideo);
    // The video is part of the page and not of the canvas, so its height is taken from the window:
    // 1000 pixels of window height give 380.
    const { innerHeight } = window;
    this.#backVideo.createVideoPlay(videos.chase, {
      height: 0.38 * innerHeight,
      top: '19%',
      zindex: -1,
      loop: true,
      hasSound: false,
    });
    // Runs for half a second and then stands still until a right answer lets it go on.
    this.clock.timeout(() => this.#backVideo.pause(), 500);

    this.createSprite(0, 0, 'mask'); // with a window for the chase
    this.createSprite(580, 470, 'waveBg');
    const wave = (name: string, isLoop: boolean) =>
      new SilPlayer(this, name, { x: 610, y: 474, playSpeed: 4, isLoop, autoPlay: isLoop });
    // The circles start at 18, 133, 248, 363 and 478. With a width of 100 the last one ends at
    // 578, just before the wave panel at 580.
    const circles = [0, 1, 2, 3, 4].map((i) => this.createSprite(18 + 115 * i, 474, 'light1'));
    const looks = { off: 'light1', marked: 'light2', pressed: 'light3', click: 'button' };
    this.#row = new SoundRow(circles, looks, { idle: wave(sil.wave, true), active: wave(sil.waveUp, false) });
    this.#border = this.createSprite(78, 182, 'border');
    this.#dotLight = this.createSprite(236, 136, 'dot');
    this.#bar = new SilPlayer(this, sil.bar1, { x: 586, y: 417, isLoop: false, playSpeed: 4 });
    this.#highlightBar = this.createSprite(586, 417, 'barLight');
    this.#border.visible = this.#dotLight.visible = this.#highlightBar.visible = false;
  }

  /**
   * The dot is lit whenever the bar is shown here, though other methods also switch one of them
   * alone.
   */
  #showBar(on: boolean) {
    this.#highlightBar.visible = this.#dotLight.visible = on;
  }

  #barFlash() {
    return new ObjectPropertyFlasher(this, this.#highlightBar, 'alpha', [1, 0], { duration: 300 });
  }
}
