import { mergedTake, type Step, type Take } from '#flow';
import BeRecordingArtist from '../be-recording-artist/be-recording-artist';

/** The same with a server that lays the child's voice over the film. */
export default class BeRecordingArtistRecord extends BeRecordingArtist {
  protected override get sungTo(): string {
    return this.data.instrumental.video;
  }

  protected override newTake(page: Step): Take<string> {
    return mergedTake(page, () => ({ video: this.sungTo, take: this.recordCount }));
  }
}
