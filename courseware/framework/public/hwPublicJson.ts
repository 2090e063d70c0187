import { effect, picture } from '../media';

/** Pictures of the homework exit button and its dialog; the widgets name them by id. */
export const hwPublicJson = {
  images: [
    picture('exitBtn', 104, 47, '912e797308b1dca965e335602775690e'),
    picture('dialogPanel', 900, 586, '82314ddd5caff7c4565b950bddbcb069'),
    picture('exitBtn', 240, 90, 'dab63892b89b4ce0ff88f06edf4507e4'),
    picture('greenPlayBtn', 240, 90, '0f1370880a9511dc3142c6dbb1be3866'),
  ],
};

/** Buttons and sounds that the homework templates have in common. */
export const hwCommon = {
  next: { image: picture('nextBtn', 64, 64) },
  finish: { image: picture('finishBtn', 64, 64) },
  right: { sound: effect('right') },
  wrong: { sound: effect('wrong') },
};
