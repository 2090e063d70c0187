/*
 * Leads a child through a karaoke room: an introduction, a press on the screen, a countdown and
 * the song film, then a page where it records itself and listens. On that page one `Take` serves
 * all tries, and `press` is the gate between the phases: it talks, opens a button when its
 * condition is met, waits for the press and closes it again. `recordCount` ends the loop after
 * three takes that really began, while `needExit` turns later prompts into offers to leave.
 * Subclasses change the kind of take through `newTake` and `sungTo`.
 */
import {
  Activity,
  begins,
  browserTake,
  draw,
  film,
  leave,
  type Lit,
  type Media,
  otherLook,
  pauseOnly,
  prompt,
  type Sounds,
  type Step,
  type Take,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

export interface Lesson {
  /** With the voices, and its picture. */
  song: { video: string; image: string };
  /** Without them. */
  instrumental: { video: string };
}

interface Button {
  sprite: SpriteNew;
  flash: TextureFlasher;
}

const FRAME = { x: 202, y: 46, width: 400, height: 300 };
const TAKES = 3;
/** How long the child waits for the film with its voice before it hears the voice alone. */
const PATIENCE = 15_000;
const FLASH = { duration: 300 };

/** The child hears a song, sings it into a microphone and hears itself, up to three times. */
export default class BeRecordingArtist extends Activity<Lesson> {
  /** Takes so far. */
  protected recordCount = 0;
  /** The arrow is there from the end of the first try on. */
  private needExit = false;

  static media = ({ song, instrumental }: Lesson): Media => ({
    sounds: [table.sounds],
    images: [table.images, song.image],
    videos: [...Object.values(table.videos), song.video, instrumental.video],
  });

  protected async play(step: Step) {
    await film(step, table.videos.intro_dialog_4);
    await step.screen((room) => this.createUI(room));
    await film(step, table.videos.movie_countdown);
    await film(step, this.data.song.video);
    await step.screen((page) => this.loadRecordPage(page));
  }

  /**
   * Called once for the record page, so the same take object must be able to begin, end and replay
   * up to three times.
   */
  protected newTake(page: Step): Take<string> {
    return browserTake(page);
  }

  /** What the child sings to. */
  protected get sungTo(): string {
    return this.data.song.video;
  }

  private async createUI(room: Step) {
    this.createSprite(0, 0, 'karaokeRoom');
    // Starts invisible: the flasher, which swings alpha between 0 and 1, makes the glow appear.
    const sprite = this.createSprite(625, 148, 'wallscreen', { anchor: 0.5, alpha: 0 });
    const flash = new ObjectPropertyFlasher(this, sprite, 'alpha', [0, 1], FLASH);
    await room.run((asking) => {
      void this.tell(asking, 'firstClickTheScreen', [flash]);
      return asking.pressed([sprite], { on: 'release' });
    });
  }

  private async loadRecordPage(page: Step) {
    const { song } = this.data;
    this.createSprite(0, 0, 'karaokeBackground');
    this.createSprite(0, 0, 'karaokeCutout');
    const { x, y, ...size } = FRAME;
    this.createSprite(x, y, song.image, size);
    const record = this.addButton(502, 'record');
    const play = this.addButton(302, 'play');
    // Sixteen dark lines run from x = 248 to 548; just the first is kept, as that is the one that
    // lights up during a take.
    const [level] = Array.from({ length: 16 }, (_, i) => this.createSprite(248 + 20 * i, 520, 'lineDark'));
    const take = this.newTake(page);

    pauseOnly(page);
    await page.say('nowYouCanSingAlone');
    // Nothing to wait for here, so the button opens at once; later presses of it wait until the
    // prompt has been heard.
    await this.press(page, record, 'clickTheRecordBtn', async () => {});
    for (;;) {
      // False skips the playback but not the lines below, so a refused microphone still leads to a
      // new try or the way out.
      if (await this.recordWidthVideo(page, take, record.sprite, level)) {
        await page.say('thatIsTheEnd');
        const merged = await this.press(page, play, 'clickPlayToHearYou', async (heard, asking) => {
          await heard;
          return mergedOf(take, asking);
        });
        await page.wait(500);
        await this.playRecord(page, take, merged);
        await page.say([draw(table.rewards), 'youAreOnYourWay']);
      }
      this.needExit = true;
      // Only takes that began are counted: two refusals and one take leave the count at 1, and the
      // loop goes on.
      if (this.recordCount >= TAKES) break;
      const lit = ['exit', { with: 'toRecordThisSong' }, record.flash] as const;
      await this.press(page, record, ['toGoOn', 'toRecordThisSong'], (heard) => heard, lit);
    }
    this.createSprite(x, y, 'praise');
    await leave(page, { say: 'clickLetsGo', flash: 'always', told: 'meanwhile', remind: {} });
  }

  /** False when nothing can be recorded; the child has been told. */
  private async recordWidthVideo(
    page: Step,
    take: Take,
    record: SpriteNew,
    level: SpriteNew,
  ): Promise<boolean> {
    // Must come before the count and the coloured button, which a failed start has to leave
    // untouched.
    if (!(await begins(page, take))) return false;
    this.recordCount++;
    this.open(record);
    await page.run(async (taking) => {
      taking.light(otherLook(record, 'record_Depressed'));
      taking.light(otherLook(level, 'line'));
      await film(taking, { video: this.sungTo, ...FRAME });
    });
    this.close(record);
    // The take is ended after the film, so it covers the whole song and is complete before the
    // play button opens.
    await page.until(take.end());
    return true;
  }

  /** The child hears itself, to the music or in the film that was made of both. */
  private async playRecord(page: Step, take: Take<string>, merged?: string) {
    // Without a joined film both parts start together, and the page goes on when the longer one is
    // over.
    if (merged) await film(page, { video: merged, ...FRAME });
    else
      await Promise.all([
        film(page, { video: this.data.instrumental.video, ...FRAME }),
        page.until(take.replay()),
      ]);
  }

  private addButton(x: number, look: 'record' | 'play'): Button {
    const sprite = this.createSprite(x, 435, look, { anchor: 0.5 });
    this.close(sprite);
    // The picture names are built from the look, so `record` needs `record_Rollover` here and
    // `record_Depressed` in `press`.
    return { sprite, flash: new TextureFlasher(this, sprite, [look, `${look}_Rollover`], FLASH) };
  }

  private close(button: SpriteNew) {
    button.miravoFilters = [this.FiltersObject.grayFilter];
  }

  private open(button: SpriteNew) {
    button.miravoFilters = [];
  }

  /** Tells the child what can be done; once it has tried, it may also leave. */
  private tell(asking: Step, say: Sounds, lit: readonly Lit[], after?: () => void) {
    const told = { say, lit, after, remind: { lit: true } };
    return this.needExit ? leave(asking, { ...told, told: 'meanwhile' }) : prompt(asking, told);
  }

  /** Waits for a button, which opens after `ready`; what that gives comes back. */
  private async press<T>(
    page: Step,
    { sprite, flash }: Button,
    say: Sounds,
    ready: (heard: Promise<void>, asking: Step) => Promise<T>,
    lit: readonly Lit[] = [flash],
  ): Promise<T> {
    const found = await page.run(async (asking) => {
      const heard = new Promise<void>((resolve) => void this.tell(asking, say, lit, resolve));
      const found = await asking.until(ready(heard, asking));
      this.open(sprite);
      const held = (_: SpriteNew, press: Step) => {
        flash.stop();
        press.light(otherLook(sprite, `${sprite.key}_Depressed`));
      };
      await asking.pressed([sprite], { on: 'release', held });
      return found;
    });
    this.close(sprite);
    pauseOnly(page);
    return found;
  }
}

/**
 * Without an `answer` this gives undefined at once. Otherwise the film or the 15 seconds win, and
 * the limit gives undefined too, which sends `playRecord` to the separate voice.
 */
const mergedOf = async ({ answer }: Take<string>, step: Step) =>
  answer &&
  step.first<string | undefined>(
    (waiting) => waiting.until(answer),
    (limit) => limit.wait(PATIENCE).then(() => undefined),
  );
