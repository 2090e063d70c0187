// Runs in a thread of its own.
import type { FileAnswer, FileOrder } from './files';

self.onmessage = async ({ data: { id, address, isPicture } }: MessageEvent<FileOrder>) => {
  const send = (answer: Omit<FileAnswer, 'id'>, transfer: Transferable[] = []) =>
    self.postMessage({ id, ...answer }, { transfer });
  try {
    const response = await fetch(address);
    if (!response.ok) throw new Error(`${response.status} for ${address}`);
    const file = isPicture ? await createImageBitmap(await response.blob()) : await response.arrayBuffer();
    send({ file }, [file]);
  } catch (error) {
    send({ error: String(error) });
  }
};
