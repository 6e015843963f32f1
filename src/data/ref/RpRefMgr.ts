import type { EnumRp } from '../const/redPoints';
import { refMgr } from './RefMgr';

/** From how much on something deserves a badge. */
export const RpRefMgr = refMgr('RpRef', ({ by }) => {
  const find = by('id');
  return {
    threshold: (key: EnumRp) => find(key)?.value ?? 0,

    greaterEqual(value: number, key: EnumRp) {
      const row = find(key);
      return !!row && value >= row.value;
    },
  };
});
