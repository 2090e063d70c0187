import { type CourseCard, getGoodsList } from '#shell/lib/api/goods';
import type { Id } from '#shell/lib/api/calls';
import { videoDetail } from '#shell/lib/api/miravoBook';

/** Category of the courses that are worth a recommendation. */
const recommended = 7;

/** Draws a course with episodes that can follow this one. */
export async function recommendVideo(after: Id): Promise<CourseCard | undefined> {
  const list = await getGoodsList({ pageSize: 50, pageCount: 1, goodCategoryId: recommended });
  if (!list.ok) return undefined;
  const others = list.result.data.filter(
    ({ isVideo, specificationId }) => isVideo && specificationId !== Number(after),
  );
  if (!others.length) return undefined;
  const { specificationId, coverImgUrl } = others[Math.floor(Math.random() * others.length)];
  const course = await videoDetail(specificationId);
  return course.ok ? { ...course.result, specificationId, coverImgUrl } : undefined;
}
