/*
 * Leads the player up a ladder of income targets, claimed one at a time and in order. The saved
 * number of claims says which target is next, namely that number plus one. The client is told of
 * its progress whenever the income per minute changes.
 */
import { CmdCode } from '@gen/net';
import { DollarRewardRefMgr } from '@/data/ref/DollarRewardRefMgr';
import { onChange } from '../changes';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const state = {
  /** How many make-money targets were claimed; they are numbered from 1. */
  moneyTargets: 0,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const nextTarget = ({ moneyTargets }: Player) => DollarRewardRefMgr.it.getDollarRewardRefById(moneyTargets + 1);
const ladderOf = (player: Player) => ({ refId: nextTarget(player)?.refId ?? 0, progress: player.earning.perMinute });

onChange(
  player => player.earning.perMinute,
  player => player.push(CmdCode.DollarRewardInfoBc, ladderOf(player)),
);

export const makeMoneyTarget = feature(FOR_ALL, state, {
  DollarRewardInfo: player => ladderOf(player),

  DollarRewardTake(player) {
    const target = nextTarget(player) ?? refuse(ResultCode.alreadyTaken);
    if (player.earning.perMinute < target.need) refuse(ResultCode.notCollected);
    // Counted before the answer is built, so the ladder in it already shows the following target,
    // or refId 0 after the last.
    player.moneyTargets++;
    return { ...ladderOf(player), reward: player.grant(target.reward) };
  },
});
