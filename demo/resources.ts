import { readFile } from 'node:fs/promises';
import { playEffect } from './effects';
import { filmOf, type FilmOrder } from './films';
import { effectOf, isSheet, lookUp, spokenText, type Found } from './lookUp';
import { draw, drawSheet, svg } from './pictures';
import { drawPoster } from './posters';
import { frameList, frameListXml } from './sheets';
import { sayLetters, sayText } from './speech';
import { tablesRead } from './tables';
import { RATE } from './wav';
import { pick } from './words';
import { Workshop } from './workshop';

interface File {
  type: string;
  body: string | Uint8Array;
}

/** Answers for courseware resources: each file is made when it is asked for. */
export async function resources(request: Request): Promise<Response> {
  await tablesRead;
  const { pathname } = new URL(request.url);
  const folder = pathname.split('/').findLast((part) => part in makers) ?? '';
  const found = lookUp(pathname);
  const file = found && (await makers[folder]?.(found));
  if (!file) {
    console.warn(`Nobody described ${pathname}`);
    return new Response(null, { status: 404 });
  }
  const body =
    typeof file.body === 'string' ? new TextEncoder().encode(file.body) : new Uint8Array(file.body);
  return part(request, body, { 'content-type': file.type, 'access-control-allow-origin': '*' });
}

const makers: Record<string, (found: Found) => Promise<File | undefined> | File | undefined> = {
  Image({ media }) {
    if (media.kind === 'clip') return clip(media.name, '_t.jpg', 'image/jpeg');
    if (media.kind === 'picture')
      return image(svg(media.width, media.height, draw(media.name, media.width, media.height)));
    if (media.kind === 'poster') {
      const drawing = svg(media.width, media.height, drawPoster(media));
      // Chinese titles need the fonts of the page that shows them.
      return /[\u3400-\u9fff]/.test(media.title + media.line)
        ? { type: 'image/svg+xml', body: drawing }
        : image(drawing);
    }
    return isSheet(media) ? image(drawSheet(media)) : undefined;
  },
  async Audio({ media }) {
    const text = spokenText(media);
    if (media.kind === 'letterSound') return sound(await sayLetters(media.letter));
    const effect = effectOf(media);
    if (effect !== undefined) return sound(playEffect(effect));
    if (media.kind === 'clip') return sound(await trackOf(media.name));
    return text === undefined ? undefined : sound(await sayText(text));
  },
  async Video({ media, form, ending }) {
    if (media.kind !== 'clip') return undefined;
    if (ending === 'mp4') return clip(media.name, '.mp4', 'video/mp4');
    const seconds = (await trackOf(media.name)).length / 2 / RATE + PAUSE;
    const [width, height] = form === '_m' ? [512, 384] : [640, 480];
    return {
      type: 'video/mp2t',
      body: await films.make(filmOf(media.name.replace(MUSIC, ''), seconds, width, height)),
    };
  },
  AnimationJson({ id, media, ending }) {
    if (!isSheet(media)) return undefined;
    if (ending === 'xml')
      return media.kind === 'atlas' ? { type: 'text/xml', body: frameListXml(id, media) } : undefined;
    return { type: 'application/json', body: JSON.stringify(frameList(id, media)) };
  },
};

/** Such a film shows words that it doesn't say: 'music: Twinkle, twinkle, little star!' */
const MUSIC = /^music: /;

/** A film speaks its name; a mouth makes the sound of letters ('mouth sh') or a noise ('mouth noise gong'). */
async function trackOf(name: string): Promise<Uint8Array> {
  if (MUSIC.test(name))
    return playEffect('dance', (await sayText(name.replace(MUSIC, ''))).length / 2 / RATE);
  const [, noise, letters] = /^mouth (noise )?(\w+)$/.exec(name) ?? [];
  if (!letters) return sayText(name);
  return noise ? playEffect(letters) : sayLetters(letters);
}

const painters = new Workshop<string>('pictureWorker.ts', '@resvg/resvg-wasm/index_bg.wasm', 'png');
/** Pages show a drawing as it is; games decode a PNG several times faster. */
export const paint = (drawing: string): Promise<Uint8Array> => painters.make(drawing);
const image = async (drawing: string): Promise<File> => ({ type: 'image/png', body: await paint(drawing) });
const sound = (body: Uint8Array): File => ({ type: 'audio/wav', body });

const films = new Workshop<FilmOrder>('filmWorker.ts', '@resvg/resvg-wasm/index_bg.wasm', 'mpegts');
const PAUSE = 0.4; // seconds between the last word of a film and its end

/** What a browser plays by itself can't be made here: some films are kept, the first three with a picture. */
const CLIPS = ['cat', 'car', 'rocket'];
const SHOWS = [
  ...['my-day', 'little-monkeys', 'fast-car', 'my-dog', 'countdown', 'twinkle', 'autumn', 'good-night'],
  ...['at-the-table', 'hello', 'my-hat', 'fishing', 'driving', 'to-the-moon', 'moon-1', 'moon-2', 'moon-3'],
  ...['rainy-day', 'zoo-morning', 'zoo-1', 'zoo-2', 'zoo-3'],
];

async function clip(name: string, ending: string, type: string) {
  const kept = ending === '.mp4' && SHOWS.includes(name) ? name : undefined;
  const film = kept ?? CLIPS.find((thing) => name.includes(thing)) ?? CLIPS[pick(name, CLIPS.length)];
  return { type, body: await readFile(new URL(`clips/${film}${ending}`, import.meta.url)) };
}

/** The whole file, or the part of it that a media player asks for. */
function part(request: Request, body: Uint8Array<ArrayBuffer>, headers: Record<string, string>): Response {
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.get('range') ?? '') ?? [];
  const start = Number(from);
  if (!from || start >= body.length) return new Response(body, { headers });
  const end = Math.min(to ? Number(to) : Infinity, body.length - 1);
  return new Response(body.subarray(start, end + 1), {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${body.length}` },
  });
}
