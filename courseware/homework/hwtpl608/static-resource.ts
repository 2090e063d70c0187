/*
 * Sets the looks, the places and the joining sound for an activity with two rows of things and
 * lines between them. The places for two to five in a row are all worked out by `row`, so only the
 * count and the height differ.
 */
import { effect, picture } from '#framework/media';
import { hwCommon } from '#framework/public/hwPublicJson';
import { button } from '../looks';

/**
 * Card, light and shade share this size, so they cover each other when set on the same middle.
 */
const CARD = [130, 120] as const;
const egg = (colour: string) => ({ image: picture(`${colour}Point`, 30, 30) });
/**
 * The same three eggs serve under the names with above and with below.
 */
const idle = egg('blue');
const joined = egg('yellow');
const wrong = egg('gray');

/** Middles of a row, 150 apart. */
const row = (count: number, y: number) =>
  Array.from({ length: count }, (_, i) => ({ x: 400 + 150 * (i - (count - 1) / 2), y }));
/**
 * Heights of the two rows: three cards stand at x = 250, 400 and 550, two at 325 and 475. The test
 * taps at these heights and has to change with them.
 */
const CARDS = 366;
const SPEAKERS = 143;

export default {
  localSound: { connection: { sound: effect('pop') } },
  localPage: {
    /** Dark, as the lines are pale. */
    bg: { image: picture('spaceBg', 800, 600) },
    whiteBg: { image: picture('whitePanel', ...CARD) },
    highLight: { image: picture('litYellowFrame', ...CARD) },
    highLightSpeaker: { image: picture('yellowPoint', 84, 84) },
    grayBg: { image: picture('grayPanel', ...CARD) },
    graySpeaker: { image: picture('grayPoint', 64, 64) },
    aboveWhiteEggshell: idle,
    aboveYellowEggshell: joined,
    aboveGrayEggshell: wrong,
    belowWhiteEggshell: idle,
    belowYellowEggshell: joined,
    belowGrayEggshell: wrong,
    yellowSubmit: { image: button.yellowSubmit },
    greenSubmit: { image: button.greenSubmit },
    next: hwCommon.next,
    finish: hwCommon.finish,
  },
  localPosition: {
    twoOptions: row(2, CARDS),
    threeOptions: row(3, CARDS),
    fourOptions: row(4, CARDS),
    fiveoptions: row(5, CARDS),
    twoSpeakers: row(2, SPEAKERS),
    threeSpeakers: row(3, SPEAKERS),
    fourSpeakers: row(4, SPEAKERS),
    fiveSpeakers: row(5, SPEAKERS),
  },
};
