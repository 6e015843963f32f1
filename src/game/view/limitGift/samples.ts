/*
 * Opens the gift dialog with an offer in it: the player is raised to level 60, two days pass, two
 * shortages are reported, and the list is fetched before the dialog is shown.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { LimitGiftDialog } from './LimitGiftDialog';
import { LimitGiftProxy } from './LimitGiftProxy';

/** Somebody misses an item again and again. */
async function lack(gm: Gm, itemRefId: number) {
  await gm('level', 60);
  await gm('days', 2);
  for (let i = 0; i < 2; i++) await LimitGiftProxy.re.sendLimitGiftCheckItemEnoughGiftReq(itemRefId);
  await LimitGiftProxy.re.sendLimitGiftInfoReq();
  return ViewMgr.it.push(LimitGiftDialog);
}

export const samples: Samples = {
  diamonds: gm => lack(gm, 100001),
  money: gm => lack(gm, 100005),
};
