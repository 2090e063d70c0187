/** An amount with a comma before its last three digits, once it has as many as `from`. */
export const formateCoins = (coins: number | undefined, from: 4 | 5): string => {
  const text = String(coins || 0);
  return text.length < from ? text : `${text.slice(0, -3)},${text.slice(-3)}`;
};
