/*
 * Lists the rewards for the places of a race and marks the row that the player's present rank
 * falls into. The rank comes from RankProxy once askServer has requested it, the rows from the
 * race itself. If the race is no longer listed, nothing is requested and draw closes the view.
 */
import { CmdCode } from '@gen/net';
import { DyRankActivityRewardViewUI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityRewardViewUI';
import { Language } from '@/data/Language';
import { fitDialog } from '@/game/view/common/fitDialog';
import { RaceVO } from '@/game/view/race/RaceVO';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DyRankActivityProxy } from './DyRankActivityProxy';

/** What each place of a race gets. It is opened with the id of the activity. */
export class DyRankActivityRewardView extends BaseMediator<DyRankActivityRewardViewUI, string> {
  static readonly NAME = 'DyRankActivityRewardView';

  /** The player's row, once it was brought into sight. */
  private shown?: number;

  init() {
    this.toDialog();
    this.setViewComponent(new DyRankActivityRewardViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  private get race() {
    return DyRankActivityProxy.re.getDyRankActivityVO(this.getArgs());
  }

  override askServer() {
    if (this.race) RankProxy.re.send2203(this.race.rankType);
  }

  override draw() {
    const { race } = this;
    const { list, lblRank } = this.ui;
    if (!race) return this.destroy();
    const mine = RankProxy.re.myRankVO(race.rankType);
    const row = race.rewardOf(mine.getRank());
    lblRank.text = `${Language.p599}：${mine.getRankDesc()}`;
    const { winnersTitle } = new RaceVO(race.info);
    // The player's row is found by identity, so rewardOf has to return one of the very objects in
    // race.rewards.
    list.renderHandler = (cell, _, ref) => cell.setData(ref, ref === row, winnersTitle);
    list.array = race.rewards;
    fitDialog(this.ui, list);
    // Scrolls only if the player's row differs from that of the last draw. Moving from a row that
    // starts at rank 4 to one that starts at rank 2 scrolls; a redraw with the same row leaves the
    // list where the player has put it.
    if (row && this.shown !== row.rank1) list.scrollTo(race.rewards.indexOf(row));
    this.shown = row?.rank1;
  }
}
