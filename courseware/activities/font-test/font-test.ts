import { CoursewareEntry } from '#courseware';

/** Holds a lesson and starts the music activity with it when it is told to. Draws nothing itself. */
export default class FontTest {
  readonly #lesson: object;
  #entry?: CoursewareEntry;

  constructor(lesson: object) {
    console.log('comming');
    this.#lesson = lesson;
  }

  load(): void {
    console.log('load');
    try {
      this.#entry = new CoursewareEntry('makingmusic', this.#lesson);
    } catch (error) {
      console.log(`error.................${JSON.stringify(error)}`);
    }
  }

  destroy(): void {
    this.#entry?.cancel();
  }
}
