/*
 * Draws one leading role of the current drama with its holder, or as vacant with the heat it
 * takes. The player's own figure is a dressed model, another's a picture.
 */
import type { net } from '@gen/net';
import { BuildingNewStarRankItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarRankItemUI';
import { GlobalData } from '@/data/GlobalData';
import { PathUtil } from '@/data/PathUtil';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { headOf } from '@/game/view/race/headOf';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

const GAP = 3;

/** One of the great roles: who would have it if the audition ended now stands there, and below what it takes. */
export class BuildingNewStarRankItem extends BuildingNewStarRankItemUI {
  setData({ rank, playerId, playerName, playerPersonality, score }: net.CmdBuildingStarNewRankVO) {
    this.visible = true;
    const isHeld = playerId > 0;
    const isMe = playerId === GlobalData.player.playerId;
    const { viewRole, boxMe, imgActor, imgVacant, lbName, lbHeat } = this;
    viewRole.setData(BuildingStarNewProxy.re.drama.refId, rank);
    boxMe.visible = isMe;
    // Only one of boxMe, imgActor and imgVacant is visible at a time.
    imgActor.visible = isHeld && !isMe;
    imgVacant.visible = !isHeld;
    if (isMe) DressHelper.putModelWithClothes(boxMe, BuildingStarNewProxy.re.costume);
    else if (isHeld) imgActor.skin = PathUtil.getFigureUrl(headOf(playerPersonality));
    lbName.text = isHeld ? playerName : '空缺';
    lbHeat.text = `${isHeld ? score : BuildingStarNewRankRefMgr.it.getRef(rank)!.heat}`;
    // Comes last because the widths depend on the texts just set.
    this.centreWords();
  }

  private centreWords() {
    const { lbName, imgHeat, lbHeat } = this;
    // Name, gap, icon and heat are centred as one line. With a width of 213, a name of 60, an icon
    // of 20 and a heat of 30, the name starts at (213 - 60 - 3 - 20 - 30) / 2 = 50, the icon at
    // 113 and the heat at 133, which leaves 50 on the right too.
    lbName.x = (this.width - lbName.width - GAP - imgHeat.width - lbHeat.width) / 2;
    imgHeat.x = lbName.x + lbName.width + GAP;
    lbHeat.x = imgHeat.x + imgHeat.width;
  }
}
