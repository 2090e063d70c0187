/*
 * Drives the activity pages in a real browser against the demo server: finding works, the ranking,
 * votes, comments and two ways to publish a film. Each test starts the app through `open`, then
 * acts through roles and visible texts. Failures are staged with `disturb` and lifted with `calm`,
 * and outcomes are read from the screen, the recorded calls or the demo `world`. Pickers and
 * uploads are mocked on `device`, so films and covers need no real file dialog.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { type PageAddress, pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
// Navigation comes to rest before the app goes, so that no page change runs on into the next test.
// The optional call covers a first test that fails before `start` has returned.
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string | RegExp) => page.getByRole('button', { name });
const text = (words: string) => page.getByText(words);
/**
 * Last segment of the topmost path: '/pages/activity/activity-work-list/activity-work-list' gives
 * 'activity-work-list'. Undefined while the stack is empty.
 */
const top = () => pages.stack.at(-1)?.path.split('/').at(-1);

/**
 * The order counts: the server stands first, then `prepare` may disturb it, and then the app
 * starts, so that even the calls of the opening page meet the disturbance. The result is the list
 * of recorded calls, such as 'POST activity/video/like'.
 */
async function open(path: PageAddress, { loggedIn = true, prepare = () => {} } = {}) {
  const sent = useDemoServer({ loggedIn });
  prepare();
  app = await start(path);
  return sent;
}

const work = '/pages/activity/activity-work-detail/activity-work-detail?tagId=38&videoId=3001';
const list = '/pages/activity/activity-work-list/activity-work-list';

test('works are found by name, also after a lost connection', async () => {
  await open(list, { prepare: () => disturb('activity.getVideoList', { lost: true }) });
  await expect.element(text('初选视频')).toBeVisible();
  // This tap still falls before `calm`, so the retry fails as well and has to offer itself again
  // for the second tap.
  await text('加载失败，点击重试').click();
  calm();
  await text('加载失败，点击重试').click();
  await expect.element(button(/NO.1｜/)).toBeVisible();
  const search = page.getByPlaceholder('请输入学生或校区的名称关键词');
  await search.fill('林小禾');
  // Elements counted straight from the document are not awaited by `expect`, so the check is
  // repeated until the search has narrowed the list.
  await vi.waitFor(() => expect(document.querySelectorAll('.work')).toHaveLength(1));
  await search.fill('没有的名字');
  await expect.element(text('没有找到符合条件的数据')).toBeVisible();
  await search.fill('');
  await expect.element(button(/NO.1｜/)).toBeVisible();
});

test('the ranking leads to the own row', async () => {
  await open('/pages/activity/activity-ranking-list/activity-ranking-list');
  const bar = button(/热力值: /);
  await bar.click();
  await expect.element(bar).not.toBeInTheDocument();
  // The rectangle is relative to the window: a top above 0 and a bottom below `innerHeight` mean
  // that the whole row is in view. Without such a row the value is undefined and the check fails.
  const own = document.querySelector('[data-own]')?.getBoundingClientRect();
  expect(own?.top).toBeGreaterThan(0);
  expect(own?.bottom).toBeLessThan(innerHeight);
});

test('a vote counts once for each tap, and only when the server takes it', async () => {
  const sent = await open(work);
  // Taken as a plain number before any vote, so that `likes + 1` below compares with the count at
  // the start.
  const { likes } = world.showWorks[1];
  const vote = button('点赞').last();
  disturb('activity.like', { refuse: '投票已结束' });
  await vote.click();
  await expect.element(text('投票已结束')).toBeVisible();
  await expect.element(vote).toHaveAttribute('aria-pressed', 'false');
  calm();
  // The late answer keeps the first vote under way while the second tap of the double click
  // arrives.
  disturb('activity.like', { late: 200 });
  // Empties the very array that the server writes to, so the refused vote is not counted among the
  // calls of the double click.
  sent.length = 0;
  await vote.dblClick();
  await expect.element(text('点赞成功')).toBeVisible();
  expect(sent.filter((call) => call.startsWith('POST'))).toEqual(['POST activity/video/like']);
  await expect.element(button('点赞数')).toHaveTextContent(String(likes + 1));
  await vote.click();
  await expect.element(text('取消点赞成功')).toBeVisible();
});

test('a refused comment stays where it was typed; a published one is text, and can be deleted', async () => {
  await open(work);
  await button('评论孩子的精彩表现⋯').click();
  const field = page.getByPlaceholder('我想说...');
  await field.fill('好');
  await button('发送').click();
  await expect.element(text('评论内容过短，再多说一些吧')).toBeVisible();
  // Found again below by its literal characters, which works just when the page renders the
  // comment as text. As markup it would become an image without these words.
  const written = '<img src=x onerror=alert(1)>真棒';
  await field.fill(written);
  disturb('activity.publishComment', { refuse: '内容包含不合适的词语' });
  await button('发送').click();
  await expect.element(text('内容包含不合适的词语')).toBeVisible();
  // The text has to remain, since the next tap on the button sends it without typing it again.
  await expect.element(field).toHaveValue(written);
  calm();
  await button('发送').click();
  await expect.element(text(written)).toBeVisible();
  // Publishing leads back to the work. The deletion is tapped once that page is on top.
  await vi.waitFor(() => expect(top()).toBe('activity-work-detail'));
  await button('删除评论').click();
  await button('确定').click();
  await expect.element(text(written)).not.toBeInTheDocument();
});

test('a work that has not come can be asked for again, and a visitor is asked to log in', async () => {
  await open(work, {
    loggedIn: false,
    prepare: () => disturb('activity.getVideoDetail', { offline: true }),
  });
  // Takes the first match, because a locator that finds several buttons refuses the click.
  const retry = button('加载失败，点击重试').first();
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await button('点赞').last().click();
  await expect.element(text('请先登录')).toBeVisible();
});

/**
 * Puts a small blob among the device's files and describes it as a picker would. The content is
 * just the name, and the size is a fixed 5, not measured.
 */
const picked = (name: string, type: string) => {
  const path = device.files.keep(new Blob([name], { type }), name);
  return { path, name, type, size: 5 };
};
/**
 * Expects a publishing page that shows both buttons. Each picker is mocked before its button is
 * tapped. The video is never decoded here, but the cover must be a real picture, because the
 * cropper has to load it.
 */
async function choose(video: string, cover: string | RegExp) {
  vi.mocked(device.media.pickVideo).mockResolvedValue(picked('show.mp4', 'video/mp4'));
  await button(video).click();
  const canvas = Object.assign(document.createElement('canvas'), { width: 360, height: 200 });
  // `toBlob` answers through a callback, and with null if no picture can be made.
  const picture = await new Promise<Blob | null>((done) => canvas.toBlob(done));
  const path = device.files.keep(picture ?? new Blob(), 'cover.png');
  vi.mocked(device.media.pickPicture).mockResolvedValue({ path, name: 'cover', type: 'image/png', size: 9 });
  await button(cover).click();
  await vi.waitFor(() => expect(top()).toBe('AvatarCropper'));
  // The page can be on top before its picture has loaded, and confirming earlier would leave
  // nothing to cut.
  await vi.waitFor(() => expect(document.querySelector('.vue-advanced-cropper__image')).not.toBeNull());
  await button('确定').click();
  await expect.element(page.getByAltText('封面')).toBeVisible();
}

test('a stage star publishes a film, and nothing is lost on the way', async () => {
  await open('/pages/activity/publish-show/publish-show?isRepeat=true');
  await choose('上传视频', /上传封面/);
  const field = page.getByRole('textbox', { name: '作品介绍' });
  await field.fill('笨蛋');
  await button('发布').click();
  // Declining the question publishes nothing and leaves the form usable, so the next tap asks
  // again.
  await button('取消').click();
  await button('发布').click();
  await button('确定').click();
  await expect.element(text('内容包含不合适的词语，请修改后再发布')).toBeVisible();
  await field.fill('我的表演');
  // Fails a single upload. The second attempt below neither picks the files nor types the
  // description again, so the form has to have kept both.
  vi.mocked(device.transfer.upload).mockResolvedValueOnce({ status: 0, text: '' });
  await button('发布').click();
  await button('确定').click();
  await expect.element(text('视频发布失败')).toBeVisible();
  await button('发布').click();
  await button('确定').click();
  await expect.element(text('视频发布成功')).toBeVisible();
  // A new work stands at the front of the list.
  expect(world.showWorks[0]).toMatchObject({
    tagId: 43,
    description: '我的表演',
    videoTitle: '林小禾的2021表演之星参选作品',
  });
  await button('确定').click();
  await vi.waitFor(() => expect(top()).toBe('my-release'));
});

test('the annual show tells what is missing before a film is published', async () => {
  await open('/pages/activity/activity-release-videos/activity-release-videos');
  // The page names one gap at a time: first the video, then the cover, which needs the video, and
  // the description, which needs both.
  await button('确认发布').click();
  await expect.element(text('请上传视频')).toBeVisible();
  await button('上传封面').click();
  await expect.element(text('请先上传视频')).toBeVisible();
  const field = page.getByRole('textbox', { name: '添加描述' });
  await field.click();
  await expect.element(text('请先上传视频和封面')).toBeVisible();
  // With video and cover in place, the description is the one thing left to complain about.
  await choose('上传视频', '上传封面');
  await button('确认发布').click();
  await expect.element(text('请添加描述')).toBeVisible();
  await field.fill('复选作品');
  await button('确认发布').click();
  await expect.element(page.getByRole('heading', { name: '视频发布成功' })).toBeVisible();
  expect(world.showWorks[0].description).toBe('复选作品');
});
