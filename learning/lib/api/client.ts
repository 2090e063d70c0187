import { type Answer, type AnyCall, fillPath, functionsThrough, type Method } from '#shell/lib/api/calls';
import { exchange, type HttpAnswer, HttpFailure } from '#shell/lib/api/exchange';
import { toast } from '#shell/lib/messages';
import { router } from '../../router.ts';
import { useStore } from '../../store/index.ts';
import { TokenStore } from '../TokenStore.ts';
import { wait } from '../wait.ts';
import { addressOf } from './address.ts';
import { HandledRequestError } from './HandledRequestError.ts';
import { showLoading } from './showLoading.ts';

interface Request {
  method: Method;
  url: string;
  params?: object;
  headers?: Record<string, string>;
  /** Shows the loading indicator and counts in `requestCount`. */
  showLoading: boolean;
  timeout?: number;
  /** It was sent again with a renewed token. */
  renewed?: boolean;
}

/** Why a request failed. `shown`: the user has seen it, or stands on the login screen. */
interface Failure {
  message: string;
  shown: boolean;
  /** How the promises of `webAppClient` end. */
  reason: HandledRequestError | string;
}

/** With one of these a refusal tells about the account: expired, opened, assigned. */
const serviceNoticeWords = ['过期', '开通', '分配'];
const outOfDate = 'refresh_token out of date';

const handled = (message: string, shown: boolean): Failure => ({
  message,
  shown,
  reason: new HandledRequestError(message),
});

function told(message: string): Failure {
  if (message) toast(message);
  return handled(message, message !== '');
}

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

  if (answer instanceof HttpFailure) return answer.status === 401 ? renew(request, token) : explain(answer);
  if (store.requestCount <= 0 && store.canRefreshHide && store.refreshShow)
    store.TOGGLE_REFRESH_WRAPPER(false);
  return answer;
}

/** What the server says about a refusal. */
const messageIn = ({ data }: HttpFailure): string =>
  typeof data === 'object' && data && 'Message' in data ? String(data.Message ?? '') : '';

function explain(failure: HttpFailure): Failure {
  const message = messageIn(failure);
  switch (failure.status) {
    case 0:
      return disconnected('您当前无法上网，请检查你的移动数据开关或wifi是否正常');
    case 1:
      return disconnected('您的网络连接不稳定，请检查你的移动数据开关或wifi是否正常');
    case 400:
      return serviceNoticeWords.some((word) => message.includes(word))
        ? told(message)
        : { message, shown: false, reason: message };
    case 403:
      return told('无权调用接口');
    case 405:
      return told('请求方法错误');
    case 500:
      return told(message);
    default:
      return handled('', false);
  }
}

/** Covers the screen until the child asks for it anew. */
function disconnected(message: string): Failure {
  const store = useStore();
  store.SET_WRAPPER_HIDE_PERMIT(false);
  if (!store.refreshShow) store.TOGGLE_REFRESH_WRAPPER({ isShow: true });
  return told(message);
}

/** Sends a request again once the token pair is renewed. One renewal serves all that wait for it. */
async function renew(request: Request, sentWith: string | null): Promise<HttpAnswer | Failure> {
  const store = useStore();
  const tokens = new TokenStore();
  if (store.refreshTokenOutOfDate) return { message: outOfDate, shown: true, reason: outOfDate };
  if (store.tokenRefreshing) {
    await wait(200);
    return send(request);
  }
  if (sentWith !== tokens.getAccessToken()) return send(request);
  if (request.renewed) return handled('', false);

  store.UPDATE_REFRESH_TOKEN_STATUS({ tokenRefreshing: true });
  try {
    await tokens.refresh();
    store.UPDATE_REFRESH_TOKEN_STATUS({ tokenRefreshing: false });
  } catch (failure) {
    return failedRenewal(failure);
  }
  return send({ ...request, renewed: true });
}

async function failedRenewal(failure: unknown): Promise<Failure> {
  const isRefused = !(failure instanceof HttpFailure) || (failure.status >= 400 && failure.status < 500);
  useStore().UPDATE_REFRESH_TOKEN_STATUS({ refreshTokenOutOfDate: isRefused });
  if (!isRefused) return explain(failure); // the pair may still be good
  if (failure instanceof HttpFailure) explain(failure);
  await router.replace('/login');
  return { message: outOfDate, shown: true, reason: outOfDate };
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
    settled({ method: 'GET', url, params, showLoading }),
  apiPost: ({ url, params, headers, showLoading = true }: Options & { headers?: Record<string, string> }) =>
    settled({ method: 'POST', url, params, headers, showLoading }),
  apiPut: (url: string, params: object, showLoading = true) =>
    settled({ method: 'PUT', url, params, showLoading }),
};

function formOf(fields: Record<string, unknown>): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields))
    if (value !== undefined) form.append(name, value instanceof Blob ? value : String(value));
  return form;
}

async function ask(call: AnyCall, fields: object): Promise<Answer<unknown>> {
  const { url, params } = fillPath(call.path, fields);
  const outcome = await send({
    method: call.method,
    url: addressOf(url),
    params: call.form ? formOf(params) : params,
    showLoading: !call.background,
    timeout: call.timeout,
  });
  if (isFailure(outcome)) return { ok: false, message: outcome.message, shown: outcome.shown };
  const { status, data } = outcome;
  if (call.reply.needs === 'true' && !data) return { ok: false, message: '', shown: false };
  return { ok: true, status, message: '', result: status === 200 ? data : undefined };
}

/** Functions for calls, which never reject. */
export const functionsOf = functionsThrough(ask);
