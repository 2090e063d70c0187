/*
 * Serves two kinds of homework: teacher tasks, which ask for certain applications of the books,
 * and cards, which the child answers with text, pictures, sound or video. What is asked stands in
 * this module, while what the child did lives in its Learning. Whether something is finished is
 * worked out from there on each call, so lists, details and counts agree. Dates are given in days
 * from now, so the demo doesn't grow old.
 */
import type {
  homework as calls,
  HomeworkAnswer,
  HomeworkCard,
  TaskDetail,
} from '#learning/lib/api/contract/homework';
import { type Handlers, Refused } from '../serve.ts';
import type { Child } from '../world/child.ts';
import type { World } from '../world/index.ts';
import { image, voice } from '../world/media.ts';
import { students } from '../world/students.ts';
import { now, onDay } from '../world/time.ts';
import { allItems, applications } from './books.ts';
import { type Learning, learningOf } from './state.ts';

const teacherName = 'Grace';

/** Tasks of a teacher: which applications, and the days from now on which they begin and end. */
const tasks = [
  { learnTaskId: '31', learnTaskName: '周末复习', from: 1, length: 3, begins: -1, ends: 1 },
  { learnTaskId: '32', learnTaskName: '唱一唱，读一读', from: 8, length: 2, begins: -3, ends: 4 },
  { learnTaskId: '33', learnTaskName: 'Unit 1 小测验', from: 4, length: 2, begins: -12, ends: -5 },
];
type Task = (typeof tasks)[number];

const itemWith = (id: number) => allItems.find(({ _id }) => _id === id);

function detailOf(task: Task, { taskParts }: Learning): TaskDetail {
  const { learnTaskId, learnTaskName, from, length, ends } = task;
  // Positions count from 0 over the applications of all books: from 1 and length 3 take the second
  // to the fourth. A change to the order in the catalogue changes what a task asks for.
  const learnTaskApplicationList = applications.slice(from, from + length).map((application) => {
    // Application, segment, chapter: two steps up by pid. Item ids are far above 0, so 0 finds
    // nothing and a broken chain ends in empty names instead of an error.
    const chapter = itemWith(itemWith(application.pid)?.pid ?? 0);
    return {
      applicationId: application._id,
      applicationName: application.subTitle ?? application.title,
      modularName: application.modularName,
      unitBObjectId: chapter?.oid ?? '',
      unitAName: itemWith(chapter?.pid ?? 0)?.title ?? '',
      unitBName: chapter?.title ?? '',
      finished: taskParts.has(`${learnTaskId}/${application._id}`),
      jsonId: 'island',
    };
  });
  const finishedCount = learnTaskApplicationList.filter(({ finished }) => finished).length;
  // Overdue goes by whole days: a task that ends at -5 is, one that ends at 0 is not. The count
  // compares with length, so the range must lie within the applications, or the task could never
  // be finished.
  return {
    ...{ learnTaskId, learnTaskName, learnTaskApplicationList },
    isOverdue: ends < 0,
    endTime: onDay(ends, '20:00:00'),
    finishedCount,
    appCount: length,
    finished: finishedCount === length,
  };
}

/**
 * The thing names the picture, with 'Bg' put behind it; begins and ends are days from now, as for
 * the tasks.
 */
interface Card extends Pick<HomeworkCard, 'title' | 'text' | 'answerType'> {
  jobCardId: string;
  thing: string;
  begins: number;
  ends: number;
}
const cards: Card[] = [
  {
    jobCardId: '1',
    title: 'My Favourite Animal',
    text: '画一画你最喜欢的动物，\n再用英语介绍它。',
    answerType: ['2', '3', '4'],
    ...{ thing: 'panda', begins: -1, ends: 2 },
  },
  {
    jobCardId: '2',
    title: 'Good Morning Song',
    text: '唱一唱早安歌，录成小视频。',
    answerType: ['3', '4'],
    ...{ thing: 'sun', begins: -6, ends: 1 },
  },
];

/**
 * The given fields come last and replace the blanks, so an example needs to name only what it has.
 */
const answerWith = (answer: Partial<HomeworkAnswer>): HomeworkAnswer => ({
  text: '',
  pictures: [],
  audios: [],
  video: null,
  comment: null,
  isPublic: true,
  createTime: onDay(-1, '19:20:00'),
  ...answer,
});

/**
 * Matched by position to the three classmates on a card; null is one who hasn't answered yet.
 */
const classmateAnswers: (HomeworkAnswer | null)[] = [
  answerWith({
    text: 'I like rabbits.',
    pictures: [image('rabbit', 640, 480)],
    audios: [voice('I like rabbits. They are white.')],
  }),
  answerWith({ text: 'My tiger can jump!', pictures: [image('tiger', 640, 480)] }),
  null,
];

/**
 * Stands as the answer to card 2 until the child sends one, so that a marked homework can be seen
 * from the start.
 */
const reviewed = answerWith({
  audios: [voice('Good morning! Good morning to you!')],
  comment: { liked: true, score: 95, text: '发音很清楚，继续加油！' },
  createTime: onDay(-5, '18:40:00'),
});
/**
 * A stored answer comes first. Without one, card 2 counts as answered and card 1 gives null, which
 * makes it undone.
 */
const answerTo = (jobCardId: string, { answers }: Learning) =>
  answers.get(jobCardId) ?? (jobCardId === '2' ? reviewed : null);

function keepAnswer(child: Child, jobCardId: string, answer: Partial<HomeworkAnswer>): true {
  const learning = learningOf(child);
  // New fields are laid over the earlier answer, so a replaced video leaves text, pictures and the
  // teacher's comment in place. For card 2 that can be the ready-made answer above. The time is
  // renewed in either case.
  const before = answerTo(jobCardId, learning) ?? answerWith({});
  learning.answers.set(jobCardId, { ...before, ...answer, createTime: now() });
  return true;
}

/** The cloud has looked at a new video by the time somebody asks for it. */
const videoOf = (videoId: string, clientId: string) =>
  videoId ? { state: 'normal', videoId, clientId, cover: image('movie-camera', 320, 180) } : null;

export const homework: Handlers<typeof calls, World> = {
  fetchTeacherTasks: (_, world, request) =>
    tasks.map((task) => {
      const { finished, finishedCount, appCount, isOverdue, endTime } = detailOf(
        task,
        learningOf(world.child(request)),
      );
      return {
        ...{ learnTaskId: task.learnTaskId, learnTaskName: task.learnTaskName, teacherName },
        ...{ endTime, finished, finishedCount, appCount, overdue: isOverdue },
        publishTime: onDay(task.begins, '17:00:00'),
        finishTime: finished ? onDay(0) : undefined,
      };
    }),
  fetchTaskDetail({ id }, world, request) {
    const task = tasks.find(({ learnTaskId }) => learnTaskId === id);
    // An unknown id gives undefined, which goes out as an empty answer with status 204, while
    // reporting to an unknown task is refused.
    return task && detailOf(task, learningOf(world.child(request)));
  },
  reportTaskResult({ LearnTaskId, ApplicationId }, world, request) {
    const learning = learningOf(world.child(request));
    // The id may come as a number, but the tasks hold strings. The template below turns it into
    // text too, so the key, such as '31/101005', is the one that detailOf looks up.
    const task = tasks.find(({ learnTaskId }) => learnTaskId === String(LearnTaskId));
    if (!task) throw new Refused('任务已被老师撤回');
    // Must come before detailOf, or the report of the last part would still say unfinished. The
    // same part reported again adds nothing.
    learning.taskParts.add(`${LearnTaskId}/${ApplicationId}`);
    return { taskFinished: detailOf(task, learning).finished };
  },
  fetchUndoneTaskCount(_, world, request) {
    const learning = learningOf(world.child(request));
    // Tasks that are past their day aren't counted: with nothing done, 31 and 32 make 2, and 33 is
    // left out.
    return tasks.filter((task) => task.ends >= 0 && !detailOf(task, learning).finished).length;
  },
  fetchUndoneCount(_, world, request) {
    const learning = learningOf(world.child(request));
    // Counts by the answer alone, whatever the end date: a child that has stored no answer gets 1,
    // as card 2 has its ready-made one.
    return cards.filter(({ jobCardId }) => !answerTo(jobCardId, learning)).length;
  },
  fetchSpecialHomeworkList: (_, world, request) =>
    cards.map(({ jobCardId, title, begins, ends }) => {
      // Also decides the number of answers: 2 for the classmates who have one, and 1 more once the
      // child has.
      const answer = answerTo(jobCardId, learningOf(world.child(request)));
      return {
        ...{ jobCardId, title, teacher: teacherName, className: '启蒙B班', bookName: 'Happy Island 1' },
        beginTime: onDay(begins, '17:30:00'),
        expirationDate: onDay(ends, '21:00:00'),
        isComplete: answer !== null,
        completeTime: answer?.createTime,
        studentCompleteCount: 2 + (answer ? 1 : 0),
      };
    }),
  fetchHomeworkCard({ id }, world, request) {
    const card = cards.find(({ jobCardId }) => jobCardId === id);
    if (!card) throw new Refused('作业已被老师撤回');
    const { info, studentId } = world.child(request);
    const { title, text, thing, answerType, begins, ends } = card;
    // The child is taken out before the cut, so it isn't shown twice and three others remain for
    // the three names and answers below.
    const classmates = students.filter((student) => student.studentId !== studentId).slice(0, 3);
    return {
      ...{ title, text, answerType, pictures: [image(`${thing}Bg`, 640, 480)] },
      publishDate: onDay(begins, '17:30:00'),
      expirationDate: onDay(ends, '21:00:00'),
      students: [
        {
          ...{ studentId, englishName: info.englishName, fullName: info.fullName, gender: info.gender },
          avatar: info.picture ?? '',
          answer: answerTo(id, learningOf(world.child(request))),
        },
        ...classmates.map(({ fullName, avatar = '', studentId }, i) => ({
          ...{ studentId, fullName, avatar, englishName: ['Nora', 'Tim', 'Rita'][i] },
          gender: i === 1 ? (1 as const) : (0 as const),
          answer: classmateAnswers[i],
        })),
      ],
    };
  },
  fetchVideoCloudToken: () => ({ clientId: 'demo', accessToken: 'demo' }),
  // Whatever isn't named here counts as a photo, so a new field of this call must be added to the
  // names, or it would end up among the pictures.
  answerHomework({ CardId, Text, IsPublic, VideoId, ClientId, audio, ...photos }, world, request) {
    // Sets all parts afresh, so pictures and sound of an earlier answer are gone if they aren't
    // sent again. The text 'true' and the boolean both make the answer public.
    return keepAnswer(world.child(request), CardId, {
      text: Text,
      pictures: Object.values(photos),
      audios: audio instanceof Blob ? [world.keep(audio)] : [],
      video: videoOf(VideoId, ClientId),
      isPublic: String(IsPublic) === 'true',
    });
  },
  // Passes the video alone, so keepAnswer leaves the rest as it was. Without a video id the video
  // becomes null.
  replaceHomeworkVideo: ({ CardId, VideoId, ClientId }, world, request) =>
    keepAnswer(world.child(request), CardId, { video: videoOf(VideoId, ClientId) }),
};
