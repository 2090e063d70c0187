import { poster } from '#framework/media';

/** What an activity shows when all is done: a cup, a balloon and a party, beside a few words. */
export const praise = (title: string, width: number, height: number): string =>
  poster({ title, line: '', things: ['trophy', 'balloon', 'party-popper'], place: 'violet', width, height });
