import { WordTileUI } from '@gen/ui/collectWord/item/WordTileUI';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';

const COLORS = 6;
const INK = '#5A3220';
/** Where a block is missing, by the ground: chalk on the board, a faint print on paper. */
const GAPS = { board: ['collectWord/missing', '#A9CDBC'], paper: ['collectWord/none', '#A87C50'] } as const;

/** A word as a small block of wood, or the place that it leaves. */
export class WordTile extends WordTileUI {
  setData(itemId: number, isOwned = true, ground: keyof typeof GAPS = 'paper') {
    const [gap, faint] = GAPS[ground];
    this.imgTile.skin = isOwned ? `collectWord/tile-${itemId % COLORS}` : gap;
    this.lbWord.text = ItemRefMgr.it.getItemRef(itemId)?.name ?? '';
    this.lbWord.color = isOwned ? INK : faint;
  }
}
