/*
 * Checks how packed tables become rows and keyed look-ups, how split files load, and how quickly a
 * large file is ready. Most tests build their own store, but the split-file test replaces
 * `readFile` on the shared `RefTableMgr.it`, because `SplitRefMgr` loads through that instance.
 */
import { expect, test } from 'vitest';
import { RefTableMgr, type TableFile, type TableName } from './RefTableMgr';
import { chapterFile, SplitRefMgr } from './SplitRefMgr';

const named = (name: string) => name as TableName;

test('cells keep their type and value, and rows are shared', () => {
  const store = new RefTableMgr();
  // Three columns, so the names fill cells 1 to 3 and each further three cells make a row.
  store.hold({ Step: [3, 'id', 'cost', 'enemy', 1, 3_970_000_000, '100105', 2, 0, ''] });
  const rows = store.gain(named('Step'));
  expect(rows).toEqual([
    { id: 1, cost: 3_970_000_000, enemy: '100105' },
    { id: 2, cost: 0, enemy: '' },
  ]);
  const dict = store.gainDict(named('Step'), `\${id}`);
  expect(dict.get(1)).toBe(rows![0]);
  expect(dict.get('1')).toBe(rows![0]);
  expect(store.gain(named('Other'))).toBeUndefined();
});

test('a key may join several columns', () => {
  const store = new RefTableMgr();
  store.hold({ Lv: [2, 'refId', 'lv', 3, 12, 31, 2] });
  expect(store.gainDict(named('Lv'), `\${refId}_\${lv}`).get('3_12')).toEqual({ refId: 3, lv: 12 });
});

test('a split file is fetched once, its rows are taken once, and a failed load can be tried again', async () => {
  let fetched = 0;
  RefTableMgr.it.readFile = async name => {
    if (++fetched === 1) throw new Error('offline');
    return { [name]: [1, 'k', 7] };
  };
  let taken = 0;
  class Steps extends SplitRefMgr<TableName> {
    take() {
      taken++;
    }
    open = () => this.load(named('Steps_2'));
  }
  const mgr = new Steps();
  await expect(mgr.open()).rejects.toThrow('offline');
  // The failed load has left `loading`, so this reads again. Both calls share that one promise,
  // and whichever resumes second finds the file in `taken`.
  await Promise.all([mgr.open(), mgr.open()]);
  await mgr.open();
  expect([fetched, taken]).toEqual([2, 1]);
});

// 10 / 10 rounds up to 1, but 11 / 10 to 2.
test.each([
  [1, 1],
  [10, 1],
  [11, 2],
  [50, 5],
])('chapter %d is in file %d', (chapter, file) => expect(chapterFile('StepRef', chapter)).toBe(`StepRef_${file}`));

test('the main file is usable about as soon as it is parsed', () => {
  const tables: TableFile = {};
  for (let t = 0; t < 300; t++) {
    const cells = Array.from({ length: 4000 }, (_, i) => (i % 4 ? i : `1_100002_${i}`));
    tables[`T${t}`] = [4, 'a', 'b', 'c', 'd', ...cells];
  }
  const text = JSON.stringify(tables);
  const start = () => {
    const store = new RefTableMgr();
    store.hold(tables);
    store.gain(named('T7'));
  };
  // The fastest of nine runs counts, which keeps passing delays out of the comparison.
  const best = (run: () => void) =>
    Math.min(
      ...Array.from({ length: 9 }, () => {
        const from = performance.now();
        run();
        return performance.now() - from;
      }),
    );
  expect(text.length).toBeGreaterThan(6e6);
  // This holds only while `hold` stores cells unconverted: of 300 tables, just T7 is turned into
  // rows.
  expect(best(start)).toBeLessThan(best(() => JSON.parse(text)) * 0.2);
});
