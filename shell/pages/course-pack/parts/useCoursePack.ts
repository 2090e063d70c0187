import { ref } from 'vue';
import { device } from '#device';
import { type CoursePack, getCoursePackage } from '#shell/lib/api/coursePackage';
import { toast } from '#shell/lib/messages';
import { type Motion, onBackPress, onShow, pages, usePage } from '#shell/page';
import { leaveForTabHost, useFetched } from '#shell/use';

/** From this height on a window is a tablet's. */
const lowestTablet = 552;

/** How the pages of a pack open each other: a large page fades too slowly on Android. */
export const packMotion = (): Motion => {
  const isTablet = device.screen.size.height >= lowestTablet;
  return { type: isTablet && device.app.info.platform === 'android' ? 'none' : 'fade-in' };
};

/**
 * The course pack that the page is opened with. It is read at every showing; from the second time on `compare`
 * hears what the child has done meanwhile.
 */
export function useCoursePack(compare: (now: CoursePack, before: CoursePack) => unknown) {
  const { query } = usePage();
  const packageId = query.number('packageId') || 1;
  const specificationId = query.has('specificationId') ? query.text('specificationId') : undefined;

  const pack = useFetched(() => getCoursePackage(packageId));
  onShow(async () => {
    const before = pack.value;
    const now = await pack.fetch();
    if (now && before) compare(now, before);
  });

  const toCourse = () =>
    pages.redirect('/pages/transfer-page/transfer-page', {
      targetUrl: '/pages/class-detail/class-detail',
      specificationId,
    });
  // These pages stand in landscape: only one of them may lie below another.
  onBackPress(() => {
    if (pages.stack.at(-2)?.path.startsWith('/pages/course-pack/')) return false;
    void (specificationId ? toCourse() : leaveForTabHost());
    return true;
  });

  /** `CoursePurchase` is open. */
  const purchase = ref(false);
  const buy = () => (specificationId ? toCourse() : toast('商品信息丢失'));

  return { packageId, specificationId, pack, purchase, buy };
}
