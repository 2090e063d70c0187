/*
 * Brings courses, extension items, gifts, picture books and mall goods into one map of offers, so
 * that an order can be priced without knowing which catalogue a thing came from. The map is filled
 * once, when the module loads, and the orders made from it hold the same offer objects.
 */
import { books } from './books.ts';
import { courses, extensionItems, gifts } from './goods.ts';
import { mallGoods } from './mall.ts';

/** What can be ordered, whatever kind of goods it is. */
export interface Offer {
  specificationId: number;
  name: string;
  specification: string;
  coverImgUrl: string;
  coins: number;
  memberPrice: number;
  normalPrice: number;
  originalPrice: number;
  expressPrice: number;
  stock: number;
  /** Nothing is sent: a course, a book to read here, a voucher. */
  isVirtual: boolean;
}

/**
 * Being in this list is what makes goods virtual below; a gift that had the specificationId of one
 * of them would count as virtual too.
 */
const virtual = [...courses, ...extensionItems];

/**
 * The catalogues share one range of ids: of two entries with the same id, the later replaces the
 * earlier. Mall goods can be found by their own id, which stands for their first specification,
 * and by the id of each specification. Goods 10 with specifications 101 and 102 give the keys 10,
 * 101 and 102, and 10 costs what 101 costs.
 */
export const offers = new Map<number, Offer>(
  [
    ...[...virtual, ...gifts].map((goods) => ({
      specificationId: goods.specificationId,
      name: goods.goodsName,
      specification: goods.specification,
      coverImgUrl: goods.coverImgUrl,
      coins: 0,
      memberPrice: goods.memberPrice,
      normalPrice: goods.nonMemberPrice,
      originalPrice: goods.originalPrice,
      expressPrice: goods.expressPrice,
      stock: goods.stock,
      isVirtual: virtual.some(({ specificationId }) => specificationId === goods.specificationId),
    })),
    ...books.map((book) => ({
      specificationId: book.id,
      name: book.bookName,
      specification: '电子绘本',
      coverImgUrl: book.coverUrl,
      coins: 0,
      memberPrice: book.memberPrice,
      normalPrice: book.nonMemberPrice,
      originalPrice: book.originalPrice,
      expressPrice: 0,
      stock: 999,
      isVirtual: true,
    })),
    ...mallGoods.flatMap((goods) =>
      [{ ...goods.specifications[0], id: goods.id }, ...goods.specifications].map((one) => ({
        specificationId: one.id,
        name: goods.name,
        specification: one.specification,
        coverImgUrl: goods.cover,
        coins: one.coins,
        memberPrice: one.memberPrice,
        normalPrice: one.nonmemberPrice,
        originalPrice: one.originalPrice,
        expressPrice: goods.expressPrice,
        stock: one.stock,
        isVirtual: goods.tag !== 2,
      })),
    ),
  ].map((offer) => [offer.specificationId, offer]),
);
