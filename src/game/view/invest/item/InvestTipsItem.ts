/*
 * Writes one donation as a line of text with its time. The level part is added only if the level
 * is neither zero nor missing.
 */
import type { net } from '@gen/net';
import { InvestTipsItemUI } from '@gen/ui/invest/item/InvestTipsItemUI';
import { Language } from '@/data/Language';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** What somebody has given. */
export class InvestTipsItem extends InvestTipsItemUI {
  setData({ playerName, count, time, level }: net.CmdInvestDonation) {
    this.lbText.text = `${playerName} ${Language.c82}${count}${level ? `，升到${level}级！` : ''}`;
    this.lbTime.text = TimerUtils.timeFormat(time, 'MM-dd hh:mm');
  }
}
