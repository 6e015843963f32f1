/*
 * Checks that faults in table sources, whether JSON or a module that works out its rows, are
 * reported with file, line and column.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { importData, readJson } from './sources.ts';

const folder = mkdtempSync(join(tmpdir(), 'sources-'));
afterAll(() => rmSync(folder, { recursive: true }));

// Places count from 1: in the first case, column 19 is the bracket after the stray comma.
test.each([
  ['a stray comma', '{\n  "rows": [[1, 2],]\n}', ':2:19: Unexpected token'],
  ['a comma that is missing', '{\n  "rows": [[1 2]]\n}', ":2:15: Expected ','"],
  ['an end that is missing', '{\n  "rows": [', ':2:12: Unexpected end'],
])('%s is named with its file and place', (_, text, fault) => {
  const file = join(folder, 'ItemRef.json');
  writeFileSync(file, text);
  // A text given to toThrow need only be part of the message.
  expect(() => readJson(file)).toThrow(file + fault);
});

test('what a table throws that is worked out is named with its file and place', async () => {
  const file = join(folder, 'ItemRef.gen.mjs');
  // The fault is on the second line, which the last check looks for.
  writeFileSync(file, 'const rows = undefined;\nexport default rows.length;\n');
  const fault = await importData(file).catch(({ message }: Error) => message);
  expect(fault).toContain(`${file}: TypeError: Cannot read properties of undefined (reading 'length')`);
  expect(fault).toMatch(/ItemRef\.gen\.mjs:2:/);
});
