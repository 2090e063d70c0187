/*
 * Shows pages of text one at a time and lets the child leave once one of them was read through.
 * `play` builds the pages at the start, hides those after the first, and opens the chosen one in
 * an inner step; ending that step silences and hides the page.
 */
import { Activity, leave, type Media, pauseOnly, type Step } from '#flow';
import { ProgressBtns } from '#framework/plugins/ProgressBtns';
import { type PageEntry, PassagePage } from './parts/PassagePage';
import table from './static-resource';

interface Lesson {
  beginSound?: { sound?: string };
  pages: PageEntry[];
}

/** Pages of text that are read aloud; each word says its sentence, and marks explain what is new. */
export default class Act372 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], speakers: true });

  constructor(lesson: Lesson) {
    super(lesson, { width: 1180, height: 708 });
  }

  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { beginSound, pages } = this.data;
    this.createSprite(0, 0, table.background);
    const passages = pages.map((page) => new PassagePage(this, page));
    for (const { group } of passages.slice(1)) group.visible = false;
    pauseOnly(step);
    const buttons = new ProgressBtns(this, pages.length);
    buttons.position.set(1135, 30);
    await step.say(beginSound?.sound || undefined);

    // The first full reading of any page resolves this; later calls of `read` change nothing. The
    // page shown stays usable while the exit is offered.
    await step.until(
      new Promise<void>((read) => {
        let shown: Step | undefined;
        const setVisible = (index: number) => {
          // The old page is closed before the new one opens, because its ending stops all sounds
          // of the game.
          shown?.end();
          shown = step.inner();
          passages[index].open(shown, read);
        };
        buttons.setClickEvent(({ id }) => setVisible(id));
        buttons.setEnabled(true);
        setVisible(0);
        // The first page starts reading by itself; pages chosen by a button wait for play.
        passages[0].playSoundEvent();
      }),
    );
    await leave(step, { say: undefined });
  }
}
