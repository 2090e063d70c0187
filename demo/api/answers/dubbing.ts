/*
 * Answers the dubbing calls from the in-memory world: it looks up material, ranks released works
 * by score and takes in new ones. A merge or an evaluation stores its result in `world.jobs` under
 * a fresh name and returns that name with an interval and a retry limit, so the result is asked
 * for later. A release puts a work at the front of `world.works`, and since its `state` is 1, the
 * next ranking for that resource includes it.
 */
import type { dubbing as calls } from '#shell/lib/api/contract/dubbing';
import { byFalling, pageOf } from '../lists.ts';
import { type Handlers, Refused } from '../serve.ts';
import type { World } from '../world/index.ts';
import { film } from '../world/media.ts';
import { average, readWords } from '../world/scores.ts';
import { dubbedFilms, readingMatter } from '../world/sentences.ts';
import { students } from '../world/students.ts';
import { now } from '../world/time.ts';

/** Where a cover is sent; the key of the form ties it to its work. */
const coverTicket = (key: string) => ({ uploadCoverHost: '/api/files/upload', uploadCoverForm: { key } });

/**
 * Ids are compared as text because a request may carry a string while a work stores a number.
 * Works in any other state stay out of both rankings and counts, and a missing score sorts as 0.
 */
const dubbingsOf = (world: World, resourceId: string | number) =>
  byFalling(
    world.works.filter((work) => String(work.resourceId) === String(resourceId) && work.state === 1),
    (work) => work.score ?? 0,
  );

function find(resourceId: string) {
  const matter = readingMatter.find((one) => String(one.resourceId) === resourceId);
  if (!matter) throw new Refused('没有找到配音素材');
  return matter;
}

export const dubbing: Handlers<typeof calls, World> = {
  getDubSentence: ({ resourceId }) => find(resourceId),
  getResourceList: ({ type, pageIndex, pageSize }) =>
    pageOf(
      readingMatter.filter((matter) => String(matter.type) === type),
      pageIndex,
      pageSize,
    ),
  // 120 is a base added to the real count, so 3 listed works give 123.
  getResource: ({ resourceId }, world) => ({ studentCount: 120 + dubbingsOf(world, resourceId).length }),
  getResourceRank({ resourceId, pageIndex, pageSize }, world, request) {
    const likes = world.visitor(request)?.likes;
    // Places are numbered before the page is cut, so a later page goes on counting instead of
    // starting again at 1.
    const ranked = dubbingsOf(world, resourceId).map((work, i) => ({
      ...work,
      ranks: i + 1,
      liked: likes?.has(`${work.videoId}/0`) ?? false,
    }));
    return pageOf(ranked, pageIndex, pageSize);
  },
  dubRecommend: ({ resourceId }, world) =>
    dubbingsOf(world, resourceId).map((work) => ({ ...work, avatar: work.videoCover })),
  postVideoMerge({ resourceName, resources, cover }, world) {
    const videoName = `merged-${world.nextId()}`;
    // A missing score counts as 85: scores of 90 and none average 87.5, which rounds to 88.
    const scores = resources.map(({ score = 85 }) => score);
    const merged = {
      code: 200,
      score: Math.round(scores.reduce((sum, score) => sum + score, 0) / scores.length),
      resourceName,
      videoUrl: film(dubbedFilms[resourceName] ?? resourceName),
      cover,
    };
    // `looks: 2` makes `lookAt` answer code 204 twice before it gives this result.
    world.jobs.set(videoName, { looks: 2, result: merged });
    return {
      ...coverTicket(videoName),
      videoName,
      resultUrl: `/api/files/merge/${videoName}.json`,
      interval: 800,
      retryLimit: 10,
    };
  },
  getUploadPosterUrl({ cover }, world) {
    const key = `cover-${world.nextId()}`;
    world.replacedCovers.set(key, cover);
    return coverTicket(key);
  },
  postDubbingRelease(release, world, request) {
    const { tags, score, resourceId, videoTitle, videoCover, description, resourceName, videoName } = release;
    const { info, studentId } = world.child(request);
    const { institutionId = '', institutionName = '' } =
      students.find((one) => one.institutionId === info.institutionId) ?? {};
    // A file kept under `videoName` takes precedence as the cover; the cover in the request is the
    // fallback.
    world.works.unshift({
      videoId: String(world.nextId()),
      videoType: 2,
      videoSrc: film(dubbedFilms[resourceName] ?? resourceName),
      videoCover: world.files.has(videoName) ? `/api/files/sent/${videoName}` : videoCover,
      title: videoTitle,
      videoTitle,
      description,
      tagIds: tags,
      heats: 0,
      pageviews: 0,
      likes: 0,
      liked: false,
      comments: 0,
      shares: 0,
      studentId,
      fullName: info.fullName || info.englishName,
      avatar: info.picture ?? '',
      institutionId,
      institutionName,
      publishTime: now(),
      state: 1,
      resourceId: Number(resourceId),
      score,
      studentCount: 121,
    });
  },
  getEvalUploadUrl({ text }, world) {
    const id = world.nextId();
    const evalId = `eval-${id}`;
    const read = readWords(text, id);
    const details = read.map(({ word: char, score }) => ({ char, score }));
    // The scores are worked out from the text and the id before an upload takes place. The key in
    // the upload form is also the job's name, which ties the two together.
    world.jobs.set(evalId, {
      looks: 1,
      result: {
        code: 200,
        result: {
          audioSrc: `/api/files/sent/${evalId}`,
          score: average(read),
          result: { details },
        },
      },
    });
    return { url: '/api/files/upload', form: { key: evalId }, evalId, interval: 500, retryLimit: 20 };
  },
};
