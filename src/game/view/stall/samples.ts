/*
 * Sets up game states and opens the stall views in them, one entry per view or state. An entry
 * first brings the server to the state it needs, through `gm` commands or real requests, and
 * pushes the view last. Some entries prepare nothing and rest on what is already there, so the
 * order in which they run can matter.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { fragmentOf } from '@/game/view/talent/talentGrowth';
import { NetClient } from '@/qj/net/NetClient';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { KFStallChallengeView } from './KFStallChallengeView';
import { KFStallMgr } from './KFStallMgr';
import { KFStallMyInfoView } from './KFStallMyInfoView';
import { KFStallProxy } from './KFStallProxy';
import { KFStallPushView } from './KFStallPushView';
import { KFStallServerView } from './KFStallServerView';
import { KFStallStreetView } from './KFStallStreetView';
import { openStall } from './openStall';
import { StallArenaView } from './StallArenaView';
import { StallDispatchDialog } from './StallDispatchDialog';
import { StallHistoryView } from './StallHistoryView';
import { StallProxy } from './StallProxy';
import { StallRankNewView } from './StallRankNewView';
import { StallStreetView } from './StallStreetView';
import { StallTeamView } from './StallTeamView';
import { strongestSlots } from './slots';
import { KF_ARENA, stallIdOf } from './stallRules';

const TEAM = 14;

/**
 * Raises level and chapter, hands out strength, then activates talents until the player owns 14.
 * With 10 at the start, four successful activations are enough.
 */
async function settle(gm: Gm) {
  await gm('level', 135);
  await gm('chapter', 60);
  await gm('item', Item.STALL_STRENGTH, 20);
  for (const { refId } of TalentRefMgr.it.getAllRefs()) {
    // Counted anew on each round, because a refused activation adds nobody; its error is swallowed
    // below, and the next talent gets its turn.
    if (TalentProxy.re.getTalentRefIds().length >= TEAM) return;
    if (TalentProxy.re.getTalentInfoVO(refId)) continue;
    await gm('item', fragmentOf(refId), 200);
    await NetClient.it.send(CmdCode.TalentActive, { talentRefId: refId }).catch(() => {});
  }
}

async function hold(areaId: number) {
  // When the search finds no free stall, nothing is sent and the caller carries on without one.
  const free = await StallProxy.re.sendStallSearch(areaId);
  if (free) await StallProxy.re.sendStallBattle(free.stallRefId, strongestSlots());
}

/** Another street of the market at the harbour. */
async function visit(street: number) {
  await ViewMgr.it.push(StallStreetView, [3]);
  // The mediator can be fetched only after the push, as it is the pushed window whose list is used
  // here.
  const { listStreet } = ViewMgr.it.getMediator<StallStreetView>(StallStreetView.NAME)!.ui;
  // Calls the list's own handler as a tap would. Streets count from 0, so `visit(1)` shows the
  // second.
  listStreet.onSelect?.(street, listStreet.array[street]!);
}

export const samples: Samples = {
  async arenas(gm) {
    await settle(gm);
    return ViewMgr.it.push(StallArenaView);
  },
  'street-none': () => ViewMgr.it.push(StallStreetView, [1]),
  async street(gm) {
    await hold(1);
    await gm('clock', 90);
    return ViewMgr.it.push(StallStreetView, [1]);
  },
  'street-second': () => visit(1),
  'street-third': () => visit(2),
  // Needs a team in market 1, such as `street` leaves there when it finds a free stall.
  mine: () => ViewMgr.it.push(StallTeamView, 1),
  async 'street-closed'(gm) {
    await gm('clock', 9 * 3600);
    return ViewMgr.it.push(StallStreetView, [1]);
  },
  'arenas-closed': () => ViewMgr.it.push(StallArenaView),
  attack: () => openStall(stallIdOf(2, 6, 5)),
  dispatch: () => ViewMgr.it.push(StallDispatchDialog, [strongestSlots(), () => {}]),
  async history() {
    // The battles go one after another, and a refused one is ignored so that the rest still take
    // place and the history opens anyway.
    for (const place of [5, 4, 3]) {
      const id = stallIdOf(2, 7, place);
      await StallProxy.re.sendStallBattle(id, strongestSlots()).catch(() => {});
    }
    return ViewMgr.it.push(StallHistoryView);
  },
  rank: () => ViewMgr.it.push(StallRankNewView, { index: 0, rankType: net.CmdRankType.stallRank }),
  'kf-street': () => ViewMgr.it.push(KFStallStreetView),
  'kf-attack': async () => {
    // Asked for first, because the lines below read stall 4 and its points from KFStallMgr.
    await KFStallProxy.re.sendKFStallInfo(4);
    const stallVo = KFStallMgr.it.kfStallVoDic.get(4)!;
    return ViewMgr.it.push(KFStallChallengeView, { stallVo, stallPointVO: stallVo.points[0], rank: 1 });
  },
  'kf-keeper': () => openStall(stallIdOf(KF_ARENA, 4, 1)),
  async 'kf-mine'(gm) {
    await settle(gm);
    // Goes through the stalls until one has a point without a keeper, fights for it and stops
    // there. If all are taken, the loop runs out and no view opens.
    for (const { refId, points } of KFStallMgr.it.kfStallVoDic.values) {
      await KFStallProxy.re.sendKFStallInfo(refId);
      const free = points.find(({ playerId }) => playerId <= 0);
      if (!free) continue;
      await NetClient.it.send(CmdCode.KfStallBattle, { refId, index: free.index, talents: strongestSlots() });
      return ViewMgr.it.push(KFStallMyInfoView, KF_ARENA);
    }
  },
  'kf-servers': () => ViewMgr.it.push(KFStallServerView),
  'kf-towns': () => ViewMgr.it.push(StallRankNewView, { index: 1, rankType: net.CmdKfRankType.kfStallServerRank }),
  async 'kf-week'(gm) {
    await gm('days', 8);
    return KFStallProxy.re.showWeekTips();
  },
  'kf-push': () => KFStallMgr.it.weekTips && ViewMgr.it.push(KFStallPushView),
};
