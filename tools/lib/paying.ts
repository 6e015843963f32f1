import { net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { isFreePackage } from '@/game/view/vip/vipRules';
import type { Hand } from './rounds.ts';

const { Diamond, DynamicOneYuanAllBuy, LimitBuyGiftActivityType, vipChargeGift } = net.CmdPayType;
const { rechargeActivity } = net.CmdEnumActivityType;
/** The offers that he never misses, whatever they cost. */
const OFFERS = [vipChargeGift, DynamicOneYuanAllBuy, LimitBuyGiftActivityType];
/** Diamonds for 30 yuan, as soon as he has hardly any left. */
const USUAL_PRICE = 30;
const FEW_DIAMONDS = 600;
const DAYS_OF_FIRST_CHARGE = 3;

/** Takes what payments bring; whoever pays nothing finds the present of VIP 0. */
export function takePresents(me: Player, { tries }: Hand) {
  for (const { refId: vipRefId, price } of VipLevelRefMgr.it.getRefs())
    if (vipRefId <= me.vipLevel) tries('VipBuyGift', { vipRefId, freeGift: isFreePackage(price) });
  if (!me.cumulativeCharge) return;
  for (let days = 1; days <= DAYS_OF_FIRST_CHARGE; days++) tries('FirstChargeDailyReward', { refId: 1, days });
  for (const { activityId, tables } of activitiesOf(me, rechargeActivity))
    for (const { refId } of tables.rechargeActivityRef as { refId: number }[])
      tries('DyRechargeActivityReward', { activityId, refId });
}

/** Somebody who buys often: every offer, and diamonds whenever they run out. */
export function spendMoney(me: Player, buy: (productId: number) => void) {
  for (const { refId } of OFFERS.flatMap(payType => ProductRefMgr.it.getProducts(payType))) buy(refId);
  if (me.count(eCURRENCY_INITIAL_TYPE.DIAMONDS) > FEW_DIAMONDS) return;
  buy(ProductRefMgr.it.getProducts(Diamond).find(({ price }) => price === USUAL_PRICE)!.refId);
}
