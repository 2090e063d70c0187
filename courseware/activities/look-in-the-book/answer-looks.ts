import { picture } from '#framework/media';

/** The page's own pictures; the tables of its activities list them. */
export const answerLooks = {
  wrapCheckBox: { image: picture('whitePanel', 570, 196) },
  checkBox: { image: picture('blueBox', 36, 36) },
  redCheckBox: { image: picture('redLitBox', 36, 36) },
  grayCheckBox: { image: picture('silverBox', 36, 36) },
  blackNick: { image: picture('blueCheckBtn', 72, 72) },
  yellowNick: { image: picture('yellowCheckBtn', 72, 72) },
  grayNick: { image: picture('checkBtnGray', 72, 72) },
};
