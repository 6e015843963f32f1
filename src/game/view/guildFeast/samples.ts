/*
 * Sets up the states of the feast that the workbench can show and opens the view for each. The
 * helpers move level, guild and clock by gm commands and then use the same proxy requests as the
 * game. Several samples open a view without preparing anything, so they show whatever state the
 * session is in.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { GuildFeastBuySingleDialog } from './GuildFeastBuySingleDialog';
import { GuildFeastDonateRewardDialog } from './GuildFeastDonateRewardDialog';
import { GuildFeastFireworks } from './GuildFeastFireworks';
import { GuildFeastFoodTips } from './GuildFeastFoodTips';
import { GuildFeastMain } from './GuildFeastMain';
import { GuildFeastProxy } from './GuildFeastProxy';
import { GuildFeastRank } from './GuildFeastRank';
import { GuildFeastReward } from './GuildFeastReward';
import { GuildFeastSetTime } from './GuildFeastSetTime';
import { ManorGuildFeastView } from './ManorGuildFeastView';

const MATERIALS = [208001, 200068, 200127];

/** A member at the next time that the calendar has something, so many minutes later. */
async function come(gm: Gm, event: string, minutes: number) {
  // The level comes first and the guild is joined only if there is none yet.
  await gm('level', 30);
  if (!GuildProxy.re.guildInfoData) await GuildProxy.re.sendGuildApplyReqMsg();
  await gm('evening', event);
  await gm('clock', minutes);
  // Asked last, so the feast that arrives belongs to the time just set.
  await GuildFeastProxy.re.sendGuildFeastInfoReq();
}

/** The kitchen has enough for most of the menu. */
async function cook(gm: Gm) {
  await come(gm, 'feastTask', 2000);
  // The items must be there before they are given; 60 of each leaves room for the 35 and the 20
  // below.
  for (const item of MATERIALS) await gm('item', item, 60);
  await GuildFeastProxy.re.sendGuildFeastDonateReq(1, 35);
  await GuildFeastProxy.re.sendGuildFeastDonateReq(3, 20);
}

export const samples: Samples = {
  async apply(gm) {
    await come(gm, 'feastApply', 2000);
    return ViewMgr.it.push(GuildFeastMain);
  },
  async vote(gm) {
    // Sent before the clock moves on to the vote, so that there is a candidate.
    await GuildFeastProxy.re.sendGuildFeastApplyReq();
    await come(gm, 'feastVote', 2000);
    // Takes for granted that somebody stands for election; an empty list would fail on the next
    // line.
    const [first] = GuildFeastProxy.re.getGuildFeastVO()!.getVoteInfos();
    await GuildFeastProxy.re.sendGuildFeastVoteReq(first!.baseInfo!.playerId);
    return ViewMgr.it.push(GuildFeastMain);
  },
  async raise(gm) {
    await cook(gm);
    return ViewMgr.it.push(GuildFeastMain);
  },
  give: () =>
    ViewMgr.it.push(GuildFeastBuySingleDialog, {
      title: '插一瓶鲜花',
      icon: 'icon/tulip',
      most: 60,
      // Worked out in place, without a table: 4 flowers read as 40 and 60.
      describe: count => `算${count * 10}份，贡献+${count * 15}`,
      label: '添上',
      // Nothing is sent, so the dialog can be tried without spending items.
      confirm: () => {},
    }),
  thanks: () => ViewMgr.it.push(GuildFeastDonateRewardDialog),
  async time(gm) {
    await come(gm, 'feast', 10);
    return ViewMgr.it.push(GuildFeastSetTime);
  },
  menu: () => ViewMgr.it.push(GuildFeastMain),
  // The fifth dish of the table, as the index starts at 0.
  food: () => ViewMgr.it.push(GuildFeastFoodTips, GuildFeastRefMgr.it.getFoodRefs()[4]!),
  async feast(gm) {
    await cook(gm);
    // The kitchen is filled first, in the task phase, and only then does the clock go on to 135
    // minutes into the feast, where dish 1 is eaten.
    await come(gm, 'feast', 135);
    await GuildFeastProxy.re.sendGuildFeastEatReq(1);
    return ViewMgr.it.push(ManorGuildFeastView);
  },
  async fireworks(gm) {
    // The diamonds are granted before the fireworks are asked for.
    await gm('item', Item.DIAMONDS, 900);
    await GuildFeastProxy.re.sendGuildFeastFireworksReq(3);
    return ViewMgr.it.push(GuildFeastFireworks);
  },
  rank: () => ViewMgr.it.push(GuildFeastRank),
  rewards: () => ViewMgr.it.push(GuildFeastReward),
};
