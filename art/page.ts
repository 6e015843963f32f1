import sharp from 'sharp';
import type { Made } from './lib/made.ts';
import { drawing } from './lib/paint.ts';
import { rasterise } from './lib/raster.ts';
import { LOGO, logo } from './login/logo.ts';
import { portrait } from './login/portrait.ts';

/** Hosts and home screens ask for PNG. */
const smallPng = async (picture: Made, width: number) =>
  sharp(await picture.bytes())
    .resize(width)
    .png({ palette: true, quality: 95 })
    .toBuffer();

/** Drawn small, eyes and pearls would fray. */
const SHARP = 768;

/** The app's sign: the heroine before the light of a lantern. Phones cut whole squares to the shape of their own icons. */
function appIcon(size: number, corner = 44) {
  const art = `<clipPath id="app"><rect width="192" height="192" rx="${corner}"/></clipPath><g clip-path="url(#app)">${portrait()}</g>`;
  return smallPng(rasterise(drawing(art, [0, 0, 192, 192]), SHARP), size);
}

/** How the game stands on a phone's home screen, and opens from there. */
const HOME_SCREEN = {
  name: '星光小城',
  short_name: '星光小城',
  lang: 'zh-CN',
  start_url: './',
  display: 'standalone',
  orientation: 'portrait',
  background_color: '#000000',
  theme_color: '#000000',
  icons: [
    { src: 'icon-192.png', sizes: '192x192', type: 'image/png' },
    { src: 'icon-512.png', sizes: '512x512', type: 'image/png' },
    { src: 'icon-square.png', sizes: '512x512', type: 'image/png', purpose: 'maskable' },
  ],
};

/** What the page needs before the game runs; the names never change. */
export function pageFiles(): Promise<[name: string, content: Buffer][]> {
  const files = {
    'favicon.png': appIcon(48),
    'icon-192.png': appIcon(192),
    'icon-512.png': appIcon(512),
    'icon-square.png': appIcon(512, 0),
    'game.webmanifest': Buffer.from(JSON.stringify(HOME_SCREEN)),
    'logo.png': smallPng(rasterise(drawing(logo(), LOGO), 750), 750),
  };
  return Promise.all(Object.entries(files).map(async ([name, content]) => [name, await content] as const));
}
