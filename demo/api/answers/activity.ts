/*
 * Answers the calls about the two show contests from the works, comments and children held in the
 * world. Much rests on worksOf, which picks a learner's works in one contest; promotion turns
 * those into a stage, and the certificates, hints and applicant details follow from that stage.
 * Works are approved by the passing of time, which is applied when works are read and not by a
 * timer. Likes and comments are kept apart from the works, so their counters must be changed along
 * with them.
 */
import type { activity as calls } from '#shell/lib/api/contract/activity';
import type { Participation, ShowWork } from '#shell/lib/api/activity';
import { byFalling, pageOf } from '../lists.ts';
import { type Handlers, Refused } from '../serve.ts';
import type { Child } from '../world/child.ts';
import type { World } from '../world/index.ts';
import { drawCertificate } from '../world/certificate.ts';
import { forFinalists } from '../world/goods.ts';
import { imageOf } from '../world/media.ts';
import { schools } from '../world/schools.ts';
import { now } from '../world/time.ts';
import { ticketFor } from './video.ts';

const backdrop = {
  title: '',
  line: '',
  place: 'violet',
  things: ['star', 'studio-microphone', 'glowing-star'],
};

/**
 * Ids of the two contests. Works with tag 43 belong to `stars`, those with other tags to `yearly`.
 */
const yearly = 3;
const stars = 4;

/**
 * Ids come as numbers or text and are compared as text. As it throws for an unknown id, callers
 * can use the result at once.
 */
function find(world: World, videoId: string | number): ShowWork {
  const work = world.showWorks.find((one) => one.videoId === String(videoId));
  if (!work) throw new Refused('作品不存在或已被删除');
  return work;
}

/** The teachers look at a new work for half a minute. */
const reviewTime = 30_000;
/**
 * Must run before `state` is relied on. A work is still waiting at exactly 30 seconds and approved
 * at the first reading after that.
 */
function review(world: World) {
  for (const work of world.showWorks)
    if (work.state === 0 && Date.now() - Date.parse(work.publishTime) > reviewTime) work.state = 1;
}

/**
 * Includes works that still wait for approval. A missing activityId becomes NaN, which is not 4,
 * and so means the yearly contest.
 */
function worksOf(world: World, studentId = '', activityId?: string | number): ShowWork[] {
  review(world);
  const ofStars = Number(activityId) === stars;
  return world.showWorks.filter((work) => work.studentId === studentId && (work.tagId === 43) === ofStars);
}
/** How far a learner has got: a value of `PROMOTE_STATE_MAP`. */
function promotion(world: World, studentId?: string, activityId?: string | number) {
  // Works not approved give an empty list, which flatMap drops, so `tags` holds approved ones
  // only. No tags give 0, a tag 43 gives 3 and others give 2.
  const tags = worksOf(world, studentId, activityId).flatMap(({ state, tagId }) =>
    state === 1 ? tagId : [],
  );
  if (tags.includes(43)) return 3;
  return tags.length ? 2 : 0;
}
/** Tells whether this is news for the child. */
function tell(child: Child | undefined, what: string): boolean {
  // Asking also records the answer: the first call for a text gives true and later ones false.
  // Without a child it is false.
  const isNew = child !== undefined && !child.told.has(what);
  child?.told.add(what);
  return isNew;
}

/** How the contest stands, and the learner in it when there is one. */
function participation(world: World, activityId: number, child?: Child): Participation {
  const works = child ? worksOf(world, child.studentId, activityId) : [];
  const views = (tagId: number) =>
    world.showWorks.reduce((sum, work) => sum + (work.tagId === tagId ? work.pageviews : 0), 0);
  const school = schools.find(({ institutionId }) => institutionId === child?.info.institutionId);
  // A stored 0 must survive, hence `??` and not `||`. Without a sign-up, having a work counts as
  // 1, and -1 means not signed up.
  const state = child?.signedUp.get(activityId) ?? (works.length ? 1 : -1);
  const grade = child?.grades.get(activityId) ?? (activityId === stars ? 4 : 1);
  return {
    registeredNumber: 3864,
    stage: 1,
    views: views(38),
    suports: views(39),
    onlookers: 0,
    user: child && {
      userName: child.info.fullName || child.info.englishName,
      avatar: child.info.picture ?? '',
      cover: imageOf(backdrop, 750, 420),
      grade,
      groupLevel: grade,
      institutionId: school?.institutionId ?? '',
      institutionName: school?.institutionName ?? '',
      registrationState: state,
      specificationId: promotion(world, child.studentId, activityId) === 3 ? forFinalists : 0,
    },
  };
}

export const activity: Handlers<typeof calls, World> = {
  // A missing or unreadable id falls back to the yearly contest. No child is passed, so `user`
  // stays undefined.
  getRegisteredNumber: ({ activityId }, world) => participation(world, Number(activityId) || yearly),
  getApplicant({ studentId, activityId }, world) {
    const child = world.children.find((one) => one.studentId === studentId);
    return participation(world, Number(activityId), child);
  },
  postInformation({ mobile, activityId, grade }, world, request) {
    if (!/^1\d{10}$/.test(mobile)) throw new Refused('手机号格式不正确');
    const child = world.child(request);
    const registrationState = child.info.isMiravoLearner ? 1 : 0;
    // participation looks these maps up by number, so the key must be a number too: a Map keeps 3
    // and '3' apart. Signing up again replaces both values.
    child.signedUp.set(activityId, registrationState);
    child.grades.set(activityId, grade);
    return { registrationState };
  },
  // A missing province or city matches all schools, as each text starts with an empty one. The Set
  // drops repeats, so a city that is its own province is named once in the address.
  getInstitution: ({ province = '', city = '' }) =>
    schools
      .filter((school) => school.province.startsWith(province) && school.city.startsWith(city))
      .map((school) => ({
        ...school,
        address: [...new Set([school.province, school.city, school.address])].join(''),
      })),
  /** All works in a contest, or without one those in a stage that others may see. */
  myVideoList: ({ studentId, activityId, tagId }, world) =>
    activityId
      ? worksOf(world, studentId, activityId)
      : world.showWorks.filter(
          (work) => work.studentId === studentId && String(work.tagId) === tagId && work.state === 1,
        ),
  getCertificates({ studentId, activityId = String(yearly) }, world, request) {
    const child = world.visitor(request);
    const { fullName = '' } = worksOf(world, studentId, activityId)[0] ?? {};
    const contest = Number(activityId) === stars ? '2021表演之星' : '2020年度汇演';
    // The stage is the index: 2 and 3 have a prize, the lower ones an empty text, which leads to
    // an empty list.
    const prize = ['', '', '初选优秀奖', '总决选入围奖'][promotion(world, studentId, activityId)];
    if (!prize) return [];
    const picture = drawCertificate(fullName, contest, prize);
    return [
      {
        certificateSrc: world.keep(picture, `show-${activityId}-${studentId}.svg`),
        prompted: !tell(child, contest + prize),
      },
    ];
  },
  promoteHint({ activityId = String(yearly) }, world, request) {
    const child = world.visitor(request);
    const state = promotion(world, child?.studentId, activityId);
    // The check of `state` comes first so that a stage without promotion is not recorded as told.
    // The state is part of the key, so reaching a higher stage is news again.
    return { state, isFirstTip: state > 1 && tell(child, `promotion-${activityId}-${state}`) };
  },
  getPromotionList: (_, world) => world.showWorks.filter(({ tagId }) => tagId === 39),
  getUploadUrl({ tagId = '38' }, world, request) {
    return ticketFor(world.child(request), tagId, tagId === '43' ? stars : yearly);
  },
  getVideoList({ TagId, UserName, QueryType, SortType, PageIndex, PageSize }, world, request) {
    review(world);
    const child = world.visitor(request);
    // The tests add up. Query type 1 keeps what the visitor likes, type 2 what the visitor has
    // commented on, and other values keep both kinds of work and more.
    const found = world.showWorks.filter(
      (work) =>
        work.state === 1 &&
        String(work.tagId) === TagId &&
        [work.fullName, work.institutionName].some((text) => text.includes(UserName)) &&
        (QueryType !== '1' || child?.likes.has(`show/${work.videoId}`)) &&
        (QueryType !== '2' ||
          world.showComments.some((one) => one.videoId === work.videoId && one.openId === child?.studentId)),
    );
    const sorted = byFalling(found, (work) => (SortType === '1' ? work.publishTime : work.heats));
    return pageOf(sorted, PageIndex, PageSize);
  },
  getVideoDetail: ({ videoId }, world) => find(world, videoId),
  editDescription({ videoId, description }, world) {
    find(world, videoId).description = description;
    return true;
  },
  getRankList: ({ tagId }, world) =>
    byFalling(
      world.showWorks.filter((work) => String(work.tagId) === tagId && work.state === 1),
      ({ heats }) => heats,
    ),
  // Unlike the rank list, this neither sorts nor leaves out works that wait for approval.
  getRankStudentsInfo: ({ tagId }, world) => world.showWorks.filter((work) => String(work.tagId) === tagId),
  getTeacherComment: () => [],
  getCommentList: ({ VideoId, PageIndex, PageSize }, world) =>
    pageOf(
      world.showComments.filter(({ videoId }) => videoId === VideoId),
      PageIndex,
      PageSize,
    ),
  publishComment({ videoId, comment }, world, request) {
    const { info, studentId } = world.child(request);
    // Comes before the comment is stored, so that an unknown video is refused without leaving a
    // comment behind.
    find(world, videoId).comments++;
    // Added at the front, which keeps the newest first; getCommentList does not sort.
    world.showComments.unshift({
      id: world.nextId(),
      videoId: String(videoId),
      openId: studentId,
      avatar: info.picture ?? '',
      fullName: info.fullName || info.englishName,
      comment,
      publishTime: now(),
    });
    return true;
  },
  deleteComment({ commentId }, world) {
    const place = world.showComments.findIndex(({ id }) => String(id) === commentId);
    if (place < 0) throw new Refused('评论不存在或已被删除');
    const [{ videoId }] = world.showComments.splice(place, 1);
    find(world, videoId).comments--;
  },
  like({ videoId }, world, request) {
    const { likes } = world.child(request);
    // Only a first like raises the counter, and it must be tested before the set is changed.
    if (!likes.has(`show/${videoId}`)) find(world, videoId).likes++;
    likes.add(`show/${videoId}`);
    return true;
  },
  cancelLike({ videoId }, world, request) {
    // Set.delete tells whether the like was there, so a repeated cancel does not lower the counter
    // again.
    if (world.child(request).likes.delete(`show/${videoId}`)) find(world, videoId).likes--;
    return true;
  },
  // Tells whether the visitor likes the work, as 1 or 0, and not how many do.
  getActionSummary: ({ videoId }, world, request) => ({
    likes: world.visitor(request)?.likes.has(`show/${videoId}`) ? 1 : 0,
  }),
  viewVideo({ videoId }, world) {
    find(world, videoId).pageviews++;
  },
};
