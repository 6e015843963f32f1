import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { columnOf } from './table.ts';

/** What the game's own files ask of the art. */
export interface Wants {
  /** Skin or picture path, and the files that name it. */
  skins: Map<string, string[]>;
  /** How wide a layout shows a skin at most. */
  widths: Map<string, number>;
  /** Fluent Emoji names in the `icon` columns of the tables, and the cells. */
  itemIcons: Map<string, string[]>;
  /** All text, for the characters that the fonts must have. */
  text: string;
  /** What stands on the login screen. */
  firstText: string;
  /** What its player agrees to, all of it in the face for running text. */
  legalText: string;
}

const SKIN_PROP = /"?\b(?:\w+S|s)kin"?\s*[:=]\s*["']([\w./-]+)["']/g;
const SKIN_WIDTH = /"skin": "([\w./-]+)"[^{}]*?"width": (\d+)/g;
const SKIN_PATH = /["'`]((?:icon|folk|shop|city|login|furniture)\/[\w-]+|ui\/[\w/-]+\.png)["'`]/g;

/** The skins that a layout or a source file names. */
export const skinsIn = (source: string) =>
  [SKIN_PROP, SKIN_PATH].flatMap(pattern => [...source.matchAll(pattern)].map(([, skin]) => skin!));

function filesBelow(folder: string, ending: string) {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith(ending) && !file.endsWith('.test.ts'))
    .sort()
    .map(file => `${folder}/${file.replaceAll('\\', '/')}`);
}

function note(wants: Map<string, string[]>, name: string, file: string) {
  const files = wants.get(name) ?? [];
  if (!files.includes(file)) files.push(file);
  wants.set(name, files);
}

/** Tables name emoji (`gem-stone`) or what a feature draws, by number (`7-2`) or with its folder (`dress/12`). */
const isEmoji = (icon: string | number): icon is string => /^(?=.*[a-z])[\w-]+$/.test(`${icon}`);

const read = (file: string) => readFileSync(file, 'utf8');

function firstText() {
  const code = [...filesBelow('src/login', '.ts'), ...filesBelow('src/game/view/login', '.ts')].map(read).join('');
  const named = new Set([...code.matchAll(/Language\.(\w+)/g)].map(([, key]) => key));
  const words = read('src/data/Language.ts')
    .split('\n')
    .filter(line => named.has(line.trim().split(':')[0]!));
  const others = [...filesBelow('ui/login', '.scene'), 'server/engine/GameServers.ts'];
  return [code, ...words, ...others.map(read)].join('');
}

export function scan(): Wants {
  const legalText = filesBelow('ref/legal', '.txt').map(read).join('');
  const wants: Wants = {
    skins: new Map(),
    widths: new Map(),
    itemIcons: new Map(),
    text: legalText,
    firstText: firstText(),
    legalText,
  };
  for (const file of [
    ...filesBelow('ui', '.scene'),
    ...filesBelow('src', '.ts'),
    ...filesBelow('server/calendar', '.ts'),
  ]) {
    const source = read(file);
    wants.text += source;
    for (const skin of skinsIn(source)) note(wants.skins, skin, file);
    for (const [, skin, width] of source.matchAll(SKIN_WIDTH)) {
      wants.widths.set(skin!, Math.max(Number(width), wants.widths.get(skin!) ?? 0));
    }
  }
  // What the practice server says is read on screen, too.
  for (const file of [
    ...filesBelow('ref', '.gen.ts'),
    ...filesBelow('ref/soulmates', '.txt'),
    ...filesBelow('ref/story', '.txt'),
    ...filesBelow('server', '.ts'),
    ...filesBelow('server/words', '.tsv'),
    'art/people/wardrobe.json',
  ])
    wants.text += read(file);
  for (const file of filesBelow('ref', '.json')) wants.text += read(file);
  for (const [at, icon] of columnOf('icon')) {
    if (isEmoji(icon)) note(wants.itemIcons, icon, at);
    else if (String(icon).includes('/')) note(wants.skins, `ui/item/${icon}.png`, at);
  }
  return wants;
}

/** The feature that a file belongs to; what several share is `common`. */
export function featureOf(file: string) {
  const feature = file.match(/^(?:ui|src\/game\/view)\/([^/]+)\//)?.[1];
  return feature && feature !== 'prefab' ? feature : 'common';
}
