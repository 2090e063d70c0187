/*
 * Drives the share sheet, the comment bar and the topic chips in a browser as a user would, by
 * role and visible text. Each test calls `useDemoServer` first, so that the requests of the
 * component meet demo answers, and then mounts it through `openAsPage`. Effects are read where
 * they end up: on the page, in the mocked `device`, or in the values handed back to the parent.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h, ref } from 'vue';
import { device } from '#device';
import { disturb } from '../../demo/api/index.ts';
import { openAsPage, useDemoServer } from '../use/testing.ts';
import { CommentBar, TopicChips, WorkShare } from './index.ts';

const button = (name: string) => page.getByRole('button', { name });

/**
 * The sheet shows nothing until its exposed `open` is called, and the ref is filled only by
 * mounting, hence the await before it. `props` are spread last, so a test can replace the poster
 * too.
 */
async function openSheet(props: Partial<InstanceType<typeof WorkShare>['$props']> = {}) {
  const sheet = ref<{ open(): void }>();
  await openAsPage(() => h(WorkShare, { ref: sheet, poster: { type: 1, title: '我的一天' }, ...props }));
  sheet.value?.open();
}

test('a poster is shown, shared as a picture, saved, and gone with its way back', async () => {
  useDemoServer();
  await openSheet({ card: () => ({ title: '我的一天', href: 'https://a.b' }) });
  await button('生成分享图').click();
  await expect.element(page.getByAltText('分享图')).toBeVisible();
  // Once a poster has been made, the picture is what goes out (`type: 2`), although this sheet has
  // a card as well.
  await button('微信朋友圈').click();
  expect(device.accounts.share).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ scene: 'WXSenceTimeline', type: 2, imageUrl: expect.stringContaining('/') }),
  );
  await button('保存到相册').click();
  await expect.element(page.getByText('图片保存成功')).toBeVisible();
  await button('返回').click();
  await expect.element(page.getByAltText('分享图')).not.toBeInTheDocument();
  await expect.element(page.getByText('分享至')).not.toBeVisible();
});

test('without a card a poster is made for the share, and not shown', async () => {
  useDemoServer();
  await openSheet({ card: () => undefined });
  await button('微信好友').click();
  // The share follows the making of the poster, some time after the click, so the mock is asked
  // again until it has been called.
  await vi.waitFor(() =>
    expect(device.accounts.share).toHaveBeenCalledWith(expect.objectContaining({ type: 2 })),
  );
  await expect.element(page.getByAltText('分享图')).not.toBeInTheDocument();
});

test('a poster that fails leaves the sheet as it was', async () => {
  useDemoServer();
  disturb('posters.getImage', { lost: true });
  await openSheet();
  await button('生成分享图').click();
  await expect.element(page.getByText('请求错误')).toBeVisible();
  await expect.element(button('生成分享图')).toBeVisible();
});

test('a comment that is refused stays in its field', async () => {
  useDemoServer();
  const publish = vi
    .fn<(text: string) => Promise<boolean>>()
    .mockResolvedValueOnce(false)
    .mockResolvedValue(true);
  await openAsPage(() => h(CommentBar, { publish }));
  const field = page.getByRole('textbox');
  await expect.element(field).toHaveFocus();
  await field.fill('   ');
  await expect.element(button('发送')).toBeDisabled();
  await field.fill(' 真好听 ');
  await button('发送').click();
  // The refused text stays exactly as typed, blanks included; `publish` gets it trimmed both
  // times.
  await expect.element(field).toHaveValue(' 真好听 ');
  await button('发送').click();
  await expect.element(field).toHaveValue('');
  expect(publish.mock.calls).toEqual([['真好听'], ['真好听']]);
});

test('two topics at most are chosen, and the fixed one stays', async () => {
  useDemoServer();
  const chosen = ref([1]);
  const topics = ['日常', '绘本', '歌曲'].map((tagName, i) => ({ id: i + 1, tagName }));
  await openAsPage(() =>
    h(TopicChips, {
      ...{ topics, fixed: 1, modelValue: chosen.value },
      'onUpdate:modelValue': (ids: number[]) => (chosen.value = ids),
    }),
  );
  // The first click hits the fixed topic and changes nothing, the second gives [1, 2], and the
  // third finds both places taken.
  for (const name of ['#日常#', '#绘本#', '#歌曲#']) await button(name).click();
  expect(chosen.value).toEqual([1, 2]);
  // Giving up 2 leaves [1], which makes room for 3.
  await button('#绘本#').click();
  await button('#歌曲#').click();
  expect(chosen.value).toEqual([1, 3]);
});
