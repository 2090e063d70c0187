/*
 * Runs the whole app in a browser against a demo server and follows a child through the island:
 * home page, textbooks, activities, results and certificate. Each test first prepares the server's
 * world or its disturbances, then opens an address, taps what a child would tap, and checks texts,
 * sounds, the page stack or the call to pages.redirect. Steps inside the app are checked by the
 * address on top of the stack; where the next page should not open, the redirect is answered by a
 * mock and only its arguments are compared.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { settings } from '#settings';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { globalData, useStore } from '#shell/store';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

const folder = '/pages/study-island';
const home = `${folder}/study-island-homepage/study-island-homepage`;
const category = `${folder}/textbook-category/textbook-category`;
const list = `${folder}/activity-list/activity-list`;
const finish = `${folder}/study-island-finish/study-island-finish`;
const transfer = '/pages/transfer-page/transfer-page';

/**
 * The match is exact because short names such as Unit 1 are also the beginning of longer ones on
 * the same page.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.fullPath;
const opens = (path: string) => vi.waitFor(() => expect(top()).toBe(path), 15_000);
/** Where a page sends the child that it replaces itself with, as far as `pages.redirect` was told. */
const leavesTo = (...where: Parameters<typeof pages.redirect>) =>
  vi.waitFor(() => expect(pages.redirect).toHaveBeenLastCalledWith(...where), 15_000);
/** The next page that would take the place of this one does not open. */
const stayHere = () => vi.mocked(pages.redirect).mockResolvedValueOnce(true);
const tabHost = { direction: 'portrait', targetUrl: '/pages/base/base?target=0' };
/**
 * Reduces each opened sound to its bare name: the folders go, then an eight-character suffix after
 * a dash, then the extension and all behind it. '/a/guide-Ab12Cd34.mp3' becomes 'guide'.
 */
const played = () =>
  vi.mocked(device.sound.open).mock.calls.map(([source]) => source.replace(/.*\/|(-[\w-]{8})?\.mp3.*/g, ''));

/** The child has been here before, unless the test says otherwise. */
async function open(path: string, isNew = false) {
  // Entries are the student's id followed by a mark, as isNew looks them up; '20001' and
  // '20001act' are therefore two separate things to have met.
  const known = ['20001', '20001act'];
  const hints = {
    islandHomepageGuide: known,
    shareGuide: known,
    bookAudioPlayed: known,
    unitAudioPlayed: known,
  };
  // This has to be in storage before the app starts. With isNew no list is given, so guides and
  // voices count as not yet met.
  device.storage.set('fitstTimeCache', JSON.stringify({ data: isNew ? {} : hints }));
  const app = await start(path);
  onTestFinished(async () => {
    await pages.settled();
    app.unmount();
  });
}

/** What was asked of the demo server. */
let sent: string[];
/**
 * Kept before the stub replaces the global; calling setTimeout inside the stub would make it call
 * itself. Delays under 5000 ms shrink to a sixth, so the 800 ms of a press take about 133.
 */
const later = setTimeout;
beforeEach(() => {
  sent = useDemoServer({ loggedIn: true });
  // Nobody waits for the bounces; a page's code may take its time.
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0) => later(run, ms < 5000 ? ms / 6 : ms));
  // The spy still calls the real redirect, so pages do change unless stayHere has queued an answer
  // for the next call.
  vi.spyOn(pages, 'redirect');
});

test('a guide comes first, then new textbooks, then new homework', async () => {
  await open(home, true);
  await expect.element(page.getByText('开始学习吧')).toBeVisible();
  expect(played()).toEqual(['guide_learning_center']);
  // No book may be requested while the guide is showing; the popups with textbooks and homework
  // come only after the tap on it.
  expect(sent.filter((call) => call.includes('book/'))).toEqual([]);

  await button('学习中心').click();
  await expect.element(page.getByText('新课本来啦')).toBeVisible();
  // This first tap only ends the guide. The same button opens the textbooks later, so the address
  // must still be the home page.
  expect(top()).toBe(home);
  await expect.element(page.getByText('368')).toBeVisible();
  await button('关闭').click();
  await page.getByRole('button', { name: 'Unit 2 The Old Tree' }).click();
  await opens(`${list}?teachingMaterialId=11016&bookId=81&unitAId=81200&unitBId=81210`);
  await expect.element(page.getByRole('heading', { name: 'Unit 2 The Old Tree Lesson 1' })).toBeVisible();
});

test('"GO" opens the new textbook in front', async () => {
  world.islandBooks[0].hasNew = true;
  await open(home);
  const popup = page.getByRole('dialog');
  await expect.element(popup).toBeVisible();
  // A swipe of 250 pixels to the left, sent in steps, changes which textbook is in front; GO must
  // follow that one, here 11017 with book 84.
  await popup.dropTo(popup, {
    sourcePosition: { x: 330, y: 200 },
    targetPosition: { x: 80, y: 200 },
    steps: 5,
  });
  await button('GO').click();
  await opens(`${list}?teachingMaterialId=11017&bookId=84`);
});

test('only textbooks of the child lead to their activities, and all ways back stay on the island', async () => {
  await open(home);
  await button('关闭').click();
  await expect.element(page.getByText('老师给你布置新作业啦!')).toBeVisible();
  await button('关闭').last().click();
  await button('学习中心').click();
  // Textbooks are picked by their counters. The one at 0/36 only brings a message, while 12/96
  // belongs to the child and opens.
  await page.getByRole('button', { name: '0/36' }).click();
  await expect.element(page.getByText('你还没有这本教材，请联系老师解锁')).toBeVisible();
  await page.getByRole('button', { name: '12/96' }).click();
  await opens(`${list}?teachingMaterialId=11016`);
  await button('返回').click();
  await opens(category);
  await button('返回').click();
  await opens(home);
  // Must be queued before the tap, since it answers only the next redirect.
  stayHere();
  await button('返回').click();
  await leavesTo(transfer, tabHost);
});

test('an activity opens once the one before it is finished', async () => {
  await open(`${list}?teachingMaterialId=11016`);
  const activities = page.getByRole('list').getByRole('button');
  // Positions count from 0. The third activity waits because the second is not finished; the
  // second may open because the first is.
  await activities.nth(2).click();
  expect(played()).toEqual(['completePreviousActivity']);
  stayHere();
  await activities.nth(1).click();
  const [path, query] = await vi.waitFor(() => vi.mocked(pages.redirect).mock.calls[0]);
  expect([path, query]).toMatchObject([
    '/pages/webview/WebviewApp',
    { keepLandscape: 1, url: 'studyIsland.html' },
  ]);
  // Comparing entries instead of an object also fixes the order of the parameters, and toEqual
  // keeps the text '81' apart from the number 81.
  expect(Object.entries(JSON.parse(String(query?.pageParams)))).toEqual([
    ['id', '81122'],
    ['token', useStore().tokenInfo.accessToken],
    ['teachingMaterialId', 11016],
    ['bookId', '81'],
    ['unitAId', '81100'],
    ['unitBId', '81120'],
    ['uId', expect.any(Number)],
  ]);
});

test('the panels lead to other books, units and lessons', async () => {
  await open(`${list}?teachingMaterialId=11016`);
  await button('Unit 1').click();
  await page.getByRole('listitem').getByRole('button', { name: 'Unit 2' }).click();
  await button('Lesson 2').last().click(); // locked
  await vi.waitFor(() => expect(played().at(-1)).toBe('waitForUnlock'));
  await button('Lesson 1').last().click();
  await expect.element(page.getByRole('heading', { name: 'Unit 2 The Old Tree Lesson 1' })).toBeVisible();
  // The choice must reach the server too: a book opened without a given place starts from the
  // unitAId and unitBId stored there.
  await vi.waitFor(() => expect(world.islandBooks[0]).toMatchObject({ unitAId: '81200', unitBId: '81210' }));

  await button('作业').click();
  await page.getByRole('button', { name: 'Unit 1 Hello, Island! Lesson 2' }).click();
  await expect.element(page.getByRole('heading', { name: 'Unit 1 Hello, Island! Lesson 2' })).toBeVisible();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument(); // its rows can be tapped until then

  await button('换课本').click();
  // Opening a book clears the old unit and lesson before asking, so the new heading can appear
  // only once this late answer is in.
  disturb('book.getUnlockedBookDetail', { late: 300 });
  await page.getByRole('dialog').getByRole('listitem').last().click();
  await expect.element(page.getByRole('heading', { name: 'Unit 1 Under the Sea' })).toBeVisible();
  expect(globalData.islandBookData).toMatchObject({
    bookId: '82',
    bookName: 'Happy Island Book 2',
    isComplete: false,
  });
});

test('what could not be fetched is asked for again', async () => {
  disturb('book.getBookList', { lost: true });
  await open(`${list}?teachingMaterialId=11017`);
  await expect.element(button('再试一次')).toBeVisible();
  // Lifts the lost list, so that the second try gets as far as the book itself and meets the other
  // kind of failure, a refusal with a message.
  calm();
  disturb('book.getUnlockedBookDetail', { refuse: '稍后再来' });
  await button('再试一次').click();
  await expect.element(page.getByText('稍后再来')).toBeVisible();
  calm();
  await button('再试一次').click();
  await expect.element(page.getByRole('heading', { name: 'Unit 1 The Little King' })).toBeVisible();
});

test('a child without books is told so and sent home', async () => {
  await open(`${list}?teachingMaterialId=5`);
  await expect.element(page.getByText('你还没有课本哦')).toBeVisible();
  stayHere();
  await button('OK').click();
  await leavesTo(transfer, tabHost);
});

test.each([
  ['star=3&score=5', 'congulation_star_3', '+5'],
  ['star=0&score=0', 'congulation_star_0', "Keep trying. Don't give up."],
  ['star=2&score=&bookIsFinished=maybe', 'congulation_star_2', "Fabulous! You're catching on!"],
  ['star=17', 'congulation_star_3', "Super! Now you've got it!"],
])('the result of an activity: %s', async (query, voice, text) => {
  await open(`${finish}-act?${query}&teachingMaterialId=11016&unitAId=81100&unitBId=81110`);
  // The address has no bookId, so the 81 expected in the redirect comes from here. It has to be
  // set before the tap that leaves the page.
  globalData.islandBookData.bookId = '81';
  await expect.element(page.getByText(text)).toBeVisible();
  await vi.waitFor(() => expect(played()).toEqual([voice]));
  await button('点击继续').click();
  await leavesTo(list, { teachingMaterialId: '11016', bookId: '81', unitAId: '81100', unitBId: '81110' });
});

test.each([
  [false, `${finish}-textbook`],
  [true, list],
] as const)('a book that was finished before (%s) is not celebrated again', async (isComplete, next) => {
  await open(`${finish}-act?star=3&bookIsFinished=true&teachingMaterialId=11017`);
  // Both cases carry bookIsFinished=true in the address; what differs is whether the book was
  // already complete when it was opened. Only a book that was not goes on to the celebration.
  globalData.islandBookData = { bookId: '83', bookName: 'Castle 1', cover: '', isComplete };
  await button('点击继续').click();
  await leavesTo(next, expect.objectContaining({ teachingMaterialId: '11017' }));
});

test('the last activity of a book leads over its stars to the certificate, and back to the activities', async () => {
  await open(`${list}?teachingMaterialId=11017`);
  const place = { teachingMaterialId: 11017, bookId: '83', unitAId: '83100', unitBId: '83120' };
  // Waiting for the heading lets the book load while it is still unfinished. If the result were
  // posted first, islandBookData would say isComplete and the celebration would be skipped.
  await expect.element(page.getByRole('heading', { name: 'Lesson 2' })).toBeVisible();
  const result = { totalNumbers: 6, correctNumbers: 5, id: place.bookId, applicationid: '83123' };
  const report = await fetch(`${settings.XY}book/v2/finish/activity`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      authorization: `Bearer ${useStore().tokenInfo.accessToken}`,
    },
    body: JSON.stringify(result),
  });
  // place is spread last, so its ids win over fields of the same name in the server's answer.
  await pages.redirect(`${finish}-act`, { ...(await report.json()).result, ...place });
  await expect.element(page.getByText('+5')).toBeVisible();
  await button('点击继续').click();
  await button('领取证书').click();
  await expect.element(button('保存图片')).toBeVisible();
  await button('关闭').click();
  await opens(`${list}?teachingMaterialId=11017&bookId=83`);
  await expect.element(button('证书')).toBeVisible();
});

test('the certificate of a finished book is saved and shared; the first share is rewarded once', async () => {
  await open(`${finish}-textbook?teachingMaterialId=11017`);
  globalData.islandBookData.bookId = '83';
  // Takes back the plain '20001' that open() had stored, so the first share is still to come; the
  // entry with the mark does not count for it.
  useStore().updateFirstTimeCache({ shareGuide: ['20001act'] });
  await button('领取证书').click();
  await expect.element(page.getByText('首次分享')).toBeVisible();
  await button('保存图片').click();
  await expect.element(page.getByText('图片保存成功')).toBeVisible();

  // The answers are used in order: the first share does not succeed, the second does.
  vi.mocked(device.accounts.share).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await button('分享到朋友圈').click();
  await vi.waitFor(() => expect(device.accounts.share).toHaveBeenCalledTimes(1));
  // A share that fails must not be remembered, or the child would lose the reward for the first
  // one that succeeds.
  expect(useStore().firstTimeCache.shareGuide).toEqual(['20001act']);
  await button('分享给微信好友').click();
  await vi.waitFor(() => expect(useStore().firstTimeCache.shareGuide).toEqual(['20001act', '20001']));
  // Read without waiting, so the coins must already be added when the share is noted in the cache.
  expect(world.children[0].coins).toBe(378);

  await button('关闭').click();
  await leavesTo(list, { teachingMaterialId: '11017', bookId: '' });
});

test('when no certificate can be made, the second try leads on', async () => {
  await open(`${finish}-textbook?teachingMaterialId=11017`);
  disturb('posters.generateImage', { lost: true });
  await button('领取证书').click();
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  expect(pages.redirect).not.toHaveBeenCalled();
  // The disturbance is still in force, so this try fails as well; it leads on to the activities so
  // that the child is not held here without a certificate.
  await button('领取证书').click();
  await leavesTo(list, { teachingMaterialId: '11017', bookId: '' });
});
