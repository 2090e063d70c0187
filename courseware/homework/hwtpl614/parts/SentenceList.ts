/*
 * Shows sentences in a scrolling column in which the one at the reading line is active. Scrolling
 * picks the nearest reached sentence, and after a short rest `activate` draws it exactly to the
 * line and `settled` is told. Tapping a sentence leads to the same two messages at once. The owner
 * unlocks sentences with `reach` and freezes the list while it must not move.
 */
import type { Graphics, Text } from '#stage';
import type { Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import type { ContentWithScroll } from '#framework/phaserplugins/contentWithScrollBar';
import { scrollText } from '../../scrollText';

const PLACE = { x: 150, y: 63, width: 600, height: 400 };
const BAR = { x: 582, y: 0, height: 400 };
/** Below the top of the list; the active sentence stands there. */
const READING_LINE = 193;
const BETWEEN = 10;
const LOOKS = {
  locked: { fill: '#999999', fontWeight: 'normal' },
  open: { fill: '#333333', fontWeight: 'normal' },
  active: { fill: '#8561ED', fontWeight: 'bold' },
};
const STYLE = { fontSize: '22px', wordWrap: true, wordWrapWidth: 500, align: 'center' } as const;
const SETTLES = 400;

/** Sentences that the child scrolls to one line. Only those that it has reached can be active. */
export class SentenceList {
  active = 0;
  readonly #texts: Text[];
  readonly #points: Text[];
  readonly #content: Graphics;
  readonly #box: ContentWithScroll;
  /**
   * Highest index that can be active; it only grows.
   */
  #reached = 0;
  #cancel = () => {};

  constructor(
    private game: Courseware,
    sentences: readonly string[],
    /** `moves`: the child moves the list. `settled`: another sentence, or the same one, stands at the line. */
    private tells: { moves(): void; settled(): void },
  ) {
    this.#content = game.add.graphics();
    // The first sentence stands at the line when the list isn't scrolled.
    let y = READING_LINE;
    this.#texts = sentences.map((sentence) => {
      const text = game.add.text(400 - PLACE.x, y, sentence, { ...STYLE, ...LOOKS.locked }, this.#content);
      text.anchor.set(0.5, 0);
      // With a height of 26 the second sentence lies at 193 + 26 + 10 = 229 and needs a scroll of
      // 36.
      y += text.height + BETWEEN;
      return text;
    });
    this.#points = this.#texts.map((text) => {
      const points = game.add.text(720 - PLACE.x, text.y, '', { ...STYLE, ...LOOKS.active }, this.#content);
      points.anchor.set(1, 0);
      return points;
    });
    // The extra height lets the last sentence rise to the line. If `y` ends at 265, the content is
    // 472 high and can scroll by 72 in a window of 400.
    this.#content.beginFill(0, 0).drawRect(0, 0, PLACE.width, y + PLACE.height - READING_LINE);
    this.#box = scrollText(game, this.#content, { ...PLACE, bar: BAR });
    this.#box.events.onScroll.add((_, top) => this.#follow(top));
  }

  /** The child can also tap a sentence that it has reached. */
  open(step: Step): void {
    step.whenPressed(
      this.#texts.slice(0, this.#reached + 1),
      (text) => {
        // Comes first, so that both listeners already find the new sentence active.
        this.activate(this.#texts.indexOf(text));
        this.tells.moves();
        this.tells.settled();
      },
      { on: 'release' },
    );
  }

  /** Runs through all sentences to the first one. */
  async introduce(): Promise<void> {
    // The list is still frozen afterwards; the caller sets it free.
    this.freeze(true);
    this.#box.scrollTop = this.#topOf(this.#texts.length - 1);
    // The way back allows 200 for each sentence, so a long list doesn't rush by.
    await this.#box.setScrollTop(0, 200 * this.#texts.length);
    this.reach(0);
    this.activate(0);
  }

  /** The child can go as far as this sentence. */
  reach(index: number): void {
    // With five sentences, reaching 5 stays at 4, and a smaller index never locks what was open.
    this.#reached = Math.max(this.#reached, Math.min(index, this.#texts.length - 1));
    this.#box.yGrid = this.#texts.slice(0, this.#reached + 1).map((_, i) => this.#topOf(i));
    this.#draw();
  }

  activate(index: number): void {
    this.active = index;
    this.#draw();
    void this.#box.setScrollTop(this.#topOf(index));
  }

  freeze(isFrozen: boolean): void {
    // A timer still running would otherwise activate a sentence and tell `settled` on a frozen
    // list.
    this.#cancel();
    this.#box.enableScroll(!isFrozen);
  }

  showPoints(index: number, points: string): void {
    this.#points[index].text = points;
  }

  #topOf(index: number): number {
    // How far to scroll so that this sentence stands at the line.
    return this.#texts[index].y - READING_LINE;
  }

  #follow(top: number): void {
    this.tells.moves();
    const away = (index: number) => Math.abs(this.#topOf(index) - top);
    const reached = [...this.#texts.keys()].slice(0, this.#reached + 1);
    // With tops of 0, 36 and 72, a scroll of 20 picks the second, which is 16 away. At 18 the
    // first two are equally near and the earlier one stays.
    this.active = reached.reduce((nearest, index) => (away(index) < away(nearest) ? index : nearest));
    this.#draw();
    // Each movement starts the wait afresh, so the list settles only 400 ms after the last one.
    this.#cancel();
    const { clock } = this.game;
    const wait = clock.timeout(() => {
      this.activate(this.active);
      this.tells.settled();
    }, SETTLES);
    this.#cancel = () => clock.clearTimeout(wait);
  }

  #draw(): void {
    for (const [i, text] of this.#texts.entries()) {
      // Being active goes before being open, and whatever lies beyond the reached sentences is
      // grey.
      const look = i === this.active ? LOOKS.active : i <= this.#reached ? LOOKS.open : LOOKS.locked;
      Object.assign(text, look);
    }
  }
}
