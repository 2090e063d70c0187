export type Gender = 'boy' | 'girl';

/** The server's number in a word: 0 and nothing are a girl. */
export const genderOf = (gender: number | null | undefined): Gender => (gender ? 'boy' : 'girl');
