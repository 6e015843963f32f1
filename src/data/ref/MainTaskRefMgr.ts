/*
 * Parses the finish condition of each main task once, so that readers get an object instead of
 * JSON text.
 */
import type { MainTaskRef } from '@gen/refs';
import { refMgr } from './RefMgr';

interface MainTaskRow extends Omit<MainTaskRef, 'finishCondition'> {
  finishCondition: { type: string; target: number };
}

/** The chain of main tasks, in its order. */
export const MainTaskRefMgr = refMgr('MainTaskRef', ({ rows }) => {
  // Text that is not valid JSON throws here, before any task can be looked up.
  const tasks: readonly MainTaskRow[] = rows.map(row => ({ ...row, finishCondition: JSON.parse(row.finishCondition) }));
  // Built from the parsed tasks, so both getters give the same objects.
  const byId = new Map(tasks.map(task => [task.id, task]));
  return {
    getAllRefs: () => tasks,
    getMainTaskRefById: (id: number) => byId.get(id),
  };
});
