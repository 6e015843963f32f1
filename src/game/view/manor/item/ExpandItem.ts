/*
 * Fills a row that folds: the head tells how many kinds of a type are owned out of all there are,
 * the body lists them while the row is open.
 */
import { ExpandItemUI } from '@gen/ui/manor/ExpandItemUI';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorTypeRefMgr } from '@/data/ref/ManorTypeRefMgr';
import { ManorProxy } from '../ManorProxy';

/** A furniture type; opened, it holds all that can be made. */
export class ExpandItem extends ExpandItemUI {
  setData(type: number, opened: boolean) {
    const pieces = ManorFurnitureRefMgr.it.getRefs().filter(({ parentType }) => parentType === type);
    const owned = pieces.filter(({ refId }) => ManorProxy.re.owns(refId)).length;
    this.lbName.text = ManorTypeRefMgr.it.getRef(type)!.name;
    this.lbCount.text = `已有${owned}/${pieces.length}`;
    // Turning around the middle keeps the arrow in its place.
    this.imgArrow.origin.set(this.imgArrow.width / 2, this.imgArrow.height / 2);
    this.imgArrow.rotation = opened ? Math.PI / 2 : 0;
    this.list.renderHandler = (cell, _, piece) => cell.setData(piece);
    this.list.visible = opened;
    this.list.array = opened ? pieces : [];
    // A list at 60 that is 300 high makes an open row of 360.
    this.height = opened ? this.list.y + this.list.height : this.boxHead.height;
  }
}
