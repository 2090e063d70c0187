/*
 * Turns the saved takes of a dubbing into one film. `requestFor` pairs them with the server's
 * sentences, and `mergeVideo` posts that request and polls the ticket's address until the film is
 * there or the tries run out.
 */
import {
  getDubSentence,
  getMergeResult,
  type MergedVideo,
  type MergeRequest,
  type MergeTicket,
  postVideoMerge,
} from '#shell/lib/api/dubbing';
import { pollUntil } from '#shell/lib/pollUntil';
import { cancatResourcePath } from '#shell/lib/utils';
import type { DubSentence } from '#shell/store';

/** Rejected with: nothing more can come. Without a message the user has read why. */
export class MergeFailure extends Error {}

/** What the server needs to lay the child's recordings over their pictures and films. */
export async function requestFor(resourceId: string, saved: DubSentence[]): Promise<MergeRequest> {
  const answer = await getDubSentence(resourceId);
  if (!answer.ok) throw new MergeFailure();
  const { resourceName, sentences } = answer.result;
  // Takes are matched by sentence id, and the server's list sets the order. With takes for two of
  // three sentences the third one throws, so no film is made with gaps.
  const takes = new Map(saved.map((take) => [take.sentenceId, take]));
  const resources = sentences.map(({ sentenceId, resourceUrl }) => {
    const { recordUrl, score } = takes.get(sentenceId) ?? {};
    if (!recordUrl) throw new MergeFailure('录音数据有误，无法合成');
    return {
      resourceUrl: cancatResourcePath(resourceUrl) ?? '',
      audioUrl: recordUrl,
      score: Number(score),
    };
  });
  // The first sentence stands for the whole dubbing, so the list must not be empty.
  const [{ cover, resourceType }] = sentences;
  return { cover: cancatResourcePath(cover) ?? '', resourceId, resourceName, resourceType, resources };
}

/** Has the film made and waits for it. */
export async function mergeVideo(
  request: MergeRequest,
  signal: AbortSignal,
): Promise<MergedVideo & { ticket: MergeTicket }> {
  const answer = await postVideoMerge(request);
  if (!answer.ok) throw new MergeFailure();
  const ticket = answer.result;
  async function look() {
    const result = await getMergeResult(ticket.resultUrl);
    // A failed look counts as not ready yet, so one lost answer does not end the waiting.
    return result.ok && result.result.code === 200 ? result.result : undefined;
  }
  // Even a limit of 0 gives one look.
  const times = Math.max(ticket.retryLimit, 1);
  const merged = await pollUntil(look, { every: ticket.interval, times, signal });
  if (!merged) throw new MergeFailure('视频合成超时');
  return { ...merged, ticket };
}
