export { ageFormat, formatDate } from './dates.ts';

/** Shortens counts from ten thousand on, such as "1.2w". */
export const formatNumber = <N extends number | undefined>(count: N): N | string =>
  count !== undefined && count >= 10_000 ? `${(count / 10_000).toFixed(1)}w` : count;

/** Hides the middle of the first phone number in a text. */
export const maskPhone = (text = ''): string => text.replace(/(\d{3})\d{4}(\d{4})/, '$1****$2');

/** How far away something is; `distance` in metres. */
export function distanceLabel(distance: number | string): string {
  const metres = Math.floor(Number(distance));
  if (metres < 100) return '<100m';
  if (metres < 1000) return `${metres}m`;
  return metres <= 10_000 ? `${Math.round(metres / 100) / 10}km` : '>10km';
}

/** Writes the first letter large and leaves the others. */
export const capitalise = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);
