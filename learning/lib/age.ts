import dayjs from 'dayjs';

/** Whole years since a birthday "YYYY-MM-DD". */
export function ageOf(birthday: string): number | '未知' {
  const today = dayjs();
  return dayjs(birthday).year() > today.year() ? '未知' : Math.max(today.diff(birthday, 'year'), 0);
}
