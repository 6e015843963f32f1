/*
 * Brings a player to the state in which the offer exists and opens NewHandGiftView on it. The gift
 * is put into the manager before the push, because the view reads it from there.
 */
import { CmdCode } from '@gen/net';
import { NetClient } from '@/qj/net/NetClient';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { NewHandGiftMgr } from './NewHandGiftMgr';
import { NewHandGiftView } from './NewHandGiftView';

export const samples: Samples = {
  async gift(gm) {
    await gm('level', 60);
    await gm('days', 1);
    await NetClient.it.send(CmdCode.HeartBeat);
    NewHandGiftMgr.it.gift = (await NetClient.it.send(CmdCode.NewHandGiftInfo)).gift;
    return ViewMgr.it.push(NewHandGiftView);
  },
};
