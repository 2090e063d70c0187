/*
 * Runs a lesson in which every page sends one lump of clay through a machine. For each page the
 * picture is framed, the clay rolls in, and a chain of animations kneads it, pulls it apart, joins
 * it and turns it into a part of a larger picture. The lesson's type selects the theme, which
 * supplies the clay, the animations and the parts. Between pages the child presses an arrow; after
 * the last one the whole picture slides in and the child may leave.
 */
import { type Sprite, Text } from '#stage';
import { Activity, ask, draw, fit, leave, type Media, pauseOnly, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Page {
  image: string;
  word: string;
  /** Slow and fast. */
  sounds: (string | { sound: string })[];
}

export interface Lesson {
  /** The theme. In the second one the word is stretched earlier. */
  type: number;
  pages: Page[];
}

/**
 * The position in table.init of the theme whose word is shown during the kneading.
 */
const EARLY = 1;
const STYLE = { font: 'Century Gothic', fontWeight: 'bold', fontSize: 50, fill: '#ffffff' };
/**
 * The centre of the frame and the largest size a picture may have in it.
 */
const PICTURE = { x: 132, y: 130, width: 230, height: 172 };

const sounds = table.soundSource;

/** A machine stretches clay, and the child stretches words. What comes out makes a picture. */
export default class SoundStretch extends Activity<Lesson> {
  static media = ({ type, pages }: Lesson): Media => {
    // Only the chosen theme is listed. Its animations are split off because they go in as
    // cut-outs, not as a table.
    const { silSource, ...theme } = table.init[type];
    const { imgSource, soundSource } = table;
    return {
      tables: [{ pages }, { theme, imgSource, soundSource }],
      sounds: [theme.sound],
      cutOuts: Object.values(silSource),
    };
  };

  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  private get theme() {
    return table.init[this.data.type];
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    const { bg, ui, light1, light2 } = table.imgSource;
    step.sprite(0, 0, bg);
    // Made between the back and the front of the machine, so whatever is put on the belt passes
    // behind the front.
    const belt = step.own(this.add.group());
    step.sprite(0, 0, ui);
    const button = step.sprite(80, 357, light1);
    const light = new TextureFlasher(this, button, [light1.image, light2.image], { duration: 300 });
    const put = (sprite: Sprite) => belt.add(sprite);

    for (const [i, page] of pages.entries()) {
      pauseOnly(step);
      const picture = this.showPicture(step, page);
      if (!i) await step.say(sounds.wordsWillStretch.sound);
      await step.run((working) => this.stretch(working, page, i, put));
      // Leaves before the arrow is offered, because there is no next word to ask for.
      if (page === pages.at(-1)) break;
      await ask(step, { say: sounds.clickHereForTheNextWord.sound, told: 'meanwhile' }, (asking) => {
        asking.light(light);
        return asking.pressed([button]);
      });
      picture.destroy();
    }
    await this.showWhole(step);
    await leave(step, { say: sounds.clickLetsGo.sound });
  }

  /** In its frame, as large as it can be. */
  private showPicture(step: Step, { image }: Page): Sprite {
    const { x, y, width, height } = PICTURE;
    const picture = step.sprite(x, y, image, { anchor: 0.5 });
    // Small pictures are enlarged too: 200 by 160 gives the smaller of 1.15 and 1.075, and so
    // becomes 215 by 172.
    picture.scale.set(Math.min(width / picture.width, height / picture.height));
    return picture;
  }

  /** The clay comes in, is worked on while the word is said slowly and fast, and becomes a part of the picture. */
  private async stretch(step: Step, page: Page, index: number, put: (sprite: Sprite) => Sprite) {
    const [slow] = page.sounds;
    const clay = put(step.sprite(0, 384, this.theme.plasticine));
    const word = this.add.text(clay.width / 2, clay.height / 2, page.word, STYLE, clay);
    fit(word, clay.width - 20).anchor.set(0.5);
    // The clay starts just beyond the left edge, and the word travels with it as its child.
    clay.x = -clay.width;
    await step.move(clay, { x: 352 }, 2000);
    await step.say([
      slow,
      draw([sounds.sayTheSoundSlowWithMe, sounds.sayTheSoundSlow, sounds.sayTheSoundSlow]).sound,
    ]);

    // The lump is hidden while four pieces, which start where it stopped, play its part. It
    // returns once they are joined again.
    clay.visible = false;
    const isEarly = this.data.type === EARLY;
    await step.run((working) => {
      void working.say(sounds.amiObj1.sound);
      if (isEarly) void this.showWord(working, page);
      return this.work(working, 'amiObj2');
    });
    // Outside the early theme the word is shown here, and the step waits for both. In the early
    // theme the undefined entry settles at once.
    await step.run((working) =>
      Promise.all([this.work(working, 'amiObj1'), isEarly ? undefined : this.showWord(working, page)]),
    );
    void step.say(sounds.amiObj3.sound);
    await step.run((working) => this.work(working, 'amiObj3'));
    clay.visible = true;
    await step.say(slow);

    void step.say(sounds.amiObj4.sound);
    clay.visible = false;
    // A theme has eight parts, so a ninth page gets the blank picture.
    const part = put(step.sprite(0, 400, this.theme.images[index] ?? table.imgSource.toumin));
    part.scale.set(0.6);
    // Puts the right edge at 600: a part 150 wide shrinks to 90 and stands at 510. The width must
    // be read after scaling.
    part.x = 600 - part.width;
    part.visible = false;
    void step.wait(800).then(() => (part.visible = true));
    await step.run((working) => this.work(working, 'amiObj4'));
    void step.say(draw([undefined, sounds.look.sound]));
    await step.wait(1000);
    await step.move(part, { x: 1400 }, 2000);
  }

  /** One step of the machine. */
  private work(step: Step, name: keyof (typeof table.init)[0]['silSource']): Promise<void> {
    // Settles when the player reports its stop, so the animation must not loop.
    return new Promise((onStop) => {
      const options = { autoPlay: true, isLoop: false, playSpeed: 5, onStop };
      step.own(new SilPlayer(this, this.theme.silSource[name], options));
    });
  }

  /** The word, letter by letter, grows wide. */
  private async showWord(step: Step, { word, sounds: [, fast] }: Page) {
    await step.wait(1300);
    const holder = step.sprite(530, 200, table.imgSource.toumin);
    const text: Text = this.add.text(0, 0, [...word].join(' '), STYLE, holder);
    text.anchor.set(0.5);
    // The long text is fitted on its own scale, and the holder is what gets stretched. A text 300
    // wide becomes 180, and then 288 at 1.6.
    if (text.width > 200) text.scale.set(180 / text.width);
    await step.move(holder.scale, { x: 1.6 }, 2000);
    const { sayFastByYourself, sayTheSoundFastWithWe, sayTheSoundFast } = sounds;
    await step.say([fast, draw([sayFastByYourself, sayTheSoundFastWithWe, sayTheSoundFast]).sound]);
  }

  private async showWhole(step: Step) {
    const { wholePicture, wholePictureScale, sound } = this.theme;
    pauseOnly(step);
    await step.say([sounds.great.sound, sounds.letsSeeWhatWeBuild.sound]);
    const whole = step.sprite(0, 280, wholePicture, { anchor: 0.5 });
    // Taken from the unscaled width, which places the picture well beyond the right edge before it
    // slides in.
    whole.x = this.width + whole.width / 2;
    whole.scale.set(wholePictureScale);
    void step.move(whole, { x: 540 }, 1000);
    await step.say([sounds.pubabababa.sound, sounds.laostSound1.sound, sound, sounds.laostSound2.sound]);
  }
}
