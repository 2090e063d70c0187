/** Where an event comes from. */
export const ModuleEnum = {
  SOUND_PLAYER: Symbol.for('soundPlayer'),
  VIDEO_PLAYER: Symbol.for('videoPlayer'),
  TOOLBAR: Symbol.for('toolbar'),
  PAGE: Symbol.for('page'),
  ANIMATION: Symbol.for('animation'),
  ANIMATION_STEP: Symbol.for('animationStep'),
  PAGE_BTN: Symbol.for('pageBtn'),
  GAME: Symbol.for('game'),
} as const;
