/*
 * Brings the player into chosen states by gm commands and the proxy's own requests, then pushes
 * the view or dialog to be looked at. The requests are awaited one by one, as each builds on what
 * the last left behind.
 */
import { DrawPoolDialog } from '@/game/view/draw/DrawPoolDialog';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { GlazedPagodaProxy } from './GlazedPagodaProxy';
import { GlazedPagodaTaskView } from './GlazedPagodaTaskView';
import { GlazedPagodaView } from './GlazedPagodaView';

export const samples: Samples = {
  async floors(gm) {
    await gm('reach', GlazedPagodaView.fnId);
    await gm('activity', 'pagoda');
    await gm('item', GlazedPagodaProxy.itemId, 80);
    for (let floor = 1; floor <= 4; floor++) {
      await GlazedPagodaProxy.re.sendHang(true);
      // The prizes of floors 1 to 3 are asked for; that of the fourth is left.
      if (floor < 4) await GlazedPagodaProxy.re.sendTakeFloor(floor);
    }
    for (let i = 0; i < 9; i++) await GlazedPagodaProxy.re.sendHang(false);
    await ViewMgr.it.push(GlazedPagodaView);
  },
  odds: () => ViewMgr.it.push(DrawPoolDialog, GlazedPagodaProxy.re.pool),
  tasks: () => ViewMgr.it.push(GlazedPagodaTaskView, GlazedPagodaProxy.re.sources()),
  async lit(gm) {
    await gm('item', GlazedPagodaProxy.itemId, 100);
    while (GlazedPagodaProxy.re.floor) await GlazedPagodaProxy.re.sendHang(true);
    await ViewMgr.it.push(GlazedPagodaView);
  },
};
