import { createHash } from 'node:crypto';
import { existsSync, readdirSync, rmSync, statSync } from 'node:fs';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { recall } from '../../src/qj/util/recall.ts';

const FOLDER = '.cache/art';
const DAYS_KEPT = 30;
const making = new Map<string, Promise<Buffer>>();

export const hashOf = (...parts: (string | Uint8Array)[]) => {
  const hash = createHash('sha1');
  for (const part of parts) hash.update(part).update('\0');
  return hash.digest('hex').slice(0, 16);
};

/**
 * Makes a file's bytes once for each key; the key must hold everything that the bytes follow from. When it fails, the next
 * who asks tries again.
 */
export function cached(key: string, make: () => Promise<Uint8Array>): Promise<Buffer> {
  const file = `${FOLDER}/${key}`;
  if (existsSync(file)) return readFile(file);
  return recall(making, key, () => store(file, make).finally(() => making.delete(key)));
}

async function store(file: string, make: () => Promise<Uint8Array>) {
  const bytes = Buffer.from(await make());
  await mkdir(FOLDER, { recursive: true });
  // Written aside, so that a build that was stopped leaves no half file behind.
  const aside = `${file}.${process.pid}`;
  await writeFile(aside, bytes);
  await rename(aside, file);
  return bytes;
}

/** Throws away what no build has read for a month. There are so many files that waiting for each would take seconds. */
export function tidyCache() {
  const oldest = Date.now() - DAYS_KEPT * 24 * 3600 * 1000;
  for (const name of readdirSync(FOLDER)) {
    const file = `${FOLDER}/${name}`;
    const used = statSync(file, { throwIfNoEntry: false });
    if (used && Math.max(used.atimeMs, used.mtimeMs) < oldest) rmSync(file, { force: true });
  }
}
