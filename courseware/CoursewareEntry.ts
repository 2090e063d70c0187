import { device } from '#device';
import { pageFiles } from '#stage/files';
import { fetchRenderer } from '#stage/renderer';
import { activityFiles } from './activityFiles';
import type { Media } from './framework/core/activityLoader';
import { loadFonts } from './framework/core/fonts';
import { RenderUtil } from './framework/device/RenderUtil';
import { exitUtil } from './framework/plugins/exitUtil';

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
  /**
   * True when the child can begin; false when no activity has this key, `cancel` came before, or nothing can be made
   * of the lesson: then the child has got a notice and left.
   */
  readonly ready: Promise<boolean>;

  readonly #waiting = new AbortController();

  /** Fetches what all activities share. All of it is asked for at once: on a phone each question takes its time. */
  static async engine(): Promise<void> {
    const fonts = loadFonts();
    const renderer = RenderUtil.getRender() === 'canvas' ? 'canvas' : 'webgl';
    fetchRenderer(renderer).catch(() => {}); // the activity asks again
    pageFiles.keep?.([]);
    const [{ fetchPublicPictures }] = await Promise.all([
      import('./framework/util/Util'),
      import('./framework/core/Courseware'),
    ]);
    fetchPublicPictures();
    await fonts;
  }

  /** Fetches an activity, so that it can be built at once. False when none has this key. */
  static async load(key: string) {
    const name = key.toLowerCase();
    const fetch = files.get(name);
    if (!fetch) return false;
    const [file] = await Promise.all([fetch(), CoursewareEntry.engine()]);
    fetched.set(name, file.default);
    return true;
  }

  constructor(activityName: string, lessonData: object) {
    const key = activityName.toLowerCase();
    const Activity = fetched.get(key);
    if (Activity && !downloadsFirst()) this.instance = this.#withLesson(() => new Activity(lessonData));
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
      const loader = this.#withLesson(() => new (loaderFor(Activity))(lessonData));
      await loader?.downloadResources(signal);
    }
    return this.#withLesson(() => new Activity(lessonData));
  }

  /** Does nothing any more after `cancel`, nor after a lesson that fails. */
  #withLesson<Made>(make: () => Made): Made | undefined {
    if (this.#waiting.signal.aborted) return undefined;
    try {
      return make();
    } catch (error) {
      reportError(error);
      this.cancel();
      exitUtil.refuse();
      return undefined;
    }
  }
}

const downloadsFirst = () => device.native && device.app.info.platform === 'ios';
