/*
 * Builds the demo server's courses, extension videos and gift packs as plain objects while the
 * module loads. Short rows pass through artFrom and goodsFrom, which derive picture names and
 * prices; the defaults in bare are spread after that, and fields set later still win. Links
 * between courses are added last, in a loop that needs the finished list. Importers share the same
 * objects, so a change made through one import is seen by the others.
 */
import { poster } from '#framework/media';
import type { Course, CourseCard, Goods } from '#shell/lib/api/goods';
import type { VideoCourse } from '#shell/lib/api/miravoBook';
import { type Art, cover, film, front, imageOf, still } from './media.ts';
import { onDay } from './time.ts';

/**
 * Each text goes in as HTML and becomes a paragraph of its own, which is how callers pass bold
 * headings and pictures. A literal angle bracket has to be written as an entity.
 */
const details = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');

interface Basics {
  specificationId: number;
  goodsName: string;
  goodsDescription: string;
  art: Art;
  /**
   * Full price, from which goodsFrom works out the discounts; 0 marks the item as free.
   */
  price: number;
}

/** Without a title, for the larger pictures that stand over it. */
const plain = (art: Art): Art => ({ ...art, title: '', line: '' });

/** Offered to the finalists of the talent show for a few days. */
export const forFinalists = 204;

/**
 * Callers spread this result first and then override what differs, as gifts does with its own
 * memberPrice. Price 299 yields 239 for members (239.2 rounded) and 269 for others (269.1
 * rounded). The main picture field is one string with two names parted by a comma, the second
 * drawn without text. Only the id in forFinalists gets an end date.
 */
function goodsFrom({ specificationId, goodsName, goodsDescription, art, price }: Basics): Goods {
  return {
    specificationId,
    goodsName,
    goodsDescription,
    goodsDetails: details(`<strong>${goodsName}</strong>`, goodsDescription),
    specification: '标准版',
    stock: 999,
    coverImgUrl: front(art, 480, 360),
    mainImgUrl: [front(art, 750, 560), front(plain(art), 750, 560)].join(','),
    sharingImgUrl: front(art, 400, 320),
    originalPrice: price,
    memberPrice: Math.round(price * 0.8),
    nonMemberPrice: Math.round(price * 0.9),
    expressPrice: 0,
    canUsed: false,
    isLimitFree: price === 0,
    ...(specificationId === forFinalists
      ? { effectiveTimeType: -1, effectiveTimeEnd: onDay(5) }
      : { effectiveTimeType: 12 }),
  };
}

/** What is recommended after a course, and on the home tab. */
export const recommended = 7;
/** Categories of the class tab. The home tab opens the first and the third. */
export const categories = [
  { categoryId: 11, categoryName: '自然拼读' },
  { categoryId: 12, categoryName: '口语表达' },
  { categoryId: recommended, categoryName: '推荐课程' },
  { categoryId: 13, categoryName: '分级阅读' },
];

/** What stands on a cover: title, line below it, place, things. */
type ArtRow = [title: string, line: string, place: string, things: string];
/**
 * Things are parted by single spaces, so a name of several words needs hyphens: 'boy-light
 * open-book kite' gives three things. An empty string gives a list with one empty name, not an
 * empty list.
 */
const artFrom = ([title, line, place, things]: ArtRow): Art => ({
  title,
  line,
  place,
  things: things.split(' '),
});

/**
 * Read by position when online is built. Name and description are both strings, so the compiler
 * does not notice if they are swapped.
 */
type CourseRow = [
  id: number,
  name: string,
  description: string,
  art: ArtRow,
  price: number,
  category: number,
  age: string,
  /** Where it is learnt; else its episodes are watched on its own page. */
  product: number | undefined,
  episodes: string[],
];

/**
 * Order matters, because online derives figures and the recommended category from a row's index.
 * The short rows at the end become ids 210 to 218, with prices that repeat 129, 169, 209;
 * inserting one among them shifts the ids after it. Id 209 is left out here because atSchool uses
 * it.
 */
const rows: CourseRow[] = [
  [
    201,
    '自然拼读启蒙',
    '26个字母的发音和拼读，每课一首字母歌。',
    ['自然拼读', '26个字母', 'orange', 'girl-light input-latin-letters red-apple'],
    299,
    11,
    '3-5岁',
    3,
    [],
  ],
  [
    202,
    '拼读进阶：长元音',
    '认识会发自己名字的元音，读懂更多单词。',
    ['拼读进阶', '长元音', 'blue', 'boy-light open-book kite'],
    359,
    11,
    '5-7岁',
    undefined,
    ['Long A', 'Long E', 'Long I'],
  ],
  [
    203,
    '晴帆谷口语课 A',
    '21个生活场景，一天一个话题，张口就能说。',
    ['晴帆谷口语', 'A 生活场景', 'teal', 'castle girl-light boy-light'],
    199,
    12,
    '4-6岁',
    101,
    [],
  ],
  [
    204,
    '晴帆谷口语课 B',
    '从句子到对话，和小伙伴聊聊喜欢的事。',
    ['晴帆谷口语', 'B 开口对话', 'violet', 'sailboat boy-light parrot'],
    199,
    12,
    '5-8岁',
    102,
    [],
  ],
  [
    205,
    '星芽岛探险',
    '在小岛上完成听说读写任务，收集星星。',
    ['星芽岛探险', '听说读写', 'sea', 'desert-island turtle parrot'],
    499,
    13,
    '5-8岁',
    10,
    [],
  ],
  [
    206,
    '小小读书会',
    '每周共读一本英文绘本，配导读视频和练习。',
    ['小小读书会', '每周一本', 'garden', 'books girl-light teddy-bear'],
    268,
    13,
    '4-7岁',
    3,
    [],
  ],
  [
    207,
    '一起唱英文儿歌',
    '十首经典儿歌，跟着动作边唱边记。',
    ['英文儿歌', '边唱边跳', 'pink', 'boy-light guitar maracas'],
    0,
    12,
    '2-5岁',
    undefined,
    ['Five little ducks', 'The wheels on the bus', 'Rain, go away'],
  ],
  [
    208,
    '动物王国单词课',
    '认识40种动物，听声音猜名字。',
    ['动物王国', '40个单词', 'meadow', 'lion elephant giraffe'],
    99,
    11,
    '3-6岁',
    undefined,
    ['On the farm', 'In the forest', 'Under the sea'],
  ],
  ...(
    [
      [
        '字母形状和书写',
        '跟着小火车一笔一画写字母。',
        '字母书写',
        'locomotive pencil crayon',
        'sunset',
        '4-6岁',
      ],
      ['短元音小火车', 'a e i o u 五个好朋友。', '短元音', 'tram-car red-apple egg', 'meadow', '4-6岁'],
      ['辅音组合 sh ch th', '听一听，舌头放在哪里？', '辅音组合', 'ewe cherries mouth', 'teal', '5-7岁'],
      ['押韵歌谣', '找出听起来像一家人的词。', '押韵歌谣', 'cat top-hat bat', 'night', '4-6岁'],
      ['音节拍拍手', '一边拍手一边数音节。', '音节拍手', 'girl-light drum banana', 'pink', '3-5岁'],
      [
        '拼读小侦探',
        '根据线索拼出神秘单词。',
        '拼读侦探',
        'boy-light magnifying-glass-tilted-left key',
        'violet',
        '6-8岁',
      ],
      [
        '高频词闯关',
        '100个最常见的单词，读得又快又准。',
        '高频词',
        'trophy star open-book',
        'orange',
        '5-8岁',
      ],
      ['拼读练习册：魔法 e', '加上 e，单词就变了。', '魔法 e', 'magic-wand cupcake kite', 'blue', '6-8岁'],
      ['元音团队', 'ai ea oa：两个元音手拉手。', '元音团队', 'sailboat peacock goat', 'sea', '6-8岁'],
    ] as const
  ).map(([name, description, title, things, place, age], i): CourseRow => [
    210 + i,
    name,
    description,
    [title, '自然拼读', place, things],
    129 + (i % 3) * 40,
    11,
    age,
    undefined,
    ['Let us begin', 'Listen and say', 'Play with words'],
  ]),
];

export interface StoredCourse extends VideoCourse {
  /**
   * The course's own category, plus the recommended one for some courses. The loop that links
   * courses compares goodCategoryId instead, so being recommended does not make two courses a
   * series.
   */
  categories: number[];
}

/**
 * Film and still are both built from the same clip name, so a video and its preview belong
 * together. An empty list of names gives a course without videos.
 */
const episodesOf = (names: string[]) =>
  names.map((courseName) => ({ videoUrl: film(courseName), coverImgUrl: still(courseName), courseName }));

/**
 * Copies four fields instead of handing on the whole course. Courses list each other, so whole
 * objects would form a cycle that JSON.stringify refuses.
 */
export const cardOf = ({ specificationId, coverImgUrl, goodsName, goodsDescription }: Goods): CourseCard => ({
  specificationId,
  coverImgUrl,
  goodsName,
  goodsDescription,
});

/**
 * The type leaves out the fields of Goods, so spreading this after goodsFrom cannot overwrite a
 * price or picture. The spread is shallow: the two empty arrays are the same ones in every object
 * that spreads this, so assign a new array to a course and never push into them.
 */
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

/**
 * The index makes the figures fall from row to row: course 202, at index 1, gets 98
 * recommendations, 4030 purchasers and, being odd, the categories 11 and 7. With 25 rows or more
 * the last purchaser and learning counts would drop below zero. A product id turns goodsAttribute
 * to 2.
 */
const online = rows.map(
  (
    [specificationId, goodsName, goodsDescription, art, price, category, ageRange, erpProductId, names],
    i,
  ): StoredCourse => ({
    ...goodsFrom({ specificationId, goodsName, goodsDescription, art: artFrom(art), price }),
    ...bare,
    goodsDetails: details(
      '<strong>课程特色</strong>',
      '每课十分钟，先看动画，再跟着老师开口说。',
      `<img src="${imageOf(plain(artFrom(art)), 690, 360)}" alt="">`,
      '<strong>适合谁学</strong>',
      `${ageRange}，刚开始接触英语，或者想把基础打得更牢的孩子。`,
      '<strong>家长可以做什么</strong>',
      '和孩子一起复述当天的新单词，每天五分钟就够了。',
    ),
    goodsAttribute: erpProductId ? 2 : 1,
    ageRange,
    erpProductId,
    recommendations: 99 - i,
    purchasersNumber: 4210 - i * 180,
    learningQuantity: 26_300 - i * 1100,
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
    art: artFrom(['外教小班课', '六人面授', 'teal', 'teacher-medium-light girl-light boy-light']),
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
// Runs after the whole list exists, since each course looks at all others. It assigns new arrays,
// which leaves the shared empty ones in bare untouched.
for (const course of courses) {
  const others = courses.filter((other) => other !== course);
  course.seriesCourses = others.filter((other) => other.goodCategoryId === course.goodCategoryId).map(cardOf);
  // Filtering comes before the cut, so courses of the same category take up none of the three
  // places. Course 201 of category 11 gets 203, 204 and 205.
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

type ExtensionRow = [
  id: number,
  name: string,
  description: string,
  category: number,
  place: string,
  things: string,
];
/**
 * The category has to be one of the ids in extensions. The first thing in the last column also
 * goes into the name of the film, so reordering the things changes more than the picture.
 */
const extensionRows: ExtensionRow[] = [
  [301, 'Five Little Ducks', '五只小鸭子出去玩，谁还没回家？', 31, 'sea', 'duck hatching-chick lotus'],
  [302, 'Old MacDonald', '农场里的动物都在唱歌。', 31, 'meadow', 'cow pig tractor'],
  [303, 'The Wheels on the Bus', '公共汽车上的轮子转呀转。', 31, 'blue', 'bus boy-light girl-light'],
  [
    304,
    'Rain, Rain, Go Away',
    '雨停了，大家出来玩。',
    31,
    'rain',
    'umbrella-with-rain-drops girl-light frog',
  ],
  [311, '小猫汤姆学画画', '三分钟动画，学会六个颜色。', 32, 'garden', 'cat artist-palette crayon'],
  [312, '火箭上的一天', '和小宇航员一起看地球。', 32, 'night', 'rocket astronaut-light full-moon'],
  [313, '小熊过生日', '蛋糕、气球和一首生日歌。', 32, 'pink', 'teddy-bear birthday-cake balloon'],
  [321, 'Hey Diddle Diddle', '奶牛跳过了月亮。', 33, 'night', 'cow full-moon violin'],
  [322, 'Humpty Dumpty', '墙上坐着一个圆圆的蛋先生。', 33, 'sunset', 'egg brick horse'],
  [323, 'Twinkle, Twinkle', '睡前轻轻唱的星星歌。', 33, 'night', 'star girl-light ewe'],
];
/** The picture of a film: nothing is written on it. */
const stillFrom = (place: string, things: string): Art => artFrom(['', '', place, things]);

/**
 * Price 0 makes these items free through goodsFrom. Each has a single episode, named after the
 * title and the first thing, as in 'Five Little Ducks, duck'.
 */
export const extensionItems: StoredCourse[] = extensionRows.map(
  ([specificationId, goodsName, goodsDescription, goodCategoryId, place, things]) => ({
    ...goodsFrom({ specificationId, goodsName, goodsDescription, art: stillFrom(place, things), price: 0 }),
    ...bare,
    ageRange: '3-6岁',
    goodCategoryId,
    videos: episodesOf([`${goodsName}, ${things.split(' ')[0]}`]),
    categories: [goodCategoryId],
  }),
);

/** The pictures of these packs, which the app names itself: alone, and while they are chosen. */
for (const [price, title, things] of [
  ['19.9', '开学礼盒', ['backpack', 'pencil', 'books']],
  ['9.9', '文具小礼包', ['pencil', 'crayon', 'scissors']],
] as const)
  for (const [state, place] of [
    ['', 'blue'],
    ['_hover', 'orange'],
  ])
    poster(
      { title, line: `限时 ¥${price}`, things: [...things], place, width: 480, height: 360 },
      `activity/pic_gift_${price}${state}.png`,
    );
// The result is dropped; what counts is the fixed file name in the second argument.
poster(
  { title: '', line: '', things: [], place: 'sunset', width: 900, height: 800 },
  'activity/bg_gift_21day.png',
);

/** Packs that new users can buy for a day. */
export const gifts: Course[] = (
  [
    [901, '开学礼盒', '书包、文具和三本绘本，够用一整个学期。', 'backpack pencil books', 199, 19.9],
    [902, '文具小礼包', '彩色铅笔、橡皮和贴纸。', 'pencil crayon scissors', 69, 9.9],
  ] as const
).map(([specificationId, goodsName, goodsDescription, things, price, memberPrice]) => ({
  ...goodsFrom({
    specificationId,
    goodsName,
    goodsDescription,
    art: artFrom([goodsName, '新人专享', 'orange', things]),
    price,
  }),
  ...bare,
  memberPrice,
  nonMemberPrice: memberPrice,
  expressPrice: 10,
  stock: 200,
  effectiveTimeType: 0,
}));
