import { PlaceItemUI } from '@gen/ui/common/item/PlaceItemUI';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ClickEvent } from '@/qj/engine';
import type { RPBadge } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';

/** The canvas of the pictures, and where on it a house stands. */
const CANVAS = { width: 460, height: 440, x: 230, y: 410 };
/** From where it stands to the lower edge of its plate. */
const PLATE = 56;
const CLOSED = 0xbcb8d6;
const [DARK, LIGHT] = ['#5A3220', '#FFFFFF'];

/** A house or a thing that is the way into a feature, with its name below. Closed, it says from when on it is open. */
export class PlaceItem extends PlaceItemUI {
  /** The file of its picture. */
  picture = '';
  size = 1;
  /** Nobody lives here before `lead` was called. */
  private fnId?: number;

  set text(value: string) {
    this.lbName.text = value;
  }

  /** Where it stands in its parent. */
  stand(x: number, y: number) {
    this.position.set(x - this.width / 2, y + PLATE - this.height);
  }

  lead(fnId: number, badge: string, open: (event: ClickEvent) => unknown) {
    this.fnId = fnId;
    UIHelper.bindClick(this, event => OpenMgr.it.checkTipsOpen(fnId, event) && open(event));
    const callback = (mark: RPBadge) => Object.assign(mark, { top: -18, right: -12 });
    RPMgr.setNode(this.boxPlate, badge, null, { callback });
  }

  draw() {
    const { size, fnId, imgPicture, imgLock, boxPlate, imgPlate, lbName, lbLevel } = this;
    const isOpen = !fnId || OpenMgr.it.checkOpenId(fnId);
    imgPicture.scale.set(size);
    imgPicture.position.set(this.width / 2 - CANVAS.x * size, this.height - PLATE - CANVAS.y * size);
    imgPicture.tint = isOpen ? 0xffffff : CLOSED;
    boxPlate.visible = !!fnId;
    imgLock.visible = lbLevel.visible = !isOpen;
    imgPlate.skin = isOpen ? 'plate' : 'plate-dark';
    lbName.color = isOpen ? DARK : LIGHT;
    if (!isOpen) lbLevel.text = `${FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)!.level}级`;
  }

  /** Far from sight it gives its picture back. */
  set isNear(near: boolean) {
    this.imgPicture.skin = near ? this.picture : '';
  }
}
