/*
 * Answers the calls for courses, the mall, the cart, orders and payment. Catalogue lists and
 * offers are shared by all children, while cart, addresses, orders, coins and purchases belong to
 * one child and are changed in place. Both ways of ordering go through `place`, which checks stock
 * and address before it stores the order. An order that needs no payment delivers its virtual
 * goods at once; for others `pay` sets the status, takes the coins and delivers.
 */
import type { goods as goodsCalls } from '#shell/lib/api/contract/goods';
import type { mall as mallCalls } from '#shell/lib/api/contract/mall';
import type {
  cart as cartCalls,
  order as orderCalls,
  payment as paymentCalls,
} from '#shell/lib/api/contract/order';
import type { Course } from '#shell/lib/api/goods';
import type { Address } from '#shell/lib/api/order';
import { byFalling, pageOf } from '../lists.ts';
import { type Handlers, Refused } from '../serve.ts';
import type { Child } from '../world/child.ts';
import { categories, courses, extensionItems, gifts } from '../world/goods.ts';
import type { World } from '../world/index.ts';
import { categroies, mallBanners, mallGoods } from '../world/mall.ts';
import { type Offer, offers } from '../world/offers.ts';
import {
  type OrderedLine,
  orderFor,
  paidStatus,
  sendParcel,
  setStatus,
  type StoredOrder,
} from '../world/orders.ts';
import { now } from '../world/time.ts';

/**
 * Offers are keyed by number, so an id that arrives as text is converted first. An unknown id ends
 * the call with a refusal, and callers need no check of their own.
 */
function offerOf(specificationId: string | number): Offer {
  const offer = offers.get(Number(specificationId));
  if (!offer) throw new Refused('商品已下架');
  return offer;
}

/**
 * `courseOf` takes the first match, so an id found in more than one list resolves to the course,
 * then the extension, then the gift.
 */
const allCourses: Course[] = [...courses, ...extensionItems, ...gifts];

/**
 * The course is copied so that one child's `canUsed` does not end up in the shared list. Without a
 * child, as in `getExchangeGoodsDetail`, only a limit-free course is usable.
 */
function courseOf(specificationId: string | number, child?: Child): Course {
  const course = allCourses.find((one) => String(one.specificationId) === String(specificationId));
  if (!course) throw new Refused('课程已下架');
  return { ...course, canUsed: course.isLimitFree || (child?.bought.has(course.specificationId) ?? false) };
}

export const goods: Handlers<typeof goodsCalls, World> = {
  getGoodsList({ goodCategoryId, pageCount, pageSize }, world, request) {
    const child = world.visitor(request);
    const found = courses.filter((course) => course.categories.includes(Number(goodCategoryId)));
    const { result } = pageOf(found, pageCount, pageSize);
    // A page size that is missing or zero counts as 20 here, so 45 courses make 3 pages.
    return {
      totalPage: Math.ceil(found.length / (Number(pageSize) || 20)),
      data: result.map((course) => ({
        ...courseOf(course.specificationId, child),
        isVideo: course.videos.length > 0,
      })),
    };
  },
  getGoods: ({ specificationId }, world, request) => courseOf(specificationId, world.visitor(request)),
  getExchangeGoodsDetail: ({ specificationId }) => courseOf(specificationId),
  getCategory: () => categories,
  // The set is spread into an array because a set would turn into an empty object in JSON.
  getPurchased: (_, world, request) => [...(world.visitor(request)?.bought ?? [])],
  shareGoods() {},
};

export const mall: Handlers<typeof mallCalls, World> = {
  getMallIndexData: () => ({
    banners: mallBanners,
    categroies,
    hotGoods: mallGoods.slice(0, 6),
    coinsGoods: mallGoods.filter(({ coins }) => coins > 0).slice(0, 6),
  }),
  getMallGoodsList({ CategoryId, SortType, ExchangeType, Coins, PageIndex, PageSize }) {
    // Type 3 switches on both conditions, while type 4 asks for goods sold for money alone. With
    // 100 coins, goods that cost 80 coins plus money pass type 1, but fail 2 and 3 because their
    // money price is not zero.
    const affordable = ExchangeType === '1' || ExchangeType === '3';
    const coinsOnly = ExchangeType === '2' || ExchangeType === '3';
    const found = mallGoods.filter(
      (one) =>
        (!Number(CategoryId) || String(one.category) === CategoryId) &&
        (!affordable || (one.coins > 0 && one.coins <= Number(Coins))) &&
        (!coinsOnly || (one.coins > 0 && one.nonmemberPrice === 0)) &&
        (ExchangeType !== '4' || (one.nonmemberPrice > 0 && !one.coins)),
    );
    return pageOf(SortType === '1' ? found : byFalling(found, ({ id }) => id), PageIndex, PageSize);
  },
  getgoodsDetail({ id }) {
    // The id may name the goods or one of their specifications; either way the whole goods are
    // returned.
    const found = mallGoods.find(
      (one) =>
        String(one.id) === id || one.specifications.some((specification) => String(specification.id) === id),
    );
    if (!found) throw new Refused('商品已下架');
    return found;
  },
};

/**
 * A `role` above 1 gets the member price. The cart line stores the price found when it is first
 * added, and adding more does not recalculate it.
 */
const priceFor = ({ info }: Child, { memberPrice, normalPrice }: Offer) =>
  info.role > 1 ? memberPrice : normalPrice;

export const cart: Handlers<typeof cartCalls, World> = {
  addToShoppingCart({ specificationId, goodsNumber }, world, request) {
    const child = world.child(request);
    const offer = offerOf(specificationId);
    const line = child.cart.find((one) => one.specificationId === offer.specificationId);
    // What is already in the cart counts too: with a stock of 5 and 3 in the cart, adding 3 more
    // is refused.
    if (offer.stock < goodsNumber + (line?.goodsNumber ?? 0)) throw new Refused('商品数量不足');
    if (line) {
      line.goodsNumber += goodsNumber;
      return;
    }
    const price = priceFor(child, offer);
    // The line keeps its own copy of the stock, which `updateShoppingCart` checks against, whereas
    // `place` looks at the offer again.
    child.cart.unshift({
      id: world.nextId(),
      shoppingCartType: 1,
      specificationId: offer.specificationId,
      goodsName: offer.name,
      specificationName: offer.specification,
      description: '',
      coverImgUrl: offer.coverImgUrl,
      stock: offer.stock,
      price,
      originalPrice: offer.originalPrice,
      presentPrice: price,
      expressPrice: offer.expressPrice,
      coins: offer.coins,
      goodsNumber,
    });
  },
};

function orderOf(child: Child, orderId: string | number): StoredOrder {
  const order = child.orders.find((one) => one.orderId === String(orderId));
  if (!order) throw new Refused('没有找到该订单');
  return order;
}

/**
 * Problems are returned as a status, not thrown, and nothing is stored until the checks have
 * passed: 1 means placed, 2 too little stock, 3 an address id the child does not have. Virtual
 * goods need no address. An address id of 0 passes as well, and `updateAddressInWaitingOrder` can
 * fill in the address later.
 */
function place(
  world: World,
  child: Child,
  lines: OrderedLine[],
  { addressId, remark }: { addressId: string | number; remark: string },
) {
  if (lines.some(({ offer, number }) => offer.stock < number)) return { status: 2 };
  const address = child.addresses.find(({ id }) => id === Number(addressId));
  if (!address && lines.some(({ offer }) => !offer.isVirtual) && Number(addressId)) return { status: 3 };
  const orderId = `XY2026${world.nextId()}`;
  const order = orderFor(child, orderId, lines, address, remark);
  child.orders.unshift(order);
  // A status above 1 means that no payment is awaited, so `pay` is not needed to hand over the
  // virtual goods.
  if (order.orderStatus > 1) deliver(child, order);
  return { status: 1, orderId };
}

/** What is virtual can be used at once. */
function deliver(child: Child, { offers: ordered }: StoredOrder): void {
  for (const { isVirtual, specificationId } of ordered) if (isVirtual) child.bought.add(specificationId);
}

/** Marks an order as paid. `payment`: a key of `PAYMENT`. */
export function pay(child: Child, order: StoredOrder, payment?: number): void {
  // The status has to be set first, because `isPacked` is read from it. Only status 3 counts as
  // packed, and `getMyOrderList` later sends such orders off.
  setStatus(order, paidStatus(order.offers));
  Object.assign(order, { payment, datePaid: now(), isPacked: order.orderStatus === 3 });
  // Spent coins are booked as a negative entry of type 11, which `getCoinsChannel` labels 兑换商品.
  // The balance is not checked here, so the caller must do that first, as `miravoCoins` does.
  if (order.coins) child.earn(11, -order.coins);
  deliver(child, order);
}

export const order: Handlers<typeof orderCalls, World> = {
  getAddressList: (_, world, request) => world.child(request).addresses,
  saveAddress({ id, ...given }, world, request) {
    const child = world.child(request);
    // An id that is missing or 0 means a new address, which gets a fresh id and is appended. A
    // known id replaces its entry and keeps the position.
    const address: Address = {
      ...given,
      id: Number(id) || world.nextId(),
      isDefault: Boolean(given.isDefault),
    };
    // This keeps at most one default. It must run before the address is stored, or the loop would
    // clear the new flag as well.
    if (address.isDefault) for (const other of child.addresses) other.isDefault = false;
    const place = child.addresses.findIndex((one) => one.id === address.id);
    if (place < 0) child.addresses.push(address);
    else child.addresses[place] = address;
  },
  deleteAddress({ id }, world, request) {
    const child = world.child(request);
    child.addresses = child.addresses.filter((one) => String(one.id) !== id);
  },
  getShoppingCardList: (_, world, request) => world.child(request).cart,
  clearShoppingCart({ idList }, world, request) {
    const child = world.child(request);
    child.cart = child.cart.filter(({ id }) => !idList.map(Number).includes(id));
    return true;
  },
  updateShoppingCart({ number, id }, world, request) {
    const child = world.child(request);
    const line = child.cart.find((one) => one.id === Number(id));
    if (!line) throw new Refused('购物车里没有这件商品');
    // `number` is a change and not the new amount, so a negative one takes goods away. A line of 2
    // changed by -2 falls to 0 and leaves the cart.
    if (line.goodsNumber + number > line.stock) throw new Refused('商品数量不足');
    line.goodsNumber += number;
    if (line.goodsNumber < 1) child.cart = child.cart.filter((one) => one !== line);
    return true;
  },
  checkBeforeShoppingCartOrder: () => false,
  shoppingCartOrderConfirm({ shoppingCardIds, ...order }, world, request) {
    const child = world.child(request);
    const ids = shoppingCardIds.map(Number);
    const chosen = child.cart.filter(({ id }) => ids.includes(id));
    if (!chosen.length) return { status: 3 };
    // Offers are looked up afresh, so stock is checked against the offer and not the line's copy.
    // One that is gone refuses the whole order before anything has changed.
    const lines = chosen.map((line) => ({ offer: offerOf(line.specificationId), number: line.goodsNumber }));
    const result = place(world, child, lines, order);
    // Lines leave the cart only once the order is placed, so a failed attempt keeps the selection.
    if (result.status === 1) child.cart = child.cart.filter((line) => !chosen.includes(line));
    return result;
  },
  orderDirect({ specificationId, number, codeId, ...order }, world, request) {
    const child = world.child(request);
    const offer = offerOf(specificationId);
    if (!codeId) return place(world, child, [{ offer, number }], order);
    if (child.usedCodes.has(codeId)) throw new Refused('兑换码已使用');
    // A code makes the goods free through a copy of the offer; writing the zeros to `offer` itself
    // would change the price for everyone.
    const free = { ...offer, coins: 0, memberPrice: 0, normalPrice: 0 };
    const result = place(world, child, [{ offer: free, number }], order);
    // The code is used up only by a placed order, so a stock or address problem leaves it valid.
    if (result.status === 1) child.usedCodes.add(codeId);
    return result;
  },
  getMyOrderList({ orderStatus }, world, request) {
    const wanted = Number(orderStatus);
    const { orders } = world.child(request);
    // A wanted status of 0 shows all orders, and 3 also takes in 4 and 8. Each order becomes its
    // own array with one card per sub-order.
    const cards = orders
      .filter(
        (one) => !wanted || one.orderStatus === wanted || (wanted === 3 && [4, 8].includes(one.orderStatus)),
      )
      .map((one) =>
        one.subOrders.map(({ subOrderId, list }) => ({
          orderId: one.orderId,
          subOrderId: one.orderStatus > 2 ? subOrderId : undefined,
          orderStatus: one.orderStatus,
          coverImgs: list.map(({ coverImgUrl }) => coverImgUrl),
          subOrderNnumber: list.reduce((sum, line) => sum + line.number, 0),
          tag: one.orderStatus === 7 && !one.subOrders[0].expressNo ? 1 : 2,
        })),
      );
    // Parcels are sent after the cards are built, so this answer still shows a packed order as it
    // was, and the change appears from the next call on.
    for (const one of orders) if (one.isPacked) sendParcel(one);
    return cards;
  },
  getOrderInfo: ({ orderId }, world, request) => orderOf(world.child(request), orderId),
  cancelOnWaitingOrder({ orderId }, world, request) {
    setStatus(orderOf(world.child(request), orderId), 2);
    return true;
  },
  updateAddressInWaitingOrder(given, world, request) {
    const { OrderId, Phone, Province, City, Region, Address, Addressee } = given;
    Object.assign(orderOf(world.child(request), OrderId), {
      phone: Phone,
      province: Province,
      city: City,
      region: Region,
      address: Address,
      addressee: Addressee,
    });
  },
  // Status 1 awaits payment and 2 is cancelled, so anything above 2 counts as paid.
  getOrderPayment: ({ orderId }, world, request) => orderOf(world.child(request), orderId).orderStatus > 2,
};

export const payment: Handlers<typeof paymentCalls, World> = {
  miravoCoins({ OrderId }, world, request) {
    const child = world.child(request);
    const order = orderOf(child, OrderId);
    // Only a waiting order may be paid, which keeps out a cancelled one. Both checks must come
    // before `pay`, and a balance equal to the price is enough.
    if (order.orderStatus !== 1) throw new Refused('订单状态已变化，请刷新后再试');
    if (order.coins > child.coins) throw new Refused('星芽币余额不足', 402);
    pay(child, order);
  },
};
