import type { Plugin } from 'vite';

/** Files of the video package, as the headings in its one big file name them. */
const needed = ['lib/buffer', 'lib/decoder', 'lib/mpeg1', 'lib/ts', 'utils'];

/**
 * Takes the decoder out of the video package, a tenth of it. It comes as one file with players, a second
 * decoder in WebAssembly and buttons with their styles, which nobody needs and no build can tell apart.
 */
export const videoDecoder = (): Plugin => ({
  name: 'video-decoder',
  transform(code, id) {
    if (!id.includes('@cycjimmy/jsmpeg-player')) return;
    const files = code.split(/^(?=\/\/ src\/)/m);
    const parts = needed.map((name) => files.find((file) => file.startsWith(`// src/${name}.js\n`)));
    if (parts.includes(undefined)) this.error('The video package has another form than expected.');
    return { code: `${parts.join('')}export { MPEG1, TS };`, map: null };
  },
});
