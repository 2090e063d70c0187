/*
 * Builds the picture books from a table of rows and finds the lesson that is played in each. While
 * the module loads, each row becomes a `StoredBook` with drawn covers, six books also get a gift
 * cover under a fixed path, and a story is made for each book. `bookLesson` then looks among those
 * stories by the number in `bookId`, and otherwise asks `lessonAmong`. `books` has to stand before
 * `storyLessons`, which is filled from it.
 */
import { poster } from '#framework/media';
import type { LessonFile } from '#shell/lib/api/contract/hosts';
import type { PictureBook } from '#shell/lib/api/miravoBook';
import { lessonAmong } from './lessons.ts';
import { type Art, front } from './media.ts';
import { storyOf } from './stories.ts';
import { onDay } from './time.ts';

/**
 * Rows are read by position, so a new column needs the same place in each row and in both places
 * below that take a row apart. `stars` runs from 1 to 5 and sets the level and the ages; a `price`
 * of 0 makes the book free. `things` are names of pictures with exactly one space between them,
 * because `artOf` splits at each space.
 */
type BookRow = [
  id: number,
  name: string,
  description: string,
  stars: number,
  category: number,
  price: number,
  place: string,
  things: string,
];

/** `category`: 8 stories for phonics, 9 stories to read. */
const bookRows: BookRow[] = [
  [95, 'The Red Car', '红色小汽车在路上遇到了谁？', 1, 8, 0, 'meadow', 'automobile deciduous-tree house'],
  [106, 'My Little Cat', '小猫藏在哪里，一页一页找找看。', 1, 8, 0, 'room', 'cat yarn potted-plant'],
  [
    77,
    'Where Is My Hat?',
    '小熊的帽子不见了，朋友们都来帮忙。',
    2,
    9,
    12,
    'garden',
    'bear top-hat butterfly',
  ],
  [83, 'Good Night, Bear', '睡前和小熊说晚安的温暖故事。', 2, 9, 12, 'night', 'teddy-bear bed owl'],
  [84, 'Ten Balloons', '十个气球一个一个飞走了。', 1, 8, 9, 'sunset', 'balloon girl-light wrapped-gift'],
  [96, 'The Rainy Day', '下雨天也可以玩得很开心。', 3, 9, 15, 'rain', 'umbrella-with-rain-drops frog snail'],
  [110, 'A Trip to the Moon', '搭上火箭，去月球上野餐。', 4, 9, 18, 'night', 'rocket full-moon alien'],
  [111, 'The Hungry Frog', '小青蛙吃了好多好多东西。', 2, 8, 12, 'garden', 'frog bug lotus'],
  [
    112,
    'Grandma’s Garden',
    '外婆的花园里，四季都有惊喜。',
    3,
    9,
    15,
    'meadow',
    'sunflower tulip lady-beetle',
  ],
  [113, 'The Lost Penguin', '小企鹅走丢了，怎么回家呢？', 5, 9, 22, 'snow', 'penguin snowman polar-bear'],
  [114, 'Pip the Pig', '用短元音 i 讲的小猪故事。', 1, 8, 0, 'orange', 'pig bucket ear-of-corn'],
  [115, 'The Fox and the Box', '狐狸的盒子里装着什么？', 2, 8, 9, 'sunset', 'fox package mushroom'],
  [116, 'Under the Sea', '跟着小海龟，看看海底住着谁。', 3, 9, 15, 'sea', 'turtle tropical-fish octopus'],
  [
    117,
    'The Big Red Bus',
    '下一站是哪里？一起上车吧。',
    1,
    8,
    9,
    'blue',
    'bus vertical-traffic-light school',
  ],
  [118, 'Five Busy Bees', '五只蜜蜂忙着采蜜，数一数。', 1, 8, 0, 'meadow', 'honeybee honey-pot sunflower'],
  [119, 'The Snowy Owl', '猫头鹰在雪夜里听见了什么？', 4, 9, 18, 'snow', 'owl evergreen-tree rabbit'],
  [120, 'Duck in the Mud', '短元音 u：小鸭子在泥里打滚。', 2, 8, 12, 'rain', 'duck hatching-chick tractor'],
  [121, 'The King’s Birthday', '国王的生日蛋糕去哪里了？', 4, 9, 18, 'violet', 'castle birthday-cake crown'],
  [122, 'Hop, Rabbit, Hop', '小兔子一蹦一跳学动词。', 1, 8, 0, 'garden', 'rabbit carrot butterfly'],
  [
    123,
    'My Family Picnic',
    '周末全家去野餐，带上什么好呢？',
    2,
    9,
    12,
    'meadow',
    'basket watermelon boy-light',
  ],
  [124, 'The Brave Little Boat', '小船第一次离开港口。', 5, 9, 22, 'sea', 'sailboat whale anchor'],
  [125, 'The Elephant Band', '大象、猴子和狮子组成了乐队。', 3, 9, 15, 'pink', 'elephant drum trumpet'],
  [126, 'Jam on the Ham', '短元音 a：好笑的早餐故事。', 1, 8, 9, 'room', 'bread strawberry hot-beverage'],
  [127, 'The Dragon Who Sneezed', '一条爱打喷嚏的小龙。', 5, 9, 22, 'teal', 'dragon castle fire'],
  [128, 'Night Train', '坐夜车去看奶奶，窗外有什么？', 3, 9, 15, 'night', 'locomotive star house'],
  [129, 'The Kite on the Hill', '长元音 i：风筝飞到山的那一边。', 3, 8, 12, 'blue', 'kite boy-light cloud'],
  [130, 'Lion Goes to School', '狮子上学的第一天有点紧张。', 2, 9, 12, 'orange', 'lion backpack school'],
  [131, 'JS-Five Little Ducks', '五只小鸭子去游泳，边听边唱。', 1, 8, 0, 'sea', 'duck hatching-chick lotus'],
];

/** What is drawn on the front of a book. */
const artOf = (title: string, stars: number, place: string, things: string): Art => ({
  title,
  line: `Level ${stars}`,
  place,
  things: things.split(' '),
});

export interface StoredBook extends PictureBook {
  category: number;
  /**
   * The lower end of `ageRange` as a number. Both are picked with the same index, so their two
   * lists must stay in step.
   */
  minAge: number;
}

/**
 * The place in the table matters: `bookId` is 5000 plus it, so a row put in the middle shifts the
 * later ids, and the special `resourceId` and the end date go to fixed places. "The Lost Penguin"
 * has i = 9: bookId 5009, 1437 students, and 5 stars give index 2, so 6-7岁. Its price of 22 makes
 * 18 for members, rounded from 17.6, and 28 as the original price; a free book shows 9 there.
 */
export const books: StoredBook[] = bookRows.map(
  ([id, bookName, description, learningDifficulty, category, price, place, things], i) => ({
    id,
    bookId: String(5000 + i),
    bookName,
    coverUrl: front(artOf(bookName, learningDifficulty, place, things), 360, 480),
    sharingImgUrl: front(artOf(bookName, learningDifficulty, place, things), 400, 320),
    description,
    ageRange: ['2-3岁', '4-5岁', '6-7岁'][Math.min(2, Math.floor(learningDifficulty / 2))],
    minAge: [2, 4, 6][Math.min(2, Math.floor(learningDifficulty / 2))],
    learningDifficulty,
    studentCount: 1860 - i * 47,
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

/** Given to new users for a while. The app knows them, and where their pictures lie. */
[95, 106, 77, 83, 84, 96].forEach((gift, i) => {
  const row = bookRows.find(([id]) => id === gift);
  // A gift without a row is passed over and its number stays unused, so the other covers keep
  // their paths.
  if (!row) return;
  const [, title, , stars, , , place, things] = row;
  // The number in the path is the place in the gift list, not the book's id: 95 gets 1.png and 84
  // gets 5.png. Reordering the list would therefore swap the covers.
  poster({ ...artOf(title, stars, place, things), width: 360, height: 480 }, `book_gift_cover/${i + 1}.png`);
});

/** Activities in which a child listens to a story and reads it. */
const readers = ['listen-and-read-BB', 'read-on-my-own', 'listen-and-read-lb', 'read-along-comprehension'];

/** Made at once, so that their pictures and sounds are known before they are asked for. */
const storyLessons = new Map(
  books.map(({ id, bookId, bookName }) => [Number(bookId), storyOf(id, bookName)]),
);

/** What is played in the book with this lesson. */
export const bookLesson = async (bookId: number): Promise<LessonFile | undefined> =>
  storyLessons.get(bookId) ?? lessonAmong(readers, bookId);
