import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import { transformWithOxc } from 'vite';

interface Answer {
  job: number;
  file?: Uint8Array;
  error?: string;
}

/** Makes files of one kind in threads of their own and keeps them on disk. The threads start with the first order. */
export class Workshop<Order> {
  readonly #script: URL;
  readonly #program: string;
  readonly #cache: URL;
  readonly #ending: string;
  /** What is being made now: a lesson asks for a file several times at once. */
  readonly #running = new Map<string, Promise<Uint8Array>>();
  readonly #waiting = new Map<number, (answer: Answer) => void>();
  #crew?: Promise<Worker[]>;
  #jobs = 0;

  /** `script` is what the threads run, `program` the WebAssembly file of a package that does the work. */
  constructor(script: string, program: string, ending: string) {
    this.#script = new URL(script, import.meta.url);
    this.#program = createRequire(import.meta.url).resolve(program);
    this.#cache = new URL(`../node_modules/.cache/demo-${ending}/`, import.meta.url);
    this.#ending = ending;
  }

  make(order: Order): Promise<Uint8Array> {
    const digest = createHash('sha256').update(JSON.stringify(order)).digest('hex').slice(0, 32);
    const name = `${digest}.${this.#ending}`;
    let file = this.#running.get(name);
    if (!file) {
      file = this.#keptOrNew(name, order).finally(() => this.#running.delete(name));
      this.#running.set(name, file);
    }
    return file;
  }

  async #keptOrNew(name: string, order: Order): Promise<Uint8Array> {
    const place = new URL(name, this.#cache);
    try {
      return await readFile(place);
    } catch {
      const made = await this.#new(order);
      const unfinished = new URL(`${name}.${process.pid}`, this.#cache);
      await mkdir(this.#cache, { recursive: true });
      await writeFile(unfinished, made);
      await rename(unfinished, place);
      return made;
    }
  }

  async #new(order: Order): Promise<Uint8Array> {
    const workers = await (this.#crew ??= this.#hire());
    const job = this.#jobs++;
    const answer = await new Promise<Answer>((resolve) => {
      this.#waiting.set(job, resolve);
      for (const worker of workers) worker.ref();
      workers[job % workers.length].postMessage({ job, order });
    });
    // Idle threads don't keep the process alive.
    if (!this.#waiting.size) for (const worker of workers) worker.unref();
    if (!answer.file) throw new Error(answer.error);
    return answer.file;
  }

  async #hire(): Promise<Worker[]> {
    const program = await WebAssembly.compile(await readFile(this.#program));
    const { code } = await transformWithOxc(await readFile(this.#script, 'utf8'), this.#script.pathname);
    const script = new URL(`data:text/javascript,${encodeURIComponent(code)}`);
    return Array.from({ length: Math.min(4, availableParallelism()) }, () => {
      const worker = new Worker(script, { workerData: { program, path: this.#program } });
      worker.on('message', (answer: Answer) => {
        this.#waiting.get(answer.job)?.(answer);
        this.#waiting.delete(answer.job);
      });
      return worker;
    });
  }
}
