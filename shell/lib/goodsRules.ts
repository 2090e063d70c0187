import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { Decimal } from 'decimal.js';
import { pages } from '#shell/page';
import type { Goods } from './api/goods.ts';
import { ROLE_MAP } from './enum.ts';

dayjs.extend(utc);

/** A member has any role but the normal one. */
export const isMember = (role?: number): boolean => !!role && role !== ROLE_MAP.normal;

interface Prices {
  memberPrice: number;
  /** The mall writes it with a small "m". */
  nonMemberPrice?: number;
  nonmemberPrice?: number;
}

/** What one piece costs for a user with this role. */
export const unitPrice = ({ memberPrice, nonMemberPrice, nonmemberPrice }: Prices, role?: number): number =>
  isMember(role) ? memberPrice : (nonMemberPrice ?? nonmemberPrice ?? 0);

/** Coins and money, such as "20币+¥9.9". What is nothing is left out. */
export const priceText = (coins: number | undefined, money: number | string | undefined): string =>
  [coins ? `${coins}币` : '', Number(money) ? `¥${money}` : ''].filter(Boolean).join('+');

/** How long bought goods can be used. `time`: an end tells the time of day as well, as it is in China. */
export function validityText(type: number, end?: string, { time = false } = {}): string {
  if (type === 0) return '永久';
  if (type > 0) return `${type}个月`;
  if (!end) return '';
  if (!time) return `至${end.split('T')[0]}`;
  return `至${end.includes('T') ? dayjs(end).utcOffset(8).format('YYYY-MM-DD HH:mm:ss') : end}`;
}

/** What the order page is told of the goods. */
export interface OrderLine {
  /** The line of the cart; 0: bought without it. */
  id: number;
  specificationId: number;
  goodsName: string;
  specificationName: string;
  description: string;
  coverImgUrl: string;
  stock: number;
  /** The list price of a piece, and what it costs now. */
  price: number;
  presentPrice: number;
  goodsNumber: number;
  coins?: number;
  expressPrice: number;
  /** 2: bought without the cart; lines of the cart have its own. */
  shoppingCartType: number;
}

/** One piece of goods that come as a reward: everybody pays the members' price. */
export const lineFromGoods = (goods: Goods): OrderLine => ({
  id: 0,
  specificationId: goods.specificationId,
  goodsName: goods.goodsName,
  specificationName: goods.specification,
  description: '',
  coverImgUrl: goods.coverImgUrl,
  stock: goods.stock,
  price: goods.originalPrice,
  presentPrice: goods.memberPrice,
  goodsNumber: 1,
  expressPrice: goods.expressPrice,
  shoppingCartType: 2,
});

const sum = (values: Decimal.Value[]) => Decimal.sum(0, ...values);

/** The sums of an order. The freight is that of the first line, and the buyer never pays it. */
export function orderTotals(lines: readonly OrderLine[]) {
  const listPrice = sum(lines.map(({ price, goodsNumber }) => new Decimal(price).times(goodsNumber)));
  const goodsOff = lines.reduce((off, line) => off + (line.price - line.presentPrice) * line.goodsNumber, 0);
  const goodsTotalOff = goodsOff.toFixed(2);
  const roadMoney = lines[0]?.expressPrice || 0;
  const toPay = listPrice.minus(goodsTotalOff);
  return {
    totalMoney: listPrice.toNumber(),
    totalNum: sum(lines.map((line) => line.goodsNumber)).toNumber(),
    totalCoin: sum(lines.map((line) => line.goodsNumber * (line.coins ?? 0))).toNumber(),
    goodsTotalOff,
    roadMoney,
    roadMoneyTotalOff: roadMoney,
    totalMoneyAndRoad: listPrice.plus(roadMoney).toNumber(),
    /** What is paid for the goods in the end. */
    onlyGoodOff: toPay.toNumber(),
    lastPayMoney: toPay.greaterThan(0) ? toPay.toNumber() : '0.00',
    goodsAndRoadOff: new Decimal(goodsTotalOff).plus(roadMoney).toNumber(),
  };
}

/** Opens the page on which an order is confirmed. `replace`: this page leaves the stack. */
export function openOrderConfirm(lines: readonly OrderLine[], { isCart = false, replace = false } = {}) {
  const [first] = lines;
  return pages[replace ? 'redirect' : 'push']('/pages/order/OrderConfirm', {
    dataList: JSON.stringify(lines),
    isCart: isCart ? 1 : undefined,
    isMiravoCoinPay: !first.presentPrice && first.coins ? true : undefined,
  });
}
