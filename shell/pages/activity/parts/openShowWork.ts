import type { ShowWork } from '#shell/lib/api/activity';
import { pages } from '#shell/page';

/** Opens the page of a work. */
export const openShowWork = ({
  tagId,
  videoId,
  fullName: name,
}: Pick<ShowWork, 'tagId' | 'videoId' | 'fullName'>): Promise<boolean> =>
  pages.push('/pages/activity/activity-work-detail/activity-work-detail', { tagId, videoId, name });
