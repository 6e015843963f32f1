import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import type { ArtIndex } from '../../art/build.ts';
import { filesOf, Output, writeWhole } from '../../art/lib/output.ts';
import { tagsOf } from '../../src/qj/engine/fileTags.ts';

const PUBLIC = 'gen/public/';
const FOLDER = `${PUBLIC}res/`;
const OUT = `${FOLDER}manifest.json`;

const read = (path: string) => JSON.parse(readFileSync(path, 'utf8'));

/** Thousands, of which the first screen shows none: they come in a file of their own. */
function listPictures() {
  const out = new Output(['names']);
  const pictures = Object.entries(filesOf('art')).filter(([path]) => !path.startsWith('atlas/'));
  const names = out.add('names/pictures.json', JSON.stringify(tagsOf(Object.fromEntries(pictures))));
  out.finish('names', { 'names/pictures.json': names });
}

/** One index of everything that the running game can load: atlases, skins, and the files that each step made. */
export async function genManifest() {
  listPictures();
  const { skins }: ArtIndex = read('gen/art.json');
  const pictures = filesOf('art');
  const atlases = Object.fromEntries(
    Object.values(skins).map(({ atlas }) => [atlas, basename(pictures[`atlas/${atlas}.json`]!, '.json')]),
  );
  const lists = readdirSync(FOLDER).filter(name => name.endsWith('.files.json') && name !== 'art.files.json');
  const files = Object.assign({}, ...lists.sort().map(name => read(FOLDER + name)));
  const text = JSON.stringify({ atlases, skins, files: tagsOf(files) });
  if (!existsSync(OUT) || readFileSync(OUT, 'utf8') !== text) writeWhole(OUT, text);
}
