import { device } from '#device';
import { Game } from '#stage';
import { Device } from '../device/Device';
import { ReadJsonAsset } from '../plugins/ReadJsonAsset';
import { hwPublicJson } from '../public/hwPublicJson';
import type { Util } from '../util/Util';
import { LoadSources } from './LoadSources';

/** File names, or entries that hold theirs in a field. */
type Files<Field extends string> = readonly (string | Readonly<Record<Field, string>>)[];

/** Lessons leave names out, or hold something else in their place. */
const isName = (file: unknown): file is string => typeof file === 'string' && file !== '';

const { ios, mac, win } = Device.deviceType;
const withEnding = (name: string, ending: string) => (name.endsWith(ending) ? name : name + ending);

/**
 * Loads the media of an activity while it starts. Keys and files are the same wherever a lesson names a
 * file alone.
 */
export abstract class ResourceGame extends Game {
  abstract readonly util: Util;

  /** A phone or a tablet: its videos have a smaller picture. An activity may set it. */
  isMobile: boolean;
  readonly isIos: boolean;
  /** iOS inside the app: sounds and videos play from copies that were downloaded before the start. */
  readonly plusEnv: boolean;
  plusAudios = LoadSources.audios;
  plusVideos = LoadSources.videos;

  constructor(...options: ConstructorParameters<typeof Game>) {
    super(...options);
    const platform = Device.checkPlatform();
    this.isMobile = platform !== win && platform !== mac;
    this.isIos = platform === ios;
    this.plusEnv = this.isIos && device.native;
  }

  loadImage(key: string, file?: string): void {
    if (isName(file)) this.load.image(key, this.util.fullUrl(file, 'image'));
  }

  /** `force` loads it also where sounds play from their downloaded copies. */
  loadAudio(key: string, file?: string, force = false): void {
    if (isName(file) && (force || !this.plusEnv)) this.load.audio(key, this.util.fullUrl(file, 'audio'));
  }

  /** The picture and the sound track; in the app, without `withVideo`, the last picture alone. */
  loadVideo(key: string, file = key, withVideo = true): void {
    if (!isName(file)) return;
    this.loadAudio(key, file, true);
    if (!withVideo && device.native) {
      this.loadImage(key, `${file}_t.jpg`);
      return;
    }
    const name = this.isMobile ? withEnding(file, '_m') : file;
    this.load.binary(key, this.util.fullUrl(name, 'video'));
  }

  loadXml(key: string, file?: string): void {
    if (isName(file))
      this.load.atlas(key, this.util.fullUrl(file, 'image'), this.util.fullTxtUrl(`${file}.xml`));
  }

  /** A cut-out animation: its sheet, its frames and perhaps its sound, all under one name. */
  loadSil(name: string, withAudio = false, key = name): void {
    this.loadImage(key, name);
    this.load.json(key, this.util.fullTxtUrl(`${name}.json`));
    if (withAudio) this.loadAudio(key, name);
  }

  loadAtlasJSONHash(key: string, image = key, json = image): void {
    const { util } = this;
    const frames = util.fullTxtUrl(withEnding(json, '.json'));
    this.load.atlas(key, util.fullUrl(withEnding(image, '.png'), 'image'), frames);
  }

  /** Gives each file of a list to one of the methods above, as its own key. */
  loadArr<F extends string, Extra>(
    list: Files<F>,
    field: F | undefined,
    load: (this: ResourceGame, key: string, file: string, extra?: Extra) => void,
    extra?: Extra,
  ): void {
    for (const entry of list) {
      const file = typeof entry === 'string' ? entry : entry?.[field!];
      if (isName(file)) load.call(this, file, file, extra);
    }
  }

  loadImageArr<F extends string>(list: Files<F>, field?: F): void {
    this.loadArr(list, field, this.loadImage);
  }

  loadAudioArr<F extends string>(list: Files<F>, field?: F): void {
    this.loadArr(list, field, this.loadAudio);
  }

  loadXmlArr<F extends string>(list: Files<F>, field?: F): void {
    this.loadArr(list, field, this.loadXml);
  }

  loadVideoArr<F extends string>(list: Files<F>, field?: F, withVideo?: boolean): void {
    this.loadArr(list, field, this.loadVideo, withVideo);
  }

  loadImageObj(files: Readonly<Record<string, string>>): void {
    for (const [key, file] of Object.entries(files)) this.loadImage(key, file);
  }

  loadAudioObj(files: Readonly<Record<string, string>>): void {
    for (const [key, file] of Object.entries(files)) this.loadAudio(key, file);
  }

  /** Loads all that a lesson or a table names under the resource keys. */
  loadPageResource(record: object): void {
    const { images, sounds, jsons, videos, xmls, imageObj, soundObj } =
      ReadJsonAsset.readJsonResource(record);
    this.loadImageArr(images);
    this.loadAudioArr(sounds);
    for (const name of jsons) {
      this.load.json(name.replace(/\.json$/, ''), this.util.fullTxtUrl(withEnding(name, '.json')));
    }
    this.loadVideoArr(videos);
    this.loadXmlArr(xmls);
    if (imageObj) this.loadImageObj(imageObj);
    if (soundObj) this.loadAudioObj(soundObj);
  }

  loadPageResources(...records: object[]): void {
    for (const record of records) this.loadPageResource(record);
  }

  /** The exit button of the homework templates. */
  loadHwPublicResource(): void {
    this.loadPageResource(hwPublicJson);
  }
}
