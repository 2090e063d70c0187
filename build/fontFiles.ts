import { basename } from 'node:path';
import type { Plugin } from 'vite';

const font = /data:font\/(woff2?)[^,]*,([\w+/=]+)/g;
/** Vant names a copy on somebody's server, for browsers that can't read the font. */
const copy = /,\s*url\(\/\/[^)]*\)\s*format\("woff"\)/g;

/**
 * Moves fonts that lie inside styles (Vant's icons do) into files of their own. So the first page does not
 * wait for them, and a browser fetches them when it draws the first icon.
 */
export const fontFiles = (): Plugin => ({
  name: 'font-files',
  apply: 'build',
  generateBundle(_, bundle) {
    for (const file of Object.values(bundle)) {
      if (file.type !== 'asset' || !file.fileName.endsWith('.css')) continue;
      const styles = String(file.source).replace(copy, '');
      file.source = styles.replace(font, (_, type: string, data: string) => {
        const source = Buffer.from(data, 'base64');
        return basename(this.getFileName(this.emitFile({ type: 'asset', name: `icons.${type}`, source })));
      });
    }
  },
});
