/*
 * Answers the calls about a child's profile, favourites, coins and classes, and those about
 * schools. Handlers find the child through the world and the request and change that child in
 * place, so later calls see the change. Class records are not kept anywhere: small functions build
 * them anew at each call, and the record lists stay empty unless the child's info has
 * isMiravoLearner set. Bad input is refused by throwing Refused, and long lists are filtered first
 * and then cut with pageOf.
 */
import dayjs from 'dayjs';
import type { institution as schoolCalls } from '#shell/lib/api/contract/institution';
import type { user as calls } from '#shell/lib/api/contract/user';
import type { ClassEvent, ClassLesson, LessonSummary } from '#shell/lib/api/user';
import { dataURLtoBlob } from '#shell/lib/helpers';
import { pageOf } from '../lists.ts';
import { Answered, type Handlers, Refused } from '../serve.ts';
import type { World } from '../world/index.ts';
import { onDay } from '../world/time.ts';
import { distanceTo, schools } from '../world/schools.ts';

/**
 * Order and number matter: lessons() and getSchedule choose a class with i % 2, so a third entry
 * would never be chosen.
 */
const classes = [
  { classId: '301', className: '启蒙B班' },
  { classId: '302', className: '周日绘本阅读班' },
];
/**
 * Chosen by a number modulo the length. Adding an entry shifts which content a lesson shows.
 */
const contents = ['自然拼读：短元音 a', '绘本共读 The Red Car', '口语练习：介绍家人', '复习与小测验'];

/** Lessons of the last weeks, the latest first. */
const lessons = (): ClassLesson[] =>
  Array.from({ length: 14 }, (_, i) => ({
    id: 400 + i,
    className: classes[i % 2].className,
    date: onDay(-2 - i * 4).slice(0, 10),
    classTime: i % 2 ? '14:00-15:00' : '10:00-11:00',
    courses: 1,
  }));
/**
 * className must equal a name in classes exactly, because ofClass turns the id into a name and
 * compares names.
 */
const events = (): ClassEvent[] => [
  { className: '启蒙B班', date: onDay(-12).slice(0, 10), eventName: '请假', remark: '感冒，已安排补课' },
  { className: '启蒙B班', date: onDay(-40).slice(0, 10), eventName: '升班', remark: '由启蒙A班升入启蒙B班' },
];

/** Of a child that goes to no school. */
const noLessons: LessonSummary = {
  total: 0,
  balance: 0,
  consumed: 0,
  leave: 0,
  makeup: 0,
  canMakeup: 0,
  truant: 0,
  records: [],
  events: [],
};

/** An empty id means all classes. */
const ofClass = <Row extends { className: string }>(rows: Row[], id = '') =>
  rows.filter(
    ({ className }) => !id || className === classes.find(({ classId }) => classId === id)?.className,
  );

/**
 * The key is the agreement's id. getAgreement puts these strings into HTML as they stand, so a "<"
 * here would be read as markup.
 */
const documents: Record<string, [title: string, ...paragraphs: string[]]> = {
  '1b8585b5-7e8a-4988-bff5-fe653ca5b5de': [
    '用户协议',
    '欢迎使用星芽乐园。请您和孩子一起阅读以下内容，继续使用即表示同意本协议。',
    '一、账号由家长注册和保管，请不要把密码和验证码告诉他人。',
    '二、课程和绘本仅供孩子个人学习使用。',
    '三、发布作品前请取得家长同意，并遵守社区规范。',
  ],
  '23314f21-c010-41d1-aef4-a507d59560b6': [
    '隐私政策',
    '我们重视孩子的个人信息，只收集提供服务所必需的内容。',
    '一、录音用于口语测评，作品发布后其他用户可以看到。',
    '二、您可以随时查看、更正资料，或者注销账号。',
  ],
  'c5998266-3244-47c1-bc24-4fd0627b2b65': [
    '注销协议',
    '注销后，账号内的课程、绘本、星芽币和作品将无法恢复。',
    '请确认没有未完成的订单和正在进行的课程。',
  ],
};

export const user: Handlers<typeof calls, World> = {
  // Both counts are taken at the time of the call, so nothing else has to keep them in step with
  // the cart and the orders.
  getUserInfo(_, world, request) {
    const child = world.child(request);
    return { ...child.info, cardCount: child.cart.length, orderCount: child.orders.length };
  },
  saveUserInfo(profile, world, request) {
    // A missing or empty name skips this test. "Mary-Ann" passes, while "Tom2" is refused before
    // anything is saved.
    if (profile.englishName && !/^[a-z .'-]+$/i.test(profile.englishName))
      throw new Refused('英文名只能包含英文字母');
    world.child(request).save(profile);
  },
  uploadAvatar({ base64Code }, world, request) {
    const { info } = world.child(request);
    // Tested before decoding and keeping, so a refused picture leaves the old one in place.
    if (!base64Code.startsWith('data:image/')) throw new Refused('图片格式不正确');
    info.picture = world.keep(dataURLtoBlob(base64Code));
    return info.picture;
  },
  presignedurl: () => '/api/files/upload',
  // The stored type is turned into text to match the parameter. With no child, or no match, the
  // answer is null.
  isCollect({ type, id }, world, request) {
    const found = world
      .visitor(request)
      ?.favourites.find((one) => one.favoritesProductId === id && String(one.favoritesType) === type);
    return found ? { Id: found.id } : null;
  },
  collect(
    { favoritesProductId, favoritesType, favoritesName, favoritesDescription = '', coverUrl = '' },
    world,
    request,
  ) {
    const id = world.nextId();
    // The newest goes first, and getFavorite keeps that order. The product id is stored as text
    // because isCollect compares it with ===.
    world.child(request).favourites.unshift({
      id,
      favoritesType,
      favoritesProductId: String(favoritesProductId),
      favoritesName,
      favoritesDescription,
      coverUrl,
    });
    return id;
  },
  // Expects the id of the favourite itself, as collect and isCollect return it, not the product's
  // id. An unknown id removes nothing and still gives true.
  cancelCollect({ id }, world, request) {
    const child = world.child(request);
    child.favourites = child.favourites.filter((one) => String(one.id) !== id);
    return true;
  },
  getFavorite({ type, pageIndex, pageSize }, world, request) {
    const rows = world.child(request).favourites.filter((one) => String(one.favoritesType) === type);
    return pageOf(rows, pageIndex, pageSize);
  },
  openBook({ specificationId }, world, request) {
    const child = world.visitor(request);
    // A Set keeps the first place of a repeated value, so a book opened again moves to the front:
    // opening 7 with [5, 7] viewed gives [7, 5].
    if (child) child.viewed = [...new Set([Number(specificationId), ...child.viewed])];
  },
  reserve: ({ visitorName }) =>
    new Answered(undefined, { message: `${visitorName}，预约成功，校区老师会尽快与您联系` }),
  getAgreement({ id }) {
    // An unknown id falls back to an empty list, which leaves title undefined and leads to the
    // refusal below.
    const [title, ...paragraphs] = documents[id] ?? [];
    if (!title) throw new Refused('没有找到该协议');
    return { content: `<h3>${title}</h3>${paragraphs.map((text) => `<p>${text}</p>`).join('')}` };
  },
  getCoins: (_, world, request) => ({ Coins: world.child(request).coins }),
  getCoinsGroupList({ CoinsCategory, PageIndex, PageSize }, world, request) {
    // Reads as (Coins > 0) === (category is '1'), since > binds tighter than ===. Category '1'
    // keeps the gains; any other value keeps the rest.
    const rows = world
      .child(request)
      .coinEntries.filter(({ Coins }) => Coins > 0 === (CoinsCategory === '1'));
    // The sign has done its work in the filter, so a spending of -30 is shown as 30. Rows are
    // copied to leave the stored sign alone.
    return pageOf(
      rows.map((row) => ({ ...row, Coins: Math.abs(row.Coins) })),
      PageIndex,
      PageSize,
    );
  },
  getMyClass: (_, world, request) => (world.child(request).info.isMiravoLearner ? classes : []),
  getSchedule({ ClassId, Date }) {
    // Keys are weekdays with Sunday as 0, and values index the times and teachers below. Saturday
    // (6) has slots 0 and 2, both even, so both belong to class 301.
    const lessonsOfDay: Record<number, number[]> = { 0: [1], 1: [0], 3: [0], 6: [0, 2] };
    const ofDay = lessonsOfDay[dayjs(Date).day()] ?? [];
    // Without a ClassId all slots of the day stay. The content turns with the day of the month:
    // slot 2 on the 14th takes (14 + 2) % 4 = 0, the first of contents.
    return ofDay
      .filter((i) => !ClassId || classes[i % 2].classId === ClassId)
      .map((i) => ({
        classTime: ['10:00-11:00', '14:00-15:00', '16:00-17:00'][i],
        teacher: ['周老师', 'Ms. Grace', '李老师'][i],
        content: contents[(dayjs(Date).date() + i) % contents.length],
        classRoom: `${i + 1}号教室`,
      }));
  },
  myClassRecord({ ClassId }, world, request) {
    if (!world.child(request).info.isMiravoLearner) return noLessons;
    // The figures are the same for each class, and balance and consumed must add up to total (31 +
    // 29 = 60). Only the two lists follow ClassId, cut to three after filtering.
    return {
      total: 60,
      balance: 31,
      consumed: 29,
      leave: 2,
      makeup: 1,
      canMakeup: 4,
      truant: 0,
      records: ofClass(lessons(), ClassId).slice(0, 3),
      events: ofClass(events(), ClassId).slice(0, 3),
    };
  },
  // A child who is no learner gets an empty page, not a refusal.
  myAllClassRecord({ ClassId, PageIndex, PageSize }, world, request) {
    const rows = world.child(request).info.isMiravoLearner ? lessons() : [];
    return pageOf(ofClass(rows, ClassId), PageIndex, PageSize);
  },
  myClassEvents({ ClassId, PageIndex, PageSize }, world, request) {
    const rows = world.child(request).info.isMiravoLearner ? events() : [];
    return pageOf(ofClass(rows, ClassId), PageIndex, PageSize);
  },
  // Works on a rebuilt list whose ids run from 400 to 413. Lesson 405 takes contents[405 % 4], the
  // second entry, and its "14:00-15:00" is split into beginTime and endTime. The id itself is left
  // out of the answer.
  classDetail({ id }) {
    const lesson = lessons().find((one) => String(one.id) === id);
    if (!lesson) throw new Refused('没有找到该课次');
    const [beginTime, endTime] = lesson.classTime.split('-');
    const { id: number, ...shown } = lesson;
    return { ...shown, content: contents[number % contents.length], beginTime, endTime, signer: '周老师' };
  },
  getGoodsExchangeCode({ codeId }) {
    // At least one more character must follow XY, in either case: "xyh12" passes and counts as
    // headquarters, "XY" alone is refused.
    if (!/^XY\w+$/i.test(codeId)) throw new Refused('兑换码无效');
    return {
      specificationId: 901,
      isHeadquarters: codeId.toUpperCase().startsWith('XYH'),
      institutions: schools.slice(0, 3),
    };
  },
};

export const institution: Handlers<typeof schoolCalls, World> = {
  getInstitutionList({ City, Longitude, Latitude, Limit, PageIndex }) {
    // An empty City matches all schools. Sorting comes before paging, so the nearest schools are
    // on the first page, and the copies keep distance out of the shared list.
    const near = schools
      .filter(({ city }) => city.startsWith(City))
      .map((school) => ({ ...school, distance: distanceTo(school, Number(Longitude), Number(Latitude)) }))
      .toSorted((a, b) => a.distance - b.distance);
    return pageOf(near, PageIndex, Limit);
  },
  getInstitutionDetail({ id }) {
    const school = schools.find(({ institutionId }) => institutionId === id);
    if (!school) throw new Refused('没有找到该学校');
    return school;
  },
  // Accepts the location and keeps nothing of it.
  postLocation() {},
};
