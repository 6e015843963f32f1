import { readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { HtmlTagDescriptor, Plugin } from 'vite';

const PUBLIC = 'gen/public/';
const ATLASES = ['kit', 'login', 'sky'];
const FONT = 'font/hky.woff2';

const json = (file: string) => JSON.parse(readFileSync(PUBLIC + file, 'utf8'));

const link = (href: string, as: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel: 'preload', as, href, crossorigin: '' },
  injectTo: 'head',
});

/** The files of the first screen start with the page, instead of one after another when its code asks for them. */
export const preloadFirstScreen = (): Plugin => ({
  name: 'preload-first-screen',
  apply: 'build',
  transformIndexHtml() {
    const manifest = json('res/manifest.json');
    const sheets: string[] = ATLASES.flatMap(name => manifest.atlases[name].files);
    const pictures = sheets.map(file => `${dirname(file)}/${json(file).meta.image}`);
    const fetched = ['res/manifest.json', ...sheets, ...pictures];
    return [link(manifest.files[FONT], 'font'), ...fetched.map(file => link(file, 'fetch'))];
  },
});
