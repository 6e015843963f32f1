import { MakeItemCellUI } from '@gen/ui/manor/MakeItemCellUI';
import { PathUtil } from '@/data/PathUtil';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showFurniture } from '../showFurniture';

const INSET = 12;
const ROOM = 104;
/** Of names, also below small frames. */
const FONT_SIZE = 20;

/** A furniture in its frame. */
export class MakeItemCell extends MakeItemCellUI {
  /** Without a count none is shown; what is not owned is grey. */
  setData(refId: number, count?: number) {
    const item = new ItemVO(refId);
    this.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    showFurniture(this.imgPicture, refId, { width: ROOM, height: ROOM });
    this.imgPicture.x += INSET;
    this.imgPicture.y += INSET - 2;
    this.lbName.fontSize = FONT_SIZE / this.scale.x;
    this.lbName.text = item.itemName;
    this.lbCount.text = count ? String(count) : '';
    this.gray = count === 0;
  }
}
