/*
 * Expands short rows into the goods of the demo shop while the module loads, with categories and
 * banners beside them. Prices are worked out once for the goods and again for each specification
 * by the same helper, so the goods and their first specification agree.
 */
import type { MallGoods, MallIndex } from '#shell/lib/api/mall';
import { cover, image } from './media.ts';

export const categroies: MallIndex['categroies'] = (
  [
    [1, '文具', 'pencil'],
    [2, '玩具', 'robot'],
    [3, '图书', 'book'],
    [4, '生活', 'backpack'],
    [5, '电子卡券', 'ticket'],
  ] as const
).map(([id, name, picture]) => ({ id, name, icon: cover(picture, 120, 120) }));

/**
 * The category has to be an id from the list above. Price 0 means that no money is asked.
 */
type Row = [
  id: number,
  name: string,
  description: string,
  picture: string,
  category: number,
  coins: number,
  price: number,
  specifications: string[],
];

const rows: Row[] = [
  [501, '24色水彩笔', '可水洗，笔杆是好握的三角形。', 'crayon', 1, 120, 9.9, ['24色', '36色']],
  [502, '星芽双肩书包', '护脊背板，适合一到三年级。', 'backpack', 4, 300, 89, ['天空蓝', '樱花粉']],
  [503, '会说英语的小机器人', '按一下说一句，共有100句日常用语。', 'robot', 2, 500, 59, ['标准版']],
  [504, '绘本套装：动物朋友', '十本小开本绘本，附音频二维码。', 'books', 3, 200, 39, ['十册']],
  [505, '熊猫抱枕', '柔软短毛绒，睡前讲故事的好伙伴。', 'panda', 4, 260, 0, ['30厘米', '45厘米']],
  [506, '字母拼图', '木质拼图，背面是动物图案。', 'puzzle', 2, 180, 0, ['26片']],
  [507, '风筝', '全家一起放的燕子风筝。', 'kite', 2, 0, 29.9, ['1.2米']],
  [508, '保温水杯', '316不锈钢内胆，一键开盖。', 'bottle', 4, 80, 45, ['350毫升', '500毫升']],
  [509, '单词闪卡', '200张双面卡片，带收纳盒。', 'apple card', 3, 150, 0, ['200张']],
  [510, '绘本畅读月卡', '一个月内所有绘本任意读，即时生效。', 'ticket', 5, 200, 0, ['30天']],
  [511, '外教一对一体验课', '25分钟在线体验课，由校区老师预约时间。', 'teacher', 5, 0, 19.9, ['一节']],
];

export interface StoredGoods extends MallGoods {
  category: number;
}

export const mallGoods: StoredGoods[] = rows.map(
  ([id, name, description, picture, category, coins, price, specifications]) => {
    // Each further specification costs 40 coins and 10 in money more. Goods 501 cost members 8.9
    // for the first (8.91 rounded to one decimal) and 18.9 for the second. The guards keep a price
    // of 0 at 0, while originalPrice then starts from 39.
    const prices = (i: number) => ({
      coins: coins + i * 40,
      nonmemberPrice: price && price + i * 10,
      memberPrice: price && Math.round((price * 0.9 + i * 10) * 10) / 10,
      originalPrice: price ? price + 20 + i * 10 : 39 + i * 10,
    });
    // Specification ids are the goods id with one more digit, such as 5010 and 5011, so they stay
    // distinct for up to ten.
    return {
      id,
      name,
      description,
      category,
      goodsDetails: `<p>${description}</p><p>商品由星芽商城发货，通常三天内寄出。</p>`,
      tips: '<p>星芽币兑换的商品一经兑换不退不换。</p>',
      images: [cover(picture, 750, 750), cover(`${picture} card`, 700, 700)].join(','),
      cover: cover(picture, 400, 400),
      sharingImgUrl: cover(picture, 400, 320),
      ...prices(0),
      expressPrice: category === 5 ? 0 : 10,
      tag: category === 5 ? 1 : 2,
      specifications: specifications.map((specification, i) => ({
        id: id * 10 + i,
        specification,
        stock: i ? 6 : 120,
        ...prices(i),
      })),
    };
  },
);

/**
 * The ids in these addresses must exist in the rows above.
 */
export const mallBanners: MallIndex['banners'] = [
  {
    cover: image('backpackBg', 750, 320),
    padCover: image('backpackBg', 1200, 360),
    url: '/pages/mall/mall-goods-detail/mall-goods-detail?id=502',
  },
  {
    cover: image('pandaBg', 750, 320),
    padCover: image('pandaBg', 1200, 360),
    url: '/pages/mall/mall-goods-detail/mall-goods-detail?id=505',
  },
];
