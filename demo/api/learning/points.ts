/*
 * Answers the calls about coins and stars: the totals, the daily sign-in, the reward for sharing
 * and the exchange for gifts. Sign-in and sharing pay once a day, because each notes today's date
 * before it earns and looks for that date first.
 */
import type { points as calls, Listed } from '#learning/lib/api/contract/points';
import { type Handlers, Refused } from '../serve.ts';
import type { World } from '../world/index.ts';
import { now, today } from '../world/time.ts';
import { learningOf } from './state.ts';

/** One page of a list. Number and size come as text. */
export const listed = <Row>(rows: Row[], { num, size }: { num: string; size: string }): Listed<Row> => ({
  count: rows.length,
  listData: rows.slice((Number(num) - 1) * Number(size), Number(num) * Number(size)),
});

export const points: Handlers<typeof calls, World> = {
  fetchUserPoints(_, world, request) {
    const child = world.child(request);
    const { stars, spent, isSigned, signedDays } = learningOf(child);
    return {
      score: child.coins,
      totalScore: child.coins + spent,
      star: [...stars.values()].reduce((sum, star) => sum + star, 0),
      isSigned,
      continuousDays: signedDays,
    };
  },
  signInToday(_, world, request) {
    const child = world.child(request);
    const learning = learningOf(child);
    if (learning.isSigned) return 0;
    learning.signedOn = today();
    // The counter grows first and then sets the pay, up to 7 coins: after 3 signed days the next
    // sign-in brings 4.
    const coins = Math.min(++learning.signedDays, 7);
    child.earn(1, coins);
    return coins;
  },
  reportShare(_, world, request) {
    const child = world.child(request);
    const { shared } = learningOf(child);
    if (shared.has(today())) return { score: 0 };
    shared.add(today());
    child.earn(4, 5);
    return { score: 5 };
  },
  exchangeForGift({ coins }, world, request) {
    const child = world.child(request);
    // Refused before anything is booked; spending the exact balance is allowed.
    if (coins > child.coins) throw new Refused('余额不足');
    const exchange = { coins, createTime: now() };
    learningOf(child).spent += coins;
    learningOf(child).exchanges.unshift(exchange);
    child.earn(11, -coins);
    return exchange;
  },
  // New exchanges are put in front, so page 1 shows the latest; page 2 with size 10 takes rows 10
  // to 19.
  fetchExchangeHistory: (page, world, request) => listed(learningOf(world.child(request)).exchanges, page),
};
