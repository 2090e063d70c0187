import dayjs, { type ConfigType } from 'dayjs';

/** The age in years and months, such as "3岁2个月". */
export function ageFormat(birthday: ConfigType, missing = ''): string {
  if (!birthday) return missing;
  const now = dayjs();
  const years = now.diff(birthday, 'year');
  const months = now.diff(birthday, 'month') - 12 * years;
  return years && months ? `${years}岁${months}个月` : `${years}岁`;
}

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
