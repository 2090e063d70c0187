/**
 * Asks all, then once more what was missed. Gives what was missed twice. `ask` tells whether the answer was right;
 * `index` counts within the pass. `between` comes before the second pass, if there is one.
 */
export async function twoPasses<T>(
  items: readonly T[],
  ask: (item: T, isSecond: boolean, index: number) => Promise<boolean>,
  between: (missed: T[]) => unknown = () => {},
): Promise<T[]> {
  const pass = async (asked: readonly T[], isSecond: boolean) => {
    const missed: T[] = [];
    for (const [index, item] of asked.entries()) if (!(await ask(item, isSecond, index))) missed.push(item);
    return missed;
  };
  const missed = await pass(items, false);
  if (!missed.length) return missed;
  await between(missed);
  return pass(missed, true);
}
