import { settings } from '#settings';
import { type Answer, fillPath, functionsThrough } from '#shell/lib/api/calls';
import { hosts } from '#shell/lib/api/contract/hosts';
import { bodyOf, exchange, HttpFailure } from '#shell/lib/api/exchange';

/** The calls of these pages, in the name of the child whose token the shell has handed over. */
export const hostCalls = (token = '') =>
  functionsThrough(async ({ method, path, base = 'XY', signed }, fields): Promise<Answer<unknown>> => {
    const { url, params } = fillPath(path, fields);
    const answer = await exchange({
      method,
      url,
      baseURL: settings[base],
      params: Object.keys(params).length ? params : undefined,
      headers: signed ? { Authorization: `Bearer ${token}` } : undefined,
      timeout: 10_000,
    });
    const lost = { ok: false as const, message: '网络无响应，请稍后重试', shown: false };
    if (answer instanceof HttpFailure) return lost;
    const { status, data: result } = answer;
    const { code, message = '' } = bodyOf(result);
    if (signed && Number(code) !== 200) return { ...lost, message: message || lost.message };
    return { ok: true, status, message, result };
  })(hosts);

/** What an answer brings; a failure is thrown. */
export function resultOf<R>(answer: Answer<R>): R {
  if (!answer.ok) throw new Error(answer.message);
  return answer.result;
}
