/*
 * Teaches rhymes page by page. The words of a page are first shown and said one at a time in a
 * frame, then side by side; after that the child looks for them in a scene and presses them until
 * none is left unheard. The lesson brings the words, pictures and rhyme, and the shared table
 * brings the phrases around them. Within a page the two screens run in this order, and the last
 * page closes with praise and leaving.
 */
import type { Point } from '#stage';
import { Activity, ask, leave, type Media, offer, otherLook, pauseOnly, type Step } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Word {
  pic: string;
  sound: string;
  /** What lights up in the page's picture, and where, in parts of its size. */
  url: string;
  position: Point;
}
interface Page {
  /** What the words have in common. */
  rhy: string;
  words: Word[];
  bg: string;
}

export interface Lesson {
  pages: Page[];
}

const MIDDLE = { x: 400, y: 200 };

/** Words that rhyme: the child hears them, finds them in a picture and hears them again. */
export default class IntroductionToRhyme extends Activity<Lesson> {
  /**
   * Each word adds two pictures, the one for the frame and the lit one for the scene, so that both
   * can be loaded with the page's background.
   */
  static media = ({ pages }: Lesson): Media => ({
    tables: [table],
    sounds: pages.map(({ rhy, words }) => [rhy, ...words.map(({ sound }) => sound)]),
    images: pages.map(({ bg, words }) => [bg, ...words.flatMap(({ pic, url }) => [pic, url])]),
  });

  /**
   * One page without words rejects the whole lesson, because present reads words[0] without a
   * check and find would wait for a press that cannot come.
   */
  protected override canPlay() {
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ words }) => words.length > 0);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    for (const page of pages) {
      await step.screen((screen) => this.present(screen, page));
      await step.screen(async (screen) => {
        await this.find(screen, page);
        const together = [table.theallhavethelastport.sound, page.rhy];
        // Pages are compared by reference, so a lesson must not list the same page object twice:
        // the earlier one would count as the last page too.
        if (page === pages.at(-1)) {
          await screen.say(together);
          screen.sprite(MIDDLE.x, MIDDLE.y, table.praise, { anchor: 0.5 });
          await leave(screen, { say: table.nowclickletsgo.sound });
        }
        const { sound } = table.clickheretomoveon;
        // Not awaited, so the arrow is offered while the summary is still being said. The summary
        // already ends with the arrow's line, which is why the offer has it told on request.
        void screen.say([...together, sound]);
        await offer(screen, { say: sound, told: 'onRequest' }, ['next']);
      });
    }
  }

  /** Each word has its turn in one frame, then all stand side by side. */
  private async present(step: Step, { rhy, words }: Page) {
    const { ltistimetorun, soundBi, listen, thiswaysallhavetothing, thiswaytorhyme } = table;
    const background = step.sprite(0, 0, table.bgWithFrame);
    pauseOnly(step);
    await step.say(ltistimetorun.sound);
    background.loadTexture(table.bgPic.image);

    const put = (on: Step, x: number, image: string) => on.sprite(x, MIDDLE.y, image, { anchor: 0.5 });
    const width = await step.run(async (single) => {
      const frame = put(single, MIDDLE.x, table.framePic.image);
      // The first word's picture gives the sprite a texture to start with; the loop then swaps it
      // for each word in turn.
      const shown = put(single, MIDDLE.x, words[0].pic);
      for (const { pic, sound } of words) {
        shown.loadTexture(pic);
        await single.say([soundBi.sound, sound]);
        await single.wait(1000);
      }
      return frame.width;
    });

    // Sprites are anchored in their middle, so this is the centre of the first of three frames.
    // With a width of 800 and frames of 250 it is 150, and the centres are 150, 400 and 650; a
    // fourth word would be centred at 900, beyond the edge.
    const left = (this.width - 2 * width) / 2;
    const pictures = words.map(({ pic }, i) => {
      put(step, left + width * i, table.framePic.image);
      return put(step, left + width * i, pic);
    });
    // The empty frames stay in view while the pictures wait for their words.
    for (const picture of pictures) picture.visible = false;
    await step.say(listen.sound);
    for (const [i, { sound }] of words.entries()) {
      pictures[i].visible = true;
      await step.say([soundBi.sound, sound]);
      await step.wait(1000);
    }
    await step.say([thiswaysallhavetothing.sound, rhy, thiswaytorhyme.sound]);
  }

  /** The words light up in a picture; then the child presses them until it has heard all. */
  private async find(step: Step, { rhy, words, bg }: Page) {
    step.sprite(0, 0, bg);
    pauseOnly(step);
    const parts = words.map(({ url, position, sound }) => {
      // The position is the upper left corner as a fraction: x 0.25 on a page 800 wide gives 200.
      // With alpha 0 the part cannot be seen until it is lit.
      const sprite = step.sprite(position.x * this.width, position.y * this.height, url, { alpha: 0 });
      sprite.pixelPerfect = true;
      return { sprite, sound };
    });
    for (const { sprite, sound } of parts) {
      await step.say(sound, { lit: [otherLook(sprite, { alpha: 1 })] });
      await step.wait(500);
    }
    await step.say([table.theallhavethelastport.sound, rhy, table.therhyme.sound]);

    const sprites = parts.map(({ sprite }) => sprite);
    const blink = new ObjectPropertyFlasher(
      this,
      sprites,
      'alpha',
      [0, 1],
      { duration: 200, times: 4 },
      true,
    );
    // Holds the part objects and not their sounds, so two words with the same sound are counted
    // separately.
    const unheard = new Set(parts);
    await ask(
      step,
      { say: table.clickapicturetohearagine.sound, lit: [blink] },
      (asking) =>
        new Promise<void>((done) => {
          asking.whenPressed(
            parts,
            async (part, press) => {
              // Taken out before the sound starts, so a word cut short still counts as heard. The
              // set is checked after the sound, so the last word can finish: once cat and top-hat
              // are gone, pressing bat empties the set, and done follows when bat has been said.
              // Pressing a heard word again deletes nothing and does no harm.
              unheard.delete(part);
              await press.say(part.sound);
              if (!unheard.size) done();
            },
            { on: 'release', held: ({ sprite }, press) => press.light(otherLook(sprite, { alpha: 1 })) },
          );
        }),
    );
  }
}
