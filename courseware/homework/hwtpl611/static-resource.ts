/*
 * Names the pictures, the keyboard and the two judging sounds that the homework loads; the names
 * under `imageObj` are those by which its sprites are created.
 */
import { picture } from '#framework/media';
import { hwCommon } from '#framework/public/hwPublicJson';
import { background, button } from '../looks';
import keyboard from './keyboard';

export default {
  imageObj: {
    bg: background,
    bg_pic: picture('whitePanel', 220, 180),
    bg_text_normal: picture('whitePanel', 480, 228),
    icon_submit_02: button.yellowSubmit,
    icon_submit_01: button.greenSubmit,
    btn_next: hwCommon.next.image,
    btn_finish: hwCommon.finish.image,
  },
  keyboard,
  soundObj: { correctSound: hwCommon.right.sound, errorSound: hwCommon.wrong.sound },
};
