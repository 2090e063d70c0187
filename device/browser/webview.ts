import type { WebviewMessage, WebviewService } from '../types.ts';

/** Name of the frame in which the shell shows a page. */
export const frameName = 'webview';

const hostPages = /^\/?(hybrid\/html\/(?:index|book|book2|coursePack|studyIsland)\.html(?:[?#].*)?)$/s;

/** The place of one of the app's own pages for web views, with its query. Nothing for any other address. */
export const hostPageOf = (url: string): string | undefined => hostPages.exec(url)?.[1];

export const inWebview = () => window.name === frameName;

/** What a page in a web view sends to the shell. */
export type WebviewPost =
  | { webview: 'message'; value: WebviewMessage }
  | { webview: 'redirect'; value: string }
  | { webview: 'back'; value?: undefined };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);
const isTokens = (value: unknown): value is WebviewMessage['msg'] =>
  isRecord(value) && typeof value.accessToken === 'string' && typeof value.refreshToken === 'string';
const isShare = (value: unknown): value is WebviewMessage['shareParams'] =>
  isRecord(value) &&
  Object.entries(value).every(([name, part]) =>
    name === 'miniProgram' ? isRecord(part) : ['string', 'number'].includes(typeof part),
  );

/** What can be read of a message. The page may be anybody's, and send anything. */
function readMessage(value: unknown): WebviewMessage | undefined {
  if (!isRecord(value)) return undefined;
  const { action, type, title, msg, shareParams } = value;
  return {
    action: textOf(action),
    type: textOf(type),
    title: textOf(title),
    msg: isTokens(msg) ? msg : undefined,
    shareParams: isShare(shareParams) ? shareParams : undefined,
  };
}

/** What a page has sent, or nothing when it makes no sense. */
export function readPost(data: unknown): WebviewPost | undefined {
  if (!isRecord(data)) return undefined;
  const { webview, value } = data;
  if (webview === 'back') return { webview };
  if (webview === 'redirect') return typeof value === 'string' ? { webview, value } : undefined;
  const message = webview === 'message' ? readMessage(value) : undefined;
  return message && { webview: 'message', value: message };
}

/** Only a page of the app's own origin reaches the shell this way: messages can hold tokens. */
const send = (post: WebviewPost) => {
  if (inWebview()) parent.postMessage(post, '/');
};

export const webview: WebviewService = {
  post: (value) => send({ webview: 'message', value }),
  load: (page) => location.replace(page),
  reload() {
    // Without a connection the browser would show its own page, from which nothing leads back.
    if (navigator.onLine) location.reload();
    else addEventListener('online', () => location.reload(), { once: true });
  },
  goBack() {
    // The length of the history counts the shell's steps too; the router knows its own.
    if (!history.state?.back) return false;
    history.back();
    return true;
  },
  redirect: (value) => send({ webview: 'redirect', value }),
  back: () => send({ webview: 'back' }),
};
