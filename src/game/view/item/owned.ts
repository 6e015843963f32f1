import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';

type CountOf = (itemId: number) => number;

/** A suit falls into its pieces. */
function owns(itemId: number, countOf: CountOf) {
  const pieces = ClothingSuitRefMgr.it.getPieces({ refId: itemId });
  return countOf(itemId) > 0 || (pieces.length > 0 && pieces.every(piece => countOf(piece) > 0));
}

/** Whether somebody has all that a cell holds. */
export const ownsAll = (cell: string, countOf: CountOf) =>
  cell.split(',').every(part => owns(Number(part.split('_')[1]), countOf));

/** What a reward brings: something else to who has it already. */
export const cellFor = ({ reward, instead }: { reward: string; instead?: string }, countOf: CountOf) =>
  instead && ownsAll(reward, countOf) ? instead : reward;
