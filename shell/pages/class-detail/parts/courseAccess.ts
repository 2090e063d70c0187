import type { Course } from '#shell/lib/api/goods';
import type { VideoCourse } from '#shell/lib/api/miravoBook';
import { ROLE_MAP } from '#shell/lib/enum';
import { isMember } from '#shell/lib/goodsRules';

/** A course as its page shows it: without episodes when it is learnt elsewhere. */
export type ShownCourse = Course & Partial<Pick<VideoCourse, 'videos'>>;

type Offer = Pick<Course, 'canUsed' | 'isLimitFree' | 'memberPrice' | 'nonMemberPrice'>;

/** Whether all of the course is open to a user with this role, if any. */
export function isBoughtBy(role: number | undefined, course: Offer): boolean {
  if (course.canUsed || course.isLimitFree) return true;
  if (isMember(role)) return course.memberPrice === 0;
  return role === ROLE_MAP.normal && course.nonMemberPrice === 0;
}
