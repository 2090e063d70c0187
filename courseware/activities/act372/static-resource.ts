import { picture } from '#framework/media';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const mark = image('questionBtn', 44, 44);

export default {
  background: image('meadowBg', 1180, 708),
  /** Play and pause, then reset. */
  bntPosition: [1022, 20, 940, 20],
  buttons: {
    play: image('playBtn', 70, 70),
    pause: image('pauseBtn', 70, 70),
    reset: image('replayBtn', 70, 70),
  },
  /** On which side of its word a mark stands. */
  mark: { up: mark, down: mark, left: mark, right: mark },
  popup: image('blue panel', 940, 640),
  wrap: image('yellow panel', 520, 400),
  close: image('closeBtn', 60, 60),
  color: { normal: '#000000', light: '#4697db' },
};
