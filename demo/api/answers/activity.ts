import type { activity as calls } from '#shell/lib/api/contract/activity';
import type { Participation, ShowWork } from '#shell/lib/api/activity';
import { byFalling, pageOf } from '../lists.ts';
import { type Handlers, Refused } from '../serve.ts';
import type { Child } from '../world/child.ts';
import type { World } from '../world/index.ts';
import { image } from '../world/media.ts';
import { schools } from '../world/schools.ts';
import { now } from '../world/time.ts';
import { ticketFor } from './video.ts';

const yearly = 3;
const stars = 4;

function find(world: World, videoId: string | number): ShowWork {
  const work = world.showWorks.find((one) => one.videoId === String(videoId));
  if (!work) throw new Refused('作品不存在或已被删除');
  return work;
}

const worksOf = (world: World, studentId = '', activityId?: string, tagId?: string) =>
  world.showWorks.filter(
    (work) =>
      work.studentId === studentId &&
      (!tagId || String(work.tagId) === tagId) &&
      (!activityId || (work.tagId === 43) === (Number(activityId) === stars)),
  );

/** How the contest stands, and the learner in it when there is one. */
function participation(world: World, activityId: number, child?: Child): Participation {
  const works = child ? worksOf(world, child.studentId, String(activityId)) : [];
  const sum = (value: (work: ShowWork) => number) => works.reduce((total, work) => total + value(work), 0);
  const school = schools.find(({ institutionId }) => institutionId === child?.info.institutionId);
  const state = child?.signedUp.get(activityId) ?? (works.length ? 1 : -1);
  return {
    registeredNumber: 3864,
    stage: 1,
    views: sum(({ pageviews }) => pageviews),
    suports: sum(({ likes }) => likes),
    onlookers: sum(({ heats }) => heats),
    user: child && {
      userName: child.info.fullName || child.info.englishName,
      avatar: child.info.picture ?? '',
      cover: image('trophyBg', 750, 500),
      grade: activityId === stars ? 4 : 1,
      groupLevel: activityId === stars ? 4 : 1,
      institutionId: school?.institutionId ?? '',
      institutionName: school?.institutionName ?? '',
      registrationState: state,
      specificationId: state === 1 && activityId === stars ? 204 : 0,
    },
  };
}

export const activity: Handlers<typeof calls, World> = {
  getRegisteredNumber: ({ activityId }, world) => participation(world, Number(activityId) || yearly),
  getApplicant({ studentId, activityId }, world) {
    const child = world.children.find((one) => one.studentId === studentId);
    return participation(world, Number(activityId), child);
  },
  postInformation({ mobile, activityId }, world, request) {
    if (!/^1\d{10}$/.test(mobile)) throw new Refused('手机号格式不正确');
    const child = world.child(request);
    const registrationState = child.info.isMiravoLearner ? 1 : 0;
    child.signedUp.set(activityId, registrationState);
    return { registrationState };
  },
  getInstitution: ({ province = '', city = '' }) =>
    schools.filter((school) => school.province.startsWith(province) && school.city.startsWith(city)),
  myVideoList: ({ studentId, activityId, tagId }, world) => worksOf(world, studentId, activityId, tagId),
  getCertificates: ({ studentId, activityId }, world) =>
    worksOf(world, studentId, activityId).length
      ? [{ certificateSrc: image('medal card', 900, 640), prompted: false }]
      : [],
  promoteHint(_, world, request) {
    const works = worksOf(world, world.visitor(request)?.studentId);
    return { state: works.some(({ tagId }) => tagId === 39) ? 2 : works.length ? 1 : 0, isFirstTip: false };
  },
  getPromotionList: (_, world) => world.showWorks.filter(({ tagId }) => tagId === 39),
  getUploadUrl({ tagId = '38' }, world, request) {
    return ticketFor(world.child(request), tagId, tagId === '43' ? stars : yearly);
  },
  getVideoList({ TagId, UserName, QueryType, SortType, PageIndex, PageSize }, world, request) {
    const child = world.visitor(request);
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
    find(world, videoId).comments++;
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
    if (!likes.has(`show/${videoId}`)) find(world, videoId).likes++;
    likes.add(`show/${videoId}`);
    return true;
  },
  cancelLike({ videoId }, world, request) {
    if (world.child(request).likes.delete(`show/${videoId}`)) find(world, videoId).likes--;
    return true;
  },
  getActionSummary: ({ videoId }, world, request) => ({
    likes: world.visitor(request)?.likes.has(`show/${videoId}`) ? 1 : 0,
  }),
  viewVideo({ videoId }, world) {
    find(world, videoId).pageviews++;
  },
};
