import type { app as appCalls, home as calls } from '#shell/lib/api/contract/home';
import type { Banner } from '#shell/lib/api/home';
import { byFalling } from '../lists.ts';
import type { Handlers } from '../serve.ts';
import { books, courses, extensionItems, extensions, gifts } from '../world/goods.ts';
import type { World } from '../world/index.ts';
import { film, image } from '../world/media.ts';

type Row = [type: number, title: string, picture: string, url: string, jumpType?: number];

const courseUrl = '/pages/class-detail/class-detail?specificationId=';
const rows: Row[] = [
  [1, '新课上线', 'rainbowBg', `${courseUrl}202`],
  [1, '一起去星芽岛', 'islandBg', `${courseUrl}205`],
  [1, '两分钟认识星芽', 'schoolBg', film('Welcome to our school. cat'), 3],
  [2, '全国校区', 'houseBg', '/pages/organization/index'],
  [2, '星芽商城', 'backpackBg', '/pages/mall/mall-homepage/mall-homepage'],
  [3, '年度汇演', 'trophyBg', '/pages/activity/activity-homepage/activity-homepage'],
  [4, '星芽商城', 'backpackBg', '/pages/mall/mall-homepage/mall-homepage'],
  [6, '趣味配音', 'microphoneBg', '/pages/student-show/homepage/homepage?videoType=2'],
  [8, '学习打卡', 'calendar', '/pages/personal/clock-record/clock-record'],
  [8, '精品课程', 'pencil', '/pages/base/base?target=1'],
  [8, '绘本馆', 'books', '/pages/base/base?target=3'],
  [8, '学员秀', 'camera', '/pages/student-show/homepage/homepage'],
  [8, '表演之星', 'trophy', '/pages/activity/activity-homepage-star/activity-homepage-star'],
];
const banners: Banner[] = rows.map(([bannerType, title, picture, url, jumpType = 1]) => ({
  bannerType,
  jumpType,
  url,
  cover: bannerType === 8 ? image(picture, 120, 120) : image(picture, 750, 360),
  padCover: bannerType === 8 ? undefined : image(picture, 1200, 400),
  title,
  hot: title === '学员秀',
}));

export const home: Handlers<typeof calls, World> = {
  getIndex(_, world, request) {
    const bought = world.visitor(request)?.bought;
    return {
      banners,
      books: [
        ...books.slice(0, 6).map((book) => ({
          ...gifts[0],
          specificationId: book.id,
          coverImgUrl: book.coverUrl,
          goodsName: book.bookName,
          goodsDescription: book.description,
          learningDifficulty: book.learningDifficulty,
          isLimitFree: book.isLimitFree,
          alreadyBought: bought?.has(book.id) ?? false,
          courseType: 1,
        })),
        ...extensionItems.slice(0, 4).map((item) => ({
          ...item,
          learningDifficulty: 1,
          alreadyBought: false,
          courseType: 3,
        })),
      ],
      lessons: courses.map((course, i) => ({ ...course, isHighquality: i < 3 })),
      starVideos: byFalling(
        world.works.filter(({ state }) => state === 1),
        ({ heats }) => heats,
      ).slice(0, 6),
    };
  },
  getConfig: () => ({
    courseCategoryId: 1,
    miravoBookCategoryId: 2,
    hideH5PaymentEntrance: false,
    hideWechatLoginButton: false,
    newUserTaskGiftSpecificationIds: gifts.map(({ specificationId }) => specificationId),
    extensions,
  }),
};

export const app: Handlers<typeof appCalls, World> = {
  checkWgtUpdate: () => null,
};
