import { settings } from '#settings';
import type { Answer } from './calls.ts';
import { addToShoppingCart } from './cart.ts';
import { functionsOf, quietFunctionsOf } from './client.ts';
import { type NewCartLine, order } from './contract/order.ts';
import { services, type Track } from './contract/outside.ts';

export type * from './contract/order.ts';
export type { Track } from './contract/outside.ts';

const tracking = quietFunctionsOf(services);

export const {
  getAddressList,
  saveAddress,
  deleteAddress,
  getShoppingCardList,
  clearShoppingCart,
  updateShoppingCart,
  checkBeforeShoppingCartOrder,
  shoppingCartOrderConfirm,
  orderDirect,
  getMyOrderList,
  getOrderInfo,
  cancelOnWaitingOrder,
  updateAddressInWaitingOrder,
  getOrderPayment,
} = functionsOf(order);

export const addGoodToShoppingCart = (line: Omit<NewCartLine, 'coins'>) => addToShoppingCart(line);

/** Where a parcel is: its carrier's code, its waybill number, the phone number of the order. */
export async function getOrderRoadInfo(type: string, number: string, mobile: string): Promise<Answer<Track>> {
  const appkey = settings.parcelKey;
  if (!appkey) return { ok: false, message: '', shown: false };
  return tracking.getOrderRoadInfo({ appkey, type, number, mobile });
}
