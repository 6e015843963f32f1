import type { net } from '@gen/net';
import { BuildingNewStarRankItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarRankItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

/** One of the great roles, and who would have it if the audition ended now. */
export class BuildingNewStarRankItem extends BuildingNewStarRankItemUI {
  setData({ rank, playerId, playerName, playerPersonality, score }: net.CmdBuildingStarNewRankVO) {
    const isHeld = playerId > 0;
    this.viewRole.setData(BuildingStarNewProxy.re.drama.refId, rank);
    this.imgCard.skin = playerId === GlobalData.player.playerId ? 'card-hot' : 'card';
    this.viewHead.visible = isHeld;
    this.lbVacant.visible = !isHeld;
    if (isHeld) this.viewHead.setData(playerPersonality);
    this.lbName.text = isHeld ? playerName : Language.x182.slice(0, -1);
    this.lbHeat.text = `${isHeld ? score : BuildingStarNewRankRefMgr.it.getRef(rank)!.heat}`;
  }
}
