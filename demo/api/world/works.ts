/*
 * Builds the demo's topics, its works and the comments below them from short literal rows.
 * createWorks turns the rows for shows and dubbings into Work objects through one mapper, in which
 * the index of a row decides its id, its numbers and its age. createComments then takes those
 * works, returns the comments as a separate list and raises the comment counts in the works it was
 * given, so it should run once for a list of works.
 */
import type { Comment, Topic, Work } from '#shell/lib/api/video';
import { film, imageOf } from './media.ts';
import { dubbedFilms } from './sentences.ts';
import { students } from './students.ts';
import { minutesAgo, onDay } from './time.ts';

type TopicRow = [id: number, tagName: string, art: string, types: number[]];

/** Each topic with the places where it is offered (`type` of `getTags`). */
const topicRows: TopicRow[] = [
  [1, '日常作业', 'blue pencil notebook backpack', [1, 2]],
  [2, '我爱读绘本', 'violet open-book teddy-bear star', [1, 2]],
  [3, '英文歌曲秀', 'pink guitar musical-notes drum', [1, 2]],
  [4, '小小演说家', 'orange microphone boy-light trophy', [1, 2]],
  [5, '趣味配音', 'teal headphone microphone musical-notes', [3, 5]],
  [6, '动物故事会', 'meadow elephant monkey lion', [3, 5]],
  [7, '每日打卡', 'garden calendar star sun', [4]],
  [8, '坚持21天', 'sunset trophy star calendar', [4]],
];
export const topics: (Topic & { types: number[]; bannerUrl: string })[] = topicRows.map(
  ([id, tagName, art, types]) => {
    // The first word is the place and the rest are things, so the place has to stay in front:
    // 'garden calendar star sun' gives garden and three things.
    const [place, ...things] = art.split(' ');
    const drawn = { title: '', line: '', place, things };
    return { id, tagName, types, cover: imageOf(drawn, 320, 240), bannerUrl: imageOf(drawn, 750, 420) };
  },
);

/**
 * The author is an index into students, and tagIds holds topic ids joined by commas, as in '2,1'.
 */
type Row = [
  author: number,
  title: string,
  description: string,
  film: string,
  tagIds: string,
  /** What the cover shows: a place, then things. */
  cover: string,
];

/**
 * Positions matter here. The first nine rows pair up with the rows of furtherTitles, and the last
 * two, both by student 0, are picked by slice(9) in createWorks. A row added in between shifts
 * both.
 */
const shows: Row[] = [
  [
    1,
    '我的一天 My Day',
    '第一次用英语介绍自己的一天，还有点紧张。',
    'my-day',
    '1',
    'room girl-light alarm-clock backpack',
  ],
  [
    2,
    'Five Little Monkeys',
    '边唱边跳，妈妈说我像一只小猴子。',
    'little-monkeys',
    '3',
    'meadow monkey banana drum',
  ],
  [
    3,
    '读绘本 The Red Car',
    '跟着音频练了三遍，这次一口气读完了！',
    'fast-car',
    '2,1',
    'blue boy-light automobile open-book',
  ],
  [4, '介绍我的小狗', '它叫豆豆，最喜欢追球。', 'my-dog', '4', 'garden girl-light dog soccer-ball'],
  [5, '火箭要起飞啦', '今天学了数字，从十倒数到一。', 'countdown', '1', 'night boy-light rocket star'],
  [6, 'Twinkle Star', '睡觉前唱给妹妹听的歌。', 'twinkle', '3', 'night girl-light star musical-notes'],
  [
    7,
    '我最喜欢的季节',
    '秋天的树叶有好多颜色。',
    'autumn',
    '4,1',
    'sunset boy-light maple-leaf deciduous-tree',
  ],
  [
    8,
    '绘本分享 Good Night, Bear',
    '小熊找不到它的枕头了。',
    'good-night',
    '2',
    'violet girl-light teddy-bear bed',
  ],
  [
    9,
    '用英语点餐',
    '和爸爸一起扮演餐厅服务员。',
    'at-the-table',
    '4',
    'orange boy-light hamburger french-fries',
  ],
  [0, '自我介绍 Hello!', '大家好，我是小禾，我六岁了。', 'hello', '1', 'pink girl-light red-heart cat'],
  [0, '读绘本 Where Is My Hat?', '最后一页我读得最好。', 'my-hat', '2', 'teal girl-light top-hat open-book'],
];
/** Further works, row by row like the ones above: a list that takes a while to see. */
const furtherTitles = [
  ['早上好 Good Morning', '七点起床啦', '我的星期天'],
  ['猴子跳跳跳', '唱首英文歌给你听', 'Monkey Dance'],
  ['汽车的声音', 'Up the Hill', '小车快快跑'],
  ['我家的新成员', '和狗狗玩球', 'My Best Friend'],
  ['太空梦', '倒数十个数', 'To the Stars'],
  ['星星和月亮', '晚安歌', '唱给星星听'],
  ['捡落叶', '秋天在哪里', 'Red Leaves'],
  ['小熊的枕头', '睡前故事', 'Bedtime Story'],
  ['小小服务员', '点菜啦', 'My Lunch'],
];
/**
 * One remark for each position in a row of titles; a fourth title in a row would get undefined as
 * its description.
 */
const remarksOfAuthors = ['每天进步一点点！', '练了好几遍，请多多指教。', '喜欢的话给我点个赞吧。'];
/**
 * Each title borrows film, tags and cover from the show at the same position, while the author
 * moves on: author 1 leads to 3, 5 and 7, author 9 to 2, 4 and 6. The result stays between 1 and
 * 9, so student 0 gets none of these.
 */
const furtherShows = furtherTitles.flatMap((titles, i) => {
  const [author, , , ...rest] = shows[i];
  return titles.map((title, n): Row => [1 + ((author + 2 * n + 1) % 9), title, remarksOfAuthors[n], ...rest]);
});

/** What is dubbed, with what its cover shows. */
const dubbed: Record<string, { resourceId: number; cover: string }> = {
  小猫钓鱼: { resourceId: 601, cover: 'sea cat fish fishing-pole' },
  红色小汽车: { resourceId: 602, cover: 'meadow automobile deciduous-tree house' },
  飞向月球: { resourceId: 611, cover: 'night rocket full-moon alien' },
};
type Dubbing = [author: number, title: string, description: string, tagIds: string];
const dubbingRows: Dubbing[] = [
  [1, '小猫钓鱼', '第一次给小猫配音。', '6'],
  [3, '红色小汽车', '发动机的声音也是我配的。', '5'],
  [4, '小猫钓鱼', '综合评分92分，开心！', '6,5'],
  [6, '飞向月球', '倒计时那里最难。', '5'],
  [8, '红色小汽车', '配了五遍终于满意了。', '5'],
  [0, '小猫钓鱼', '妈妈说我的声音很像小猫。', '6'],
  [2, '小猫钓鱼', '先听三遍再录，效果好多了。', '6'],
  [5, '小猫钓鱼', '最后一句我用了小猫的声音。', '5'],
  [7, '小猫钓鱼', '和弟弟一人一句。', '6,5'],
  [9, '小猫钓鱼', '还想再配一遍！', '6'],
];
/**
 * The title is the key to both the film and the cover, and one that is absent from dubbed throws
 * here. The values follow the order of Row, with the film before the tags.
 */
const dubbings = dubbingRows.map(([author, title, description, tagIds]): Row => [
  ...([author, title, description, dubbedFilms[title], tagIds] as const),
  dubbed[title].cover,
]);

/** A number that falls from work to work, and never to nothing. */
const falling = (most: number, step: number, i: number) =>
  Math.round((most - Math.min(i, 10) * step) * 0.95 ** Math.max(i - 10, 0));

/**
 * The index does most of the work. Likes, for example, go down evenly from 326 at index 0 to 56 at
 * index 10, then by 5% a row, to 53 at index 11. Rows 0 and 1 are 20 and 115 minutes old; from row
 * 2 on a work dates from 18:30, as many days ago as its index.
 */
const work =
  (videoType: 1 | 2) =>
  ([author, title, description, name, tagIds, cover]: Row, i: number): Work => {
    const { studentId, fullName, avatar, institutionId, institutionName } = students[author];
    // Undefined for a title that is not dubbed. Spreading undefined at the end adds nothing, so
    // such a work has no resourceId, score or studentCount at all.
    const resourceId = dubbed[title]?.resourceId;
    const [place, ...things] = cover.split(' ');
    return {
      videoId: String(videoType * 1000 + i),
      videoType,
      videoSrc: film(name),
      videoCover: imageOf({ title: '', line: '', place, things }, 480, 360),
      title,
      videoTitle: title,
      description,
      tagIds,
      heats: falling(12_800, 1130, i),
      pageviews: falling(15_600, 1270, i),
      likes: falling(326, 27, i),
      liked: false,
      comments: 0,
      shares: falling(24, 2, i),
      studentId,
      fullName,
      avatar,
      institutionId,
      institutionName,
      publishTime: i < 2 ? minutesAgo(20 + i * 95) : onDay(-i),
      state: 1,
      ...(resourceId && { resourceId, score: 94 - i * 3, studentCount: 128 }),
    };
  };

/**
 * Each call makes new works, with times counted from that moment. The ids stay apart by range:
 * 1000 to 1037 for shows, 2000 to 2009 for dubbings, 1900 and 1901 for the last two. Those two
 * reuse rows 9 and 10 with index 0 and 1, so their id and titles must be replaced after the
 * spread.
 */
export const createWorks = (): Work[] => [
  ...[...shows, ...furtherShows].map(work(1)),
  ...dubbings.map(work(2)),
  // What only its author sees: one work that is looked at, and one that was turned down.
  ...shows.slice(9).map((row, i): Work => ({
    ...work(1)(row, i),
    videoId: String(1900 + i),
    title: ['我会做三明治', '周末去动物园'][i],
    videoTitle: ['我会做三明治', '周末去动物园'][i],
    heats: 0,
    likes: 0,
    pageviews: 0,
    state: i === 0 ? 0 : 2,
  })),
];

/** A comment with the work, and the comment that it answers. */
export interface PostedComment extends Comment {
  videoId: string;
  /** 0: it stands below the work itself. */
  parent: number;
}

const remarks = [
  '发音真好听，继续加油！',
  '我也喜欢这个故事。',
  '好棒呀，下次一起录吧！',
  '声音很洪亮，表情也很可爱。',
];

/** Each work begins with a few comments; the first has an answer. */
export function createComments(works: Work[]): PostedComment[] {
  const comments = works
    .filter(({ state }) => state === 1)
    .flatMap((work, i) => {
      // Each work owns ten ids, which keeps them unique: for i = 4 the remarks are 41 to 43 and
      // the answer is 49. No id is ever 0, so 0 is free to mean that there is no parent.
      const say = (id: number, who: number, comment: string, parent = 0): PostedComment => {
        const { studentId, fullName, avatar } = students[who % students.length];
        return {
          id: i * 10 + id,
          videoId: work.videoId,
          parent,
          openId: studentId,
          fullName,
          avatar,
          comment,
          publishTime: minutesAgo(30 * id + i * 7),
          likes: 9 - id,
          liked: false,
          comments: 0,
          authorLiked: id === 1,
          authorReplied: id === 1,
          author: '',
        };
      };
      // Works get two, three or four remarks in turn, and the writers move on with i: work 0 hears
      // from students 2 and 3, work 1 from 3, 4 and 5.
      const top = remarks.slice(0, 2 + (i % 3)).map((text, n) => say(n + 1, i + n + 2, text));
      // A work by somebody who is not in students gives -1, and say would then throw, so the works
      // must be by these students.
      const author = students.findIndex(({ studentId }) => studentId === work.studentId);
      return [...top, say(9, author, '谢谢你！', top[0].id)];
    });
  // A remark has parent 0, matches no comment and counts for its work. An answer counts for the
  // comment it answers, not for the work: the first work ends up with 2, its first remark with 1.
  for (const { videoId, parent } of comments) {
    const work = works.find((one) => one.videoId === videoId);
    const answered = comments.find(({ id }) => id === parent);
    if (answered) answered.comments++;
    else if (work) work.comments++;
  }
  return comments;
}
