/*
 * Answers calls for files, posters, speech scoring, parcel tracking, lesson hosts and logging.
 * Slow work is played through `world.jobs`, where a stored result carries the number of looks that
 * must find it unfinished. Posters and certificates are drawn on demand and handed to
 * `world.keep`, whose return value goes into the answer. `finishActivity` changes the most state:
 * it carries completion from activity to lesson, unit and book, pays coins the first time and
 * remembers its answer for a repeated report.
 */
import type { hosts as hostCalls } from '#shell/lib/api/contract/hosts';
import type {
  files as fileCalls,
  posters as posterCalls,
  services as serviceCalls,
} from '#shell/lib/api/contract/outside';
import type { log as logCalls } from '#shell/lib/api/contract/log';
import { type Handlers, Refused } from '../serve.ts';
import type { World } from '../world/index.ts';
import { drawCertificate } from '../world/certificate.ts';
import { bookLesson, books } from '../world/books.ts';
import { lessonFor, lessonOf } from '../world/lessons.ts';
import { film, imageOf, voice } from '../world/media.ts';
import { average, readWords } from '../world/scores.ts';
import { drawSharePoster } from '../world/sharePoster.ts';
import { minutesAgo, now, onDay } from '../world/time.ts';
import { fullUpdate } from '../world/updates.ts';

export const log: Handlers<typeof logCalls, World> = {
  clickLog() {},
  pageTime() {},
};

/** The result of work that takes a while: the first looks find it unfinished. */
export function lookAt(world: World, id: string): object {
  const job = world.jobs.get(id);
  if (!job) throw new Refused('没有找到文件', 404);
  // The counter is tested before it is lowered, so a job with `looks: 1` gives 204 once and its
  // result from the second look on. It keeps falling below zero after that, which changes nothing.
  return job.looks-- > 0 ? { code: 204 } : job.result;
}

const lastYear = {
  title: '',
  line: '',
  place: 'violet',
  things: ['girl-light', 'studio-microphone', 'boy-light'],
};

const words = ['cat', 'ball', 'apple', 'umbrella'];
const sentences = ['I can see a cat.', 'Let us play ball.', 'I like apples.', 'It is a rainy day.'];

export const files: Handlers<typeof fileCalls, World> = {
  getCoinsChannel: () => ({
    productId: { 3: '星芽乐园', 4: '星芽商城' },
    coinsType: {
      1: '每日打卡',
      2: '完成课程活动',
      3: '发布作品',
      4: '分享课程',
      5: '新人注册',
      11: '兑换商品',
    },
  }),
  // A stage starts every 14 days and ends 13 days after its start: the first runs from
  // `onDay(-30)` to `onDay(-17)`, the second from -16 to -3. The slice keeps just the month and
  // day of the date text.
  getActivityDetail: (_, world) => ({
    stage: world.showStages.map((state, i) => ({
      state,
      date: `${onDay(i * 14 - 30).slice(5, 10)} 至 ${onDay(i * 14 - 17).slice(5, 10)}`,
    })),
    passedYears: [
      { coverUrl: imageOf(lastYear, 690, 388), videoUrl: film('Welcome to our big show! rocket') },
      { coverUrl: '', videoUrl: film('Our first show. cat') },
    ],
  }),
  getEvalResult: ({ evalId }, world) => lookAt(world, evalId) as { code: number },
  // The score depends on the row and the day alone, so asking again for the same day gives the
  // same report. Row 3 on day 5 gets 80 + (21 + 5) % 20 = 86. Words must come before sentences,
  // since `type` is told from the index.
  getAudioReport: ({ day }) => ({
    audios: [...words, ...sentences].map((text, i) => ({
      id: i + 1,
      type: i < words.length ? 1 : 2,
      text,
      score: 80 + ((i * 7 + Number(day)) % 20),
      audio: voice(text),
    })),
  }),
  getTextReport: () =>
    Object.fromEntries(sentences.map((sentence, i) => [`day${i + 1}`, [sentence, `New word: ${words[i]}`]])),
};

export const posters: Handlers<typeof posterCalls, World> = {
  getImage: async (wanted, world, request) =>
    world.keep(await drawSharePoster(wanted, new URL(request.url).origin), `poster-${world.nextId()}.svg`),
  async getTalentShowImage({ videoId }, world, request) {
    // A video that is not among `showWorks` is not refused; the poster is then requested with
    // these fields undefined.
    const work = world.showWorks.find((one) => one.videoId === String(videoId));
    const { videoTitle: title, videoCover: cover, fullName: name, institutionName: institution } = work ?? {};
    const wanted = { type: 1 as const, title, cover, name, institution, avatar: work?.avatar };
    return world.keep(
      await drawSharePoster(wanted, new URL(request.url).origin),
      `poster-${world.nextId()}.svg`,
    );
  },
  generateImage: ({ name, bookName }, world) => ({
    code: 1,
    src: world.keep(drawCertificate(name, '读完了课本', bookName), `certificate-${world.nextId()}.svg`),
  }),
};

const ago = (minutes: number) => minutesAgo(minutes).replace('T', ' ');

export const services: Handlers<typeof serviceCalls, World> = {
  // Steps are listed from newest to oldest, with times reckoned back from the moment of the
  // request. Without a parcel number the answer has a message and no `result`.
  getOrderRoadInfo: ({ number }) =>
    number
      ? {
          result: {
            list: [
              { status: '快件正在派送中，请保持电话畅通', time: ago(35) },
              { status: '快件到达【上海徐汇集散点】', time: ago(4 * 60) },
              { status: '快件离开【杭州中转场】', time: ago(11 * 60) },
              { status: '已揽收', time: ago(16 * 60) },
            ],
            deliverystatus: '2',
          },
        }
      : { msg: '没有查询到物流信息' },
  // When `fullUpdate` has nothing to offer, the caller gets its own version back with an empty
  // path.
  getVersion: ({ versionCode }, world, request) =>
    fullUpdate(request, world) ?? { version: versionCode, infos: [], path: '' },
  /** The same recording scores the same; one that is too short is heard as silence. */
  evaluateSpeech({ text, baseCode }, world) {
    // Only the length of `baseCode` is looked at, not its content. Below 2000 characters each word
    // gets 10; otherwise the scores from `readWords` stand, with the length passed where
    // `getEvalUploadUrl` passes an id. Word scores are divided by ten, so 85 is sent as 8.5, while
    // the overall score keeps the undivided scale.
    const isSilent = baseCode.length < 2000;
    const read = readWords(text, baseCode.length).map((one) => (isSilent ? { ...one, score: 10 } : one));
    const words = read.map(({ word, score }) => ({ text: word, score: score / 10 }));
    return {
      code: 200,
      result: {
        SessionId: `speech-${world.nextId()}`,
        EngineResult: { score: average(read), lines: [{ words }] },
      },
    };
  },
};

export const hosts: Handlers<typeof hostCalls, World> = {
  async getLesson({ id }) {
    // Ids found among the picture books are loaded by `bookLesson` and others by `lessonFor`. A
    // lesson that does not exist is reported as code 4004 in an ordinary answer, not as a refusal.
    const isBook = books.some(({ bookId }) => bookId === id);
    const lesson = await (isBook ? bookLesson : lessonFor)(Number(id));
    return lesson ? { code: 2000, lessons: [lesson] } : { code: 4004, lessons: [] };
  },
  async getApplicationResources({ Id }, world) {
    // An island item with an activity leads to its lesson; other ids are tried as a picture book's
    // number. If no lesson is found, `Json` is the text of an empty object, which can still be
    // parsed.
    const onIsland = world.islandBooks.flatMap(({ items }) => items).find(({ _id }) => _id === Id);
    const lesson = await (onIsland?.activity ? lessonOf(onIsland.activity) : bookLesson(Number(Id)));
    return { Json: JSON.stringify(lesson?.json_code ?? {}), Resources: { js_name: lesson?.js_name } };
  },
  startPackageLink: () => ({ code: 200 }),
  savePackageLink({ PackageId, UnitLinkId }, world, request) {
    const { packProgress } = world.child(request);
    const done = packProgress.get(Number(PackageId)) ?? 0;
    // Progress never falls: with 9 links done, replaying link 4 leaves 9. `getCoursePackage`
    // derives its whole answer from this number.
    packProgress.set(Number(PackageId), Math.max(done, Number(UnitLinkId)));
    return { code: 200 };
  },
  finishActivity(report, world, request) {
    const { totalNumbers, correctNumbers, id, applicationid } = report;
    const child = world.child(request);
    // The complete report, as JSON, is the key. An identical one gets the stored reward back
    // before anything is changed, so sending it twice has no further effect.
    const known = child.reports.get(JSON.stringify(report));
    if (known) return known;
    const book = world.islandBooks.find((one) => one.id === String(id));
    const activity = book?.items.find(({ _id }) => _id === applicationid);
    if (!book || !activity) throw new Refused('没有找到该活动');
    // This has to be read before `isComplete` is set below, or the first completion would bring no
    // coins.
    const isFirst = !activity.isComplete;
    // Rounding up means that one right answer already earns a star: 4 of 10 gives 1.2 and so 2
    // stars, while none right gives 0.
    const star = totalNumbers ? Math.ceil((3 * correctNumbers) / totalNumbers) : 3; // a song asks nothing
    // A weaker repeat keeps the better stars on the activity, though the reward reports those of
    // this attempt.
    Object.assign(activity, { isComplete: true, star: Math.max(star, activity.star) });
    // Marks a parent as complete when all its direct children are. It must run from the bottom up,
    // because the unit's check reads the flag just set on the lesson. Without a parent it returns
    // undefined, and the reward then says false.
    const finish = (_id?: string) => {
      const parent = book.items.find((one) => one._id === _id);
      if (parent) parent.isComplete = book.items.every((one) => one.pid !== _id || one.isComplete);
      return parent;
    };
    const lesson = finish(activity.pid);
    const unit = finish(lesson?.pid);
    // Units and lessons are items too, so this check has to follow both calls of `finish`. The
    // completion time is set once and kept afterwards.
    book.isComplete = book.items.every(({ isComplete }) => isComplete);
    if (book.isComplete) book.completeTime ??= now();
    if (isFirst) child.earn(2, 5);
    const reward = {
      code: 200,
      result: {
        star,
        score: isFirst ? 5 : 0,
        unitAIsFinished: unit?.isComplete ?? false,
        unitBIsFinished: lesson?.isComplete ?? false,
        bookIsFinished: book.isComplete,
      },
    };
    child.reports.set(JSON.stringify(report), reward);
    return reward;
  },
};
