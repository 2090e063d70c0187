import dayjs from 'dayjs';

/** Day and time of what was published. `gap` stands between them. */
export const timeText = (time: string, gap = ' '): string => dayjs(time).format(`YYYY-MM-DD${gap}HH:mm`);
