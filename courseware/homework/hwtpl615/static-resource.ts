/*
 * Names the pictures and sounds of the drag activity; optionBgH lies behind a resting word and
 * optionBg behind one that is being dragged.
 */
import { picture } from '#framework/media';
import { hwCommon } from '#framework/public/hwPublicJson';
import { background, button } from '../looks';

export default {
  imageObj: {
    bg: background,
    coilPage: picture('whitePanel', 694, 510),
    coil: picture('spiralFrame', 70, 530),
    optionBg: picture('litYellowPanel', 240, 36),
    optionBgH: picture('yellowPanel', 240, 36),
    submitBtn: button.yellowSubmit,
    submitBtnH: button.greenSubmit,
    finishBtn: hwCommon.next.image,
  },
  soundObj: {
    wrongSound: hwCommon.wrong.sound,
    correctSound: hwCommon.right.sound,
  },
};
