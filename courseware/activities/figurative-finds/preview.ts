/*
 * Shows the finished text as pages that the child can leaf through with arrows. All pages are
 * built at the start and then shown or hidden, so turning a page creates nothing new. A map ties
 * each arrow to the page it leads to, and leave keeps the step going until the child exits.
 */
import type { DisplayObject, Sprite } from '#stage';
import { leave, type Step } from '#flow';
import table from './static-resource';

export interface PreviewPage {
  text: { x: number; y: number; words: string }[];
  arrowPos: { x: number; y: number };
  /** On the first page. */
  title?: string;
  subTitle?: string;
  /** The picture that is taken apart, and its parts: a set, and for each part which of its looks. */
  backgroundImage?: { image: string };
  sectionImage?: { animal: number; type: number[] };
}

const font = 'Century Gothic';
/** The arrows stand left and right of this. */
const MIDDLE = 300;

/** The whole text, page by page, until the child leaves. */
export async function preview(step: Step, pages: PreviewPage[]): Promise<void> {
  const { game } = step;
  const paper = game.createSprite(game.width / 2, 5, table.passage, { anchor: [0.5, 0] });
  paper.height = 610;
  const [{ title = '', subTitle = '' }] = pages;
  const heads = [
    { text: title, y: 60, height: 35 },
    { text: subTitle, y: 90, height: 30 },
  ].map(({ text, y, height }) => {
    const head = game.add.text(game.width / 2, y, text, { font, fontSize: '16pt' });
    head.anchor.set(0.5, 0);
    // Scales title and subtitle to 35 and 30 high, whatever size the font gives.
    head.scale.set(height / head.height);
    return head;
  });

  const targets = new Map<Sprite, number>();
  const sheets: DisplayObject[][] = pages.map(({ text, arrowPos: { x, y } }, k) => {
    const texts = text.map((block) =>
      game.add.text(block.x, block.y, block.words, { font, fontSize: '18pt' }),
    );
    // Gives an empty list if there is no such page, so the first page has no arrow back and the
    // last none forward.
    const createArrow = (place: number, target: number, angle: number) => {
      if (!pages[target]) return [];
      const arrow = game.createSprite(place, y, table.arrow, { anchor: 0.5 });
      arrow.scale.set(0.8);
      arrow.angle = angle;
      targets.set(arrow, target);
      return [arrow];
    };
    // The lesson gives one position and the other arrow takes a fixed place. With x = 200 the
    // arrow back stands at 200 and the next one at 630; with x = 700 they stand at 150 and 700.
    const next = createArrow(x < MIDDLE ? 630 : x, k + 1, 0);
    const back = createArrow(x > MIDDLE ? 150 : x, k - 1, 180);
    return [...texts, ...next, ...back];
  });
  const show = (target: number) => {
    for (const [k, sheet] of [heads, ...sheets].entries()) {
      // Entry 0 holds the headings, which belong to the first page. The sheets follow, so entry k
      // is page k - 1.
      const isShown = k ? k - 1 === target : target === 0;
      for (const part of sheet) part.visible = isShown;
    }
  };
  show(0);
  step.whenPressed([...targets.keys()], (arrow) => show(targets.get(arrow) ?? 0));

  const { whenYouAreFinish, letsGo, tipEnd } = table;
  await leave(step, {
    say: [...tipEnd.sounds, letsGo],
    told: 'meanwhile',
    lit: [{ with: letsGo }, 'exit'],
    after: () => (game.toolbar.sounds = [whenYouAreFinish.sound, letsGo.sound]),
    remind: { say: [whenYouAreFinish, letsGo], times: 2, lit: true, begun: true },
  });
}
