import { effect, picture, say } from '#framework/media';

export default {
  /** While the story is read: a press pauses it. */
  icon_play: { image: picture('pauseBtn', 50, 50) },
  /** While it is paused. */
  icon_pause: { image: picture('playBtn', 50, 50) },
  icon_reset: { image: picture('replayBtn', 50, 50) },
  noSound: { sound: effect('silence') },
  color: { black: '#000000', blue: '#0097D9' },
  clickLetsGo: { sound: say("Click the arrow. Let's go!") },
};
