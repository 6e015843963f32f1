/*
 * Draws one entry about a team's stay: sent out, driven off, finished or called back early.
 * RECORDS gives the sentence and the stories for the kind, and entries of other kinds have no row
 * here.
 */
import { net } from '@gen/net';
import { InvestLogRecordItemUI } from '@gen/ui/invest/item/InvestLogRecordItemUI';
import { Language } from '@/data/Language';
import { StringUtil, type Unfilled } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { InvestUtils } from '../InvestUtils';
import { lineOf, STORIES } from '../investWords';

/**
 * driven is a kind of its own beside the lost defence in InvestLogMyItem, though both draw on the
 * same stories.
 */
const { stationed, driven, done, early } = net.CmdInvestLogKind;
const RECORDS: Readonly<Record<number, { text: Unfilled; stories: readonly string[] }>> = {
  [stationed]: { text: Language.m176, stories: STORIES.stationed },
  [driven]: { text: Language.m177, stories: STORIES.driven },
  [done]: { text: Language.m178, stories: STORIES.done },
  [early]: { text: Language.m179, stories: STORIES.early },
};

/** How a team's days on an island began or ended. */
export class InvestLogRecordItem extends InvestLogRecordItemUI {
  setData({ kind, pointId, rivalName, time }: net.CmdInvestLogEntry) {
    const { text, stories } = RECORDS[kind]!;
    this.lbText.innerHTML = StringUtil.format(text, InvestUtils.pointName(pointId), rivalName);
    // These entries use no battle id, so time and place make the number: 60,000 ms at point 7
    // gives 67. Entries of the same moment at different points still get different numbers.
    this.lbStory.text = lineOf(stories, time / 1000 + pointId);
    this.lbTime.text = TimerUtils.timeFormat(time, 'MM-dd hh:mm');
  }
}
