/*
 * Draws one past duel: who challenged whom, when, how it ended and what heat it gave.
 */
import { net } from '@gen/net';
import { BuildingNewStarReporItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarReporItemUI';
import { Language } from '@/data/Language';
import { shortServerName } from '@/game/view/common/serverName';
import { TimerUtils } from '@/qj/util/TimerUtils';

const { TYPE_PK_WIN, TYPE_PK_LOST, TYPE_PK_DRAW } = net.CmdBuildingStarNewPKResult;
/**
 * Word and colour for each result. A result without an entry here would make setData throw when it
 * takes the pair apart.
 */
const RESULTS = {
  [TYPE_PK_WIN]: [Language.x173, '#1EA009'],
  [TYPE_PK_LOST]: [Language.x174, '#94674A'],
  [TYPE_PK_DRAW]: [Language.x175, '#D98A1E'],
} as const;

/** A duel of this season. */
export class BuildingNewStarReporItem extends BuildingNewStarReporItemUI {
  setData({ isHost, playerName, playerPersonality, serverId, result, changeHeat, time }: net.CmdBuildingStarNewReport) {
    const [word, color] = RESULTS[result];
    this.viewHead.setData(playerPersonality);
    // isHost tells who began: if true the player challenged the other, otherwise the other came to
    // him.
    this.lbTitle.text = isHost ? `挑战 ${playerName}` : `${playerName} 来挑战`;
    this.lbTime.text = `${shortServerName(serverId)}　${TimerUtils.timeFormat(time, 'MM-dd hh:mm')}`;
    this.lbResult.text = word;
    this.lbResult.color = color;
    // A change of 0 leaves the label empty instead of showing +0.
    this.lbHeat.text = changeHeat ? `热度+${changeHeat}` : '';
  }
}
