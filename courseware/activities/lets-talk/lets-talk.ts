/*
 * Teaches one phrase by film and practice. After an introduction the child presses the screen to
 * watch the phrase, may watch it as often as it likes, and goes on with the camera. The first
 * practice is followed by a choice between leaving and practising once more; after the second,
 * leaving is what remains. The screen, camera and outline are made once at the start and are shown
 * or hidden as the steps need them.
 */
import { Activity, ask, film, leave, type Media, pauseOnly, prompt, type Step } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Lesson {
  /** What is learnt to say. */
  learnWhat: string[];
  /**
   * The first entry is the phrase and the second the practice, so a lesson needs at least two.
   */
  video: string[];
  picture: string;
}

const FLASH = { duration: 300 };
const OUTLINE = { lineColor: 0xffffff, lineAlpha: 0.8, lineWidth: 3, fillColor: 0x000fff, fillAlpha: 0 };

/** One phrase, watched on a screen and practised with a camera. */
export default class LetsTalk extends Activity<Lesson> {
  /**
   * Videos are listed by the same ids that play uses later, so that a film is found under the name
   * it was loaded with.
   */
  static media = ({ learnWhat, video }: Lesson): Media => ({
    sounds: [table.soundObj, learnWhat],
    images: [table.imageObj],
    videos: [table.firstVideo, ...video.map(idOf)],
  });

  protected async play(step: Step) {
    const { learnWhat, video } = this.data;
    const [phrase, practice] = video.map(idOf);
    const background = this.createSprite(0, 0, 'tbg');
    const screen = this.createSprite(505, 25, 'screen', { alpha: 0 });
    const camera = this.createSprite(674, 456, 'camera', { anchor: 0.5 });
    const outline = this.util.drawPolygon(this.util.numArrToXYArr(table.graphicPositions), {}, OUTLINE);
    outline.position.set(402, 172);
    // The camera waits until the phrase has been watched. The outline has no visibility of its own
    // after this; the ring flasher switches it.
    camera.visible = outline.visible = false;
    const frame = new ObjectPropertyFlasher(this, screen, 'alpha', [0, 1], FLASH);
    const ring = new ObjectPropertyFlasher(this, outline, 'visible', [false, true], FLASH);

    await step.say('letsTalk');
    background.loadTexture('bg');
    await film(step, { video: table.firstVideo, toolbar: false });
    await step.say(['letsLearnToSay', ...learnWhat]);
    await step.run(async (asking) => {
      await prompt(asking, { say: 'clickTheScreen', lit: [frame], told: 'meanwhile' });
      return asking.pressed([screen]);
    });

    // Starting with the screen makes the phrase play at least once. Each further press on the
    // screen repeats it, and a press on the camera ends the loop.
    for (let pressed = screen; pressed === screen;) {
      await film(step, { video: phrase, toolbar: false });
      camera.visible = true;
      const say = ['clickTheScreenToSeeAgain', 'orClickTheCameraToPractice'];
      const lit = [frame, { with: 'orClickTheCameraToPractice' }, ring];
      pressed = await ask(step, { say, lit, told: 'meanwhile' }, (asking) =>
        asking.pressed([screen, camera]),
      );
    }

    camera.visible = false;
    await this.cameraSpriteClick(step, practice);
    camera.visible = true;
    this.createSprite(245, 170, 'praise', { anchor: 0.5 });
    await step.run(async (again) => {
      const say = ['clickTheCameraToPracticeAgain', 'letsGo'];
      // Not awaited, so the exit is open while the line below waits for the camera; the child may
      // take either.
      void leave(again, { say, lit: [ring], told: 'meanwhile' });
      await again.pressed([camera]);
    });
    camera.visible = false;
    await this.cameraSpriteClick(step, practice);
    await leave(step, { say: 'clickLetsGo', told: 'meanwhile' });
  }

  /**
   * Runs after the camera was pressed, not as its handler: it says the phrase, then plays the
   * practice film. It is awaited both times, so the rounds cannot overlap.
   */
  private async cameraSpriteClick(step: Step, practice: string) {
    pauseOnly(step);
    await step.say(['letsPracticeSaying', ...this.data.learnWhat]);
    await film(step, { video: practice, toolbar: false });
  }
}

/**
 * Cuts the ending off a file name: "hello.mp4" becomes "hello", and a name without the ending
 * stays as it is.
 */
const idOf = (video: string) => video.replace(/\.mp4$/, '');
