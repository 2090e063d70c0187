/*
 * Gathers the pictures for a homework with a right and a wrong button; `judgement` makes three
 * looks from one sign, so 'Correct' gives blueCorrectBtn, greenCorrectBtn and grayCorrectBtn.
 */
import { picture } from '#framework/media';
import { hwCommon } from '#framework/public/hwPublicJson';
import { background } from '../looks';

/** At rest, judged right, judged wrong. */
const judgement = (sign: string) => ({
  images: ['blue', 'green', 'gray'].map((colour) => picture(`${colour}${sign}Btn`, 150, 70)),
});

export default {
  background: { image: background },
  wrap: { image: picture('whitePanel', 260, 200) },
  button: {
    right: judgement('Correct'),
    wrong: judgement('Wrong'),
    next: hwCommon.next,
    finish: hwCommon.finish,
  },
};
