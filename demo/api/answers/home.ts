/*
 * Answers the calls of the home page and the app's update check. Two compact tables, offers and
 * entries, are turned into banner objects once when the module loads, and each request then gets
 * that same list. Books, lessons and star videos are put together per request, since purchases and
 * works belong to the world and can change. The update check is passed straight on to
 * `packageUpdate`.
 */
import type { app as appCalls, home as calls } from '#shell/lib/api/contract/home';
import type { Banner } from '#shell/lib/api/home';
import { byFalling } from '../lists.ts';
import type { Handlers } from '../serve.ts';
import { books } from '../world/books.ts';
import { courses, extensionItems, extensions, gifts } from '../world/goods.ts';
import type { World } from '../world/index.ts';
import { film, front, image, teachingIdea } from '../world/media.ts';
import { packageUpdate } from '../world/updates.ts';

const courseUrl = '/pages/class-detail/class-detail?specificationId=';
const mall = '/pages/mall/mall-homepage/mall-homepage';

/**
 * A tuple keeps the table short, so the position of each value matters. `things` is one string of
 * picture names with spaces between them, split when the banners are built, and a row without
 * `jumpType` gets 1.
 */
type Offer = [
  type: number,
  title: string,
  line: string,
  place: string,
  things: string,
  url: string,
  jumpType?: number,
];
const offers: Offer[] = [
  [1, '新课上线', '长元音，读懂更多单词', 'blue', 'girl-light open-book kite', `${courseUrl}202`],
  [1, '星芽岛探险', '完成任务，收集星星', 'sea', 'desert-island turtle parrot', `${courseUrl}205`],
  [
    1,
    '认识星芽',
    '两分钟看看我们的课堂',
    'sunset',
    'school boy-light girl-light',
    film('Welcome to our school. cat'),
    3,
  ],
  [
    1,
    '开学绘本季',
    '每天十分钟，亲子共读',
    'violet',
    'books teddy-bear boy-light',
    '/pages/base/base?target=3',
  ],
  [
    1,
    '教学理念',
    '看看孩子们怎样学英语',
    'teal',
    'teacher-medium-light red-apple boy-light',
    teachingIdea,
    2,
  ],
  [2, '全国校区', '', 'meadow', 'school deciduous-tree bus', '/pages/organization/index'],
  [2, '星芽商城', '', 'orange', 'wrapped-gift coin backpack', mall],
  [
    2,
    '趣味配音',
    '',
    'teal',
    'studio-microphone parrot clapper-board',
    '/pages/student-show/homepage/homepage?videoType=2',
  ],
  [
    2,
    '表演之星',
    '',
    'pink',
    'star boy-light microphone',
    '/pages/activity/activity-homepage-star/activity-homepage-star',
  ],
  [
    3,
    '年度汇演',
    '复选进行中',
    'violet',
    'trophy microphone girl-light',
    '/pages/activity/activity-homepage/activity-homepage',
  ],
  [4, '星芽商城', '用星芽币换礼物', 'orange', 'wrapped-gift coin backpack', mall],
  [
    6,
    '趣味配音',
    '给动画片配上你的声音',
    'pink',
    'boy-light studio-microphone clapper-board',
    '/pages/student-show/homepage/homepage?videoType=2',
  ],
];

/** Entries have a small sign in place of a picture. */
type Entry = [title: string, sign: string, url: string];
/**
 * `banners` finds the entry to mark as `hot` by its title 学员秀, so renaming it here alone would
 * drop the mark.
 */
const entries: Entry[] = [
  ['学习打卡', 'calendar', '/pages/personal/clock-record/clock-record'],
  ['精品课程', 'pencil', '/pages/base/base?target=1'],
  ['绘本馆', 'books', '/pages/base/base?target=3'],
  ['学员秀', 'camera', '/pages/student-show/homepage/homepage'],
  ['周边商城', 'gift', mall],
];

/** Flat for the advertisements between lists. */
const heightOf = (type: number) => (type === 1 ? 360 : type === 2 ? 375 : 210);

/**
 * Offers come first in table order, followed by the entries as type 8. The type decides the size
 * of an offer's pictures: type 1 gives covers of 750 by 360 and 1200 by 400, while type 6 gives
 * 750 by 210 and 1200 by 260.
 */
const banners: Banner[] = [
  ...offers.map(([bannerType, title, line, place, things, url, jumpType = 1]) => {
    // Type 2 has no title drawn into its picture, though the banner object still carries the title
    // as text.
    const art = { title: bannerType === 2 ? '' : title, line, place, things: things.split(' ') };
    return {
      bannerType,
      jumpType,
      url,
      cover: front(art, 750, heightOf(bannerType)),
      padCover: front(art, 1200, bannerType === 1 ? 400 : 260),
      title,
      hot: false,
    };
  }),
  ...entries.map(([title, sign, url]) => ({
    bannerType: 8,
    jumpType: 1,
    url,
    cover: image(sign, 120, 120),
    title,
    hot: title === '学员秀',
  })),
];

export const home: Handlers<typeof calls, World> = {
  getIndex(_, world, request) {
    // There may be no visitor, and then each book is shown as not bought.
    const bought = world.visitor(request)?.bought;
    // A book card starts as a copy of the first gift, which fills in the goods fields that the
    // card does not set itself. The spread has to stay first, or the gift's name and cover would
    // overwrite the book's. Up to six books with `courseType` 1 are followed by up to four
    // extensions with 3. Among the lessons, those at even indexes, beginning with the first, are
    // marked as high quality.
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
      lessons: courses.slice(0, 10).map((course, i) => ({ ...course, isHighquality: i % 2 === 0 })),
      starVideos: byFalling(
        world.works.filter(({ state }) => state === 1),
        ({ heats }) => heats,
      ).slice(0, 6),
    };
  },
  // The gift ids are read from `gifts`, so a change to that list reaches the new-user task without
  // an edit here.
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
  checkWgtUpdate: (_, world, request) => packageUpdate(request, world),
};
