import { settings } from '#settings';
import { log } from '#shell/lib/helpers';
import { address } from '#shell/page/query';
import { createErrors } from './youkuErrors.ts';
import { wait } from './wait.ts';

/** What the cloud knows of a film. */
export interface VideoInfo {
  youku_id: string;
  name: string;
  poster: string;
  thumb: string;
  duration: string;
  state: string;
  link: string;
  player: string;
}

const ignore = () => {};

/** An upload under way. What follows is told to the functions that its setters take. */
class UploadHandle {
  createFunc: (created: { youku_id: string; name: string; size: number }) => unknown = ignore;
  progressFunc: (sent: { youku_id: string; progress: number }) => unknown = ignore;
  errorFunc: (message: string, youku_id?: string | number) => unknown = ignore;
  uploadFinishFunc: (info: VideoInfo) => unknown = ignore;
  encodingFinishFunc: (info: VideoInfo) => unknown = ignore;
  successFunc: (info: VideoInfo) => unknown = ignore;
  blockedFunc: (info: VideoInfo) => unknown = ignore;
  failFunc: (info: VideoInfo) => unknown = ignore;
  readonly #end = new AbortController();
  readonly signal = this.#end.signal;

  create = (run: UploadHandle['createFunc']) => this.#set({ createFunc: run });
  /** In whole percent. */
  progress = (run: UploadHandle['progressFunc']) => this.#set({ progressFunc: run });
  error = (run: UploadHandle['errorFunc']) => this.#set({ errorFunc: run });
  /** The cloud has the whole film. */
  uploadFinish = (run: UploadHandle['uploadFinishFunc']) => this.#set({ uploadFinishFunc: run });
  encodingFinish = (run: UploadHandle['encodingFinishFunc']) => this.#set({ encodingFinishFunc: run });
  /** The cloud has looked at the film, and it may be seen. */
  success = (run: UploadHandle['successFunc']) => this.#set({ successFunc: run });
  blocked = (run: UploadHandle['blockedFunc']) => this.#set({ blockedFunc: run });
  fail = (run: UploadHandle['failFunc']) => this.#set({ failFunc: run });

  /** Ends the upload and the looks at the film; nothing more is told. */
  cancel = (): void => this.#end.abort();

  #set(functions: Partial<UploadHandle>): this {
    return Object.assign(this, functions);
  }
}

/** What an upload begins with; a caller may replace any of it. */
const newUpload = (file: File, account: { client_id: string; access_token: string }) => ({
  title: file.name,
  description: file.name,
  tags: '上传视频，请勿删',
  category: 'Others',
  copyright_type: 'original',
  public_type: 'all',
  ...account,
  file,
  file_name: file.name,
  file_size: file.size,
  isweb: 1,
  /** Bytes that the cloud has. */
  start: 0,
  upload_url: '',
  upload_token: '',
  progress: 0,
  youku_id: '',
  upload_server_name: '',
});
type Upload = ReturnType<typeof newUpload>;

interface CloudAnswer {
  error?: { code: number };
  upload_token?: string;
  video_id?: string;
  server_address?: string;
  code?: number;
  description?: string;
  upload_server_name?: string;
  file_transfered?: number;
  id?: string;
  title?: string;
  bigThumbnail?: string;
  thumbnail?: string;
  duration?: string;
  state?: string;
  link?: string;
  player?: string;
}

const noConnection = '网络连接已断开';
const unreadable = '上传失败, 网络错误!';

/** Asks the cloud. Rejects with a text when nothing readable has come in time. */
async function ask(url: string, { signal }: UploadHandle, init?: RequestInit, seconds = 15) {
  const end = new AbortController();
  const stop = () => end.abort();
  const timer = setTimeout(stop, seconds * 1000);
  signal.addEventListener('abort', stop);
  try {
    const response = await fetch(url, { ...init, signal: end.signal }).catch(() => {
      throw new Error(noConnection);
    });
    return await response.json().then(
      (answer: CloudAnswer | null) => answer ?? {},
      () => {
        throw new Error(end.signal.aborted ? noConnection : unreadable);
      },
    );
  } finally {
    clearTimeout(timer);
    signal.removeEventListener('abort', stop);
  }
}

/** Does one step. Whatever fails in it is told once. */
async function step(handle: UploadHandle, id: string | number | undefined, run: () => Promise<void>) {
  try {
    await run();
  } catch (error) {
    log(error);
    if (!handle.signal.aborted) handle.errorFunc(error instanceof Error ? error.message : unreadable, id);
  }
}

async function readInfo(id: string, handle: UploadHandle): Promise<VideoInfo> {
  const answer = await ask(`${youku.URI}videos/show.json`, handle, {
    method: 'POST',
    body: new URLSearchParams({ client_id: youku.config.client_id, video_id: id }),
  });
  const { title = '', bigThumbnail = '', thumbnail = '', duration = '', state = '' } = answer;
  const { link = '', player = '' } = answer;
  return {
    ...{ youku_id: answer.id ?? id, name: title, poster: bigThumbnail, thumb: thumbnail },
    ...{ duration, state, link, player },
  };
}

/** Looks at the film again and again until `isDone`; a look that fails ends it. */
async function poll(id: string, handle: UploadHandle, ms: number, isDone: (info: VideoInfo) => boolean) {
  while (!handle.signal.aborted) {
    const info = await readInfo(id, handle).catch(log);
    if (!info || handle.signal.aborted || isDone(info)) return;
    await wait(ms);
  }
}

/** The cloud that keeps films. It gets them in portions, and looks at each before others may see it. */
export const youku = {
  URI: settings.videoCloud.api,
  /** Bytes that are sent at once. */
  PORTION: 10_485_760,
  /** The account that the next upload goes to. */
  config: { client_id: '', access_token: '' },

  createPromise: () => new UploadHandle(),

  /** Begins at once; what the handle is told in the same turn counts. */
  upload(file: File, changes: Partial<Upload> = {}): UploadHandle {
    const handle = youku.createPromise();
    const { client_id, access_token } = youku.config;
    if (client_id && access_token)
      void youku.create({ ...newUpload(file, youku.config), ...changes }, handle);
    else setTimeout(() => handle.errorFunc('请配置client_id和access_token'));
    return handle;
  },

  create: (upload: Upload, handle: UploadHandle) =>
    step(handle, 0, async () => {
      const { title, description, tags, category, copyright_type, public_type } = upload;
      const { client_id, access_token, file_name, isweb } = upload;
      const { upload_token, video_id, error } = await ask(
        address(`${youku.URI}uploads/create.json`, {
          ...{ youku_id: '', title, description, tags, category, copyright_type, public_type },
          ...{ client_id, access_token, file_name, isweb },
        }),
        handle,
      );
      if (!upload_token || !video_id) {
        const code = error?.code ?? '';
        return void handle.errorFunc(`${code}:${createErrors[code] ?? ''}`);
      }
      handle.createFunc({ youku_id: video_id, name: file_name, size: upload.file_size });
      await youku.startVideoUpload({ ...upload, upload_token, youku_id: video_id }, handle);
    }),

  startVideoUpload: (upload: Upload, handle: UploadHandle) =>
    step(handle, upload.youku_id, async () => {
      const { uploads } = settings.videoCloud;
      const query = `?upload_token=${encodeURIComponent(upload.upload_token)}`;
      const { server_address } = await ask(`${uploads}/api/get_server_address/${query}`, handle, {
        method: 'POST',
      });
      const server = server_address ? `${new URL(uploads).protocol}//${server_address}` : uploads;
      await youku.uploadStreamData({ ...upload, upload_url: `${server}/api/upload/${query}` }, handle);
    }),

  /** Sends portion after portion. What the cloud has got tells where the next one begins. */
  uploadStreamData: (upload: Upload, handle: UploadHandle) =>
    step(handle, upload.youku_id, async () => {
      const { file, file_size, upload_url, youku_id } = upload;
      if (!file_size) throw new Error('获取上传文件大小失败!');
      for (let { start } = upload; ;) {
        const portion = file.slice(start, start + youku.PORTION);
        const answer = await ask(
          upload_url,
          handle,
          {
            method: 'POST',
            headers: {
              'Content-Type': 'multipart/form-data; charset=utf-8',
              'Content-Range': `bytes ${start + 1}-${start + portion.size}/${file_size}`, // counted from 1
            },
            body: portion,
          },
          300,
        );
        if (answer.code) throw new Error(answer.description ?? unreadable);
        const { upload_server_name, file_transfered = 0 } = answer;
        const sent = upload_server_name ? file_size : file_transfered;
        if (sent <= start) throw new Error(unreadable); // it would go on for ever
        start = sent;
        handle.progressFunc({ youku_id, progress: Math.floor((start / file_size) * 100) });
        if (upload_server_name) return youku.success({ ...upload, upload_server_name }, handle);
      }
    }),

  /** Tells the cloud that this was all. */
  success: (upload: Upload, handle: UploadHandle) =>
    step(handle, upload.youku_id, async () => {
      const { client_id, access_token, upload_token, upload_server_name } = upload;
      const { video_id } = await ask(
        address(`${youku.URI}uploads/commit.json`, {
          ...{ client_id, access_token, upload_token, upload_server_name },
        }),
        handle,
      );
      if (!video_id) throw new Error('上传失败!');
      youku.watchStatus({ ...upload, youku_id: video_id }, handle);
    }),

  watchStatus({ youku_id: id }: Upload, handle: UploadHandle): void {
    void step(handle, id, async () => void handle.uploadFinishFunc(await readInfo(id, handle)));
    void poll(id, handle, 5000, (info) => {
      const isEncoded = Boolean(info.poster && info.duration);
      if (isEncoded) handle.encodingFinishFunc(info);
      return isEncoded;
    });
    void poll(id, handle, 10_000, (info) => {
      const { successFunc: normal, blockedFunc: blocked, failFunc: fail } = handle;
      const tell = { normal, limited: normal, blocked, fail }[info.state];
      tell?.(info);
      return tell !== undefined;
    });
  },

  /** Tells what the cloud knows of a film to `success`. */
  getVideoInfo(id: string): UploadHandle {
    const handle = youku.createPromise();
    void step(handle, id, async () => void handle.successFunc(await readInfo(id, handle)));
    return handle;
  },
};
