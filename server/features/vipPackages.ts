/*
 * Hands out one package for each VIP level, free or for a price, and checks and delivers the gift
 * that comes with a payment. Both kinds of package share one list of taken levels, which VipInfo
 * splits by the price in the table. Purchases of the paid gift are not kept here but counted by
 * timesPaid.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { VipChargeGiftRefMgr } from '@/data/ref/VipChargeGiftRefMgr';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { isFreePackage } from '@/game/view/vip/vipRules';
import { feature } from '../feature';
import { onPaid, timesPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { checkOpen } from './funcOpen';

/** Levels whose packages were taken. */
const state = { vipPackages: [] as number[] };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * The level must have a row: callers pass stored levels or one that was just looked up.
 */
const isFree = (level: number) => isFreePackage(VipLevelRefMgr.it.getVipLevelRefById(level)!.price);

export const vipPackages = feature({ fnId: eOpenRefId.VipChargeGift, looks: ['VipInfo'] }, state, {
  VipInfo: player => ({
    vipFreeGiftRewards: player.vipPackages.filter(isFree),
    vipGiftRewards: player.vipPackages.filter(level => !isFree(level)),
  }),

  VipBuyGift(player, { vipRefId, freeGift }) {
    const row = VipLevelRefMgr.it.getVipLevelRefById(vipRefId) ?? refuse(ResultCode.badRequest);
    checkOpen(player, eOpenRefId.vip);
    // The request's flag must agree with the table, so nobody is charged for what they asked for
    // as free.
    if (freeGift !== isFree(vipRefId)) refuse(ResultCode.badRequest);
    if (player.vipLevel < vipRefId) refuse(ResultCode.notCollected);
    if (player.vipPackages.includes(vipRefId)) refuse(ResultCode.alreadyTaken);
    // Paying comes first: if it throws, the level stays untaken.
    player.pay(row.price);
    player.vipPackages.push(vipRefId);
    return { vipRefId, freeGift, reward: player.grant(row.reward) };
  },
});

onPaid(net.CmdPayType.vipChargeGift, {
  check(player, { refId }) {
    const { vipLevel } = VipChargeGiftRefMgr.it.getVipChargeGiftRefByProductId(refId)!;
    if (player.vipLevel < vipLevel) refuse(ResultCode.notCollected);
    if (timesPaid(player, refId)) refuse(ResultCode.soldOut);
  },
  deliver: (player, { reward }) => player.push(CmdCode.VipChargeGiftBc, { reward: player.grant(reward) }),
});
