/*
 * Maps the looks of a two-choice page to pictures: a background, a panel, two answer buttons in
 * three colours each, and the disabled next and finish buttons.
 */
import { picture } from '#framework/media';
import { background, button } from '../looks';

/**
 * The colour leads in the picture's name: choice('Correct', 'blue') asks for blueCorrectBtn.
 */
const choice = (sign: string, colour: string) => ({ image: picture(`${colour}${sign}Btn`, 150, 70) });

export default {
  bg: { image: background },
  bg_pic: { image: picture('whitePanel', 260, 200) },
  btn_left_normal: choice('Correct', 'blue'),
  btn_left_highlight: choice('Correct', 'green'),
  btn_left_wrong: choice('Correct', 'gray'),
  btn_right_normal: choice('Wrong', 'blue'),
  btn_right_highlight: choice('Wrong', 'green'),
  btn_right_wrong: choice('Wrong', 'gray'),
  btn_next_disable: { image: button.btn_next_disable },
  btn_finish_disable: { image: button.btn_finish_disable },
};
