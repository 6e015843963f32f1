/*
 * Picks one spoken line for a card from its state. The checks run from the most pressing to the
 * most general, and the first that fits wins.
 */
import { eMonthCardType, eReceiveStatus } from '@/data/constants';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ActivityProxy } from './ActivityProxy';
import { daysLeft } from './monthCardRules';

const { silver, gold } = eMonthCardType;

/** What the landlady says about a card. */
export function cardLine(card: number) {
  const { re } = ActivityProxy;
  const { effectTime = 0, status, renewal } = re.getMonthCard(card) ?? {};
  const { line } = MonthlyCardRefMgr.it.getMonthlyCardRefById(card)!;
  // An end time that has passed means the card ran out; 0 means it was never bought, which gets
  // the standard line.
  if (!re.isMonthCardEnable(card)) return effectTime ? '最后一份领完了。碗我们洗，你歇着。' : line;
  // Comes before the check for today's reward, so the hint to renew also shows after claiming.
  if (renewal) return `还剩${daysLeft(effectTime, TimerUtils.serverTime)}天。想续就续，不续也给你留座。`;
  if (status === eReceiveStatus.received) return '今天的盛过了。明天锅还在。';
  return re.isMonthCardEnable(silver) && re.isMonthCardEnable(gold) ? '一大一小，摞起来正好。' : line;
}
