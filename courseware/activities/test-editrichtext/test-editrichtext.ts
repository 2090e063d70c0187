import { Activity, type Media } from '#flow';
import '#framework/richtext/EditRichText';
import table from './static-resource';

interface Lesson {
  text: string;
}

/** Shows a lesson text with its blanks, for those who write lessons. The host page ends it. */
export default class TestEditrichtext extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected async play() {
    const { text } = this.data;
    console.log(text);
    this.createSprite(0, 0, 'bg');
    this.add.editrichtext(0, 0, text, {});
  }
}
