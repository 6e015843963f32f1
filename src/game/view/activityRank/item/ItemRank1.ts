/*
 * Paints a line for two kinds of row, a runner with his score or a span of places with its
 * rewards. The kinds share the nodes, so visibility is set for both each time.
 */
import type { net } from '@gen/net';
import { ItemRank1UI } from '@gen/ui/activityRank/ItemRank1UI';
import { PathUtil } from '@/data/PathUtil';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { drawMedal } from '@/game/view/race/drawMedal';
import { headOf } from '@/game/view/race/headOf';

const TROPHY = 'icon/wrapped-gift';

/** Somebody who turns the table, or what places bring. */
export class ItemRank1 extends ItemRank1UI {
  setData(row: net.ICmdRaceRunner | PlaceRef) {
    const isPlace = 'reward' in row;
    const rank = isPlace ? row.rank1 : row.rank;
    const isRange = isPlace && row.rank1 < row.rank2;
    // Places 4 to 10 read 4-10 and pass 0 to drawMedal; a row from 1 to 1 is drawn like a single
    // rank.
    drawMedal(this, isRange ? 0 : rank);
    this.lbRank.text = isRange ? `${row.rank1}-${row.rank2}` : `${rank}`;
    this.lbName.visible = this.lbScore.visible = !isPlace;
    this.listReward.visible = isPlace;
    this.imgIcon.skin = isPlace ? TROPHY : PathUtil.getHeadImgUrl(headOf((row.playerPersonality ?? []) as []));
    if (isPlace) this.listReward.array = ItemUtils.design2itemList(row.reward);
    else {
      this.lbName.text = row.name;
      this.lbScore.text = `${row.score}`;
    }
  }
}
