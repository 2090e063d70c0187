/*
 * Turns the product number of a course into one action: a message, a page of this app, or a jump
 * to another app. `study` looks up the key of `PRODUCT_TYPE` that has this number and calls the
 * member of the same name, so table and class must agree; `implements Record` makes the compiler
 * demand it. Jumps go through `launch`, which tells whether the app opened, and `openApp` adds the
 * offer to get it.
 */
import { device } from '#device';
import { settings } from '#settings';
import { pages } from '#shell/page';
import { PRODUCT_TYPE } from './config.ts';
import { modal, toast } from './messages.ts';

/** The maker's other apps. */
const APP_LAUNCH_INFO = settings.siblingApps;
type SiblingApp = keyof typeof APP_LAUNCH_INFO;
type ProductType = keyof typeof PRODUCT_TYPE;

interface Course {
  specificationId: number;
  /** A value of `PRODUCT_TYPE`. */
  erpProductId: number;
}

/** Starts a course where it is learnt: in this app, or in another one. */
class CourseLauncher implements Record<ProductType, () => unknown> {
  readonly specificationId: number;
  readonly erpId: number;
  /**
   * Whatever isn't `ios` counts as Android, a browser too.
   */
  readonly osName = device.app.info.platform === 'ios' ? 'iOS' : 'Android';

  constructor({ specificationId, erpProductId }: Course) {
    this.specificationId = specificationId;
    this.erpId = erpProductId;
  }

  study(): void {
    const types = Object.keys(PRODUCT_TYPE) as ProductType[];
    // A number that the table lacks, such as 5 in the test, ends at `NORMAL` and its message.
    this[types.find((type) => PRODUCT_TYPE[type] === this.erpId) ?? 'NORMAL']();
  }

  NORMAL(): void {
    toast('暂无课程信息');
  }

  async ML(): Promise<void> {
    if (this.osName === 'Android') {
      if (!(await this.launch('ML'))) toast('未检测到客户端');
    } else if (navigator.userAgent.toLowerCase().includes('iphone os')) {
      await modal({
        content: '当前课程不支持iPhone，您可以使用iPad或安卓终端学习上课',
        confirm: '我知道了',
      });
    } else await this.openApp('ML');
  }

  /**
   * Nothing happens for this kind, but the member must exist, as `study` calls it by name.
   */
  CW(): void {}

  XY(): void {
    void pages.relaunch('/pages/webview/WebviewApp', { url: 'index.html' });
  }

  XY2 = () => this.openApp('XY2');
  PL1 = () => this.openApp('PL1');
  PL2 = () => this.openApp('PL2');
  PL3 = () => this.openApp('PL3');

  Quillora(): void {
    void pages.redirect('/pages/transfer-page/transfer-page', {
      direction: 'landscape',
      targetUrl: '/pages/study-island/activity-list/activity-list?teachingMaterialId=11016',
    });
  }

  /**
   * The number goes into the query: `PACKAGE2` for course 77 sends `specificationId` 77 and
   * `packageId` 2.
   */
  PACKAGE1 = () => this.openPackage(1);
  PACKAGE2 = () => this.openPackage(2);

  /** Opens a sibling app, or offers to get it. */
  async openApp(key: SiblingApp): Promise<void> {
    if (await this.launch(key)) return;
    const { appStore, androidDownload } = APP_LAUNCH_INFO[key];
    const onPhone = this.osName === 'iOS';
    const content = onPhone
      ? '本机未检测到客户端，是否打开应用商店？'
      : '本机未检测到客户端，是否打开浏览器下载？';
    if (!(await modal({ content, cancel: '取消' }))) return;
    if (onPhone) await device.links.openApp(appStore);
    else device.links.openBrowser(androidDownload);
  }

  private async launch(key: SiblingApp): Promise<boolean> {
    const app = APP_LAUNCH_INFO[key];
    // An empty identifier for this system gives false without asking the device, so the caller
    // goes straight on to its message or question.
    return (this.osName === 'iOS' ? app.scheme : app.pname) !== '' && device.links.openApp(app);
  }

  private openPackage(packageId: number): void {
    device.screen.fullScreen(true);
    void pages.relaunch('/pages/course-pack/course-unit-list/CourseUnitList', {
      specificationId: this.specificationId,
      packageId,
    });
  }
}

export const courseInit = (course: Course) => new CourseLauncher(course);
