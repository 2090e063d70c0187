/*
 * Turns a short table of schools into full records, with pictures, texts and labels that are
 * partly shared and partly chosen by the place in the table, and measures how far a school is from
 * a given point. The records are built once at load. Other modules pick schools by index, so the
 * order of the rows matters.
 */
import type { School } from '#shell/lib/api/institution';
import { image, imageOf } from './media.ts';

/**
 * The location is "longitude,latitude" in degrees, in that order; distanceTo depends on it.
 */
type Row = [id: string, name: string, province: string, city: string, address: string, location: string];

const rows: Row[] = [
  ['1001', '星芽英语徐汇校区', '上海市', '上海市', '徐汇区星辰路88号3楼', '121.4365,31.1886'],
  ['1002', '星芽英语静安校区', '上海市', '上海市', '静安区梧桐里12号2楼', '121.4480,31.2290'],
  ['1003', '星芽英语浦东校区', '上海市', '上海市', '浦东新区银杏大道506号B座', '121.5440,31.2210'],
  ['1004', '星芽英语闵行校区', '上海市', '上海市', '闵行区七彩广场4楼', '121.3810,31.1120'],
  ['1005', '星芽英语海淀校区', '北京市', '北京市', '海淀区新学街21号1楼', '116.3100,39.9590'],
  ['1006', '星芽英语西湖校区', '浙江省', '杭州市', '西湖区青竹路9号', '120.1300,30.2590'],
];

/**
 * Used in turn: the fifth school gets the first building again.
 */
const buildings = [
  { place: 'meadow', things: ['school', 'deciduous-tree', 'bus'] },
  { place: 'garden', things: ['house-with-garden', 'girl-light', 'boy-light'] },
  { place: 'blue', things: ['school', 'books', 'red-apple'] },
  { place: 'sunset', things: ['castle', 'boy-light', 'deciduous-tree'] },
];

/**
 * The texts are put in as markup, unescaped, which is what lets the <strong> in them work.
 */
const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');

/**
 * The slice of the labels leaves both to the first, third and fifth school and only the first
 * label to the others: for i = 0 it ends at 1 + 1 = 2, for i = 1 at 1 + 0 = 1.
 */
export const schools: School[] = rows.map(
  ([institutionId, institutionName, province, city, address, location], i) => ({
    institutionId,
    institutionName,
    institutionImage: imageOf({ title: '', line: '', ...buildings[i % buildings.length] }, 750, 420),
    province,
    city,
    address,
    workingHour: '周三至周五 13:00-20:30，周六、周日 9:00-18:00',
    mobile: `0${province === '北京市' ? '10' : '21'}-5550010${i}`,
    location,
    qrCode: image('qr-code', 300, 300),
    sharingImgUrl: image('schoolBg', 400, 320),
    introduction: {
      teacherInfo: paragraphs(
        '每班不超过十二名学员，由一名中教老师和一名外教老师共同授课。',
        '<strong>教学主管 周老师</strong>：八年少儿英语教学经验，擅长自然拼读和绘本阅读。',
        '<strong>外教 Ms. Grace</strong>：来自英国，喜欢用歌曲和戏剧带孩子开口说英语。',
      ),
      enrollmentInfo: paragraphs(
        '秋季班招生对象：4至10岁的小朋友，入学前有一次免费的水平测评。',
        '启蒙班每周两次课，每次60分钟；进阶班每周两次课，每次90分钟。',
      ),
    },
    labels: [
      { tag: '免费试听', detail: '新学员可预约一节45分钟的试听课', discountPrice: 0, originalPrice: 99 },
      {
        tag: '早鸟优惠',
        detail: '本月报名启蒙班，赠送绘本礼盒一份',
        discountPrice: 3980,
        originalPrice: 4580,
      },
    ].slice(0, 1 + ((i + 1) % 2)),
    hasClassSchedule: true,
  }),
);

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres between a school and a place. */
export function distanceTo({ location }: School, longitude: number, latitude: number): number {
  // The sines and cosines below take radians, so both points are converted first. A location that
  // isn't two numbers makes the result NaN.
  const [x, y] = location.split(',').map((value) => radians(Number(value)));
  const [x0, y0] = [radians(longitude), radians(latitude)];
  // The haversine formula: y is the latitude, and the two cosines shrink the east-west part
  // towards the poles.
  const a = Math.sin((y - y0) / 2) ** 2 + Math.cos(y) * Math.cos(y0) * Math.sin((x - x0) / 2) ** 2;
  // 6,371,000 is the mean radius of the earth in metres. Two points one degree of latitude apart,
  // on the same longitude, come out as 111,195.
  return Math.round(2 * 6_371_000 * Math.asin(Math.sqrt(a)));
}
