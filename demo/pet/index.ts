/*
 * Tries each name below the pet's folder as a sound first, then as a drawing, and hands what
 * neither knows to the api's answer. Sounds come as WAV bytes from petSound, drawings as SVG text
 * from pictureOf, which paint then turns into an image. Both lookups give undefined for a name
 * they don't know, and that decides who answers.
 */
import { settings } from '#settings';
import { paint } from '../resources.ts';
import { petFolder } from './catalogue.ts';
import { figurePicture } from './figures.ts';
import { petSound } from './music.ts';
import { bubble, placePicture } from './places.ts';

const { scene } = settings.petFolders;

/** Answers for the pet's folder: its figures, places, meals, tracks and sounds. */
export async function petFiles(request: Request): Promise<Response> {
  const name = decodeURIComponent(new URL(request.url).pathname.slice(petFolder.length));
  const sound = /^sound\/(\w+)\.mp3$/.exec(name)?.[1];
  const samples = sound && petSound(sound);
  if (samples) return new Response(new Uint8Array(samples), { headers: { 'content-type': 'audio/wav' } });
  const drawn = pictureOf(name);
  if (!drawn) return (await import('../api/index.ts')).answer(request); // its texts
  const headers = { 'content-type': 'image/png', 'access-control-allow-origin': '*' };
  return new Response(new Uint8Array(await paint(drawn)), { headers });
}

function pictureOf(name: string): string | undefined {
  if (name === `${scene}image/bubble.png`) return bubble;
  const stage = /stage(\d)\.png$/.exec(name)?.[1];
  if (stage) return figurePicture(Number(stage));
  // The prefix is cut off before the digit is sought, since it may hold digits of its own:
  // image/bg3.jpg gives 3.
  if (name.startsWith(`${scene}image/bg`))
    return placePicture(Number(/\d/.exec(name.slice(scene.length))?.[0]));
  const [, kind, place] = /^(scene|calm|small)(\d)\.jpg$/.exec(name) ?? [];
  if (kind === 'scene') return placePicture(Number(place));
  if (kind === 'calm') return placePicture(Number(place), { width: 1024, veil: 0.5 });
  return kind && placePicture(Number(place), { width: 400 });
}
