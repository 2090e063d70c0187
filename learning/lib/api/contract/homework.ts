import { get, gives, type Id, isTrue, mayGive, none, post, postForm, record } from '#shell/lib/api/calls';
import { quiet } from './quiet.ts';

export interface TeacherTask {
  learnTaskId: string;
  learnTaskName: string;
  teacherName: string;
  publishTime: string;
  endTime: string;
  finished: boolean;
  finishTime?: string;
  overdue: boolean;
  finishedCount: number;
  appCount: number;
}

export interface TaskApplication {
  applicationId: number;
  applicationName: string;
  /** "Homework" marks homework exercises. */
  modularName: string;
  unitBObjectId: string;
  unitAName: string;
  unitBName: string;
  finished: boolean;
  /** Folder of its lesson file. */
  jsonId: string;
}

export interface TaskDetail {
  learnTaskId: string;
  learnTaskName: string;
  learnTaskApplicationList: TaskApplication[];
  isOverdue: boolean;
  endTime: string;
  finishedCount: number;
  appCount: number;
  finished: boolean;
}

export interface SpecialHomework {
  jobCardId: string;
  title: string;
  teacher: string;
  beginTime: string;
  expirationDate: string;
  isComplete: boolean;
  completeTime?: string;
  className: string;
  bookName: string;
  studentCompleteCount: number;
}

export interface HomeworkAnswer {
  text: string;
  pictures: string[];
  audios: string[];
  /** `state`: "normal" can be watched, "blocked" and "fail" were refused; any other is still looked at. */
  video: { state: string; videoId: string; clientId: string; cover: string } | null;
  comment: { liked: boolean; score: number; text: string } | null;
  isPublic: boolean;
  createTime: string;
}

export interface HomeworkStudent {
  studentId: string;
  englishName: string;
  fullName: string;
  /** May be empty. */
  avatar: string;
  gender: 0 | 1;
  /** Null before the student has answered. */
  answer: HomeworkAnswer | null;
}

export interface HomeworkCard {
  title: string;
  text: string;
  pictures: string[];
  publishDate: string;
  expirationDate: string;
  /** "2" photos, "3" a recording, "4" a video. */
  answerType: string[];
  /** The class, with the child itself. */
  students: HomeworkStudent[];
}

interface CloudVideo {
  CardId: string;
  VideoId: string;
  ClientId: string;
}

interface WrittenAnswer {
  Text: string;
  IsPublic: boolean;
  Pictures: string[];
  audio?: Blob;
}

export const homework = {
  fetchTeacherTasks: get('tasks', none, gives<TeacherTask[]>('length')),
  /** Status 204 and no result: the task is gone. */
  fetchTaskDetail: get('tasks/:id', (id: Id) => ({ id }), mayGive<TaskDetail>()),
  reportTaskResult: post(
    'task/result',
    record<{ LearnTaskId: Id; ApplicationId: number; TotalNumber: number; WrongNumber: number }>,
    gives<{ taskFinished: boolean }>('taskFinished'),
    { kept: true },
  ),
  fetchUndoneTaskCount: get('task/undone', none, gives<number>(), quiet),
  /** Kind 2: special homework. */
  fetchUndoneCount: get('undone/:kind', (kind: 2) => ({ kind }), gives<number>(), quiet),
  fetchSpecialHomeworkList: get('cards', none, gives<SpecialHomework[]>('length')),
  fetchHomeworkCard: get('cards/:id', (id: Id) => ({ id }), gives<HomeworkCard>('students')),
  /** The account to which answer videos are uploaded. */
  fetchVideoCloudToken: get(
    'cloud',
    none,
    gives<{ clientId: string; accessToken: string }>('accessToken'),
    quiet,
  ),
  /** `Pictures`: photos as data addresses. `audio`: the recording, when there is one. */
  answerHomework: postForm(
    '/api/JobCard/Answer',
    ({ Pictures, ...answer }: CloudVideo & WrittenAnswer) => ({
      ...answer,
      ...Object.fromEntries(Pictures.map((picture, i) => [`Pictures[${i}]`, picture])),
    }),
    isTrue,
    { timeout: 180_000 },
  ),
  replaceHomeworkVideo: postForm('/api/JobCard/Video', record<CloudVideo>, isTrue),
};
