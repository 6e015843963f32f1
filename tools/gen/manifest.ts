import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Sheets } from '../../src/qj/engine/Atlas.ts';
import { tagsOf } from '../../src/qj/engine/fileTags.ts';

const PUBLIC = 'gen/public/';
const FOLDER = `${PUBLIC}res/`;
const OUT = `${FOLDER}manifest.json`;

const read = (path: string) => JSON.parse(readFileSync(path, 'utf8'));

/** Each sheet with its picture, so that both are fetched at once. */
const withPictures = (files: string[]): Sheets =>
  files.map(file => [file, `${dirname(file)}/${read(PUBLIC + file).meta.image}`]);

/** One index of everything that the running game can load: atlases, skins, and the files that each step made. */
export async function genManifest() {
  const art: { atlases: Record<string, { files: string[] }>; skins: object } = read('gen/art.json');
  const atlases = Object.fromEntries(
    Object.entries(art.atlases).map(([name, { files }]) => [name, withPictures(files)]),
  );
  const lists = readdirSync(FOLDER).filter(name => name.endsWith('.files.json'));
  const files = Object.assign({}, ...lists.sort().map(name => read(FOLDER + name)));
  const text = JSON.stringify({ atlases, skins: art.skins, files: tagsOf(files) });
  if (!existsSync(OUT) || readFileSync(OUT, 'utf8') !== text) writeFileSync(OUT, text);
}
