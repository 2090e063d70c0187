import { picture } from '#framework/media';
import { background, box, button, right, wrong } from '../looks';

export default {
  bg: { image: background },
  bg_pic: { image: picture('whitePanel', 340, 260) },
  ...box,
  submit: { images: [button.yellowSubmit] },
  btn_next: { image: button.btn_next },
  btn_finish: { image: button.btn_finish },
  trueAudio: { sound: right },
  falseAudio: { sound: wrong },
};
