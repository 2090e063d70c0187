/*
 * Declares the calls about the signed-in child: profile, favourites, reservations, coins, classes
 * and exchange codes. Each entry joins a path, a function that names the caller's arguments, and a
 * reader for the answer. Some answers feed later calls: the `Id` from `isCollect` is what
 * `cancelCollect` takes, and the `id` of a listed lesson is what `classDetail` takes.
 */
import { del, get, gives, type Id, isTrue, mayGive, none, nothing, post, put, record } from '../calls.ts';

/** The signed-in child. */
export interface UserInfo {
  studentId: string;
  userName: string;
  fullName: string;
  englishName: string;
  picture?: string;
  /** 0 girl, 1 boy. */
  gender: 0 | 1;
  birthday?: string;
  guardian?: string;
  mobile?: string;
  /** A value of `ROLE_MAP`. */
  role: number;
  expiredAt?: string;
  institutionId?: string;
  isMiravoLearner: boolean;
  hasNewUserTask: boolean;
  unsetPassword: boolean;
  /** The child's ids in the sibling apps, when they are linked. */
  mlId?: string;
  pelloraId?: string;
  cardCount: number;
  orderCount: number;
  /** Days since the child began to learn here. */
  activityDays: number;
}

/**
 * Sent through `saveUserInfo` as a partial, so one field alone will do, such as gender 1.
 * `avatar`, `ageRange`, `englishLevel` and `location` are not fields of `UserInfo`, so a loaded
 * user doesn't fill this shape by itself.
 */
export interface Profile {
  avatar: string;
  fullName: string;
  englishName: string;
  gender: 0 | 1;
  birthday: string;
  guardian: string;
  ageRange: number;
  englishLevel: number;
  location: string;
}

/** 1 picture book, 2 course, 3 school. */
export type FavouriteType = 1 | 2 | 3;

/**
 * Carries no type of its own: `getFavorite` asks for one type at a time, so the caller must
 * remember which.
 */
export interface Favourite {
  id: number;
  favoritesProductId: string;
  favoritesName: string;
  favoritesDescription: string;
  coverUrl: string;
}

/**
 * The type belongs with the product id, since `isCollect` looks a thing up by both.
 */
export interface NewFavourite {
  userId?: string;
  favoritesType: FavouriteType;
  favoritesName: string;
  favoritesProductId: Id;
  coverUrl?: string;
  favoritesDescription?: string;
}

export interface Reservation {
  institutionId: string;
  visitorName: string;
  phone: string;
  age: number;
  remark: string;
}

/**
 * Holds codes, not words. The name maps have text keys, but a `CoinsType` of 3 still finds the key
 * "3", because JavaScript turns number keys into text; an unlisted code finds undefined.
 */
export interface CoinEntry {
  /** A key of the coin settings' `coinsType`. */
  CoinsType: number;
  Coins: number;
  /** A key of the coin settings' `productId`. */
  ProductId: number;
  Date: string;
}

export interface ChildClass {
  className: string;
  classId: string;
}

/**
 * Names neither day nor class; both are arguments of `getSchedule`, whose three parameters are all
 * strings, so the compiler won't notice swapped ones.
 */
export interface TimetableLesson {
  classTime: string;
  teacher: string;
  content: string;
  classRoom: string;
}

export interface ClassLesson {
  id: number;
  className: string;
  date: string;
  classTime: string;
  /** Lessons that it used up. */
  courses: number;
}

/**
 * Without the `id`, the caller has to keep the one it asked with.
 */
export interface ClassLessonDetail extends Omit<ClassLesson, 'id'> {
  content: string;
  beginTime: string;
  endTime: string;
  signer: string;
}

export interface ClassEvent {
  className: string;
  date: string;
  eventName: string;
  remark: string;
}

/**
 * `myClassRecord` takes no page; `myAllClassRecord` and `myClassEvents` bring the same kinds of
 * entries page by page.
 */
export interface LessonSummary {
  total: number;
  balance: number;
  consumed: number;
  leave: number;
  makeup: number;
  canMakeup: number;
  truant: number;
  records: ClassLesson[];
  events: ClassEvent[];
}

/** An empty `ClassId` asks for all classes. */
interface ClassFilter {
  StudentId?: string;
  ClassId?: string;
}

/**
 * Leads to a `DirectOrder`: the code goes there as `codeId`, and the chosen school as
 * `institutionId`.
 */
export interface ExchangeCode {
  specificationId: number;
  /** The goods are sent to an address; else they are handed out at one of the schools. */
  isHeadquarters: boolean;
  institutions: { institutionId: string; institutionName: string; address: string }[];
}

/**
 * Defaults fill in only for undefined, not for null: `getFavorite(2)` asks for type 2, page 1, 20
 * entries. `isCollect` reads its answer with `mayGive`, as null is an ordinary answer there.
 */
export const user = {
  getUserInfo: get('user/info', none, gives<UserInfo>('studentId')),
  saveUserInfo: post('user/save', record<Partial<Profile>>, nothing, { errorModal: true }),
  uploadAvatar: post('user/avatar/upload', (base64Code: string) => ({ base64Code }), gives<string>()),
  presignedurl: get('user/s3/presignedurl', (type = 1) => ({ type }), gives<string>()),
  /** `Id` is the favourite's own id; without one the thing is no favourite. */
  isCollect: get(
    'user/favorite/:type/:id',
    (type: FavouriteType, id: Id) => ({ type, id }),
    mayGive<{ Id?: number } | null>(),
  ),
  collect: put('user/favorite', record<NewFavourite>, gives<number>()),
  cancelCollect: del('user/favorite/:id', (id: Id) => ({ id }), isTrue),
  getFavorite: get(
    'user/favorite',
    (type: FavouriteType, pageIndex = 1, pageSize = 20) => ({ type, pageIndex, pageSize }),
    gives<Favourite[]>('length'),
  ),
  openBook: post('user/openBook/:specificationId', (specificationId: Id) => ({ specificationId }), nothing, {
    background: true,
  }),
  reserve: put('user/reserve', record<Reservation>, nothing),
  getAgreement: get('user/protocol/:id', (id: string) => ({ id }), gives<{ content: string }>('content')),
  getCoins: get('user/CoinsInfo', none, gives<{ Coins: number }>('Coins'), { base: 'XY2' }),
  getCoinsGroupList: get(
    'user/CoinsGroupList',
    /** `CoinsCategory`: 1 income, 2 spending. */
    record<{ CoinsCategory: 1 | 2; StudentId?: string; PageIndex: number; PageSize: number }>,
    gives<CoinEntry[]>('length'),
    { base: 'XY2' },
  ),
  getMyClass: get('user/class', none, gives<ChildClass[]>('length')),
  getSchedule: get(
    'user/schedule',
    (StudentId: string, ClassId: string, Date: string) => ({ StudentId, ClassId, Date }),
    gives<TimetableLesson[]>('length'),
  ),
  myClassRecord: get('user/lesson/summary', record<ClassFilter>, gives<LessonSummary>('records', 'events')),
  myAllClassRecord: get(
    'user/lessons',
    record<ClassFilter & { PageIndex: number; PageSize: number }>,
    gives<ClassLesson[]>('length'),
  ),
  myClassEvents: get(
    'user/events',
    record<ClassFilter & { PageIndex: number; PageSize: number }>,
    gives<ClassEvent[]>('length'),
  ),
  classDetail: get('user/lesson/:id', (id: Id) => ({ id }), gives<ClassLessonDetail>('className')),
  getGoodsExchangeCode: get(
    'user/GoodsExchangeCode/:codeId',
    (codeId: string) => ({ codeId }),
    gives<ExchangeCode>('specificationId', 'institutions'),
  ),
};
