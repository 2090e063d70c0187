import { Activity, film, leave, type Media, prompt, type Step } from '#flow';
import { ReadJsonAsset } from '#framework/plugins/ReadJsonAsset';
import { Hatch, type HatchRecord } from './parts/Hatch';

interface Lesson {
  video: string;
  bg: string;
  /** Keys of `baseImage`. After as many letters the child may leave. */
  alienLabel: string[];
  baseImage: Record<string, string>;
  letters: HatchRecord[][];
  baseSound: Record<'clickAnyLetter' | 'say' | 'quit' | 'clickAnotherOr', string>;
  /** Under which keys the lesson names its pictures and sounds. */
  imageKey: string | string[];
  soundKey: string | string[];
}

const idsUnder = (lesson: Lesson, keys: string | string[]) =>
  ReadJsonAsset.readKeyAssetPushArray(lesson, keys).filter((id) => typeof id === 'string');

/** Letters on a space ship: each lets an alien out. */
export default class SpaceAbcSong extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    images: [idsUnder(lesson, lesson.imageKey)],
    sounds: [idsUnder(lesson, lesson.soundKey)],
    videos: [lesson.video],
    atlases: lesson.letters.flat().map(({ cover, closeJSON }) => ({ image: cover, frames: closeJSON })),
  });

  protected async play(step: Step) {
    const { video, bg, alienLabel, baseImage, letters, baseSound } = this.data;
    this.createSprite(0, 0, bg);
    const hatches = alienLabel.flatMap((label, i) => {
      this.createSprite(0, 0, baseImage[label]);
      return (letters[i] ?? []).map((record) => new Hatch(this, record));
    });
    await film(step, video);
    if (hatches.length) void prompt(step, { say: baseSound.clickAnyLetter });

    const closed = new Set(hatches);
    const enough = Math.min(alienLabel.length, hatches.length);
    for (let played = 0; ; played++) {
      if (played === enough) await this.letLeave(step, closed.size > 0);
      const hatch = await step.pressed([...closed]);
      closed.delete(hatch);
      await hatch.open(step, baseSound.say);
    }
  }

  /** Brings the exit button; over when the child has heard what it can do. */
  private letLeave(step: Step, canGoOn: boolean) {
    const { clickAnotherOr, quit } = this.data.baseSound;
    const say = canGoOn ? [clickAnotherOr, quit] : quit;
    return new Promise<void>((after) => void leave(step, { say, after }));
  }
}
