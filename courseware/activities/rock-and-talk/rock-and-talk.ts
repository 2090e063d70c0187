/*
 * Leads the child through a main film, a practice film for each entry of `videoArray`, and the
 * main film once more. `play` sets the order, and `singleVideo` does each round: picture, press,
 * phrases, film. The opening and closing films are optional. The board is shared by these rounds
 * and gives the pictures their place and size, so it has to be created before the first picture is
 * shown.
 */
import { Activity, ask, film, leave, type Media, otherLook, pauseOnly, type Sounds, type Step } from '#flow';
import type { Sprite } from '#stage';
import table from './static-resource';

interface Lesson {
  startVideo?: string;
  mainVideo: string;
  mainVideoImg: string;
  /** What is practised, each with the phrases that are heard before its film. */
  videoArray: { video: string; img: string; sounds: string[] }[];
  endVideo?: string;
}

const FRAME = { x: 15, y: 50, width: 763, height: 420 };

/** A film, its phrases one by one, and the film again. Each starts when its picture is pressed. */
export default class RockAndTalk extends Activity<Lesson> {
  private board!: Sprite;

  /**
   * The films that a lesson leaves out add nothing to the list. The rest go through `idOf`, as
   * they do when played, so that both places use the same id.
   */
  static media = ({ startVideo, mainVideo, mainVideoImg, videoArray, endVideo }: Lesson): Media => ({
    sounds: [table.sounds, videoArray.flatMap(({ sounds }) => sounds)],
    images: [table.imgs, { mainVideoImg }, videoArray.map(({ img }) => img)],
    videos: [...videoArray.map(({ video }) => video), mainVideo, endVideo, startVideo].flatMap((video) =>
      video ? idOf(video) : [],
    ),
  });

  protected async play(step: Step) {
    const { startVideo, mainVideo, videoArray, endVideo } = this.data;
    pauseOnly(step);
    if (startVideo) await film(step, idOf(startVideo));

    this.createSprite(0, 0, 'mainBackground');
    this.board = this.createSprite(400, this.height / 2.3, 'board', { anchor: 0.5 });
    // Hidden here; `singleVideo` shows it through `lit` while it asks for a press.
    this.board.visible = false;
    await this.showing(step, 'mainVideoImg', [
      'listenInEnglish',
      ...videoArray.flatMap(({ sounds }) => sounds),
    ]);
    await this.singleVideo(step, 'mainVideoImg', mainVideo);
    // An empty `videoArray` has no first picture to show, and the main film then simply plays
    // twice.
    if (videoArray.length) await this.showing(step, videoArray[0].img, 'letsPractice');
    for (const { img, video, sounds } of videoArray) await this.singleVideo(step, img, video, sounds);
    await this.singleVideo(step, 'mainVideoImg', mainVideo);

    if (endVideo) {
      await step.say('lookforthe');
      // Film and exclamation share one step, so the film, which is told to stay, is there until
      // `waoh` has been said.
      await step.run(async (ending) => {
        await film(ending, { video: idOf(endVideo), track: false, stays: true, ...FRAME });
        await ending.say('waoh');
      });
    }
    this.createVideoImg(step, 'praise');
    await leave(step, { say: 'clickLetsGo' });
  }

  /**
   * Shows a picture only for as long as `say` lasts; `singleVideo` then creates it anew for the
   * press.
   */
  private showing(step: Step, image: string, say: Sounds) {
    return step.run((shown) => {
      this.createVideoImg(shown, image);
      return shown.say(say);
    });
  }

  /** The picture is pressed, its phrases are heard, its film plays. */
  private async singleVideo(step: Step, image: string, video: string, phrases?: Sounds) {
    await step.run(async (turn) => {
      const picture = this.createVideoImg(turn, image);
      // The sign sits in the lower left corner: 20 pixels in from the side and, being 90 high, 20
      // above the lower edge.
      const sign = turn.sprite(
        picture.x - picture.width / 2 + 20,
        picture.y + picture.height / 2 - 110,
        'playSign',
      );
      const lit = [otherLook(this.board, { visible: true })];
      // Resolves on the press. Only then does the sign go and are the phrases spoken; the main
      // film has none.
      await ask(turn, { say: 'clickHere', lit }, (asking) => asking.pressed([picture]));
      sign.destroy();
      await turn.say(phrases);
    });
    // Played on the outer step, after the turn with its picture has ended.
    await film(step, { video: idOf(video), ...FRAME });
  }

  private createVideoImg(step: Step, image: string) {
    const { x, y, width, height } = this.board;
    // With the board at 620 by 420, a picture becomes 589 by 378 and leaves a border of the board
    // around it.
    return step.sprite(x, y, image, { anchor: 0.5, width: 0.95 * width, height: 0.9 * height });
  }
}

/**
 * Removes only an ending `.mp4`; a name without it stays as it is.
 */
const idOf = (video: string) => video.replace(/\.mp4$/, '');
