import { refMgr } from './RefMgr';

/** What one player can do to another for fun, by the operation that it belongs to. */
export const InteractionOptionRefMgr = refMgr('InteractionOptionRef', ({ rows, by }) => ({
  getInteractionOptionRefById: by('optionId'),
  getInteractionOptionRefs: (operationId: number) => rows.filter(row => row.operationId === operationId),
  get operationIds() {
    return [...new Set(rows.map(row => row.operationId))];
  },
}));
