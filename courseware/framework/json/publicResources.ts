import { picture } from '../media';

/**
 * The size is part of the id, so changing it here gives all these buttons new ids.
 */
const button = (name: string) => picture(name, 80, 80);
/**
 * `whitepoint` is 16 × 16 and `whitePoint` 20 × 20: keys that differ by one capital, with
 * different ids.
 */
const point = (name: string) => picture(name, 16, 16);
/**
 * Keycaps are 63 high and square unless a width is given, as the 340 of the space bar.
 */
const key = (name: string, width = 63) => picture(name, width, 63);
/**
 * The looks of the record button share one size, so that changing the picture doesn't change the
 * button's extent.
 */
const record = (name: string) => picture(name, 172, 66);

/** Pictures of the interface that every activity finds in its cache, by their key. */
export const publicResources: { images: Record<string, string>; audios?: Record<string, string> } = {
  images: {
    toolbarIconExit: button('nextBtn'), // it ends the activity, and the child goes on to the next one
    toolbarIconExitFlasher: button('nextBtnLight'),
    toolbarIconNext: button('nextBtn'),
    toolbarIconNextFlasher: button('nextBtnLight'),
    toolbarIconReplay: button('replayBtn'),
    toolbarIconReplayFlasher: button('replayBtnLight'),
    toolbarIconPause: button('pauseBtn'),
    toolbarIconPauseFlasher: button('pauseBtnLight'),
    toolbarIconVoice: button('voiceBtn'),
    toolbarIconVoiceFlasher: button('voiceBtnLight'),
    toolbarLeftHandle: picture('toolbarPanel', 460, 94),
    toolbarRightHandle: 'toolbarRightHandle',
    toolbarBg: picture('toolbarPanel', 460, 94),

    redpoint: point('redPoint'),
    greenpoint: point('greenPoint'),
    yellowpoint: point('yellowPoint'),
    whitepoint: point('whitePoint'),
    whitePoint: picture('whitePoint', 20, 20),
    greenPoint: picture('greenPoint', 20, 20),
    ringPoint: picture('bluePoint', 20, 20),
    normalPoint: point('grayPoint'),
    currentPoint: point('bluePoint'),
    completePoint: point('greenPoint'),
    currentBtn: picture('bluePoint', 30, 30),
    finishedBtn: picture('greenPoint', 30, 30),
    normalBtn: picture('whitePoint', 30, 30),
    leftBtn: picture('leftBtn', 60, 60),
    leftBtnDisable: picture('leftBtnDisable', 60, 60),
    rightBtn: picture('rightBtn', 60, 60),
    rightBtnDisable: picture('rightBtnDisable', 60, 60),

    pauseRight: picture('leftArrow', 22, 26, '53c584377bdb9c7bfe4c0bd61106994d'),
    pauseLeft: picture('rightArrow', 18, 20, 'f21fae72bb5f0ae1a8ad60162b49e59c'),
    continueBtn: picture('greenPlayBtn', 206, 48, '529e1fd916bed09fb5aff6242d2c04cb'),
    exitBtn: picture('exitBtn', 112, 48, '39fb6465ddeec6224ee52e959999d9ec'),

    keyboradMainBg: picture('boardKeycap', 750, 260),
    keyboradBg: key('keycap'),
    keyboraHoverdBg: key('keycapLight'),
    spaceBg: key('spaceKeycap', 340),
    spaceHoverBg: key('spaceKeycapLight', 340),
    keyUp: picture('upGlyph', 36, 36),
    keyDown: picture('downGlyph', 36, 36),
    keyLeft: picture('leftGlyph', 36, 36),
    keyRight: picture('rightGlyph', 36, 36),

    recordDefault: record('recordBtnDisable'),
    recordNormal: record('recordBtn'),
    recordPress: record('recordBtnDown'),
    recordLight: record('recordBtnLight'),
    recordPlay: record('playBtn'),
    outerWave: picture('blueBar', 280, 70),
    innerWave: picture('yellowBar', 232, 52),

    iosMasker: picture('playBg', 800, 600),
  },
};
