import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileName } from '../../src/qj/engine/fileTags.ts';
import { hashOf } from './cache.ts';

const PUBLIC = 'gen/public/';
const ASIDE = `gen/written.${process.pid}`;

export const isThere = (file: string) => existsSync(PUBLIC + file);

/** Whole or not at all: somebody may read it meanwhile, or hold it as another name of the same file. */
export function writeWhole(file: string, bytes: string | Buffer) {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(ASIDE, bytes);
  renameSync(ASIDE, file);
}

export const write = (file: string, bytes: string | Buffer) => writeWhole(PUBLIC + file, bytes);

/** The files that a step left, by their paths. */
export const filesOf = (step: string): Record<string, string> =>
  JSON.parse(readFileSync(`${PUBLIC}res/${step}.files.json`, 'utf8'));

/** The files of one build. Their names tell what they are made of, so that browsers may keep them for ever. */
export class Output {
  private named = new Set<string>();

  /** `folders` below `res/` hold nothing but what is named here. */
  constructor(private folders: string[]) {}

  /** The name of a file that may be made later. */
  name(path: string, key: string) {
    return this.keep(fileName(path, key.slice(0, 8)));
  }

  keep(name: string) {
    this.named.add(name);
    return name;
  }

  add(path: string, bytes: string | Buffer) {
    const name = this.name(path, hashOf(bytes));
    this.put(name, bytes);
    return name;
  }

  put(name: string, bytes: string | Buffer) {
    this.named.add(name);
    // A tagged file that is there is the same.
    if (!name.startsWith('res/') || !isThere(name)) write(name, bytes);
  }

  /** Leaves an index of `files` for the manifest, and throws away what earlier builds made. */
  finish(step: string, files: Record<string, string>) {
    write(`res/${step}.files.json`, JSON.stringify(files));
    for (const folder of this.folders.filter(name => isThere(`res/${name}`))) {
      for (const entry of readdirSync(`${PUBLIC}res/${folder}`, { recursive: true, encoding: 'utf8' })) {
        const name = `res/${folder}/${entry.replaceAll('\\', '/')}`;
        if (/\.\w+$/.test(name) && !this.named.has(name)) rmSync(PUBLIC + name);
      }
    }
  }
}
