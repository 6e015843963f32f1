/*
 * Offers named samples for the workbench, each of which opens one view. Only pier runs settle,
 * which uses gm commands and ordinary requests to bring a player to the point where teams are out
 * and something has been donated. The other samples work with what InvestProxy already holds, so
 * some of them need a free point or one held by a rival to be there.
 */
import { net } from '@gen/net';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { fragmentOf } from '@/game/view/talent/talentGrowth';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { InvestBuildingMsgView } from './InvestBuildingMsgView';
import { InvestBuildingView } from './InvestBuildingView';
import { InvestCityDetails } from './InvestCityDetails';
import { InvestCityMain } from './InvestCityMain';
import { InvestFightView } from './InvestFightView';
import { InvestLog } from './InvestLog';
import { InvestMain } from './InvestMain';
import { InvestMyPoint } from './InvestMyPoint';
import { InvestOccupy } from './InvestOccupy';
import { InvestOutputDetails } from './InvestOutputDetails';
import { InvestProxy } from './InvestProxy';
import { InvestRankDialog } from './InvestRankDialog';
import { InvestRankRewardDialog } from './InvestRankRewardDialog';
import { InvestRepel } from './InvestRepel';
import { InvestRepelOccupy } from './InvestRepelOccupy';
import { InvestSelectTalent } from './InvestSelectTalent';
import { InvestShop } from './InvestShop';
import { InvestUtils } from './InvestUtils';

/**
 * How many talents are unlocked at most. Three teams of three need 9, so 14 leaves a few over.
 */
const PEOPLE = 14;

/** Somebody of a guild whose first teams are out. */
async function settle(gm: Gm) {
  // Points that are already there mean the set-up can be skipped, so opening the sample again
  // doesn't hand out everything twice.
  if (InvestProxy.re.pointInfoVOs.length) return;
  await gm('reach', eOpenRefId.Invest);
  await gm('item', Item.DOLLAR, 1e9);
  // Applies only if no guild data is held; the guild info is asked for in either case.
  if (!GuildProxy.re.guildInfoData) await GuildProxy.re.sendGuildApplyReqMsg();
  await GuildProxy.re.sendGuildInfoReqMsg();
  for (const { refId } of TalentRefMgr.it.getAllRefs().slice(0, PEOPLE)) {
    // The fragments are given first and for each talent, while the activation is skipped for those
    // the player has.
    await gm('item', fragmentOf(refId), 200);
    if (!TalentProxy.re.getTalentInfoVO(refId)) await TalentProxy.re.sendTalentActive(refId);
  }
  for (const { goods } of InvestBuildingRefMgr.it.getRefs()) await gm('item', goods, 60);
  const ids = TalentProxy.re.getTalentRefIds();
  // Team 1 takes the ids at 0 to 2, team 2 those at 3 to 5, team 3 those at 6 to 8. The requests
  // go out one after the other.
  for (const team of [1, 2, 3]) await InvestProxy.re.sendInvestSetTeam(team, ids.slice(3 * team - 3, 3 * team));
  await InvestProxy.re.sendInvestInfo();
  // Comes after the teams are set, since otherwise there would be nobody to send.
  await InvestProxy.re.sendInvestStationAll();
  await InvestProxy.re.supplies.sendInvestDonate(1, 50);
}

/**
 * The first point whose holder is not a friend. The result is used unchecked, so the samples built
 * on it need at least one such point.
 */
const rivalPoint = () =>
  InvestProxy.re.getInvestInfoVO().points.find(({ holder }) => holder && !InvestUtils.isFriend(holder))!;

export const samples: Samples = {
  async pier(gm) {
    await settle(gm);
    await gm('clock', 90);
    return ViewMgr.it.push(InvestMain);
  },
  map: () => ViewMgr.it.push(InvestCityMain),
  town: () => ViewMgr.it.push(InvestCityDetails, 2),
  // Needs at least one free point.
  occupy: () => ViewMgr.it.push(InvestOccupy, { pointId: InvestProxy.re.freePoints[0]!.pointId! }),
  output: () => ViewMgr.it.push(InvestOutputDetails, 13),
  repel: () => ViewMgr.it.push(InvestRepel, rivalPoint().pointId),
  async meeting() {
    // The look comes from a real spy request, while done does nothing because no battle follows
    // here.
    const { point, look } = await InvestProxy.re.sendInvestSpy(rivalPoint().pointId);
    return ViewMgr.it.push(InvestFightView, { rival: point.holder!, look, done: () => {} });
  },
  cleared() {
    const { holder, pointId } = rivalPoint();
    // A reply made by hand with just the point's id, so that the view can be shown without a raid.
    const reply = new net.CmdInvestClearRspMsg({ point: { pointId } });
    return ViewMgr.it.push(InvestRepelOccupy, { reply, rival: holder! });
  },
  points: () => ViewMgr.it.push(InvestMyPoint),
  team: () => ViewMgr.it.push(InvestSelectTalent, { id: 4 }),
  log: () => ViewMgr.it.push(InvestLog, { tabIndex: 2 }),
  reports: () => ViewMgr.it.push(InvestLog, { tabIndex: 3 }),
  rank: () => ViewMgr.it.push(InvestRankDialog, { tabIndex: 1 }),
  rewards: () => ViewMgr.it.push(InvestRankRewardDialog, { tabIndex: 1 }),
  'rewards-guild': () => ViewMgr.it.push(InvestRankRewardDialog, { tabIndex: 0 }),
  buildings: () => ViewMgr.it.push(InvestBuildingView),
  building: () => ViewMgr.it.push(InvestBuildingMsgView, { refId: 1 }),
  packages: () => ViewMgr.it.push(InvestShop),
};
