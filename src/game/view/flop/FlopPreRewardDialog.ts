/*
 * Lets the player leaf through the prizes of the decks, beginning with the one he is on. The
 * arrows change a page number that belongs to this dialog alone, and each change redraws the list,
 * the counter and the arrows from the reward table in FlopProxy. Leafing sends nothing to the
 * server and leaves his progress as it is.
 */
import { FlopPreRewardDialogUI } from '@gen/ui/flop/FlopPreRewardDialogUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ownPrize } from '@/game/view/draw/ownPrize';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FlopProxy } from './FlopProxy';

/** What lies in each deck. */
export class FlopPreRewardDialog extends BaseMediator<FlopPreRewardDialogUI, DynamicActivityVO> {
  static readonly NAME = 'FlopPreRewardDialog';

  private stageId = FlopProxy.re.stageId;

  init() {
    this.toDialog();
    this.setViewComponent(new FlopPreRewardDialogUI());
  }

  override onInitUI() {
    const { lbDesc, imgLeft, imgRight } = this.ui;
    lbDesc.text = this.getArgs().description;
    UIHelper.bindClick(imgLeft, () => this.show(this.stageId - 1));
    UIHelper.bindClick(imgRight, () => this.show(this.stageId + 1));
  }

  private show(stageId: number) {
    this.stageId = stageId;
    this.draw();
  }

  override draw() {
    const { ui, stageId } = this;
    const rewards = FlopProxy.re.getRef(FlopProxy.FlopRewardRef);
    // The highest stageRefId counts as the number of decks. The 0 keeps Math.max from returning
    // -Infinity when the table is empty.
    const last = Math.max(0, ...rewards.map(({ stageRefId }) => stageRefId));
    ui.listReward.array = rewards.filter(row => row.stageRefId === stageId).map(({ reward }) => ownPrize(reward));
    ui.lbCount.text = `${stageId}/${last}`;
    ui.lbRound.text = StringUtil.format(Language.y55, GameUtil.numberToChinese(stageId));
    // Hiding the arrows is what keeps the page in range, since `show` takes any number: of 3
    // decks, page 1 has no left arrow and page 3 no right one.
    ui.imgLeft.visible = stageId > 1;
    ui.imgRight.visible = stageId < last;
  }
}
