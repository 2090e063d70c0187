/*
 * Collects the pictures, praises and star atlas of the reading exercise under the names that its
 * code looks up. Pictures for recording come from the shared looks, while balls and buttons are
 * made here at fixed sizes.
 */
import { atlas, picture } from '#framework/media';
import { background, praises, recording } from '../looks';

/**
 * Sprites take a look as an object, so each picture id is wrapped.
 */
const image = (id: string) => ({ image: id });
/**
 * The names are bound by position alone: when the order of `praises` changes, these must change
 * with it.
 */
const [try_again, dingding, great_job, doing_great, fantastic] = praises.map((sound) => ({ sound }));

export default {
  localImage: {
    bg: image(background),
    normalBall: image(picture('bubblePoint', 54, 54)),
    pressBall: image(picture('yellowPoint', 54, 54)),
    finishBall: image(picture('greenPoint', 54, 54)),
    record: image(recording.record),
    recordPress: image(recording.recordPress),
    next: image(picture('nextBtn', 70, 70)),
    nextPress: image(picture('nextBtnDown', 70, 70)),
    finish: image(picture('finishBtn', 60, 60)),
    finishPress: image(picture('finishBtnDown', 60, 60)),
    playAudio: image(recording.playAudio),
    playAudioStop: image(recording.playAudioStop),
    graphicsBg: image(recording.ring),
    graphicsInnerNumber: image(recording.face),
    graphicsInner: image(recording.stop),
    recordedMessage: image(recording.message),
  },
  localSound: { try_again, dingding, great_job, doing_great, fantastic },
  /** The ball while its score comes. */
  ballAtlas: atlas(
    { '1.png': 'yellowStar', '2.png': 'orangeStar', '3.png': 'pinkStar', '4.png': 'blueStar' },
    120,
    120,
  ),
};
