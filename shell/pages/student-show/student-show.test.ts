/*
 * Walks through the pages of the student show: home, topic, collection of a student, publishing,
 * own works, and dubbing with its ranking. Each test starts the app on the page it is about and
 * then follows the stack of pages. The list of sent calls shows what was asked of the server and
 * how often. Films are never really picked: the device is mocked to hand over a small blob. The
 * hook lets navigation settle before it unmounts the app.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const folder = '/pages/student-show';
const home = `${folder}/homepage/homepage`;
const publishing = `${folder}/publish-show/publish-show`;
const ownWorks = `${folder}/my-release/my-release`;
const button = (name: string | RegExp) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1)?.fullPath;
const lists = (sent: string[]) => sent.filter((call) => call.startsWith('GET video/list'));
const retry = () => button(/点击重试/);

test('the home begins with the first topic, and looks for what was typed last', async () => {
  const sent = useDemoServer();
  app = await start(home);
  await expect.element(page.getByText('我的一天 My Day')).toBeVisible();
  // The word boundary keeps TagId=1 from matching 10 or 15. Comparing the whole list also proves
  // that nothing was fetched twice.
  expect(lists(sent)).toEqual([expect.stringMatching(/TagId=1\b.*VideoType=1/)]);
  const field = page.getByPlaceholder('请输入用户名/作品名/学校名');
  // Three texts in quick succession lead to a single search: one list from the start and one for
  // the last text make two.
  for (const typed of ['没', '没有', '没有的']) await field.fill(typed);
  await expect.element(page.getByText('没有找到符合条件的数据')).toBeVisible();
  expect(lists(sent)).toHaveLength(2);
  await button('发布').click();
  await expect.element(page.getByText('请先登录')).toBeVisible();
});

test('without topics the home shows all works, and a lost list can be fetched again', async () => {
  const sent = useDemoServer();
  disturb('video.getTags', { offline: true });
  disturb('video.getVideoList', { offline: true });
  app = await start(`${home}?videoType=2`);
  await expect.element(page.getByText('加载失败，点击重试')).toBeVisible();
  calm();
  // Calming ends every disturbance, so that of the topics is set anew: the works come back while
  // the topics stay away, and the list is asked for with TagId=0.
  disturb('video.getTags', { offline: true });
  await page.getByText('加载失败，点击重试').click();
  await expect.element(page.getByText('飞向月球')).toBeVisible();
  expect(lists(sent).at(-1)).toMatch(/TagId=0\b.*VideoType=2/);
});

test('only learners publish shows; everybody may dub', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(home);
  // Set after the start, since the app is to find a logged-in user who is no learner only when the
  // button is tapped.
  useStore().userInfo.isMiravoLearner = false;
  await button('发布').click();
  await button('了解学校').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/organization/index'));
});

test('a topic leads to publishing for it, and one that is gone to the page that says so', async () => {
  useDemoServer({ loggedIn: true });
  disturb('video.getTopicDetail', { lost: true });
  app = await start(`${folder}/topic-list/topic-list?TagId=1`);
  // The disturbance still stands, so this attempt fails as well and the button to try again must
  // come back. The next one succeeds.
  await retry().click();
  calm();
  await retry().click();
  await button('参与话题').click();
  await vi.waitFor(() => expect(top()).toBe(`${publishing}?topicName=${encodeURIComponent('日常作业')}`));
  await pages.settled();
  await pages.redirect(`${folder}/topic-list/topic-list`, { TagId: 99 });
  await expect.element(page.getByText(/页面不存在/)).toBeVisible();
});

test('the works of a student are shared as a collection', async () => {
  useDemoServer();
  app = await start(`${folder}/personal-work-list/personal-work-list?studentId=20002`);
  await expect.element(page.getByText('我的一天 My Day')).toBeVisible();
  await page.getByRole('tab', { name: 'duv' }).click();
  await expect.element(page.getByText('小猫钓鱼')).toBeVisible();
  // The other tab replaces the list and does not add to it.
  await expect.element(page.getByText('我的一天 My Day')).not.toBeInTheDocument();
  await button('分享').click();
  await button('微信朋友圈').click();
  expect(device.accounts.share).toHaveBeenCalledWith(
    expect.objectContaining({
      title: '分享来自星芽英语徐汇校区陈一诺的星芽作品集',
      href: expect.stringContaining('studentId=20002'),
    }),
  );
});

/**
 * Needs a mocked pickVideo, for the upload button asks it for the film.
 */
async function fillIn(title: string) {
  await button(/上传视频/).click();
  await page.getByPlaceholder('请填写你的作品标题（必填）').fill(title);
  await page.getByPlaceholder(/请介绍一下/).fill('从一数到十');
}

test('a work is published once, whatever was refused or lost before', async () => {
  const sent = useDemoServer({ loggedIn: true });
  app = await start(publishing);
  // The path comes from the device's own store of files, so that the upload finds the blob behind
  // it. The text "film" has four bytes, hence the size.
  const path = device.files.keep(new Blob(['film'], { type: 'video/mp4' }), 'film.mp4');
  vi.mocked(device.media.pickVideo).mockResolvedValue({ path, name: 'film.mp4', type: 'video/mp4', size: 4 });
  await expect.element(button('#日常作业#')).toHaveAttribute('aria-pressed', 'true');
  // Only the start of the name is fixed, as a reward may follow it.
  const publish = button(/^发布/);
  await fillIn('笨蛋');
  await publish.click();
  await expect.element(page.getByText(/不合适的词语/)).toBeVisible();
  // Only the title is written anew; the film and the description stay from the first attempt.
  await page.getByPlaceholder('请填写你的作品标题（必填）').fill('我会数数');

  // Fails a single upload; the next one goes through as usual.
  vi.mocked(device.transfer.upload).mockResolvedValueOnce({ status: 0, text: '' });
  await publish.click();
  await expect.element(page.getByText('视频发布失败')).toBeVisible();
  await publish.click();
  await button('我知道了').click();
  await vi.waitFor(() => expect(top()).toBe(ownWorks));
  await expect.element(page.getByText('我会数数')).toBeVisible();
  // Publish was tapped three times, but neither the refused title nor the failed upload got as far
  // as posting a work.
  expect(sent.filter((call) => call === 'POST work')).toHaveLength(1);
});

test('the first show work of the week earns coins, once the server has given them', async () => {
  useDemoServer({ loggedIn: true });
  // Without the earlier works of this child, the next one is the first of the week and the button
  // promises coins.
  world.works = world.works.filter(({ studentId }) => studentId !== '20001');
  const film = { path: device.files.keep(new Blob(['film'])), name: '', type: '', size: 4 };
  vi.mocked(device.media.pickVideo).mockResolvedValue(film);
  app = await start(publishing);
  await expect.element(button('发布 +50星芽币')).toBeVisible();
  await fillIn('我会数数');
  await button('发布 +50星芽币').click();
  await expect.element(page.getByText('+50星芽币奖励已发放至你的账户')).toBeVisible();
  await button('关闭').click();
  await vi.waitFor(() => expect(top()).toBe(ownWorks));
});

test('own works can be changed and deleted; one that is looked at can only wait', async () => {
  const sent = useDemoServer({ loggedIn: true });
  app = await start(ownWorks);
  // A work under review opens no page, just a dialog that says to wait.
  await button(/我会做三明治/).click();
  await expect.element(page.getByText(/正在审核中/)).toBeVisible();
  await button('确定').click();

  await button('编辑').first().click();
  await expect.element(page.getByPlaceholder('请填写你的作品标题（必填）')).toHaveValue('自我介绍 Hello!');
  await page.getByPlaceholder('请填写你的作品标题（必填）').fill('新的标题');
  await button(/^发布/).click();
  await button('我知道了').click();
  await expect.element(button(/新的标题/)).toBeVisible();
  // Publishing a change goes back to the list that was there before and puts no second one on top.
  expect(pages.stack).toHaveLength(1);

  await button('更多').first().click();
  await button('删除').click();
  await expect.element(page.getByText(/这个学员秀作品吗/)).toBeVisible();
  await button('确定').click();
  await expect.element(page.getByText('新的标题')).not.toBeInTheDocument();
  // The id proves that the work just renamed was deleted, and only that one.
  expect(sent.filter((call) => call.startsWith('DELETE'))).toEqual(['DELETE video/1009']);
});

test('a resource leads to its dubbing, also from its ranking', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(`${folder}/choose-dub/choose-dub?TagId=5`);
  await button(/红色小汽车/).click();
  // The topic travels along from the list of resources; from the ranking, below, the address holds
  // the resource alone.
  await vi.waitFor(() => expect(top()).toBe('/pages/dub/dub?id=602&TagId=5'));
  await pages.settled();
  await pages.redirect(`${folder}/dub-rank-list/dub-rank-list`, { resourceId: 601 });
  await expect.element(page.getByText('127人参与')).toBeVisible();
  const like = button('点赞陈一诺');
  // The first tap adds a like and the second takes it back: 327, then 326.
  await like.click();
  await expect.element(like).toHaveTextContent('327');
  await like.click();
  await expect.element(like).toHaveTextContent('326');
  await button('配同款').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/dub/dub?id=601'));
});
