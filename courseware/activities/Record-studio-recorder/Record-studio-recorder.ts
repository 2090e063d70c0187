import { mergedTake, type Step, type Take } from '#flow';
import RecordStudio from '../Record-studio/Record-studio';

/** The same with a server that lays the child's voice over the film without voices. Listenings count as takes. */
export default class RecordStudioRecorder extends RecordStudio {
  protected override get chantedTo(): string {
    return this.withoutVoices;
  }

  protected override newTake(step: Step): Take<string> {
    return mergedTake(step, () => ({ video: this.withoutVoices, take: this.recordCount }));
  }

  protected override async playRecordSound(step: Step) {
    await super.playRecordSound(step);
    this.recordCount++;
  }
}
