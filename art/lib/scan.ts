import { existsSync, readdirSync, readFileSync } from 'node:fs';

/** What the game's own files ask of the art. */
export interface Wants {
  /** Skin or picture path, and the files that name it. */
  skins: Map<string, string[]>;
  /** Fluent Emoji names in the `icon` columns of the tables, and the tables. */
  itemIcons: Map<string, string[]>;
  /** All text, for the characters that the fonts must have. */
  text: string;
}

const SKIN_PROP = /"?\b(?:\w+S|s)kin"?\s*[:=]\s*["']([\w./-]+)["']/g;
const SKIN_PATH = /["'`]((?:icon|folk|shop|city|login|ui\/item|ui\/head)\/[\w./-]+)["'`]/g;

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

export function scan(): Wants {
  const wants: Wants = { skins: new Map(), itemIcons: new Map(), text: '' };
  for (const file of [...filesBelow('ui', '.scene'), ...filesBelow('src', '.ts')]) {
    const source = readFileSync(file, 'utf8');
    wants.text += source;
    for (const pattern of [SKIN_PROP, SKIN_PATH]) {
      for (const [, skin] of source.matchAll(pattern)) note(wants.skins, skin!, file);
    }
  }
  for (const file of filesBelow('ref', '.json')) {
    const source = readFileSync(file, 'utf8');
    wants.text += source;
    const { columns, rows }: { columns?: string[]; rows: unknown[][] } = JSON.parse(source);
    const column = columns?.indexOf('icon') ?? -1;
    if (column < 0) continue;
    for (const row of rows)
      if (typeof row[column] === 'string' && row[column]) note(wants.itemIcons, row[column], file);
  }
  return wants;
}

/** The feature that a file belongs to; what several share is `common`. */
export function featureOf(file: string) {
  const feature = file.match(/^(?:ui|src\/game\/view)\/([^/]+)\//)?.[1];
  return feature && feature !== 'prefab' ? feature : 'common';
}
