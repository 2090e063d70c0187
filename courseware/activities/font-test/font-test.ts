import { CoursewareEntry } from '#courseware';

/** Holds a lesson and starts the music activity with it when it is told to. Draws nothing itself. */
export default class FontTest {
  readonly #lesson: object;

  constructor(lesson: object) {
    console.log('comming');
    this.#lesson = lesson;
  }

  async load(): Promise<void> {
    console.log('load');
    try {
      await new CoursewareEntry('makingmusic', this.#lesson).ready;
    } catch (error) {
      console.log(`error.................${JSON.stringify(error)}`);
    }
  }

  destroy(): void {
    // the music activity belongs to whoever called `load`
  }
}
