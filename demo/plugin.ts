import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import type { Connect, Plugin, PreviewServer, ViteDevServer } from 'vite';
import { answerSocket } from './sockets.ts';

/** What the demo server answers; all else is the app. */
const ADDRESSES = /^\/(upload|api)\//;

/**
 * Puts the demo server on the port of the app: while developing, in tests that run in a browser, and for the
 * built app. While developing its modules are looked up for each request, so that an edit counts at once.
 */
export const demoServer = (): Plugin => ({
  name: 'demo-server',
  configureServer(server) {
    // Vitest rewrites the modules of its server for the browser.
    const modules = process.env.VITEST ? moduleServer(server) : () => server;
    server.middlewares.use(answerWith(modules));
    server.httpServer?.on('upgrade', answerSocket);
  },
  configurePreviewServer(server) {
    server.middlewares.use(answerWith(moduleServer(server)));
    server.httpServer.on('upgrade', answerSocket);
  },
});

/** A server for modules alone, started when it is needed. It has no port, watches nothing and ends with its owner. */
function moduleServer({ config, httpServer }: ViteDevServer | PreviewServer) {
  let modules: Promise<ViteDevServer> | undefined;
  httpServer?.on('close', async () => (await modules)?.close());
  return () => (modules ??= start(config.root));
}

async function start(root: string): Promise<ViteDevServer> {
  const { createServer } = await import('vite');
  return createServer({
    root,
    configFile: false,
    appType: 'custom',
    logLevel: 'error',
    optimizeDeps: { noDiscovery: true },
    server: { middlewareMode: true, ws: false, watch: null },
  });
}

const answerWith =
  (modules: () => ViteDevServer | Promise<ViteDevServer>): Connect.NextHandleFunction =>
  async (incoming, outgoing, next) => {
    if (!ADDRESSES.test(incoming.originalUrl ?? '')) return next();
    try {
      const server = await modules();
      const { answer } = (await server.ssrLoadModule('/demo/server.ts')) as typeof import('./server');
      await send(await answer(requestFrom(incoming)), outgoing);
    } catch (error) {
      next(error);
    }
  };

function requestFrom(incoming: IncomingMessage & { originalUrl?: string }): Request {
  const { method = 'GET', originalUrl = '/', headers } = incoming;
  const address = new URL(originalUrl, `http://${headers.host ?? 'localhost'}`);
  const given = Object.entries(headers).flatMap(([name, value]) =>
    [value ?? []].flat().map((one): [string, string] => [name, one]),
  );
  const hasBody = method !== 'GET' && method !== 'HEAD';
  const body = hasBody ? (Readable.toWeb(incoming) as ReadableStream) : undefined;
  const init = { method, headers: given, body, duplex: 'half' }; // the type doesn't know the last one
  return new Request(address, init);
}

async function send(response: Response, outgoing: ServerResponse) {
  if (response.type === 'error') return void outgoing.destroy(); // a connection lost on purpose
  outgoing.statusCode = response.status;
  response.headers.forEach((value, name) => outgoing.setHeader(name, value));
  outgoing.end(Buffer.from(await response.arrayBuffer()));
}
