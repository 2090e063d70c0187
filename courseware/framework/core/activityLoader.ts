import { hwCommon } from '../public/hwPublicJson';
import { BaseResourcesLoader } from './BaseResourcesLoader';

/** Resource ids. An id is its own cache key; a record gives the keys. */
export type Named = string | string[] | Record<string, string>;

/** What an activity shows and plays. */
export interface Media {
  /** Lessons and tables in which every id under a resource key counts. */
  tables?: object[];
  sounds?: Named[];
  images?: Named[];
  videos?: string[];
  cutOuts?: string[];
  /** Pictures with named frames. The key is the one of the frames. */
  atlases?: { image: string; frames: string }[];
  /** The looks of the speaker buttons. */
  speakers?: boolean;
  /** The exit button of the homework, and what its templates have in common. */
  homework?: boolean;
  /** Sounds and videos that are only downloaded before an activity starts on iOS: others load them later. */
  downloads?: { sounds?: Named[]; videos?: string[] };
}

/** Makes the loader that downloads the sounds and videos of an activity. */
export const loaderFor = <Lesson>(activity: { media?(lesson: Lesson): Media }) =>
  class extends BaseResourcesLoader {
    constructor(lesson: Lesson) {
      super();
      const { tables = [], sounds = [], videos = [], homework, downloads } = activity.media?.(lesson) ?? {};
      this.loadPageResources(...tables);
      if (homework) this.loadPageResource(hwCommon);
      for (const named of [...sounds, ...(downloads?.sounds ?? [])]) {
        if (typeof named === 'string') this.loadAudio(named, named);
        else if (Array.isArray(named)) this.loadAudioArr(named);
        else this.loadAudioObject(named ?? {}); // a lesson may lack what it should name
      }
      this.loadVideoArr([...videos, ...(downloads?.videos ?? [])]);
    }
  };
