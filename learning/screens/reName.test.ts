/*
 * Checks how the pet is named on the demo server: the first name is free, another costs 100 coins,
 * and too small a balance prevents it. Each test sets the child's state before it opens the page,
 * then compares route, hints and coins.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const name = page.getByPlaceholder('小伙伴的名字');
const confirm = page.getByRole('button', { name: '确定' });

test('the panda gets its first name for nothing', async () => {
  await openWebApp('/userCenter');
  const [child] = world.children;
  const { pet } = learningOf(child);
  Object.assign(pet, { status: 0, name: '' });
  const { coins } = child;
  await router.push('/reName?showFirst=0&scene=0');
  // Empty, one letter too short, one too long with 16, and a digit within a good length: each is
  // refused with its hint.
  for (const [typed, hint] of [
    ['', '你的小伙伴还缺一个名字哟~'],
    ['Bo', '请输入3-15个英文字符~'],
    ['Abcdefghijklmnop', '请输入3-15个英文字符~'],
    ['Max2', '请为你的小伙伴取英文名~'],
  ]) {
    await name.fill(typed);
    await confirm.click();
    await expect.element(page.getByText(hint)).toBeVisible();
  }
  await page.getByRole('button', { name: '换一个名字' }).click();
  await confirm.click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('petsPage'));
  // The name was proposed by the page, so the test can check its form but not its wording.
  expect(pet.name).toMatch(/^[a-z]{3,}$/i);
  expect(child.coins).toBe(coins);
});

test('another name is paid once, also when the answer gets lost', async () => {
  await openWebApp('/userCenter');
  const [child] = world.children;
  const { coins } = child;
  await router.push('/reName?showFirst=1&scene=3');
  await expect.element(name).toHaveValue('Bella');
  // The field still holds the present name, which isn't accepted as a new one.
  await confirm.click();
  await expect.element(page.getByText('请换一个新名字~')).toBeVisible();

  disturb('pet.savePetName', { offline: true });
  await name.fill('Daisy');
  await confirm.click();
  await expect.element(confirm).toBeEnabled();
  await expect.element(name).toHaveValue('Daisy');
  expect(child.coins).toBe(coins);
  // The first attempt didn't reach the server and cost nothing. This one does, so 100 coins are
  // paid once in all.
  disturb('pet.savePetName', { lost: true });
  await confirm.click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('petsPage'));
  expect(child.coins).toBe(coins - 100);
});

test('without enough coins the name stays', async () => {
  const { asked } = await openWebApp('/login?manualLogin=1');
  const [child] = world.children;
  // Leaves 99 coins, one less than the price.
  child.earn(11, 99 - child.coins);
  await router.push('/reName?showFirst=1&scene=0');
  await expect.element(page.getByText('您当前余额不足')).toBeVisible();
  await name.fill('Daisy');
  await confirm.click();
  expect(asked()).not.toContain('pet/name');
  await page.getByRole('button', { name: '取消' }).click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('petsPage'));
});
