/*
 * Lists the pictures under the names by which the activity creates its sprites and changes their
 * textures.
 */
import { picture } from '#framework/media';
import { background, button } from '../looks';

export default {
  imageObj: {
    bg: background,
    bg_pic: picture('whitePanel', 190, 190),
    img_word_normal: picture('bluePanel', 70, 70),
    img_word_success: picture('litGreenPanel', 70, 70),
    icon_submit_02: button.yellowSubmit,
    icon_submit_01: button.greenSubmit,
  },
};
