import type { Plugin } from 'vite';

/** What PixiJS would fetch by itself, which `stage/renderer.ts` forbids, and its reader of atlases; the stage has its own. */
const unused = /\/pixi\.js\/lib\/(environment-\w+\/\w+All|spritesheet\/init)\.mjs$/;

/** Leaves out parts of PixiJS that come with it though nothing here uses them. */
export const pixiParts = (): Plugin => ({
  name: 'pixi-parts',
  apply: 'build',
  load: (id) => (unused.test(id) ? 'export {};' : undefined),
});
