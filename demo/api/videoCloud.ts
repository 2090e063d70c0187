/*
 * Plays the video cloud: a film is created, its portions are posted, and a commit makes it ready
 * to be looked up and played. One random id serves as upload token and as video id, and the commit
 * moves the film under it from `uploads` to `films`. Both maps live in memory and are shared by
 * all requests.
 */
import { settings } from '#settings';
import type { Answer } from './files.ts';
import { image } from './world/media.ts';

/** A film on its way to the cloud. */
interface Upload {
  name: string;
  /**
   * In order of arrival, and joined in that order at the commit, so portions have to be sent one
   * after another.
   */
  parts: Blob[];
}
const uploads = new Map<string, Upload>();
/** Films that have arrived, by their id: where they lie, and what they are called. */
const films = new Map<string, { address: string; name: string }>();

const api = new URL(settings.videoCloud.api).pathname;
/**
 * Loses its last slash, because the paths below bring their own.
 */
const host = new URL(settings.videoCloud.uploads).pathname.replace(/\/$/, '');
const query = ({ url }: Request, name: string) => new URL(url).searchParams.get(name) ?? '';

/** The outside cloud that keeps the films of homework. It counts the bytes that it has got. */
export const videoCloud: [method: string, path: string, answer: Answer][] = [
  [
    'GET',
    `${api}uploads/create.json`,
    (request) => {
      if (!query(request, 'access_token')) return Response.json({ error: { code: 1007 } });
      const token = crypto.randomUUID();
      uploads.set(token, { name: query(request, 'file_name'), parts: [] });
      return Response.json({ upload_token: token, video_id: token });
    },
  ],
  [
    'POST',
    `${host}/api/get_server_address/`,
    ({ url }) => Response.json({ server_address: new URL(url).host }),
  ],
  ['POST', `${host}/api/upload/`, receivePortion],
  [
    'GET',
    `${api}uploads/commit.json`,
    (request, world) => {
      const id = query(request, 'upload_token');
      const upload = uploads.get(id);
      if (!upload) return Response.json({ error: { code: 120010151 } });
      // A token is good for one commit: a second one finds no upload and gets the error above.
      uploads.delete(id);
      films.set(id, {
        address: world.keep(new Blob(upload.parts, { type: 'video/mp4' })),
        name: upload.name,
      });
      return Response.json({ video_id: id });
    },
  ],
  [
    'POST',
    `${api}videos/show.json`,
    async (request) => {
      // This id comes in a form-encoded body, while the other calls carry theirs in the address.
      const id = new URLSearchParams(await request.text()).get('video_id') ?? '';
      const film = films.get(id);
      if (!film) return Response.json({ error: { code: 1013 } });
      const picture = image('movie-camera', 320, 180);
      return Response.json({
        ...{ id, title: film.name, bigThumbnail: picture, thumbnail: picture, duration: '12.0' },
        ...{ state: 'normal', link: film.address, player: film.address },
      });
    },
  ],
  [
    'GET',
    new URL(settings.videoCloud.player).pathname,
    (request) => {
      // An unknown id still gives a page, with an empty video source.
      const address = films.get(query(request, 'vid'))?.address ?? '';
      return new Response(
        `<!doctype html><style>body{margin:0;background:#000}video{width:100vw;height:100vh}</style>
<video src="${address}" autoplay controls playsinline></video>`,
        { headers: { 'content-type': 'text/html; charset=utf-8' } },
      );
    },
  ],
];

/**
 * A function declaration, since the table above uses it before this line is reached.
 */
async function receivePortion(request: Request): Promise<Response> {
  const upload = uploads.get(query(request, 'upload_token'));
  if (!upload) return Response.json({ code: 120010151, description: '上传任务无效' });
  upload.parts.push(await request.blob());
  // The whole size stands after the slash: "bytes 0-2999/5000" gives 5000. Without the header this
  // is NaN, and the comparison below stays false.
  const total = Number(request.headers.get('content-range')?.split('/').at(-1));
  // Counted over all portions so far. With 3000 of 5000 bytes `upload_server_name` is undefined
  // and JSON leaves it out; with 5000 it appears.
  const file_transfered = new Blob(upload.parts).size;
  return Response.json({
    ...{ code: 0, file_transfered },
    upload_server_name: file_transfered >= total ? 'demo' : undefined,
  });
}
