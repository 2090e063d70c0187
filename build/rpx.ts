import type { Plugin } from 'postcss';

/** Writes `24rpx` as a length that grows with the window: 750 of them span it (`--rpx` in `shell/style.css`). */
export const rpx = (): Plugin => ({
  postcssPlugin: 'rpx',
  Declaration(declaration) {
    if (declaration.value.includes('rpx'))
      declaration.value = declaration.value.replace(/(-?\d*\.?\d+)rpx\b/g, 'calc($1 * var(--rpx))');
  },
});
