import dayjs from 'dayjs';

/** A day before or after today, with a time of day: "2026-05-04T18:30:00". */
export const onDay = (daysFromNow: number, time = '18:30:00'): string =>
  `${dayjs().add(daysFromNow, 'day').format('YYYY-MM-DD')}T${time}`;

export const today = (): string => dayjs().format('YYYY-MM-DD');
export const now = (): string => dayjs().format('YYYY-MM-DDTHH:mm:ss');
export const minutesAgo = (minutes: number): string =>
  dayjs().subtract(minutes, 'minute').format('YYYY-MM-DDTHH:mm:ss');
