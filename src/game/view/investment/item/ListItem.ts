/*
 * Shows a project on offer and lets the player start it. Filling the row also binds its button,
 * and a click has to pass two checks, room in the cabinet and an injection item in stock, before
 * the request goes out. The list that owns the cells marks the best one and starts the unrolling
 * after a refresh.
 */
import { CmdCode } from '@gen/net';
import { ListItemUI } from '@gen/ui/investment/item/ListItemUI';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Tween } from '@/qj/engine';
import type { InvestmentInfoVO } from '../InvestmentInfoVO';
import { InvestmentProxy } from '../InvestmentProxy';
import { InvestmentUtils } from '../InvestmentUtils';
import { writeName } from './InvestmentItem';
import { fillRewards, rewardOf } from './rewardList';

const WIDTH = 688;
const UNROLL_MS = 180;

/** A project on offer. */
export class ListItem extends ListItemUI {
  /** The cabinet is full, and says so. */
  static onFull = () => {};

  setData({ baseInfo }: InvestmentInfoVO) {
    const { ref, investmentOrder, investmentRewardRef } = baseInfo;
    this.viewItem.setData(baseInfo, 0);
    writeName(this.lbName, baseInfo);
    // The name has to be written before this, since its width decides where the description
    // starts. A name that ends at 200 puts it at 212 and leaves 688 - 212 = 476.
    this.lbDesc.x = this.lbName.x + this.lbName.width + 12;
    this.lbDesc.maxWidth = WIDTH - this.lbDesc.x;
    this.lbDesc.text = ref.desc;
    // One part for each order, parted by '#'. Orders count from 1, so order 3 reads index 2.
    const once = ItemUtils.design2itemList(investmentRewardRef.onceReward.split('#')[investmentOrder - 1]!);
    // The second list begins where the first one ends, gap included. An empty first list takes up
    // no room.
    this.uiReward1.x = fillRewards(this.uiReward, once, 1);
    fillRewards(this.uiReward1, rewardOf(baseInfo));
    UIHelper.bindClick(this.btn, event => this.begin(baseInfo.uniqueId, event));
  }

  /** The best one on offer catches the eye. */
  set isBest(isBest: boolean) {
    this.imgCard.skin = isBest ? 'card-hot' : 'card';
    this.btn.skin = isBest ? 'btn-yellow' : 'btn-blue';
  }

  /** A new plan is laid out. */
  unroll(delay: number) {
    // Flat at once, so the plan stays unseen until its delay is over.
    this.viewItem.scale.x = 0;
    this.viewItem.timer.once(delay, () => Tween.to(this.viewItem.scale, { x: 1 }, UNROLL_MS));
  }

  private begin(uniqueId: number, event: ClickEvent) {
    // Room is checked first, so a player with a full cabinet is not led to buy injections that
    // could not be used here.
    if (InvestmentUtils.isFull) {
      ListItem.onFull();
      return UIHelper.showTips(Language.Lang.lb31);
    }
    if (ItemUtils.getResItemNum(Item.INJECTION_NUM) <= 0) {
      UIHelper.commonBuySelectAdDialog(Item.INJECTION_NUM, Item.INJECTION_CARD, event);
      return UIHelper.showTips(Language.w90);
    }
    BeMgr.it.bindCode(event.target, CmdCode.InvestmentBegin);
    InvestmentProxy.re.send1653(uniqueId);
  }
}
