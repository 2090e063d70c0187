/*
 * Names the pictures and sounds for a lesson in reading aloud, mostly by giving the shared looks
 * the keys used here.
 */
import { picture } from '#framework/media';
import { background, praises, recording } from '../looks';

/**
 * Taken by position, so these names depend on the order of praises, lowest score first; duang is
 * the shared sound for a wrong answer.
 */
const [tryAgain, duang, greatJob, youAreDoingGreat, fantastic] = praises;

export default {
  imageObj: {
    bg: background,
    recordBtn: recording.record,
    dot: picture('pinkPoint', 22, 22),
    recordingBg: recording.ring,
    recordingInner: recording.face,
    recordingBtn: recording.playAudioStop,
    recordingStop: recording.stop,
    playRecordBtn: recording.playAudio,
    yellowBubble: recording.message,
    submitBtn: picture('checkBtn', 130, 56),
    finishBtn: picture('finishBtn', 130, 56),
    progressBar: picture('purpleBar', 330, 8),
    origSoundPlay: picture('speakerBtn', 58, 58),
    origSoundPause: picture('pauseBtn', 58, 58),
    badge: picture('yellowPoint', 110, 110),
  },
  soundObj: { tryAgain, duang, greatJob, youAreDoingGreat, fantastic },
};
