import { log } from '#shell/lib/helpers';
import { fetchVideoCloudToken } from './api.ts';
import { youku } from './youku.ts';

export interface CloudVideo {
  VideoId: string;
  ClientId: string;
}

interface Options {
  /** Gives up. */
  signal?: AbortSignal;
  /** In whole percent. */
  onProgress?: (percent: number) => unknown;
}

/** Sends a film to the cloud. Gives its ids there, which the server asks for; nothing when it fails. */
export async function uploadVideo(
  file: File,
  { signal, onProgress }: Options = {},
): Promise<CloudVideo | undefined> {
  const account = await fetchVideoCloudToken();
  if (!account.ok || signal?.aborted) return undefined;
  const { clientId, accessToken } = account.result;
  youku.config = { client_id: clientId, access_token: accessToken };
  const upload = youku.upload(file);
  const sent = await new Promise<CloudVideo | undefined>((resolve) => {
    let VideoId = '';
    upload
      .create(({ youku_id }) => (VideoId = youku_id))
      .progress(({ progress }) => onProgress?.(progress))
      .uploadFinish(() => resolve({ VideoId, ClientId: clientId }))
      .error((message) => {
        log(message);
        resolve(undefined);
      });
    signal?.addEventListener('abort', () => resolve(undefined));
  });
  upload.cancel(); // nobody waits until the film has been looked at
  return sent;
}
