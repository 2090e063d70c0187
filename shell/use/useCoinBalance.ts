import { ref } from 'vue';
import { getCoinsQuietly } from '#shell/lib/api/user';

/** The user's 星芽币. Read once, and without a message when it fails: the page does without them. */
export function useCoinBalance() {
  const coin = ref<number>();
  void getCoinsQuietly().then((answer) => {
    if (answer.ok) coin.value = answer.result.Coins;
  });
  return coin;
}
