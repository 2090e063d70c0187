import { buyPetGoods } from '#learning/lib/api';
import { useStore } from '#learning/store';
import { toast } from '#shell/lib/messages';

/** Buys one thing for the pet and shows the coins that are left. Nothing when it was refused; the child knows why. */
export async function buy(goodsType: 0 | 1 | 2, goodsIndex: number): Promise<{ number: number } | undefined> {
  const answer = await buyPetGoods({ goodsType, goodsIndex });
  if (!answer.ok) {
    if (!answer.shown) toast(answer.message || '请求错误');
    return undefined;
  }
  const { success, number, coins } = answer.result;
  if (!success) {
    toast('星芽币不够啦，快去学习吧~');
    return undefined;
  }
  const store = useStore();
  store.UPDATE_USER_POINTS({ ...store.userPointsData, score: coins });
  return { number };
}
