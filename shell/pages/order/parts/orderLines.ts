/*
 * Turns the `dataList` of a page's query into complete order lines. Missing fields get defaults,
 * and what can't be read as a number becomes 0: a `goodsNumber` of "2" counts as 2, while "x"
 * becomes 0 and its line is dropped.
 */
import type { OrderLine } from '#shell/lib/goodsRules';
import type { PageQuery } from '#shell/page';

/**
 * `typeof null` is 'object' too, so null needs its own check before the fields of a line are read.
 */
const isList = (value: unknown): value is Partial<OrderLine>[] =>
  Array.isArray(value) && value.every((line) => typeof line === 'object' && line !== null);

/** The lines of an order from the query of a page. A line without a number of pieces is none. */
export const readLines = (query: PageQuery): OrderLine[] =>
  (query.json('dataList', isList) ?? [])
    .map((line) => ({
      ...line,
      id: line.id ?? 0,
      specificationId: line.specificationId ?? 0,
      goodsName: line.goodsName ?? '',
      specificationName: line.specificationName ?? '',
      description: line.description ?? '',
      coverImgUrl: line.coverImgUrl ?? '',
      stock: line.stock ?? 0,
      price: Number(line.price) || 0,
      presentPrice: Number(line.presentPrice) || 0,
      goodsNumber: Number(line.goodsNumber) || 0,
      coins: Number(line.coins) || 0,
      expressPrice: Number(line.expressPrice) || 0,
      shoppingCartType: line.shoppingCartType ?? 2,
    }))
    .filter(({ goodsNumber }) => goodsNumber > 0);
