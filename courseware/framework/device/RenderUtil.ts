const KEY = 'renderType2.0';
const NEEDED = ['EXT_texture_filter_anisotropic'];
/** Part of the second version of WebGL, which doesn't list them. */
const NEEDED_OF_THE_FIRST = ['OES_texture_half_float', 'OES_texture_half_float_linear', ...NEEDED];

/**
 * Whether an activity is drawn on a plain canvas, or with WebGL where there is one. The first activity that a device
 * starts finds the answer with its own drawing context; it is kept.
 */
export const RenderUtil = {
  getRender(requested: 'canvas' | 'auto' = 'auto'): 'canvas' | 'auto' {
    return requested === 'canvas' || parseInt(localStorage.getItem(KEY) ?? '') === 1 ? 'canvas' : 'auto';
  },

  /** False for a weak device: it draws faster on a plain canvas. Null: it has no WebGL. */
  serves(context: Pick<WebGLRenderingContext, 'getSupportedExtensions'> | null): boolean {
    if (localStorage.getItem(KEY) || /Windows/.test(navigator.userAgent)) return true;
    const extensions = context?.getSupportedExtensions();
    const needed = context instanceof WebGL2RenderingContext ? NEEDED : NEEDED_OF_THE_FIRST;
    const isWeak = extensions ? needed.some((name) => !extensions.includes(name)) : false;
    localStorage.setItem(KEY, isWeak ? '1' : '0');
    return !isWeak;
  },
};
