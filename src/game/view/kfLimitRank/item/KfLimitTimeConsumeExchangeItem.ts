/*
 * Fills a card with a reward that is paid for in race points, and carries out the exchange.
 * setData sets what has been exchanged against the limit in the table and binds the click. A click
 * goes through askForSecond to the buying dialog, whose handler calls exchange; that checks the
 * points once more, sends the request and shows the reward.
 */
import { KfLimitTimeConsumeExchangeItemUI } from '@gen/ui/kfLimitRank/item/KfLimitTimeConsumeExchangeItemUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { CommonBuyConfirmDialog2 } from '@/game/view/common/CommonBuyConfirmDialog2';
import { UIHelper } from '@/game/view/common/UIHelper';
import { askForSecond, isInWardrobe } from '@/game/view/item/askForSecond';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ConsumeRace } from '../ConsumeRace';
import { type ConsumePointsRef, exchangeKey } from '../consumeRules';

/** Something that can be had for points. */
export class KfLimitTimeConsumeExchangeItem extends KfLimitTimeConsumeExchangeItemUI {
  setData(ref: ConsumePointsRef, activityId: string) {
    const race = ConsumeRace.of(activityId);
    const state = race?.state;
    // Without a race or its state the return below leaves the card with this empty handler and its
    // former looks.
    this.btnExchange.onClick(() => {});
    if (!race || !state) return;
    const key = exchangeKey(ref);
    const [item] = ItemUtils.design2itemList(ref.reward);
    // With a count of 5 and 2 exchanged, 3 remain; a key for which there is no number counts as 0.
    const remaining = ref.count - (state.getExchangeCount(key) ?? 0);
    this.viewItem.setData(item!);
    this.lbName.text = item!.itemName;
    this.lbName.color = item!.orderColor;
    this.lbScore.text = MathUtil.brief(ref.cost);
    this.lbRemain.text = isInWardrobe(ref.reward) ? Language.p294 : `剩 ${remaining}`;
    this.boxRemain.visible = this.btnExchange.visible = remaining > 0;
    this.imgExchangeOut.visible = remaining <= 0;
    this.imgCard.skin = remaining > 0 ? 'card' : 'card-off';
    // With 150 points and a cost of 200 the button turns grey but keeps its click; exchange then
    // answers with a tip.
    const skin = state.points >= ref.cost ? 'btn-green' : 'btn-grey';
    this.btnExchange.skin = skin;
    this.lbScore.style = `btnSmall ${skin}`;
    this.btnExchange.onClick(event => {
      const price = new ItemVO(eCURRENCY_INITIAL_TYPE.DOLLAR, ref.cost);
      const handler = (count: number) => exchange(race, key, count, count * ref.cost, event);
      const { points } = state;
      askForSecond(ref.reward, () => {
        BeMgr.it.bindView(CommonBuyConfirmDialog2.NAME, BeTransVO.create(event.target));
        ViewMgr.it.push(CommonBuyConfirmDialog2, [
          ...([item!, price, handler, null, remaining] as const),
          ...([true, Language.p345, true, points] as const),
        ]);
      });
    });
  }
}

async function exchange(race: ConsumeRace, key: string, count: number, cost: number, { target }: ClickEvent) {
  // Checked when the dialog hands over a count, and against the total: 3 at 200 need 600, so 599
  // points are refused before anything is sent.
  if (race.state!.points < cost) return UIHelper.showTips(Language.p507);
  BeMgr.it.bindCode(target, race.exchangeCode);
  showReward((await race.exchange(key, count)).reward);
}
