/*
 * Two workbench scenes that bring a player to the publicity view, one by himself and one with a
 * partner. Each sets up the server's state first and opens the view last.
 */
import type { GuildPublicityViewUI } from '@gen/ui/guildPublicity/GuildPublicityViewUI';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { GuildPublicityMain } from './GuildPublicityMain';
import { GuildPublicityProxy } from './GuildPublicityProxy';

export const samples: Samples = {
  async alone(gm) {
    await gm('level', 30);
    // Applies for a guild only if none is known yet.
    if (!GuildProxy.re.guildInfoData) await GuildProxy.re.sendGuildApplyReqMsg();
    await GuildProxy.re.sendGuildInfoReqMsg();
    return ViewMgr.it.push(GuildPublicityMain);
  },
  /** With whoever of the members has time. */
  async together(gm) {
    await gm('evening', 'publicity');
    await GuildPublicityProxy.re.sendGuildPublicityInviteReq();
    await gm('clock', 1);
    // Looks every 100 ms until somebody has joined, since the button for two needs a partner.
    while (!GuildPublicityProxy.re.info.partner) await new Promise(resolve => setTimeout(resolve, 100));
    await ViewMgr.it.push(GuildPublicityMain);
    const { btnTogether } = ViewMgr.it.getMediator<GuildPublicityMain>(GuildPublicityMain.NAME)!.ui.boxPanel
      .children[0] as GuildPublicityViewUI;
    // Presses the button by hand with a made-up event.
    btnTogether.clickHandler?.({ target: btnTogether, x: 0, y: 0 });
  },
};
