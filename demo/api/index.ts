import { settings } from '#settings';
import type { AnyCall } from '#shell/lib/api/calls';
import { contract } from '#shell/lib/api/contract';
import { account } from './answers/account.ts';
import { activity } from './answers/activity.ts';
import { clockin, message } from './answers/daily.ts';
import { dubbing } from './answers/dubbing.ts';
import { app, home } from './answers/home.ts';
import { book, coursePackage, miravoBook } from './answers/learning.ts';
import { files, hosts, log, posters, services } from './answers/outside.ts';
import { cart, goods, mall, order, payment } from './answers/shop.ts';
import { institution, user } from './answers/user.ts';
import { legalText, video } from './answers/video.ts';
import { answerFile } from './files.ts';
import { answerLearning, isOfLearning } from './learning/index.ts';
import { type Manner, serve } from './serve.ts';
import { World } from './world/index.ts';

export { calm, disturb, type Trouble } from './trouble.ts';

export let world = new World();
/** Forgets all that has happened. */
export const startAfresh = (): void => {
  world = new World();
};

/** Bodies with `code` and `result`, capitalised on the second API; outside services answer as they like. */
const manner: Manner = {
  root: ({ base = 'XY' }: AnyCall) => new URL(settings[base]).pathname,
  done({ result, beside }, { reply, base }) {
    if (reply.needs === 'body') return Response.json(result);
    return base === 'XY2'
      ? Response.json({ Code: 200, Result: result, ...beside })
      : Response.json({ code: 200, message: '', result, ...beside });
  },
  refused({ message, code }, { reply, base }) {
    if (reply.needs === 'body') return Response.json({ code, message, msg: message }, { status: code });
    return Response.json(base === 'XY2' ? { Code: code, message } : { code, message });
  },
};

const answerWebApp = answerLearning(() => world);
const answerShell = serve(
  contract,
  () => world,
  {
    account,
    activity,
    app,
    book,
    cart,
    clockin,
    coursePackage,
    dubbing,
    files,
    goods,
    home,
    hosts,
    institution,
    legalText,
    log,
    mall,
    message,
    miravoBook,
    order,
    payment,
    posters,
    services,
    user,
    video,
  },
  manner,
);

/** Answers every call of the shell and its web views. Serves the running app, and stands in the place of `fetch` in tests. */
export async function answer(request: Request): Promise<Response> {
  const answerCall = isOfLearning(new URL(request.url).pathname) ? answerWebApp : answerShell;
  const response = (await answerFile(request, world)) ?? (await answerCall(request));
  if (!response.headers.get('content-type')?.includes('json')) return response;
  // The world names its files by their path on this server.
  const text = (await response.text()).replace(/"(?=\/(upload|api)\/)/g, `"${new URL(request.url).origin}`);
  return new Response(text, response);
}
