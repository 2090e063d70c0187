import { randomUUID } from 'node:crypto';

interface Take {
  file: Blob;
  fields: Record<string, string>;
  /** How often the caller is told to ask again. */
  waits: number;
}

const takes = new Map<string, Take>();
const KEPT = 100;
const notYet = () => new Response(null, { status: 204 });

/** Takes a recording: of a text to be judged, or of a voice to be laid over a video. */
export async function receiveTake(request: Request): Promise<Response> {
  const form = await request.formData().catch(() => undefined);
  const file = form?.get('files');
  if (!form || !(file instanceof Blob) || !file.size)
    return Response.json({ message: 'A recording is missing.' }, { status: 400 });
  const fields = Object.fromEntries(
    [...form].filter((field): field is [string, string] => typeof field[1] === 'string'),
  );
  const id = randomUUID();
  takes.set(id, { file, fields, waits: 2 });
  if (takes.size > KEPT) takes.delete([...takes.keys()][0]);
  const studentId = (fields.Key ?? fields.key ?? '').split('-').slice(0, -2).join('-') || 'demo';
  return Response.json({ id, evalId: id, studentId });
}

/** Gives the score of a recording. It follows from the length, so the same take gets the same score. */
export function scoreOfTake(request: Request): Response {
  return whenReady(request, ({ file }, id) => {
    const score = file.size < 1500 ? 5 : 65 + ((file.size / 100) % 35);
    const near = (points: number) => Math.round(Math.max(0, Math.min(100, score + points)));
    return {
      score: Math.round(score * 10) / 10,
      integrity: near(3),
      fluency: near(-4),
      pronunciation: near(1),
      audioSrc: `${new URL(request.url).origin}/api/ClockIn/Audio/${id}`,
    };
  });
}

/** Gives the video that a voice was laid over. The demo server leaves its sound as it is. */
export const mergedVideo = (request: Request) =>
  whenReady(request, ({ fields }) => ({
    videoSrc: `${new URL(request.url).origin}/upload/Video/${encodeURIComponent(fields.VideoName ?? '')}.mp4`,
  }));

/** Plays a recording back. */
export function recordedTake(request: Request): Response {
  const take = takes.get(lastPart(request));
  return take ? new Response(take.file) : new Response(null, { status: 404 });
}

const lastPart = ({ url }: Request) => new URL(url).pathname.split('/').at(-1) ?? '';

function whenReady(request: Request, result: (take: Take, id: string) => object): Response {
  const id = lastPart(request);
  const take = takes.get(id);
  if (!take) return new Response(null, { status: 404 });
  return take.waits-- > 0 ? notYet() : Response.json(result(take, id));
}
