import type { Sprite } from '#stage';
import { ask, leave, type Light, otherLook, pauseOnly, type Prompt, type Sounds, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import type { Courseware } from '#framework/core/Courseware';
import { H5PlusRecorder } from '#framework/plugins/H5PlusRecorder';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { ScoreRecorder } from '#framework/plugins/ScoreRecorder';
import type { deskTable } from './static-resource';

export interface PageToRead {
  index: number;
  /** What the child is to say. */
  text: string;
  /** Milliseconds of a take. */
  times?: number;
  /** Reads the page to the child. */
  model(step: Step): Promise<unknown>;
  /** Follows each take; `count` starts with 1. */
  after(step: Step, take: string, count: number): unknown;
  /** Opens the words of the page; the step is that of the question. */
  words(asking: Step): void;
  /** From the first take on the child can leave; else it can turn the page. */
  ends?: boolean;
}

/** Where a page's picture lies. */
const BOOK = { x: 25, y: 24, width: 640, height: 480 };
const TOOLS = { x: 740, y: 160, pitch: 140 };
const TAKE = 4000;

/** Looks of a tool button in its table entry. */
const [LIT, OPEN, USED, CLOSED] = [0, 1, 2, 3];

/** What lies around a book that the child reads aloud: the record button, two buttons to listen, the page's corner. */
export class Desk {
  readonly recorder: ScoreRecorder;
  readonly #game: Courseware;
  readonly #table: typeof deskTable;
  readonly #tools: Record<keyof typeof deskTable.toolbnts, Sprite>;
  readonly #corner: Sprite;
  #taken = () => {};

  constructor(game: Courseware, table: typeof deskTable) {
    this.#game = game;
    this.#table = table;
    game.createSprite(0, 0, table.background);
    const tool = (name: keyof typeof table.toolbnts, place: number) => {
      const sprite = game.createSprite(TOOLS.x, 0, table.toolbnts[name].images[CLOSED], { anchor: 0.5 });
      sprite.y = TOOLS.y + place * TOOLS.pitch + sprite.height / 2;
      return sprite;
    };
    this.#tools = { play: tool('play', 0), replay: tool('replay', 1) };
    const taken = () => this.#taken();
    this.recorder = new ScoreRecorder(game, { x: 314, y: 525 }, { anchorX: 0.426 }, undefined, taken);
    this.#corner = game.createSprite(BOOK.x + BOOK.width, BOOK.y, table.openBookPic, { anchor: [1, 0] });
    this.#corner.visible = false;
  }

  /** Shines on the record button. */
  get recordLight(): Light {
    return otherLook(this.recorder.startBnt, 'recordLight');
  }

  /** Shines on the corner, which is seen from then on. */
  get cornerLight(): Light {
    const corner = this.#corner;
    const flash = new ObjectPropertyFlasher(this.#game, corner, 'alpha', [1, 0], { duration: 300 });
    return {
      start() {
        corner.bringToTop();
        corner.visible = true;
        flash.start();
      },
      stop: () => flash.stop(),
    };
  }

  toolLight(name: keyof typeof deskTable.toolbnts): Light {
    return otherLook(this.#tools[name], this.#table.toolbnts[name].images[LIT]);
  }

  /** The picture of a page, or of the book. */
  show(step: Step, image: string): void {
    step.sprite(BOOK.x, BOOK.y, image, { width: BOOK.width, height: BOOK.height });
  }

  count(step: Step, page: number, of: number, fontSize: string): void {
    const backgroundColor = 'rgba(255, 255, 255, 0.7)'; // a page may be dark there
    const style = {
      font: Constant.DEFAULT_FONT,
      fontWeight: 'bold',
      fontSize,
      fill: '#000',
      backgroundColor,
    };
    step.own(this.#game.add.text(345, 500, `${page}/${of}`, style)).anchor.set(0.5, 1);
  }

  /** The child records the page as often as it likes, until it turns it. Gives the last take, if there is one. */
  async read(step: Step, page: PageToRead): Promise<string> {
    const { recorder } = this;
    const { play, replay } = this.#tools;
    Object.assign(recorder, { recordText: page.text, pageIndex: page.index });
    recorder.recordOption.times = page.times ?? TAKE;
    let take = '';
    let takes = 0;
    let hasTried = false;
    let canRecord = true;
    for (;;) {
      recorder.audioPath = '';
      const taken = new Promise<void>((resolve) => (this.#taken = resolve));
      const press = (asking: Step) => {
        page.words(asking);
        return this.#pressed(asking, canRecord, Boolean(take), hasTried && !page.ends);
      };
      const pressed = await this.#ask(step, press, hasTried, Boolean(page.ends));
      if (pressed === this.#corner) return take;
      pauseOnly(step);
      if (pressed === replay) {
        await step.run((reading) => page.model(reading));
      } else if (pressed === play) {
        canRecord = false; // until the next page
        await this.hear(step, take);
      } else {
        hasTried = true;
        recorder.score = 0;
        recorder.startBnt.loadTexture('recordPress');
        await step.until(taken);
        recorder.startBnt.loadTexture('recordDefault');
        if (!recorder.audioPath) continue; // the child has been told why
        take = recorder.audioPath;
        takes++;
        await step.run((judged) => page.after(judged, take, takes));
      }
    }
  }

  /** The child hears itself and sees its score again. */
  async hear(step: Step, take: string): Promise<void> {
    await step.run(async (hearing) => {
      const { startBnt } = this.recorder;
      hearing.atEnd(() => {
        H5PlusRecorder.stopPlay();
        if (startBnt.game) startBnt.loadTexture('recordDefault'); // the score leaves it open to the eye
      });
      const heard = H5PlusRecorder.play(take).catch(() => {}); // there is nothing to be heard then
      const seen = this.recorder.score ? this.recorder.play() : undefined;
      await Promise.all([heard, seen]);
    });
  }

  /** The end of the book. */
  leave(step: Step, say: Sounds) {
    return leave(step, { say, told: 'meanwhile', flash: 'heard', remind: { times: 1, lit: true } });
  }

  #ask(step: Step, press: (asking: Step) => Promise<Sprite>, hasTried: boolean, ends: boolean) {
    const { clickRecord, clickhereToGoToNextPage, letsgo, star } = this.#table;
    if (hasTried && ends)
      return step.first<unknown>(press, (end) => {
        end.sprite(BOOK.x, 514, star);
        return this.leave(end, letsgo);
      });
    const told: Prompt = hasTried
      ? { say: clickhereToGoToNextPage, lit: [this.cornerLight] }
      : { say: clickRecord, lit: [this.recordLight] };
    return ask(step, { ...told, told: 'onRequest', remind: { lit: true } }, press);
  }

  /** Opens what the child may press now. */
  #pressed(asking: Step, canRecord: boolean, hasTake: boolean, canTurn: boolean): Promise<Sprite> {
    const { startBnt } = this.recorder;
    const corner = this.#corner;
    const open: Sprite[] = [];
    if (canRecord) {
      open.push(startBnt);
      startBnt.loadTexture('recordNormal');
      asking.atEnd(() => startBnt.game && startBnt.loadTexture('recordDefault'));
    }
    if (canTurn) {
      open.push(corner);
      corner.bringToTop();
      corner.visible = true;
      asking.atEnd(() => (corner.visible = false));
    }
    const { play, replay } = this.#tools;
    const tools = hasTake ? [play, replay] : [replay];
    for (const tool of tools) {
      const { images } = this.#table.toolbnts[tool === play ? 'play' : 'replay'];
      tool.loadTexture(images[OPEN]);
      asking.atEnd(() => tool.game && tool.loadTexture(images[CLOSED]));
    }
    return asking.first<Sprite>(
      (buttons) => buttons.pressed(open),
      async (listening) => {
        const tool = await listening.pressed(tools, { on: 'release' });
        const { images } = this.#table.toolbnts[tool === play ? 'play' : 'replay'];
        asking.atEnd(() => tool.game && tool.loadTexture(images[USED]));
        return tool;
      },
    );
  }
}
