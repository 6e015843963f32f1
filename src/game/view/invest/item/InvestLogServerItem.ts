/*
 * Draws one report of a point taken from its holder, with winner, loser, place and time, and
 * offers the replay where there is a battle to show.
 */
import type { net } from '@gen/net';
import { InvestLogServerItemUI } from '@gen/ui/invest/item/InvestLogServerItemUI';
import { Language } from '@/data/Language';
import { BattleProxy } from '@/game/view/fight/BattleProxy';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { InvestUtils } from '../InvestUtils';
import { lineOf, STORIES } from '../investWords';

/** A point that has changed hands somewhere. */
export class InvestLogServerItem extends InvestLogServerItemUI {
  setData({ winnerName, loserName, pointId, time, battleId }: net.CmdInvestServerReport) {
    // Only the loser and the point are filled into the text; the winner is put in front of it
    // afterwards, in a font of his own.
    const text = StringUtil.format(Language.m171, loserName, InvestUtils.pointName(pointId));
    this.lbText.innerHTML = `<font style='family:hky'>${winnerName}</font> ${text}`;
    this.lbStory.text = lineOf(STORIES.server, time / 1_800_000);
    this.lbTime.text = TimerUtils.timeFormat(time, 'MM-dd hh:mm');
    // A battle id of 0 means there is nothing to replay, so the button is hidden.
    this.btnReplay.visible = battleId > 0;
    this.btnReplay.onClick(() => BattleProxy.re.sendBattleReport(battleId));
  }
}
