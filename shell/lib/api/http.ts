import { device } from '#device';
import { settings } from '#settings';
import { modal, toast } from '../messages.ts';
import { Token } from '../Token.ts';
import type { Method } from './calls.ts';
import { type Body, bodyOf, exchange, type HttpAnswer, HttpFailure, type HttpRequest } from './exchange.ts';
import { Loading } from './Loading.ts';
import { session } from './session.ts';

export interface RequestOptions {
  /** Shows a refusal in a dialog that has to be confirmed. */
  errorModal?: boolean;
  baseURL?: string;
  /** Milliseconds. */
  timeout?: number;
  /** Shows the loading indicator while the request takes long. */
  needLoading?: boolean;
  headers?: Record<string, string>;
}

/** A request as it was sent. */
export interface SentRequest extends HttpRequest {
  errorModal: boolean;
  needLoading: boolean;
  headers: Record<string, string>;
  /** It was sent again with a renewed token. */
  refreshed?: boolean;
}

/** All that is known of how a request ended. */
export interface Outcome {
  /** After success only. */
  body?: Body;
  message: string;
  /** The user has seen the message, or is on the way to the login page. */
  shown: boolean;
  /** How the promise of `Http` ends. */
  settles: { value: Settled } | { reason: unknown };
}

/** The body after success; anything else tells of a failure. */
export type Settled = Body | true | Error | undefined;

interface Request {
  url: string;
  params?: object;
}

const loading = new Loading();
const token = new Token((request) => apiClient.replay(request));

/** Client of the main servers. */
export class Http {
  constructor(readonly baseURL = '') {}

  getBasicConfig() {
    const { tokenInfo, systemInfo } = session();
    return {
      errorModal: false,
      baseURL: this.baseURL,
      timeout: 20_000,
      needLoading: false,
      headers: {
        Authorization: `Bearer ${tokenInfo.accessToken ?? ''}`,
        AppVersion: `${device.app.info.platform}${systemInfo.appVersion ?? ''}`,
      },
    };
  }

  getRequest(request: Request, options?: RequestOptions): Promise<Settled> {
    return this.request(request, { ...options, method: 'GET' });
  }

  postRequest(request: Request, options?: RequestOptions): Promise<Settled> {
    return this.request(request, { ...options, method: 'POST' });
  }

  /** Always goes to the client's own base. */
  putRequest({ url, params }: Request, options?: RequestOptions): Promise<Settled> {
    return this.request({ url: this.baseURL + url, params }, { ...options, method: 'PUT' });
  }

  deleteRequest(request: Request, options?: RequestOptions): Promise<Settled> {
    return this.request(request, { ...options, method: 'DELETE' });
  }

  async request(request: Request, options?: RequestOptions & { method?: Method }): Promise<Settled> {
    const { settles } = await this.send(request, options);
    if ('reason' in settles) throw settles.reason;
    return settles.value;
  }

  /** Like `request`, but tells all that is known of the outcome. Never rejects. */
  async send(
    { url, params }: Request,
    { method = 'GET', ...options }: RequestOptions & { method?: Method } = {},
  ): Promise<Outcome> {
    return this.dispatch({ ...this.getBasicConfig(), ...options, method, url, params });
  }

  /** Sends a request once more, with the token of now and the usual options. */
  replay({ url, method, baseURL, params, refreshed }: SentRequest): Promise<Outcome> {
    return this.dispatch({ ...this.getBasicConfig(), url, method, baseURL, params, refreshed });
  }

  private async dispatch(request: SentRequest): Promise<Outcome> {
    if (request.needLoading) loading.show();
    const answer = await exchange(request);
    return answer instanceof HttpFailure ? failed(answer, request) : answered(answer, request);
  }
}

async function answered({ status, data }: HttpAnswer, request: SentRequest): Promise<Outcome> {
  const body = bodyOf(data);
  const { message = '' } = body;
  const code = body.code || body.Code;
  if (status === 200 && code === 200) {
    void loading.hide();
    return { body, message, shown: false, settles: { value: body } };
  }
  if (status === 200 && (code === 401 || code === 500)) {
    if (request.needLoading) void loading.hide();
    if (code === 401) return token.refresh({ request });
    return { ...told('服务器错误'), settles: { value: undefined } };
  }
  if (status === 200 && code !== 400) {
    await loading.hide();
    return { message, shown: false, settles: { value: true } };
  }
  if (request.needLoading) await loading.hide();
  const inDialog = request.errorModal && status === 200;
  if (message && inDialog) void modal({ content: message, confirmColour: '#FF5A60' });
  else if (message) toast(message);
  return { message, shown: message !== '', settles: { reason: message } };
}

const transportTexts: Record<number, string | undefined> = {
  0: '网络无响应，请稍后重试',
  1: '请求超时，请稍后重试',
  404: '请求错误',
};

function failed(failure: HttpFailure, request: SentRequest): Outcome | Promise<Outcome> {
  if (request.needLoading) void loading.hide();
  if (failure.status === 401) return token.refresh({ request });
  const text = transportTexts[failure.status];
  return { ...(text ? told(text) : { message: '', shown: false }), settles: { reason: failure } };
}

function told(message: string) {
  toast(message);
  return { message, shown: true };
}

export const apiClient = new Http(settings.XY);
