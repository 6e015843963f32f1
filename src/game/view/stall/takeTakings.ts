/*
 * Checks on the client whether a stall has anything to collect, asks the server for it and shows
 * what came, closing the stall when its time is over or the caller wants it.
 */
import type { net } from '@gen/net';
import { Language } from '@/data/Language';
import { StallLineRefMgr } from '@/data/ref/StallRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { StallProxy } from './StallProxy';
import { minutesOf } from './stallRules';

/** Collects what a stall has earned; where its time is over, the team packs up. */
export async function takeTakings(team: net.CmdStallBattleInfo, finish = false) {
  const { re } = StallProxy;
  const isOver = finish || !re.isOpen(team);
  const { startTime, endTime } = team;
  // A stall that is closing skips this check, since its team must be freed even when it earned
  // nothing.
  if (!isOver && !minutesOf({ startTime: startTime!, endTime: endTime! }, TimerUtils.serverTime))
    return UIHelper.showTips(Language.p717);
  const { reward, extra } = await re.sendStallReward(team.stallRefId, isOver);
  if (isOver) UIHelper.showTips(pick(StallLineRefMgr.it.getLines('ended', ''))!);
  // Leaves out entries with a count of 0, such as the takings of a stall closed within its first
  // minute.
  showReward([reward, ...extra].filter(({ count }) => count));
}
