import { readFileSync } from 'node:fs';
import type { HtmlTagDescriptor, Plugin } from 'vite';
import { stamped } from '../src/qj/engine/fileTags.ts';

const PUBLIC = 'gen/public/';
const ATLASES = ['start', 'login', 'sky'];
const FONT = 'font/hky.woff2';

const json = (file: string) => JSON.parse(readFileSync(PUBLIC + file, 'utf8'));

const link = (href: string, as: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel: 'preload', as, href, crossorigin: '' },
  injectTo: 'head',
});

/** Device pixels across: with fewer the stage shows about one for each of the design's 750. */
const FEW_PIXELS = 790;

/** Decoding takes as long as loading, and needs none of the game's code: see the engine's Atlas. */
const loadEarly = (atlases: string[]): HtmlTagDescriptor => ({
  tag: 'script',
  children: `atlasFolder = Math.min(screen.width, screen.height) * devicePixelRatio < ${FEW_PIXELS} ? 'res/atlas/small/' : 'res/atlas/';
early = {};
const begin = (file, read) => (early[atlasFolder + file] = fetch(atlasFolder + file).then(read)).catch(() => {});
for (const name of ${JSON.stringify(atlases)}) {
  begin(name + '.json', reply => reply.json());
  begin(name + '.webp', reply => reply.blob().then(createImageBitmap));
}`,
  injectTo: 'head-prepend',
});

/** The files of the first screen start with the page, instead of one after another when its code asks for them. */
export const preloadFirstScreen = (): Plugin => ({
  name: 'preload-first-screen',
  apply: 'build',
  transformIndexHtml() {
    const manifest = json('res/manifest.json');
    return [
      loadEarly(ATLASES.map(name => manifest.atlases[name])),
      link(stamped(manifest.files, FONT), 'font'),
      link('res/manifest.json', 'fetch'),
    ];
  },
});
