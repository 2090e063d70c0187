// Runs one of the project's commands: `node scripts/run.mjs test`. Installs the packages first when
// they are missing or no longer those of the lock file, so that a fresh clone needs no other step.
import { execSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

process.chdir(new URL('..', import.meta.url).pathname.replace(/^\/([A-Z]:)/, '$1'));

const mark = 'node_modules/.installed';
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
if (!existsSync(mark) || readFileSync(mark, 'utf8') !== wanted) {
  execSync('npm install', { stdio: 'inherit' });
  writeFileSync(mark, createHash('sha256').update(readFileSync('package-lock.json')).digest('hex'));
}

const { runnerImport } = await import('vite');
const { NODE_ENV } = process.env;
const { module } = await runnerImport(`./scripts/${process.argv[2]}.ts`);
if (!NODE_ENV) delete process.env.NODE_ENV; // set by the import: the app would be built for developers
await module.default(process.argv.slice(3));
