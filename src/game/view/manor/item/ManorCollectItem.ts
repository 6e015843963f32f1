/*
 * Fills a progress row for one furniture type, counting kinds and not copies: 3 owned of 12 fill a
 * quarter of the bar.
 */
import type { ManorTypeRef } from '@gen/refs';
import { ManorCollectItemUI } from '@gen/ui/manor/item/ManorCollectItemUI';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorProxy } from '../ManorProxy';

/** A furniture type and how much of it the player owns. */
export class ManorCollectItem extends ManorCollectItemUI {
  setData({ id, name }: ManorTypeRef) {
    const all = ManorFurnitureRefMgr.it.getRefs().filter(({ parentType }) => parentType === id);
    const owned = all.filter(({ refId }) => ManorProxy.re.owns(refId)).length;
    // The first piece serves as the picture of the type, so a type needs at least one piece.
    this.cell.setData(all[0]!.refId);
    this.cell.lbName.text = '';
    this.lbName.text = name;
    this.bar.value = owned / all.length;
    this.bar.label = `${owned}/${all.length}`;
    this.bar.fillSkin = owned === all.length ? 'bar-green' : 'bar-yellow';
  }
}
