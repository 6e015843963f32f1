import { RefMgr, single } from './RefMgr';

/** Prices of the next worker. */
export class BuildingWorkerRefMgr extends RefMgr<'BuildingWorkerRef'> {
  static get it() {
    return single(BuildingWorkerRefMgr);
  }

  constructor() {
    super('BuildingWorkerRef', 'workers');
  }

  /** In per cent of what a shop's first worker costs. */
  getCostRate(workers: number) {
    return this.dict.get(workers)?.costRate ?? this.rows.at(-1)!.costRate;
  }
}
