/*
 * Plays through the pet page in a real browser against the demo server: feeding, growing,
 * shopping, lost connections and a failed start. Most tests write the wanted state into the
 * server's pet record, open the page, act through visible buttons, and then compare both the
 * screen and that record. The record has to be set before the page opens. The table at the end
 * checks how amounts of coins are written.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { page as stagePage } from '#stage';
import { quietPage } from '#stage/testing';
import { disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { coinText } from '../lib/coinText.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

type Pet = ReturnType<typeof learningOf>['pet'];

beforeEach(() => void quietPage());
const button = (name: string | RegExp) => page.getByRole('button', { name });
/**
 * Looked up at each call, so a test sees the child that the world holds at that moment.
 */
const child = () => world.children[0];

/** Opens the page with a pet as it shall be. */
async function openPet(state: Partial<Pet> = {}, view?: '喂食' | '装扮商店') {
  // The app starts on another page, which leaves time to change the pet before its own page is
  // opened.
  await openWebApp('/userCenter');
  const { pet } = learningOf(child());
  Object.assign(pet, state);
  await router.push('/petsPage');
  if (view) await button(view).click();
  // This is the server's own record, so later expectations see what the page has made it do.
  return pet;
}

/** Drags a meal to a place of the screen; the middle of the panda without one. */
async function feed(food: number, to?: { x: number; y: number }) {
  const picture = page.getByAltText(`食物${food}`);
  await expect.element(picture).toBeVisible();
  // Without a panda on the screen the empty box puts the drop at 0, 0.
  const box = document.querySelector('.stand .box')?.getBoundingClientRect() ?? new DOMRect();
  const { x, y } = to ?? { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const act = (kind: string, where: object) =>
    new PointerEvent(kind, { pointerId: 1, bubbles: true, cancelable: true, ...where });
  picture.element().dispatchEvent(act('pointerdown', { clientX: 900, clientY: 500 }));
  // Move and release go to the window rather than to the picture, as the pointer has left it by
  // then.
  dispatchEvent(act('pointermove', { clientX: x, clientY: y }));
  dispatchEvent(act('pointerup', { clientX: x, clientY: y }));
}
const satiety = () => page.getByRole('meter', { name: '饱食度' });

test('the child buys a meal and drags it to the hungry panda', async () => {
  const pet = await openPet({ satiety: 0, food: [0, 0, 0, 0] }, '喂食');
  // Noted before the purchase, since the last line compares with it.
  const { coins } = child();
  await feed(2);
  await expect.element(page.getByText('要先给小伙伴购买食物噢~')).toBeVisible();
  await button('花4星芽币购买').click();
  await vi.waitFor(() => expect(document.querySelector('.food .count')?.textContent).toBe('1'));
  await feed(2, { x: 5, y: 5 }); // not to the panda
  expect(pet.food[1]).toBe(1);
  await feed(2);
  // The meter shows percent and the record tenths: a satiety of 2 reads 20.
  await expect.element(satiety()).toHaveAttribute('aria-valuenow', '20');
  expect([pet.food[1], pet.satiety, child().coins]).toEqual([0, 2, coins - 4]);
});

test('a full panda eats nothing', async () => {
  // 10 is full, the 100 percent of the meter. The three meals of the first kind have to stay.
  const pet = await openPet({ satiety: 10 }, '喂食');
  await feed(1);
  await expect.element(page.getByText(/full|good|eat now/)).toBeVisible();
  expect(pet.food[0]).toBe(3);
});

test('with its seventh level it grows up, and may look small again', async () => {
  // Just short of the seventh level, so that a single meal carries the pet over it and changes its
  // stage from 0 to 1.
  const pet = await openPet({ viscosity: 1495, satiety: 5 }, '喂食');
  await feed(1);
  await expect.element(page.getByText('Lv.7')).toBeVisible();
  await vi.waitFor(() => expect(pet.stage).toBe(1));
  await button('返回').click();
  await button(/7级/).click();
  await expect.element(page.getByText('15级解锁')).toBeVisible();
  await button('选择').click();
  await vi.waitFor(() => expect(pet.stage).toBe(0));
  await expect.element(page.getByText('形象切换成功~')).toBeVisible();
});

test('an outfit is tried, bought and worn', async () => {
  const pet = await openPet({}, '装扮商店');
  const { coins } = child();
  // Neither saving nor buying is offered until something else than the worn outfit is chosen.
  await expect.element(button(/^(保存|\d+ 购买)$/)).not.toBeInTheDocument();
  await button('装扮2').click();
  await button('60 购买').click();
  // The shop and the question both have a button to buy; this one is looked for inside the dialog.
  await page.getByRole('dialog').getByRole('button', { name: '购买' }).click();
  await expect.element(page.getByText('购买成功~')).toBeVisible();
  await expect.element(button('喂食')).toBeVisible(); // back with the panda
  expect([pet.cloth, pet.clothes, child().coins]).toEqual([2, [0, 2], coins - 60]);
});

test('what is too dear can be tried, but not bought', async () => {
  await openPet();
  // Brings the balance to exactly 50, whatever it was, which is less than the price of 100.
  child().earn(11, 50 - child().coins);
  // Leaving and coming back opens the page anew with the changed balance.
  await router.push('/userCenter');
  await router.push('/petsPage');
  await button('装扮商店').click();
  await button('装扮4').click();
  await button('100 购买').click();
  await expect.element(page.getByText('星芽币不够啦，快去学习吧~')).toBeVisible();
  await button('返回').click();
  await expect.element(button('喂食')).toBeVisible();
});

test('a place that was only looked at is left again, and its music too', async () => {
  const pet = await openPet({ scenes: [0, 1, 3] }, '装扮商店');
  // Reduces each opened address to its bare name. The exact list also proves that no track was
  // opened twice in a row.
  const tracks = () =>
    vi.mocked(device.sound.open).mock.calls.map(([source]) => source.replace(/.*\/|\.mp3/g, ''));
  await page.getByRole('tab', { name: '场景' }).click();
  await button('场景3').click();
  await button('返回').click();
  await expect.element(page.getByText('保存现在的场景?')).toBeVisible();
  await button('不保存').click();
  await expect.element(button('喂食')).toBeVisible();
  expect(tracks()).toEqual(['chun', 'xia3', 'chun']);
  expect(pet.scene).toBe(0);
});

test('the scene fills its place again after the shop lay over it', async () => {
  stagePage.renderer = 'canvas';
  await openPet({}, '装扮商店');
  await button('返回').click();
  await expect.element(button('喂食')).toBeVisible();
  const canvas = document.querySelector('.scene canvas');
  // With 0 digits the height may differ by less than half a pixel.
  await vi.waitFor(() => expect(canvas?.getBoundingClientRect().height).toBeCloseTo(innerHeight, 0));
});

test('a lost answer costs nothing twice, and a lost request nothing at all', async () => {
  const pet = await openPet({ satiety: 0, food: [2, 0, 0, 0] }, '喂食');
  const { coins } = child();
  // The server carries out the purchase but its answer is lost; the page still has to arrive at
  // one meal and one payment.
  disturb('pet.buyPetGoods', { lost: true });
  await button('花8星芽币购买').click();
  await vi.waitFor(() => expect(pet.food[3]).toBe(1));
  await expect.element(page.getByRole('listitem').nth(3)).toHaveTextContent(/^1/);
  expect(child().coins).toBe(coins - 8);

  disturb('pet.feedPet', { offline: true });
  await feed(1);
  // A fixed wait, because the meter already reads 0 and the check would pass before a late change
  // could show.
  await new Promise((resolve) => setTimeout(resolve, 1500));
  await expect.element(satiety()).toHaveAttribute('aria-valuenow', '0');
  disturb('pet.feedPet', { lost: true });
  await feed(1);
  await expect.element(satiety()).toHaveAttribute('aria-valuenow', '10');
  // Of two meals one is left: the offline attempt took nothing, the one with the lost answer took
  // one.
  expect(pet.food[0]).toBe(1);
});

test('a child that has just met its panda is shown how to feed it', async () => {
  await openPet({ status: 1 });
  await page.getByRole('dialog', { name: '喂食引导' }).click();
  await expect.element(page.getByText('按住食物，拖到小伙伴身上！')).toBeVisible();
  await page.getByRole('dialog', { name: '喂食引导' }).click();
  await expect.element(page.getByAltText('食物1')).toBeVisible();
});

test('without its catalogue the page says so and lets the child go', async () => {
  await openWebApp('/userCenter');
  // Kept before the stub replaces it; calling the global one from inside the stub would call the
  // stub again.
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', (...request: Parameters<typeof fetch>) =>
    String(request[0]).includes('IMG_URL') ? Promise.reject(new TypeError()) : fetch(...request),
  );
  await router.push('/petsPage');
  await expect.element(page.getByText('很抱歉，宠物数据加载失败，请重试~')).toBeVisible();
  await button('返回').click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('course'));
});

// From 10,000 on, whole amounts are cut to two decimals, not rounded: 123,456 is 12.3456w and
// reads 12.34w. An amount with a fraction is written out, and none reads 0.
test.each([
  [undefined, '0'],
  [999, '999'],
  [1234, '1,234'],
  [12_345, '1.23w'],
  [123_456, '12.34w'],
  [12_345.6, '12,345.6'],
])('%s coins read %s', (coins, text) => expect(coinText(coins)).toBe(text));
