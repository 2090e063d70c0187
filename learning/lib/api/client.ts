import {
  type Answer,
  type AnyCall,
  fillPath,
  functionsThrough,
  isPromised,
  type Method,
  type Reply,
} from '#shell/lib/api/calls';
import { exchange, type HttpAnswer, HttpFailure } from '#shell/lib/api/exchange';
import { KeptReports } from '#shell/lib/keptReports';
import { toast } from '#shell/lib/messages';
import { router } from '../../router.ts';
import { useStore } from '../../store/index.ts';
import { getLocalItem, getSessionItem } from '../storage.ts';
import { TokenStore } from '../TokenStore.ts';
import { wait } from '../wait.ts';
import { addressOf } from './address.ts';
import { isCounted, type Lookup } from './contract/counted.ts';
import { HandledRequestError } from './HandledRequestError.ts';
import { showLoading } from './showLoading.ts';

/** What a failure does: the screen lacks what it needs, the child hears of it, or nobody waits for the answer. */
type Manner = 'cover' | 'tell' | 'silent';

interface Request {
  method: Method;
  manner: Manner;
  url: string;
  params?: object;
  headers?: Record<string, string>;
  /** Shows the loading indicator and counts in `requestCount`. */
  showLoading: boolean;
  timeout?: number;
  /** What the answer has to hold. */
  reply?: Reply<unknown>;
  /** It was sent again with a renewed token. */
  renewed?: boolean;
}

/** Why a request failed. `shown`: the user has seen it, or stands on the login screen. */
interface Failure {
  message: string;
  shown: boolean;
  /** How the promises of `webAppClient` end. */
  reason: HandledRequestError | string;
  /** Of the answer. 0: no connection, 1: none in time, or one that holds nothing of what was asked for. */
  status: number;
}

/** With one of these a refusal tells about the account: expired, opened, assigned. */
const serviceNoticeWords = ['过期', '开通', '分配'];
const outOfDate = 'refresh_token out of date';

const handled = (status: number, message = ''): Failure => ({
  status,
  message,
  shown: message !== '',
  reason: new HandledRequestError(message),
});

async function send(request: Request): Promise<HttpAnswer | Failure> {
  const store = useStore();
  const token = new TokenStore().getAccessToken();
  if (request.showLoading) showLoading(store, true);
  const answer = await exchange({
    ...request,
    timeout: request.timeout ?? 5000,
    headers: { ...request.headers, Authorization: token ? `Bearer ${token}` : '' },
  });
  if (request.showLoading) showLoading(store, false);

  if (answer instanceof HttpFailure)
    return answer.status === 401 ? renew(request, token) : failed(answer, request);
  if (!holds(answer.data, request.reply)) return failed(new HttpFailure(1, 'No record'), request);
  if (store.requestCount <= 0 && store.canRefreshHide && store.refreshShow)
    store.TOGGLE_REFRESH_WRAPPER(false);
  return answer;
}

/** A text that is no JSON is none of this server's: a public network may answer in its place. */
const holds = (data: unknown, reply?: Reply<unknown>): boolean =>
  !reply || ((data === '' || typeof data !== 'string') && isPromised(data, reply));

/** What the server says about a refusal. */
const messageIn = ({ data }: HttpFailure): string =>
  typeof data === 'object' && data && 'Message' in data ? String(data.Message ?? '') : '';

const texts: Record<number, string> = {
  0: '您当前无法上网，请检查你的移动数据开关或wifi是否正常',
  1: '您的网络连接不稳定，请检查你的移动数据开关或wifi是否正常',
  403: '无权调用接口',
  405: '请求方法错误',
};

const isLost = ({ status }: { status: number }): boolean => status < 2 || status >= 500;

/** Tells the child what went wrong, unless it is the screen that has to do so. */
function explain(failure: HttpFailure, manner: Manner): Failure {
  const { status } = failure;
  const message = messageIn(failure);
  if (manner === 'silent') return { ...handled(status), message };
  if (status === 400 && !serviceNoticeWords.some((word) => message.includes(word)))
    return { status, message, shown: false, reason: message };

  if (manner === 'cover' && isLost(failure)) coverScreen();
  const text = texts[status] ?? (status === 400 || status === 500 ? message : '');
  if (text) toast(text);
  return handled(status, text);
}

/** The screen lacks what it needs, until the child asks for it anew. */
function coverScreen(): void {
  const store = useStore();
  const refreshFb = holdsWork() ? askAgain : undefined;
  store.SET_WRAPPER_HIDE_PERMIT(false);
  if (!store.refreshShow || store.refreshFb === askAgain)
    store.TOGGLE_REFRESH_WRAPPER({ isShow: true, refreshFb });
}

const holdsWork = (): boolean => router.currentRoute.value.meta.holdsWork === true;
const waiting: (() => void)[] = [];
const askAgain = (): void => waiting.splice(0).forEach((goOn) => goOn());

/** Built anew, a screen would lose the child's work: there the cover only sends the request again. */
async function failed(failure: HttpFailure, request: Request): Promise<HttpAnswer | Failure> {
  const outcome = explain(failure, request.manner);
  if (request.manner !== 'cover' || !isLost(failure) || !holdsWork()) return outcome;
  await new Promise<void>((resolve) => waiting.push(resolve));
  return send(request);
}

/** Sends a request again once the token pair is renewed. One renewal serves all that wait for it. */
async function renew(request: Request, sentWith: string | null): Promise<HttpAnswer | Failure> {
  const store = useStore();
  const tokens = new TokenStore();
  if (store.refreshTokenOutOfDate) return loggedOut;
  if (store.tokenRefreshing) {
    await wait(200);
    return send(request);
  }
  if (sentWith !== tokens.getAccessToken()) return send(request);
  if (request.renewed) return handled(401);

  store.UPDATE_REFRESH_TOKEN_STATUS({ tokenRefreshing: true });
  try {
    await tokens.refresh();
    store.UPDATE_REFRESH_TOKEN_STATUS({ tokenRefreshing: false });
  } catch (failure) {
    return failedRenewal(failure, request.manner);
  }
  return send({ ...request, renewed: true });
}

const loggedOut: Failure = { status: 401, message: outOfDate, shown: true, reason: outOfDate };

async function failedRenewal(failure: unknown, manner: Manner): Promise<Failure> {
  const isRefused = !(failure instanceof HttpFailure) || !isLost(failure);
  useStore().UPDATE_REFRESH_TOKEN_STATUS({ refreshTokenOutOfDate: isRefused });
  if (!isRefused) return explain(failure, manner); // the pair may still be good
  if (failure instanceof HttpFailure) explain(failure, 'tell');
  await router.replace('/login');
  return loggedOut;
}

const isFailure = (outcome: HttpAnswer | Failure): outcome is Failure => 'reason' in outcome;

async function settled(request: Request): Promise<unknown> {
  const outcome = await send(request);
  if (isFailure(outcome)) throw outcome.reason;
  return outcome.status === 200 ? outcome.data || true : outcome;
}

interface Options {
  /** A full address. */
  url: string;
  params?: object;
  showLoading?: boolean;
}

/**
 * Client of the web app's servers. Its promises resolve with the body, or with the whole answer when the status
 * is not 200; they reject with the server's own words, unless the user has seen a message.
 */
export const webAppClient = {
  apiGet: ({ url, params, showLoading = true }: Options) =>
    settled({ method: 'GET', manner: 'cover', url, params, showLoading }),
  apiPost: ({ showLoading = true, ...request }: Options & Pick<Request, 'headers' | 'timeout'>) =>
    settled({ method: 'POST', manner: 'tell', showLoading, ...request }),
  apiPut: (url: string, params: object, showLoading = true) =>
    settled({ method: 'PUT', manner: 'tell', url, params, showLoading }),
};

function formOf(fields: Record<string, unknown>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields))
    if (value !== undefined) form.append(name, value instanceof Blob ? value : String(value));
  return form;
}

const results = new KeptReports<HttpAnswer | Failure>(
  'unsentResults',
  (outcome) => !isFailure(outcome) || !(isLost(outcome) || outcome.status === 401),
);
const childId = (): string => getSessionItem('sId') ?? getLocalItem('sId') ?? '';
let resending: Promise<unknown> = Promise.resolve();

/**
 * Sends results that have not reached the server yet. What a screen asks for meanwhile waits, and so it knows of
 * them. Tells how many have arrived.
 */
export function sendResultsAgain(): Promise<number> {
  const { baseUrl } = useStore().env; // what was achieved on one server is not for the other
  const sent = results.sendAgain(
    ({ studentId, url }) => studentId === childId() && url.startsWith(baseUrl),
    ({ url, params }) => send({ method: 'POST', manner: 'silent', url, params, showLoading: false }),
  );
  resending = sent;
  return sent;
}

function exchangeCall(call: AnyCall, fields: object, manner: Manner): Promise<HttpAnswer | Failure> {
  const { url: path, params } = fillPath(call.path, fields);
  const url = addressOf(path);
  const post = () =>
    send({
      method: call.method,
      manner,
      url,
      params: call.form ? formOf(params) : params,
      showLoading: manner !== 'silent',
      timeout: call.timeout,
      reply: call.reply,
    });
  return call.kept ? results.send({ studentId: childId(), url, params }, post) : post();
}

const mannerOf = ({ method, background }: AnyCall): Manner => {
  if (background) return 'silent';
  return method === 'GET' ? 'cover' : 'tell'; // what was to be sent is still there, and so is its button
};

async function ask(call: AnyCall, fields: object, manner = mannerOf(call)): Promise<Answer<unknown>> {
  if (call.method === 'GET' && manner !== 'silent') await resending;
  return isCounted(call)
    ? askCounted(call, fields, manner)
    : answerOf(call, await exchangeCall(call, fields, manner));
}

function answerOf(call: AnyCall, outcome: HttpAnswer | Failure): Answer<unknown> {
  if (isFailure(outcome)) {
    const { message, shown } = outcome;
    return { ok: false, message, shown, ...(isLost(outcome) && { lost: true }) };
  }
  const { status, data } = outcome;
  if (call.reply.needs === 'true' && !data) return { ok: false, message: '', shown: false };
  return { ok: true, status, message: '', result: status === 200 ? data : undefined };
}

/** Sends what costs or brings coins. When the answer gets lost, it finds out whether that counted. */
async function askCounted(
  call: AnyCall & { counts: Lookup },
  fields: object,
  manner: Manner,
): Promise<Answer<unknown>> {
  const before = await look(call.counts, manner);
  if (!before.ok) return before;
  const outcome = await exchangeCall(call, fields, manner);
  if (!isFailure(outcome) || outcome.status > 1) return answerOf(call, outcome);

  let after = await look(call.counts, 'silent');
  while (!after.ok && after.lost) {
    await wait(1000);
    after = await look(call.counts, 'silent');
  }
  if (!after.ok) return answerOf(call, outcome);
  const result = call.counts.outcome(before.result as never, after.result as never, fields as never);
  return result === undefined ? answerOf(call, outcome) : { ok: true, status: 200, message: '', result };
}

/** What is there now, by the names of the lookup. The first failure counts for all. */
async function look({ reads }: Lookup, manner: Manner): Promise<Answer<Record<string, unknown>>> {
  const seen: Record<string, unknown> = {};
  for (const [name, read] of Object.entries(reads)) {
    const answer = await ask(read, (read.args as () => object)(), manner);
    if (!answer.ok) return answer;
    seen[name] = answer.result;
  }
  return { ok: true, status: 200, message: '', result: seen };
}

/** Functions for calls, which never reject. */
export const functionsOf = functionsThrough((call, fields) => ask(call, fields));

/** The same for what nobody waits for: no loading indicator, and no word about a failure. */
export const quietFunctionsOf = functionsThrough((call, fields) => ask(call, fields, 'silent'));
