/*
 * Finds who answers a request by its method and the beginning of its path. Whatever fits no route
 * goes to the API, so a new route under `/api/` takes its paths away from there.
 */
import { mergedVideo, receiveTake } from './evaluation';
import { mapArt } from './maps';
import { petFiles } from './pet/index';
import { petFolder } from './pet/catalogue';
import { resources } from './resources';

type Answer = (request: Request) => Response | Promise<Response>;

/** Who answers what: method, beginning of the path, answer. The first that fits counts. */
const routes: [method: string, path: string, answer: Answer][] = [
  ['GET', '/upload/', resources],
  ['GET', '/api/files/course/', mapArt],
  ['GET', petFolder, petFiles],
  ['POST', '/api/Video/Synthetic', receiveTake],
  ['GET', '/api/Video/Synthetic/', mergedVideo],
];

export async function answer(request: Request): Promise<Response> {
  const { pathname } = new URL(request.url);
  const route = routes.find(([method, path]) => method === request.method && pathname.startsWith(path));
  if (route) return route[2](request);
  // Loaded when first needed; later requests get the same module.
  const api = await import('./api/index');
  return api.answer(request);
}
