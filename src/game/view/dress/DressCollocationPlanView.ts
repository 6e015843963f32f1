/*
 * Shows the player's outfits from `DressProxy` and passes each cell its plan, the caller's
 * `PlanArgs` and a function that closes the dialog. What putting on or keeping a plan does is
 * decided by the caller's callbacks, not here. The one request made here unlocks a further outfit,
 * and its button goes once `OUTFITS_AT_MOST` is reached.
 */
import { CmdCode } from '@gen/net';
import { DressCollocationPlanViewUI } from '@gen/ui/dress/DressCollocationPlanViewUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressProxy } from './DressProxy';
import { OUTFITS_AT_MOST, outfitCost } from './dressRules';

export interface PlanArgs {
  /** What is being worn, to be kept in a plan. */
  look: readonly number[];
  /** The player puts a plan on. */
  choose(index: number, look: readonly number[]): void;
  /** The player has put what he wears into a plan. */
  keep(index: number, look: readonly number[]): void;
}

/** The looks that the player keeps. */
export class DressCollocationPlanView extends BaseMediator<DressCollocationPlanViewUI, PlanArgs> {
  static readonly NAME = 'DressCollocationPlanView';

  init() {
    this.toDialog();
    this.setViewComponent(new DressCollocationPlanViewUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.ClothingSaveCustomizeInfo,
      CmdCode.ClothingChangeCustomizeName,
      CmdCode.ClothingChooseFavorite,
      CmdCode.ClothingUnlockIndex,
    ];
  }

  override onInitUI() {
    const { list, btnUnlock } = this.ui;
    list.renderHandler = (cell, _, plan) =>
      cell.setData(plan, this.getArgs(), () => {
        this.onBtnClose();
      });
    btnUnlock.onClick(() => this.unlock());
  }

  override draw() {
    const { outfitList } = DressProxy.re;
    this.ui.list.array = outfitList;
    this.ui.btnUnlock.visible = outfitList.length < OUTFITS_AT_MOST;
  }

  /**
   * The price depends on how many outfits there are by now, so it is worked out on each press.
   * Just the first item of the cost is named in the question.
   */
  private unlock() {
    const cost = outfitCost(DressProxy.re.outfitList.length);
    const [price] = ItemUtils.design2itemList(cost);
    UIHelper.showConfirmView(`花费${price!.count}${price!.itemName}添一个搭配方案？`, () => {
      // Checked after the yes, with the very cost that was named; when it is not covered, no
      // request goes out.
      if (ItemUtils.checkAndShowConsumeEnough(cost, DressCollocationPlanView.NAME)) DressProxy.re.requestUnlockOutfit();
    });
  }
}
