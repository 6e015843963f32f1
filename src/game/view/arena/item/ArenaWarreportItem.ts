/*
 * Fills one row of the battle reports. Who challenged and who won are folded into one number from
 * 1 to 4, and that number picks the result picture, the arrow and the set of stories, so the three
 * tables must share the same keys.
 */
import type { net } from '@gen/net';
import { ArenaWarreportItemUI } from '@gen/ui/arena/item/ArenaWarreportItemUI';
import { ArenaArrowImgCountry, ArenaImgCountry } from '@/data/constants';
import { Language } from '@/data/Language';
import { BattleProxy } from '@/game/view/fight/BattleProxy';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { divisionIcon, divisionName } from '../arenaRanks';
import { STORIES } from '../stories';

/** The keys of `ArenaImgCountry`: who challenged whom, and how it ended. */
const kindOf = ({ isHost, isVictory }: net.CmdArenaChallengeHistoryVO) => (isHost ? 1 : 3) + (isVictory ? 0 : 1);

/**
 * Wraps the opponent's name in one of four phrases; where the player was not the host, the name
 * comes first.
 */
function titleOf({ isHost, isVictory, vo }: net.CmdArenaChallengeHistoryVO) {
  const name = vo.nickname!;
  if (isHost) return isVictory ? Language.p228 + name + Language.p229 : Language.p230 + name + Language.p231;
  return name + (isVictory ? Language.p232 : Language.p233);
}

/** A battle of the past, with its story. */
export class ArenaWarreportItem extends ArenaWarreportItemUI {
  setData(report: net.CmdArenaChallengeHistoryVO) {
    const { battleId, battleTime, oldRank, newRank, vo } = report;
    // As host, 1 is a victory and 2 a defeat; otherwise 3 is a victory and 4 a defeat.
    const kind = kindOf(report);
    const stories = STORIES[kind]!;
    this.imgCard.skin = report.isVictory ? 'card' : 'card-off';
    this.imgResult.skin = ArenaImgCountry[kind]!;
    this.lbTitle.text = titleOf(report);
    // The battle's id chooses the story, so a report tells the same one each time it is drawn: id
    // 17 with five stories gives index 2. An empty set would leave nothing to format.
    this.lbStory.text = StringUtil.format(stories[battleId % stories.length]!, vo.nickname!);
    this.imgDivision.skin = divisionIcon(newRank);
    this.lbRank.text = `${divisionName(newRank)} ${newRank}${Language.p219}`;
    this.imgArrow.visible = this.lbChange.visible = oldRank !== newRank;
    this.imgArrow.skin = ArenaArrowImgCountry[kind]!;
    // Only the distance is written, 25 for a move from 120 to 95; the direction is left to the
    // arrow.
    this.lbChange.text = String(Math.abs(oldRank - newRank));
    this.lbTime.text = TimerUtils.timeFormat(battleTime, 'MM-dd hh:mm');
    this.btnReplay.onClick(() => BattleProxy.re.sendBattleReport(battleId));
  }
}
