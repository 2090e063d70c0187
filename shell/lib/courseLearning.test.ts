/*
 * Runs the launcher for one product number per row and compares an ordered trace of effects with
 * the expected steps. Messages, page changes, full screen and the browser are replaced by
 * recorders that write to one shared array, so the order across them counts too.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { pages } from '#shell/page';
import { courseInit } from './courseLearning';

/**
 * Hoisted because `vi.mock` is lifted above the imports, and its factory needs the array.
 */
const said = vi.hoisted((): string[] => []);
vi.mock(import('./messages'), async (original) => ({
  ...(await original()),
  toast: (text: string) => void said.push(text),
  // `push` returns the new length, so the answer is yes: kind 4 goes on to the browser.
  modal: async ({ content = '' }) => said.push(content) > 0,
}));

beforeEach(() => {
  said.length = 0;
  vi.restoreAllMocks();
});

test.for([
  [0, ['暂无课程信息']],
  [1, ['未检测到客户端']],
  [2, []],
  [3, ['relaunch /pages/webview/WebviewApp {"url":"index.html"}']],
  [4, ['本机未检测到客户端，是否打开浏览器下载？', 'browser']],
  [5, ['暂无课程信息']],
  [
    10,
    [
      'redirect /pages/transfer-page/transfer-page {"direction":"landscape","targetUrl":"/pages/study-island/activity-list/activity-list?teachingMaterialId=11016"}',
    ],
  ],
  [
    102,
    [
      'full screen true',
      'relaunch /pages/course-pack/course-unit-list/CourseUnitList {"specificationId":77,"packageId":2}',
    ],
  ],
] as const)('a course of kind %s leads there', async ([erpProductId, steps]) => {
  for (const how of ['relaunch', 'redirect'] as const)
    vi.spyOn(pages, how).mockImplementation(
      async (path, query) => said.push(`${how} ${path} ${JSON.stringify(query)}`) > 0,
    );
  vi.spyOn(device.screen, 'fullScreen').mockImplementation((on) => void said.push(`full screen ${on}`));
  vi.spyOn(device.links, 'openBrowser').mockImplementation(() => void said.push('browser'));
  courseInit({ specificationId: 77, erpProductId }).study();
  // `study` returns before its asynchronous steps are done, hence the wait.
  await vi.waitFor(() => expect(said).toEqual(steps));
});
