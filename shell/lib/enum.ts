/** The `role` of a user. */
export const ROLE_MAP = { normal: 1, vip: 2, svip: 3, expVip: 4 } as const;

/**
 * Monday comes first, whereas `getDay()` starts with Sunday as 0. The index is `(getDay() + 6) %
 * 7`: Sunday gives 6, "周日".
 */
export const DAY_CN_Z = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'] as const;
/**
 * The same order as above, so one index fits both lists.
 */
export const DAY_CN_X = ['星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期日'] as const;

/** Kinds of mail, and the page that each opens. */
export const MESSAGE_TYPE: Readonly<Record<number, { type: string; url: string }>> = {
  1: { type: 'lesson', url: '/pages/personal/class-record/classRecord' },
  2: { type: 'order', url: '/pages/order/MyOrder' },
  3: { type: 'course', url: '/pages/class-detail/class-detail?specificationId=' },
  4: { type: 'book', url: '/pages/book-detail/index?specificationId=' },
  5: { type: 'customize', url: '' },
  6: { type: 'personal', url: '/pages/base/base?target=4' },
  7: { type: 'customizeInner', url: '' },
  8: { type: 'customizeOuter', url: '' },
};
