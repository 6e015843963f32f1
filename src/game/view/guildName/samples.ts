/*
 * Opens the windows of the guild's naming in prepared states, one function for each state. The
 * functions bring the game there with gm commands, proxy requests or a direct change to the open
 * window.
 */
import { net } from '@gen/net';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { GuildNameEditDialog } from './GuildNameEditDialog';
import { GuildNameProxy } from './GuildNameProxy';
import { GuildNameView } from './GuildNameView';

export const samples: Samples = {
  async outside(gm) {
    await gm('level', 20);
    await gm('activity', 'guild-name');
    return ViewMgr.it.push(GuildNameView);
  },
  async gathering(gm) {
    await GuildProxy.re.sendGuildApplyReqMsg();
    await gm('clock', 60);
    // The info is asked for last, so that it is read after the request to join and after the move
    // of the clock.
    await GuildProxy.re.sendGuildInfoReqMsg();
    return ViewMgr.it.push(GuildNameView);
  },
  async names() {
    await ViewMgr.it.push(GuildNameView);
    // The tab can be set here because push has been awaited and getMediator() can find the window.
    ViewMgr.it.getMediator<GuildNameView>(GuildNameView.NAME)!.ui.tab.selectedIndex = 1;
  },
  rename: () => ViewMgr.it.push(GuildNameEditDialog),
  prefix() {
    // The empty message stays in the shared proxy after this sample has run.
    Object.assign(GuildNameProxy.re, { names: new net.CmdGuildNameInfoRspMsg() });
    return ViewMgr.it.push(GuildNameEditDialog);
  },
};
