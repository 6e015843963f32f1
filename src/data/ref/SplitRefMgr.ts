import type { Refs } from '@gen/refs';
import { RefTableMgr, type TableName } from './RefTableMgr';

/** Serves a table that is too big to load at start: it comes in files of its own, when first needed. */
export abstract class SplitRefMgr<Name extends TableName> {
  private readonly taken = new Set<string>();

  /** Loads a file and passes its rows on once, however many callers wait for it. */
  protected async load(file: Name) {
    await RefTableMgr.it.loadSingleRef(file);
    if (this.taken.has(file)) return;
    const rows = RefTableMgr.it.gain(file);
    if (!rows) return;
    this.take(rows);
    this.taken.add(file);
  }

  /** Indexes the rows of one file; may add derived fields to them. */
  protected abstract take(rows: Refs[Name][]): void;
}

/** Mainline tables hold ten chapters a file: chapter 11 is in "StepRef_2". */
export function chapterFile<Base extends string>(base: Base, chapter: number) {
  return `${base}_${Math.ceil(chapter / 10)}` as `${Base}_${number}`;
}
