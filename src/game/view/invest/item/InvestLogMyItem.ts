/*
 * Draws one battle from the player's log. The kind of the entry selects the sentence and its set
 * of stories from REPORTS, and WON selects the card; the battle id serves both the story and the
 * replay.
 */
import { net } from '@gen/net';
import { InvestLogMyItemUI } from '@gen/ui/invest/item/InvestLogMyItemUI';
import { Language } from '@/data/Language';
import { BattleProxy } from '@/game/view/fight/BattleProxy';
import { StringUtil, type Unfilled } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { InvestUtils } from '../InvestUtils';
import { lineOf, STORIES } from '../investWords';

const { attackWon, attackLost, defenceWon, defenceLost } = net.CmdInvestLogKind;
/**
 * Holds the four battle kinds only. An entry of another kind finds no row and makes setData throw,
 * so the list must be filtered before it gets here.
 */
const REPORTS: Readonly<Record<number, { text: Unfilled; stories: readonly string[] }>> = {
  [attackWon]: { text: Language.m172, stories: STORIES.cleared },
  [attackLost]: { text: Language.m173, stories: STORIES.repelled },
  [defenceLost]: { text: Language.m174, stories: STORIES.driven },
  [defenceWon]: { text: Language.m175, stories: STORIES.held },
};
/**
 * Won from the player's side, in attack or in defence; these entries get the bright card.
 */
const WON = [attackWon, defenceWon];

/** A battle of the player's, to be seen again. */
export class InvestLogMyItem extends InvestLogMyItemUI {
  setData({ kind, pointId, rivalName, time, battleId }: net.CmdInvestLogEntry) {
    const { text, stories } = REPORTS[kind]!;
    this.imgCard.skin = WON.includes(kind) ? 'card' : 'card-off';
    // The rival goes in first and the point second, the reverse of InvestLogRecordItem, so texts
    // can't be swapped between the two tables.
    this.lbText.innerHTML = StringUtil.format(text, rivalName, InvestUtils.pointName(pointId));
    this.lbStory.text = lineOf(stories, battleId);
    this.lbTime.text = TimerUtils.timeFormat(time, 'MM-dd hh:mm');
    this.btnReplay.onClick(() => BattleProxy.re.sendBattleReport(battleId));
  }
}
