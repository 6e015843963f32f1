import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export default defineConfig({
  base: './',
  publicDir: 'gen/public',
  resolve: { alias: { '@': here('src'), '@gen': here('gen'), '@server': here('server') } },
  build: { target: 'es2022', outDir: 'dist', chunkSizeWarningLimit: 1500, assetsInlineLimit: 0 },
  test: { include: ['{src,server,tools,art}/**/*.test.ts'], testTimeout: 15000 },
});
