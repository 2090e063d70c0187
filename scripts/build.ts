import { build } from 'vite';

/** Writes the whole app to `dist/`: static files for any web server. */
export default () => build();
