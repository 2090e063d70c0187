/*
 * Runs rounds of three screens: picking a face, feeding it the right sound for each letter, and a
 * closing screen that in the first round starts with a board of sounds to play with. The mask of
 * the picked face is handed from screen to screen, and the number of pages that went wrong decides
 * how much of the board is open. `createFace` must run before a film is played, because
 * `playVideo` raises the face it stored.
 */
import type { DisplayObject, Text } from '#stage';
import {
  Activity,
  ask,
  aside,
  draw,
  dropped,
  film,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Page {
  letter: string;
  /** The first one is the sound that the letter makes. */
  sounds: string[];
  /** A mouth that makes it. */
  video: string;
}

interface Lesson {
  pages: Page[];
  /** The slots flash while the game is explained. */
  needFlash?: boolean;
  /** Letters that the child can play with at the end. */
  free?: { letter: string; video: string }[];
}

const { faces, coolSound, cells } = table;
/**
 * The middles of the three button slots from top to bottom. A page must have exactly as many
 * sounds.
 */
const SLOTS = [219, 357, 495];
const GREAT = ['great0', 'great1', 'great2', 'great3'];
/** A letter on the board is as wide as this at most. */
const CELL = 60;

/** The child feeds a funny face with the sounds of letters, and plays with its mouth afterwards. */
export default class RecognizeLetterSounds extends Activity<Lesson> {
  /**
   * A letter can be on a page and among the free ones, so the set keeps its film from being listed
   * twice.
   */
  static media = ({ pages, free = [] }: Lesson): Media => ({
    sounds: [table.soundObj, pages.flatMap(({ sounds }) => sounds)],
    images: [
      table.imgObj,
      faces.flatMap(({ btn, pressed, mask }) => [btn, pressed, mask]),
      coolSound.map(({ pic }) => pic),
    ],
    videos: [...new Set([...pages, ...free, ...coolSound].map(({ video }) => video))],
  });

  /** The picked one; films are seen through its mouth. */
  #face!: SpriteNew;

  protected override canPlay() {
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ letter, sounds }) => letter && sounds.length === SLOTS.length);
  }

  protected async play(step: Step) {
    // The loop has no end of its own: a further round begins when `mixSounds` returns. From the
    // second round on the flag shortens the talk and leaves out the board.
    for (let hasPlayAgain = false; ; hasPlayAgain = true) {
      const mask = await step.screen((picking) => this.selectFace(picking, hasPlayAgain));
      const wrongNumber = await step.screen((game) => this.playPages(game, mask, hasPlayAgain));
      await step.screen((mixing) => this.mixSounds(mixing, mask, wrongNumber, hasPlayAgain));
    }
  }

  private async selectFace(step: Step, hasPlayAgain: boolean): Promise<string> {
    this.createSprite(0, 0, 'bg');
    const buttons = faces.map(({ btn, pressed, mask }, i) => {
      // Three faces to a row. The fifth has i = 4, so column 1 and row 1, which puts its middle
      // near x 406, y 423.
      const [x, y] = [800 * ((i % 3) / 3.3 + 1 / 4.9), 600 * (Math.floor(i / 3) / 2.3 + 1 / 3.7)];
      return { sprite: this.createSprite(x, y, btn, { anchor: 0.5 }), pressed, mask };
    });
    pauseOnly(step);
    await step.say(hasPlayAgain ? table.replaySound : draw(table.beginSoundArr));
    const { mask } = await ask(
      step,
      { say: 'pickTheFaceYouWant', told: 'meanwhile', remind: { times: 2 } },
      (asking) =>
        asking.pressed(buttons, {
          on: 'over',
          // Shows the pressed picture for as long as the press lasts.
          held: ({ sprite, pressed }, press) => press.light(otherLook(sprite, pressed)),
        }),
    );
    return mask;
  }

  /** Gives the number of pages that went wrong at first. */
  private async playPages(step: Step, mask: string, hasPlayAgain: boolean): Promise<number> {
    const { pages, needFlash } = this.data;
    this.initQuestionList(pages.length);
    this.createSprite(0, 0, 'bg2');
    this.createSprite(12.8, 162, 'btnsBg');
    this.createSprite(49.6, 42, 'letterBg');
    const mouth = this.createFace(mask);
    pauseOnly(step);

    let wrongNumber = 0;
    for (const [index, page] of pages.entries()) {
      // Letter, buttons and frames belong to this turn, while the face and the panels stay for all
      // pages.
      const misses = await step.run(async (turn) => {
        const letter = this.createLetter(turn, page);
        const buttons = this.createBtnBySound(turn, page);
        if (index === 0) await this.explain(turn, Boolean(needFlash) && !hasPlayAgain, hasPlayAgain);
        return this.createQuestion(turn, { index, page, letter, buttons, mouth });
      });
      // A page counts once, however many misses it had.
      if (misses) wrongNumber += 1;
      if (index + 1 < pages.length) await step.say('letsTryAnotherOne');
    }
    return wrongNumber;
  }

  private async explain(step: Step, needFlash: boolean, hasPlayAgain: boolean) {
    // The slots flash in the first round at most, and only if the lesson asks for it.
    if (!needFlash) return step.say(hasPlayAgain ? 'letsGetStarted' : 'oKLetsGetStarted');
    const flashing = SLOTS.map((y) => this.flashFrame(step, y, 300));
    await step.say('iWillTellYouALetterAndYouFind', { lit: flashing });
    return step.say(['theMoreYouRightTheMore', 'letsGetStarted']);
  }

  private async createQuestion(
    step: Step,
    q: { index: number; page: Page; letter: Text; buttons: SpriteNew[]; mouth: DisplayObject },
  ): Promise<number> {
    const { index, page, letter, buttons, mouth } = q;
    // Buttons are made in the order of the page's sounds, and the first sound is the right one.
    // Their places are shuffled, not this list.
    const [right] = buttons;
    const isSingle = page.letter.length === 1;
    const flash = new ObjectPropertyFlasher(this, letter, 'fill', ['#000000', '#f06715'], { duration: 300 });
    // The buttons that can still be dragged. `buttons` itself stays whole, because its indices
    // lead to the sounds.
    const left = new Set(buttons);
    const { answer, misses } = await question(step, {
      // The prompt grows more direct with each miss: the full task first, then the shorter
      // wording, and after two misses a frame around the right button.
      ask: (misses) =>
        misses > 1
          ? { say: 'chooseThisOne', told: 'meanwhile', lit: [this.flashFrame(step, right.y, 200)] }
          : {
              say: isSingle || misses ? 'moveTheCorrectLetterToTheSound' : 'moveTheCorrectLettersTo',
              told: misses ? 'meanwhile' : 'first',
              lit: [flash],
              remind: { after: 13, times: 2, lit: true, idle: true },
            },
      answer: (asking) =>
        dropped(asking, {
          items: [...left],
          targets: [mouth, letter],
          home: 500,
          taken: (button, drag) => {
            drag.light(otherLook(button, 'lbClick3'));
            // Not awaited, so the button can be dragged on while it sounds.
            void asking.say(page.sounds[buttons.indexOf(button)]);
          },
        }),
      isRight: ({ item }) => item === right,
      wrong: [
        async ({ item, back }, judged) => {
          // Taken out before the next try, so a wrong button cannot be chosen again. It goes back
          // grey to its slot.
          left.delete(item);
          item.miravoFilters = [this.FiltersObject.grayFilter];
          await back(judged, 0);
          await judged.say('wrong');
        },
      ],
      mark: (misses, isRight) => {
        // After two misses only the right one of three buttons is left, so that answer is not
        // reported and the page stays wrong.
        if (misses < 2) this.answerQuestion(index, isRight);
      },
    });

    await step.wait(100);
    // Hidden while still lying on its target, before the praise and the film.
    answer.item.visible = false;
    await step.say(draw(GREAT));
    const makes = isSingle ? 'thisLetterMixTheSound' : 'theseLettersMakeTheSound';
    await step.say([makes, page.sounds[0]], { lit: [flash] });
    await this.playVideo(step, page.video);
    return misses;
  }

  private createLetter(step: Step, page: Page) {
    const style = { font: 'bold 52px Century Gothic', fill: '#000000' };
    // The letter sits in the middle of its panel, which is 189 wide; the limit of 165 leaves a
    // margin on both sides.
    const letter = fit(step.own(this.add.text(144, 96, page.letter, style)), 165);
    letter.anchor.set(0.5);
    return letter;
  }

  /** One button for each sound, in any order. */
  private createBtnBySound(step: Step, { sounds }: Page) {
    // Places are drawn by index: with 357, 495, 219 the right button lies in the middle slot.
    const places = shuffled(SLOTS);
    return sounds.map((_, i) => {
      const button = step.sprite(144, places[i], 'lbClick1', { anchor: 0.5 });
      button.scale.set(0.4);
      return button;
    });
  }

  private flashFrame(step: Step, y: number, duration: number) {
    // Starts at alpha 0, so the frame shows only while it flashes.
    const frame = step.sprite(144, y, 'border', { anchor: 0.5, alpha: 0 });
    return new ObjectPropertyFlasher(this, frame, 'alpha', [0, 1], { duration });
  }

  /** Gives the mouth behind it. */
  private createFace(mask: string) {
    const mouth = this.createSprite(540, 393, 'faceImg', { anchor: 0.5 });
    // Made after the mouth so that it lies above it. Each call replaces the stored face, and films
    // use the latest one.
    this.#face = this.createSprite(532, 300, mask, { anchor: 0.5 });
    return mouth;
  }

  /** The film is seen through the mouth of the face. */
  private async playVideo(step: Step, video: string) {
    // The film is started but not awaited yet, because the face must be brought above it while it
    // plays.
    const shown = film(step, { video, x: 400, y: 312, width: 266.6, height: 200 });
    this.#face.bringToTop();
    await shown;
  }

  /** Until the music ends, the child plays with sounds. Each page that went wrong costs one of them. */
  private async mixSounds(step: Step, mask: string, wrongNumber: number, hasPlayAgain: boolean) {
    this.createSprite(0, 0, 'bg2');
    if (!hasPlayAgain) {
      await step.run(async (mixing) => {
        mixing.sprite(36, 78, 'eightBtn');
        const mouth = this.createFace(mask);
        // The mouth and the face go with the board, so a new pair is made for the closing screen
        // below.
        mixing.own(mouth);
        mixing.own(this.#face);
        // The board never ends by itself; the end of the music ends this part.
        await mixing.first<unknown>(
          (playing) => this.playBoard(playing, wrongNumber),
          (music) => music.until(new Promise<void>((resolve) => this.playOneSound('bgMusic', resolve))),
        );
      });
    }
    this.createFace(mask);
    this.createSprite(20, 80, 'praise');
    pauseOnly(step);
    // The second round offers no further replay, only the way out.
    if (hasPlayAgain) return leave(step, { say: 'clickLetsGo' });
    await step.say('youAreReallyGreatInLetterSound');
    const say = ['playAgain', 'clickLetsGoToMoveOn'];
    return leave(step, { say, told: 'meanwhile', replay: true, remind: { after: 10, times: 2 } });
  }

  private async playBoard(step: Step, wrongNumber: number) {
    const board = this.createSoundBtn(step);
    // Closed cells are taken from the end, so noises go before letters. With eight cells and one
    // wrong page, seven stay open. Without the lower limit a negative number would make `slice`
    // count from the end and open cells again.
    const open = board.slice(0, Math.max(0, board.length - wrongNumber));
    for (const { sprite } of board.slice(open.length)) sprite.alpha = 0.5;
    const frames = open.map(({ frame }) => frame);
    const flashing = new ObjectPropertyFlasher(this, frames, 'alpha', [0, 1], { duration: 150 }, true);
    pauseOnly(step);
    await step.say(draw(['itTimeToMixCoolSounds', 'whatCoolSoundYouWantToMake', 'iCanWait']));
    await prompt(step, { say: 'clickTheBtnToRead', lit: [flashing] });
    await step.say('youCanClick');
    for (;;) {
      const { frame, video } = await step.pressed(open, {
        on: 'release',
        held: (cell, press) => press.light(otherLook(cell.frame, { alpha: 1 })),
      });
      // Awaited, so the next cell can be pressed only after this film.
      await step.run((sounding) => {
        aside(sounding);
        sounding.light(otherLook(frame, { alpha: 1 }));
        return this.playVideo(sounding, video);
      });
    }
  }

  /** Letters first, then noises. */
  private createSoundBtn(step: Step) {
    // Letters beyond the number of cells are left out.
    const letters = (this.data.free ?? []).slice(0, cells.length);
    const noises = shuffled(coolSound);
    const texts = letters.map(({ letter }) => this.#text(letter));
    // Measured before any text is scaled, since the common size below depends on the natural
    // widths.
    const widths = texts.map(({ width }) => width);
    return cells.map(({ frame: [left, top], content: [x, y] }, i) => {
      const frame = step.sprite(left, top, 'soundBtn', { alpha: 0 });
      const text = texts[i];
      if (!text) {
        // Noises start where the letters stop: with four letters, the fifth cell shows the first
        // of the shuffled noises.
        const { pic, video } = noises[i - letters.length];
        return { sprite: step.sprite(x, y, pic, { anchor: 0.5 }), frame, video };
      }
      const sprite = step.own(this.add.graphics(x, y));
      // Drawn around its own origin, because x and y give the middle of the cell.
      sprite.beginFill(0xd7e384).drawRect(-CELL / 2, -CELL / 2, CELL, CELL);
      sprite.addChild(text);
      // Letters of one length are written in one size.
      const widest = Math.max(
        ...widths.filter((_, k) => letters[k].letter.length === letters[i].letter.length),
      );
      // If the widest text of this length is 80, the scale is 0.8 * 60 / 80 = 0.6, which makes it
      // 48 wide. Narrower groups stay at 0.8 and are not enlarged.
      text.scale.set(0.8 * Math.min(1, CELL / widest));
      return { sprite, frame, video: letters[i].video };
    });
  }

  #text(letter: string) {
    const text = this.add.text(0, 0, letter, { font: 'bolder 42px Century Gothic' });
    text.anchor.set(0.5);
    return text;
  }
}
