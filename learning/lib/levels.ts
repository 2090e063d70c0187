/** Coins that a level takes. */
const pointsFor = (level: number): number => 50 * Math.floor(((level - 1) ** 3 + 100) / 50);

/** All coins with which a level ends. */
export function levelNeedTotal(level: number): number {
  let total = 0;
  for (let i = 1; i <= level; i++) total += pointsFor(i);
  return total;
}

export interface UserLevel {
  level: number;
  /** All coins with which the level ends. */
  upgradeNeedScore: number;
}

/** The child's level by all coins ever earned. */
export function userLevel(totalScore: number): UserLevel {
  if (totalScore === 0) return { level: 0, upgradeNeedScore: 0 };
  let level = 1;
  while (totalScore >= levelNeedTotal(level)) level++;
  return { level, upgradeNeedScore: levelNeedTotal(level) };
}

/** Whether coins have brought the child above the end of its level. Nothing to celebrate before they are known. */
export const isAboveLevel = (before = 0, now = 0): boolean =>
  before > 0 && now > levelNeedTotal(userLevel(before).level);

/** Affection with which each level of the pet begins. */
const petLevels = [0, 100, 200, 400, 700, 1000, 1500, 2300, 3100, 4100, 5100, 6100, 7300, 8500, 10_000];
const end = 99_999_999_999;

/** The pet's level, how far it is in it, and how long it is. */
export function levelTable(points: number): { level: number; now: number; total: number } {
  const level = Math.max(1, petLevels.filter((from) => from <= points).length);
  const from = petLevels[level - 1];
  return { level, now: points - from, total: (petLevels[level] ?? end) - from };
}
