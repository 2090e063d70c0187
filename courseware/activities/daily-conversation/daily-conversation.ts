/*
 * Lets the child watch a few conversation films behind pictures, one after another, and then
 * leave. The play method runs the opening, lays out the pictures and hands them to watchList, with
 * callbacks for the light that flashes and the film that follows. Pictures and conversations are
 * matched by index alone, so both must keep the order of infoArr. Which media to load is worked
 * out apart from this, by mediaOf, from the lesson and a table.
 */
import type { Sprite } from '#stage';
import { Activity, film, leave, type Media, opening, type Step, watchList } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

export interface Conversation {
  img: string;
  video: string;
  /** The line that the child says, where it is scored. */
  text?: string;
  titleSound?: string;
}

export interface Lesson {
  /** At most three conversations, in the order in which they are watched. */
  infoArr: Conversation[];
  titleSound: string;
}

/**
 * The three groups that mediaOf reads, so another activity can pass a table of its own as long as
 * it has them.
 */
type Table = Pick<typeof table, 'imgObj' | 'soundObj' | 'beginVideo'>;

/** Short conversations behind pictures. */
export default class DailyConversation extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => mediaOf(lesson, table);

  protected override canPlay() {
    // Each picture takes a place from positionArr. With three places a fourth conversation would
    // find undefined there, and createPictures would throw while taking x and y from it.
    return this.data.infoArr.length <= table.positionArr.length;
  }

  protected async play(step: Step) {
    await opening(step, { still: 'title', say: 'dailyConversations', films: [table.beginVideo] });
    this.createSprite(0, 0, 'bg');
    const pictures = this.createPictures();
    await watchList(step, pictures, {
      first: 'letsPractice',
      asked: { say: 'clickHere', told: 'meanwhile', remind: {} },
      light: (picture) => this.flashOf(picture),
      show: (_, showing, index) => this.showConversation(showing, index),
    });
    this.createSprite(130, 440, 'cup', { anchor: 0.5 });
    this.createSprite(670, 440, 'party', { anchor: 0.5 });
    await leave(step, { say: 'clickLetsGo', remind: {} });
  }

  protected showConversation(step: Step, index: number): Promise<unknown> {
    return film(step, this.data.infoArr[index].video);
  }

  /** Each picture carries a dark frame and a light one, which flashes. */
  protected createPictures(): Sprite[] {
    return this.data.infoArr.map(({ img }, i) => {
      const { x, y } = table.positionArr[i];
      const picture = this.createSprite(x, y, img, { anchor: 0.5 });
      // The order matters: dark becomes child 0 and light child 1, which is the one that flashOf
      // takes. Light starts with alpha 0, so just the dark frame is seen at first.
      for (const frame of ['dark', 'light'])
        picture.addChild(this.createSprite(0, 0, frame, { anchor: 0.5, alpha: frame === 'dark' ? 1 : 0 }));
      return picture;
    });
  }

  protected flashOf(picture: Sprite) {
    return new ObjectPropertyFlasher(this, picture.children[1], 'alpha', [0, 1], { duration: 300 });
  }
}

/**
 * A conversation without a titleSound adds no sound, since flatMap drops the empty array. The
 * lesson's own one is listed under the key titleSound and can be named by it.
 */
export const mediaOf = ({ infoArr, titleSound }: Lesson, { imgObj, soundObj, beginVideo }: Table): Media => ({
  sounds: [soundObj, { titleSound }, infoArr.flatMap((talk) => talk.titleSound ?? [])],
  images: [imgObj, infoArr.map(({ img }) => img)],
  videos: [beginVideo, ...infoArr.map(({ video }) => video)],
});
