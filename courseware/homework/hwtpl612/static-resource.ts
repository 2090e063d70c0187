/*
 * Gathers the pictures and the text colour of this exercise: the panels are made here at fixed
 * sizes, while background, buttons and the pictures for going on are imported.
 */
import { picture } from '#framework/media';
import { hwCommon } from '#framework/public/hwPublicJson';
import { background, button } from '../looks';

export default {
  background: { image: background },
  question_bg: { image: picture('whitePanel', 600, 210) },
  /** At rest, selected, right, wrong. */
  img_option: {
    images: ['white', 'litYellow', 'litGreen', 'litRed'].map((look) => picture(`${look}Panel`, 620, 54)),
  },
  submit: { images: [button.yellowSubmit, button.greenSubmit] },
  button: { next: hwCommon.next, finish: hwCommon.finish },
  color: { normal: '#000000' },
};
