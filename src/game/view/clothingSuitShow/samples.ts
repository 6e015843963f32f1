/*
 * Brings the suit show into states worth looking at and opens the matching view or dialog for the
 * workbench. The samples work through the real proxy and its requests, helped by gm commands, so
 * what they do stays with the player. Some build on such a state: main fills seats without handing
 * out suits, and rank finishes the show that main starts.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { NetClient } from '@/qj/net/NetClient';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { ClothingSuitShowAssistDialog } from './ClothingSuitShowAssistDialog';
import { ClothingSuitShowLendDialog } from './ClothingSuitShowLendDialog';
import { ClothingSuitShowProxy } from './ClothingSuitShowProxy';
import { ClothingSuitShowRankDialog } from './ClothingSuitShowRankDialog';
import { ClothingSuitShowRecordDialog } from './ClothingSuitShowRecordDialog';
import { ClothingSuitShowThemeDialog } from './ClothingSuitShowThemeDialog';
import { ClothingSuitShowView } from './ClothingSuitShowView';
import { visit } from './visit';

const SHOW = 1;
const SUITS = [508085, 508018, 508024, 508044, 508095, 508099];

async function exhibitor(gm: Gm) {
  await gm('reach', eOpenRefId.fashionShow);
  for (const suit of SUITS) await gm('item', suit, 1);
  // Comes last, so that the proxy learns of the suits just given.
  await ClothingSuitShowProxy.re.requestInfo();
}

async function makeFriends() {
  const { recommend } = await NetClient.it.send(CmdCode.FriendRecommendList);
  // Applies to all recommended players at once, to have friends for borrowing and lending.
  await NetClient.it.send(CmdCode.FriendApplyOneKey, {
    playerIds: recommend.map(({ baseInfo }) => baseInfo!.playerId),
  });
}

export const samples: Samples = {
  empty: async gm => {
    await exhibitor(gm);
    await makeFriends();
    return ViewMgr.it.push(ClothingSuitShowView);
  },
  async main(gm) {
    const { re } = ClothingSuitShowProxy;
    await re.fillSeats(SHOW);
    await re.requestStart(SHOW);
    // The clock is moved after the start and before the view opens, so the show is seen under way.
    await gm('clock', 190);
    return ViewMgr.it.push(ClothingSuitShowView);
  },
  choose: () => ViewMgr.it.push(ClothingSuitShowThemeDialog, [101, ClothingSuitShowRefMgr.it.getRefs()[0]!]),
  async visit(gm) {
    await gm('reach', eOpenRefId.fashionShow);
    const { re } = ClothingSuitShowProxy;
    // requestNext can come back empty, as visitNext allows for; this sample counts on a show being
    // there.
    const next = (await re.requestNext())!;
    // The little gift at the door hides the show.
    await re.requestWatch(next.playerId, next.showRefId);
    return visit(next);
  },
  async assist() {
    const { re } = ClothingSuitShowProxy;
    const offer = (await re.requestHelpSuits()).find(({ lent }) => !lent);
    // Takes the first offer that is not lent yet; with none the dialog opens without a new loan.
    if (offer) await re.requestBorrow(offer);
    return ViewMgr.it.push(ClothingSuitShowAssistDialog);
  },
  lend: () => ViewMgr.it.push(ClothingSuitShowLendDialog),
  records: () => ViewMgr.it.push(ClothingSuitShowRecordDialog, 1),
  async halls(gm) {
    await gm('level', 100);
    await ClothingSuitShowProxy.re.requestInfo();
    await ViewMgr.it.push(ClothingSuitShowView);
    // The mediator is looked up after the push has been awaited. Calling the button's handler with
    // a made-up event then turns to the next hall as a tap would.
    const { btnRight } = ViewMgr.it.getMediator<ClothingSuitShowView>(ClothingSuitShowView.NAME)!.ui;
    btnRight.clickHandler?.({ target: btnRight, x: 0, y: 0 });
  },
  async rank() {
    await ClothingSuitShowProxy.re.requestFinish(SHOW);
    return ViewMgr.it.push(ClothingSuitShowRankDialog);
  },
};
