/*
 * Sets up two scenes for the workbench, one straight after joining a guild, one with a price the
 * player has already cut.
 */
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { GuildBargainProxy } from './GuildBargainProxy';
import { LocalGuildBargainView } from './LocalGuildBargainView';

async function join(gm: Gm) {
  await gm('level', 20);
  await gm('item', 100002, 900);
  // Applies only when there is no guild yet, so a scene can be played again.
  if (!GuildProxy.re.guildInfoData) await GuildProxy.re.sendGuildApplyReqMsg();
  await GuildProxy.re.sendGuildInfoReqMsg();
}

export const samples: Samples = {
  async away(gm) {
    await join(gm);
    return ViewMgr.it.push(LocalGuildBargainView);
  },
  async bargain(gm) {
    await gm('evening', 'bargain2');
    await gm('clock', 60);
    await GuildBargainProxy.re.sendGuildBargainList();
    // Relies on the list just awaited, which fills the first place.
    await GuildBargainProxy.re.sendGuildBargainCut(GuildBargainProxy.re.activity[0]!.startTime);
    return ViewMgr.it.push(LocalGuildBargainView);
  },
};
