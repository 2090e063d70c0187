/*
 * Plays through the two talent shows and the search for host schools. Each test changes the demo
 * `world` through `prepare` before the app starts, because the stage of the show and the learner's
 * works decide what a page offers. It then clicks its way on and checks the page on top, the texts
 * shown or the calls sent. `disturb` makes single calls fail or come late, and `calm` ends that,
 * so several tests go on from the error to the success without a new start.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { type PageAddress, pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  // Taking the app down in the middle of a page change would leave that change unfinished.
  await pages.settled();
  app?.unmount();
});

/**
 * Names match in part here, unlike an exact search, so a longer label is found by a piece of it.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name });
const text = (words: string) => page.getByText(words);
/**
 * Gives the last part of the path, so '/pages/activity/my-release/my-release' becomes
 * 'my-release'.
 */
const top = () => pages.stack.at(-1)?.path.split('/').at(-1);
/**
 * Takes away only the works of learner 20001 under the given tags. Other learners' works stay, and
 * without tags nothing changes.
 */
const forget = (...tags: number[]) =>
  (world.showWorks = world.showWorks.filter(
    ({ studentId, tagId }) => studentId !== '20001' || !tags.includes(tagId),
  ));

const annual = '/pages/activity/activity-homepage/activity-homepage';
const star = '/pages/activity/activity-homepage-star/activity-homepage-star';
const ownAnnual = '/pages/activity/activity-personal/activity-personal';
const ownStar = '/pages/activity/my-release/my-release';

async function open(path: PageAddress, { loggedIn = true, prepare = () => {} } = {}) {
  const sent = useDemoServer({ loggedIn });
  // The order matters: the demo server has to be there before its world is changed, and the change
  // has to be made before the app sends its first requests.
  prepare();
  app = await start(path);
  return sent;
}

describe('the annual show', () => {
  test.each([
    { stages: '1000', signUp: '我要报名', way: /我要报名.+/, to: 'activity-sign-up', gone: [38, 39] },
    {
      stages: '2100',
      signUp: '3864人已报名',
      way: '上传视频',
      to: 'activity-release-videos',
      gone: [38, 39],
    },
    { stages: '2210', signUp: '3864人已报名', way: '上传视频', to: 'activity-release-videos', gone: [39] },
    { stages: '2210', signUp: '3864人已报名', way: '复选精彩视频', to: 'activity-work-list', gone: [] },
  ])('offers "$way" in stage $stages without works of $gone', async ({ stages, signUp, way, to, gone }) => {
    await open(annual, {
      prepare() {
        // One code for each stage: '2210' becomes 2, 2, 1, 0. Read with `getCurrentActStatus`,
        // sign-up and primary selection are over, the secondary selection is ongoing and the final
        // is unopened.
        world.showStages = [...stages];
        forget(...gone);
        // Once sign-up is over, only a registered learner can go on. 3 is the annual show's id and
        // 1 the state `success`, both from `contests.ts`.
        if (stages.startsWith('2')) world.children[0].signedUp.set(3, 1);
      },
    });
    await expect.element(text(signUp).first()).toBeVisible();
    await button(way).click();
    await vi.waitFor(() => expect(top()).toBe(to));
  });

  test('asks a visitor to log in', async () => {
    await open(annual, { loggedIn: false, prepare: () => (world.showStages = [...'1000']) });
    await button(/我要报名.+/).click();
    await expect.element(text('请先登录')).toBeVisible();
  });

  test('can be tried again after a lost connection', async () => {
    await open(annual, { prepare: () => disturb('files.getActivityDetail', { lost: true }) });
    await expect.element(text('网络无响应，请稍后重试')).toBeVisible();
    calm();
    await button('加载失败，点击重试').click();
    await expect.element(button('初选精彩视频')).toBeVisible();
  });

  test('lets a learner change a description, and asks before a work is replaced', async () => {
    await open(ownAnnual, { prepare: () => world.children[0].told.add('2020年度汇演初选优秀奖') });
    await button('我知道了').click();
    await button('编辑简介').click();
    const field = page.getByRole('textbox', { name: '视频简介' });
    // The tags are typed as plain text. They must come back unchanged in the field and in the
    // saved work, neither dropped nor turned into bold type.
    await field.fill('<b>新的简介</b>');
    disturb('activity.editDescription', { refuse: '内容包含不合适的词语' });
    await button('提交').click();
    await expect.element(text('内容包含不合适的词语')).toBeVisible();
    await expect.element(field).toHaveValue('<b>新的简介</b>');
    calm();
    await button('提交').click();
    await expect.element(text('视频简介编辑成功')).toBeVisible();
    // Exactly one work may have the new text, so the change hasn't spilled over to others.
    expect(world.showWorks.filter(({ description }) => description === '<b>新的简介</b>')).toHaveLength(1);

    // The next buttons lie under the popup, which takes a moment to disappear.
    await vi.waitFor(() => expect(page.getByRole('dialog').elements()).toEqual([]));
    await button('重新发布').click();
    await button('取消').click();
    expect(top()).toBe('activity-personal');
    await button('重新发布').click();
    await button('确定').click();
    // The page opened after the confirmation gets `myVideo` in its address. Cancelling before must
    // have left the learner on the same page.
    await vi.waitFor(() => expect(pages.stack.at(-1)?.query.has('myVideo')).toBe(true));
  });
});

describe('the stage star', () => {
  test('takes a learner in once, whatever happens on the way', async () => {
    const sent = await open(star);
    await button('我要报名').click();
    await page.getByRole('radio', { name: '少儿组 7-12岁' }).click();
    await text('所在地区').click();
    // The province has to come first, as the cities depend on it. `checked: false` leaves out an
    // entry that is already chosen.
    for (const name of ['江苏省', '南京市'])
      await page.getByRole('menuitemradio', { name, exact: true, checked: false }).click();
    await text('所在校区').click();
    await expect.element(text('请选择校区')).toBeVisible();
    expect(document.querySelectorAll('.van-action-sheet__item')).toHaveLength(1);
    await text('未找到合适的校区').click();
    const phone = page.getByPlaceholder('请输入手机号');
    // One digit short, so the page itself must object before anything is sent.
    await phone.fill('1380000000');
    await button('提交报名').click();
    await expect.element(text('请输入正确的手机号')).toBeVisible();
    await phone.fill('13800000000');

    disturb('activity.postInformation', { refuse: '报名人数已满' });
    await button('提交报名').click();
    await expect.element(text('报名人数已满')).toBeVisible();
    calm();
    // The late answer keeps the first call open while the second click of the double click
    // arrives.
    disturb('activity.postInformation', { late: 300 });
    // Emptied in place, because the server goes on writing into this same array. The refused
    // attempt before must not be counted.
    sent.length = 0;
    await button('提交报名').dblClick();
    await expect.element(text('报名成功')).toBeVisible();
    expect(sent).toEqual(['POST activity']);
    await button('确定').click();
    await expect.element(text('参赛组别：少儿组（7-12岁）')).toBeVisible();
  });

  test('offers a finalist a course, and a certificate to share', async () => {
    await open(ownStar, {
      // Hands an existing work under tag 43 to the learner, who thereby becomes a finalist.
      prepare: () =>
        Object.assign(world.showWorks.find(({ tagId }) => tagId === 43) ?? {}, { studentId: '20001' }),
    });
    await button('我知道了').click();
    await expect.element(text('获得1张新证书')).toBeVisible();
    // Waits until the popup has finished opening, so that the click meets a button at rest.
    await vi.waitFor(() => expect(document.querySelector('[class*=enter-active]')).toBeNull());
    // Forgets earlier calls of the mock, so the count below belongs to this one click.
    vi.mocked(device.accounts.share).mockClear();
    await button('发送给朋友').click();
    await vi.waitFor(() => expect(device.accounts.share).toHaveBeenCalledOnce());
    expect(vi.mocked(device.accounts.share).mock.calls[0][0]).toMatchObject({ type: 2, title: '' });
    await page.getByRole('dialog').getByRole('button').last().click();
    await expect.element(text('距结束 4 天')).toBeVisible();
    // The popup with the certificate has to be gone before the payment button below it can be
    // clicked.
    await vi.waitFor(() => expect(page.getByRole('dialog').elements()).toEqual([]));
    await button('去支付').click();
    await expect.element(text('确认订单')).toBeVisible();
  });

  test.each([
    { state: 0, hint: '审核中，不能查看' },
    { state: 2, hint: '审核未通过，不能查看' },
  ] as const)('keeps a work in state $state shut', async ({ state, hint }) => {
    // The same work is used for both states: 0 is still being examined, 2 was turned down.
    const own = { studentId: '20001', state, publishTime: new Date().toISOString() };
    await open(ownStar, {
      prepare: () => Object.assign(world.showWorks.find(({ tagId }) => tagId === 43) ?? {}, own),
    });
    await page.getByRole('article').click();
    await expect.element(text(hint)).toBeVisible();
    // The click is answered with the hint alone, and no other page opens.
    expect(top()).toBe('my-release');
  });
});

test('host schools are found by their city', async () => {
  await open('/pages/activity/activity-host-school/activity-host-school', {
    // The refusal lasts until `calm()`, so the first retry is made under it and the button must
    // still serve for a second one.
    prepare: () => disturb('activity.getInstitution', { refuse: '请稍后再试' }),
  });
  await button('加载失败，点击重试').click();
  calm();
  await button('加载失败，点击重试').click();
  await expect.element(button(/浦东校区/)).toBeVisible();
  await button('上海').first().click();
  await text('杭州市').click();
  await expect.element(button(/西湖校区/)).toBeVisible();
  // Choosing another city replaces the list: the school in Shanghai has to go, not just be joined
  // by the one in Hangzhou.
  await expect.element(button(/浦东校区/)).not.toBeInTheDocument();
});
