/*
 * Makes the certificates and messages that a child's mail starts with; each call builds new
 * objects, so a caller may change its own without touching another child's.
 */
import type { Certificate, Message } from '#learning/lib/api/contract/messages';
import { minutesAgo, onDay } from '../world/time.ts';

export const createCertificates = (studentName: string): Certificate[] => [
  {
    read: false,
    studentName,
    bookName: 'Phonics Starter',
    comment: 'You sing every song and help your friends. Well done!',
    teacherName: 'Grace',
    sendTime: onDay(0, '09:10:00'),
  },
  {
    read: true,
    studentName,
    bookName: 'Green Meadow 1',
    comment: 'What a brave reader you are!',
    teacherName: 'Grace',
    sendTime: onDay(-120, '16:00:00'),
  },
];

const texts: [type: Message['type'], content: string, key?: string][] = [
  [5, 'Grace老师点评了你的作业：Good Morning Song', '2'],
  [1, 'Grace老师布置了新作业：My Favourite Animal'],
  [3, 'Grace老师布置了新任务：周末复习'],
  [7, '你的视频答案已经发布：Good Morning Song', '2'],
  [8, '账号将在下个月到期，请联系校区老师。'],
];

export const createMessages = (): Message[] =>
  Array.from({ length: 13 }, (_, i) => {
    const [type, content, key] = texts[i % texts.length];
    // Five texts repeat over 13 messages, so i = 7 takes texts[2]. The square spreads the ages,
    // 35, 335, 1235 and at last 43235 minutes, which keeps the list from new to old; the first two
    // are unread.
    return { _id: `m${i + 1}`, type, content, key, createTime: minutesAgo(35 + i * i * 300), read: i > 1 };
  });
