import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { TARGET } from './tools/browsers.ts';
import { chunks } from './tools/chunks.ts';
import { clearOldBuilds } from './tools/oldBuilds.ts';
import { picturesWithCode } from './tools/picturesWithCode.ts';
import { preloadFirstScreen } from './tools/preload.ts';
import { testProjects } from './tools/testProjects.ts';

/**
 * Refused requests are silent where nobody handles them, see src/qj/net/Refusal.ts. A screen that was still being
 * loaded when the last test of a file ended is no fault, either.
 */
const SILENT = ['Refusal', 'EnvironmentTeardownError'];
const onUnhandledError = ({ name }: { name?: string }) => !SILENT.includes(name!);

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  base: './',
  publicDir: 'gen/public',
  plugins: [picturesWithCode(), chunks(), preloadFirstScreen(), clearOldBuilds()],
  resolve: { alias: { '@': here('src'), '@gen': here('gen'), '@server': here('server') } },
  build: {
    target: TARGET,
    outDir: 'dist',
    emptyOutDir: false,
    chunkSizeWarningLimit: 1500,
    assetsInlineLimit: 0,
    // Models import screens when they are needed, so that they also run without any.
    rolldownOptions: { checks: { ineffectiveDynamicImport: false } },
  },
  test: {
    projects: [...testProjects],
    setupFiles: ['tools/dice.ts', 'tools/patience.ts'],
    testTimeout: 60_000,
    expect: { poll: { timeout: 20_000 } },
    onUnhandledError,
  },
});
