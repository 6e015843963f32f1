import type { MainTaskRef } from '@gen/refs';
import { RefMgr, single } from './RefMgr';

export interface MainTaskRow extends Omit<MainTaskRef, 'finishCondition'> {
  finishCondition: { type: string; target: number };
}

/** The chain of main tasks, in its order. */
export class MainTaskRefMgr extends RefMgr<'MainTaskRef'> {
  static get it() {
    return single(MainTaskRefMgr);
  }

  private readonly tasks: ReadonlyMap<number, MainTaskRow>;

  constructor() {
    super('MainTaskRef', 'id');
    this.tasks = new Map(
      this.rows.map(row => [row.id, { ...row, finishCondition: JSON.parse(row.finishCondition) }] as const),
    );
  }

  getAllRefs() {
    return [...this.tasks.values()];
  }

  getMainTaskRefById(id: number) {
    return this.tasks.get(id);
  }
}
