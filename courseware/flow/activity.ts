import { page } from '#stage';
import type { Media, Named } from '../framework/core/activityLoader';
import { Courseware } from '../framework/core/Courseware';
import { exitUtil } from '../framework/plugins/exitUtil';
import { hwCommon } from '../framework/public/hwPublicJson';
import { Step } from './step';

/** What the file of an activity exports as default. */
export interface ActivityClass<Lesson extends object> {
  new (lesson: Lesson): Activity<Lesson>;
  media(lesson: Lesson): Media;
}

export interface ActivityOptions {
  width?: number;
  height?: number;
  transparent?: boolean;
}

/**
 * An activity tells what it shows and plays (`static media`) and what happens in it (`play`). All that its
 * script starts ends with it.
 */
export abstract class Activity<Lesson extends object> extends Courseware {
  /** The activity's own copy: it may be shuffled and changed. */
  readonly data: Lesson;
  readonly #script = new Step(this);

  constructor(lesson: Lesson, { width, height, transparent }: ActivityOptions = {}) {
    const hooks = { load: () => {}, begin: () => {} };
    super(
      { width, height },
      () => hooks.load(),
      () => hooks.begin(),
      undefined,
      undefined,
      undefined,
      transparent,
    );
    this.data = structuredClone(lesson);
    let damage: { error: unknown } | undefined;
    hooks.load = () => {
      try {
        this.loadMedia();
      } catch (error) {
        damage = { error }; // the child gets its notice as soon as there is a page to leave
      }
    };
    hooks.begin = () => void this.#begin(damage);
  }

  /** The script, from the first picture to the exit. */
  protected abstract play(step: Step): Promise<unknown>;

  /** False for a lesson that can't be played: the child gets a notice and leaves. */
  protected canPlay(): boolean {
    return true;
  }

  override destroy(): void {
    this.#script.end();
    super.destroy();
  }

  /** Loads what `media` names. An activity that draws pictures by chance loads them here too. */
  protected loadMedia(): void {
    const media = (this.constructor as unknown as ActivityClass<Lesson>).media(this.data);
    const { tables = [], sounds = [], images = [], videos = [], cutOuts = [], atlases = [] } = media;
    this.loadPageResources(...tables);
    for (const named of sounds) this.loadAudioObj(byKey(named));
    for (const named of images) this.loadImageObj(byKey(named));
    this.loadVideoArr(videos);
    for (const name of cutOuts) this.loadSil(name);
    for (const { image, frames } of atlases) this.loadAtlasJSONHash(frames, image, frames);
    if (media.speakers) this.util.loadSpeakerBtn();
    if (media.homework) {
      this.loadHwPublicResource();
      this.loadPageResource(hwCommon);
    }
  }

  async #begin(damage?: { error: unknown }): Promise<void> {
    try {
      if (damage) throw damage.error;
      if (!this.canPlay()) {
        exitUtil.refuse();
        return;
      }
      if (this.needMasker) await new Promise<void>((touched) => (this.initFunc = touched));
      await this.#script.run((step) => this.play(step));
    } catch (error) {
      exitUtil.refuse();
      throw error;
    }
  }
}

/** A lesson may lack what it should name. */
const byKey = (named: Named | undefined): Record<string, string> =>
  typeof named === 'string' || Array.isArray(named)
    ? Object.fromEntries([named].flat().map((id) => [id, id]))
    : (named ?? {});

/** One of a list, by chance. */
export const draw = <T>(list: readonly T[]): T => list[Math.floor(page.random() * list.length)];

/** The same things in an order that chance gives. */
export function shuffled<T>(list: readonly T[]): T[] {
  const left = [...list];
  return list.map(() => left.splice(Math.floor(page.random() * left.length), 1)[0]);
}
