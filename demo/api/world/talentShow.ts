import type { ShowWork } from '#shell/lib/api/activity';
import { film, still } from './media.ts';
import { students } from './students.ts';
import { onDay } from './time.ts';

type Row = [tagId: number, author: number, title: string, film: string];

const rows: Row[] = [
  [38, 1, '我的动物朋友', 'My animal friends. cat'],
  [38, 2, 'The Little Star', 'I am a little star. rocket'],
  [38, 3, '梦想成为宇航员', 'I want to be an astronaut. rocket'],
  [38, 4, 'My Happy Family', 'This is my family. cat'],
  [38, 0, '我和我的小熊猫', 'This is my panda. cat'],
  [39, 1, '森林音乐会', 'A concert in the forest. cat'],
  [39, 2, 'The Magic Car', 'My magic car can fly. car'],
  [39, 3, '奇妙的一天', 'What a wonderful day. car'],
  [39, 4, 'Save the Sea', 'Let us save the sea. cat'],
  [39, 0, '小小讲解员', 'Welcome to my museum. car'],
  [43, 5, '2021表演之星参选作品', 'I can sing and dance. cat'],
  [43, 6, '2021表演之星参选作品', 'Look at my show. car'],
  [43, 7, '2021表演之星参选作品', 'Up to the stars. rocket'],
  [43, 0, '2021表演之星参选作品', 'Here I come. cat'],
];

/** Works of the yearly talent shows, the hottest of each stage first. */
export const createShowWorks = (): ShowWork[] =>
  rows.map(([tagId, author, videoTitle, name], i) => {
    const { studentId, fullName, avatar, institutionId, institutionName } = students[author];
    const rank = rows.slice(0, i + 1).filter(([tag]) => tag === tagId).length;
    return {
      videoId: String(3000 + i),
      tagId,
      studentId,
      fullName,
      avatar,
      institutionId,
      institutionName,
      videoTitle,
      videoCover: still(name),
      videoSrc: film(name),
      description: '练习了两个星期，希望大家喜欢我的表演！',
      state: 1,
      rank,
      heats: 21_500 - rank * 2300,
      likes: 900 - rank * 88,
      comments: 0,
      pageviews: 30_200 - rank * 3100,
      publishTime: onDay(-20 + (i % 5)),
      teacherCommented: rank < 3,
    };
  });
