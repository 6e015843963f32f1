/*
 * Puts the race screens on show for the workbench. Some samples first bring the game into a
 * fitting state through gm commands and requests, then push their view. The others push a view
 * straight away for whatever race() finds, so a kfRankActivity must already be known to
 * DynamicActivityProxy.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { DyRankActivityNewView } from '@/game/view/dyRankActivity/DyRankActivityNewView';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { prosper } from '@/game/view/industry/samples';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { KFChallengeRankDetailView } from './KFChallengeRankDetailView';
import { KFChallengeRankGuildDetailView } from './KFChallengeRankGuildDetailView';
import { KFChallengeRankRankView } from './KFChallengeRankRankView';
import { KFChallengeRankServerView } from './KFChallengeRankServerView';
import { KFChallengeRankShopView } from './KFChallengeRankShopView';
import { KFChallengeRankStageRewardView } from './KFChallengeRankStageRewardView';

const { kfGuildRankActivity, kfRankActivity } = net.CmdEnumActivityType;
/**
 * Looked up on each call, so a sample gets the race that is there when it runs. With none, the
 * samples that read activityId from it throw.
 */
const race = () => DynamicActivityProxy.re.getActivityVO(kfRankActivity)!;
const SALTY = 104;

/** In the second day of a race. */
async function goTo(gm: Gm, key: string) {
  await gm('activity', key);
  await gm('days', 1);
  await gm('clock', 60 * 10);
}

export const samples: Samples = {
  async towns(gm) {
    await prosper(gm);
    await gm('reach', eOpenRefId.kfChallengeRank);
    await goTo(gm, 'towns-money');
    // Awaited one by one, so the view is pushed only after the third level-up is answered.
    for (let i = 0; i < 3; i++) await BuildingProxy.re.sendBuildingLevelUp(1);
    await ViewMgr.it.push(KFChallengeRankDetailView);
  },
  server: () => ViewMgr.it.push(KFChallengeRankServerView, { race: race(), serverId: SALTY }),
  rewards: () => ViewMgr.it.push(KFChallengeRankRankView, race().activityId),
  stages: () => ViewMgr.it.push(KFChallengeRankStageRewardView, race().activityId),
  shop: () => ViewMgr.it.push(KFChallengeRankShopView, race().activityId),
  async guilds(gm) {
    await goTo(gm, 'guilds-build');
    await GuildProxy.re.sendGuildApplyReqMsg();
    // The guild is applied for first; its info and construction are asked for only after that
    // answer, and the building comes last.
    await GuildProxy.re.sendGuildInfoReqMsg();
    await GuildProxy.re.construction.sendGuildConstructInfoReqMsg();
    await GuildProxy.re.construction.sendGuildConstructReqMsg(1);
    // Of the guild races, the first whose id starts with `guilds-` is shown; if there is none, the
    // sample throws here.
    await ViewMgr.it.push(
      KFChallengeRankGuildDetailView,
      DynamicActivityProxy.re.getActivityVOs(kfGuildRankActivity).find(one => one.activityId.startsWith('guilds-'))!
        .activityId,
    );
  },
  async list(gm) {
    await goTo(gm, 'race-guilds');
    await ViewMgr.it.push(DyRankActivityNewView);
  },
};
