/*
 * Keeps an account in memory with all that belongs to it, and builds two kinds: `newcomer` for a
 * fresh registration and `hannah` with a filled history. Both start from `blank` and then set
 * fields of the new `Child`. Afterwards coins go through `earn`, which keeps the balance and its
 * list of entries in step. The object itself is the key under which learning/state.ts keeps its
 * `Learning`, so a new `Child` for the same account would start that part afresh.
 */
import { settings } from '#settings';
import type { ClockResult, NewUserTask } from '#shell/lib/api/clockin';
import type { ActivityReward } from '#shell/lib/api/contract/hosts';
import type { Message, News } from '#shell/lib/api/message';
import type { Address, CartLine } from '#shell/lib/api/order';
import type { CoinEntry, Favourite, FavouriteType, Profile, UserInfo } from '#shell/lib/api/user';
import { face, image, imageOf } from './media.ts';
import type { StoredOrder } from './orders.ts';
import { minutesAgo, now, onDay } from './time.ts';

/** A day on which the child has read its sentences. */
export interface ClockIn {
  id: number;
  date: string;
  score: number;
  rewardType: ClockResult['rewardType'];
  rewardNum: number;
  receivedReward: boolean;
  resourceId: number;
}

/** An account, and all that belongs to it alone. */
export class Child {
  password?: string;
  /** Identities of WeChat and Apple with which it can sign in. */
  identities: string[] = [];
  /**
   * `newcomer` turns this off, and `save` turns it on again once an English name is given.
   */
  finishedRegister = true;
  coins = 0;
  coinEntries: CoinEntry[] = [];
  favourites: (Favourite & { favoritesType: FavouriteType })[] = [];
  /** Specification ids. */
  bought = new Set<number>();
  viewed: number[] = [];
  addresses: Address[] = [];
  cart: CartLine[] = [];
  orders: StoredOrder[] = [];
  /** Codes that were exchanged for goods. */
  usedCodes = new Set<string>();
  clockIns: ClockIn[] = [];
  newUserTasks: NewUserTask[] = [];
  messages: Message[] = [];
  news: News[] = [];
  /** Works and comments that it likes. */
  likes = new Set<string>();
  /** Links of each course pack that it has finished. */
  packProgress = new Map<number, number>([[1, 4]]);
  /** What each report of an island activity has brought, by its text: one that comes again counts once. */
  readonly reports = new Map<string, { code: number; result: ActivityReward }>();
  /** Signed up for a talent show, by its id. */
  signedUp = new Map<number, 0 | 1>();
  readonly grades = new Map<number, number>();
  /** What it has been told once: its certificates and the stages that it has reached. */
  readonly told = new Set<string>();

  /**
   * `info` can't be replaced, but its fields change: `save` writes into this very object.
   */
  constructor(readonly info: UserInfo) {}

  get studentId(): string {
    return this.info.studentId;
  }

  /**
   * Books coins, with a negative number for spending, and puts the entry in front so that the
   * newest comes first. The balance is not checked here: callers that spend compare it beforehand,
   * as `pay` in learning/pet.ts does.
   */
  earn(CoinsType: number, Coins: number, ProductId = 3): void {
    this.coins += Coins;
    this.coinEntries.unshift({ CoinsType, Coins, ProductId, Date: now().replace('T', ' ') });
  }

  save({ avatar, gender, ...profile }: Partial<Profile>): void {
    const { fullName, englishName, birthday, guardian } = profile;
    // Only these six fields are taken over, and `avatar` is stored as `picture`.
    const changes = { picture: avatar, gender, fullName, englishName, birthday, guardian };
    // A field that is undefined keeps its old value; an empty text counts as given and overwrites
    // it.
    const given = Object.entries(changes).filter(([, value]) => value !== undefined);
    Object.assign(this.info, Object.fromEntries(given));
    // An empty English name is stored too, but does not finish the registration.
    if (englishName) this.finishedRegister = true;
  }
}

/**
 * The fields that both kinds of account start with. Without a mobile number the student id also
 * serves as `userName`.
 */
const blank = (studentId: string, mobile: string | undefined): UserInfo => ({
  studentId,
  userName: mobile ?? studentId,
  fullName: '',
  englishName: '',
  gender: 0,
  mobile,
  role: 1,
  isMiravoLearner: false,
  hasNewUserTask: true,
  unsetPassword: true,
  cardCount: 0,
  orderCount: 0,
  activityDays: 1,
});

/** Somebody who has just registered. */
export function newcomer(studentId: string, mobile?: string): Child {
  const child = new Child(blank(studentId, mobile));
  child.finishedRegister = false;
  // The field starts with four finished links in pack 1, which a new account must not have.
  child.packProgress.clear();
  // Goes through `earn`, so the 200 coins also appear as the first entry.
  child.earn(5, 200);
  // The ids stay apart between children: student 20001 gets 200011 to 200013. This needs a student
  // id made of digits. Only the first day starts with state 1.
  child.newUserTasks = [1, 2, 3].map((dayIndex) => ({
    id: Number(studentId) * 10 + dayIndex,
    dayIndex,
    state: dayIndex === 1 ? 1 : 0,
    received: false,
  }));
  return child;
}

/** The child whose account the demo server tells at its start. */
export function hannah(mobile: string, password: string): Child {
  // The spread comes first, so that the fields after it win over those of `blank`; `gender`,
  // `cardCount` and `orderCount` stay as they are there.
  const child = new Child({
    ...blank('20001', mobile),
    fullName: '林小禾',
    englishName: 'hannah',
    picture: face('panda'),
    birthday: onDay(-6 * 365 - 130, '00:00:00'),
    guardian: '妈妈',
    role: 2,
    expiredAt: onDay(210, '23:59:59'),
    institutionId: '1001',
    isMiravoLearner: true,
    hasNewUserTask: false,
    unsetPassword: false,
    activityDays: 127,
  });
  child.password = password;
  child.identities = [settings.inBrowser.wechat.openId]; // what the browser's stand-in for WeChat says
  // Set directly and not through `earn`: the four entries below add up to -85, so they are only
  // the latest part of a longer history.
  child.coins = 368;
  // Newest first, as `earn` would leave them. The last one has the same coins and time as the
  // exchange that learning/state.ts starts with, so change both together.
  child.coinEntries = [
    { CoinsType: 1, Coins: 5, ProductId: 3, Date: minutesAgo(40).replace('T', ' ') },
    { CoinsType: 2, Coins: 10, ProductId: 3, Date: onDay(-1, '19:40:00').replace('T', ' ') },
    { CoinsType: 3, Coins: 20, ProductId: 3, Date: onDay(-3, '20:05:00').replace('T', ' ') },
    { CoinsType: 11, Coins: -120, ProductId: 3, Date: onDay(-9, '12:30:00').replace('T', ' ') },
  ];
  child.bought = new Set([201, 203, 205, 77, 83]);
  child.viewed = [95, 201, 301, 110, 207];
  child.favourites = [
    {
      id: 1,
      favoritesType: 2,
      favoritesProductId: '202',
      favoritesName: '拼读进阶：长元音',
      favoritesDescription: '认识会发自己名字的元音，读懂更多单词。',
      coverUrl: image('rainbow', 480, 360),
    },
  ];
  child.addresses = [
    {
      id: 1,
      userId: '20001',
      addressee: '林女士',
      phone: '13800000001',
      province: '上海市',
      city: '上海市',
      region: '徐汇区',
      street: '',
      address: '星辰路66弄8号501室',
      isDefault: true,
    },
    {
      id: 2,
      userId: '20001',
      addressee: '林先生',
      phone: '13800000002',
      province: '浙江省',
      city: '杭州市',
      region: '西湖区',
      street: '',
      address: '青竹路20号2单元302室',
      isDefault: false,
    },
  ];
  // Oldest first, with gaps at -6 and -4. Each third one, days -7 and -2, has reward type 2 with
  // 1, the others type 0 with 5. Scores climb from 78 to 96, and only yesterday's reward is still
  // to be received.
  child.clockIns = [-9, -8, -7, -5, -3, -2, -1].map((day, i) => ({
    id: 7001 + i,
    date: onDay(day).slice(0, 10),
    score: 78 + i * 3,
    rewardType: i % 3 === 2 ? 2 : 0,
    rewardNum: i % 3 === 2 ? 1 : 5,
    receivedReward: i < 6,
    resourceId: 601 + (i % 3),
  }));
  // `as const` keeps each row a tuple with its exact values, so that `type` stays a literal and
  // each column keeps its own type. The last column is the age in minutes: 26 * 60 is 26 hours.
  // Rows run from new to old, and the first two are unread.
  child.messages = (
    [
      [1, undefined, '上课提醒', '本周六上午10:00有一节启蒙B班的课，请提前十分钟到校。', 45],
      [3, '202', '新课上线', '《拼读进阶：长元音》更新了第三课，快去看看吧。', 26 * 60],
      [4, '110', '绘本推荐', '这周一起读《A Trip to the Moon》，和火箭一起出发！', 50 * 60],
      [2, undefined, '订单已发货', '您购买的“绘本套装：动物朋友”已经寄出。', 76 * 60],
    ] as const
  ).map(([type, key, title, content, minutes], i) => ({
    id: i + 1,
    type,
    key,
    title,
    content,
    createTime: minutesAgo(minutes),
    read: i > 1,
  }));
  // These are 90, 790, 1490 and 2190 minutes old, and only the newest is unread. All four belong
  // to the same video and share its cover.
  child.news = (
    [
      [1, '陈一诺', 'rabbit', ''],
      [3, '王梓轩', 'tiger', '你读得真好听！'],
      [2, '赵雨桐', 'cat', ''],
      [4, '孙浩然', 'dog', '我也喜欢这本绘本。'],
    ] as const
  ).map(([type, fans, avatar, content], i) => ({
    id: i + 1,
    type,
    videoId: '1009',
    fans,
    avatar: face(avatar),
    content,
    cover: imageOf(
      { title: '', line: '', place: 'pink', things: ['girl-light', 'red-heart', 'cat'] },
      480,
      360,
    ),
    createTime: minutesAgo(90 + i * 700),
    read: i > 0,
  }));
  return child;
}
