import { device } from '#device';
import { page } from '#stage';
import { ReadJsonAsset } from '../plugins/ReadJsonAsset';
import { type DownloadEntry, LoadSources } from './LoadSources';
import { fileNameOf, Options, resourceUrl } from './Options';
import { showProgress } from './progressText';

const FOLDER = '_downloads/xy/';
const KINDS = {
  1: { folder: `${FOLDER}audios/`, path: Options.pathAudio, extension: '.mp3' },
  2: { folder: `${FOLDER}videos/`, path: Options.pathVideo, extension: '.mp4' },
};
/** The figure counts files. What is left up to 100 belongs to the activity's own loading. */
const MOST_SHOWN = 98;
/** A download that stands still for so long counts as failed. */
const LONGEST_PAUSE = 60_000;

/**
 * Downloads the sounds and videos of an activity before it starts (iOS inside the app). The activity then
 * plays the local copies under the same keys.
 */
export class BaseResourcesLoader {
  readonly audios: DownloadEntry[] = [];
  readonly videos: DownloadEntry[] = [];

  constructor() {
    if (device.app.info.platform === 'ios' && device.sound.volume === 0) device.sound.volume = 0.5;
    LoadSources.progressNumber = 0;
  }

  loadAudio(key: string, file?: string) {
    this.loadBase(key, file);
  }
  loadVideo(key: string, file?: string) {
    this.loadBase(key, file, false);
  }
  /** Adds one file. A key that is there keeps its first one. */
  loadBase(key: string, file?: string, isAudio = true) {
    const list = isAudio ? this.audios : this.videos;
    if (typeof file !== 'string' || !file || list.some((entry) => entry.key === key)) return;
    const mediaType = isAudio ? 1 : 2;
    const { folder, path, extension } = KINDS[mediaType];
    const fileName = this.getFileName(file.toLowerCase().endsWith(extension) ? file : file + extension);
    const url = resourceUrl(path, fileName);
    list.push({ name: folder + fileName, url, key, mediaType, needLoad: 1, fileName });
  }
  loadAudioArr(list: string[]) {
    for (const file of list) this.loadAudio(file, file);
  }
  loadVideoArr(list: string[]) {
    for (const file of list) this.loadVideo(file, file);
  }
  loadAudioObject(map: Record<string, string>) {
    for (const [key, file] of Object.entries(map)) this.loadAudio(key, file);
  }

  /** Takes every sound and video that a lesson or a table names. */
  loadPageResource(record: object) {
    const { sounds, soundObj, videos } = ReadJsonAsset.readJsonResource(record);
    this.loadAudioArr(sounds);
    if (soundObj) this.loadAudioObject(soundObj);
    this.loadVideoArr(videos);
  }
  loadPageResources(...records: object[]) {
    for (const record of records) this.loadPageResource(record);
  }

  /**
   * Resolves when each file has been tried. One that fails holds up nothing and stays silent later. Aborted, it
   * resolves at once and leaves page and activities alone.
   */
  async downloadResources(signal?: AbortSignal) {
    showProgress('0%');
    await this.clearResourcesDirectory();
    let done = 0;
    for (const entry of [...this.audios, ...this.videos].filter(({ needLoad }) => needLoad)) {
      if (!signal?.aborted) await this.download(entry, signal);
      if (signal?.aborted) return;
      if (done < MOST_SHOWN) showProgress(`${++done}%`);
    }
    LoadSources.progressNumber = done;
    LoadSources.audios = this.audios;
    LoadSources.videos = this.videos;
  }

  getFileName(path: string) {
    return fileNameOf(path);
  }

  clearResourcesDirectory() {
    return device.files.clearFolder(FOLDER);
  }

  /** Resolves also when the file can't be had; its entry has no address then. */
  async download(entry: DownloadEntry, signal?: AbortSignal) {
    const stop = new AbortController();
    signal?.addEventListener('abort', () => stop.abort());
    const watch = () => page.clock.timeout(() => stop.abort(), LONGEST_PAUSE);
    let pause = watch();
    const onProgress = () => {
      page.clock.clearTimeout(pause);
      pause = watch();
    };
    const file = await device.transfer.download(entry.url, {
      to: entry.name,
      onProgress,
      signal: stop.signal,
    });
    page.clock.clearTimeout(pause);
    if (!file) entry.url = '';
  }
}
