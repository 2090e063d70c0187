import { picture } from '#framework/media';

/** The look at the end of the pages, then the usual one. */
export default {
  preBtn: {
    images: [
      picture('grayLeftBtn', 60, 60, '29371e5886d2b40c52425fabe5e61565'),
      picture('leftBtn', 60, 60, 'e6ba6a3e149e7841de8ccb0df561c79d'),
    ],
  },
  nextBtn: {
    images: [
      picture('grayRightBtn', 60, 60, '49f1dfc16527cb4ed282b2686d64f933'),
      picture('rightBtn', 60, 60, '779725b94b90f45868f0b76cbc4f6c6e'),
    ],
  },
};
