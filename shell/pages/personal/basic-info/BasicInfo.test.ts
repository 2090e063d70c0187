/*
 * Starts the app on the child's basic data page and edits the fields through their popups, as a
 * user would. `open` prepares the child on the demo server and in the store before the start; the
 * tests then compare three places: the row on the page, the child in `world` and the requests
 * sent. `row`, `popup` and `confirm` find elements by their accessible names, so a row can be
 * checked for label and value at once.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { calm, disturb, type Trouble, world } from '../../../../demo/api/index.ts';
import { start } from '#shell/start';
import { setStored } from '#shell/store';
import { useDemoServer } from '../../../use/testing.ts';

const basicInfo = '/pages/personal/basic-info/BasicInfo';
let app: App | undefined;
// One test replaces `Date`, so the real one is put back for the tests that follow, even when that
// test fails.
afterEach(() => {
  app?.unmount();
  vi.useRealTimers();
});

const row = (name: string) => page.getByRole('button', { name });
const popup = (name: string) => page.getByRole('dialog', { name });
const confirm = (name: string) => popup(name).getByRole('button', { name: '确认' }).click();

async function open(info: Partial<(typeof world.children)[0]['info']> = {}) {
  const sent = useDemoServer({ loggedIn: true });
  const [child] = world.children;
  Object.assign(child.info, info);
  // The store gets the same data as the server and must have it before `start`, so that both agree
  // when the page opens.
  setStored('userInfo', child.info);
  app = await start(basicInfo);
  return { child, sent };
}
/** Turns a wheel of the birthday: 0 the years, 1 the months. */
async function turn(wheel: number, text: string) {
  // The click goes straight to the DOM element, as a locator's click would insist on a visible
  // target.
  const column = popup('请选择出生日期').element().querySelectorAll('.van-picker-column')[wheel];
  // Only those near the middle can be seen.
  (page.elementLocator(column).getByRole('button', { name: text }).element() as HTMLElement).click();
}

// The day gives way when a month is too short: 31 May turned to February becomes the 29th in 2020
// and the 28th once the year is 2021. It does not grow back, so going through April to May leaves
// the 30th. Without a birthday the wheels stand on 2023-1-1 while today is 2026-03-09.
test.each([
  ['2020-05-31T00:00:00', ['02'], '2020-2-29'],
  ['2020-05-31T00:00:00', ['02', '2021'], '2021-2-28'],
  ['2020-05-31T00:00:00', ['04', '05'], '2020-5-30'],
  ['2010-05-20T00:00:00', [], '2010-5-20'],
  [undefined, [], '2023-1-1'],
])('a birthday on %s turned to %o is %s', async (birthday, turns, saved) => {
  // Timers stay real, because the popup and the polling below need them to run.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-09T10:00:00') });
  const { child } = await open({ birthday });
  await row(`生日 ${birthday?.slice(0, 10) ?? '请选择出生日期'}`).click();
  // A text of four characters is a year and goes to wheel 0; two characters are a month for wheel
  // 1.
  for (const text of turns) await turn(text.length === 4 ? 0 : 1, text);
  await confirm('请选择出生日期');
  await expect.poll(() => child.info.birthday).toBe(saved);
});

test('each field is saved on its own and shown as the server has it', async () => {
  const { child, sent } = await open({
    fullName: '',
    englishName: '',
    gender: undefined,
    guardian: undefined,
  });
  // A missing gender is shown as 女宝, whereas the other empty fields show a hint.
  for (const hint of ['姓名 请输入中文名', '英文名 请输入英文名', '性别 女宝', '您是宝贝的 请选择'])
    await expect.element(row(hint)).toBeVisible();

  await row('英文名').click();
  await expect.element(popup('更改英文名').getByRole('button', { name: '确认' })).toBeDisabled();
  await page.getByRole('textbox', { name: '更改英文名' }).fill('tom');
  await confirm('更改英文名');
  await expect.element(row('英文名 Tom')).toBeVisible();
  await row('性别').click();
  await popup('更换性别').getByText('我是男宝').click();
  await confirm('更换性别');
  await expect.element(row('性别 男宝')).toBeVisible();

  await row('您是宝贝的').click();
  await confirm('请选择您的身份'); // the wheel was not touched
  await row('您是宝贝的').click();
  await popup('请选择您的身份').getByRole('button', { name: '外婆' }).click();
  await confirm('请选择您的身份');
  await expect.element(row('您是宝贝的 外婆')).toBeVisible();
  // The server keeps "tom" as typed; the capital in the row above belongs to the display.
  expect(child.info).toMatchObject({ englishName: 'tom', gender: 1, guardian: '外婆' });
  // Four popups were confirmed, but the wheel that was not touched sends nothing.
  expect(sent.filter((call) => call === 'POST user/save')).toHaveLength(3);
});

test.each<[Trouble, string]>([
  [{ refuse: '姓名含有敏感词' }, '姓名含有敏感词'],
  [{ offline: true }, '网络无响应，请稍后重试'],
])('a name that could not be saved stays in its popup: %o', async (trouble, text) => {
  const { child } = await open();
  await row('姓名 林小禾').click();
  const name = page.getByRole('textbox', { name: '更改姓名' });
  await name.fill('林小苗');
  disturb('user.saveUserInfo', trouble);
  await confirm('更改姓名');
  await expect.element(page.getByText(text)).toBeVisible();
  const told = page.getByRole('dialog').getByText('确定');
  // A refusal is told in a dialog that has to be closed first; the offline message needs no tap.
  if (trouble.refuse) await told.click();
  // The typed name must still be there while the server holds the old one, so that the second
  // confirmation works without typing again.
  await expect.element(name).toHaveValue('林小苗');
  expect(child.info.fullName).toBe('林小禾');
  calm();
  await confirm('更改姓名');
  await expect.element(row('姓名 林小苗')).toBeVisible();
  await expect.element(popup('更改姓名')).not.toBeInTheDocument();
});
