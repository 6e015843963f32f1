/*
 * Draws one row of a limited-time ranking, with a card of its own for the player's row so that it
 * stands out among the others.
 */
import { DyLimitTimeActivityRankItemUI } from '@gen/ui/dynamicActivity/dyLimitTimeActivity/item/DyLimitTimeActivityRankItemUI';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import type { RankDataVO } from '@/game/view/rank/RankDataVO';

/** Somebody in a race of two days. */
export class DyLimitTimeActivityRankItem extends DyLimitTimeActivityRankItemUI {
  setData(row: RankDataVO) {
    this.imgCard.skin = row.getPlayerId() === GlobalData.player.playerId ? 'card-hot' : 'card';
    this.lbRank.text = String(row.getRank());
    this.viewHead.setData(row.data.playerPersonality);
    this.lbName.text = row.getNickname() ?? '';
    // A row without a value counts as 0, so the label still gets a number.
    this.lbScore.text = MathUtil.activityBrief(row.getValue() ?? 0);
  }
}
