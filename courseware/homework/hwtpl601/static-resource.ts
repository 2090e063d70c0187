/*
 * Looks and places for the picture questions. Each row of frames is centred on x = 400, with
 * middles 190 apart; frames 176 wide leave gaps of 14.
 */
import { picture } from '#framework/media';
import { background, button } from '../looks';

/**
 * The colour completes the picture's name: "white" gives "whitePanel".
 */
const frame = (colour: string) => ({ image: picture(`${colour}Panel`, 176, 176) });

export default {
  bg: { image: background },
  img_pic_normal: frame('white'),
  img_pic_select: frame('litYellow'),
  img_pic_highlight: frame('litGreen'),
  img_pic_wrong: frame('litRed'),
  yellowSubmit: { image: button.yellowSubmit },
  greenSubmit: { image: button.greenSubmit },
  position: {
    audiobg: { x: 380, y: 100 },
    btn: { x: 400, y: 476 },
    /** Middles of the frames, by their number. */
    option: {
      2: [310, 500],
      3: [210, 400, 590],
      4: [120, 310, 500, 690],
    } as Record<number, number[]>,
    y: 270,
  },
};
