import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { filesOf, Output } from '../../art/lib/output.ts';
import type { Sheets } from '../../src/qj/engine/Atlas.ts';
import { tagsOf } from '../../src/qj/engine/fileTags.ts';

const PUBLIC = 'gen/public/';
const FOLDER = `${PUBLIC}res/`;
const OUT = `${FOLDER}manifest.json`;

const read = (path: string) => JSON.parse(readFileSync(path, 'utf8'));

/** Each sheet with its picture, so that both are fetched at once. */
const withPictures = (files: string[]): Sheets =>
  files.map(file => [file, `${dirname(file)}/${read(PUBLIC + file).meta.image}`]);

/** Thousands, of which the first screen shows none: they come in a file of their own. */
function listPictures() {
  const out = new Output(['names']);
  const names = out.add('names/pictures.json', JSON.stringify(tagsOf(filesOf('art'))));
  out.finish('names', { 'names/pictures.json': names });
}

/** One index of everything that the running game can load: atlases, skins, and the files that each step made. */
export async function genManifest() {
  listPictures();
  const art: { atlases: Record<string, { files: string[] }>; skins: object } = read('gen/art.json');
  const atlases = Object.fromEntries(
    Object.entries(art.atlases).map(([name, { files }]) => [name, withPictures(files)]),
  );
  const lists = readdirSync(FOLDER).filter(name => name.endsWith('.files.json') && name !== 'art.files.json');
  const files = Object.assign({}, ...lists.sort().map(name => read(FOLDER + name)));
  const text = JSON.stringify({ atlases, skins: art.skins, files: tagsOf(files) });
  if (!existsSync(OUT) || readFileSync(OUT, 'utf8') !== text) writeFileSync(OUT, text);
}
