import { readFileSync } from 'node:fs';
import { RefTableMgr } from './RefTableMgr';

const FOLDER = new URL('../../../gen/public/', import.meta.url);
const read = (path: string) => JSON.parse(readFileSync(new URL(path, FOLDER), 'utf8'));

/** For the server and for tests: takes the tables from the build's folder, the main file at once. */
export function loadTablesFromDisk() {
  const files = read('res/tables.files.json');
  const readTable = (name: string) => read(files[`ref/${name}.json`]);
  RefTableMgr.it.readFile = async name => readTable(name);
  for (const name of ['ref0', 'preRef']) RefTableMgr.it.hold(readTable(name));
}
