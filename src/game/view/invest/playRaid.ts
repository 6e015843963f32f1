/*
 * Plays a raid step by step: the meeting, the battle, and after a victory the view of the point
 * that was won. Each step waits for the one before.
 */
import type { net } from '@gen/net';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { visit } from '@/qj/util/visit';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestFightView } from './InvestFightView';
import { InvestRepelOccupy } from './InvestRepelOccupy';
import { InvestUtils } from './InvestUtils';
import { lineOf, STORIES } from './investWords';

/** The two who meet, their battle, and what came of it. */
export async function playRaid(reply: net.CmdInvestClearRspMsg, rival: net.ICmdInvestPlayer, look: readonly number[]) {
  const meet = (done: () => void) => ViewMgr.it.push(InvestFightView, { rival, look, done });
  // The promise settles only through done, so the battle starts once InvestFightView has called
  // it.
  await visit().during(new Promise<void>(meet));
  const { pointId } = reply.point;
  await FightProxy.re.play(reply.result!, {
    headline: `${InvestUtils.pointName(pointId)}归咱们了`,
    comfort: lineOf(STORIES.repelled, pointId + rival.playerId!),
  });
  // After a defeat nothing more is pushed here.
  if (reply.result!.isVictory) ViewMgr.it.push(InvestRepelOccupy, { reply, rival });
}
