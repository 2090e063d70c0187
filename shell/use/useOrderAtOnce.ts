import { ref } from 'vue';
import type { Id } from '#shell/lib/api/calls';
import { orderDirect } from '#shell/lib/api/order';
import { modal, toast } from '#shell/lib/messages';
import { placeOrder } from '#shell/lib/placeOrder';
import { once } from './once.ts';
import { useTimers } from './useTimers.ts';

/**
 * Orders one piece of virtual goods and takes the payment.
 *
 *     <ModalOrderConfirm
 *       v-if="showConfirmModal"
 *       :order-num
 *       @son-close-modal="showConfirmModal = false"
 *       @on-close-confirm-modal="giveUp"
 *     />
 *
 * `tellAfter`: milliseconds until the user is told that there is no order.
 */
export function useOrderAtOnce({ tellAfter = 0 } = {}) {
  const showConfirmModal = ref(false);
  /** Number of the latest order, until the user gives it up. */
  const orderNum = ref('');
  const { after } = useTimers();

  /** For a logged-in user only. Tells whether the order stands. */
  const order = once(async (specificationId: Id): Promise<boolean> => {
    const answer = await placeOrder(`${specificationId}`, () =>
      orderDirect({ specificationId, number: 1, addressId: 0, remark: '' }),
    );
    if (!answer.ok) return false;
    const { status, orderId } = answer.result;
    if (status === 1 && orderId) {
      orderNum.value = orderId;
      showConfirmModal.value = true;
      return true;
    }
    after(tellAfter, () => toast(status === 2 ? '商品数量不足' : '下单失败'));
    return false;
  });

  /** Asks whether the user really doesn't want to buy. */
  async function giveUp() {
    const stays = await modal({ content: '确定要放弃购买吗？', confirm: '取消', cancel: '确定' });
    if (stays) return;
    orderNum.value = '';
    showConfirmModal.value = false;
  }

  return { order, orderNum, showConfirmModal, giveUp };
}
