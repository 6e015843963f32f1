import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { hashOf } from '../../art/lib/cache.ts';
import { filesOf, writeWhole } from '../../art/lib/output.ts';
import { readJson } from '../lib/sources.ts';
import { readScene, sceneNames } from './layouts/scenes';
import { classFiles } from './layouts/write';

const OUT = 'gen/ui';
const MANIFEST = 'gen/public/res/manifest.json';
const STYLES = 'src/game/view/common/textStyles.json';
const STAMP = `${OUT}/stamp`;

const filesBelow = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.(ts|scene)$/.test(file))
    .map(file => join(folder, file))
    .sort();

/** Makes a typed class of every layout file. Faults in layouts stop the build. */
export async function genLayouts() {
  const { skins } = readJson(MANIFEST);
  const sources = [...filesBelow('ui'), ...filesBelow('tools/gen'), ...filesBelow('src')];
  const stamp = hashOf(readFileSync(STYLES), ...Object.keys(skins), ...sources.map(file => readFileSync(file)));
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp) return;

  // They bring the whole engine along.
  const [{ Checks }, { Compiler }] = await Promise.all([import('./layouts/checks'), import('./layouts/compile')]);
  const checks = new Checks(skins, filesOf('art'), readJson(STYLES));
  const faults: string[] = [];
  const files = new Map<string, string>();
  for (const name of sceneNames()) {
    const compiler = new Compiler(checks, fault => faults.push(`ui/${name}.scene: ${fault}`));
    for (const [file, code] of classFiles(name, compiler.compile(readScene(name)))) files.set(join(OUT, file), code);
  }
  // Written all the same: a fault in one layout keeps nobody from working on the others.
  write(files);
  if (faults.length) throw new Error(faults.join('\n'));
  writeWhole(STAMP, stamp);
}

/** Touches only what changed, so that a running page does not load everything again. */
function write(files: Map<string, string>) {
  mkdirSync(OUT, { recursive: true });
  for (const old of filesBelow(OUT)) if (!files.has(old)) rmSync(old);
  for (const [file, code] of files) {
    if (existsSync(file) && readFileSync(file, 'utf8') === code) continue;
    writeWhole(file, code);
  }
}
