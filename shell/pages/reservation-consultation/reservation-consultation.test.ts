/*
 * Checks the limits of a booking as a plain function, then the form itself against the demo
 * server. The form is sent three times, refused, lost and accepted, and has to keep the name
 * through all of it.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';
import { faultOf } from './parts/faultOf.ts';

let app: App | undefined;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
  // The table tests start no app; without this the hook could unmount the same one twice.
  app = undefined;
});

const fine = { institutionId: '1001', visitorName: '林妈妈', phone: '13800000001', age: 5, remark: '' };
// Each row changes a valid booking. An emoji takes two UTF-16 units, so twenty of them have a
// length of 40 and still count as 20. Where two fields are too long, the name is reported before
// the remark, and the remark before the phone.
test.each([
  [{ visitorName: '😀'.repeat(20), remark: '晚'.repeat(100) }, undefined],
  [{ visitorName: '林'.repeat(21), remark: '晚'.repeat(101) }, '联系人最多可输入20个字'],
  [{ remark: '晚'.repeat(101), phone: '1'.repeat(12) }, '联系时间最多可输入100个字'],
  [{ phone: '021555500101' }, undefined],
  [{ phone: '0215555001012' }, '手机号最多12位'],
  [{ phone: '138000000012' }, '手机号最多11位'],
])('a booking with %o: %s', (changes, fault) => {
  expect(faultOf({ ...fine, ...changes })).toBe(fault);
});

test('a school is asked to call back; what was typed stays when that fails', async () => {
  const sent = useDemoServer({ loggedIn: true });
  app = await start('/pages/reservation-consultation/reservation-consultation?institutionId=1001');
  const submit = page.getByRole('button', { name: '一键预约' });
  const name = page.getByPlaceholder('请输入联系人姓名');
  await name.fill('林妈妈');
  // A name alone is not enough: the button waits for the phone number.
  await expect.element(submit).toBeDisabled();
  await page.getByPlaceholder('请输入联系人电话').fill('13800000001');

  for (const [trouble, text] of [
    [{ refuse: '该校区暂不接受预约' }, '该校区暂不接受预约'],
    [{ lost: true }, '网络无响应，请稍后重试'],
    [{}, '林妈妈，预约成功，校区老师会尽快与您联系'],
  ] as const) {
    disturb('user.reserve', trouble);
    await submit.click();
    await expect.element(page.getByText(text)).toBeVisible();
    await expect.element(name).toHaveValue('林妈妈');
  }
  calm();
  // The refused and the lost attempt were sent as well, so three calls are counted.
  expect(sent.filter((call) => call === 'PUT user/reserve')).toHaveLength(3);
});
