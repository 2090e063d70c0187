/*
 * Checks which reports a child is offered and which address each button opens. The courses come
 * from the query of the page, the linked apps from the user in the store. `open` sets the first;
 * the test changes the second while the page is showing.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { useDemoServer } from '../../../use/testing.ts';

let app: App | undefined;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
  app = undefined;
});

async function open(ownCourseIds = '') {
  useDemoServer({ loggedIn: true });
  app = await start(`/pages/personal/report/Report?ownCourseIds=${ownCourseIds}`);
}
const names = () =>
  page
    .getByRole('heading', { level: 2 })
    .elements()
    .map((one) => one.textContent);

test('a report for each own course and each linked app', async () => {
  await open('3,4,10');
  // Three course ids give only two reports.
  await expect.poll(names).toEqual(['Quillora的学习报告', '晴帆谷的学习报告']);
  const { userInfo } = useStore();
  // The "&" in the id has to come out as "%26" in the address; unescaped it would end the
  // parameter after "m".
  useStore().updateUserInfo({ userInfo: { ...userInfo, mlId: 'm&1', pelloraId: 'p1' } });
  await expect.poll(names).toHaveLength(4);

  const opened: string[] = [];
  for (let index = 0; index < 4; index++) {
    await page.getByRole('button', { name: '查看报告' }).nth(index).click();
    await expect.poll(() => pages.stack).toHaveLength(2);
    const { path, query } = pages.stack[1];
    // Cuts the address down to its last part before the query: "a/b/report?x=1" becomes
    // "report?x=1". This leaves the host out of the comparison.
    opened.push(`${path} ${query.text('url').replace(/.*[/](?=.*\?)/, '')}`);
    await pages.settled();
    await pages.back();
  }
  const ofCourse = '/pages/webview/WebviewWeb qlr-report?studentId=20001&institutionId=1001&teachMaterialId=';
  // The linked apps stand between the two courses, in the order of the headings.
  expect(opened).toEqual([
    `${ofCourse}11016`,
    '/pages/webview/WebviewReport report?MlStudentId=m%261&reportType=ML',
    '/pages/webview/WebviewReport report?studentId=p1&reportType=Pellora',
    `${ofCourse}10004`,
  ]);
});

test('a child without reports is told so', async () => {
  await open();
  await expect.element(page.getByText('暂无学习报告')).toBeVisible();
});
