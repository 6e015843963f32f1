import { refMgr } from './RefMgr';

/** The divisions of the arena, the best first. Each row covers the ranks down to its `maxRank`, by which it is known. */
export const ArenaRankRefMgr = refMgr('ArenaRankRef', ({ by, rows }) => {
  const rowOf = (rank: number) => (rank > 0 ? rows.find(({ maxRank }) => rank <= maxRank) : undefined);
  return {
    getRef: by('maxRank'),

    /** The key of the row that covers a rank; 0 when none does. */
    maxRank: (rank: number) => rowOf(rank)?.maxRank ?? 0,

    layerNumber(rank: number) {
      const ref = rowOf(rank);
      return ref && { ref, layer: rank };
    },
  };
});
