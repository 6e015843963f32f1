/*
 * Draws a possible rival for a duel with his head, server, role and score, and colours the score
 * by how it compares with the player's own.
 */
import type { net } from '@gen/net';
import { BuildingNewStarAuditionPumpItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarAuditionPumpItemUI';
import { shortServerName } from '@/game/view/common/serverName';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

const WEAKER = '#1EA009';
const STRONGER = '#D04A2F';

/** Somebody to measure oneself with. */
export class BuildingNewStarAuditionPumpItem extends BuildingNewStarAuditionPumpItemUI {
  setData(rival: net.CmdBuildingStarNewRankVO, isChosen: boolean) {
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.imgCheck.skin = isChosen ? 'check-on' : 'check-off';
    this.viewHead.setData(rival.playerPersonality);
    this.lbName.text = rival.playerName;
    this.lbServer.text = shortServerName(rival.serverId);
    // The measure is savedWorth, so the colour goes by the scheme as saved.
    const { drama, savedWorth } = BuildingStarNewProxy.re;
    this.viewRole.setData(drama.refId, rival.rank);
    this.lbScore.text = `${rival.totalScore}`;
    // A tie counts as stronger: against 9000 of one's own, 8999 is green and 9000 is red.
    this.lbScore.color = rival.totalScore < savedWorth.totalScore ? WEAKER : STRONGER;
  }
}
