import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { hashOf } from '../../art/lib/cache.ts';
import type { Plan } from '../../server/activities/index.ts';
import { GOOD_A_DAY } from '../../server/race/good.ts';
import { loadTablesFromDisk } from '../../src/data/ref/disk.ts';
import { RefTableMgr } from '../../src/data/ref/RefTableMgr.ts';
import { isPlace } from '../../src/game/view/dynamicActivity/activityRules.ts';
import { importsOf } from '../lib/imports.ts';
import { importData } from '../lib/sources.ts';
import { keyFaults, rewardFaults } from './tables/checks.ts';
import { NAMED_TABLES, nameFaults } from './tables/names.ts';
import type { Cell, Source } from './tables/source.ts';

const CALENDAR = 'server/calendar';
const SCREENS = 'src/game/view';
const STAMP = 'gen/plans.stamp';

/** Checks what the activities of the calendar name and bring along, as config tables are checked. */
export async function checkPlans() {
  const files = readdirSync(CALENDAR).map(file => `${CALENDAR}/${file}`);
  const stamp = stampOf(files);
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp) return;

  const plans = await Promise.all(
    files.map(async (file): Promise<[string, Plan[]]> => [file, (await importData(file)).plans]),
  );
  loadTablesFromDisk();
  const faults = planFaults(plans, NAMED_TABLES.map(idsOf), tablesRead());
  if (faults.length) throw new Error(faults.join('\n'));
  writeFileSync(STAMP, stamp);
}

/** As much of a plan as names something. */
export type Named = Pick<Plan, 'key' | 'way' | 'fnId' | 'points' | 'race' | 'ownStats' | 'tables'>;

/** What is wrong with the plans of some files, given the tables whose rows they name and the names of those that are read. */
export function planFaults(files: [file: string, plans: Named[]][], named: Source[], read: Set<string>) {
  const plans = files.flatMap(([at, plans]) => sourceOf('plans', at, plans.map(toRow)));
  const tables = files.flatMap(([file, plans]) =>
    plans.flatMap(({ key, ownStats, tables }) =>
      Object.entries(tables).map(([name, rows]) => ({ ...sourceOf(name, `${file}: ${key}, ${name}`, rows), ownStats })),
    ),
  );
  const keys = files.flatMap(([file, plans]) => plans.map(({ key }) => [key, file]));
  return [
    ...keyFaults({ name: 'plans', at: CALENDAR, columns: ['key', 'file'], rows: keys }),
    ...tables.filter(({ columns }) => columns[0] === 'refId').flatMap(keyFaults),
    ...tables.filter(({ name }) => !isRead(name, read)).map(({ at }) => `${at}: nobody reads such a table`),
    ...rewardFaults([...named, ...tables]),
    ...nameFaults([...named, ...plans, ...tables]),
    ...files.flatMap(([file, plans]) => plans.flatMap(raceFaults).map(fault => `${file}: ${fault}`)),
  ];
}

/** Whoever can win places needs rivals, and they a measure. */
function raceFaults({ key, race, tables }: Named) {
  if (!race) return Object.values(tables).flat().some(isPlace) ? [`${key} has places, but no race`] : [];
  const isKnown = race.best || race.stat in GOOD_A_DAY;
  return isKnown ? [] : [`${key}: server/race/good.ts doesn't say how far a good player gets with ${race.stat}`];
}

const toRow = ({ key, way, fnId, points, race, ownStats = [] }: Named) => {
  const stat = race && !ownStats.includes(race.stat) ? race.stat : '';
  return { key, way, fnId, points, stat };
};

function sourceOf(name: string, at: string, rows: object[]): Source {
  const columns = [...new Set(rows.flatMap(row => Object.keys(row)))];
  if (rows.every(row => 'refId' in row))
    columns.sort((one, other) => Number(other === 'refId') - Number(one === 'refId'));
  const isCell = (value: unknown): value is Cell => typeof value === 'string' || typeof value === 'number';
  const cellsOf = (row: object) => {
    const values = new Map(Object.entries(row));
    return columns.map(column => (isCell(values.get(column)) ? values.get(column) : ''));
  };
  return { name, at, columns, rows: rows.map(cellsOf) };
}

function idsOf(name: (typeof NAMED_TABLES)[number]): Source {
  const rows = RefTableMgr.it.gain(name) ?? [];
  return { name, at: '', columns: ['id'], rows: rows.map(row => [Object.values(row)[0]]) };
}

/** Races of all kinds share their screens, which know a table by its rows. */
const BY_ROWS = /^(r|kfR|kfGuildR)ankActivity/;
const isRead = (table: string, read: Set<string>) => BY_ROWS.test(table) || read.has(table.replace(/\d/, '1'));

/** The tables that screens speak of; of numbered ones the first. */
function tablesRead() {
  const files = readdirSync(SCREENS, { recursive: true, encoding: 'utf8' }).filter(file =>
    /(?<!\.test)\.ts$/.test(file),
  );
  const code = files.map(file => readFileSync(`${SCREENS}/${file}`, 'utf8').replaceAll(/\$\{\w+\}/g, '1'));
  return new Set(code.flatMap(text => text.match(/\b\w+Ref\b/g) ?? []));
}

/** They follow from config tables, and from the modules that they import. */
function stampOf(files: string[]) {
  const modules = new Set([import.meta.filename, ...files]);
  for (const file of modules) for (const imported of importsOf(file)) modules.add(imported);
  return hashOf(...[...modules].map(file => readFileSync(file)), readFileSync('gen/public/res/tables.files.json'));
}
