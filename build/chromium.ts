import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const places = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

/** The Chromium that runs the tests: a setting, one on this machine, or the one that was fetched before. */
export function findChromium(): string | undefined {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((dir) => names.map((name) => join(dir, name)));
  return [process.env.CHROMIUM_PATH, ...onPath, ...places, chromium.executablePath()].find(
    (path) => path && existsSync(path),
  );
}

/** Fetches a Chromium: the test library's own build, else the system's package. */
export async function installChromium(): Promise<string> {
  const ways = ['npx --no-install playwright install --with-deps chromium'];
  if (process.platform === 'linux' && process.getuid?.() === 0)
    ways.push('apt-get update && apt-get install -y chromium');
  for (const way of ways) {
    try {
      execSync(way, { stdio: 'inherit' });
    } catch {
      continue; // the next way may work
    }
    const found = findChromium();
    if (found) return found;
  }
  throw new Error('The tests need Chromium: install it, or name its path in CHROMIUM_PATH.');
}
