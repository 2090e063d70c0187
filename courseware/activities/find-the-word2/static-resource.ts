/*
 * Collects the texts, sounds and pictures of the activity: five sounds are shared with
 * find-the-word, and the rest are made here.
 */
import { picture, say } from '#framework/media';
import words from '../find-the-word/static-resource';
import { praise } from '../praise';

/**
 * These go into the table below under the same names, so a sound that is renamed in find-the-word
 * has to change in both places here.
 */
const { letsseeifyoucanfound, find, word1, clickhere, clickletsgo } = words.sounds;

/** Where the texts of a tip stand. */
export const str = [
  { x: 130, y: 140, fontSize: '18pt', fill: '#000' },
  { x: 500, y: 145, fontSize: '15pt', fill: '#00AEAE' },
  { x: 130, y: 200, fontSize: '15pt', fill: '#00AEAE' },
  { x: 220, y: 450, fontSize: '15pt', fill: '#00AEAE' },
];

export default {
  sounds: {
    letsseeifyoucanfound,
    find,
    word1,
    clickhere,
    clickletsgo,
    chooseoneoftheboldwords: say('Click one of the thick words.'),
    theansweris: say('The answer is'),
    thiscomesfrom: say('This comes from'),
    clickthextoclosethebox: say('Click the X to close the box.'),
  },
  images: {
    tipPic: picture('whitePanel', 640, 440),
    tipPicBorder: picture('bluePanel', 640, 440),
    close: picture('closeBtn', 80, 80),
    redClose: picture('litCloseBtn', 80, 80),
    leftBottom: picture('books', 80, 80),
    praise: praise('Great reading!', 440, 190),
  },
};
