/*
 * Shows the koi market and sells what the chosen fish offers. The chosen stall is the view's own
 * state: onInitUI() picks one, a tap in the pond changes it, and draw() fills the texts, the price
 * and the button from it. Offers are worked out anew at each use, so a redraw after a notification
 * shows the current stock.
 */
import { CmdCode, net } from '@gen/net';
import { PuckyViewUI } from '@gen/ui/pucky/PuckyViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { UIHelper } from '@/game/view/common/UIHelper';
import { offerOf, takeOffer } from '@/game/view/dynamicActivity/offers';
import { SceneMediator } from '@/game/view/dynamicActivity/SceneMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { Notification } from '@/qj/facade/Notification';
import { PuckyProxy } from './PuckyProxy';
import type { PuckyRef } from './puckyRules';

/** The market of the koi: they are not for sale, they watch whoever buys. */
export class PuckyView extends SceneMediator<PuckyViewUI> {
  static readonly NAME = 'PuckyView';
  static readonly fnId = eOpenRefId.Pucky;
  protected override readonly goneText = '集市收了。鱼都沉下去睡了';

  private chosen?: PuckyRef;

  init() {
    this._atlasNames = ['pucky'];
    this.setViewComponent(new PuckyViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.pucky;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.PuckyBuy];
  }

  override handleNotification(notification: Notification) {
    // The body holds nothing but the refId, whatever its type promises. Changes of the activity
    // come through here as well and just redraw.
    if (notification.getName() === CmdCode.PuckyBuy) this.ui.pond.leap(notification.getBody<PuckyRef>().refId);
    this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = PuckyProxy;
    this.drawTop(eSystemType.pucky, '收市 {0}');
    this.fitItemsTopHeight = [ui.boxTop, ui.pond];
    ui.viewRes.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    // Opens on the first fish that still has something, or on the first of all when everything is
    // sold. Without stalls it stays undefined and draw() does nothing.
    this.chosen = re.stalls.find(stall => offer(stall).left) ?? re.stalls[0];
    ui.pond.setData(re.stalls, stall => {
      this.chosen = stall;
      this.draw();
    });
    UIHelper.bindClick(ui.btnCharge, () => UIHelper.showRechargeDiamondView());
    // The offer is made at the tap, so it belongs to the fish chosen by then.
    UIHelper.bindClick(ui.btnBuy, event => takeOffer(offer(this.chosen!), event));
  }

  override draw() {
    const { ui, chosen } = this;
    const { re } = PuckyProxy;
    if (!chosen || !re.info) return;
    const { left, cost, reward } = offer(chosen);
    // An empty cost leaves the price undefined, which means a gift: green button, no cost shown.
    const [price] = ItemUtils.design2itemList(cost);
    const items = ItemUtils.design2itemList(reward);
    ui.pond.show(chosen.refId, stall => offer(stall));
    ui.listReward.array = items;
    ui.lbName.text = `${chosen.name}的${items.map(({ itemName }) => itemName).join('和')}`;
    ui.lbWords.text = chosen.words;
    // The texts begin to the right of the rewards. Two items give x = 40 + 224 = 264, which leaves
    // 718 - 264 = 454 for the words.
    ui.lbName.x = ui.lbWords.x = ui.lbLeft.x = 40 + items.length * 112;
    ui.lbWords.width = 718 - ui.lbWords.x;
    ui.lbLeft.text = left ? `今天还剩${left}份` : this.soldOut;
    ui.btnBuy.skin = !left ? 'btn-grey' : price ? 'btn-yellow' : 'btn-green';
    ui.btnBuy.label = price ? '跟它买' : '收下';
    ui.btnBuy.labelY = price && left ? -20 : -4;
    ui.cost.visible = !!price && left > 0;
    if (price) ui.cost.setData([price]);
  }

  private get soldOut() {
    if (this.goesOnTomorrow) return '今天的没了，明天又有';
    // Reached when the chosen fish has nothing left; the words depend on whether another one still
    // has.
    return PuckyProxy.re.stalls.some(stall => offer(stall).left)
      ? '卖光了，今晚收市。别的鱼还有'
      : '全卖光了，鱼先下班';
  }
}

/** What a fish has today. */
function offer(stall: PuckyRef) {
  // Adds to the offer the command and the call for buying it. It needs a running activity, which
  // draw() checks first.
  const { re } = PuckyProxy;
  const buy = (count: number) => re.sendBuy(stall.refId, count);
  return { ...offerOf(re.info!, PuckyProxy.PuckyRef, stall), code: CmdCode.PuckyBuy, buy };
}
