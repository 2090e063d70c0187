import { device, type RecorderService, type Sound, type Take } from '#device';
import { log } from '#shell/lib/helpers';
import { recorderSettings } from '#shell/lib/speech';
import type { TakeRecorder } from '#shell/use/useTake';
import { webAppClient } from './api/client.ts';

interface Recording {
  path: string;
  /** In bytes. */
  fileSize: number;
}

/** The phone's recorder, a player for what it has recorded, and the way of a recording to the server. */
export class AudioRecorder implements TakeRecorder {
  readonly config: { sampleRate?: number | string; bitRate?: number; format?: string };
  /** Path of the last recording. */
  audioSrc = '';
  recorder?: RecorderService;
  player?: Sound;
  #take?: Pick<Take, 'stop'>;

  constructor(options: { sampleRate: number; bitRate: number }) {
    this.config = { ...options };
  }

  init(): void {
    this.recorder = device.recorder;
    Object.assign(this.config, recorderSettings(device.recorder.capabilities));
  }

  /** Ends with `stop`, or after so many seconds. Gives nothing when it was stopped before it began. */
  async record({ longest, onStart }: { longest?: number; onStart?(): void } = {}): Promise<
    Recording | undefined
  > {
    let isStopped = false;
    this.#take = { stop: () => (isStopped = true) };
    await this.requestPermissions();
    if (isStopped) return undefined;
    if (!this.recorder) this.init();

    const { sampleRate, format } = this.config;
    const take = device.recorder.start({
      ...{ rate: Number(sampleRate), format },
      longest: longest && longest * 1000,
    });
    this.#take = {
      stop() {
        isStopped = true;
        take.stop();
      },
    };
    const hasStarted = await take.started;
    if (hasStarted) onStart?.();
    const path = await take.file;
    if (path !== undefined) {
      this.audioSrc = path;
      return { path, fileSize: await device.files.size(path) };
    }
    if (isStopped && !hasStarted) return undefined;
    log('There is no recording.');
    throw new Error('录音失败，请重新录音~');
  }

  stop = (): void => this.#take?.stop();

  /** An iPhone asks by itself when the recording begins. */
  async requestPermissions(): Promise<void> {
    if (device.app.info.platform !== 'android') return;
    if ((await device.permissions.ask('microphone')) === 'denied')
      throw new Error('请在设置里面打开星芽乐园的录音权限');
  }

  /** Resolves when the recording has been heard, or was stopped. */
  async play(): Promise<void> {
    if (!this.audioSrc) throw new Error('未存在录音文件');
    const player = (this.player = device.sound.open(this.audioSrc));
    const hasFailed = new Promise<boolean>((resolve) => {
      player.on('ended', resolve);
      player.on('stopped', () => resolve(false));
    });
    player.play();
    if (await hasFailed) throw new Error('亲！播放失败，请尝试重新录音~');
  }

  stopPlay(then?: () => unknown): void {
    if (!this.player) return;
    this.player.stop();
    then?.();
  }

  /** Sends the recording with these fields. Rejects with the server's own words, unless the child has seen a message. */
  async upload(url: string, fields: Record<string, string | number>): Promise<unknown> {
    const form = new FormData();
    for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
    const file = await device.files.read(this.audioSrc);
    if (file) form.append('files', file);
    return webAppClient.apiPost({ url, params: form, timeout: 60_000 });
  }
}
