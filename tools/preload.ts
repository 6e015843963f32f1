import { readFileSync } from 'node:fs';
import type { HtmlTagDescriptor, Plugin } from 'vite';
import type { AtlasFiles } from '../src/qj/engine/Atlas.ts';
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

/** Decoding takes as long as loading, and needs none of the game's code: see the engine's Atlas. */
const decodeEarly = (pictures: string[]): HtmlTagDescriptor => ({
  tag: 'script',
  children: `earlyPictures = {};
for (const url of ${JSON.stringify(pictures)})
  (earlyPictures[url] = fetch(url).then(reply => reply.blob()).then(createImageBitmap)).catch(() => {});`,
  injectTo: 'head-prepend',
});

/** The files of the first screen start with the page, instead of one after another when its code asks for them. */
export const preloadFirstScreen = (): Plugin => ({
  name: 'preload-first-screen',
  apply: 'build',
  transformIndexHtml() {
    const manifest = json('res/manifest.json');
    const sheets: AtlasFiles[] = ATLASES.map(name => manifest.atlases[name]);
    const pictures = sheets.map(([, picture]) => picture);
    const data = ['res/manifest.json', ...sheets.map(([file]) => file)];
    return [
      decodeEarly(pictures),
      link(stamped(manifest.files, FONT), 'font'),
      ...data.map(file => link(file, 'fetch')),
    ];
  },
});
