/*
 * Shows a page of pictures at a time and lets `homework` lead the child through them. `createPage`
 * builds the sprites and returns a task whose callbacks share `chosen`: a press sets it, `isRight`
 * judges it, and `right` and `wrong` change how it looks. A page with a title opens at once, while
 * one without waits for its speaker. Places and looks come from the table, so the number of
 * options has to be one the table knows.
 */
import { Activity, fit, homework, type Media, shuffled, speaker, type Step, type Task } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { hwCommon } from '#framework/public/hwPublicJson';
import '#framework/richtext/PhaserRichText';
import type { SpeakerButton } from '#framework/util/Util';
import type { Group } from '#stage';
import { showOpen } from '../looks';
import table from './static-resource';

interface Page {
  /** Escaped mark-up. Without it the page asks by sound. */
  title?: string;
  contentSound?: { sound: string };
  /** The first one is right. */
  options: { image: string; sound?: string }[];
}

interface Lesson {
  firstAudio?: { sound: string };
  isRandom?: boolean;
  page: Page[];
}

interface Frame {
  frame: SpriteNew;
  picture: SpriteNew;
  option: Page['options'][number];
  speaker?: SpeakerButton;
}

const { position } = table;
const TITLE = { font: 'Century Gothic', fontSize: '32px', fill: '#000' };

/** One of two to four pictures answers a question. */
export default class Hwtpl601 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], speakers: true, homework: true });

  protected override canPlay() {
    const { page } = this.data;
    // The table has places for 2, 3 and 4 pictures, so a page with 1 or 5 makes the lesson
    // unplayable. The length is tested too, because `every` is true for an empty list.
    return page.length > 0 && page.every(({ options }) => options.length in position.option);
  }

  protected async play(step: Step) {
    const { page, firstAudio } = this.data;
    this.createSprite(0, 0, table.bg);
    await homework(step, {
      pages: page,
      task: (one, group, answering) => this.createPage(one, group, answering),
      firstAudio: firstAudio?.sound,
      submit: this.createSprite(380, 444, table.yellowSubmit),
      flash: table.greenSubmit.image,
      next: this.createSprite(position.btn.x, position.btn.y, hwCommon.next, { anchor: 0.5 }),
    });
  }

  private createPage(page: Page, group: Group, answering: Step): Task {
    const places = position.option[page.options.length];
    // Just the places are mixed, not the options. With the columns 590, 210, 400 the right picture
    // stands at 590 and is still `options[0]`.
    const columns = this.data.isRandom ? shuffled(places) : places;
    const frames = page.options.map((option, k) => this.createOption(group, option, columns[k]));
    // Made once for the page. A settled promise stays settled, so a later try does not wait for
    // the speaker again.
    const asked = this.createTopTitle(page, group, answering);
    const frameOf = (sprite: SpriteNew) => frames.find(({ frame }) => frame === sprite)!;
    const say = ({ option, speaker: button }: Frame, press: Step) =>
      press.say(option.sound, { lit: button ? [button.talk] : [] });
    let chosen: Frame | undefined;
    const sprites = frames.map(({ frame }) => frame);

    return {
      answer: async (asking, ready) => {
        // A new round begins without a choice, so that an earlier one cannot be judged again.
        chosen = undefined;
        // The pictures stay shut until the question has been asked; with a title the promise is
        // already fulfilled.
        showOpen(sprites, false);
        await asking.until(asked);
        showOpen(sprites, true);
        asking.whenPressed(
          sprites,
          async (sprite, press) => {
            // Set before the sound is awaited, so that the choice is known while the word is still
            // being said.
            chosen = frameOf(sprite);
            // Every frame gets its look anew, which takes the mark off the picture chosen before.
            for (const frame of sprites)
              frame.loadTexture((frame === sprite ? table.img_pic_select : table.img_pic_normal).image);
            // A picture with no sound of its own still has to silence what is being heard.
            if (!chosen.option.sound) this.soundStopAll();
            if (await say(chosen, press)) ready(); // the child shall hear what it has chosen
          },
          { on: 'release' },
        );
      },
      // Compares the option itself, so the mixed places do not matter. Without a choice this is
      // false.
      isRight: () => chosen?.option === page.options[0],
      right: () => chosen?.frame.loadTexture(table.img_pic_highlight.image),
      wrong: async (judged) => {
        const { frame, picture } = chosen!;
        // Red and grey, plain, then red and grey again, 300 ms each. The lines after the loop make
        // it plain once more, 900 ms after the start.
        for (const isOn of [true, false, true]) {
          frame.loadTexture((isOn ? table.img_pic_wrong : table.img_pic_normal).image);
          picture.miravoFilters = isOn ? [this.FiltersObject.grayFilter] : [];
          await judged.wait(300);
        }
        frame.loadTexture(table.img_pic_normal.image);
        picture.miravoFilters = [];
      },
      after: (turn) =>
        turn.whenPressed(sprites, (sprite, press) => say(frameOf(sprite), press), { on: 'release' }),
    };
  }

  private createOption(group: Group, option: Page['options'][number], x: number): Frame {
    const frame = this.createSprite(x, position.y, table.img_pic_normal, { anchor: 0.5 });
    const picture = this.createSprite(0, 0, option, { anchor: 0.5 });
    this.util.setImgScaleToBg(picture, frame);
    // The picture becomes a child of the frame, so its 0, 0 is the frame's middle and it moves
    // with the frame.
    group.add(frame).addChild(picture);
    // Without a button `say` has nothing to light.
    if (!option.sound) return { frame, picture, option };
    const button = this.util.createSpeakerAnimationBtn(55, 40, 'smallSpeaker', false);
    frame.addChild(button);
    return { frame, picture, option, speaker: button };
  }

  /** A heading, or a speaker that has to be heard first. */
  private createTopTitle({ title, contentSound }: Page, group: Group, answering: Step): Promise<void> {
    if (title) {
      const heading = this.add.richtext(400, 100, title, TITLE, group);
      Object.assign(heading, { maxwidth: 720, myalign: 'center' }).anchor.set(0.5);
      fit(heading, 720, 140);
      return Promise.resolve();
    }
    const { x, y } = position.audiobg;
    const button = this.util.createSpeakerAnimationBtn(x, y, 'bigSpeaker');
    group.add(button);
    // The promise goes back to `createPage`, whose `answer` keeps the pictures shut until it is
    // fulfilled.
    return speaker(answering, button, contentSound?.sound);
  }
}
