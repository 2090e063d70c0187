/*
 * Answers the calls about works: lists, likes, comments, topics and the page of a student. Public
 * lists come from worksFor, which filters and sorts the world's works and marks those the reader
 * likes, and pageOf then cuts them. Calls on a single work use find, which returns the stored
 * object or throws Refused, so a counter changed on it is changed for all readers. Likes are keys
 * in a set on the child, while their number is kept on the work or comment, so the two have to
 * change together.
 */
import type { legalText as textCalls, video as calls } from '#shell/lib/api/contract/video';
import type { UploadTicket, Work } from '#shell/lib/api/video';
import { byFalling, pageOf } from '../lists.ts';
import { Answered, type Handlers, Refused } from '../serve.ts';
import type { Child } from '../world/child.ts';
import type { World } from '../world/index.ts';
import { schools } from '../world/schools.ts';
import { students } from '../world/students.ts';
import { now } from '../world/time.ts';
import { topics } from '../world/works.ts';

/** Words that may not be published. */
const forbidden = /笨蛋|stupid/i;

/**
 * The key of a like in the child's set. Work 12 itself gives "12/0" and its comment 7 gives
 * "12/7"; a commentId of 0 or '0' therefore means the work.
 */
const likeOf = (videoId: string | number, commentId: string | number = 0) => `${videoId}/${commentId}`;

/** Works as the reader sees them. */
const seenBy = (child: Child | undefined) => (work: Work) => ({
  ...work,
  liked: child?.likes.has(likeOf(work.videoId)) ?? false,
});

/**
 * Values arrive as text, and a field left out does not narrow the list.
 */
interface Wishes {
  Keywords?: string;
  QueryType?: string;
  SortType?: string;
  TagId?: string;
  VideoType?: string;
  StudentId?: string;
  InstitutionId?: string;
}

function worksFor(world: World, wishes: Wishes, child: Child | undefined): Work[] {
  const { Keywords = '', QueryType, SortType, TagId, VideoType, StudentId, InstitutionId } = wishes;
  // Gathered once, ahead of the filter, to spare a search of the comments for each work. openId
  // holds the writer's studentId, as publishComment sets it.
  const commented = new Set(
    world.comments.filter(({ openId }) => openId === child?.studentId).map(({ videoId }) => videoId),
  );
  // Only state 1 is listed, so a work that receiveWork has just stored with state 0 stays out. A
  // TagId of '0' filters nothing. Splitting tagIds makes '3' match "3,12" but not "13,30". Empty
  // Keywords are contained in any text and so let all works through. QueryType '1' keeps liked
  // works, '2' those the child commented on.
  const found = world.works.filter(
    (work) =>
      work.state === 1 &&
      (!VideoType || String(work.videoType) === VideoType) &&
      (!StudentId || work.studentId === StudentId) &&
      (!InstitutionId || work.institutionId === InstitutionId) &&
      (!Number(TagId) || work.tagIds.split(',').includes(String(TagId))) &&
      [work.title, work.fullName, work.institutionName].some((text) => text.includes(Keywords)) &&
      (QueryType !== '1' || child?.likes.has(likeOf(work.videoId))) &&
      (QueryType !== '2' || commented.has(work.videoId)),
  );
  // SortType '1' sorts by publishTime, anything else by heats. seenBy comes last and copies, so
  // one child's liked mark is never written to the shared works.
  return byFalling(found, (work) => (SortType === '1' ? work.publishTime : work.heats)).map(seenBy(child));
}

/**
 * Takes a number or text, since ids are stored as text. The state is not looked at, so a work
 * missing from the lists can still be found here.
 */
function find(world: World, videoId: string | number): Work {
  const work = world.works.find((one) => one.videoId === String(videoId));
  if (!work) throw new Refused('作品不存在或已被删除');
  return work;
}

/** What the work detail page shows after a work. */
const after = (works: Work[], videoId = '') => works.filter((work) => work.videoId !== videoId);

/** Where a video is sent, and what is sent with it. */
export const ticketFor = ({ info, studentId }: Child, tagIds: string, activityId: number): UploadTicket => ({
  url: '/api/files/work',
  videoTitle: `${info.fullName || info.englishName}的作品`,
  tagIds,
  institutionId: info.institutionId ?? '',
  accountId: studentId,
  activityId: String(activityId),
  formId: `form-${studentId}`,
  token: `upload.${studentId}`,
});

export const video: Handlers<typeof calls, World> = {
  getVideoList(query, world, request) {
    return pageOf(worksFor(world, query, world.visitor(request)), query.PageIndex, query.PageSize);
  },
  getVideoDetailList(query, world, request) {
    const works = worksFor(world, query, world.visitor(request));
    // The work on show is removed before paging; removing it afterwards would leave one page
    // short.
    return pageOf(after(works, query.VideoId), query.PageIndex, query.PageSize);
  },
  getVideoNext({ VideoId, VideoType, SortType, PageIndex, PageSize }, world, request) {
    // Passes on only the type and the order, so other filters of the list do not apply here.
    const works = worksFor(world, { VideoType, SortType }, world.visitor(request));
    return pageOf(after(works, VideoId), PageIndex, PageSize);
  },
  getVideo({ StudentId, InstitutionId, IsVerified, VideoType = '1', PageIndex, PageSize }, world, request) {
    const child = world.visitor(request);
    // Without the test for undefined, a visitor without a child who names no student would count
    // as the owner, as undefined equals undefined.
    const own = IsVerified === '0' && StudentId !== undefined && StudentId === child?.studentId;
    // The child's own works skip worksFor, so they come whatever their state, in stored order.
    const works = own
      ? world.works.filter((work) => work.studentId === StudentId && String(work.videoType) === VideoType)
      : worksFor(world, { StudentId, InstitutionId, VideoType }, child);
    return pageOf(works, PageIndex, PageSize);
  },
  getVideoDetail: ({ videoId }, world, request) => seenBy(world.visitor(request))(find(world, videoId)),
  deleteVideo({ videoId }, world, request) {
    const work = find(world, videoId);
    // Tested before the splice. indexOf surely finds the work, because find returned the very
    // object in the list.
    if (work.studentId !== world.child(request).studentId) throw new Refused('只能删除自己的作品');
    world.works.splice(world.works.indexOf(work), 1);
  },
  editShowDetail({ videoId, videoCover, videoTitle, description, tags }, world) {
    const work = find(world, videoId);
    // Both title fields are set, because the keyword search in worksFor reads title.
    Object.assign(work, { title: videoTitle, videoTitle, description, tagIds: tags });
    // An empty cover means no new one was chosen, and the old one stays.
    if (videoCover) work.videoCover = videoCover;
  },
  likeVideo({ videoId, commentId }, world, request) {
    const { likes } = world.child(request);
    const target = commentId ? world.comments.find(({ id }) => id === commentId) : find(world, videoId);
    // Must come before the add below: once the key is in the set, has would be true and the number
    // would never rise. A repeated like changes nothing.
    if (target && !likes.has(likeOf(videoId, commentId))) target.likes++;
    likes.add(likeOf(videoId, commentId));
    return true;
  },
  cancelLikeVideo({ videoId, commentId }, world, request) {
    // Number turns '0' into 0, so '0' leads to the work and not to a comment.
    const target = Number(commentId)
      ? world.comments.find(({ id }) => String(id) === commentId)
      : find(world, videoId);
    // delete tells whether the key was there, so the number falls only for a like that existed.
    if (world.child(request).likes.delete(likeOf(videoId, commentId)) && target) target.likes--;
    return true;
  },
  getCommentList({ videoId, commentId, pageIndex, pageSize }, world, request) {
    const child = world.visitor(request);
    // Gives one level at a time: the comments whose parent is commentId. Replies to one of them
    // need another call with its id.
    const rows = world.comments.filter((one) => one.videoId === videoId && String(one.parent) === commentId);
    return pageOf(
      rows.map((row) => ({ ...row, liked: child?.likes.has(likeOf(videoId, row.id)) ?? false })),
      pageIndex,
      pageSize,
    );
  },
  publishComment({ videoId, commentId, comment, author }, world, request) {
    const { info, studentId } = world.child(request);
    // Refusals, here and in find below, come before any change, so a refused comment leaves no
    // counter raised.
    if (forbidden.test(comment)) throw new Refused('内容包含不合适的词语，请修改后再发布');
    const work = find(world, videoId);
    const answered = world.comments.find(({ id }) => id === commentId);
    // Raises the counter of the comment being answered, or of the work if no comment has that id.
    // A reply thus does not count towards the work.
    (answered ?? work).comments++;
    world.comments.unshift({
      id: world.nextId(),
      videoId: work.videoId,
      parent: commentId,
      openId: studentId,
      fullName: info.fullName || info.englishName,
      avatar: info.picture ?? '',
      comment,
      publishTime: now(),
      likes: 0,
      liked: false,
      comments: 0,
      authorLiked: false,
      authorReplied: false,
      author,
    });
    return true;
  },
  deleteComment({ videoId, commentId, subCommentId }, world) {
    // The reply wins if there is one: commentId '12' with subCommentId '30' deletes 30, with '0'
    // it deletes 12.
    const id = Number(subCommentId) || Number(commentId);
    const place = world.comments.findIndex((one) => one.id === id);
    if (place < 0) throw new Refused('评论不存在或已被删除');
    // The parent is read from the removed comment, so that the counter lowered below is the same
    // one publishComment raised.
    const [{ parent }] = world.comments.splice(place, 1);
    const answered = world.comments.find((one) => one.id === parent);
    (answered ?? find(world, videoId)).comments--;
    return true;
  },
  getTags: ({ type }) => topics.filter(({ types }) => type === '0' || types.includes(Number(type))),
  getTopicDetail({ tagId }, world) {
    const topic = topics.find(({ id }) => String(id) === tagId);
    if (!topic) return null;
    // Asked without a child, so the sums are the same for all readers.
    const works = worksFor(world, { TagId: tagId }, undefined);
    // Only types that have works are offered: videoTypes 2, 1, 2 become [1, 2].
    const types = [...new Set(works.map(({ videoType }) => videoType))].toSorted();
    return {
      ...topic,
      heats: works.reduce((sum, { heats }) => sum + heats, 0),
      videos: works.length,
      opening: true,
      releaseTypes: types.map((videoType) => ({ name: videoType === 1 ? '学员秀' : 'duv', videoType })),
    };
  },
  getPersonalDetail({ studentId }, world) {
    // The id may belong to a listed student, to a child of this world, or to both. The child's own
    // data goes first. Names fall back with || because an empty name should give way too, the
    // other fields with ?? only when absent.
    const student = students.find((one) => one.studentId === studentId);
    const info = world.children.find((one) => one.studentId === studentId)?.info;
    if (!student && !info) throw new Refused('没有找到该学员');
    const school = schools.find(({ institutionId }) => institutionId === info?.institutionId);
    return {
      fullName: info?.fullName || info?.englishName || student?.fullName || '',
      avatar: info?.picture ?? student?.avatar ?? '',
      cover: student?.cover ?? '',
      institutionId: school?.institutionId ?? student?.institutionId ?? '',
      institutionName: school?.institutionName ?? student?.institutionName ?? '',
      isMiravoLearner: info?.isMiravoLearner ?? true,
    };
  },
  // Activity 0 makes receiveWork in files.ts store the video as an ordinary work and not as a show
  // work.
  getReleaseInfo: ({ tagIds }, world, request) => ticketFor(world.child(request), tagIds, 0),
  rewardCoins(_, world, request) {
    const child = world.visitor(request);
    // Only names the amount and pays nothing. A visitor without a child gets 0.
    return child && !hasPublished(world, child) ? 50 : 0;
  },
  getCoins(_, world, request) {
    world.child(request).earn(3, 50);
  },
  playVideoLog({ videoId }, world) {
    find(world, videoId).pageviews++;
  },
  shareVideoLog({ videoId }, world) {
    find(world, videoId).shares++;
  },
};

/**
 * The state is not looked at, so a work stored with state 0 already counts.
 */
const hasPublished = (world: World, { studentId }: Child) =>
  world.works.some((work) => work.studentId === studentId && work.videoType === 1);

export const legalText: Handlers<typeof textCalls, World> = {
  getLegalText({ text }) {
    // Uses the same pattern as publishComment, so a text accepted here is not refused there for
    // its words.
    if (forbidden.test(text)) throw new Refused('内容包含不合适的词语，请修改后再发布');
    return new Answered(undefined);
  },
};
