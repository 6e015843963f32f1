/*
 * Plays the VIP packages and the paid VIP gift through a test server, partly with raw requests and
 * partly through the client's own proxy and controller. Each test starts with enter, which makes a
 * new player at level 60, and raises the VIP level with the gm command for payments. Steps within
 * a test build on what was taken or paid before, so their order matters.
 */
import { CmdCode, net } from '@gen/net';
import { beforeAll, expect, test, vi } from 'vitest';
import { GlobalData } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { VipProxy } from '@/game/view/vip/VipProxy';
import { vipCtrl } from '@/game/view/vip/vipCtrl';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { payOrder, placeOrder } from '../purchases';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const PRICED = 4;
const { vipChargeGift } = net.CmdPayType;
const city = useTestServer();
const { gm } = city;
const said = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
// Resolves at once, so that nothing waits for a reward view to be closed.
vi.spyOn(UIHelper, 'showRewardView').mockResolvedValue();

beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, VipProxy, PlayerProxy, ExpireTimerProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

async function enter() {
  const me = await city.newPlayer();
  // GlobalData is shared by the tests of this module, so a VIP level left by one would carry over
  // into the next.
  GlobalData.player.vipLevel = 0;
  const take = (vipRefId: number, freeGift = true) => NetClient.it.send(CmdCode.VipBuyGift, { vipRefId, freeGift });
  await gm('level', 60);
  return { me, gm, take };
}

test('levels that were paid for bring packages: once each, and those with a price for diamonds', async () => {
  const { me, gm, take } = await enter();
  // Takes the newest tip off the list, so each call has to be awaited before the next or the
  // messages get mixed up.
  const refused = async (...args: Parameters<typeof take>) => {
    await expect(take(...args)).rejects.toBeDefined();
    return tips.pop();
  };
  expect((await take(0)).reward.length).toBeGreaterThan(0);
  // Level 0 is already taken, level 1 is above the player's VIP level 0, and 99 has no row.
  expect([await refused(0), await refused(1), await refused(99)]).toEqual([
    '已领取奖励',
    '未达到领取条件',
    '操作无效，请重试',
  ]);
  await gm('pay', 5);
  // This level has a price, so asking for it as a free gift is refused before anything is paid.
  expect(await refused(PRICED)).toBe('操作无效，请重试');
  const before = me.count(DIAMONDS);
  await take(PRICED, false);
  expect(me.count(DIAMONDS)).toBeLessThan(before);
  const { vipFreeGiftRewards, vipGiftRewards } = await NetClient.it.send(CmdCode.VipInfo);
  expect([vipFreeGiftRewards, vipGiftRewards]).toEqual([[0], [PRICED]]);
});

test('the badge shows while a free package waits', async () => {
  const { gm } = await enter();
  vipCtrl.start();
  // The badge follows a request with some delay, so the check is repeated until it holds or times
  // out.
  const becomes = (lit: boolean) => vi.waitFor(() => expect(RPMgr.isShow(vipCtrl.path)).toBe(lit));
  const takeFree = (level: number) => VipProxy.re.takePackage(VipProxy.re.getAllShowVipRefs()[level]!);
  await becomes(true);
  await takeFree(0);
  await becomes(false);
  await gm('pay', 1);
  await becomes(true);
  await takeFree(1);
  await becomes(false);
  expect(said).toHaveBeenCalledWith(expect.stringContaining('VIP1'));
  vipCtrl.stop();
});

test('a gift for regulars is sold once; a second payment for it becomes diamonds', async () => {
  const { me, gm } = await enter();
  const act = <T>(task: () => T) => {
    let answer!: T;
    city.server.world.change(me.saved, () => {
      answer = task();
    });
    return answer;
  };
  const order = () => act(() => placeOrder(me.saved, vipChargeGift, 101));
  expect(order).toThrow();
  await gm('pay', 1);
  // Both orders are placed before either is paid: the check counts payments, so the second order
  // still passes.
  const orders = [order(), order()];
  const gains = orders.map(id => {
    const [diamonds, bags] = [me.count(DIAMONDS), me.count(200012)];
    act(() => payOrder(me.saved, id));
    return [me.count(DIAMONDS) - diamonds, me.count(200012) - bags];
  });
  expect(gains).toEqual([
    [720, 0],
    [600, 0],
  ]);
  // With payments on record, a further order is refused.
  expect(order).toThrow();
});
