/*
 * The looks for the text questions; `box` adds those that the options are drawn with.
 */
import { picture } from '#framework/media';
import { background, box, button } from '../looks';

export default {
  bg: { image: background },
  bg_pic: { image: picture('whitePanel', 340, 260) },
  ...box,
  submit: { images: [button.yellowSubmit] },
};
