import { settings } from '#settings';
import { type Answer, type AnyCall, fillPath, functionsThrough } from '#shell/lib/api/calls';
import { hosts } from '#shell/lib/api/contract/hosts';
import { bodyOf, exchange, HttpFailure } from '#shell/lib/api/exchange';
import { shellTokens } from '../lib/appItems.ts';
import { renewPair } from '../lib/TokenStore.ts';

/** The calls of these pages, in the name of the child whose token the shell has handed over. */
export const hostCalls = (token = '') =>
  functionsThrough(async (call, fields): Promise<Answer<unknown>> => {
    let answer = await send(call, fields, token);
    if (call.signed && statusOf(answer) === 401) {
      const next = await nextToken(token);
      if (next) answer = await send(call, fields, next);
    }
    const lost = { ok: false as const, message: '网络无响应，请稍后重试', shown: false };
    if (answer instanceof HttpFailure) return lost;
    const { status, data: result } = answer;
    const { code, message = '' } = bodyOf(result);
    if (call.signed && Number(code) !== 200) return { ...lost, message: message || lost.message };
    return { ok: true, status, message, result };
  })(hosts);

function send({ method, path, base = 'XY', signed }: AnyCall, fields: object, token: string) {
  const { url, params } = fillPath(path, fields);
  return exchange({
    method,
    url,
    baseURL: settings[base],
    params: Object.keys(params).length ? params : undefined,
    headers: signed ? { Authorization: `Bearer ${token}` } : undefined,
    timeout: 10_000,
  });
}

/** The server may also write it into the body. */
const statusOf = (answer: Awaited<ReturnType<typeof send>>) =>
  answer instanceof HttpFailure ? answer.status : Number(bodyOf(answer.data).code);

/** What follows on a token that ran out while the child played. Nothing when the login can't be renewed. */
async function nextToken(old: string): Promise<string | undefined> {
  const { accessToken, refreshToken } = await shellTokens();
  if (accessToken && accessToken !== old) return accessToken; // the shell has it already
  if (!refreshToken) return undefined;
  return renewPair(refreshToken).then(
    ({ token }) => token,
    () => undefined,
  );
}

/** What an answer brings; a failure is thrown. */
export function resultOf<R>(answer: Answer<R>): R {
  if (!answer.ok) throw new Error(answer.message);
  return answer.result;
}
