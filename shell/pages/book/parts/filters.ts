import type { BookQuery } from '#shell/lib/api/miravoBook';

/** Sort rules; their places are values of `SortType`. */
export const orderingRule = ['人气排序', '时间排序'];

const ages = [
  [0, 0],
  [2, 3],
  [4, 5],
  [6, 7],
];

/** Conditions for picture books. The place of an option in its list is what the server knows it by. */
export const filterData = [
  { type: 'ReadState', title: '是否已读', options: ['不限', '读过', '未读'] },
  {
    type: 'isAge',
    title: '推荐年龄',
    options: ages.map(([youngest, oldest]) => (oldest ? `${youngest}-${oldest}岁` : '不限')),
  },
  {
    type: 'DifficultyLevel',
    title: '阅读难易度',
    options: ['不限', '1-2星启蒙', '3-4星初级', '5星进阶'],
  },
  { type: 'PriceType', title: '价格', options: ['不限', '限时免费'] },
  { type: 'BuyState', title: '是否已购', options: ['不限', '已购买'] },
] as const;

/** The chosen option of each condition. */
export type Choices = Record<(typeof filterData)[number]['type'], number>;

export const noChoices = (): Choices => ({
  ReadState: 0,
  isAge: 0,
  DifficultyLevel: 0,
  PriceType: 0,
  BuyState: 0,
});

export function conditionsOf({ isAge, ...states }: Choices): Partial<BookQuery> {
  const [MinAge, MaxAge] = ages[isAge];
  return { ...states, MinAge, MaxAge };
}
