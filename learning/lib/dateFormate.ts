import dayjs from 'dayjs';

/** Takes a time in ms or a date text. */
export const dateFormate = (date: number | string | Date, pattern = 'YYYY-MM-DD HH:mm:ss'): string =>
  dayjs(date).format(pattern);
