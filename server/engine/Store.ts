import {
  closeSync,
  copyFileSync,
  existsSync,
  fdatasync,
  fdatasyncSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeSync,
} from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { promisify } from 'node:util';
import log from 'loglevel';
import { load, save, saveAside, setAside } from './save';

/** A journal of this many bytes is worked into the files. */
const LONG = 64 * 1024 * 1024;
const GONE = 'null';
/** Before the name of a record of which a line holds only what is new. */
const NEWS = '+';
/** After a disk has failed. */
const RETRY_MS = 1000;
const flushed = promisify(fdatasync);

/** A record as it is to be saved. */
export interface Entry {
  name: string;
  /** Its JSON, as it is whenever that is asked for; one without is removed. */
  text?: () => string;
  /** The same, but of its objects only the fields that the change has altered, if that will do. */
  news?: () => string | undefined;
}

/**
 * The records of a city, each a file of its own. A change is first a line of the journal, however many records it
 * touches, so that it holds as a whole or not at all. One flush makes all lines safe that were written before it, and
 * nobody hears of a change earlier. The files follow later, one by one, from a journal that was laid aside.
 */
export class Store {
  private journal: number;
  private length = 0;
  /** What the files don't have yet: of the journal laid aside, and of the running one. */
  private readonly old = new Map<string, Entry['text']>();
  private readonly ahead = new Map<string, Entry['text']>();
  /** Who waits to tell what was written. */
  private waiting: (() => void)[] = [];
  private isFlushing = false;
  private hasNews = false;
  private isSettling = false;
  private isClosed = false;

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
    this.readJournal(this.oldFile);
    this.readJournal(this.journalFile);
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

  write(entries: Entry[]) {
    const line = `{${entries.map(entry => this.toLine(entry)).join()}}\n`;
    const length = Buffer.byteLength(line);
    try {
      let done = writeSync(this.journal, line);
      // A disk that is nearly full takes a part.
      while (done < length) done += writeSync(this.journal, Buffer.from(line), done);
    } catch (fault) {
      ftruncateSync(this.journal, this.length);
      throw fault;
    }
    this.length += length;
    for (const { name, text } of entries) this.ahead.set(name, text);
    this.hasNews = true;
    if (!this.isFlushing) void this.flush();
  }

  /** A journal can be read without the files: the first time it holds all of a record. */
  private toLine({ name, text, news }: Entry) {
    const some = this.ahead.get(name) && news?.();
    return some ? `"${NEWS}${name}":${some}` : `"${name}":${text?.() ?? GONE}`;
  }

  /** Does it once all that was written so far survives a power cut: at once when there is nothing to wait for. */
  whenSafe(task: () => void) {
    if (this.isFlushing) this.waiting.push(task);
    else task();
  }

  close() {
    this.isClosed = true;
    this.tryToCatchUp();
    closeSync(this.journal);
    this.tell(this.waiting.splice(0));
  }

  private async flush() {
    this.isFlushing = true;
    // Whoever is told may say something, which comes after all that waits already.
    while (this.hasNews || this.waiting.length) {
      // The answer of a change is ready right after its line: it need not wait for the next flush.
      await undefined;
      const told = this.waiting.splice(0);
      const { hasNews } = this;
      this.hasNews = false;
      if (hasNews && !this.isClosed) await this.makeSafe();
      this.tell(told);
    }
    this.isFlushing = false;
  }

  private tell(tasks: (() => void)[]) {
    for (const task of tasks) task();
  }

  /** What a disk failed to flush may be lost to the journal, but not to us: then the files are written instead. */
  private async makeSafe() {
    try {
      await flushed(this.journal);
      if (this.length >= LONG && !this.isClosed) this.layAside();
    } catch (fault) {
      while (!this.isClosed && !this.tryToCatchUp(fault)) await pause(RETRY_MS);
    }
  }

  /** Begins a new journal, and works the old one into the files while the city goes on. */
  private layAside() {
    if (this.isSettling) return;
    if (!this.old.size) {
      fdatasyncSync(this.journal);
      renameSync(this.journalFile, this.oldFile);
      closeSync(this.journal);
      this.journal = openSync(this.journalFile, 'a');
      this.length = 0;
      for (const [name, text] of this.ahead) this.old.set(name, text);
      this.ahead.clear();
    }
    this.isSettling = true;
    this.settle()
      .catch(fault => log.getLogger('server').error(fault))
      .finally(() => {
        this.isSettling = false;
      });
  }

  private async settle() {
    for (const [name, text] of this.old) {
      const finish = text && (await saveAside(this.fileOf(name), text()));
      // A city that has closed meanwhile has written newer ones.
      if (this.isClosed || !this.old.has(name)) return;
      if (finish) finish();
      else rmSync(this.fileOf(name), { force: true });
      this.old.delete(name);
    }
    // Files may be newer than that journal: before it goes, the running one has to know what else has changed with them.
    await new Promise<void>(resolve => this.whenSafe(resolve));
    if (!this.isClosed) rmSync(this.oldFile, { force: true });
  }

  /** Whatever keeps the files from it, nothing is lost: all of it stands in the journal. */
  private tryToCatchUp(fault?: unknown) {
    try {
      if (fault) log.getLogger('server').error(fault);
      this.catchUp();
      return true;
    } catch (another) {
      log.getLogger('server').error(another);
      return false;
    }
  }

  private get journalFile() {
    return join(this.folder, 'journal');
  }

  private get oldFile() {
    return join(this.folder, 'journal.old');
  }

  private fileOf(name: string) {
    return join(this.folder, `${name}.json`);
  }

  private readJournal(file: string) {
    if (!existsSync(file)) return;
    // What follows the last line end was never finished, nor answered.
    const lines = readFileSync(file, 'utf8').split('\n').slice(0, -1);
    let damaged = false;
    const records = new Map<string, Saved | null>();
    for (const line of lines) {
      try {
        for (const [name, record] of Object.entries<Saved | null>(JSON.parse(line))) {
          if (name.startsWith(NEWS)) renew(records.get(name.slice(NEWS.length))!, record!);
          else records.set(name, record);
        }
      } catch {
        damaged = true;
      }
    }
    for (const [name, record] of records) this.ahead.set(name, record ? () => JSON.stringify(record) : undefined);
    // The files don't have its other lines yet.
    if (damaged) setAside(file, copyFileSync);
  }

  private catchUp() {
    fdatasyncSync(this.journal);
    for (const [name, text] of new Map([...this.old, ...this.ahead])) {
      const file = this.fileOf(name);
      mkdirSync(dirname(file), { recursive: true });
      if (text) save(file, text());
      else rmSync(file, { force: true });
    }
    this.old.clear();
    this.ahead.clear();
    rmSync(this.oldFile, { force: true });
    ftruncateSync(this.journal, 0);
    this.length = 0;
  }
}

type Saved = Record<string, object>;

function renew(record: Saved, news: Saved) {
  for (const [part, fields] of Object.entries(news)) record[part] = Object.assign(record[part] ?? {}, fields);
}
