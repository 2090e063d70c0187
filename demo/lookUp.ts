import { described, type Media } from '../courseware/framework/media';

export interface Found {
  id: string;
  media: Media;
  /** '_t' for the last picture of a video, '_m' for its small form. */
  form: string;
  ending: string;
}

/**
 * What stands behind an address. Pictures that the app names itself have their folder in the id. A plain
 * word in place of an id is a picture of it: 'cat.png', and with its size 'farm bg 640x360.png'.
 */
export function lookUp(address: string): Found | undefined {
  const [file, folder] = address
    .split('/')
    .toReversed()
    .map((part) => decodeURIComponent(part));
  const [, name, form = '', ending = ''] = /^(.*?)(_[tm])?(?:\.(\w+))?$/.exec(file) ?? [];
  const id = [name, file, `${folder}/${file}`].find((key) => described.has(key)) ?? name;
  const media =
    described.get(id) ?? (/^[0-9a-f]{32}$/.test(id) ? undefined : pictureOf(file.replace(/\.\w+$/, '')));
  return media && { id, media, form, ending };
}

function pictureOf(text: string): Media {
  const [, name = text, width = 100, height = 100] = /^(.+)[ _-](\d{1,4})x(\d{1,4})$/.exec(text) ?? [];
  return { kind: 'picture', name, width: Number(width), height: Number(height) };
}

/** The sound without words under the id. */
export const effectOf = (media: Media): string | undefined =>
  media.kind === 'effect' ? media.name : media.kind === 'cutout' ? media.sound : undefined;

/** What is said under the id: a video's sound track and an animation's sound are its name. */
export function spokenText(media: Media): string | undefined {
  if (media.kind === 'speech') return media.text;
  if (media.kind === 'letterSound') return media.letter;
  return media.kind === 'clip' || media.kind === 'cutout' ? media.name : undefined;
}

/** Several pictures in one file: cut-out animations, buttons with several looks, atlases. */
export type Sheet = Extract<Media, { kind: 'cutout' | 'looks' | 'atlas' }>;

export const isSheet = (media: Media): media is Sheet => ['cutout', 'looks', 'atlas'].includes(media.kind);
