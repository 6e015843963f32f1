import {
  closeSync,
  existsSync,
  fdatasyncSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeSync,
} from 'node:fs';
import { dirname, join } from 'node:path';
import log from 'loglevel';
import { load, save, setAside } from './save';

/** A journal of this many bytes is worked into the files. */
const LONG = 16 * 1024 * 1024;
const GONE = 'null';

/**
 * The records of a city, each a file of its own. A change is first a line of the journal, however many records it
 * touches, so that it holds as a whole or not at all; the files follow later.
 */
export class Store {
  private readonly journal: number;
  private length = 0;
  /** What the files don't have yet. */
  private readonly ahead = new Map<string, string>();

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
    this.readJournal();
    this.journal = openSync(this.journalFile, 'a');
    this.catchUp();
  }

  /** Every record by its name, such as "players/10001". */
  read() {
    const names = readdirSync(this.folder, { recursive: true, encoding: 'utf8' })
      .filter(name => name.endsWith('.json'))
      .map(name => name.slice(0, -'.json'.length).replaceAll('\\', '/'));
    const records = names.sort().map(name => [name, load(this.fileOf(name))] as const);
    return new Map(records.filter(([, record]) => record !== undefined));
  }

  /** Records with their JSON; one without a text is removed. */
  write(records: [name: string, text: string | undefined][]) {
    const line = Buffer.from(`{${records.map(([name, text = GONE]) => `"${name}":${text}`).join()}}\n`);
    try {
      for (let done = 0; done < line.length; ) done += writeSync(this.journal, line, done);
      fdatasyncSync(this.journal);
    } catch (fault) {
      ftruncateSync(this.journal, this.length);
      throw fault;
    }
    this.length += line.length;
    for (const [name, text = GONE] of records) this.ahead.set(name, text);
    if (this.length >= LONG) this.tryToCatchUp();
  }

  close() {
    this.tryToCatchUp();
    closeSync(this.journal);
  }

  /** Whatever keeps the files from it, nothing is lost: all of it stands in the journal. */
  private tryToCatchUp() {
    try {
      this.catchUp();
    } catch (fault) {
      log.getLogger('server').error(fault);
    }
  }

  private get journalFile() {
    return join(this.folder, 'journal');
  }

  private fileOf(name: string) {
    return join(this.folder, `${name}.json`);
  }

  private readJournal() {
    if (!existsSync(this.journalFile)) return;
    // What follows the last line end was never finished, nor answered.
    const lines = readFileSync(this.journalFile, 'utf8').split('\n').slice(0, -1);
    let damaged = false;
    for (const line of lines) {
      try {
        for (const [name, record] of Object.entries(JSON.parse(line))) this.ahead.set(name, JSON.stringify(record));
      } catch {
        damaged = true;
      }
    }
    if (damaged) setAside(this.journalFile);
  }

  private catchUp() {
    for (const [name, text] of this.ahead) {
      const file = this.fileOf(name);
      mkdirSync(dirname(file), { recursive: true });
      if (text === GONE) rmSync(file, { force: true });
      else save(file, text);
    }
    this.ahead.clear();
    ftruncateSync(this.journal, 0);
    this.length = 0;
  }
}
