/*
 * Draws one recharge goal and sizes itself to its rewards. The goal's state picks the card, the
 * button and the badge, and decides whether a click claims the reward or leads to payment.
 */
import { DyRechargeActivityCommonItemUI } from '@gen/ui/dynamicActivity/dyRechargeActivity/item/DyRechargeActivityCommonItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { type RechargeGoalVO, RechargeState } from '../DyRechargeActivityVO';

const PER_LINE = 4;
/**
 * Serves as both height and width of a reward's cell, so cells must stay square.
 */
const LINE = 109;
const LEFT = 18;
const ABOVE_LINES = 115;

/**
 * Every state that getState can return needs an entry, as setData takes it apart unchecked.
 */
const BUTTONS = {
  [RechargeState.ready]: { card: 'card-hot', skin: 'btn-green', label: Language.p200 },
  [RechargeState.open]: { card: 'card', skin: 'btn-blue', label: Language.p202 },
  [RechargeState.claimed]: { card: 'card-off', skin: 'btn-grey', label: Language.p201 },
};

/** So many yuan, and what they bring. It is as high as its rewards need. */
export class DyRechargeActivityCommonItem extends DyRechargeActivityCommonItemUI {
  setData(goal: RechargeGoalVO) {
    const { list, btnRecharge } = this;
    const state = goal.getState();
    const items = goal.getItems();
    const { card, skin, label } = BUTTONS[state]!;
    this.lbTitle1.text = goal.getTitle().join('');
    this.lbDesc.text = goal.getProgressLeftDesc();
    this.lbProgress.text = goal.getProgressBarProgressStr();
    this.pbCharge.value = goal.share;
    this.pbCharge.fillSkin = goal.share < 1 ? 'bar-yellow' : 'bar-green';
    this.imgCard.skin = card;
    Object.assign(btnRecharge, { skin, label, disabled: state === RechargeState.claimed });
    btnRecharge.onClick(event =>
      state === RechargeState.ready ? goal.takeRewardHandler(event) : UIHelper.showRechargeDiamondView(event),
    );
    this.imgRedPoint.visible = state === RechargeState.ready;
    const lines = Math.ceil(items.length / PER_LINE);
    // Gaps lie only between lines: 6 items make 2 lines, and with a spaceY of 10 that is 2 * 119 -
    // 10 = 228, so the row is 115 + 228 = 343 high.
    list.height = lines * (LINE + list.spaceY) - list.spaceY;
    this.height = ABOVE_LINES + list.height;
    // A single line stands in the middle.
    const free = Math.max(PER_LINE - items.length, 0) * (LINE + list.spaceX);
    // Half of the unused width goes to the left: 3 items with a spaceX of 10 leave 119 free, so x
    // is 18 + 59.5 = 77.5. Four or more leave none.
    list.x = LEFT + free / 2;
    list.array = items;
  }
}
