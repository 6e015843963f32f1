/*
 * Checks that an unreadable notices file leaves the last good list in force.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { serverLog } from '../engine/Connection';
import { Notices } from './Notices';

// The first text breaks off inside a string, so parsing throws; the second parses, but an object
// cannot be spread into a list.
test.each(['[{ "id": 5, "text": "今晚', '{ "id": 5, "text": "今晚停水" }'])(
  'the old notices stay while nobody can read the new ones: %s',
  typed => {
    const folder = mkdtempSync(join(tmpdir(), 'notices-'));
    const file = join(folder, 'notices.json');
    const notices = new Notices(file, 0);
    const old = notices.at(1);
    vi.spyOn(serverLog, 'error').mockImplementation(() => {});
    writeFileSync(file, typed);
    // Without the length check, two empty lists would pass as well.
    expect([notices.at(1), old.length > 0]).toEqual([old, true]);
    rmSync(folder, { recursive: true });
  },
);
