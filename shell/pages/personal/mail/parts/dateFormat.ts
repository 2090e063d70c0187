/*
 * Writes a time without its year, such as "03.09 18:30"; no time gives an empty text.
 */
import dayjs from 'dayjs';

export const dateFormat = (time?: string): string => (time ? dayjs(time).format('MM.DD HH:mm') : '');
