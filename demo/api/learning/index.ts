/*
 * Joins the handlers of the learning app into one function that answers its requests, and holds
 * those for books and messages itself. A finished lesson passes from reportLessonResult to
 * rewardFor, which writes stars, scores and coins; the book list reads the same Learning, so it
 * shows the change on its next call. Replies take their form from manner, which turns results and
 * refusals into HTTP responses.
 */
import { settings } from '#settings';
import { contract, folderOf } from '#learning/lib/api/contract';
import type { books as bookCalls, LessonReport, Reward, StudyItem } from '#learning/lib/api/contract/books';
import type { messages as messageCalls } from '#learning/lib/api/contract/messages';
import { type Handlers, type Manner, Refused, serve } from '../serve.ts';
import type { Child } from '../world/child.ts';
import type { World } from '../world/index.ts';
import { imageOf } from '../world/media.ts';
import { students } from '../world/students.ts';
import { account } from './account.ts';
import { applications, groupsFor, isChapterDone, isExercise } from './books.ts';
import { clock } from './clock.ts';
import { homework } from './homework.ts';
import { pet } from './pet.ts';
import { listed, points } from './points.ts';
import { learningOf } from './state.ts';

const books: Handlers<typeof bookCalls, World> = {
  fetchLearningBooks: (_, world, request) => groupsFor(learningOf(world.child(request))),
  fetchStudyBooks: ({ id }, world, request) =>
    groupsFor(learningOf(world.child(request)))
      .flatMap((group) => group.books)
      .find(({ _id }) => _id === id) ?? [],
  fetchLastUnit: (_, world, request) => ({ unit: learningOf(world.child(request)).lastUnit }),
  saveLastUnit({ unit }, world, request) {
    learningOf(world.child(request)).lastUnit = unit;
  },
  clearUpdateMark({ bookObjectId, id }, world, request) {
    // Uses the form in which the catalogue builds its oids: id 101005 marks 'o101005' as seen.
    // Without an id the mark goes to the book.
    learningOf(world.child(request)).seen.add(id ? `o${id}` : bookObjectId);
    return true;
  },
  reportLessonResult(report, world, request) {
    const application = applications.find(({ oid }) => oid === report.applicationId);
    if (!application) throw new Refused('课程已下架');
    const child = world.child(request);
    const { reports } = learningOf(child);
    // The whole report is the key, so the same one sent again gets its first reward back and earns
    // nothing more. A change in any field, such as the duration, makes it a new report.
    const text = JSON.stringify(report);
    const reward = reports.get(text) ?? rewardFor(application, report, child);
    reports.set(text, reward);
    return reward;
  },
};

function rewardFor(application: StudyItem, report: LessonReport, child: Child): Reward {
  const { totalNumbers, correctNumbers, wrongOnceNumbers } = report;
  const learning = learningOf(child);
  const { stars, rewards } = learning;
  // Must be read before the stars are stored, as it is compared with the state afterwards.
  const wasFinished = isChapterDone(application, learning);

  // Those in wrongOnceNumbers count half: of 10, with 7 correct and 2 wrong once, the share is (7
  // + 1) / 10 = 0.8, which gives 4 stars and a score of 8. With a total of 0 the share is full,
  // which also avoids dividing by zero.
  const share = totalNumbers ? (correctNumbers + wrongOnceNumbers / 2) / totalNumbers : 1;
  // An exercise brings at least 1 star even with nothing right, and a game brings 0.
  const star = isExercise(application) ? Math.max(1, Math.round(5 * share)) : 0;
  const highestStar = Math.max(star, stars.get(application._id) ?? 0);
  const before = rewards.get(application._id) ?? { count: 0, best: 0 };
  const count = before.count + 1;
  // The first two reports of an application can score, later ones get 0. The day's total stops at
  // 100: at 95, a full 10 is cut to 5.
  const score = count > 2 ? 0 : Math.min(Math.round(10 * share), 100 - learning.todayTotalScore);
  if (score) child.earn(2, score);
  // Stored for games too, with 0, since having an entry is what marks an application as done. A
  // worse try doesn't lower the stars.
  stars.set(application._id, highestStar);
  const highestScore = Math.max(before.best, score);
  rewards.set(application._id, { count, best: highestScore });
  learning.todayTotalScore += score;

  // Puts the child's best among three fixed scores: 8 gives 9, 8, 7, 6. The comparison is by
  // number, as the default one would treat 10 as text.
  const scores = [highestScore, 9, 7, 6].toSorted((a, b) => b - a);
  // The unit is reported as finished only by the report that completes the chapter, not by later
  // ones. The world rank falls with the score, from 1000 at 0 to 100 at 10.
  return {
    ...{ score, star, highestStar, highestScore, appRewardDayCount: count },
    todayTotalScore: learning.todayTotalScore,
    unitIsFinished: !wasFinished && isChapterDone(application, learning),
    classRanks: scores.map((value, i) => ({ id: students[i].studentId, rank: i + 1, score: value })),
    worldRank: 1000 - 90 * score,
    juxtapositionNum: 12,
  };
}

const messages: Handlers<typeof messageCalls, World> = {
  fetchCertificates({ unread }, world, request) {
    const { certificates } = learningOf(world.child(request));
    // Gives the whole list and marks nothing; other values give the unread ones and mark them as
    // read.
    if (unread === '0') return certificates;
    const news = certificates.filter(({ read }) => !read);
    // Puts read copies into the list instead of changing the objects, so the answer still shows
    // these certificates as unread.
    for (const certificate of news)
      certificates[certificates.indexOf(certificate)] = { ...certificate, read: true };
    return news;
  },
  makeCertificateImage: ({ name, bookName }) => ({
    body: imageOf({ title: bookName, line: name, place: 'sunset', things: ['trophy', 'star'] }, 640, 480),
  }),
  fetchMessages: (page, world, request) => listed(learningOf(world.child(request)).messages, page),
  fetchUnreadMessageCount: (_, world, request) =>
    learningOf(world.child(request)).messages.filter(({ read }) => !read).length,
  markMessageRead({ ids }, world, request) {
    for (const message of learningOf(world.child(request)).messages)
      if (ids.includes(message._id)) message.read = true;
  },
  markAllMessagesRead(_, world, request) {
    for (const message of learningOf(world.child(request)).messages) message.read = true;
  },
  deleteMessages({ ids }, world, request) {
    const learning = learningOf(world.child(request));
    // Assigned on learning itself, as filter makes a new list and the old one would otherwise stay
    // in use.
    learning.messages = learning.messages.filter(({ _id }) => !ids.includes(_id));
  },
};

const { pathname } = new URL(settings.learningServers[0].baseUrl);

/** The body is the result itself, and the status tells how it went. */
const manner: Manner = {
  // Takes a slash off the end of the base path, so '/api/' becomes '/api' before the folder is
  // added.
  root: ({ path }) => pathname.replace(/\/$/, '') + folderOf(path),
  // A handler that returns nothing gets 204 without a body, as undefined has no JSON form; null is
  // still sent as JSON.
  done: ({ result }) => (result === undefined ? new Response(null, { status: 204 }) : Response.json(result)),
  refused: ({ message, code }) => Response.json({ Message: message }, { status: code }),
};

/** Answers every call of the web learning app. */
export const answerLearning = (world: () => World) =>
  serve(contract, world, { account, books, clock, homework, messages, pet, points }, manner);

/** Whether a path belongs to the web learning app. */
export const isOfLearning = (path: string): boolean => /^\/api\/(learn|JobCard|ClockIn)\//.test(path);
