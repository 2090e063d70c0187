import { useStore } from '#shell/store';
import type { Answer } from './api/calls.ts';
import { getMyOrderList, getOrderPayment, type OrderCard, type OrderResult } from './api/order.ts';
import { miravoCoins } from './api/payment.ts';

/** Orders of which nobody knows whether they stand: what was ordered, and the orders that there were before. */
const unanswered = new Map<string, ReadonlySet<string>>();

const waits = ({ orderStatus }: OrderCard) => orderStatus === 1;
const stands = ({ orderStatus }: OrderCard) => orderStatus !== 2;

async function orderIds(isFree: boolean): Promise<Answer<string[]>> {
  const answer = await getMyOrderList(isFree ? 0 : 1);
  if (!answer.ok) return answer;
  const cards = [answer.result].flat(2).filter(isFree ? stands : waits);
  return { ...answer, result: cards.map(({ orderId }) => orderId) };
}

/**
 * Places an order. When the answer gets lost, the order may stand all the same: then it is looked for, at once
 * and before the next try, so that nobody orders twice.
 *
 * `goods` tells what is ordered. `isFree`: the order doesn't wait for a payment.
 */
export async function placeOrder(
  goods: string,
  send: () => Promise<Answer<OrderResult>>,
  { isFree = false } = {},
): Promise<Answer<OrderResult>> {
  const key = `${useStore().userInfo.studentId}: ${goods}`;
  const before = await orderIds(isFree);
  if (!before.ok) return before;
  const known = unanswered.get(key) ?? new Set(before.result);
  const found = ({ result, ...answer }: Answer<string[]> & { ok: true }): Answer<OrderResult> | undefined => {
    const orderId = result.find((id) => !known.has(id));
    if (orderId === undefined) return undefined;
    unanswered.delete(key);
    return { ...answer, result: { status: 1, orderId } };
  };

  const earlier = found(before);
  if (earlier) return earlier;
  unanswered.set(key, known);
  const answer = await send();
  if (answer.ok) {
    unanswered.delete(key);
    return answer;
  }
  const after = await orderIds(isFree);
  return (after.ok && found(after)) || answer;
}

/** Orders for which coins were sent without an answer that can be trusted. */
const unsettled = new Set<string>();

/** Pays an order with 星芽币. After a lost answer it asks whether the order is paid before it pays again. */
export async function payWithCoins(orderId: string): Promise<Answer<void>> {
  if (unsettled.has(orderId)) {
    const earlier = await getOrderPayment(orderId);
    if (!earlier.ok) return earlier;
    if (earlier.result) return { ...earlier, result: undefined };
  }
  unsettled.add(orderId);
  const answer = await miravoCoins({ OrderId: orderId, ReturnUrl: '' });
  if (answer.ok) {
    unsettled.delete(orderId);
    return answer;
  }
  const paid = await getOrderPayment(orderId);
  return paid.ok && paid.result ? { ...paid, result: undefined } : answer;
}
