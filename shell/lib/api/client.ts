/*
 * Turns a call description and its fields into a request, and the response into an `Answer` that
 * carries either the result or a failure. `ask` goes through `apiClient.send` and toasts a failure
 * not yet shown; `askQuietly` uses `exchange` directly and leaves messages to its caller. Both let
 * `read` judge an enveloped body, and `shown` tells callers whether the user already knows.
 */
import { settings } from '#settings';
import { toast } from '../messages.ts';
import { type Answer, type AnyCall, fillPath, functionsThrough, isPromised, type Reply } from './calls.ts';
import { type Body, bodyOf, exchange, HttpFailure } from './exchange.ts';
import { apiClient } from './http.ts';

export { connect, type Session } from './session.ts';

function read(body: Body, reply: Reply<unknown>): Answer<unknown> {
  const { message = '', total } = body;
  // Presence decides, not value: a body with `Result: null` gives null even if it also has
  // `result`.
  const result = 'Result' in body ? body.Result : body.result;
  const isKept = reply.needs === 'true' ? result === true : isPromised(result, reply);
  return isKept ? { ok: true, status: 200, message, result, total } : { ok: false, message, shown: false };
}

async function ask(call: AnyCall, fields: object): Promise<Answer<unknown>> {
  const { method, base, errorModal, background, reply } = call;
  const baseURL = settings[base ?? 'XY'];
  const { body, message, shown } = await apiClient.send(fillPath(call.path, fields), {
    method,
    baseURL,
    errorModal,
  });
  const answer = body ? read(body, reply) : { ok: false as const, message, shown };
  if (answer.ok || answer.shown) return answer;
  // A background call that fails without a message stays silent and returns `shown: false`; one
  // with a message is still toasted.
  const text = answer.message || (background ? '' : '请求错误');
  if (text) toast(text);
  return { ok: false, message: text, shown: text !== '' };
}

async function askQuietly(call: AnyCall, fields: object): Promise<Answer<unknown>> {
  const { method, base, reply, signed, timeout = 60_000 } = call;
  const wantsHeaders = signed || reply.needs !== 'body';
  const answer = await exchange({
    ...fillPath(call.path, fields),
    method,
    baseURL: settings[base ?? 'XY'],
    headers: wantsHeaders ? apiClient.getBasicConfig().headers : undefined,
    timeout,
  });
  const failure = { ok: false as const, message: '', shown: false };
  // `lost` separates a failure whose status is below 100, so no HTTP status, from a refusal such
  // as 404.
  if (answer instanceof HttpFailure) return answer.status < 100 ? { ...failure, lost: true } : failure;
  const { status, data } = answer;
  if (reply.needs === 'body')
    return isPromised(data, reply) ? { ok: true, status, message: '', result: data } : failure;
  const body = bodyOf(data);
  return (body.code || body.Code) === 200 ? read(body, reply) : { ...failure, message: body.message ?? '' };
}

/** Functions for calls. The user sees why one failed, and the login page when it is needed. */
export const functionsOf = functionsThrough(ask);

/** The same without messages, renewal of the token and login page. */
export const quietFunctionsOf = functionsThrough(askQuietly);
