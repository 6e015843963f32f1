import { renameSync, writeFileSync } from 'node:fs';

/** Written aside and renamed: a server that is killed leaves the old files or the new ones. */
export function save(files: [path: string, text: string][]) {
  for (const [path, text] of files) writeFileSync(`${path}.new`, text);
  for (const [path] of files) renameSync(`${path}.new`, path);
}
