import sharp from 'sharp';
import { iconPng } from './icons.ts';
import type { Made } from './lib/made.ts';
import { rasterise } from './lib/raster.ts';
import { image, svg } from './lib/svg.ts';
import { logo } from './login/logo.ts';

/** Hosts and home screens ask for PNG. */
const smallPng = async (picture: Made) =>
  sharp(await picture.bytes())
    .png({ palette: true, quality: 95 })
    .toBuffer();

/** The app's sign: the star of the logo on its coral ground. Phones cut whole squares to the shape of their own icons. */
function appIcon(size: number, corner = 44) {
  const star = image(iconPng('glowing-star', 256));
  const art = `<rect width="192" height="192" rx="${corner}" fill="#A23420"/><rect width="192" height="184" rx="${corner}" fill="#F7694A"/>
    <path d="M12 70C14 34 34 12 66 12h60c32 0 52 22 54 58-12-20-32-30-58-30H70c-26 0-46 10-58 30Z" fill="#fff" opacity=".28"/>
    ${star(96, 92, 148)}`;
  return smallPng(rasterise(svg([0, 0, 192, 192], art), size));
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
export async function pageFiles(): Promise<[name: string, content: Buffer][]> {
  return [
    ['favicon.png', await appIcon(48)],
    ['icon-192.png', await appIcon(192)],
    ['icon-512.png', await appIcon(512)],
    ['icon-square.png', await appIcon(512, 0)],
    ['game.webmanifest', Buffer.from(JSON.stringify(HOME_SCREEN))],
    ['logo.png', await smallPng(rasterise(svg([75, 84, 600, 302], logo()), 900))],
  ];
}
