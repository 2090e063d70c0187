/*
 * Gives a module that imports from 'vant' by name the matching style imports, appended after its
 * own code. Component names become folder names through `kebab`, functions go through a table, and
 * one Set collects both, so two functions that share a folder add it once.
 */
import type { Plugin } from 'vite';

/**
 * `\B` spares the first letter, so NavBar becomes nav-bar.
 */
const kebab = (name: string) => name.replace(/\B[A-Z]/g, (letter) => `-${letter}`).toLowerCase();
const functions: Record<string, string> = {
  showToast: 'toast',
  showLoadingToast: 'toast',
  showDialog: 'dialog',
  showConfirmDialog: 'dialog',
  showImagePreview: 'image-preview',
};

/** Adds the styles of each Vant part beside its import by name. Comes after the Vue plugin. */
export const vantStyles = (): Plugin => ({
  name: 'vant-styles',
  transform(code, id) {
    if (id.includes('node_modules') || !code.includes('vant')) return;
    const parts = new Set<string>();
    for (const [, names] of code.matchAll(/import\s*\{([^}]*)\}\s*from\s*['"]vant['"]/g))
      for (const entry of names.split(',')) {
        const name = entry.trim().split(/\s+as\s+/)[0];
        // Lower-case names that the table lacks add nothing.
        if (functions[name]) parts.add(functions[name]);
        else if (/^[A-Z]/.test(name)) parts.add(kebab(name));
      }
    if (!parts.size) return;
    const styles = [...parts].map((part) => `import 'vant/es/${part}/style/index.mjs';`);
    return { code: `${code}\n${styles.join('\n')}`, map: null };
  },
});
