/*
 * Lists what each range of places brings, shows the player's own place and score, and lets him
 * take his reward. The rows come from the NormalClothingVO that the dialog is opened with, the
 * standing from RankProxy, which askServer has refreshed, and the claim state from
 * NormalClothingProxy. take sends the claim and shows the reward but does not touch the button;
 * draw sets that from the claim state.
 */
import { CmdCode, net } from '@gen/net';
import { NormalClothingRankDialogUI } from '@gen/ui/dynamicActivity/normalClothing/NormalClothingRankDialogUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { bindView } from '@/game/view/common/bindView';
import { showReward } from '@/game/view/item/showReward';
import { RankActivityDialog } from '@/game/view/rank/RankActivityDialog';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { NormalClothingRankItem } from './item/NormalClothingRankItem';
import { NormalClothingRankTopItem } from './item/NormalClothingRankTopItem';
import { NormalClothingProxy } from './NormalClothingProxy';
import type { NormalClothingVO } from './NormalClothingVO';

const { normalClothingActivity } = net.CmdRankType;
const GAP = 10;

/** What each place of the activity brings, and which one the player has. */
export class NormalClothingRankDialog extends BaseMediator<NormalClothingRankDialogUI, NormalClothingVO> {
  static readonly NAME = 'NormalClothingRankDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new NormalClothingRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.NormalClothingTakeRankReward];
  }

  override onInitUI() {
    const { startTime, endTime } = this.getArgs().info;
    // This is how long the activity lasts from start to end, not how much of it is left.
    const length = TimerUtils.leftTime(endTime - startTime, `dd${Language.p71}hh${Language.p149}`);
    this.ui.lbTime.text = `${Language.p44}：${length}`;
    bindView(this.ui.imgRank, RankActivityDialog, (): [net.CmdRankType, number] => [normalClothingActivity, endTime]);
    this.ui.btnTake.onClick(event => this.take(event));
  }

  override askServer() {
    RankProxy.re.send2203(normalClothingActivity);
  }

  override draw() {
    const { lbScore, lbRank, btnTake, imgTaken } = this.ui;
    const { scoreName } = this.getArgs().config;
    const mine = RankProxy.re.myRankVO(normalClothingActivity);
    const place = mine.getRank();
    const state = NormalClothingProxy.re.getRankRewardState(this.getArgs());
    lbScore.text = `${scoreName} ${MathUtil.brief(mine.myScore())}`;
    lbRank.text = place > 0 ? Language.p194 + place + Language.p195 : Language.p174;
    // At most one of the button and the mark is visible; when nothing is due and nothing was
    // taken, neither is.
    btnTake.visible = state === net.TaskState.Achieved;
    imgTaken.visible = state === net.TaskState.Finished;
    this.drawRows(place);
  }

  /** The player finds the row of his place in sight. */
  private drawRows(place: number) {
    const { panelRank } = this.ui;
    // Each draw builds the rows again, so the old ones must go first or they would lie under the
    // new ones.
    for (const row of panelRank.removeChildren()) row.destroy();
    let y = 0;
    let mine = 0;
    for (const ref of this.getArgs().rankRefList) {
      // A range that starts at place 1 gets the winner's row, the others the plain one.
      const row = ref.rank1 <= 1 ? new NormalClothingRankTopItem() : new NormalClothingRankItem();
      row.width = panelRank.width;
      row.setData(ref);
      row.y = y;
      panelRank.addChild(row);
      // Both ends belong to the range: place 5 is in 4 to 10. Place 0 is in no range that starts
      // at 1 or later, so mine stays 0.
      if (ref.rank1 <= place && place <= ref.rank2) mine = y;
      // The height is asked of the row itself, as the two kinds need not be equally tall. A first
      // row of 100 puts the second at 110.
      y += row.height + GAP;
    }
    // 0 means that his row is the first or that he has none, and the list stays where it is.
    if (mine) panelRank.scrollPosition = mine;
  }

  private async take({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.NormalClothingTakeRankReward);
    const { activityId } = this.getArgs().info;
    // The reward is shown after the server has answered; if the request fails, this line throws
    // and nothing is shown.
    showReward((await NormalClothingProxy.re.requestNormalClothingTakeRankReward(activityId)).reward);
  }
}
