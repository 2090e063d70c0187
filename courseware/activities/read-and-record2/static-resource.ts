/*
 * Extends the shared table for reading aloud with the panel, buttons and text places of the word
 * card.
 */
import { picture, say } from '#framework/media';
import { deskTable } from '../read-and-record/static-resource';

/**
 * The background comes after the shared entries and replaces theirs; the remaining keys are new.
 */
export default {
  ...deskTable,
  background: { image: picture('teal paper background', 800, 600) },
  timeToPractice: { sound: say("It's time to read! Click a bold word to see what it means.") },
  /** Without and with room for a picture. */
  pop: { images: [picture('white panel', 640, 460), picture('white panel', 640, 460)] },
  close: { images: [picture('closeBtn', 70, 70), picture('closeBtnLit', 70, 70)] },
  play: { image: picture('books', 64, 64) },
  clickX: { sound: say('Click the X to close the card.') },
  /** The lines of a card. */
  popPostion: [
    { x: 70, y: 78, fontSize: '22pt' },
    { x: 440, y: 85, fontSize: '16pt' },
    { x: 70, y: 155, fontSize: '16pt' },
    { x: 180, y: 380, fontSize: '16pt' },
  ],
};
