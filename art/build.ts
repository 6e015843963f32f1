import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { genFonts } from './fonts.ts';
import { iconPictures, itemIcons } from './icons.ts';
import { packAtlas } from './lib/atlas.ts';
import { hashOf, tidyCache } from './lib/cache.ts';
import { Output } from './lib/output.ts';
import type { Picture, SkinPicture, Slice } from './lib/picture.ts';
import { Progress } from './lib/progress.ts';
import { scan, type Wants } from './lib/scan.ts';
import { hashOfTables, tablesUsed } from './lib/table.ts';
import { together } from './lib/together.ts';
import { pagePictures } from './page.ts';

const INDEX = 'gen/art.json';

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

/** Draws and packs everything that the game shows, unless nothing it follows from has changed. */
export async function genArt() {
  const wants = scan();
  await genFonts(wants);
  const icons = iconPictures(wants);
  const last: Partial<ArtIndex> = existsSync(INDEX) ? JSON.parse(readFileSync(INDEX, 'utf8')) : {};
  const drawings = stampOfDrawings(last.tables ?? []);
  const stamp = hashOf(JSON.stringify([wantedNames(wants), icons.map(({ name, atlas }) => [name, atlas])]));
  if (last.drawings === drawings && last.stamp === stamp) return;

  const pictures = [...(await featurePictures()), ...icons, ...itemIcons(wants)];
  const skins = pictures.filter(picture => 'atlas' in picture);
  const singles = new Map(pictures.filter(picture => 'path' in picture).map(picture => [picture.path, picture]));
  refuseUnknown(wants, new Set([...skins.map(({ name }) => name), ...singles.keys()]));

  const out = new Output(['atlas', 'ui']);
  // Where only another icon is wanted, all large pictures are as they were.
  const known: Record<string, string> = last.drawings === drawings ? out.read('art') : {};
  const progress = new Progress('Drawing pictures', skins.length + singles.size);
  const [atlases, drawn] = await Promise.all([
    packAll(skins, out, progress),
    together(
      [...singles].map(async ([path, { draw }]) => {
        const file = known[path];
        return [path, file && out.keep(file) ? file : out.add(path, await progress.step(draw()))] as const;
      }),
    ),
  ]);
  for (const licence of ['fonts', 'fluent-emoji']) {
    out.put(`licences/${licence}.txt`, readFileSync(new URL(`licences/${licence}.txt`, import.meta.url)));
  }
  for (const [name, png] of await pagePictures()) out.put(name, png);
  out.finish('art', Object.fromEntries(drawn));
  const tables = [...new Set([...(last.drawings === drawings ? last.tables! : []), ...tablesUsed()])];
  const index: ArtIndex = {
    stamp,
    drawings: stampOfDrawings(tables),
    tables,
    atlases,
    skins: Object.fromEntries(
      skins.map(({ name, atlas, width: w, height: h, slice }) => [name, { atlas, w, h, slice }]),
    ),
  };
  writeFileSync(INDEX, JSON.stringify(index));
  tidyCache();
}

const ART = import.meta.dirname;

/** What the features draw: each lists its pictures in a `pictures.ts` of its own folder. */
async function featurePictures(): Promise<Picture[]> {
  const modules = readdirSync(ART)
    .map(feature => `${ART}/${feature}/pictures.ts`)
    .filter(file => existsSync(file));
  const lists = await together(modules.map(async file => (await import(pathToFileURL(file).href)).pictures()));
  return lists.flat();
}

const wantedNames = ({ skins, itemIcons }: Wants) => [[...skins.keys()], [...itemIcons.keys()]];

function stampOfDrawings(tables: string[]) {
  const own = readdirSync(ART, { recursive: true, withFileTypes: true, encoding: 'utf8' })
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

async function packAll(pictures: SkinPicture[], out: Output, progress: Progress) {
  const groups = new Map<string, SkinPicture[]>();
  for (const picture of pictures) groups.set(picture.atlas, [...(groups.get(picture.atlas) ?? []), picture]);
  const packed = await together(
    [...groups].map(async ([atlas, members]): Promise<[string, { files: string[] }]> => {
      const sprites = await together(
        members.map(async picture => ({ ...picture, png: await progress.step(picture.draw()) })),
      );
      const pages = await packAtlas(atlas, sprites);
      for (const { image, png } of pages) out.put(`res/atlas/${image}`, png);
      return [atlas, { files: pages.map(({ json }, index) => out.add(`atlas/${atlas}-${index}.json`, json)) }];
    }),
  );
  return Object.fromEntries(packed);
}
