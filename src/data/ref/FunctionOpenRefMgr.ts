import { refMgr } from './RefMgr';
import { RefTableMgr } from './RefTableMgr';

/** The functions of the game: how they are called, belong together and open. */
export const FunctionOpenRefMgr = refMgr('FunctionOpenRef', ({ by, rows }) => {
  const getFunctionOpenRefById = by('refId');
  const foreshow = RefTableMgr.it.gain('FunctionForeshowRef') ?? [];
  return {
    getFunctionOpenRefById,
    getFunctionOpenRefList: () => rows,
    /** The function that this one belongs to, 0 for none. */
    getParFnId: (id: number) => getFunctionOpenRefById(id)?.parentId ?? 0,
    getSubFnIds: (id: number) => rows.filter(row => row.parentId === id),
    /** Functions worth looking forward to, the earliest first. */
    getForeshowRefs: () => foreshow,
  };
});
