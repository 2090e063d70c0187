import { Decimal } from 'decimal.js';
import { computed, ref } from 'vue';
import {
  type CartLine,
  clearShoppingCart,
  getShoppingCardList,
  updateShoppingCart,
} from '#shell/lib/api/order';
import { modal, toast } from '#shell/lib/messages';
import { useStore } from '#shell/store';
import { once, useFetched } from '#shell/use';

const sum = (values: Decimal[]) => Decimal.sum(0, ...values).toNumber();

/** The user's cart, and what is chosen of it. */
export function useCart() {
  const cart = useFetched<CartLine[]>(getShoppingCardList);
  const normalGoodList = computed(() => cart.value?.filter((line) => line.shoppingCartType === 1) ?? []);
  const expiredGoodList = computed(() => cart.value?.filter((line) => line.shoppingCartType !== 1) ?? []);

  /** Ids of lines. One that has left the cart no longer counts. */
  const chosen = ref(new Set<number>());
  const selected = computed(() => normalGoodList.value.filter(({ id }) => chosen.value.has(id)));
  const allSelected = computed(
    () => normalGoodList.value.length > 0 && selected.value.length === normalGoodList.value.length,
  );
  const totalMoney = computed(() =>
    sum(selected.value.map(({ price, goodsNumber }) => new Decimal(price || 0).times(goodsNumber))),
  );
  const totalCoin = computed(() =>
    sum(selected.value.map(({ coins, goodsNumber }) => new Decimal(coins || 0).times(goodsNumber))),
  );

  function onSelect({ id }: CartLine) {
    if (!chosen.value.delete(id)) chosen.value.add(id);
  }
  function onChooseAll() {
    chosen.value = new Set(allSelected.value ? [] : normalGoodList.value.map(({ id }) => id));
  }

  /** An answer got lost: how many pieces lie in the cart is known again once it has been read. */
  let unsure = false;
  /** Changes that the server has not answered yet, each with its line. */
  const underWay = new Map<Promise<unknown>, { id: number; change: number }>();
  const waiting = (id: number) =>
    [...underWay.values()].reduce((sum, one) => sum + (one.id === id ? one.change : 0), 0);

  /** Reads the cart when no change is under way, which it might hold or not. */
  async function refresh() {
    if (underWay.size) return;
    if (await cart.fetch()) unsure = false;
  }

  async function change(line: CartLine, by: 1 | -1) {
    const answer = await updateShoppingCart(by, line.id);
    const shown = cart.value?.find(({ id }) => id === line.id);
    if (!answer.ok) unsure = true;
    else if (shown) {
      shown.goodsNumber += by;
      if (shown.goodsNumber < 1) cart.value = cart.value?.filter((one) => one !== shown);
    }
  }
  /** Each tap counts, also before the one before it is answered. */
  async function onChangeGoodNum(by: 1 | -1, line: CartLine) {
    if (by > 0 && line.stock <= 1) return;
    const left = () => line.goodsNumber + waiting(line.id) + by;
    if (left() < 1) {
      const isSure =
        !waiting(line.id) && (await modal({ content: '确定要移除这件商品吗？', cancel: '取消' }));
      if (!isSure || left() < 0) return;
    }
    const changed = change(line, by);
    underWay.set(changed, { id: line.id, change: by });
    await changed;
    underWay.delete(changed);
    if (unsure) await refresh();
  }
  /** Waits until the page shows what lies in the cart. False: that could not be read. */
  async function settled() {
    await Promise.all(underWay.keys());
    if (unsure) await refresh();
    return !unsure;
  }

  const clearOffSale = once(async () => {
    const gone = expiredGoodList.value.map(({ id }) => id);
    const answer = await clearShoppingCart(gone, useStore().userInfo.studentId);
    if (!answer.ok) return;
    cart.value = cart.value?.filter(({ id }) => !gone.includes(id));
    toast('已清空所有失效商品');
  });

  return {
    cart,
    normalGoodList,
    expiredGoodList,
    chosen,
    selected,
    allSelected,
    totalMoney,
    totalCoin,
    onSelect,
    onChooseAll,
    onChangeGoodNum,
    clearOffSale,
    refresh,
    settled,
  };
}
