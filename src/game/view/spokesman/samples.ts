import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { SpokesmanGetPrivView } from './SpokesmanGetPrivView';
import { SpokesmanGiveRedBagView } from './SpokesmanGiveRedBagView';
import { SpokesmanNowRankDialog } from './SpokesmanNowRankDialog';
import { SpokesmanPreView } from './SpokesmanPreView';
import { SpokesmanProxy } from './SpokesmanProxy';
import { SpokesmanPumpView } from './SpokesmanPumpView';
import { SpokesmanPunchDialog } from './SpokesmanPunchDialog';
import { SpokesmanRedBagDetailView } from './SpokesmanRedBagDetailView';
import { SpokesmanRedBagRewardView } from './SpokesmanRedBagRewardView';
import { SpokesmanRewardView } from './SpokesmanRewardView';

async function hub(gm: Gm) {
  await gm('reach', eOpenRefId.spokesman);
  const { DyRankActivityNewView } = await import('@/game/view/dyRankActivity/DyRankActivityNewView');
  return ViewMgr.it.push(DyRankActivityNewView, eOpenRefId.spokesman);
}

export const samples: Samples = {
  show: hub,
  rank: () => ViewMgr.it.push(SpokesmanNowRankDialog),
  privileges: () => ViewMgr.it.push(SpokesmanGetPrivView, { isNew: true }),
  worship: () => ViewMgr.it.push(SpokesmanPumpView),
  past: () => ViewMgr.it.push(SpokesmanPreView),
  rewards: () => ViewMgr.it.push(SpokesmanRewardView),
  give: () => ViewMgr.it.push(SpokesmanGiveRedBagView),
  bags() {
    const taker = [{ playerId: 1, nickname: '阿禾', count: 88 }];
    const bag = { id: 1, kind: net.CmdSpokesmanBagKind.everybody, giver: '柳若初', time: 1, left: 12, taker };
    SpokesmanProxy.re.infoVO.bag = [bag, { ...bag, id: 2, left: 0 }];
    return ViewMgr.it.push(SpokesmanRedBagDetailView);
  },
  luck() {
    const { everybody } = net.CmdSpokesmanBagKind;
    const taker = ['阿禾', '林间', '绿围巾'].map((nickname, playerId) => ({
      playerId,
      nickname,
      count: 88 - playerId * 30,
    }));
    return ViewMgr.it.push(SpokesmanRedBagRewardView, {
      id: 1,
      kind: everybody,
      giver: '柳若初',
      time: 1,
      left: 9,
      taker,
    });
  },
  punish: () => ViewMgr.it.push(SpokesmanPunchDialog, { playerId: 1, nickname: '阿禾' }),
};
