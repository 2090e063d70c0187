import { settings } from '#settings';

/** Size of the game, and where the resource server keeps each kind of file. */
export const Options = {
  renderOptions: { width: 800, height: 600, backgroundColor: 0 },
  baseUrl: settings.resources,
  pathImage: '/upload/Image/',
  /** MPEG transport streams for the canvas, and the MP4 files of the iOS download. */
  pathVideo: '/upload/Video/',
  /** The MP4 files that the phone's own player streams. */
  mp4Video: '/upload/Video/',
  /** Data of cut-out animations and atlases, and the JSON files that lessons name. */
  pathTxt: '/upload/AnimationJson/',
  pathJson: '/upload/json/',
  pathAudio: '/upload/Audio/',
  pathFilters: '/upload/filters/',
};

/** A resource is one file: what stands before the last slash never counts. */
export const fileNameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** Address of a file in one of the folders above. */
export const resourceUrl = (folder: string, file: string) =>
  Options.baseUrl + folder + encodeURIComponent(fileNameOf(file));
