import { readdirSync, rmSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';

const KEPT_MS = 24 * 3600 * 1000;

/** A build leaves the files of earlier ones for a day: pages that are open play on, and a new one always finds its first. */
export const clearOldBuilds = (): Plugin => {
  let folder: string;
  return {
    name: 'clear-old-builds',
    apply: 'build',
    configResolved({ root, build }) {
      folder = resolve(root, build.outDir);
    },
    writeBundle() {
      for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
        const file = join(entry.parentPath, entry.name);
        if (entry.isFile() && Date.now() - statSync(file).mtimeMs > KEPT_MS) rmSync(file);
      }
    },
  };
};
