/*
 * Shows one basket at a time with its row of falling prices, and sells it piece by piece. All that
 * draw shows follows from the selected tab and the present offer; the number already bought picks
 * the current price. A purchase passes three checks and a confirmation before it is sent, and the
 * reward appears only after a pause.
 */
import { CmdCode, net } from '@gen/net';
import { SubDiscountUI } from '@gen/ui/activityRank/SubDiscountUI';
import { eGetWayType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ActivityRankProxy } from '../ActivityRankProxy';
import { pageOffer } from '../pageOffer';

/** So long one looks on. */
const GIVE_IN_MS = 900;

/** Two baskets whose price falls each time that somebody buys one. */
export class SubDiscount extends BaseSubMediator<SubDiscountUI> {
  static readonly NAME = 'SubDiscount';

  init() {
    this.setViewComponent(new SubDiscountUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  private get baskets() {
    return ActivityRankProxy.re.getRefs('activityRankDiscountRef');
  }

  override onInitUI() {
    const { tabBasket, btnVip, imgWords } = this.ui;
    this.fitItemsTopHeight = [imgWords];
    tabBasket.labels = this.baskets.map(({ name }) => name).join(',');
    tabBasket.selectedIndex = 0;
    // Set after the first selection, so choosing basket 0 above does not draw through this
    // handler.
    tabBasket.onSelect = () => this.draw();
    btnVip.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.VIP, event));
  }

  override draw() {
    const { re } = ActivityRankProxy;
    if (!re.isGoing) return;
    const { ui } = this;
    const basket = this.baskets[ui.tabBasket.selectedIndex]!;
    const offer = pageOffer(net.CmdActivityRankPage.ActivityRankDiscount, basket);
    const names = basket.falling!.map(tenths => `${tenths}折`);
    // The count of pieces bought is also the index of the current price. With a limit of 5 and 3
    // left, bought is 2: names[2] holds now and names[3] comes next. Past the end of the list both
    // are undefined, which the texts below take for an empty basket.
    const bought = basket.limit - offer.left;
    const [now, next] = [names[bought], names[bought + 1]];
    ui.carriers.setData(basket.refId, bought, now ?? '空了');
    ui.btnVip.visible = !!basket.vip;
    ui.listReward.array = ItemUtils.design2itemList(basket.reward);
    ui.lbBought.text = `${bought}`;
    ui.lbNext.text = next ? `现在${now}，再买1次，降到${next}` : now ? `现在${now}，最后一筐` : '筐空了';
    ui.prices.setData(names, bought);
    const [old] = ItemUtils.design2itemList(basket.cost);
    const [price] = ItemUtils.design2itemList(offer.cost);
    ui.imgOld.skin = ui.imgNew.skin = old!.getItemIcon();
    ui.lbOld.text = `${old!.count}`;
    // The price is read only while something is left; a basket that is sold out shows a dash.
    ui.lbNew.text = offer.left ? `${price!.count}` : '-';
    ui.btnBuy.skin = offer.left ? 'btn-yellow' : 'btn-grey';
    ui.btnBuy.label = offer.left ? '购买' : '已售罄';
    // Bound again at each draw, so that the tap carries the offer with the price and the count
    // just shown.
    ui.btnBuy.onClick(event => this.buy(offer, event));
  }

  /** One at a time, for the next one is cheaper. The two give in before the player unpacks it. */
  private buy({ name, cost, left, vip = 0, buy }: ReturnType<typeof pageOffer>, { target }: ClickEvent) {
    // Sold out comes first, then the VIP level, then the cost, so the player is told of a lack of
    // means only for something he could buy at all.
    if (!left) return UIHelper.showTips(Language.p344);
    if (vip > GlobalData.player.vipLevel) return UIHelper.showTips(Language.p168);
    if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
    UIHelper.showBuyPackConfirmView(`把${name}抬走吗？`, cost, async () => {
      BeMgr.it.bindCode(target, CmdCode.ActivityRankBuy);
      const { reward } = await buy(1);
      await untilSeen(this.ui, GIVE_IN_MS);
      showReward(reward);
    });
  }
}
