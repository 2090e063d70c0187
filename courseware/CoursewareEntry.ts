import { device } from '#device';
import { activityFiles } from './activityFiles';
import type { Media } from './framework/core/activityLoader';

/** What the file of an activity exports as default. Making one starts the activity. */
export interface ActivityClass {
  new (lesson: object): Activity;
  media?(lesson: object): Media;
}
interface Activity {
  /** Resolves when the child can begin. */
  readonly ready?: Promise<unknown>;
  destroy?(): void;
}

/** By key: the folder's name in lower case, without hyphens. */
const files = new Map(
  Object.entries(activityFiles).flatMap(([path, fetch]) => {
    const folder = /\/([^/]+)\/\1\.ts$/.exec(path)?.[1];
    return folder ? [[folder.toLowerCase().replaceAll('-', ''), fetch]] : [];
  }),
);
const fetched = new Map<string, ActivityClass>();

/**
 * Starts an activity by its key, in any letter case. In the app on iOS its sounds and videos are downloaded
 * first.
 */
export class CoursewareEntry {
  /** Keys of all activities. */
  static readonly keys: readonly string[] = [...files.keys()];

  /** The activity, once it is built. */
  instance?: Activity;
  /** True when the child can begin, false when no activity has this key or `cancel` came before. */
  readonly ready: Promise<boolean>;

  readonly #waiting = new AbortController();

  /** Fetches what all activities share. */
  static async engine() {
    const engine = await import('./framework/core/Courseware');
    engine.prepare();
    return engine;
  }

  /** Fetches an activity, so that it can be built at once. False when none has this key. */
  static async load(key: string) {
    const name = key.toLowerCase();
    const fetch = files.get(name);
    if (!fetch) return false;
    const [file, { fontsReady }] = await Promise.all([fetch(), CoursewareEntry.engine()]);
    await fontsReady;
    fetched.set(name, file.default);
    return true;
  }

  constructor(activityName: string, lessonData: object) {
    const key = activityName.toLowerCase();
    const Activity = fetched.get(key);
    if (Activity && !downloadsFirst()) this.instance = new Activity(lessonData);
    this.ready = this.#start(key, lessonData);
  }

  /** Drops a build that is still waiting. */
  cancel() {
    this.#waiting.abort();
  }

  destroy() {
    console.log('-------entry destroy---------');
    this.instance?.destroy?.();
  }

  async #start(key: string, lessonData: object) {
    this.instance ??= await this.#build(key, lessonData);
    await this.instance?.ready;
    return this.instance !== undefined;
  }

  async #build(key: string, lessonData: object) {
    const Activity = (await CoursewareEntry.load(key)) && fetched.get(key);
    if (!Activity) return undefined;
    const { signal } = this.#waiting;
    if (downloadsFirst()) {
      const { loaderFor } = await import('./framework/core/activityLoader');
      if (!signal.aborted) await new (loaderFor(Activity))(lessonData).downloadResources(signal);
    }
    return signal.aborted ? undefined : new Activity(lessonData);
  }
}

const downloadsFirst = () => device.native && device.app.info.platform === 'ios';
