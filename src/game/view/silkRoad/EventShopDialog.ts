/*
 * Offers one item from a pedlar, with an old price beside the real one, to buy or to pass by. The
 * window's event holds the goods, and its reward row gives both costs. The window closes on the
 * SilkRoadDealEvent reply, whose handler also leaves a text in SilkRoadProxy for the map view to
 * say later.
 */
import { CmdCode, type net } from '@gen/net';
import { EventShopDialogUI } from '@gen/ui/silkRoad/EventShopDialogUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { meet, passOn } from './roadFrame';
import { SilkRoadProxy } from './SilkRoadProxy';
import { reservedCoins, rewardRowOf } from './silkRules';

const { SILK_ROAD_COIN } = eCURRENCY_INITIAL_TYPE;
const STRIKE = 50;

/** A pedlar at the road with the last thing that he has. */
export class EventShopDialog extends BaseMediator<EventShopDialogUI, net.CmdSilkRoadEventInfo> {
  static readonly NAME = 'EventShopDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  init() {
    this.toDialog();
    this.setViewComponent(new EventShopDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SilkRoadDealEvent];
  }

  override handleNotification(notification: Notification) {
    const { giveUp } = notification.getBody<net.CmdSilkRoadDealEventRspMsg>();
    const { good, fair } = SilkRoadRefMgr.it.getWeightRef(this.getArgs().eventRefId)!;
    // giveUp in the reply picks the text, so refusing and buying share this one way out.
    SilkRoadProxy.re.word = giveUp ? fair : good;
    this.destroy();
  }

  override onInitUI() {
    const { ui } = this;
    const event = this.getArgs();
    const row = rewardRowOf(event);
    if (!row) return this.destroy();
    meet(this);
    // Only the first entry of each list is used, so the goods, the old cost and the new cost must
    // each hold at least one.
    const [good] = ItemUtils.server2itemList(event.shopReward);
    const [old] = ItemUtils.design2itemList(row.originalCost);
    const [price] = ItemUtils.design2itemList(row.cost);
    ui.box.setData(good!);
    ui.lbName.text = good!.itemName;
    ui.lbName.color = good!.orderColor;
    ui.imgOld.skin = old!.getItemIcon();
    ui.lbOld.text = MathUtil.brief(old!.count);
    // Needs the text set first, because the width follows the number: a label 60 wide gives a
    // strike of 110.
    ui.imgStrike.width = STRIKE + ui.lbOld.width;
    ui.imgPrice.skin = price!.getItemIcon();
    ui.lbPrice.text = MathUtil.brief(price!.count);
    ui.viewRes.dataSource = price!.itemRefId;
    ui.btnBuy.onClick(event => this.buy(row.cost, event));
    ui.btnGiveUp.onClick(click => passOn(event, click));
  }

  private async buy(cost: string, event: ClickEvent) {
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event, EventShopDialog.NAME)) return;
    const { itemRefId, count } = ItemUtils.design2itemList(cost)[0]!;
    // Only silk road coins are held to the reserve. With 500 coins, a cost of 300 and a reserve of
    // 250, the 200 left are too few and the purchase stops; exactly 250 left would pass.
    const isKept = itemRefId !== SILK_ROAD_COIN || ItemUtils.getResItemNum(itemRefId) - count >= reservedCoins();
    if (!isKept) return UIHelper.showTips(Language.w56);
    BeMgr.it.bindCode(event.target, CmdCode.SilkRoadDealEvent);
    const { reward } = await SilkRoadProxy.re.send7005(this.getArgs().eventUniqueId);
    UIHelper.showRewardView(ItemUtils.server2itemList(reward));
  }
}
