import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { FriendAddView } from './FriendAddView';
import { FriendListType, FriendProxy } from './FriendProxy';
import { FriendUtil } from './FriendUtil';
import { FriendView } from './FriendView';

/** Asks somebody, who says yes by and by. */
async function befriend(gm: Gm) {
  await gm('level', 20);
  if (FriendProxy.re.getFriendList().length) return;
  await FriendProxy.re.requestRecommendList();
  await FriendProxy.re.sendFriendApplyOneKey(
    FriendProxy.re.getList(FriendListType.Recommend).map(({ playerId }) => playerId),
  );
  await gm('clock', 1);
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
  async player(gm) {
    await befriend(gm);
    return FriendUtil.showPlayerDetailView(FriendProxy.re.getFriendList()[0]!.playerId);
  },
};
