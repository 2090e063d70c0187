import { settings } from '#settings';
import {
  type Answer,
  type AnyCall,
  fillPath,
  functionsThrough,
  isPromised,
  type Method,
} from '#shell/lib/api/calls';
import { hosts } from '#shell/lib/api/contract/hosts';
import { bodyOf, exchange, fullAddress, type HttpAnswer, HttpFailure } from '#shell/lib/api/exchange';
import { KeptReports } from '#shell/lib/keptReports';
import { getAppItem, shellTokens } from '../lib/appItems.ts';
import { renewPair } from '../lib/TokenStore.ts';

type Outcome = HttpAnswer | HttpFailure;

/** What a request is about; the token comes at the last moment. */
interface Request {
  method: Method;
  url: string;
  params: object;
}

/** The calls of these pages, in the name of the child whose token the shell has handed over. */
export const hostCalls = (token = '') =>
  functionsThrough(async (call, fields): Promise<Answer<unknown>> => {
    const { url: path, params } = fillPath(call.path, fields);
    const request = { method: call.method, url: fullAddress(path, settings[call.base ?? 'XY']), params };
    const post = () => (call.signed ? sendSigned(request, token) : send(request));
    return answerOf(
      call,
      await (call.kept ? results.send({ studentId: childId(), ...request }, post) : post()),
    );
  })(hosts);

function answerOf(call: AnyCall, outcome: Outcome): Answer<unknown> {
  const lost = { ok: false, message: '网络无响应，请稍后重试', shown: false } as const;
  if (outcome instanceof HttpFailure || !isPromised(outcome.data, call.reply)) return lost;
  const { status, data: result } = outcome;
  const { code, message = '' } = bodyOf(result);
  if (call.signed && Number(code) !== 200) return { ...lost, message: message || lost.message };
  return { ok: true, status, message, result };
}

const results = new KeptReports<Outcome>('unsentActivities', (outcome) => {
  const code = codeOf(outcome);
  return code === 200 || (code >= 400 && code < 500 && code !== 401);
});
const childId = (): string => getAppItem({ name: 'userInfo' })?.data?.studentId ?? '';

/** Sends results that have not reached the server yet, when their child is logged in. */
export async function sendActivitiesAgain(): Promise<void> {
  const { accessToken } = await shellTokens();
  if (!accessToken) return;
  await results.sendAgain(
    ({ studentId }) => studentId === childId(),
    ({ url, params }) => sendSigned({ method: 'POST', url, params }, accessToken),
  );
}

async function sendSigned(request: Request, token: string): Promise<Outcome> {
  const outcome = await send(request, token);
  const next = codeOf(outcome) === 401 && (await nextToken(token));
  return next ? send(request, next) : outcome;
}

const send = ({ method, url, params }: Request, token?: string): Promise<Outcome> =>
  exchange({
    method,
    url,
    params: Object.keys(params).length ? params : undefined,
    headers: token === undefined ? undefined : { Authorization: `Bearer ${token}` },
    timeout: 10_000,
  });

/** The server may write a refusal into the body, too. */
const codeOf = (outcome: Outcome): number =>
  outcome instanceof HttpFailure ? outcome.status : Number(bodyOf(outcome.data).code);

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
