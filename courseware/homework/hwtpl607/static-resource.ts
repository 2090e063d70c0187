import { background, box, button, right, wrong } from '../looks';

export default {
  bg: { image: background },
  ...box,
  yellowSubmit: { image: button.yellowSubmit },
  greenSubmit: { image: button.greenSubmit },
  btn_next: { image: button.btn_next },
  btn_finish: { image: button.btn_finish },
  trueAudio: { sound: right },
  falseAudio: { sound: wrong },
};
