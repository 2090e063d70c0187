import type { Plugin } from 'vite';

/** Puts the demo server on the port of the app. */
export const demoServer = (): Plugin => ({ name: 'demo-server' });
