import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { genFonts } from './fonts.ts';
import { iconPictures } from './icons.ts';
import { hashOf, tidyCache } from './lib/cache.ts';
import { filesOf, isThere, Output, writeWhole } from './lib/output.ts';
import type { SinglePicture, Slice } from './lib/picture.ts';
import { scan, type Wants } from './lib/scan.ts';
import { hashOfTables, tablesUsed } from './lib/table.ts';
import { together } from './lib/together.ts';
import { pageFiles } from './page.ts';
import { keysOf } from './pictureKeys.ts';
import { allPictures } from './pictures.ts';
import { FIRST } from './wanted.ts';

const INDEX = 'gen/art.json';
const FILES = 'res/art.files.json';

/** What the running game and the layout builder know of the art. */
export interface ArtIndex {
  stamp: string;
  /** What the drawings themselves follow from. */
  drawings: string;
  /** The config tables that pictures follow from. */
  tables: string[];
  skins: Record<string, { atlas: string; w: number; h: number; slice?: Slice }>;
}

/**
 * Makes the fonts and what the first screens show, and names all other pictures, unless nothing they follow from has
 * changed. These are drawn by `genPictures`, or when somebody wants to see them.
 */
export async function genArt() {
  const wants = scan();
  const [index] = await Promise.all([nameAll(wants), genFonts(wants)]);
  if (index) writeWhole(INDEX, JSON.stringify(index));
}

async function nameAll(wants: Wants): Promise<ArtIndex | undefined> {
  const last: Partial<ArtIndex> = existsSync(INDEX) && isThere(FILES) ? JSON.parse(readFileSync(INDEX, 'utf8')) : {};
  const drawings = stampOfDrawings(last.tables ?? []);
  const icons = iconPictures(wants).map(({ name, atlas, grows }) => [name, atlas, grows]);
  const stamp = hashOf(JSON.stringify([wantedNames(wants), icons]));
  const isSame = last.drawings === drawings;
  if (isSame && last.stamp === stamp) return;

  const { skins, files } = await allPictures(wants);
  refuseUnknown(wants, new Set([...skins.map(({ name }) => name), ...files.keys()]));

  const out = new Output(['atlas', 'ui', 'letters']);
  // Where only another icon is wanted, all large pictures are as they were.
  const known = isSame
    ? Object.entries(filesOf('art')).filter(([path]) => !path.startsWith('atlas/') && files.has(path))
    : [];
  const kept = new Map(known);
  const unnamed = [...files.keys()].filter(path => !kept.has(path));
  const [{ keys, tables }, page] = await Promise.all([keysOf(files, unnamed), pageFiles(), drawFirst(files)]);
  const names = Object.fromEntries([
    ...known.map(([path, file]) => [path, out.keep(file)]),
    ...keys.map(([path, key]) => [path, out.name(path, key)]),
  ]);
  for (const path of FIRST) out.put(names[path], await files.get(path)!.draw().bytes());
  for (const licence of ['fonts', 'fluent-emoji']) {
    out.put(`licences/${licence}.txt`, readFileSync(new URL(`licences/${licence}.txt`, import.meta.url)));
  }
  for (const [name, content] of page) out.put(name, content);
  out.finish('art', names);
  tidyCache();
  const allTables = [...new Set([...(isSame ? last.tables! : []), ...tablesUsed(), ...tables])];
  return {
    stamp,
    drawings: stampOfDrawings(allTables),
    tables: allTables,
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

/** While the others are being named: then they are in the cache. */
const drawFirst = (files: Map<string, SinglePicture>) => together(FIRST.map(path => files.get(path)!.draw().bytes()));
