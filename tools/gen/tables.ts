/*
 * Packs the config tables of `ref/` into JSON files for the game and writes the types of their
 * rows. Sources are read and merged by table name, checked together, then split into files whose
 * names carry a hash of their content. Nothing is written unless all checks pass. The stamp of the
 * inputs is the first line of the types file, which is written last, so an interrupted run starts
 * over.
 */
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { hashOf } from '../../art/lib/cache.ts';
import { writeWhole } from '../../art/lib/output.ts';
import { importData, readJson } from '../lib/sources.ts';
import { faultsOf, rewardFaults } from './tables/checks.ts';
import { nameFaults } from './tables/names.ts';
import { namesOfFile, type Source } from './tables/source.ts';
import { typesOf } from './tables/types.ts';

const TYPES = 'gen/refs.ts';
const PUBLIC = 'gen/public/';
const FOLDER = 'res/ref/';
/**
 * Maps plain paths to hashed ones. `genManifest` collects it by its ending `.files.json`, and
 * `checkPlans` has it in its stamp, so changed tables get the plans checked again.
 */
const FILES = `${PUBLIC}res/tables.files.json`;

/** Checks the config tables of `ref/` and packs them for the game, with a type for each table's rows. */
export async function genTables() {
  const stamp = `// ${stampOf()}`;
  if (existsSync(FILES) && existsSync(TYPES) && readFileSync(TYPES, 'utf8').startsWith(stamp)) return;

  const sources = await readSources();
  const faults = [...sources.flatMap(faultsOf), ...rewardFaults(sources), ...nameFaults(sources)];
  if (faults.length) throw new Error(faults.join('\n'));

  writeFiles(pack(sources));
  writeWhole(TYPES, `${stamp}\n${typesOf(sources)}`);
}

/** A table is a JSON file, or a program that works its rows out. `ItemRef.clothes.gen.ts` adds its rows to `ItemRef`. */
async function readSources(): Promise<Source[]> {
  const files = readdirSync('ref').filter(name => /\.(json|gen\.ts)$/.test(name));
  const sources: Source[] = await Promise.all(
    files.sort().map(async file => {
      const at = `ref/${file}`;
      const table = file.endsWith('.json') ? readJson(at) : (await importData(at)).default;
      // The name ends at the first dot, which is how several files come to share a table.
      return { at, name: file.split('.')[0]!, ...table };
    }),
  );
  const tables = new Map<string, Source>();
  // Parts are joined in the order of their file names, and the columns are those of the first, so
  // the rows of later parts must have their cells in that same order.
  for (const part of sources) {
    const begun = tables.get(part.name);
    if (!begun) tables.set(part.name, part);
    else tables.set(part.name, { ...begun, at: `${begun.at} + ${part.at}`, rows: [...begun.rows, ...part.rows] });
  }
  return [...tables.values()];
}

type PackedTables = Record<string, (number | string)[]>;

function pack(sources: Source[]) {
  const files = new Map<string, PackedTables>();
  for (const source of sources) {
    // An empty table still goes through once with an empty row, so that its columns are packed.
    for (const row of source.rows.length ? source.rows : [[]]) {
      const { file, table } = namesOfFile(source, row);
      if (!files.has(file)) files.set(file, {});
      const tables = files.get(file)!;
      // A table is one flat list: the number of columns, their names, then the cells. Columns `id`
      // and `name` with the rows 1, a and 2, b give [2, "id", "name", 1, "a", 2, "b"].
      tables[table] ??= [source.columns.length, ...source.columns];
      tables[table].push(...row);
    }
  }
  return files;
}

function writeFiles(packed: Map<string, PackedTables>) {
  const index: Record<string, string> = {};
  for (const [file, tables] of packed) {
    const text = JSON.stringify(tables);
    index[`ref/${file}.json`] = `${FOLDER}${file}.${hashOf(text).slice(0, 8)}.json`;
    writeWhole(PUBLIC + index[`ref/${file}.json`], text);
  }
  writeWhole(FILES, JSON.stringify(index));
  const current = Object.values(index);
  // Old files go only after the new index is written. Whatever the index doesn't name is removed,
  // so nothing else can be kept in this folder.
  for (const name of readdirSync(PUBLIC + FOLDER)) {
    if (!current.includes(FOLDER + name)) rmSync(PUBLIC + FOLDER + name);
  }
}

function stampOf() {
  // Portraits in the story's tables follow from the people who are drawn, clothes from how they are, titles from feasts.
  const inputs = ['ref', 'src/data/ref', 'tools/gen/tables', 'art/people/cast', 'art/dress'].flatMap(folder =>
    readdirSync(folder, { recursive: true, withFileTypes: true, encoding: 'utf8' })
      .filter(entry => entry.isFile())
      .map(entry => `${entry.parentPath}/${entry.name}`)
      .sort(),
  );
  const others = [
    'art/people/wardrobe.json',
    'art/scenery/activity/feasts.ts',
    'server/stats.ts',
    import.meta.filename,
  ];
  // Paths are hashed along with contents, so a renamed file counts as a change. Anything else that
  // tables or checks come to depend on has to join these lists, or its changes go unnoticed.
  return hashOf(...[...inputs, ...others].flatMap(file => [file, readFileSync(file)]));
}
