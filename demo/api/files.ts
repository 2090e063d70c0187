/*
 * Serves what lies outside the contract: uploads, kept files, lesson files and small web pages.
 * answerFile goes through a table of method, path and handler, takes the first row that fits and
 * hands over the rest of the path as a name. If no row fits it returns undefined, and answer in
 * index.ts goes on to the contract calls. Handlers share the world with those calls, so an
 * uploaded work or a paid order shows up there afterwards.
 */
import { settings } from '#settings';
import { receiveTake, recordedTake } from '../evaluation.ts';
import { petFolder } from '../pet/catalogue.ts';
import { petFile } from '../pet/files.ts';
import { Refused } from './serve.ts';
import { lookAt } from './answers/outside.ts';
import { pay } from './answers/shop.ts';
import { lessonFileOf } from './learning/books.ts';
import { videoCloud } from './videoCloud.ts';
import { dataURLtoBlob } from '#shell/lib/helpers';
import type { World } from './world/index.ts';
import { face, film, imageOf, still, teachingIdea } from './world/media.ts';
import { packLesson } from './world/packs.ts';
import { now } from './world/time.ts';
import { schools } from './world/schools.ts';
import { fetchPackage, packages } from './world/updates.ts';

/**
 * name is what follows the route's path, already decoded; it is empty if nothing follows.
 */
export type Answer = (request: Request, world: World, name: string) => Promise<Response> | Response;

/**
 * Routes compare paths only, so the host in the settings plays no part. The table appends names
 * such as "work" directly, so publicFiles has to end in a slash.
 */
const { pathname: root } = new URL(settings.publicFiles);
/**
 * Here the slash is added, so payPages is expected without one.
 */
const { pathname: payRoot } = new URL(`${settings.payPages}/`);

/** What lies beside the calls of the contract: uploads, files, and the web pages that the app opens. */
const answers: [method: string, path: string, answer: Answer][] = [
  ['POST', `${root}work`, receiveWork],
  ['POST', `${root}upload`, receiveFile],
  ['GET', `${root}sent/`, (_, world, name) => new Response(world.files.get(name) ?? null)],
  ['GET', `${root}merge/`, (_, world, name) => Response.json(lookAt(world, name.replace('.json', '')))],
  ['GET', `${root}lessons/`, lessonFile],
  ['GET', new URL(settings.lessonFiles).pathname, bookLesson],
  ['GET', `${root}xy/image/avatar/`, avatar],
  ['GET', petFolder, (_, _world, name) => petFile(name) ?? new Response(null, { status: 404 })],
  ['GET', `${root}video/contest-review.mp4`, () => leadTo(film('Up to the stars! rocket'))],
  ['GET', packages, (_, world) => fetchPackage(world)],
  ['GET', `${payRoot}xy/index.html`, payPage],
  ['POST', `${payRoot}xy/index.html`, payOrder],
  [
    'GET',
    new URL(settings.feedbackPage).pathname,
    () => page('意见反馈', '<p>请把您的想法告诉校区老师。</p>'),
  ],
  [
    'GET',
    new URL(settings.reportPages.ml).pathname,
    () => page('学习报告', '<p>本周学习了5天，读了4本绘本。</p>'),
  ],
  [
    'GET',
    new URL(settings.reportPages.coursePack).pathname,
    () => page('今日学习报告', '<p>今天的单词和句子都学会啦！</p>'),
  ],
  ['GET', encodeURI(teachingIdea), aboutTeaching],
  ['GET', new URL(settings.promotionPage).pathname, promotionList],
  ['GET', new URL(settings.referralPage).pathname, aboutSchool],
  [
    'GET',
    new URL(settings.reportPages.dailyReading).pathname,
    () => page('每日朗读', '<p>我在星芽英语坚持阅读，快来挑战我！</p>'),
  ],
  ['POST', '/api/ClockIn/Audio/Eval', receiveTake],
  ['GET', '/api/ClockIn/Audio/', recordedTake],
  ...videoCloud,
];

export async function answerFile(request: Request, world: World): Promise<Response | undefined> {
  const { pathname } = new URL(request.url);
  // Paths are compared as beginnings and the first match wins. A longer path must therefore stand
  // before a shorter one with the same method and beginning.
  const found = answers.find(([method, path]) => method === request.method && pathname.startsWith(path));
  if (!found) return undefined;
  try {
    // The await has to stay inside the try: without it, a handler's rejected promise would pass by
    // the catch below. The path is cut before decoding, because the table's length counts the
    // encoded form: "sent/a%20b.png" gives the name "a b.png".
    return await found[2](request, world, decodeURIComponent(pathname.slice(found[1].length)));
  } catch (error) {
    // A refusal becomes a JSON answer with its own status. Any other error is passed on to the
    // caller.
    if (error instanceof Refused)
      return Response.json({ code: 0, message: error.message }, { status: error.code });
    throw error;
  }
}

/**
 * A missing field becomes empty text, which Number reads as 0; receiveWork relies on this for
 * activityId.
 */
const textOf = (form: FormData, name: string) => String(form.get(name) ?? '');

/** Takes a recording or a cover; the key of the form says what it belongs to. */
async function receiveFile(request: Request, world: World): Promise<Response> {
  const form = await request.formData();
  const file = form.get('file');
  // A missing field gives null and a plain text field a string; neither is a file, so both end
  // here.
  if (!(file instanceof Blob)) return new Response(null, { status: 400 });
  const key = textOf(form, 'key');
  const address = world.keep(file, key);
  // Holds the address of an older cover whose replacement arrives under this key. For other
  // uploads it is undefined, and the loop below changes no work.
  const replaced = world.replacedCovers.get(key);
  // endsWith allows the replaced address to have more in front, such as a host, than the work's
  // videoCover.
  for (const work of world.works) if (replaced?.endsWith(work.videoCover)) work.videoCover = address;
  return new Response(null, { status: 204 });
}

/** Takes a video with all that tells of the work. It is looked at first, so only its author sees it yet. */
async function receiveWork(request: Request, world: World): Promise<Response> {
  const { info, studentId } = world.child(request);
  const form = await request.formData();
  const file = form.get('file');
  if (!(file instanceof Blob)) throw new Refused('没有收到视频');
  // If the child's school is not in the list, both fields become empty text, so the work can still
  // be stored.
  const { institutionId = '', institutionName = '' } =
    schools.find((school) => school.institutionId === info.institutionId) ?? {};
  const videoTitle = textOf(form, 'videoTitle');
  const cover = textOf(form, 'imageInfo');
  // The fields that ordinary works and show works share. Without a sent cover, still makes one
  // from the title. State 0 keeps the work out of worksFor in video.ts, and "as const" keeps its
  // type at 0 instead of number.
  const common = {
    videoId: String(world.nextId()),
    videoSrc: world.keep(file),
    videoCover: cover ? world.keep(dataURLtoBlob(cover)) : still(videoTitle),
    videoTitle,
    description: textOf(form, 'description'),
    studentId,
    fullName: info.fullName || info.englishName,
    avatar: info.picture ?? '',
    institutionId,
    institutionName,
    publishTime: now(),
    state: 0 as const,
    heats: 0,
    likes: 0,
    comments: 0,
    pageviews: 0,
  };
  const tagIds = textOf(form, 'tagIds');
  // A number other than 0 marks a show work; ticketFor sends '0' for ordinary ones. Only a show
  // work reads tagIds as a single number.
  if (Number(textOf(form, 'activityId'))) {
    const tagId = Number(tagIds); // a child has one work in each stage
    // Drops just the work with both the same student and the same tag, so sending again for tag 39
    // replaces that one and leaves the child's work for tag 43.
    const others = world.showWorks.filter((work) => work.studentId !== studentId || work.tagId !== tagId);
    world.showWorks = [{ ...common, tagId, rank: 0, teacherCommented: false }, ...others];
  } else world.works.unshift({ ...common, videoType: 1, title: videoTitle, tagIds, liked: false, shares: 0 });
  return Response.json({ code: 1 });
}

async function lessonFile(_: Request, _world: World, name: string): Promise<Response> {
  // parseInt stops at the first character that is no digit, so "12.json" gives 12. An unknown
  // lesson gives an empty list, not a 404.
  const lesson = await packLesson(Number.parseInt(name, 10));
  return Response.json({ lessons: lesson ? [lesson] : [] });
}

/** The lesson of an application of the web learning app: "<folder>/<application>.json". */
async function bookLesson(_: Request, _world: World, name: string): Promise<Response> {
  // For "7/301.json" the part after the slash is "301.json", which gives 301. Without a slash
  // indexOf is -1, so the slice starts at 0 and the whole name is read.
  const lesson = await lessonFileOf(Number.parseInt(name.slice(name.indexOf('/') + 1), 10));
  return lesson ? Response.json(lesson) : new Response(null, { status: 404 });
}

/**
 * 302 is a temporary redirect, so a browser normally asks here again next time.
 */
const leadTo = (location: string) => new Response(null, { status: 302, headers: { location } });

function avatar(_: Request, _world: World, name: string): Response {
  return leadTo(face(name.includes('boy') ? 'boy' : 'girl'));
}

/**
 * Title and content go into the HTML unchanged. Callers must first pass text that came from a
 * request or a child through asText or escape.
 */
const page = (title: string, content: string) =>
  new Response(
    `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>body{font:16px/1.8 sans-serif;margin:48px 24px;text-align:center;color:#333}
button{font:inherit;width:100%;padding:10px;border:0;border-radius:24px;background:#30bee1;color:#fff}</style>
<h2>${title}</h2>${content}</html>`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );

/**
 * Its route is run through encodeURI in the table, because the pathname of a request is
 * percent-encoded and would not match the plain form.
 */
function aboutTeaching(): Response {
  const classroom = imageOf(
    {
      title: '走进课堂',
      line: '听、说、玩，一起学',
      place: 'sunset',
      things: ['school', 'boy-light', 'girl-light'],
    },
    750,
    400,
  );
  return page(
    '星芽英语教学理念',
    `<img src="${classroom}" alt="" style="width:100%;border-radius:16px">
<p>先听，再说，然后读和写：孩子们像学母语一样学英语。</p><p>每节课都有歌曲、故事和游戏，每天十分钟就够了。</p>`,
  );
}

/**
 * Turns "<" into "&#60;". All signs are replaced in one pass, so the "&" of a new code is not
 * encoded again. The quote is included because avatar stands inside an attribute.
 */
const asText = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

function aboutSchool({ url }: Request): Response {
  const id = new URL(url).searchParams.get('InstitutionId');
  // An unknown or missing id shows the first school, so the page always has content as long as
  // schools is not empty.
  const school = schools.find(({ institutionId }) => institutionId === id) ?? schools[0];
  return page(
    school.institutionName,
    `<img src="${school.institutionImage}" alt="" style="width:100%;max-width:640px;border-radius:16px">
<p>${school.city}${school.address}</p><p>带孩子来上一节免费的体验课吧！</p>`,
  );
}

/** Who has got on to the next stage of a talent show. */
function promotionList({ url }: Request, world: World): Response {
  // Only the presence counts: "?isStar=0" also asks for the final list.
  const isStar = new URL(url).searchParams.has('isStar');
  // State 1 is required, so a show work just received with state 0 is not named yet.
  const works = world.showWorks.filter(({ tagId, state }) => tagId === (isStar ? 43 : 39) && state === 1);
  // slice with undefined as its end keeps the whole list; the final list stops at 12 names.
  const rows = works.slice(0, isStar ? 12 : undefined).map(
    ({ avatar, fullName, institutionName }) =>
      `<li style="display:flex;align-items:center;gap:12px;padding:10px 0;border-bottom:1px solid #eee;text-align:left">
<img src="${asText(avatar)}" alt="" width="44" height="44" style="border-radius:50%"><b>${asText(fullName)}</b><small style="margin-left:auto">${asText(institutionName)}</small></li>`,
  );
  return page(
    isStar ? '表演之星总决赛名单' : '年度汇演复选晋级名单',
    `<ul style="padding:0;max-width:560px;margin:0 auto;list-style:none">${rows.join('')}</ul>`,
  );
}

/**
 * Removes signs instead of encoding them: "A-12<b>" becomes "A-12b". It suits ids, but would strip
 * spaces and Chinese characters from a name.
 */
const escape = (text: string) => text.replace(/[^\w-]/g, '');

function payPage({ url }: Request): Response {
  const { searchParams } = new URL(url);
  const service = searchParams.get('use') === 'ali' ? '支付宝' : '微信';
  // The form has no action, so it posts to the page's own address with the query included. That is
  // how orderId and use reach payOrder.
  return page(
    `${service}支付`,
    `<p>订单 ${escape(searchParams.get('orderId') ?? '')}</p><form method="post"><button>确认支付</button></form>`,
  );
}

/**
 * Looks through the orders of all children, since the pay page names an order and no child. Only
 * one with orderStatus 1 is handed to pay, with 1 for 'ali' and 2 for anything else, the same
 * split that payPage shows.
 */
function payOrder({ url }: Request, world: World): Response {
  const { searchParams } = new URL(url);
  for (const child of world.children)
    for (const order of child.orders)
      if (order.orderId === searchParams.get('orderId') && order.orderStatus === 1)
        pay(child, order, searchParams.get('use') === 'ali' ? 1 : 2);
  return page('支付成功', '<p>请回到星芽乐园查看订单。</p>');
}
