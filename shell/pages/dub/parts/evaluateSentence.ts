/*
 * Gets a score for one recording in three steps that build on each other: a ticket for the spoken
 * text, the upload to the ticket's address with its form fields, and polling with its `evalId`.
 */
import { device } from '#device';
import { getEvalResult, getEvalUploadUrl, type SentenceScore } from '#shell/lib/api/dubbing';
import { pollUntil } from '#shell/lib/pollUntil';

interface Spoken {
  text: string;
  sentenceId: number;
}
type Evaluation = NonNullable<SentenceScore['result']>;

const accepted = 204;

/** Sends a recorded sentence and waits for its score. Rejects with what the user has to know. */
export async function evaluateSentence(spoken: Spoken, path: string): Promise<Evaluation> {
  const ticket = await getEvalUploadUrl({ ...spoken, sampleRate: 32_000, audioType: 'mp3' });
  // The server's own message is shown only when an answer came; a lost connection or an empty
  // message gets the fixed text.
  if (!ticket.ok) throw new Error((!ticket.lost && ticket.message) || '获取录音接口失败，请重试');
  const { url, form, evalId, interval, retryLimit } = ticket.result;

  const { status } = await device.transfer.upload(url, { file: { key: 'file', path }, fields: form });
  if (status !== accepted) throw new Error('上传失败，请重试');

  const noScore = new Error('获取录音得分失败，请重试');
  async function read() {
    const answer = await getEvalResult(evalId);
    if (!answer.ok) throw noScore;
    const { code, result } = answer.result;
    if (code === 200 && result) return result;
    // 204 means that the score is not ready, and `undefined` keeps the polling going.
    if (code !== 204) throw noScore;
    return undefined;
  }
  const result = await pollUntil(read, { every: interval, times: retryLimit + 1 });
  if (!result) throw noScore;
  return result;
}
