const FONT = 'Century Gothic';

/**
 * Names that the engine, its widgets and the activities share. The states are global symbols: the same
 * name gives the same symbol everywhere.
 */
export const Constant = {
  FINISH: Symbol.for('finish'),
  CURRENT: Symbol.for('current'),
  NORMAL: Symbol.for('normal'),
  START: Symbol.for('start'),
  PAUSE: Symbol.for('pause'),
  STOP: Symbol.for('stop'),
  PLAY: Symbol.for('play'),
  OVER: Symbol.for('over'),
  CORRECT: Symbol.for('correct'),
  WRONG: Symbol.for('wrong'),
  RIGHT: Symbol.for('right'),
  ENABLE: Symbol.for('enable'),
  DISABLE: Symbol.for('disable'),
  OPEN: Symbol.for('open'),
  CLOSE: Symbol.for('close'),
  END: Symbol.for('end'),
  TIME_OUT: Symbol.for('timeOut'),
  ADD_SCORE: Symbol.for('addScore'),
  FULL_SCORE: Symbol.for('fullScore'),
  DESTROY: Symbol.for('destroy'),

  DEFAULT_FONT: FONT,
  DEFAULT_FONT_12: `12px ${FONT}`,
  DEFAULT_FONT_16: `16px ${FONT}`,
  DEFAULT_FONT_18: `18px ${FONT}`,
  DEFAULT_FONT_20: `20px ${FONT}`,
  DEFAULT_FONT_22: `22px ${FONT}`,
  DEFAULT_FONT_24: `24px ${FONT}`,
  DEFAULT_FONT_32: `32px ${FONT}`,
  DEFAULT_FONT_34: `34px ${FONT}`,
  DEFAULT_FONT_42: `42px ${FONT}`,
  DEFAULT_FONT_46: `46px ${FONT}`,
  DEFAULT_FONT_58: `58px ${FONT}`,

  SOUND: 'sound',
  SOUNDS: 'sounds',
  VIDEO: 'video',
  VIDEOS: 'videos',
  IMAGE: 'image',
  IMAGES: 'images',
  JSON: 'json',
  JSONS: 'jsons',
  XML: 'xml',
  XMLS: 'xmls',
  SOUND_OBJ: 'soundobj',
  IMAGE_OBJ: 'imageobj',

  /** Key under which the video player that started last watches its loading on `logicLoop`. */
  VIDEO_PLAY: Symbol('videoPlay'),
  /** Canvas videos have a smaller picture on mobile devices; this brings them to full size. */
  VIDEO_SCALE: 2.5,

  EXITDIALOG: 'exitDialog',
  EXITBORDER: 'exitBorder',
} as const;
