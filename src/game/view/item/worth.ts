import { net } from '@gen/net';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { refMgr } from '@/data/ref/RefMgr';

const THOUSANDTHS = 1000;
const ItemWorthRefMgr = refMgr('ItemWorthRef', ({ by }) => ({ getItemWorthRefById: by('refId') }));

/** What a cost or reward cell is worth in diamonds; not a number where something has no price. */
export const worthOf = (cell: string): number =>
  cell.split(',').reduce((sum, part) => {
    const [type, refId, count] = part.split('_').map(Number) as [number, number, number];
    const items = type === net.CmdItemType.clothingSuit ? ClothingSuitRefMgr.it.getPieces({ refId }) : [refId];
    const worth = items.map(id => ItemWorthRefMgr.it.getItemWorthRefById(id)?.worth ?? Number.NaN);
    return sum + (worth.reduce((all, one) => all + one, 0) * count) / THOUSANDTHS;
  }, 0);
