/*
 * A browser test of who sees whose homework answer on the question screen. It visits the screen
 * twice, first without an answer of the child and then with one written into the demo state, while
 * a wrapper round `fetch` marks one classmate's answer as hidden. Between the visits it goes to
 * another route, so that the card is asked for again.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import type { HomeworkCard } from '../lib/api.ts';
import { setSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

test('classmates are seen after the own answer, and what they hide is not', async () => {
  setSessionItem('CardId', '1');
  // The back button follows this stored route, which the last step relies on.
  setSessionItem('backUrl', { path: '/userCenter', query: {}, params: {} });
  await openWebApp('/userCenter');
  // Taken after `openWebApp`, which has already put the demo server in place of `fetch`. The
  // wrapper passes each request on to it and alters only the reply for card 1. The cleanup of
  // `openWebApp` removes both stubs.
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const response = await fetch(url, init);
    if (!url.endsWith('/cards/1')) return response;
    const card: HomeworkCard = await response.json();
    const tiger = card.students.find(({ englishName }) => englishName === 'Tim')?.answer;
    if (tiger) tiger.isPublic = false;
    return Response.json(card);
  });
  await router.push('/specialHomeworkQuestion');
  // Without an own answer, even a classmate's public one stays out of sight.
  await expect.element(page.getByText('暂无数据...')).toBeVisible();
  await expect.element(page.getByText('I like rabbits.')).not.toBeInTheDocument();

  learningOf(world.children[0]).answers.set('1', {
    ...{ text: 'Pandas!', pictures: [], audios: [], video: null, isPublic: false },
    comment: { liked: false, score: 59, text: '继续加油' },
    createTime: '2026-03-09T18:00:00',
  });
  await router.push('/userCenter');
  await router.push('/specialHomeworkQuestion');
  await expect.element(page.getByText('Pandas!')).toBeVisible();
  await expect.element(page.getByText('59分')).toHaveClass('low');
  await expect.element(page.getByText('老师评语：继续加油')).toBeVisible();
  await expect.element(page.getByText('I like rabbits.')).toBeVisible();
  // The hidden answer leaves a notice in its place; its text must not reach the page.
  await expect.element(page.getByText('该同学设置了隐藏答案')).toBeVisible();
  await expect.element(page.getByText('My tiger can jump!')).not.toBeInTheDocument();
  await page.getByRole('button', { name: '返回' }).click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('userCenter'));
});
