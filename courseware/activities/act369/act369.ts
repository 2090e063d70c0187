/*
 * Lays the backgrounds of all pages side by side in one strip and slides it to the page the child
 * swipes to. The bubbles of the current page are in a layer of their own, made anew at each visit
 * by a StoryPage. A first visit reads the sentences aloud, a later one shows them all at once.
 * After the last page the child is told how to leave.
 */
import { Activity, leave, type Media, type Step, swipePages } from '#flow';
import type { Group } from '#stage';
import { type BubbleSentence, StoryPage } from './parts/StoryPage';
import table from './static-resource';

interface Lesson {
  beginSound?: string;
  pages: { bg: { image: string }; sentences: BubbleSentence[] }[];
}

/** A story in speech bubbles: each comes with its sentence, and can be heard again. */
export default class Act369 extends Activity<Lesson> {
  static media = ({ beginSound, pages }: Lesson): Media => ({
    tables: [table],
    images: pages.map(({ bg }) => bg.image),
    sounds: [beginSound ?? [], pages.flatMap((page) => page.sentences.flatMap(({ sound }) => sound ?? []))],
  });

  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { beginSound, pages } = this.data;
    const strip = this.add.group();
    for (const [i, { bg }] of pages.entries()) strip.add(this.createSprite(this.width * i, 0, bg));
    await step.say(beginSound || undefined);
    await step.wait(2000);

    // A page is entered only after its reading has ended, so one that was left halfway is read
    // from the start on the next visit.
    const read = new Set<number>();
    let layer: Group | undefined;
    let story: StoryPage | undefined;
    let isHeld = false;
    await swipePages(step, {
      count: pages.length,
      whole: true,
      isHeld: () => isHeld,
      show: async (page, index, from) => {
        const x = this.width * index;
        if (from !== undefined) await page.move(strip, { x: -x }, 500);
        // The old layer goes only after the slide; being part of the strip, it moves out of view
        // together with its background.
        layer?.destroy();
        layer = this.add.group(strip);
        layer.x = x;
        story = new StoryPage(page, layer, pages[index].sentences);
        if (read.has(index)) {
          story.showAll();
          return;
        }
        await story.read();
        read.add(index);
        isHeld = index === pages.length - 1; // until the child was told how to leave
      },
    });
    await step.wait(3000);
    const isHeard = () => story?.isHeard;
    // A second reading may be running by now, and the closing words must not sound over it. A
    // paused one does not hold them up.
    while (isHeard()) await step.wait(500);
    await leave(step, { say: table.clickLetsGo, flash: 'always', after: () => (isHeld = false) });
  }
}
