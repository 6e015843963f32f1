/*
 * Scenes that bring up the packet dialogs for the workbench. They lean on the state in
 * RedPacketProxy: `list` gets on and waits for an offer, `offer` and `won` need one to be there,
 * and `gift` and `records` work with the packets the player holds. Run out of order, a scene may
 * find its list empty.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { RedPacketProxy } from './RedPacketProxy';
import { RedpacketGrabInfoDialog } from './RedpacketGrabInfoDialog';
import { RedpacketInfoDialog } from './RedpacketInfoDialog';
import { RedpacketObtain } from './RedpacketObtain';
import { RedpacketReceiveDialog } from './RedpacketReceiveDialog';
import { RedpacketSendDialog } from './RedpacketSendDialog';
import { takeShare } from './takePacket';

/**
 * A function, not a value, because the offers change from scene to scene.
 */
const offered = () => RedPacketProxy.re.getRedpacketReceivedArr();

/** Gets on, and waits until a neighbour hands something out. */
async function meetTown(gm: Gm) {
  for (const level of [10, 20, 30]) await gm('level', level);
  await RedPacketProxy.re.sendRedPacketPersonalList();
  await gm('clock', 1);
  // Looks every 100 ms and has no time limit, so the scene goes on only once an offer is there.
  while (!offered().length) await new Promise(resolve => setTimeout(resolve, 100));
}

export const samples: Samples = {
  async list(gm) {
    await meetTown(gm);
    return ViewMgr.it.push(RedpacketInfoDialog);
  },
  own: () => ViewMgr.it.push(RedpacketInfoDialog, { tabIndex: 1 }),
  obtain: () => ViewMgr.it.push(RedpacketObtain),
  offer: () => ViewMgr.it.push(RedpacketReceiveDialog, offered()[0]!),
  gift: () => ViewMgr.it.push(RedpacketSendDialog, RedPacketProxy.re.getRedpacketSendArr()),
  async won() {
    await takeShare(offered()[0]!);
    // `openPocket` starts its ribbon at 1430 ms, so this wait lets the scene reach it.
    await new Promise(resolve => setTimeout(resolve, 1600));
  },
  taken: () => ViewMgr.it.push(RedpacketInfoDialog),
  async records() {
    // Hands one out first, so that there is a record to show; `own-takes` then needs that record
    // too.
    await RedPacketProxy.re.sendRedPacketSend(RedPacketProxy.re.getRedpacketSendArr()[0]!.uniqueId);
    return ViewMgr.it.push(RedpacketInfoDialog, { tabIndex: 3 });
  },
  'own-takes': () => ViewMgr.it.push(RedpacketGrabInfoDialog, [RedPacketProxy.re.records[0]!]),
  ranks: () => ViewMgr.it.push(RedpacketInfoDialog, { tabIndex: 2 }),
};
