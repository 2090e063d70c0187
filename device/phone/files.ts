/*
 * Sorts file requests by path: a local one goes to the runtime's file system, any other to the
 * page's service. A local path is first resolved to an entry, and whatever is asked is asked of
 * that entry. If nothing is found there, the answer is undefined or a size of 0, not a rejection.
 * Uploads read through the combined service, so recordings and files kept by the page take the
 * same way.
 */
import { uploadWith } from '../browser/files.ts';
import type { FilesService, MediaService, TransferService } from '../types.ts';
import { call, succeeds, type NativeEntry, type Runtime } from './runtime.ts';
import { isLocal } from './sound.ts';

export function filesOn(plus: Runtime, page: FilesService): FilesService {
  const find = (path: string) =>
    call<NativeEntry>((done, failed) => plus.io.resolveLocalFileSystemURL(path, done, failed));

  async function size(path: string) {
    const entry = await find(path);
    // The last argument asks for a recursive count, which lets folderSize use this same function.
    const found = entry && (await call<{ size: number }>((...ends) => entry.getMetadata(...ends, true)));
    return found?.size ?? 0;
  }

  async function asDataUrl(path: string) {
    const entry = await find(path);
    const file = entry && (await call<object>((...ends) => entry.file(...ends)));
    if (!file) return undefined;
    const reader = new plus.io.FileReader();
    return new Promise<string | undefined>((resolve) => {
      // The event comes after a failed read too, so the promise settles either way.
      reader.onloadend = ({ target }) => resolve(target.result);
      reader.readAsDataURL(file);
    });
  }

  async function read(path: string) {
    const url = await asDataUrl(path);
    // Fetching the data URL decodes it, which turns the reader's text into a Blob.
    return url ? (await fetch(url)).blob() : undefined;
  }

  return {
    keep: page.keep,
    read: (path) => (isLocal(path) ? read(path) : page.read(path)),
    asDataUrl: (path) => (isLocal(path) ? asDataUrl(path) : page.asDataUrl(path)),
    size: (path) => (isLocal(path) ? size(path) : page.size(path)),
    async remove(path) {
      if (!isLocal(path)) return page.remove(path);
      const entry = await find(path);
      if (entry) await succeeds((...ends) => entry.remove(...ends));
    },
    folderSize: size,
    async clearFolder(folder) {
      const entry = await find(folder);
      if (entry) await succeeds((...ends) => entry.removeRecursively(...ends));
    },
  };
}

export const transferOn = (plus: Runtime, files: FilesService): TransferService => ({
  download: (url, { to, onProgress, signal } = {}) =>
    call((done, failed) => {
      // The callback also runs for answers such as 404, so only status 200 with a file name counts
      // as done.
      const task = plus.downloader.createDownload(url, { filename: to, retry: 0 }, ({ filename }, status) =>
        status === 200 && filename ? done(filename) : failed(),
      );
      task.addEventListener('statechanged', ({ downloadedSize = 0, totalSize = 0 }) =>
        onProgress?.(downloadedSize, totalSize),
      );
      signal?.addEventListener('abort', () => {
        task.abort();
        failed();
      });
      // A signal aborted beforehand sends no more abort events, so it has to be checked here.
      if (signal?.aborted) failed();
      else task.start();
    }),
  upload: uploadWith(files.read),
});

export const mediaOn = (plus: Runtime, page: MediaService): MediaService => ({
  ...page,
  saveToAlbum: (path) => succeeds((...ends) => plus.gallery.save(path, ...ends)),
});
