import type { ReadingScore } from '#learning/lib/api/contract/clock';
import { Refused } from './api/serve';

interface Take {
  file: Blob;
  fields: Record<string, string>;
  /** How often the caller is told to ask again. */
  waits: number;
}

const takes = new Map<string, Take>();
const KEPT = 100;

/** Takes a recording: of a text to be judged, or of a voice to be laid over a video. */
export async function receiveTake(request: Request): Promise<Response> {
  const form = await request.formData().catch(() => undefined);
  const file = form?.get('files');
  if (!form || !(file instanceof Blob) || !file.size)
    return Response.json({ message: 'A recording is missing.' }, { status: 400 });
  const fields = Object.fromEntries(
    [...form].filter((field): field is [string, string] => typeof field[1] === 'string'),
  );
  const id = crypto.randomUUID();
  takes.set(id, { file, fields, waits: 2 });
  if (takes.size > KEPT) takes.delete([...takes.keys()][0]);
  const studentId = (fields.Key ?? fields.key ?? '').split('-').slice(0, -2).join('-') || 'demo';
  return Response.json({ id, evalId: id, studentId });
}

/** The score of a recording, once it is ready. It follows from the length, so the same take gets the same score. */
export function scoreOfTake(id: string): ReadingScore | undefined {
  const take = takes.get(id);
  if (!take) throw new Refused('没有这段录音', 404);
  if (take.waits-- > 0) return undefined;
  const { size } = take.file;
  const score = size < 1500 ? 5 : 65 + ((size / 100) % 35);
  const near = (points: number) => Math.round(Math.max(0, Math.min(100, score + points)));
  return {
    score: Math.round(score * 10) / 10,
    integrity: near(3),
    fluency: near(-4),
    pronunciation: near(1),
    audioSrc: `/api/ClockIn/Audio/${id}`,
  };
}

/** The day whose passage was read aloud; nothing for a recording of a lesson. */
export function dayOfTake(id: string): string | undefined {
  const { EvalType, BatchNumber } = takes.get(id)?.fields ?? {};
  return EvalType === '1' ? BatchNumber : undefined;
}

/** Gives the video that a voice was laid over. The demo server leaves its sound as it is. */
export function mergedVideo(request: Request): Response {
  const take = takes.get(lastPart(request));
  if (!take) return new Response(null, { status: 404 });
  if (take.waits-- > 0) return new Response(null, { status: 204 });
  const name = encodeURIComponent(take.fields.VideoName ?? '');
  return Response.json({ videoSrc: `${new URL(request.url).origin}/upload/Video/${name}.mp4` });
}

/** Plays a recording back. */
export function recordedTake(request: Request): Response {
  const take = takes.get(lastPart(request));
  return take ? new Response(take.file) : new Response(null, { status: 404 });
}

const lastPart = ({ url }: Request) => new URL(url).pathname.split('/').at(-1) ?? '';
