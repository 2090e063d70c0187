const KEY = 'renderType2.0';
const NEEDED = ['OES_texture_half_float', 'OES_texture_half_float_linear', 'EXT_texture_filter_anisotropic'];

export const RenderUtil = {
  /**
   * Whether an activity is drawn on a plain canvas, or with WebGL where there is one. The answer is found
   * once for each device and kept.
   */
  getRender(requested: 'canvas' | 'auto' = 'auto'): 'canvas' | 'auto' {
    if (requested === 'canvas') return 'canvas';
    const stored = localStorage.getItem(KEY);
    if (stored) return parseInt(stored) === 1 ? 'canvas' : 'auto';
    if (/Windows/.test(navigator.userAgent)) return 'auto';

    const extensions = supportedExtensions();
    const isWeak = extensions !== undefined && NEEDED.some((name) => !extensions.includes(name));
    localStorage.setItem(KEY, isWeak ? '1' : '0');
    return isWeak ? 'canvas' : 'auto';
  },
};

/** Nothing without WebGL. */
function supportedExtensions() {
  const gl = document.createElement('canvas').getContext('webgl');
  const extensions = gl?.getSupportedExtensions() ?? undefined;
  gl?.getExtension('WEBGL_lose_context')?.loseContext(); // a page has only a few contexts
  return extensions;
}
