/*
 * Runs the page buttons and the layout helpers on a quiet game and checks the visible looks, the
 * pages built and the places of pictures. openPages lets initBtnGroups make the buttons and
 * returns functions that press one or read the looks. Its initPage notes each index and stores an
 * empty group, so a page built twice would show up in the list.
 */
import { expect, test, vi } from 'vitest';
import type { Group } from '#stage';
import { tap } from '#stage/testing';
import { startQuietly } from '../testing';
import { type ButtonConfig, mixins, type PagedCourseware } from './mixins';

const kind = (image: string, state: number, fill: string) => ({
  image,
  state,
  style: { fontSize: 20, fill },
});
const CONFIG: ButtonConfig = {
  kinds: {
    default: kind('whitepoint', 1, 'black'),
    finished: kind('greenpoint', 2, 'green'),
    pressed: kind('redpoint', 3, 'white'),
  },
  position: { x: 10, y: 20, right: true, lineSpace: 5 },
};

/** Every button is 32 × 32. */
async function openPages(pages: { btnText?: string }[]) {
  const { game } = await startQuietly();
  const paged: PagedCourseware = Object.assign(game, { data: { pages } });
  const helper = mixins(paged);
  helper.preloadBtnImage(CONFIG);
  const built: number[] = [];
  paged.initPage = (index) => {
    built.push(index);
    helper.pageGroups[index] = game.add.group();
  };
  helper.initBtnGroups();
  // The middle of the first button is at 20 + 32 / 2 = 36, and each next one lies 32 + 5 = 37
  // lower.
  const press = (index: number) => tap(game, 770, 36 + 37 * index);
  const looks = () => {
    const seen = helper.btnGroups.map((group) => group.children.filter(({ visible }) => visible));
    return seen.map(([button, text]) => `${button.name} ${helper.getText(text.parent as Group)?.fill}`);
  };
  return { game, helper, built, press, looks };
}

test('a press on a numbered button opens its page', async () => {
  const { game, helper, built, press, looks } = await openPages([{}, { btnText: 'The last page' }, {}]);
  const stop = vi.spyOn(game, 'soundStopAll');
  const labels = helper.btnGroups.map((group) => helper.getText(group)?.text);
  expect(labels).toEqual(['01', expect.stringMatching(/^T.*\.\.\.$/), '03']);

  // This only records the state; the green look appears when the next press redraws the buttons.
  helper.setFinishedState(0, true);
  press(2);
  // The page is open already, so this press neither builds it nor stops the sound again.
  press(2);
  expect([built, stop.mock.calls.length, looks()]).toEqual([
    [0, 2],
    1,
    ['finished green', 'default black', 'pressed white'],
  ]);
  helper.setBtnGroupEnable(false);
  press(0);
  // Page 0 has its group by now, so this press shows it again without building.
  helper.setBtnGroupEnable(true);
  press(0);
  expect([built, helper.curPageIdx]).toEqual([[0, 2], 0]);
  expect([0, 2].map((index) => helper.pageGroups[index].visible)).toEqual([true, false]);
});

test('a single page opens by itself; without a builder it fails', async () => {
  const { helper, built } = await openPages([{}]);
  expect([helper.btnGroups, built]).toEqual([[], [0]]);
  // Page 0 is built already, so the call below asks for page 1, which has no group and needs the
  // builder.
  helper.initPage = undefined;
  expect(() => helper.showPage(1)).toThrow('initPage函数未设置');
});

test('what an activity has of its own stays, and the helpers use it', async () => {
  const { game } = await startQuietly();
  const shown: number[] = [];
  const own = { data: { pages: [{}, {}] }, showPage: (index: number) => shown.push(index) };
  mixins(Object.assign(game, own));
  expect(game).toMatchObject({ showPage: own.showPage, curPageIdx: -1 });

  const paged = mixins(game);
  paged.preloadBtnImage(CONFIG);
  paged.initBtnGroups();
  // The activity's own showPage is reached from the helpers: for page 0 by initBtnGroups, for page
  // 1 by this tap.
  tap(game, 770, 36 + 37);
  expect([shown, paged.curPageIdx]).toEqual([[0, 1], 1]);
});

test('pictures are fitted, stretched and put on each other', async () => {
  const { game } = await startQuietly();
  const layout = mixins(game);
  const picture = () => {
    const canvas = game.add.bitmapData(400, 200);
    canvas.ctx.fillRect(0, 0, 400, 200);
    return game.add.sprite(10, 20, canvas.changed());
  };
  const source = picture();
  // At 480 wide the picture is 240 high, so it covers the rows from 60 to 300 of the 360.
  const fitted = layout.setImageScale(source, 480, 360);
  expect([59, 61, 299, 301].map((y) => fitted.picture.alphaAt(5, y) > 0)).toEqual([false, true, true, false]);
  expect([source.alive, fitted.x, fitted.y]).toEqual([false, 10, 20]);

  // Both ends keep their 50, the middle gets 600 - 50 - 50 = 500, and the last part begins at 60 +
  // 500 = 560.
  const stretched = layout.getResizeImageXGroup(picture(), 50, 350, 600);
  expect(stretched.children.map(({ x, width }) => [x, width])).toEqual([
    [10, 50],
    [60, 500],
    [560, 50],
  ]);
  const small = game.add.sprite(0, 0, 'whitepoint');
  // The group spans 10 to 610 across and 20 to 220 down, so the common middle is at 310, 120.
  layout.setSameCenter(small, stretched, 0.5);
  expect(small.getBounds()).toEqual({ x: 285, y: 95, width: 50, height: 50 });
  expect(layout.getGroupRangeY(stretched)).toEqual([0, 220]);
});

test('steps run one after another, also behind one that fails', async () => {
  const { game } = await startQuietly();
  const seen: string[] = [];
  await mixins(game).runPromiseByArrayOrder(['a', 'b', 'c'], async (item, index) => {
    await Promise.resolve();
    seen.push(item + index);
    if (item === 'b') throw new Error('b');
  });
  expect(seen).toEqual(['a0', 'b1', 'c2']);
});
