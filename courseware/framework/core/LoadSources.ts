/** A sound or video that is downloaded before an activity starts on iOS. */
export interface DownloadEntry {
  /** Path of the local copy. */
  name: string;
  /** Address on the server; empty once the download has failed. */
  url: string;
  /** Key under which the activity plays it. */
  key: string;
  /** 1 sound, 2 video. */
  mediaType: 1 | 2;
  needLoad: 0 | 1;
  fileName: string;
}

/** What the download before the start hands over to the activity. */
export class LoadSources {
  /** The last percentage shown; the activity's own loading shows only higher ones. */
  static progressNumber = 0;
  static audios: DownloadEntry[] = [];
  static videos: DownloadEntry[] = [];
}
