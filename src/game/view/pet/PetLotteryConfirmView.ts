/*
 * Shows how many eggs a draw hatches and what it costs at the nest, and runs the caller's callback
 * on consent. Cancelling just closes the window, so the callback is never called.
 */
import type { net } from '@gen/net';
import { PetLotteryConfirmViewUI } from '@gen/ui/pet/PetLotteryConfirmViewUI';
import { eOpenRefId } from '@/data/constants';
import { costOf } from '@/game/view/draw/drawOn';
import { timesOf } from '@/game/view/draw/drawRules';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { nest } from './hatch';

type Args = [lotteryId: number, costType: net.WishTreeCostType, confirm: () => void];

/** Asks before eggs are paid for. */
export class PetLotteryConfirmView extends BaseMediator<PetLotteryConfirmViewUI, Args> {
  static readonly NAME = 'PetLotteryConfirmView';
  static readonly fnId = eOpenRefId.pet;

  init() {
    this.toDialog();
    this.setViewComponent(new PetLotteryConfirmViewUI());
  }

  override onInitUI() {
    const { lbText, cost, btnCancel, btnConfirm } = this.ui;
    const [, costType, confirm] = this.getArgs();
    lbText.text = `孵化${timesOf(costType)}颗蛋？`;
    cost.setData(costOf(nest(), costType));
    btnCancel.onClick(() => this.onBtnClose());
    btnConfirm.onClick(() => {
      // Closing is asked for first, so that whatever confirm opens is not opened before this
      // window was told to go.
      this.onBtnClose();
      confirm();
    });
  }
}
