/*
 * Names the pictures, sounds and text colours of the question activity. The buttons cover the
 * states of a number in the bar and the three steps below: next, check and finish.
 */
import { picture } from '#framework/media';
import { hwCommon } from '#framework/public/hwPublicJson';
import { background } from '../looks';

/**
 * Each look is wrapped in a record with an image, the form that showBar and the button below read.
 */
const ball = (colour: string) => ({ image: picture(`${colour}Point`, 42, 42) });

export default {
  background: { image: background },
  /** Behind the passage, behind the question. */
  container: { images: [picture('whitePanel', 372, 500), picture('yellowPanel', 312, 507)] },
  btns: {
    default: { image: picture('bubblePoint', 42, 42) },
    current: ball('yellow'),
    finished: ball('purple'),
    right: ball('green'),
    wrong: ball('red'),
    next: { image: picture('nextBtn', 150, 64) },
    submit: { image: picture('checkBtn', 150, 64) },
    finish: { image: picture('finishBtn', 150, 64) },
  },
  wrongSound: hwCommon.wrong,
  rightSound: hwCommon.right,
  color: { black: '#000000', white: '#ffffff' },
};
