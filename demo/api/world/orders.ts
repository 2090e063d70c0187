/*
 * Makes the orders of a child, both new ones and a ready-made history, and moves them from one
 * status to the next. An order starts in orderFor, which prices the lines and picks the first
 * status; setStatus and sendParcel then change that same object in place. The status is held
 * twice, on the order and on its sub-orders, so it has to be changed through setStatus to stay the
 * same in both.
 */
import dayjs from 'dayjs';
import type { Address, Order } from '#shell/lib/api/order';
import type { Child } from './child.ts';
import { type Offer, offers } from './offers.ts';
import { now, onDay } from './time.ts';

/**
 * Sums of fractions drift in floating point: 0.1 + 0.2 comes back as 0.3 here, not as
 * 0.30000000000000004.
 */
const money = (value: number) => Math.round(value * 100) / 100;
const isMember = ({ info }: Child) => info.role > 1;

/** An order, and what was ordered. */
export interface StoredOrder extends Order {
  /**
   * In the order of the ordered lines, without their numbers; paidStatus needs them to tell
   * parcels from virtual goods.
   */
  offers: Offer[];
  /** Paid for: the parcel leaves as soon as the child has seen that. */
  isPacked?: boolean;
}

export interface OrderedLine {
  offer: Offer;
  number: number;
}

/** Places an order for a child, which still has to be paid unless it costs nothing. */
export function orderFor(
  child: Child,
  orderId: string,
  lines: OrderedLine[],
  address: Address | undefined,
  remark: string,
): StoredOrder {
  // The child's role decides the price at the moment of ordering, and the result is stored, so a
  // later change of role leaves the order as it is. There must be at least one line, since the
  // delivery charge is read from the first. In the stored list, quantity holds the price of one
  // piece and number the count.
  const priced = lines.map(({ offer, number }) => ({
    offer,
    number,
    price: isMember(child) ? offer.memberPrice : offer.normalPrice,
  }));
  // The delivery charge is not part of this sum; it is kept beside it as roadMoney. Two pieces at
  // 19.9 give 39.8.
  const totalQuantity = money(priced.reduce((sum, { price, number }) => sum + price * number, 0));
  const coins = priced.reduce((sum, { offer, number }) => sum + offer.coins * number, 0);
  // Without an address these become empty strings, and the phone falls back to the child's own
  // number.
  const {
    addressee = '',
    phone = child.info.mobile ?? '',
    province = '',
    city = '',
    region = '',
  } = address ?? {};
  // Both sums must be zero: goods that cost no money but some coins still wait for payment.
  const isPaid = totalQuantity === 0 && coins === 0;
  const ordered = lines.map(({ offer }) => offer);
  // paidStatus is a const declared further down, so a free order can't be made while this module
  // is still loading.
  const orderStatus = isPaid ? paidStatus(ordered) : 1;
  return {
    offers: ordered,
    orderId,
    orderStatus,
    orderType: 1,
    subOrders: [
      {
        orderId,
        subOrderId: `${orderId}-1`,
        orderStatus,
        expressName: '',
        expressNo: '',
        list: priced.map(({ offer, number, price }) => ({
          name: offer.name,
          specification: offer.specification,
          coverImgUrl: offer.coverImgUrl,
          coins: offer.coins,
          quantity: price,
          number,
        })),
      },
    ],
    totalQuantity,
    coins,
    roadMoney: lines[0].offer.expressPrice,
    addressee,
    phone,
    province,
    city,
    region,
    address: address?.address ?? '',
    dateCreated: now(),
    remark,
    payExpireTime: dayjs().add(30, 'minute').toISOString(),
    datePaid: isPaid ? now() : undefined,
  };
}

/** A parcel has to be sent next; what is virtual is there at once. */
export const paidStatus = (ordered: Offer[]): number => (ordered.every(({ isVirtual }) => isVirtual) ? 7 : 3);

export function setStatus(order: Order, status: number): void {
  order.orderStatus = status;
  for (const part of order.subOrders) part.orderStatus = status;
}

/**
 * Expects an order with at least one sub-order. The parcel number is the order id without its
 * first two characters: XY2026071 becomes SF2026071.
 */
export function sendParcel(order: StoredOrder): void {
  order.isPacked = false;
  setStatus(order, 4);
  const expressNo = `SF${order.orderId.slice(2)}`;
  Object.assign(order.subOrders[0], { expressName: 'SFEXPRESS', expressNo });
}

/** Orders of the last weeks, one for each tab of the order list. */
export function createOrders(child: Child): StoredOrder[] {
  const [address] = child.addresses;
  // Throws for goods that offers doesn't know, so a wrong id in the list below shows up at once.
  const past = (id: number, goods: number, status: number, daysAgo: number): StoredOrder => {
    const offer = offers.get(goods);
    if (!offer) throw new Error(`The demo shop does not sell ${goods}`);
    const order = orderFor(
      child,
      `XY20260${id}`,
      [{ offer, number: 1 }],
      offer.isVirtual ? undefined : address,
      '',
    );
    // Has to follow orderFor, which sets a status of its own and the present time; both are
    // replaced here.
    setStatus(order, status);
    order.dateCreated = onDay(-daysAgo);
    if (status > 2) Object.assign(order, { payment: 2, datePaid: onDay(-daysAgo, '18:31:20') });
    // Status 3 is paid but has no parcel number yet, and virtual goods never get one. Order 58
    // would get SF105888021.
    if (status > 3 && !offer.isVirtual)
      Object.assign(order.subOrders[0], { expressName: 'SFEXPRESS', expressNo: `SF10${id}88021` });
    return order;
  };
  return [
    past(71, 5030, 1, 0),
    past(64, 5020, 3, 1),
    past(58, 5040, 4, 4),
    past(41, 201, 7, 30),
    past(37, 5080, 2, 36),
  ];
}
