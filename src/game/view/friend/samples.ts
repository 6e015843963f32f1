/*
 * Opens the friend views for the workbench, some of them after bringing the player into the state
 * to be shown. The samples share what FriendProxy holds: list and player make a friend first,
 * while those for flowers and for making money take the first friend as given. So a friend has to
 * exist before these run.
 */
import { ItemFlowerUseDialog } from '@/game/view/item/ItemFlowerUseDialog';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { FriendAddView } from './FriendAddView';
import { FriendFlowerView } from './FriendFlowerView';
import { FriendMakeMoneyDialog } from './FriendMakeMoneyDialog';
import { FriendListType, FriendProxy } from './FriendProxy';
import { FriendUtil } from './FriendUtil';
import { FriendView } from './FriendView';

/** Asks somebody, who says yes by and by. */
async function befriend(gm: Gm) {
  await gm('level', 20);
  // Whoever has a friend already is left as he is, so samples can be run again without new
  // applications.
  if (FriendProxy.re.getFriendList().length) return;
  // The recommendations must be loaded before the list is read for the ids to apply to.
  await FriendProxy.re.requestRecommendList();
  await FriendProxy.re.sendFriendApplyOneKey(
    FriendProxy.re.getList(FriendListType.Recommend).map(({ playerId }) => playerId),
  );
  await gm('clock', 1);
  // The friend comes in a later message, not with the answer to the application, so the list is
  // looked at every 100 ms until somebody is in it.
  while (!FriendProxy.re.getFriendList().length) await new Promise(resolve => setTimeout(resolve, 100));
}

export const samples: Samples = {
  empty: () => ViewMgr.it.push(FriendView),
  add: () => ViewMgr.it.push(FriendAddView),
  applications: () => ViewMgr.it.push(FriendAddView, { tabIndex: 1 }),
  async list(gm) {
    await befriend(gm);
    return ViewMgr.it.push(FriendView);
  },
  async flowers(gm) {
    const FLOWER = 200127;
    // The flowers have to be in hand before three of them are sent.
    await gm('item', FLOWER, 9);
    const { playerId } = FriendProxy.re.getFriendList()[0]!;
    await FriendProxy.re.sendFlowers(playerId, FLOWER, 3);
    return ViewMgr.it.push(FriendFlowerView, { tabIndex: 1 });
  },
  'give-flowers': () => {
    const { playerId, nickname } = FriendProxy.re.getFriendList()[0]!;
    return ViewMgr.it.push(ItemFlowerUseDialog, [playerId, nickname]);
  },
  'flowers-both': () => ViewMgr.it.push(FriendFlowerView, { tabIndex: 2 }),
  'make-money': () => ViewMgr.it.push(FriendMakeMoneyDialog, FriendProxy.re.getFriendList()[0]!.playerId),
  async player(gm) {
    await befriend(gm);
    return FriendUtil.showPlayerDetailView(FriendProxy.re.getFriendList()[0]!.playerId);
  },
};
