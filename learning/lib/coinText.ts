import { formateCoins } from './formateCoins.ts';

/** A number of coins in little room: 1,234 and 1.23w. */
export function coinText(coins?: number): string {
  if (!coins) return '0';
  const [whole, fraction] = String(coins).split('.');
  if (fraction === undefined && whole.length > 4) return `${whole.slice(0, -4)}.${whole.slice(-4, -2)}w`;
  const grouped = formateCoins(Number(whole), 4);
  return fraction === undefined ? grouped : `${grouped}.${fraction}`;
}
