/*
 * Shows a trip that is under way and lets the player pay to end it at once. `draw` sets the goods
 * and the hurries left, while a timer redraws the price each second from the time that remains.
 * The dialog closes when the countdown ends or the paid return is done.
 */
import { CmdCode } from '@gen/net';
import { SuperFactoryItemDialogUI } from '@gen/ui/superFactory/SuperFactoryItemDialogUI';
import { PathUtil } from '@/data/PathUtil';
import { SuperFactoryProductRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { hasteCost, lossOf } from './factoryRules';
import { goodsOf } from './goods';
import { SuperFactoryProxy } from './SuperFactoryProxy';
import { tellTrip } from './tellTrip';

const BELOW_BUTTON = 656;

/** A trip that is under way: who is out, what they will bring, and what it costs to have them back at once. */
export class SuperFactoryItemDialog extends BaseMediator<SuperFactoryItemDialogUI, number> {
  static readonly NAME = 'SuperFactoryItemDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SuperFactoryItemDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerBc, CmdCode.SuperFactoryInfo];
  }

  /**
   * Looked up at each use, so a redraw shows the workshop's present state, such as new raids.
   */
  private get shop() {
    return SuperFactoryProxy.re.getWorkshop(this.getArgs())!;
  }

  override onInitUI() {
    const { ui, shop } = this;
    const { name, icon } = SuperFactoryProductRefMgr.it.getProduct(shop.productId)!;
    this.setTitle('采购中');
    ui.imgIcon.skin = PathUtil.getItem(icon);
    ui.lbName.text = name;
    ui.lbTime.setData(SuperFactoryProxy.re.getEndTime(shop), '{0}后到家', () => this.onBtnClose());
    ui.listCrew.renderHandler = (cell, _, talentRefId: number) => cell.setTalent(talentRefId);
    ui.listCrew.array = shop.talentRefId;
    UIHelper.bindClick(ui.btnFast, event => this.hurry(event));
    // The price falls by the hour.
    ui.btnFast.timer.loop(1000, () => this.drawCost());
  }

  override draw() {
    const { ui, shop } = this;
    const goods = goodsOf(shop.productId, shop.level);
    // Each raid costs the same part of the full count: if 100 lost 10 per raid, two raids would
    // leave 80. The items are changed in place, so `goodsOf` must give new ones at each draw, or
    // the losses would add up.
    for (const item of goods) item.count -= shop.plunderedCount * lossOf(item.count);
    ui.listGoods.array = goods;
    ui.lbGoods.text = shop.plunderedCount ? `被掠夺了${shop.plunderedCount}次，还能带回大约这些` : '大约能带回这些';
    const { hurriesLeft } = SuperFactoryProxy.re;
    // Compared with 0 itself, because the number may not be known yet; then the button stays and
    // the text is empty.
    const isOver = hurriesLeft === 0;
    ui.btnFast.visible = !isOver;
    // Without the button, the text moves to where its middle was: with y 600 and height 80, to
    // 640.
    ui.lbHurries.y = isOver ? ui.btnFast.y + ui.btnFast.height / 2 : BELOW_BUTTON;
    ui.lbHurries.text = isOver ? '今天催得够多了，让他们好好走完这趟' : hurriesLeft ? `今天还能催${hurriesLeft}趟` : '';
    this.drawCost();
  }

  private get cost() {
    const left = SuperFactoryProxy.re.getEndTime(this.shop) - TimerUtils.serverTime;
    // At least one millisecond is charged for, even if the trip has just ended.
    return ItemUtils.design2itemList(hasteCost(Math.max(left, 1)))[0]!;
  }

  private drawCost() {
    this.ui.imgCost.skin = this.cost.getItemIcon();
    this.ui.lbCost.text = String(this.cost.count);
  }

  private async hurry({ target }: ClickEvent) {
    if (!ItemUtils.checkAndShowConsumeEnough([this.cost])) return;
    BeMgr.it.bindCode(target, CmdCode.SuperFactoryComplete);
    // Kept from before the request, because the getter would afterwards read the workshop without
    // this trip.
    const { shop } = this;
    const { reward } = await SuperFactoryProxy.re.sendComplete(shop.refId, true);
    tellTrip('back', shop);
    showReward(reward);
    // The countdown may have closed the dialog while the answer was on its way.
    if (this.isOpen) this.onBtnClose();
  }
}
