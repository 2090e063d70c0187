import { clip, picture, poster, say } from '#framework/media';

/** Name of a picture in the folder of covers. */
export const cover = (name: string, width = 400, height = 300): string =>
  `${picture(name, width, height)}.png`;

/** What is drawn on the front of a book, a course, a film or an offer. */
export type Art = Pick<Parameters<typeof poster>[0], 'title' | 'line' | 'place' | 'things'>;

/** Name of such a picture in the folder of covers. */
export const front = (art: Art, width: number, height: number): string =>
  `${poster({ ...art, width, height })}.png`;

/** Full addresses: the server puts its own in front. */
export const image = (name: string, width?: number, height?: number): string =>
  `/upload/Image/${cover(name, width, height)}`;
export const imageOf = (art: Art, width: number, height: number): string =>
  `/upload/Image/${front(art, width, height)}`;
export const face = (name: string): string => image(name, 200, 200);
export const film = (name: string): string => `/upload/Video/${clip(name)}.mp4`;
export const still = (name: string): string => `/upload/Image/${clip(name)}_t.jpg`;
export const voice = (text: string): string => `/upload/Audio/${say(text)}.mp3`;

/** A web page outside the app. */
export const teachingIdea = '/api/web/品牌介绍.html';
