import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { tagsOf } from '../../src/qj/engine/fileTags.ts';

const FOLDER = 'gen/public/res/';
const OUT = `${FOLDER}manifest.json`;

const read = (path: string) => JSON.parse(readFileSync(path, 'utf8'));

/** One index of everything that the running game can load: atlases, skins, and the files that each step made. */
export async function genManifest() {
  const { atlases, skins } = read('gen/art.json');
  const lists = readdirSync(FOLDER).filter(name => name.endsWith('.files.json'));
  const files = Object.assign({}, ...lists.sort().map(name => read(FOLDER + name)));
  const text = JSON.stringify({ atlases, skins, files: tagsOf(files) });
  if (!existsSync(OUT) || readFileSync(OUT, 'utf8') !== text) writeFileSync(OUT, text);
}
