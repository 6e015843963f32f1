/*
 * Shows one furniture with its materials and lets the player make several or sell one. The
 * argument of the dialog is the item's id, from which the cost, the name and the free pieces are
 * looked up. draw sets how many can be made, the picker's count scales the costs in the list, and
 * make and sell send the request and show what came back.
 */
import { CmdCode } from '@gen/net';
import { MakeItemDialogUI } from '@gen/ui/manor/MakeItemDialogUI';
import { Language } from '@/data/Language';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { drawCost } from './drawCost';
import { ManorProxy } from './ManorProxy';
import { MADE_AT_ONCE } from './manorRules';

/** Makes a furniture out of its materials, or sells one for half of them. */
export class MakeItemDialog extends BaseMediator<MakeItemDialogUI, number> {
  static readonly NAME = 'MakeItemDialog';

  override _atlasNames = ['manor'];

  init() {
    this.toDialog();
    this.setViewComponent(new MakeItemDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const item = new ItemVO(this.getArgs());
    ui.cell.setData(item.itemRefId);
    ui.cell.lbName.text = '';
    ui.lbName.text = item.itemName;
    ui.lbDesc.text = item.itemDesc;
    // With a count of 0 the cost of a single piece is shown, so that the player sees what is
    // needed.
    ui.list.renderHandler = (cell, _, cost: ItemVO) => drawCost(cell, cost, Math.max(ui.picker.count, 1));
    ui.picker.onChange = () => ui.list.refresh();
    ui.list.array = this.cost;
    ui.btnConfirm.onClick(event => this.make(event));
    ui.btnSell.onClick(() => this.sell());
  }

  private get cost() {
    return ItemUtils.design2itemList(ManorFurnitureRefMgr.it.getRef(this.getArgs())!.cost);
  }

  override draw() {
    // Each material allows as many pieces as its stock covers in full: 10 in the bag at 4 apiece
    // allow 2, 9 at 3 apiece allow 3, so 2 can be made, unless MADE_AT_ONCE is lower.
    const possible = this.cost.map(item => Math.floor(item.getBagCount() / item.count));
    this.ui.picker.setRange(Math.min(MADE_AT_ONCE, ...possible));
    this.ui.btnSell.gray = ManorProxy.re.countFree(this.getArgs()) < 1;
  }

  /** One that stands nowhere. */
  private sell() {
    // draw only grays the button; this test is what keeps a sale from starting when no piece is
    // free.
    if (ManorProxy.re.countFree(this.getArgs()) < 1) return UIHelper.showTips(Language.p581);
    UIHelper.showConfirmView(Language.p588, async () => {
      const { reward } = await ManorProxy.re.sendSell(this.getArgs(), 1);
      showReward(reward);
    });
  }

  private async make(event: ClickEvent) {
    const { count } = this.ui.picker;
    if (!count) {
      UIHelper.showTips(Language.m222);
      // A count of 0 is taken to mean that some material is short. The first such material decides
      // which ways to get it are shown, and nothing is sent.
      return UIHelper.showItemGetWay(this.cost.find(item => !item.isEnough)!, MakeItemDialog.NAME);
    }
    BeMgr.it.bindCode(event.target, CmdCode.ManorMake);
    const { reward } = await ManorProxy.re.sendMake(this.getArgs(), count);
    showReward(reward);
  }
}
