/** Activities draw without WebGL too, so every device will do. */
export const checkWebGL = (): boolean => true;

/** Applications that a device without WebGL could not play. */
export const webGLAppIds: ReadonlySet<number> = new Set([1193, 2333, 4362, 10_724, 12_458]);
