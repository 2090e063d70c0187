import { settings } from '#settings';
import { petHead } from '../../learning/lib/petHead.ts';
import { catalogue } from './catalogue.ts';
import { figure } from './figures.ts';
import { foodPicture } from './foods.ts';

const drawing = (body: string) => new Response(body, { headers: { 'content-type': 'image/svg+xml' } });
const { scene, second, third } = settings.petFolders;
/** Where the figures of each stage lie. */
const folders = [scene, `${scene}${second}`, `${scene}${third}`];

/** The files of the pet's folder that are texts; the others are painted and played elsewhere. */
export function petFile(name: string): Response | undefined {
  if (name === 'IMG_URL.json') return Response.json(catalogue);
  const [, thing, index] = /^(food|head)(\d)\.svg$/.exec(name) ?? [];
  if (thing) return drawing(thing === 'food' ? foodPicture(Number(index)) : petHead(0, Number(index), false));
  const [, folder, stage, role] = /^(.*?)stage(\d)-(\w+)\.json$/.exec(name) ?? [];
  return folders[Number(stage)] === folder ? Response.json(figure(Number(stage), role)) : undefined;
}
