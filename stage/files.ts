/** Where pictures, sounds and texts come from. All of it rejects what is missing or broken. */
export interface Files {
  picture(address: string): Promise<ImageBitmap>;
  bytes(address: string): Promise<ArrayBuffer>;
  /** Fetches pictures that every game will ask for, once for all of them; none of them: gets ready for it. */
  keep?(addresses: readonly string[]): void;
}

export const pageFiles: Files = {
  async picture(address) {
    const file = await fetched(address, true);
    if (file instanceof ImageBitmap) return file;
    throw new Error(`No picture: ${address}`);
  },

  async bytes(address) {
    const file = await fetched(address, false);
    if (file instanceof ArrayBuffer) return file;
    throw new Error(`No bytes: ${address}`);
  },

  keep(addresses) {
    thread().postMessage(addresses.map(complete) satisfies Message);
  },
};

/** An order for one file, or addresses of pictures to be kept. */
export type Message = FileOrder | string[];
export interface FileOrder {
  id: number;
  address: string;
  isPicture: boolean;
}
export interface FileAnswer {
  id: number;
  file?: ImageBitmap | ArrayBuffer;
  error?: string;
}

/** A lesson has up to 200 files. A thread fetches and reads them while the page starts its renderer. */
let worker: Worker | undefined;
const waiting = new Map<number, (answer: Omit<FileAnswer, 'id'>) => void>();
let orders = 0;

async function fetched(address: string, isPicture: boolean) {
  const order = { id: orders++, address: complete(address), isPicture };
  thread().postMessage(order satisfies Message);
  const { file, error } = await new Promise<Omit<FileAnswer, 'id'>>((resolve) =>
    waiting.set(order.id, resolve),
  );
  if (!file) throw new Error(error);
  return file;
}

const complete = (address: string) => new URL(address, document.baseURI).href;
const thread = () => (worker ??= startWorker());

function startWorker(): Worker {
  const started = new Worker(new URL('./fileWorker.ts', import.meta.url), { type: 'module' });
  started.onmessage = ({ data }: MessageEvent<FileAnswer>) => {
    waiting.get(data.id)?.(data);
    waiting.delete(data.id);
  };
  started.onerror = () => {
    worker = undefined; // its code could not be loaded: the next file tries again
    for (const answer of waiting.values())
      answer({ error: 'The thread that fetches files has not started.' });
    waiting.clear();
  };
  return started;
}
