import type { Comment, Topic, Work } from '#shell/lib/api/video';
import { film, imageOf } from './media.ts';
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
    const [place, ...things] = art.split(' ');
    const drawn = { title: '', line: '', place, things };
    return { id, tagName, types, cover: imageOf(drawn, 320, 240), bannerUrl: imageOf(drawn, 750, 420) };
  },
);

type Row = [
  author: number,
  title: string,
  description: string,
  film: string,
  tagIds: string,
  /** What the cover shows: a place, then things. */
  cover: string,
];

const shows: Row[] = [
  [
    1,
    '我的一天 My Day',
    '第一次用英语介绍自己的一天，还有点紧张。',
    'I get up at seven. cat',
    '1',
    'room girl-light alarm-clock backpack',
  ],
  [
    2,
    'Five Little Monkeys',
    '边唱边跳，妈妈说我像一只小猴子。',
    'Five little monkeys. cat',
    '3',
    'meadow monkey banana drum',
  ],
  [
    3,
    '读绘本 The Red Car',
    '跟着音频练了三遍，这次一口气读完了！',
    'The red car is fast. car',
    '2,1',
    'blue boy-light automobile open-book',
  ],
  [
    4,
    '介绍我的小狗',
    '它叫豆豆，最喜欢追球。',
    'My dog likes balls. cat',
    '4',
    'garden girl-light dog soccer-ball',
  ],
  [
    5,
    '火箭要起飞啦',
    '今天学了数字，从十倒数到一。',
    'Ten, nine, eight, rocket!',
    '1',
    'night boy-light rocket star',
  ],
  [
    6,
    'Twinkle Star',
    '睡觉前唱给妹妹听的歌。',
    'Twinkle, little star. rocket',
    '3',
    'night girl-light star musical-notes',
  ],
  [
    7,
    '我最喜欢的季节',
    '秋天的树叶有好多颜色。',
    'I like autumn. car',
    '4,1',
    'sunset boy-light maple-leaf deciduous-tree',
  ],
  [
    8,
    '绘本分享 Good Night, Bear',
    '小熊找不到它的枕头了。',
    'Good night, little bear. cat',
    '2',
    'violet girl-light teddy-bear bed',
  ],
  [
    9,
    '用英语点餐',
    '和爸爸一起扮演餐厅服务员。',
    'Can I help you? car',
    '4',
    'orange boy-light hamburger french-fries',
  ],
  [
    0,
    '自我介绍 Hello!',
    '大家好，我是小禾，我六岁了。',
    'Hello, I am Hannah. cat',
    '1',
    'pink girl-light red-heart cat',
  ],
  [
    0,
    '读绘本 Where Is My Hat?',
    '最后一页我读得最好。',
    'Where is my hat? cat',
    '2',
    'teal girl-light top-hat open-book',
  ],
];
const dubbings: Row[] = [
  [1, '小猫钓鱼', '第一次给小猫配音。', 'The cat goes fishing. cat', '6', 'sea cat fish fishing-pole'],
  [
    3,
    '红色小汽车',
    '发动机的声音也是我配的。',
    'Here comes the red car.',
    '5',
    'meadow automobile deciduous-tree house',
  ],
  [4, '小猫钓鱼', '综合评分92分，开心！', 'The cat catches a fish.', '6,5', 'sea cat fish fishing-pole'],
  [6, '飞向月球', '倒计时那里最难。', 'The rocket flies to the moon.', '5', 'night rocket full-moon alien'],
  [
    8,
    '红色小汽车',
    '配了五遍终于满意了。',
    'The red car stops.',
    '5',
    'meadow automobile deciduous-tree house',
  ],
  [0, '小猫钓鱼', '妈妈说我的声音很像小猫。', 'I am a little cat.', '6', 'sea cat fish fishing-pole'],
  [2, '小猫钓鱼', '先听三遍再录，效果好多了。', 'Look! A big fish!', '6', 'sea cat fish fishing-pole'],
  [5, '小猫钓鱼', '最后一句我用了小猫的声音。', 'Now the cat is happy.', '5', 'sea cat fish fishing-pole'],
  [7, '小猫钓鱼', '和弟弟一人一句。', 'The little cat goes fishing.', '6,5', 'sea cat fish fishing-pole'],
  [9, '小猫钓鱼', '还想再配一遍！', 'A fish for the cat.', '6', 'sea cat fish fishing-pole'],
];
/** The resource that each dubbing is made of. */
const dubbed: Record<string, number> = { 小猫钓鱼: 601, 红色小汽车: 602, 飞向月球: 611 };

const work =
  (videoType: 1 | 2) =>
  ([author, title, description, name, tagIds, cover]: Row, i: number): Work => {
    const { studentId, fullName, avatar, institutionId, institutionName } = students[author];
    const resourceId = dubbed[title];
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
      heats: 12_800 - i * 1130,
      pageviews: 15_600 - i * 1270,
      likes: 326 - i * 27,
      liked: false,
      comments: 0,
      shares: 24 - i * 2,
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

export const createWorks = (): Work[] => [
  ...shows.map(work(1)),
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
      const top = remarks.slice(0, 2 + (i % 3)).map((text, n) => say(n + 1, i + n + 2, text));
      const author = students.findIndex(({ studentId }) => studentId === work.studentId);
      return [...top, say(9, author, '谢谢你！', top[0].id)];
    });
  for (const { videoId, parent } of comments) {
    const work = works.find((one) => one.videoId === videoId);
    const answered = comments.find(({ id }) => id === parent);
    if (answered) answered.comments++;
    else if (work) work.comments++;
  }
  return comments;
}
