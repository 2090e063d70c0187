/*
 * Maps the names used by the activities to pictures with a fixed size, so that they share one set
 * of panels, buttons and arrows.
 */
import { picture } from '#framework/media';

/**
 * The size belongs to the entry and not to the drawing: "closeBtn" is listed at 56 and again at
 * 76. The tests tap buttons by the drawing's name, such as "nextBtn", so renaming one affects
 * them.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/** The pictures of all activities that ask questions below the pages of a story. */
export const pageImages = {
  whiteBluclineBg: image('whitePanel', 800, 450),
  lightLongBlock: image('blue panel', 640, 58),
  orignLongBlock: image('orange lit panel', 640, 58),
  orignLongBlockCurrent: image('orange pressed panel', 640, 58),
  whiteBlock: image('gray panel', 640, 58),
  whiteCommitBtn: image('grayCheckBtn', 74, 74),
  blackCommitBtn: image('greenCheckBtn', 74, 74),
  litCommitBtn: image('greenCheckBtnLit', 74, 74),
  bigWhiteVoiceIcon: image('voiceBtn', 38, 38),
  bigGreyVoiceIcon: image('grayVoiceBtn', 38, 38),
  blueEmptyCross: image('closeBtn', 56, 56),
  orignEmptyCross: image('closeBtnLit', 56, 56),
  closeBtn: image('closeBtn', 76, 76),
  closeBtnCur: image('closeBtnLit', 76, 76),
  leftWhiteArrow: image('leftBtn', 54, 54),
  leftYellowArrow: image('leftBtnLit', 54, 54),
  rightWhiteArrow: image('rightBtn', 54, 54),
  rightYellowArrow: image('rightBtnLit', 54, 54),
  nextPageBtn: image('nextBtn', 96, 96),
  cardPicture: image('books', 64, 64),
};
