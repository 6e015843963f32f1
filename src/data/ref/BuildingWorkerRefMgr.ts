import { refMgr } from './RefMgr';

/** Prices of the next worker. */
export const BuildingWorkerRefMgr = refMgr('BuildingWorkerRef', ({ by, rows }) => {
  const find = by('workers');
  return {
    /** In per cent of what a shop's first worker costs. */
    getCostRate: (workers: number) => find(workers)?.costRate ?? rows.at(-1)!.costRate,
  };
});
