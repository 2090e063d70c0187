import { functionsOf } from './client.ts';
import { mall } from './contract/mall.ts';

export type * from './contract/mall.ts';

export const { getMallIndexData, getMallGoodsList, getgoodsDetail } = functionsOf(mall);
