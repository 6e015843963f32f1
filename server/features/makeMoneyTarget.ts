import { CmdCode } from '@gen/net';
import { DollarRewardRefMgr } from '@/data/ref/DollarRewardRefMgr';
import { onChange } from '../changes';
import type { Citizen } from '../city';
import { feature } from '../feature';
import { ResultCode, refuse } from '../refuse';

const state = {
  /** How many make-money targets were claimed; they are numbered from 1. */
  moneyTargets: 0,
};

type Earner = Citizen & typeof state;

const nextTarget = ({ moneyTargets }: Earner) => DollarRewardRefMgr.it.getDollarRewardRefById(moneyTargets + 1);
const ladderOf = (player: Earner) => ({ refId: nextTarget(player)?.refId ?? 0, progress: player.earning.perMinute });

onChange((one, before) => {
  const player = one as Earner;
  if (player.earning.perMinute !== (before as Earner).earning.perMinute)
    player.push(CmdCode.DollarRewardInfoBc, ladderOf(player));
});

export const makeMoneyTarget = feature(state, {
  DollarRewardInfo: player => ladderOf(player as Earner),

  DollarRewardTake(one) {
    const player = one as Earner;
    const target = nextTarget(player) ?? refuse(ResultCode.alreadyTaken);
    if (player.earning.perMinute < target.need) refuse(ResultCode.notCollected);
    player.moneyTargets++;
    return { ...ladderOf(player), reward: player.grant(target.reward) };
  },
});
