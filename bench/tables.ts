import { RefTableMgr, type TableFile } from '@/data/ref/RefTableMgr';

const MEGABYTES = 7;
const ROUNDS = 15;

/** As large as the main table file becomes, with a hundred tables of ordinary rows. */
function makeFile() {
  const file: TableFile = {};
  let size = 0;
  for (let table = 0; size < MEGABYTES * 2 ** 20; table++) {
    const cells: (number | string)[] = [6, 'refId', 'sort', 'desc', 'count', 'reward', 'targetLocation'];
    for (let row = 0; row < 900; row++) {
      cells.push(30000 + row, table, '店铺员工数量', row * 3_970_000, `1_100011_${row},1_100002_5`, '4');
    }
    file[`Table${table}`] = cells;
    size += JSON.stringify(cells).length;
  }
  return JSON.stringify(file);
}

function median(run: () => void) {
  const times = Array.from({ length: ROUNDS }, () => {
    const started = performance.now();
    run();
    return performance.now() - started;
  });
  return times.sort((a, b) => a - b)[ROUNDS >> 1]!;
}

/** How much longer it takes until a table can be read than to parse the bare file. */
function compare() {
  const text = makeFile();
  const bare = median(() => JSON.parse(text));
  const usable = median(() => {
    const store = new RefTableMgr();
    store.hold(JSON.parse(text));
    store.gainDict('Table0' as never, '${refId}');
  });
  return usable / bare;
}

Object.assign(globalThis, { compare });
