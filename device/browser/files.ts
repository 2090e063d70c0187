/*
 * Keeps files in memory under `blob:` addresses and builds picking, saving, downloading and
 * uploading on them. What is picked or downloaded goes through `files.keep`, and its path is then
 * the key by which later calls find the data in `kept`. An entry stays there until `remove` gets
 * its path. A failed request ends as undefined or as status 0, not as a rejection.
 */
import type { DownloadOptions, FilesService, MediaService, PickFrom, TransferService } from '../types.ts';

/** Files that the page has made, picked or fetched, by their `blob:` address. */
const kept = new Map<string, File>();

export const files: FilesService = {
  keep(data, name = 'file') {
    const path = URL.createObjectURL(data);
    kept.set(path, new File([data], name, { type: data.type }));
    return path;
  },
  read: async (path) => kept.get(path),
  async asDataUrl(path) {
    const data = await this.read(path);
    if (!data) return undefined;
    const reader = new FileReader();
    return new Promise((resolve) => {
      // "loadend" follows failure as well as success. After a failure the result is null, so this
      // resolves with undefined instead of waiting forever.
      reader.addEventListener('loadend', () => resolve(reader.result?.toString()));
      reader.readAsDataURL(data);
    });
  },
  size: async (path) => kept.get(path)?.size ?? 0,
  async remove(path) {
    // The address and the map each hold on to the data, so both have to let go before the memory
    // can be freed.
    URL.revokeObjectURL(path);
    kept.delete(path);
  },
  folderSize: async () => 0,
  clearFolder: async () => {},
};

function pick(accept: string, from: PickFrom) {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.hidden = true;
  if (from === 'camera') input.setAttribute('capture', 'environment');
  document.body.append(input);
  const chosen = new Promise<File | undefined>((resolve) => {
    input.addEventListener('change', () => resolve(input.files?.[0]));
    // Closing the chooser without a file fires no "change". Without this listener the promise
    // would stay open and the hidden input would stay in the page.
    input.addEventListener('cancel', () => resolve(undefined));
  });
  input.click();
  return chosen.then((file) => {
    input.remove();
    return file && { path: files.keep(file, file.name), name: file.name, type: file.type, size: file.size };
  });
}

export const media: MediaService = {
  pickPicture: (from = 'both') => pick('image/*', from),
  pickVideo: (from = 'both') => pick('video/*', from),
  async saveToAlbum(path) {
    const file = kept.get(path);
    const isDrawing = file?.type === 'image/svg+xml';
    const link = document.createElement('a');
    link.href = isDrawing ? await asPng(path) : path;
    // Both "map.svg" and "map" become "map.png". For a path that isn't in `kept` the name is
    // empty, which leaves the choice to the browser.
    link.download = isDrawing ? file.name.replace(/(\.svg)?$/, '.png') : (file?.name ?? '');
    link.click();
    return true;
  },
};

/** Albums show no SVG. */
async function asPng(path: string): Promise<string> {
  const picture = new Image();
  picture.src = path;
  await picture.decode();
  const canvas = document.createElement('canvas');
  canvas.width = picture.naturalWidth;
  canvas.height = picture.naturalHeight;
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  return canvas.toDataURL('image/png');
}

async function download(url: string, { onProgress, signal }: DownloadOptions = {}) {
  try {
    const answer = await fetch(url, { signal });
    if (answer.status !== 200) return undefined;
    // A missing header reads as null and becomes 0, so a total of 0 means that the size is
    // unknown.
    const total = Number(answer.headers.get('content-length'));
    let loaded = 0;
    // Hands each chunk on unchanged and reports the running sum: chunks of 300 and 200 bytes
    // report 300, then 500.
    const counter = new TransformStream<Uint8Array, Uint8Array>({
      transform(bytes, counted) {
        onProgress?.((loaded += bytes.length), total);
        counted.enqueue(bytes);
      },
    });
    // Passing `answer` as the options carries its headers over, from which the blob takes its
    // type.
    const data = await new Response(answer.body?.pipeThrough(counter), answer).blob();
    // "/a/b%20c.pdf?v=1/2" is kept as "b c.pdf". The query goes first, or the slash in it would
    // count as the last one.
    return files.keep(data, decodeURIComponent(url.replace(/[?#].*/, '').replace(/.*\//, '')));
  } catch {
    return undefined;
  }
}

/** Sends a form with a file that `read` finds by its path. */
export const uploadWith =
  (read: FilesService['read']): TransferService['upload'] =>
  async (url, { file, fields = {}, headers, signal }) => {
    const data = await read(file.path);
    if (!data) return { status: 0, text: '' };
    const body = new FormData();
    for (const [key, value] of Object.entries(fields)) body.append(key, value);
    body.append(file.key, data);
    try {
      // `fetch` itself writes the multipart content type with its boundary, as long as `headers`
      // doesn't set one.
      const answer = await fetch(url, { method: 'POST', body, headers, signal });
      return { status: answer.status, text: await answer.text() };
    } catch {
      return { status: 0, text: '' };
    }
  };

export const transfer: TransferService = { download, upload: uploadWith(files.read) };
