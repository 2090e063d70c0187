import { settings } from '#settings';
import type { TalentShow } from '#shell/lib/api/activity';
import { guid } from '#shell/lib/helpers';
import { address, pages } from '#shell/page';

/** The talent shows by their `activityId`: the annual show of 2020, the stage star of 2021. */
export const CONTEST = { annualShow: 3, stageStar: 4 } as const;

export const REGISTRATION_STATE_MAP = { notRegistered: -1, toBeConfirmed: 0, success: 1 } as const;

type Texts = Readonly<Record<number, string>>;

/** By the code that an applicant has in `grade` and in `groupLevel`. */
export const GRADE_MAP: Texts = { 1: '幼儿园', 2: '1-3年级', 3: '4年级及以上' };
export const GROUP_LEVEL_MAP: Texts = { 1: '幼儿组', 2: '小低组', 3: '小高组' };
export const groupText: Texts = {
  1: '幼儿园-幼儿组',
  2: '1-3年级-小低组',
  3: '4年级及以上-小高组',
  4: '幼儿组（3-6岁)',
  5: '少儿组（7-12岁）',
};

const statuses = ['unopened', 'ongoing', 'over', 'off', 'on', 'off'] as const;
export type ActStatus = (typeof statuses)[number];

/** How a stage of the annual show stands: 0 sign-up, 1 primary selection, 2 secondary selection, 3 final. */
export function getCurrentActStatus(show: TalentShow | undefined, stage: number): ActStatus | undefined {
  const code = show?.stage.at(stage)?.state;
  return code === undefined ? undefined : statuses[Number(code)];
}

/** Opens the web page that names those who have got on to the next stage. */
export const openPromotionList = (isStar = false): Promise<boolean> =>
  pages.push(
    '/pages/webview/WebviewWeb',
    { url: address(settings.promotionPage, { isStar: isStar || undefined, _r: guid() }) },
    { type: 'pop-in', ms: 200 },
  );
