import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { genFonts } from './fonts.ts';
import { iconPictures } from './icons.ts';
import { packAtlas } from './lib/atlas.ts';
import { hashOf, tidyCache } from './lib/cache.ts';
import { filesOf, isThere, Output } from './lib/output.ts';
import type { SkinPicture, Slice } from './lib/picture.ts';
import { scan, type Wants } from './lib/scan.ts';
import { hashOfTables, tablesUsed } from './lib/table.ts';
import { together } from './lib/together.ts';
import { nameSingles } from './names.ts';
import { pagePictures } from './page.ts';
import { allPictures } from './pictures.ts';

const INDEX = 'gen/art.json';
const FILES = 'res/art.files.json';

/** What the running game and the layout builder know of the art. */
export interface ArtIndex {
  stamp: string;
  /** What the drawings themselves follow from. */
  drawings: string;
  /** The config tables that pictures follow from. */
  tables: string[];
  atlases: Record<string, { files: string[] }>;
  skins: Record<string, { atlas: string; w: number; h: number; slice?: Slice }>;
}

/**
 * Makes the fonts and the atlases, and names all other pictures, unless nothing they follow from has changed. These are
 * drawn by `genPictures`, or when somebody wants to see them.
 */
export async function genArt() {
  const wants = scan();
  const [index] = await Promise.all([nameAll(wants), genFonts(wants)]);
  if (index) writeFileSync(INDEX, JSON.stringify(index));
}

async function nameAll(wants: Wants): Promise<ArtIndex | undefined> {
  const last: Partial<ArtIndex> = existsSync(INDEX) && isThere(FILES) ? JSON.parse(readFileSync(INDEX, 'utf8')) : {};
  const drawings = stampOfDrawings(last.tables ?? []);
  const icons = iconPictures(wants).map(({ name, atlas }) => [name, atlas]);
  const stamp = hashOf(JSON.stringify([wantedNames(wants), icons]));
  const isSame = last.drawings === drawings;
  if (isSame && last.stamp === stamp) return;

  const { skins, singles } = await allPictures(wants);
  refuseUnknown(wants, new Set([...skins.map(({ name }) => name), ...singles.keys()]));

  const out = new Output(['atlas', 'ui']);
  // Where only another icon is wanted, all large pictures are as they were.
  const known = isSame ? filesOf('art') : {};
  const unnamed = [...singles.keys()].filter(path => !known[path]);
  const [atlases, named] = await Promise.all([packAll(skins, out), nameSingles(singles, unnamed)]);
  const files = Object.fromEntries([
    ...[...singles.keys()].filter(path => known[path]).map(path => [path, out.keep(known[path]!)]),
    ...named.keys.map(([path, key]) => [path, out.name(path, key)]),
  ]);
  for (const licence of ['fonts', 'fluent-emoji']) {
    out.put(`licences/${licence}.txt`, readFileSync(new URL(`licences/${licence}.txt`, import.meta.url)));
  }
  for (const [name, png] of await pagePictures()) out.put(name, png);
  out.finish('art', files);
  tidyCache();
  const tables = [...new Set([...(isSame ? last.tables! : []), ...tablesUsed(), ...named.tables])];
  return {
    stamp,
    drawings: stampOfDrawings(tables),
    tables,
    atlases,
    skins: Object.fromEntries(
      skins.map(({ name, atlas, width: w, height: h, slice }) => [name, { atlas, w, h, slice }]),
    ),
  };
}

const wantedNames = ({ skins, itemIcons }: Wants) => [[...skins.keys()], [...itemIcons.keys()]];

function stampOfDrawings(tables: string[]) {
  const own = readdirSync(import.meta.dirname, { recursive: true, withFileTypes: true, encoding: 'utf8' })
    .filter(entry => entry.isFile())
    .map(entry => `${entry.parentPath}/${entry.name}`)
    .sort();
  return hashOf(hashOfTables(tables), ...[...own, 'package-lock.json'].map(file => readFileSync(file)));
}

/** The engine's own skin for plain areas. */
const PLAIN = 'white';

function refuseUnknown({ skins }: Wants, known: Set<string>) {
  const faults = [...skins]
    .filter(([name]) => name !== PLAIN && !known.has(name))
    .map(([name, at]) => `${at.join(', ')}: no skin "${name}"`);
  if (faults.length) throw new Error(faults.join('\n'));
}

async function packAll(pictures: SkinPicture[], out: Output) {
  const groups = new Map<string, SkinPicture[]>();
  for (const picture of pictures) groups.set(picture.atlas, [...(groups.get(picture.atlas) ?? []), picture]);
  const packed = await together(
    [...groups].map(async ([atlas, members]): Promise<[string, { files: string[] }]> => {
      const pages = await packAtlas(atlas, members);
      for (const { image, png } of pages) out.put(`res/atlas/${image}`, png);
      return [atlas, { files: pages.map(({ json }, index) => out.add(`atlas/${atlas}-${index}.json`, json)) }];
    }),
  );
  return Object.fromEntries(packed);
}
