import { page } from '#stage';
import type { Media, Named } from '../framework/core/activityLoader';
import { Courseware } from '../framework/core/Courseware';
import { exitUtil } from '../framework/plugins/exitUtil';
import { toast } from '../framework/util/toast';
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
    hooks.load = () => this.loadMedia();
    hooks.begin = () => this.#begin();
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
    if (media.homework) this.loadHwPublicResource();
  }

  #begin(): void {
    if (this.needMasker) this.initFunc = () => void this.#perform();
    else void this.#perform();
  }

  async #perform(): Promise<void> {
    try {
      if (!this.canPlay()) this.#refuse();
      else await this.#script.run((step) => this.play(step));
    } catch (error) {
      this.#refuse();
      throw error;
    }
  }

  #refuse(): void {
    toast('课程数据有误');
    exitUtil.exitGame();
  }
}

const byKey = (named: Named): Record<string, string> =>
  typeof named === 'string' || Array.isArray(named)
    ? Object.fromEntries([named].flat().map((id) => [id, id]))
    : named;

/** One of a list, by chance. */
export const draw = <T>(list: readonly T[]): T => list[Math.floor(page.random() * list.length)];

/** The same things in an order that chance gives. */
export function shuffled<T>(list: readonly T[]): T[] {
  const left = [...list];
  return list.map(() => left.splice(Math.floor(page.random() * left.length), 1)[0]);
}
