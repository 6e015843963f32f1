/*
 * Draws a card of the race's shop and handles its button, both for parcels with a price and for
 * presents without one. setData takes past purchases from the race's state and readiness from
 * race.presents. A ready present goes straight to buy; a parcel first passes the dialog in
 * askToBuy, which calls buy once the whole price is covered. A present that is not ready leads to
 * recharging while the race is going.
 */
import { KfLimitTimeConsumeShopItemUI } from '@gen/ui/kfLimitRank/item/KfLimitTimeConsumeShopItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { CommonBuyConfirmDialog2 } from '@/game/view/common/CommonBuyConfirmDialog2';
import { UIHelper } from '@/game/view/common/UIHelper';
import { isReady } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { visit } from '@/qj/util/visit';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ConsumeRace } from '../ConsumeRace';
import type { ConsumeShopRef } from '../consumeRules';

const { Buy, Goto, Receive } = Language.BtnText;
const MOST = 999;
/** The parcel lands on the pile before it is opened. */
const DROP_MS = 500;

/** A parcel that is for sale, or a present for whoever charges so much on a day. */
export class KfLimitTimeConsumeShopItem extends KfLimitTimeConsumeShopItemUI {
  setData(ref: ConsumeShopRef, activityId: string) {
    const race = ConsumeRace.of(activityId);
    const state = race?.state;
    this.btnBuy.onClick(() => {});
    if (!race || !state) return;
    const { refId, amount, score, price, vipExp } = ref;
    const item = new ItemVO(refId, 1);
    const remaining = amount - (state.getShopBuyCount(refId) ?? 0);
    // A price that yields no item leaves cost undefined, and the card is then handled as a present
    // throughout.
    const [cost] = ItemUtils.design2itemList(price);
    const present = race.presents.find(goal => goal.ref.refId === refId);
    const isFree = !cost;
    const isReached = !!present && isReady(present);
    this.viewItem.setData(item);
    this.lbName.text = item.itemName;
    this.htmlDesc.innerHTML = item.getItemConfig()?.desc ?? '';
    this.lbScore.text = `+${score}`;
    this.imgSaleOut.visible = remaining <= 0;
    this.imgSaleOut.text = isFree ? '已领取' : '已售罄';
    this.btnBuy.visible = remaining > 0;
    // Being sold out comes first, so a ready present that has been taken up to its amount no
    // longer looks hot.
    this.imgCard.skin = remaining <= 0 ? 'card-off' : isFree && isReached ? 'card-hot' : 'card';
    this.boxCost.visible = this.boxLimit.visible = !isFree && remaining > 0;
    this.lbCharge.visible = isFree && vipExp > 0 && remaining > 0 && race.isGoing;
    this.lbCharge.text = StringUtil.format(Language.y154, GlobalData.player.cumulativeChargeDaily, vipExp);
    this.lbLimit.text = `剩 ${remaining}`;
    this.lbBuy.text = !isFree ? Buy : isReached ? Receive : Goto;
    // Readiness is asked before isGoing, here as in the click below: a ready present can still be
    // claimed once the race is over, while anything else turns grey.
    this.btnBuy.skin = isReached ? 'btn-green' : !race.isGoing ? 'btn-grey' : isFree ? 'btn-blue' : 'btn-green';
    RPMgr.setIcon(
      remaining > 0 && (isFree ? isReached : cost.itemRefId === eCURRENCY_INITIAL_TYPE.DOLLAR),
      this.imgRed,
    );
    if (cost) {
      this.imgCost.skin = cost.getItemIcon();
      this.lbCost.text = MathUtil.brief(cost.count);
    }
    this.btnBuy.onClick(event => {
      if (isReached) return buy(race, refId, amount, event);
      if (!race.isGoing) return UIHelper.showTips(Language.p181);
      // At most 999 go at once: with 1500 remaining the dialog gets 999, with 6 it gets 6.
      if (cost) return askToBuy(race, item, cost, Math.min(remaining, MOST), event);
      return UIHelper.showRechargeDiamondView();
    });
  }
}

function askToBuy(race: ConsumeRace, item: ItemVO, cost: ItemVO, most: number, event: ClickEvent) {
  const handler = (count: number) => {
    const price = new ItemVO(cost.itemRefId, count * cost.count);
    // The total is checked, not the price of one: 3 at 20 need 60. When that is not covered, no
    // purchase is sent.
    if (ItemUtils.checkAndShowConsumeEnoughWithLog([price], event)) buy(race, item.itemRefId, count, event);
  };
  BeMgr.it.bindView(CommonBuyConfirmDialog2.NAME, BeTransVO.create(event.target));
  ViewMgr.it.push(CommonBuyConfirmDialog2, [item, cost, handler, null, most]);
}

async function buy(race: ConsumeRace, refId: number, count: number, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, race.buyCode);
  // The wait runs alongside the request, so a reply after 200 ms is held back for 300 more and one
  // after 900 ms not at all. If the purchase fails, no reward is shown.
  const dropped = new Promise(done => setTimeout(done, DROP_MS));
  const [{ reward }] = await visit().during(Promise.all([race.buy(refId, count), dropped]));
  showReward(reward);
}
