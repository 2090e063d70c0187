import { spawn } from 'node:child_process';
import { findChromium, installChromium } from '../build/chromium';

/** Types, lint, build, then all tests. The tests in `tests/` walk through the built app. */
export default async function test(options: string[]) {
  const chromium = findChromium() ?? (await installChromium());
  await Promise.all([run('vue-tsc --noEmit'), run('oxlint --deny-warnings'), run('prettier --check .')]);
  await run('vite build --logLevel warn');
  await run(`vitest run ${options.join(' ')}`, { CHROMIUM_PATH: chromium });
}

/** Runs a tool of the project; a failing one ends the whole command with its exit code. */
function run(command: string, env: Record<string, string> = {}) {
  return new Promise<void>((done) => {
    const tool = spawn(`npx --no-install ${command}`, {
      shell: true,
      stdio: ['ignore', 'inherit', 'inherit'],
      env: { ...process.env, ...env },
    });
    tool.on('exit', (code) => (code === 0 ? done() : process.exit(code ?? 1)));
  });
}
