/*
 * Sets up the states in which the screens of these offers can be looked at. Each sample awaits its
 * preparation before it opens the screen, so the screen starts from that state.
 */
import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { Samples } from '@/workbench/play';

const go = (way: eGetWayType) => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way);
const during =
  (key: string, way: eGetWayType): Samples[string] =>
  async gm => {
    await gm('activity', key);
    go(way);
  };

export const samples: Samples = {
  async first(gm) {
    await gm('level', 60);
    go(eGetWayType.DyFirstRecharge);
  },
  async firstPaid(gm) {
    await gm('pay', 1);
    go(eGetWayType.DyFirstRecharge);
  },
  oneYuan: during('one-yuan', eGetWayType.DyOneYuanBuy),
  limitBuy: during('limit-buy', eGetWayType.DyLimitBuy),
  async charge(gm) {
    await during('recharge-activity', eGetWayType.DyRechargeActivity)(gm);
    // Pays after the screen was opened, unlike firstPaid, so the change reaches a page that is
    // already there.
    await gm('pay', 2);
  },
  change: during('stochastic-recharge', eGetWayType.StochasticRecharge),
};
