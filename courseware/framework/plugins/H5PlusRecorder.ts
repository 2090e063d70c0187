import { device, type Sound, type Take } from '#device';
import { settings } from '#settings';
import { page } from '#stage';
import { apiRoot } from '../util/request';
import { toast } from '../util/toast';
import { xyApi } from '../util/xyApi';

/** Records the child's voice and has it scored, or merged with a video, by the server. */
export class H5PlusRecorder {
  /** What `play` has played last, of all recorders. */
  static AudioPlayer?: Sound;

  /** File of the last take. */
  audioSrc = '';

  #take?: Take;

  /** Whether the last take has begun; false when the microphone was refused. */
  get begun(): Promise<boolean> {
    return this.#take?.started ?? Promise.resolve(false);
  }

  /** Begins a take. Resolves with its file once it has been stopped. */
  async record(): Promise<string> {
    this.#take = device.recorder.start();
    const file = (await this.#take.started) && (await this.#take.file);
    if (!file) throw new Error('设备还未准备完成，耐心等待哦！');
    this.audioSrc = file;
    return file;
  }

  stop() {
    this.#take?.stop();
  }

  /** Ends the take and whatever take is heard, and frees the microphone. */
  destroy() {
    this.stop();
    H5PlusRecorder.stopPlay();
  }

  /** Sends a take for a score; `getEvalData` gives it. */
  upload(file: string, text: string, pageIndex: number, batch: number): Promise<{ evalId: string }> {
    const fields = { Text: text, EvalType: '2', BatchNumber: JSON.stringify(batch) };
    return send('/ClockIn/Audio/Eval', file, [pageIndex], fields);
  }

  /** Sends a take that is to be heard in a video; `getVideoSrc` gives its address. */
  uploadWithVideo(file: string, video: string, part: number, take: number): Promise<{ id: string }> {
    return send('/Video/Synthetic', file, [part, take], { VideoName: video });
  }

  /** Asks for the score so often before it gives up. */
  static getEvalData(this: void, evalId: string, lookups = 31) {
    return result(() => xyApi.getEvalData(evalId), lookups, '获取评分失败');
  }

  static async getVideoSrc(this: void, id: string) {
    const failure = '获取视频路径失败！';
    try {
      return await result(() => xyApi.getVideoSrc(id), 101, failure);
    } catch (error) {
      toast(failure);
      throw error;
    }
  }

  /** Resolves when the file has been heard or stopped; rejects when it can't be played. */
  static async play(this: void, file?: string): Promise<void> {
    if (!file) throw new Error('未存在录音文件');
    const player = H5PlusRecorder.createAudioPlayer(file);
    H5PlusRecorder.AudioPlayer = player;
    const failed = await new Promise<boolean>((resolve) => {
      player.on('ended', resolve);
      player.on('stopped', () => resolve(false));
      player.play();
    });
    if (failed) throw new Error('未存在录音文件');
  }

  /** Stops what `play` plays. */
  static stopPlay(this: void, done?: () => void) {
    if (!H5PlusRecorder.AudioPlayer) return;
    H5PlusRecorder.AudioPlayer.stop();
    done?.();
  }

  static createAudioPlayer(this: void, file: string) {
    return device.sound.open(file);
  }
}

/** Posts a take under the child's name. Without a name and a token nothing leaves the device. */
async function send<Answer>(
  path: string,
  file: string,
  place: number[],
  fields: Record<string, string>,
): Promise<Answer> {
  const child = window.applicationInfo;
  const Key = child?.studentId
    ? [child.studentId, child.applicationId, ...place].join('-')
    : settings.recordingKey;
  const token = window.xyToken || settings.recordingToken;
  if (!Key || !token) throw new Error('No child or no token to send the recording for');

  const { status, text } = await device.transfer.upload(apiRoot() + path, {
    file: { key: 'files', path: file },
    fields: { Key, ...fields },
    headers: { Authorization: `Bearer ${token}` },
  });
  if (status !== 200) throw new Error(status === 404 ? 'not found' : `Status ${status}`);
  return JSON.parse(text);
}

/** Asks every 100 ms until there is an answer. A failed request counts as an empty answer. */
async function result<T>(ask: () => Promise<T | undefined>, lookups: number, failure: string): Promise<T> {
  for (let asked = 1; ; asked++) {
    const answer = await ask().catch(() => undefined);
    if (answer) return answer;
    if (asked >= lookups) throw new Error(failure);
    await new Promise<void>((resolve) => page.clock.timeout(resolve, 100));
  }
}
