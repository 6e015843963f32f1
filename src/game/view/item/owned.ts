import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { timesCell } from '@/data/timesCell';

type CountOf = (itemId: number) => number;

/** A suit falls into its pieces. */
function owns(itemId: number, countOf: CountOf) {
  const pieces = ClothingSuitRefMgr.it.getPieces({ refId: itemId });
  return countOf(itemId) > 0 || (pieces.length > 0 && pieces.every(piece => countOf(piece) > 0));
}

/** Whether somebody has all that a cell holds. */
export const ownsAll = (cell: string, countOf: CountOf) =>
  cell.split(',').every(part => owns(Number(part.split('_')[1]), countOf));

/** What a reward brings: something else to who has it already, and its share of that to who has a part. */
export function cellFor({ reward, instead }: { reward: string; instead?: string }, countOf: CountOf) {
  if (!instead) return reward;
  const parts = reward.split(',');
  const missing = parts.filter(part => !ownsAll(part, countOf));
  const owned = parts.length - missing.length;
  return [...missing, ...(owned ? [timesCell(instead, owned / parts.length)] : [])].join(',');
}
