import { settings } from '#settings';
import type { Passage } from '#learning/lib/api';
import { ask } from '#learning/lib/ask';
import { openShare } from '#learning/lib/openShare';
import { address } from '#shell/page/query';

/** Lets the child share a day on which it has read aloud. Gives the coins for it, or nothing without any. */
export async function shareReading({
  id,
  days,
  score,
  english,
}: Passage & { id: string; score: number }): Promise<number | undefined> {
  const title = `我在【星芽英语】坚持阅读${days}天，口语得${Math.trunc(score)}分，快来挑战我`;
  const href = address(settings.reportPages.dailyReading, { id, ShowTitle: title });
  const coins = await openShare({ id, title, href, content: english });
  if (coins === 0) await ask('你已领取今日分享奖励\n请明日再试', { cancel: false, btnType: 'ok' });
  return coins || undefined;
}
