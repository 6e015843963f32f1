/*
 * Claims the free gifts by trying each reward id from the tables, or a short fixed list, without
 * asking first which are open. A refusal is ignored, so one gift that is not due does not hold
 * back the next.
 */
import { GlobalTalentGiftRefMgr } from '@/data/ref/GlobalTalentRefs';
import { RankActivityTitleRefMgr } from '@/data/ref/RankActivityTitleRefMgr';
import { SevenSignRefMgr, WeekendRewardRefMgr } from '@/data/ref/WelfareRefs';
import { SignType } from '@/game/view/welfare/calendarRules';
import type { Hand } from './rounds.ts';

/** What is given to whoever comes by. */
export function takeWelfare({ tries }: Hand) {
  for (const { refId } of SevenSignRefMgr.it.getRefs()) tries('SevenDaySign', { refId });
  tries('MonthSignIn', { type: SignType.today });
  tries('MonthSignIn', { type: SignType.again });
  for (const { refId: signForRefId } of GlobalTalentGiftRefMgr.it.getAllRefs())
    tries('GlobalTalentSignFor', { signForRefId });
  for (const { sort } of WeekendRewardRefMgr.it.getRefs()) tries('WeekendRewardTake', { sort });
  for (const question of [1, 2, 3]) tries('BlessLotteryDraw', { question });
  for (const { index } of RankActivityTitleRefMgr.it.getRefs()) tries('BanquetTakeReward', { index });
  // Each accepted draw is followed by its taking; the first refused draw ends the loop.
  while (tries('RechargeEggLottery')) tries('RechargeEggTake');
}
