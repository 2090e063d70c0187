import type { WebviewMessage, WebviewService } from '../types.ts';

/** Name of the frame in which the shell shows a page. */
export const frameName = 'webview';

export const inWebview = () => window.name === frameName;

/** What a page in a web view sends to the shell. */
export type WebviewPost =
  | { webview: 'message'; value: WebviewMessage }
  | { webview: 'redirect'; value: string }
  | { webview: 'back'; value?: undefined };

/** Only a page of the app's own origin reaches the shell this way: messages can hold tokens. */
const send = (post: WebviewPost) => {
  if (inWebview()) parent.postMessage(post, '/');
};

export const webview: WebviewService = {
  post: (value) => send({ webview: 'message', value }),
  load: (page) => location.replace(page),
  reload: () => location.reload(),
  goBack() {
    // The length of the history counts the shell's steps too; the router knows its own.
    if (!history.state?.back) return false;
    history.back();
    return true;
  },
  redirect: (value) => send({ webview: 'redirect', value }),
  back: () => send({ webview: 'back' }),
};
