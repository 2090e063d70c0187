/*
 * Holds the sounds and pictures that all pages share, each wrapped in an object under `sound` or
 * `image`, the shape in which the activity and `ShortWord` pass them on. The sizes are part of the
 * layout: `ShortWord` places slots and word panels by the width of their sprites.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });

/**
 * A slot draws a number from 1 to 8 for the height of its line and takes the tone at that number
 * less one, so `sounds` needs eight entries, high to low. The frames and coloured panels are as
 * large as `voiceBg`, which they cover. Two word panels of 285 with the small one between them
 * fill x 50 to 710.
 */
export default {
  /** From the highest tone to the lowest one. */
  sounds: [...'abcdefgh'].map((bar) => ({ sound: effect(`xylophone${bar}`) })),
  pageSounds: {
    contractionCreation: sound("Let's make short words!"),
    youAreCreate: sound('We make one short word from two words.'),
    dragTheLetter: sound('Drag the letters down.'),
    creclyCreateDo: sound('Some letters stay behind. A little sign takes their place.'),
    lookTheWords: sound('Look at the words!'),
    makeTheContraction: sound('Put the words together:'),
    nowSletHere: sound('Now click here.'),
    yinxiaoWarn: { sound: effect('wrong') },
    say: sound('Say it slowly:'),
    thisIsContraction: sound('This is the short word:'),
    wellDown: sound('Well done!'),
    youGotIt: sound('You got it!'),
    Oson: sound('Awesome!'),
    youCreateTheAction: sound('You made'),
    fillingAllTheBox: sound('Fill all the boxes.'),
    letsGo: sound("Click the arrow. Let's go!"),
  },
  pageImages: {
    wordBg: image('musicBg', 800, 600),
    blackBg: image('calmBg', 800, 600),
    blueBlock2: image('lightBluePanel', 285, 150),
    blueBlock1: image('lightBluePanel', 80, 150),
    blackSymbol: image('black apostrophe', 30, 40),
    yellowSymbol: image('orange apostrophe', 30, 40),
    voiceBg: image('whitePanel', 96, 230),
    voiceLine: image('blueLine', 60, 8),
    yellowBorder: image('yellowFrame', 96, 230),
    greenBlock: image('greenPanel', 96, 230),
    redBlock: image('redPanel', 96, 230),
    smallGreenPoint: image('greenPoint', 20, 20),
    smallRedPoint: image('redPoint', 20, 20),
    commitBtn: image('grayCheckBtn', 150, 62),
    commitBtnCurrent: image('greenCheckBtn', 150, 62),
    praise: { image: praise('Short and sweet!', 560, 320) },
  },
};
