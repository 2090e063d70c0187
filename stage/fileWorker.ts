// Runs in a thread of its own.
import { fetchFile } from './fetchFile';
import type { FileAnswer, FileOrder, Message } from './files';

/** Files of pictures that many games ask for. */
const kept = new Map<string, Promise<Blob>>();

self.onmessage = ({ data }: MessageEvent<Message>) => {
  if (Array.isArray(data)) data.forEach(keep);
  else void answer(data);
};

function keep(address: string) {
  if (kept.has(address)) return;
  const file = fetchFile(address);
  kept.set(address, file);
  file.catch(() => kept.delete(address)); // the next game asks again
}

async function answer({ id, address, isPicture }: FileOrder) {
  const send = (answer: Omit<FileAnswer, 'id'>, transfer: Transferable[] = []) =>
    self.postMessage({ id, ...answer }, { transfer });
  try {
    const file = await (isPicture ? pictureOf(address) : (await fetchFile(address)).arrayBuffer());
    send({ file }, [file]);
  } catch (error) {
    send({ error: String(error) });
  }
}

async function pictureOf(address: string) {
  return createImageBitmap(await (kept.get(address) ?? fetchFile(address)));
}
