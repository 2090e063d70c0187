import { priceText } from '#shell/lib/goodsRules';

/** What was paid, in coins and money. What is free costs "¥0". */
export const paidText = (coins?: number, money?: number): string =>
  priceText(coins, money) || `¥${money ?? 0}`;
