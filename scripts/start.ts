import { spawn } from 'node:child_process';
import { createServer } from 'vite';

/** Serves the app with its demo server on one port and opens it in a phone's frame. */
export default async function start(options: string[]) {
  const server = await createServer({ server: { port: 5173 } });
  await server.listen();
  const root = server.resolvedUrls?.local[0] ?? '';
  const { account } = (await server.ssrLoadModule('/demo/account.ts')) as typeof import('../demo/account');
  console.log(`
  星芽乐园
  app in a phone's frame   ${root}phone.html
  app alone                ${root}
  play any activity        ${root}play.html
  demo account             ${account.userName}   password ${account.password}   code ${account.code}
`);
  if (!process.env.CI && !options.includes('--no-open')) open(`${root}phone.html`);
}

function open(address: string) {
  const [command, ...args] =
    process.platform === 'win32'
      ? ['cmd', '/c', 'start', address]
      : [process.platform === 'darwin' ? 'open' : 'xdg-open', address];
  const browser = spawn(command, args, { stdio: 'ignore', detached: true });
  browser.on('error', () => {}); // a machine without a desktop: the address is printed above
  browser.unref();
}
