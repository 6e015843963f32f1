import { ItemFucitem1UI } from '@gen/ui/item/item/ItemFucitem1UI';
import { NotifyName } from '@/data/NotifyName';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ViewMgr } from '@/qj/window/ViewMgr';

const NAME_Y = 0;
/** When a closed way opens stands below its name. */
const LINE = 32;

/** A place where an item comes from. */
export class ItemFucitem1 extends ItemFucitem1UI {
  /** The item that the player looks for. */
  itemRefId?: number;
  private wayId = 0;
  private viewName = '';

  constructor() {
    super();
    UIHelper.bindClick(this.btnGO, event => this.go(event));
  }

  /** The way's id, or "id_1" for a recommended one. The named screen closes when the player goes. */
  setData(data: number | string, viewName = '') {
    const [id, recommend] = String(data).split('_').map(Number);
    this.wayId = id!;
    this.viewName = viewName;
    const way = GetAwayRefMgr.it.getGetAwayRefById(id!);
    this.txtName.text = way?.name ?? '';
    const closed = GetWayMgr.it.opensAt(id!);
    this.gray = !!closed;
    this.lbClosed.text = closed;
    this.txtName.y = closed ? NAME_Y - LINE / 2 : NAME_Y;
    this.btnGO.visible = way?.showJump === 1;
    this.recommendImg.visible = recommend === 1;
    this.recommendImg.x = this.txtName.x + this.txtName.width + 12;
  }

  private go(event: ClickEvent) {
    if (!GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.wayId, event, this.itemRefId)) return;
    ViewMgr.it.popByName('ItemInfoDialog');
    if (this.viewName) EventCenter.eventAll(NotifyName.CLOSE_TARGET, this.viewName);
  }
}
