import type { net } from '@gen/net';
import { StallLineRefMgr } from '@/data/ref/StallRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { showReward } from '@/game/view/item/showReward';
import { pick } from '@/qj/util/chance';

interface Outcome {
  result: net.CmdBattleResultInfo;
  reward: net.CmdItemVO[];
  extra: net.CmdItemVO[];
  isTaken: boolean;
}

const lineFor = (when: string) => pick(StallLineRefMgr.it.getLines(when, '')) ?? '';

/** Shows how an attack on a stall went: the battle, if there was one, and what it brought. */
export async function showStallBattle({ result, reward, extra, isTaken }: Outcome) {
  if (result.enemyLineup.talent.length) {
    const headline = isTaken ? '摊位归你了' : '抢到一笔';
    await FightProxy.re.play(result, { reward, headline, comfort: lineFor('failed') });
  }
  if (isTaken) UIHelper.showTips(lineFor('took'));
  if (extra.length) showReward(extra);
}
