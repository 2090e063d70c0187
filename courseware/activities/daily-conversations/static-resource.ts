/*
 * Takes over the recording table and changes two entries: the title picture and the prompt before
 * the line.
 */
import { picture, say } from '#framework/media';
import table from '../daily-conversation-record/static-resource';

export default {
  ...table,
  imgObj: { ...table.imgObj, title: picture('Say it yourself! bg', 800, 600) },
  soundObj: { ...table.soundObj, clickTheRecordBy: say('Click the record button and say:') },
};
