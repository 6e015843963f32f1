/*
 * Draws one row of the audition's ranking. Medal or number, role and needed heat depend on the
 * rank alone and are drawn for every row; the player's head, name, server and heat follow only if
 * somebody holds the place.
 */
import type { net } from '@gen/net';
import { BuildingNewStarAuditionRankItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarAuditionRankItemUI';
import { GlobalData } from '@/data/GlobalData';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { shortServerName } from '@/game/view/common/serverName';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarSchemeRankPreView } from '../BuildingNewStarSchemeRankPreView';

const MEDALS = 3;

/** A place of the audition, held or vacant. */
export class BuildingNewStarAuditionRankItem extends BuildingNewStarAuditionRankItemUI {
  setData(row: net.CmdBuildingStarNewRankVO, dramaRefId: number, canLook: boolean) {
    const { rank, playerId, serverId } = row;
    // A row without a holder is told by a playerId of 0.
    const isHeld = playerId > 0;
    const { heat } = BuildingStarNewRankRefMgr.it.getRef(rank)!;
    this.imgCard.skin = playerId === GlobalData.player.playerId ? 'card-hot' : 'card';
    // Ranks 1 to 3 show a medal and no number: rank 3 takes phb_pm_03.png. From rank 4 on the
    // medal is hidden and the number appears.
    this.imgRank.visible = rank <= MEDALS;
    if (rank <= MEDALS) this.imgRank.skin = `ui/rank/phb_pm_0${rank}.png`;
    this.lbRank.text = rank > MEDALS ? `${rank}` : '';
    this.viewRole.setData(dramaRefId, rank);
    this.boxHeld.visible = isHeld;
    this.boxVacant.visible = !isHeld;
    this.lbNeeded.text = heat > 0 ? StringUtil.format('需{0}热度', heat) : '';
    // The labels in boxHeld may still hold an earlier player's data, which does no harm while the
    // box is hidden.
    if (!isHeld) return;
    this.viewHead.setData(row.playerPersonality, row.vipLevel);
    this.lbName.text = row.playerName;
    this.lbServer.text = shortServerName(serverId);
    this.lbHeat.text = `${row.score}`;
    this.btnLook.visible = canLook;
    // Set anew with each row, because the handler keeps the playerId it was made with.
    this.btnLook.onClick(() => ViewMgr.it.push(BuildingNewStarSchemeRankPreView, playerId));
    this.viewHead.onClick(({ target }) => {
      BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
      FriendUtil.showPlayerDetail(playerId, serverId);
    });
  }
}
