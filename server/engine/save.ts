import { closeSync, fsyncSync, openSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import log from 'loglevel';

/** Written aside, flushed and renamed: whatever stops the server leaves each file old or new, never torn. */
export function save(path: string, text: string) {
  const file = openSync(`${path}.new`, 'w');
  try {
    writeFileSync(file, text);
    fsyncSync(file);
  } finally {
    closeSync(file);
  }
  renameSync(`${path}.new`, path);
}

/** The same while others go on. The file is new once the function is called that this answers. */
export async function saveAside(path: string, text: string) {
  await mkdir(dirname(path), { recursive: true });
  await writeFile(`${path}.next`, text, { flush: true });
  return () => renameSync(`${path}.next`, path);
}

/** What a file holds. One that cannot be read is set aside under a name that is told, and counts as missing. */
export function load(path: string) {
  try {
    const value = JSON.parse(readFileSync(path, 'utf8'));
    if (typeof value !== 'object' || !value) throw new SyntaxError('No record');
    return value;
  } catch (fault) {
    if ((fault as NodeJS.ErrnoException).code === 'ENOENT') return;
    if (!(fault instanceof SyntaxError)) throw fault;
    setAside(path);
  }
}

/** What is still needed is copied. */
export function setAside(path: string, move = renameSync) {
  const name = `${path}.damaged-${Date.now()}`;
  move(path, name);
  log.getLogger('server').error(`A damaged file was set aside: ${name}`);
}
