import dayjs, { type ConfigType } from 'dayjs';

/** The age in years and months, such as "3岁2个月". */
export function ageFormat(birthday: ConfigType, missing = ''): string {
  if (!birthday) return missing;
  const now = dayjs();
  const years = now.diff(birthday, 'year');
  const months = now.diff(birthday, 'month') - 12 * years;
  return years && months ? `${years}岁${months}个月` : `${years}岁`;
}

/** Shortens counts from ten thousand on, such as "1.2w". */
export const formatNumber = <N extends number | undefined>(count: N): N | string =>
  count !== undefined && count >= 10_000 ? `${(count / 10_000).toFixed(1)}w` : count;

const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;

/** How long ago it was, or the day on which it was. */
export function formatDate(time: ConfigType): string {
  const then = dayjs(time ?? null);
  if (!then.isValid()) return '';
  const now = dayjs();
  const seconds = now.diff(then, 'second');
  if (seconds < 5 * minute) return '刚刚';
  if (seconds < hour) return `${Math.floor(seconds / minute)}分钟前`;
  if (seconds < day) return `${Math.floor(seconds / hour)}小时前`;
  if (seconds < 3 * day) return `${Math.floor(seconds / day)}天前`;
  return then.format(then.year() === now.year() ? 'M月D日' : 'YYYY年M月D日');
}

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
