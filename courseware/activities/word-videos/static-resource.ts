/*
 * Holds the fixed pictures, sounds and board layouts that the word video activity uses with
 * whatever lesson it is given.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * `positionArr` is read by the number of pages minus 2, so the order of its layouts matters: four
 * pages take index 2, with scale 0.8 and four middles. On an 800 by 600 stage the middle [0.26,
 * 0.47] is the point 208, 282. Inside the `reward` list `praise` is a text and hides the imported
 * function of that name.
 */
export default {
  tbg: { image: picture('meadowBg', 800, 600) },
  btnBg1: { image: picture('whitePanel', 300, 225) },
  btnBg2: { image: picture('litYellowFrame', 306, 229) },
  bgVideo: { image: picture('spaceBg', 800, 600) },
  pop: { image: picture('cinemaFrame', 800, 600) },
  clickAPictureToStart: { sound: say('Click a picture.') },
  clickAnotherPic: { sound: say('Click another picture.') },
  say: { sound: say('Say it with me.') },
  reward: ['Great job!', 'Well done!', 'Super!', 'Wonderful!', 'Excellent!', 'Hooray!', 'You did it!'].map(
    (praise) => ({ sound: say(praise) }),
  ),
  youveLearnTheWords: { sound: say('Now you know these words.') },
  praise: { image: praise('You know the words!', 480, 300) },
  letsGo: { sound: say("Click the arrow. Let's go!") },
  /** Middles as parts of the stage, by the number of pictures, from 2. */
  positionArr: [
    {
      scale: 1,
      middles: [
        [0.26, 0.47],
        [0.74, 0.47],
      ],
    },
    {
      scale: 0.8,
      middles: [
        [0.487, 0.28],
        [0.29, 0.66],
        [0.69, 0.66],
      ],
    },
    {
      scale: 0.8,
      middles: [
        [0.29, 0.28],
        [0.69, 0.28],
        [0.29, 0.66],
        [0.69, 0.66],
      ],
    },
    {
      scale: 0.65,
      middles: [
        [0.21, 0.26],
        [0.79, 0.26],
        [0.5, 0.47],
        [0.21, 0.67],
        [0.79, 0.67],
      ],
    },
  ],
};
