import { ref } from 'vue';
import { quietFunctionsOf } from '#shell/lib/api/client';
import { user } from '#shell/lib/api/contract/user';

const { getCoins } = quietFunctionsOf(user);

/** The user's 星芽币. Read once, and without a message when it fails: the page does without them. */
export function useCoinBalance() {
  const coin = ref<number>();
  void getCoins().then((answer) => {
    if (answer.ok) coin.value = answer.result.Coins;
  });
  return coin;
}
