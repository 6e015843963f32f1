/*
 * Sells the day's pieces at two counters, and for diamonds puts one more on the second. The counts
 * come from the shop reply in RacecourseProxy, while the pieces themselves are worked out from the
 * counter and the server's time. The proxy writes what a purchase changes back into that reply,
 * and draw derives shelves, labels and colours from it. Both buying and asking for more check the
 * currency before they send.
 */
import { CmdCode } from '@gen/net';
import { RacecourseShopViewUI } from '@gen/ui/racecourse/RacecourseShopViewUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { RacecourseProxy } from './RacecourseProxy';
import { askCost, COUNTERS, goodsOn, HIGH, LOW, MOST_ASKED } from './racecourseRules';

const { DIAMONDS, HORSE_SHOP_MONEY } = eCURRENCY_INITIAL_TYPE;

interface Piece {
  item: ItemVO;
  isSold: boolean;
  isNext: boolean;
}

/** Two counters, on which today's pieces stand in line. */
export class RacecourseShopView extends BaseMediator<RacecourseShopViewUI> {
  static readonly NAME = 'RacecourseShopView';

  override prepare() {
    // Fetches the counts that draw and buy read from the proxy.
    return RacecourseProxy.re.sendShopInfo();
  }

  init() {
    this.toDialog();
    this.setViewComponent(new RacecourseShopViewUI());
  }

  override listNotificationInterests() {
    const { RacecourseShopInfo, RacecourseShopBuy, RacecourseShopBuyCount } = CmdCode;
    return [CmdCode.ItemBc, RacecourseShopInfo, RacecourseShopBuy, RacecourseShopBuyCount];
  }

  override onInitUI() {
    const { ui } = this;
    ui.lbText1.text = '刷子、草料、半新的铃铛。挑完，马会自己点头。';
    ui.lbText2.text = '东西少，都擦得亮。每天上几件，写在牌子上。';
    ui.imgHave.skin = new ItemVO(HORSE_SHOP_MONEY).getItemIcon();
    // One renderer serves both lists, since shelf gives them the same kind of cells.
    for (const list of [ui.list1, ui.list2])
      list.renderHandler = ({ box, imgSold, imgNext, lbNext }, _, { item, isSold, isNext }: Piece) => {
        box.setData(item);
        box.gray = isSold;
        imgSold.visible = isSold;
        imgNext.visible = lbNext.visible = isNext;
      };
    UIHelper.bindClick(ui.btnLow, event => this.buy(LOW, event));
    UIHelper.bindClick(ui.btnHigh, event => this.buy(HIGH, event));
    UIHelper.bindClick(ui.btnMore, event => this.ask(event));
  }

  override draw() {
    const { ui } = this;
    const { lowShopCount, highShopCount, highShopBuyCount } = RacecourseProxy.re.shop;
    // Pieces sell from the front of the line. With 5 pieces and 2 left, indexes 0 to 2 are sold, 3
    // is next and 4 still waits. With none left, no index equals the count, so nothing is marked
    // as next.
    const shelf = (type: number, left: number, asked = 0) => {
      // Pieces that the player has asked for lengthen the line; the low counter has none, hence
      // the default of 0.
      const count = COUNTERS[type]!.pieces + asked;
      return goodsOn(type, TimerUtils.serverTime, count).map((cell, i): Piece => {
        const [item] = ItemUtils.design2itemList(cell);
        return { item: item!, isSold: i < count - left, isNext: i === count - left };
      });
    };
    ui.list1.array = shelf(LOW, lowShopCount);
    ui.list2.array = shelf(HIGH, highShopCount, highShopBuyCount);
    ui.lbLeft1.text = `今天还有${lowShopCount}件`;
    ui.lbLeft2.text = `今天还有${highShopCount}件`;
    ui.btnLow.label = lowShopCount ? `${COUNTERS[LOW]!.price}奖章买下` : '卖完了';
    ui.btnHigh.label = highShopCount ? `${COUNTERS[HIGH]!.price}奖章买下` : '卖完了';
    ui.btnLow.skin = lowShopCount ? 'btn-yellow' : 'btn-grey';
    ui.btnHigh.skin = highShopCount ? 'btn-yellow' : 'btn-grey';
    // Once the limit is reached the button goes, so ask isn't offered with a count beyond it.
    ui.btnMore.visible = highShopBuyCount < MOST_ASKED;
    ui.btnMore.label = `${askCost(highShopBuyCount)}钻再上一件`;
    ui.lbHave.text = `赛车奖章 ${MathUtil.brief(ItemProxy.re.getCount(HORSE_SHOP_MONEY))}`;
  }

  private async buy(type: number, { target }: ClickEvent) {
    const { lowShopCount, highShopCount } = RacecourseProxy.re.shop;
    // An empty counter is reported before the price is checked, so nobody is told of missing
    // medals for a piece that can't be had.
    if (!(type === LOW ? lowShopCount : highShopCount)) return UIHelper.showTips('今天的卖完了，明天再来');
    if (!ItemUtils.checkAndShowConsumeEnough(`1_${HORSE_SHOP_MONEY}_${COUNTERS[type]!.price}`)) return;
    BeMgr.it.bindCode(target, CmdCode.RacecourseShopBuy);
    showReward((await RacecourseProxy.re.sendShopBuy(type)).reward);
  }

  private ask({ target }: ClickEvent) {
    // The price is fixed before the question, so the sum that the player agrees to is the one
    // checked afterwards.
    const cost = askCost(RacecourseProxy.re.shop.highShopBuyCount);
    UIHelper.showConfirmView(`花${cost}钻石，请看台柜台再上一件？`, async () => {
      // Checked after the player has agreed, since the balance may have changed while the question
      // was open.
      if (!ItemUtils.checkAndShowConsumeEnough(`1_${DIAMONDS}_${cost}`)) return;
      BeMgr.it.bindCode(target, CmdCode.RacecourseShopBuyCount);
      showReward((await RacecourseProxy.re.sendShopBuyCount(1)).reward);
    });
  }
}
