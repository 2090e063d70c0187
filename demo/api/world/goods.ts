import type { Course, CourseCard, Goods } from '#shell/lib/api/goods';
import type { PictureBook, VideoCourse } from '#shell/lib/api/miravoBook';
import { cover, film, still } from './media.ts';
import { onDay } from './time.ts';

const details = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');

interface Basics {
  specificationId: number;
  goodsName: string;
  goodsDescription: string;
  picture: string;
  price: number;
}

function goodsFrom({ specificationId, goodsName, goodsDescription, picture, price }: Basics): Goods {
  return {
    specificationId,
    goodsName,
    goodsDescription,
    goodsDetails: details(`<strong>${goodsName}</strong>`, goodsDescription),
    specification: '标准版',
    stock: 999,
    coverImgUrl: cover(picture, 480, 360),
    mainImgUrl: [cover(picture, 750, 560), cover(`${picture} card`, 750, 560)].join(','),
    sharingImgUrl: cover(picture, 400, 320),
    originalPrice: price,
    memberPrice: Math.round(price * 0.8),
    nonMemberPrice: Math.round(price * 0.9),
    expressPrice: 0,
    canUsed: false,
    isLimitFree: price === 0,
    effectiveTimeType: 12,
  };
}

/** Categories of the class tab. Category 7 holds what is recommended after a course. */
export const categories = [
  { categoryId: 11, categoryName: '自然拼读' },
  { categoryId: 12, categoryName: '口语表达' },
  { categoryId: 13, categoryName: '分级阅读' },
];
export const recommended = 7;

type CourseRow = [
  id: number,
  name: string,
  description: string,
  picture: string,
  price: number,
  category: number,
  age: string,
  product: number | undefined,
  episodes: string[],
];

const rows: CourseRow[] = [
  [
    201,
    '自然拼读启蒙',
    '26个字母的发音和拼读，每课一首字母歌。',
    'alphabet',
    299,
    11,
    '3-5岁',
    3,
    ['Letter A', 'Letter B', 'Letter C', 'Letter D'],
  ],
  [
    202,
    '拼读进阶：长元音',
    '认识会发自己名字的元音，读懂更多单词。',
    'rainbow',
    359,
    11,
    '5-7岁',
    3,
    ['Long A', 'Long E', 'Long I'],
  ],
  [
    203,
    '晴帆谷口语课 A',
    '21个生活场景，一天一个话题，张口就能说。',
    'castle',
    199,
    12,
    '4-6岁',
    101,
    ['Hello', 'My family', 'At the park'],
  ],
  [
    204,
    '晴帆谷口语课 B',
    '从句子到对话，和小伙伴聊聊喜欢的事。',
    'ship',
    199,
    12,
    '5-8岁',
    102,
    ['My toys', 'Let us cook', 'The weather'],
  ],
  [
    205,
    '星芽岛探险',
    '在小岛上完成听说读写任务，收集星星。',
    'island',
    499,
    13,
    '5-8岁',
    10,
    ['Island map', 'The first key', 'The old tree'],
  ],
  [
    206,
    '小小读书会',
    '每周共读一本英文绘本，配导读视频和练习。',
    'books',
    268,
    13,
    '4-7岁',
    3,
    ['Reading day', 'New words', 'Act it out'],
  ],
  [
    207,
    '一起唱英文儿歌',
    '十首经典儿歌，跟着动作边唱边记。',
    'guitar',
    0,
    12,
    '2-5岁',
    3,
    ['Five little ducks', 'The wheels on the bus', 'Rain, go away'],
  ],
  [
    208,
    '动物王国单词课',
    '认识40种动物，听声音猜名字。',
    'lion',
    99,
    11,
    '3-6岁',
    3,
    ['On the farm', 'In the forest', 'Under the sea'],
  ],
];

export interface StoredCourse extends VideoCourse {
  categories: number[];
}

const episodesOf = (names: string[]) =>
  names.map((courseName) => ({ videoUrl: film(courseName), coverImgUrl: still(courseName), courseName }));

export const cardOf = ({ specificationId, coverImgUrl, goodsName, goodsDescription }: Goods): CourseCard => ({
  specificationId,
  coverImgUrl,
  goodsName,
  goodsDescription,
});

const bare: Omit<Course, keyof Goods> = {
  goodsAttribute: 1,
  chargeType: 1,
  freeCourseCount: 1,
  isPrivate: false,
  tag: 1,
  ageRange: '3-6岁',
  recommendations: 96,
  purchasersNumber: 3260,
  learningQuantity: 18_400,
  seriesCourses: [],
  relativeCourses: [],
};

const online = rows.map(
  (
    [specificationId, goodsName, goodsDescription, picture, price, category, ageRange, erpProductId, names],
    i,
  ): StoredCourse => ({
    ...goodsFrom({ specificationId, goodsName, goodsDescription, picture, price }),
    ...bare,
    ageRange,
    erpProductId,
    recommendations: 99 - i,
    purchasersNumber: 4210 - i * 380,
    learningQuantity: 26_300 - i * 2100,
    goodCategoryId: category,
    videos: episodesOf(names),
    categories: i % 2 ? [category, recommended] : [category],
  }),
);

/** Taught at a school, which also tells the price. */
const atSchool: StoredCourse = {
  ...goodsFrom({
    specificationId: 209,
    goodsName: '校区外教小班课',
    goodsDescription: '六人小班，外教面授，每周两次。',
    picture: 'teacher',
    price: 4580,
  }),
  ...bare,
  goodsAttribute: 2,
  chargeType: 2,
  ageRange: '4-10岁',
  goodCategoryId: 12,
  videos: [],
  categories: [12],
};

export const courses: StoredCourse[] = [...online, atSchool];
for (const course of courses) {
  const others = courses.filter((other) => other !== course);
  course.seriesCourses = others.filter((other) => other.goodCategoryId === course.goodCategoryId).map(cardOf);
  course.relativeCourses = others
    .filter((other) => other.goodCategoryId !== course.goodCategoryId)
    .slice(0, 3)
    .map(cardOf);
}

/** Songs, cartoons and rhymes beside the courses. */
export const extensions = [
  { categoryId: 31, name: '儿歌', shareIcon: cover('guitar', 400, 320) },
  { categoryId: 32, name: '动画', shareIcon: cover('television', 400, 320) },
  { categoryId: 33, name: '童谣', shareIcon: cover('moon', 400, 320) },
];

type ExtensionRow = [id: number, name: string, description: string, picture: string, category: number];
const extensionRows: ExtensionRow[] = [
  [301, 'Five Little Ducks', '五只小鸭子出去玩，谁还没回家？', 'duck', 31],
  [302, 'Old MacDonald', '农场里的动物都在唱歌。', 'cow', 31],
  [303, 'The Wheels on the Bus', '公共汽车上的轮子转呀转。', 'bus', 31],
  [311, '小猫汤姆学画画', '三分钟动画，学会六个颜色。', 'cat', 32],
  [312, '火箭上的一天', '和小宇航员一起看地球。', 'rocket', 32],
  [321, 'Hey Diddle Diddle', '奶牛跳过了月亮。', 'moon', 33],
  [322, 'Humpty Dumpty', '墙上坐着一个圆圆的蛋先生。', 'egg', 33],
];
export const extensionItems: StoredCourse[] = extensionRows.map(
  ([specificationId, goodsName, goodsDescription, picture, goodCategoryId]) => ({
    ...goodsFrom({ specificationId, goodsName, goodsDescription, picture, price: 0 }),
    ...bare,
    ageRange: '3-6岁',
    goodCategoryId,
    videos: episodesOf([`${goodsName}, ${picture}`]),
    categories: [goodCategoryId],
  }),
);

/** Packs that new users can buy for a day. */
export const gifts: Course[] = (
  [
    [901, '开学礼盒', '书包、文具和三本绘本，够用一整个学期。', 'backpack', 199, 19.9],
    [902, '文具小礼包', '彩色铅笔、橡皮和贴纸。', 'pencil', 69, 9.9],
  ] as const
).map(([specificationId, goodsName, goodsDescription, picture, price, memberPrice]) => ({
  ...goodsFrom({ specificationId, goodsName, goodsDescription, picture, price }),
  ...bare,
  memberPrice,
  nonMemberPrice: memberPrice,
  expressPrice: 10,
  stock: 200,
  effectiveTimeType: 0,
}));

type BookRow = [
  id: number,
  name: string,
  description: string,
  picture: string,
  stars: number,
  category: number,
  price: number,
];

/** `category`: 8 stories for phonics, 9 stories to read. */
const bookRows: BookRow[] = [
  [95, 'The Red Car', '红色小汽车在路上遇到了谁？', 'car', 1, 8, 0],
  [106, 'My Little Cat', '小猫藏在哪里，一页一页找找看。', 'cat', 1, 8, 0],
  [77, 'Where Is My Hat?', '小熊的帽子不见了，朋友们都来帮忙。', 'hat', 2, 9, 12],
  [83, 'Good Night, Bear', '睡前和小熊说晚安的温暖故事。', 'bear', 2, 9, 12],
  [84, 'Ten Balloons', '十个气球一个一个飞走了。', 'balloon', 1, 8, 9],
  [96, 'The Rainy Day', '下雨天也可以玩得很开心。', 'umbrella', 3, 9, 15],
  [110, 'A Trip to the Moon', '搭上火箭，去月球上野餐。', 'rocket', 4, 9, 18],
  [111, 'The Hungry Frog', '小青蛙吃了好多好多东西。', 'frog', 2, 8, 12],
  [112, 'Grandma’s Garden', '外婆的花园里，四季都有惊喜。', 'flower', 3, 9, 15],
  [113, 'The Lost Penguin', '小企鹅走丢了，怎么回家呢？', 'penguin', 5, 9, 22],
  [114, 'Pip the Pig', '用短元音 i 讲的小猪故事。', 'pig', 1, 8, 0],
  [115, 'The Fox and the Box', '狐狸的盒子里装着什么？', 'fox', 2, 8, 9],
];

export interface StoredBook extends PictureBook {
  category: number;
  minAge: number;
}

export const books: StoredBook[] = bookRows.map(
  ([id, bookName, description, picture, learningDifficulty, category, price], i) => ({
    id,
    bookId: String(5000 + i),
    bookName,
    coverUrl: cover(`${picture} card`, 360, 480),
    sharingImgUrl: cover(picture, 400, 320),
    description,
    ageRange: ['2-3岁', '4-5岁', '6-7岁'][Math.min(2, Math.floor(learningDifficulty / 2))],
    minAge: [2, 4, 6][Math.min(2, Math.floor(learningDifficulty / 2))],
    learningDifficulty,
    studentCount: 860 - i * 47,
    alreadyBought: false,
    isLimitFree: price === 0,
    memberPrice: Math.round(price * 0.8),
    nonMemberPrice: price,
    originalPrice: price ? price + 6 : 9,
    resourceId: [602, 601][i] ?? 0,
    effectiveTimeType: i === 6 ? -1 : 0,
    effectiveTimeEnd: i === 6 ? onDay(300, '23:59:59') : undefined,
    category,
  }),
);
