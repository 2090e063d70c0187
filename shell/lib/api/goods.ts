import { functionsOf } from './client.ts';
import { goods } from './contract/goods.ts';

export type * from './contract/goods.ts';

export const { getGoodsList, getGoods, getExchangeGoodsDetail, getCategory, getPurchased, shareGoods } =
  functionsOf(goods);
