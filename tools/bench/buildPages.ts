import { build } from 'vite';
import config from '../../vite.config.ts';
import { generate } from '../gen.ts';

const OUT = '.cache/bench';

/** Builds the game, its samples and the pages of `bench/` into one folder, each by itself: they share no code. */
export async function buildPages() {
  await generate();
  const outDir = `${process.cwd()}/${OUT}`;
  await build({ logLevel: 'error', build: { outDir, emptyOutDir: true } });
  const others = { outDir, emptyOutDir: false, copyPublicDir: false };
  await build({ logLevel: 'error', build: { ...others, rolldownOptions: { input: 'play.html' } } });
  for (const page of ['empty', 'list', 'tables']) {
    const input = `bench/${page}.html`;
    const { resolve } = config;
    await build({
      configFile: false,
      root: 'bench',
      resolve,
      logLevel: 'error',
      build: { ...others, rolldownOptions: { input } },
    });
  }
  return outDir;
}
