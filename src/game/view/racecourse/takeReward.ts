/*
 * Binds the clicked control to the command before sending it, then shows the reward from the
 * answer, so a failed request shows none.
 */
import { CmdCode } from '@gen/net';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RacecourseProxy } from './RacecourseProxy';

/** Takes home what all teams have won. */
export async function takeReward({ target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.RacecourseTakeReward);
  const { reward } = await RacecourseProxy.re.sendTakeReward();
  showReward(reward);
}
