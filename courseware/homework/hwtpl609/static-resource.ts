import { picture } from '#framework/media';
import { background, button } from '../looks';

export default {
  imageObj: {
    bg: background,
    bg_pic: picture('whitePanel', 150, 150),
    img_word_normal: picture('bluePanel', 56, 56),
    img_word_success: picture('litGreenPanel', 56, 56),
    icon_submit_02: button.yellowSubmit,
    icon_submit_01: button.greenSubmit,
  },
};
