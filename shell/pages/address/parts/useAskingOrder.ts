import { isPageAddress, type PageAddress, pages, usePage } from '#shell/page';
import { getStored, removeStored } from '#shell/store';

const listPage = '/pages/address/AddressList';

/**
 * The order for which an address is chosen or written: its page has stored where to go back to, or named it in the
 * query. Without one the pages just keep the addresses.
 */
export function useAskingOrder() {
  const { query } = usePage();
  if (!query.has('fromPage')) removeStored('fromOrderConfirmPage', 'orderConfirmData', 'orderId');

  const asker = getStored<string>('fromOrderConfirmPage') || query.text('fromPage');
  const target = isPageAddress(asker) && !asker.startsWith(listPage) ? asker : undefined;
  /** What the order page gets back as it gave it. */
  const handedOn = {
    dataList: getStored<string>('orderConfirmData') || query.text('dataList') || undefined,
    isMiravoCoinPay: query.text('isMiravoCoinPay') || undefined,
    isCart: query.text('isCart') || undefined,
  };

  return {
    target,
    /** Number of an order that is placed already: the address is changed on it. */
    unpaidOrder: target?.startsWith('/pages/order/OnWaitingOrder')
      ? (getStored<string>('orderId') ?? '')
      : undefined,
    /** Shows this address there; without one, what was shown before. */
    returnToOrder: async (id?: number | string) => {
      if (!target) return false;
      await pages.settled();
      return pages.redirect(target, { ...handedOn, id }, { type: 'fade-in' });
    },
    /** Another of the address pages, in place of this one: an order never lies above it. */
    openStep: (page: PageAddress, values: { fromPage: string; id?: number | string; shown?: string }) =>
      target
        ? pages.redirect(page, { ...values, ...handedOn }, { type: 'fade-in' })
        : pages.push(page, values),
  };
}
