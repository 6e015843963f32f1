/*
 * Lists the prizes by place in a dialog and marks the row that the player's rank falls into. The
 * rank is read once on opening and not followed afterwards.
 */
import { DyRankActivityRewardViewUI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityRewardViewUI';
import { FashionRankRewardRefMgr } from '@/data/ref/FashionRankRewardRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FashionCompetitionProxy } from './FashionCompetitionProxy';

/** What each place of the season brings. */
export class FashionPrizesDialog extends BaseMediator<DyRankActivityRewardViewUI> {
  static readonly NAME = 'FashionPrizesDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new DyRankActivityRewardViewUI());
  }

  override onInitUI() {
    const { list, lblRank } = this.ui;
    const { rank } = FashionCompetitionProxy.re;
    lblRank.text = rank ? `现在是第${rank}名，赛季结束后奖品随信寄到` : '赛季结束后，奖品随信寄到';
    // Both ends belong to the row: rank 4 marks a row from 4 to 10. Rank 0 means no place and
    // marks no row that starts at 1 or later.
    list.renderHandler = (cell, _, row) => cell.setData(row, row.rank1 <= rank && rank <= row.rank2);
    list.array = FashionRankRewardRefMgr.it.getRefs();
    fitDialog(this.ui, list);
  }
}
