/*
 * Plays a listening game: the letters are shown and named, then for each page twelve letters are
 * dealt onto worms and the child taps the four that match. `play` fixes that order and runs each
 * page in its own step, to which the page's worms and letters belong. The dots are made on the
 * activity instead, because they carry the result of one page into the next. Taps are reported
 * under the page's index, and the last page ends with the butterflies flying off before the child
 * may leave.
 */
import type { Sprite, Text } from '#stage';
import { Activity, draw, leave, type Media, otherLook, pauseOnly, prompt, shuffled, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';

interface Letter {
  letter: string;
  letterSound: string;
}

interface Lesson {
  /**
   * `letterSound` names one letter when it is tapped; `lettersSound` completes the sentence that
   * starts with `clickAllThe`.
   */
  pages: (Letter & { lettersSound: string })[];
  letters: Letter[];
}

/**
 * Right taps that end a page, and also the copies dealt of each of three letters. Three times four
 * has to match the twelve places in the table.
 */
const COPIES = 4;
const STYLE = { font: 'bold 50px Century Gothic', fill: '#000' };
/** A letter takes presses around it, too: a small t is thinner than a finger. */
const REACH = 45;

/** Twelve letters sit on worms: the child taps those that it hears, and they fly away as butterflies. */
export default class RecognizeLetters extends Activity<Lesson> {
  static media = ({ pages, letters }: Lesson): Media => ({
    sounds: [
      table.sounds,
      ...pages.map((page) => [page.letterSound, page.lettersSound]),
      letters.map(({ letterSound }) => letterSound),
    ],
    images: [table.images, table.positionArr2.map(({ img }) => img)],
    cutOuts: table.butterflyJSONArr,
  });

  protected override canPlay() {
    // `dealLetters` mixes two other letters with the page's own, so fewer than two could not fill
    // the twelve places.
    return this.data.pages.length > 0 && this.data.letters.length > 1;
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    this.initQuestionList(pages.length);
    await step.screen((intro) => this.introAnimation(intro));

    this.createSprite(0, 0, 'bg');
    const dots = this.createDot();
    for (const [index, dot] of dots.entries()) {
      const isLast = index === dots.length - 1;
      await step.run((page) => this.startGame(page, index, dot, dots, isLast));
    }
    await leave(step, { say: 'clickLetsGo', told: 'meanwhile' });
  }

  /** Names the letters of the game one by one. */
  private async introAnimation(step: Step) {
    const { pages } = this.data;
    this.createSprite(0, 0, 'bg0');
    pauseOnly(step);
    // The letters are spread evenly: three pages give x = 200, 400 and 600.
    const letters = pages.map(({ letter }, i) =>
      this.addLetter(letter, ((i + 1) * 800) / (pages.length + 1), 300),
    );
    await step.say('youHaveLearnAll');
    for (const [i, { letterSound }] of pages.entries()) {
      await step.say(letterSound, { lit: [otherLook(letters[i], { fill: '#ffff00' })] });
    }
    await step.say('letsPlayGameWithThese');
    // The background and letters were not handed to the step, so they are cleared here, before
    // `play` builds the game's own scene.
    this.util.destroyAll();
  }

  private async startGame(step: Step, index: number, dot: Sprite, dots: Sprite[], isLast: boolean) {
    const { letter, lettersSound } = this.data.pages[index];
    const worms = table.positionArr2.map(({ img, x, y }) =>
      step.sprite(x * 800, y * 600, img, { anchor: 0.5 }),
    );
    const letters = this.dealLetters(index).map((record, i) => {
      const { x, y } = table.positionArr[i];
      const sprite = step.own(this.addLetter(record.letter, x * 800, y * 600));
      return { ...record, worm: worms[i], sprite };
    });
    // Not awaited, so the letters can be tapped while the instruction is still being spoken.
    void prompt(step, { say: ['clickAllThe', lettersSound], told: 'meanwhile' });

    let isClean = true;
    // Letters that can still be tapped. A tapped one leaves the set, right or wrong, so no letter
    // counts twice.
    const open = new Set(letters);
    // Only right taps move `found` on; wrong ones leave the page open.
    for (let found = 0; found < COPIES;) {
      const tapped = await step.pressed([...open]);
      const { sprite, worm } = tapped;
      open.delete(tapped);
      const isRight = tapped.letter === letter;
      this.answerQuestion(index, isRight);
      if (isRight) {
        found += 1;
        this.addButterfly(step, sprite, dots);
        // Hidden rather than destroyed, because `flyAway` still reads the letters' positions on
        // the last page.
        sprite.visible = worm.visible = false;
        void step.say(tapped.letterSound);
      } else {
        isClean = false;
        sprite.alpha = 0.5;
        // The red dot stays for good: green is set only when the page ends with `isClean` still
        // true.
        dot.loadTexture('redDot');
        void step.say([tapped.letterSound, 'clickAllThe', lettersSound]);
      }
    }
    if (isClean) dot.loadTexture('greenDot');
    // Keeps the page's step open for the last butterfly and the sound of its letter.
    await step.wait(2200);
    if (isLast)
      this.flyAway(
        letters.map(({ sprite }) => sprite),
        dots,
      );
  }

  /** Four copies of the letter and of two others, in any order. */
  private dealLetters(index: number): Letter[] {
    // For S with M and o drawn, the three are repeated four times and shuffled, which makes twelve
    // letters.
    const three = [this.data.pages[index], ...shuffled(this.data.letters).slice(0, 2)];
    return shuffled(Array.from({ length: COPIES }, () => three).flat());
  }

  /** One dot for each page. */
  private createDot() {
    const { length } = this.data.pages;
    // The row is centred on x = 400 with 27.2 between dots: three pages give 372.8, 400 and 427.2.
    return this.data.pages.map((_, i) =>
      this.createSprite(400 + (i - length / 2 + 0.5) * 27.2, 540, 'whiteDot', { anchor: 0.5 }),
    );
  }

  /**
   * Puts an animated butterfly where the letter is. With a step it belongs to that step; `flyAway`
   * passes none, so that its butterflies are not tied to the last page. The dots are raised again
   * because a new butterfly would otherwise be drawn over them.
   */
  private addButterfly(step: Step | undefined, letter: Text, dots: Sprite[]) {
    const butterfly = new SilPlayer(this, draw(table.butterflyJSONArr), { playSpeed: 10 });
    butterfly.position.set(letter.x - 0.7 * butterfly.width, letter.y - 0.6 * butterfly.height);
    butterfly.start();
    for (const dot of dots) dot.bringToTop();
    return step?.own(butterfly) ?? butterfly;
  }

  /** A butterfly from each place leaves the stage, half of them to the left. */
  private flyAway(letters: Text[], dots: Sprite[]) {
    this.createSprite(400, 300, 'praise', { anchor: 0.5 });
    for (const [i, letter] of letters.entries()) {
      const butterfly = this.addButterfly(undefined, letter, dots);
      const isLeft = i % 2 === 0;
      if (isLeft) butterfly.scale.x = -1;
      // Speed is 0.1 pixels per millisecond to the edge of the stage: from x = 300 it takes 3000
      // ms to the left or 5000 ms to the right.
      const ms = (isLeft ? butterfly.x : 800 - butterfly.x) / 0.1;
      const x = (isLeft ? 0 : 800) + butterfly.width / 2;
      this.add.tween(butterfly).to({ x }, ms).start();
    }
  }

  private addLetter(letter: string, x: number, y: number) {
    const text = this.add.text(x, y, letter, STYLE);
    text.anchor.set(0.5);
    // The distance is measured from the anchor, which is the middle of the letter. A tap 30 pixels
    // to the side hits; one at exactly 45 misses.
    text.hitArea = { contains: (left, top) => Math.hypot(left, top) < REACH };
    return text;
  }
}
