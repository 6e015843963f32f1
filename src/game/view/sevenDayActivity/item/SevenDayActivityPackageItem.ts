/*
 * Fills one package card and sells it. setData works out the stock left and whether it can be
 * bought now, and these two steer skins, price and button label. A click goes on to buy, which
 * checks the cost, asks for confirmation and then sends the request.
 */
import { CmdCode } from '@gen/net';
import { SevenDayActivityPackageItemUI } from '@gen/ui/sevenDayActivity/item/SevenDayActivityPackageItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { SevenDayActivityDyProxy } from '../SevenDayActivityDyProxy';
import type { SevenDayPackageRef } from '../sevenDayRules';

/** A package of the first week. */
export class SevenDayActivityPackageItem extends SevenDayActivityPackageItemUI {
  setData(goods: SevenDayPackageRef) {
    const vo = SevenDayActivityDyProxy.re.getSevenDayVO();
    // Held at 0 or above: limit 2 with 3 bought gives 0, not -1, so the !left test below still
    // sees it as sold out.
    const left = Math.max(goods.limit - vo.getPackageBuyCount(goods.refId), 0);
    const { reward, score } = vo.getRewardExceptScore(goods.reward);
    // Both price strings must yield at least one item, as old and price are read unchecked;
    // further items would not be shown.
    const [old] = ItemUtils.design2itemList(goods.originalPrice);
    const [price] = ItemUtils.design2itemList(goods.cost);
    const isOnSale = left > 0 && DynamicActivityProxy.re.activityIsOpenAndGoing(vo.getActivityId());
    this.lblName.text = goods.name;
    this.lblLimit.text = `(${Language.p650}:${left})`;
    this.listReward.array = reward;
    this.lblScore.text = Language.p651 + score + Language.p19;
    this.imgOld.skin = old!.getItemIcon();
    this.lblOld.text = `${old!.count}`;
    this.imgCost.skin = price!.getItemIcon();
    this.lblCost.text = `${price!.count}`;
    this.imgCost.visible = this.lblCost.visible = isOnSale;
    this.imgCard.skin = isOnSale ? 'card' : 'card-off';
    this.btnBuy.skin = isOnSale ? 'btn-green' : 'btn-grey';
    // Sold out comes first, even if the activity has ended. On sale the label is empty, since the
    // cost shows instead; stock left in an activity not going gives p181.
    this.btnBuy.label = !left ? Language.p344 : isOnSale ? '' : Language.p181;
    this.btnBuy.onClick(event => isOnSale && buy(vo.getActivityId(), goods, event));
  }
}

/**
 * Stops before the dialog when the cost cannot be met; the request waits for the player's
 * confirmation.
 */
function buy(activityId: string, { refId, cost }: SevenDayPackageRef, { target }: ClickEvent) {
  if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
  BeMgr.it.bindCode(target, CmdCode.SevenDayActivityPurchaseGift);
  UIHelper.showConfirmView(`${Language.p652}？`, async () =>
    showReward((await SevenDayActivityDyProxy.re.sendCmdSevenDayActivityPurchaseGiftReqMsg(activityId, refId)).reward),
  );
}
