import { get, gives, type Id, none, nothing, post, record } from '../calls.ts';

/** A course, a picture book or another thing that can be bought, in one specification. */
export interface Goods {
  specificationId: number;
  goodsName: string;
  goodsDescription: string;
  /** Text with mark-up. */
  goodsDetails: string;
  specification: string;
  stock: number;
  coverImgUrl: string;
  /** Pictures, joined by commas. */
  mainImgUrl: string;
  sharingImgUrl: string;
  originalPrice: number;
  memberPrice: number;
  nonMemberPrice: number;
  expressPrice: number;
  /** The student may use it already. */
  canUsed: boolean;
  isLimitFree: boolean;
  /** 0 for ever, above 0 that many months, -1 until `effectiveTimeEnd`. */
  effectiveTimeType: number;
  effectiveTimeEnd?: string;
}

export type CourseCard = Pick<Goods, 'specificationId' | 'coverImgUrl' | 'goodsName' | 'goodsDescription'>;

export interface Course extends Goods {
  /** 2: learnt elsewhere, in the learning app or at a school. Else its episodes are watched on its own page. */
  goodsAttribute: number;
  /** 2: priced by the school. */
  chargeType: number;
  /** A value of `PRODUCT_TYPE`. */
  erpProductId?: number;
  /** Episodes that everybody may watch, counted from the first. */
  freeCourseCount: number;
  isPrivate: boolean;
  /** 2: can't be ordered at once. */
  tag: number;
  ageRange: string;
  /** Percent of the parents who recommend it. */
  recommendations: number;
  purchasersNumber: number;
  learningQuantity: number;
  seriesCourses: CourseCard[];
  relativeCourses: CourseCard[];
}

export interface GoodsPage {
  totalPage: number;
  data: (Course & { isVideo: boolean })[];
}

const bySpecification = (specificationId: Id) => ({ specificationId });

export const goods = {
  getGoodsList: get(
    'Goods/VirtualGoodsList',
    /** `pageCount` is the number of the page. */
    record<{ pageSize: number; pageCount: number; goodCategoryId: Id }>,
    gives<GoodsPage>('data'),
  ),
  getGoods: get(
    'Goods/goodsInfo/:specificationId',
    bySpecification,
    gives<Course>('specificationId', 'goodsName'),
  ),
  getExchangeGoodsDetail: get(
    'Goods/ExchangeGoods/:specificationId',
    bySpecification,
    gives<Goods>('specificationId', 'goodsName'),
  ),
  getCategory: get(
    'Goods/Category?:random',
    (parentCategoryId: Id) => ({ parentCategoryId, random: Math.random() }),
    gives<{ categoryId: number; categoryName: string }[]>('length'),
  ),
  getPurchased: get('Goods/Purchased/SpecificationIds', none, gives<number[]>('length')),
  shareGoods: post(
    'Goods/Share/:id',
    (specificationId: Id) => ({ id: specificationId, specificationId }),
    nothing,
    { background: true },
  ),
};
