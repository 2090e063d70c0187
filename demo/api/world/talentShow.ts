/*
 * Produces the works of the talent shows and the comments below them. Nothing is random: authors,
 * performances, figures and remarks follow from positions in the lists, so the same lists give the
 * same show apart from the times. createShowWorks comes first, and its works then go to
 * createShowComments, which also writes the number of comments into them.
 */
import type { ShowComment, ShowWork } from '#shell/lib/api/activity';
import { face, film, imageOf } from './media.ts';
import { schools } from './schools.ts';
import { type Classmate, students } from './students.ts';
import { minutesAgo, onDay } from './time.ts';

/** Further children who take part: name, then what their face shows. */
const further =
  `冯乐言 frog,蒋一鸣 mouse,沈书瑶 hamster,韩雨泽 wolf,杨可心 pig,朱逸辰 monkey,秦若溪 cow,许安然 chicken,
吕星宇 unicorn,施念念 panda,张景行 bear,孔诗涵 cat,曹沐阳 dog,严思齐 fox,华予安 rabbit,金小满 koala,魏嘉树 lion,陶乐乐 tiger`
    .split(',')
    .map((row, i): Classmate => {
      // The trim is needed for the first name of the second line, which starts with the line
      // break.
      const [fullName, avatar] = row.trim().split(' ');
      // Steps of 5 through six schools reach all of them before one comes again: 0, 5, 4, 3, 2, 1.
      const { institutionId, institutionName } = schools[(i * 5) % schools.length];
      const picture = face(avatar);
      return {
        ...{ studentId: String(20_101 + i), fullName, avatar: picture, cover: picture },
        ...{ institutionId, institutionName, isMiravoLearner: true },
      };
    });
/**
 * The first student is kept out of the children, so she has a work only where withHannah puts her,
 * and she never writes a comment.
 */
const [hannah, ...classmates] = students;
const children = [...classmates, ...further];

/** What is shown, and what the child says of it, then the film and its cover: a place and things. */
type Performance = [title: string, description: string, film: string, cover: string];
/**
 * The order decides who performs what, as stage picks by index.
 */
const performances: Performance[] = [
  [
    '我的动物朋友',
    '从小狗讲到长颈鹿，每一种动物的叫声都是我自己学的。',
    'My animal friends. cat',
    'meadow girl-light dog rabbit',
  ],
  [
    'The Little Star',
    '练习了两个星期，希望大家喜欢！',
    'I am a little star. rocket',
    'night girl-light star',
  ],
  [
    '梦想成为宇航员',
    '长大以后我想去月球看一看。',
    'I want to be an astronaut. rocket',
    'night boy-light rocket full-moon',
  ],
  [
    'My Happy Family',
    '爸爸妈妈和弟弟也一起上场了。',
    'This is my family. cat',
    'room boy-light house red-heart',
  ],
  [
    '森林音乐会',
    '小鼓是爷爷教我敲的，唱到最后一段时连外婆都跟着拍手，我们全家都记住了这首英文歌。',
    'A concert in the forest. cat',
    'garden girl-light drum violin',
  ],
  ['The Magic Car', '我的魔法小汽车会飞。', 'My magic car can fly. car', 'blue boy-light automobile cloud'],
  [
    '小小讲解员',
    '带大家逛一逛我的恐龙博物馆。',
    'Welcome to my museum. car',
    'orange boy-light sauropod t-rex',
  ],
  ['Save the Sea', '保护海洋，从我做起。', 'Let us save the sea. cat', 'sea girl-light dolphin fish'],
  [
    '彩虹的颜色',
    '七种颜色七个动作，一起来跳吧。',
    'Red, orange, yellow! car',
    'pink girl-light rainbow balloon',
  ],
  ['We Love Reading', '介绍我最喜欢的三本绘本。', 'We love reading. cat', 'violet boy-light books glasses'],
  ['小厨师的一天', '今天教大家做水果沙拉。', 'Let us make a salad. cat', 'teal girl-light red-apple banana'],
  [
    'Ten Little Fingers',
    '手指操和儿歌，妹妹也学会了。',
    'Ten little fingers. rocket',
    'orange girl-light guitar',
  ],
];

/**
 * The order of the authors is the ranking. Ids count up from firstId, and the stages start 100
 * apart, so none may have more than 100 authors. The minute of publishing is 20 + i, which limits
 * a stage to 40.
 */
function stage(tagId: number, firstId: number, authors: Classmate[]): ShowWork[] {
  return authors.map((author, i) => {
    // Twelve works in a row all differ, since 5 and 12 have no common divisor. In stage 38 the
    // first takes index 38 % 12 = 2 and the second 43 % 12 = 7.
    const [title, description, name, cover] = performances[(i * 5 + tagId) % performances.length];
    const [place, ...things] = cover.split(' ');
    const { studentId, fullName, avatar, institutionId, institutionName } = author;
    // Falls by 13 percent from rank to rank, with a small addition that makes the figures uneven:
    // 21480, then 18688 + 37 = 18725. The addition grows by 37 at most from one work to the next,
    // less than the fall even at the end of the longest stage, so the heats agree with the ranks.
    const heats = Math.round(21_480 * 0.87 ** i) + ((i * 37) % 60);
    // Likes and views are derived from the heats: 21480 gives 895 and 30072. The comments stay at
    // 0 until createShowComments counts them.
    return {
      ...{ videoId: String(firstId + i), tagId, studentId, fullName, avatar, institutionId, institutionName },
      videoTitle: tagId === 43 ? `${fullName}的2021表演之星参选作品` : title,
      videoCover: imageOf({ title, line: '', place, things }, 720, 400),
      videoSrc: film(name),
      description,
      state: 1,
      rank: i + 1,
      heats,
      likes: Math.round(heats / 24),
      comments: 0,
      pageviews: Math.round(heats * 1.4),
      publishTime: onDay(-20 + (i % 9), `${10 + (i % 9)}:${20 + i}:00`),
      teacherCommented: i % 3 === 0,
    };
  });
}

/** The child of the demo has this place in a stage. */
const withHannah = (authors: Classmate[], place: number) => authors.toSpliced(place - 1, 0, hannah);

/** Works of the yearly talent shows, the hottest of each stage first. */
export const createShowWorks = (): ShowWork[] => [
  ...stage(38, 3000, withHannah(children, 4)),
  ...stage(39, 3100, withHannah(children.slice(2, 20), 14)),
  ...stage(43, 3200, children.slice(3)),
];

const remarks = [
  '发音真好听，给你点赞！',
  '太可爱了，看了三遍。',
  'Great job! 继续加油！',
  '动作和表情都很棒，老师为你骄傲。',
  '我也想学这首歌。',
  '宝贝台风真稳，期待下一次演出。',
];

/** What was written below the works, the newest first. It is counted in them. */
export const createShowComments = (works: ShowWork[]): (ShowComment & { videoId: string })[] =>
  works.flatMap((work, i) => {
    // Changes the work that was passed in. The first two of each stage get 26; the others get 0 to
    // 5 by their place among all works, so the third work of the first stage, with i = 2, gets 14
    // % 6 = 2.
    work.comments = work.rank < 3 ? 26 : (i * 7) % 6;
    // Nobody comments on their own work.
    const others = children.filter(({ studentId }) => studentId !== work.studentId);
    return Array.from({ length: work.comments }, (_, place) => {
      // Steps of two, starting three further on for each work, so that neighbouring comments come
      // from different children.
      const { studentId, avatar, fullName } = others[(i * 3 + place * 2) % others.length];
      // Ids leave room for 100 comments a work. The times passed on are 37, 180 and 323 minutes,
      // and so on, which puts the newest first.
      return {
        id: 60_000 + i * 100 + place,
        videoId: work.videoId,
        ...{ openId: studentId, avatar, fullName },
        comment: remarks[(i + place) % remarks.length],
        publishTime: minutesAgo(37 + place * 143),
      };
    });
  });
