import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { hashOf } from './cache.ts';

const PUBLIC = 'gen/public/';

/** The files of one build. Their names carry their hash, so that browsers may keep them for ever. */
export class Output {
  private written = new Set<string>();

  /** `folders` below `res/` hold nothing but what is made here. */
  constructor(private folders: string[]) {}

  add(path: string, bytes: string | Buffer) {
    const dot = path.lastIndexOf('.');
    const name = `res/${path.slice(0, dot)}.${hashOf(bytes).slice(0, 8)}${path.slice(dot)}`;
    this.put(name, bytes);
    return name;
  }

  put(name: string, bytes: string | Buffer) {
    this.written.add(name);
    // A tagged file that is there is the same.
    if (name.startsWith('res/') && existsSync(PUBLIC + name)) return;
    mkdirSync(dirname(PUBLIC + name), { recursive: true });
    writeFileSync(PUBLIC + name, bytes);
  }

  /** The index that the last build left. */
  read(index: string): Record<string, string> {
    return JSON.parse(readFileSync(`${PUBLIC}res/${index}.files.json`, 'utf8'));
  }

  /** A file of the last build, if it is still there. */
  keep(name: string) {
    if (!existsSync(PUBLIC + name)) return false;
    this.written.add(name);
    return true;
  }

  /** Leaves an index of `files` for the manifest, and throws away what earlier builds made. */
  finish(index: string, files: Record<string, string>) {
    writeFileSync(`${PUBLIC}res/${index}.files.json`, JSON.stringify(files));
    for (const folder of this.folders.filter(name => existsSync(`${PUBLIC}res/${name}`))) {
      for (const entry of readdirSync(`${PUBLIC}res/${folder}`, { recursive: true, encoding: 'utf8' })) {
        const name = `res/${folder}/${entry.replaceAll('\\', '/')}`;
        if (/\.\w+$/.test(name) && !this.written.has(name)) rmSync(PUBLIC + name);
      }
    }
  }
}
